import { Image, StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';

interface Props {
  testID: string;
  store?: string | null;
  hasIcon?: boolean;
  /** Hides the arrow, because there is no other store. */
  isOnly?: boolean;
  /** Opens the store picker. If unset, the store can't be changed. */
  onPress?: () => void;
}

/** Shows the current store and opens the picker. */
export const StoreButton = ({ testID, store, hasIcon = true, isOnly, onPress }: Props) => (
  <Touchable testID={testID} disabled={!onPress} onPress={onPress} style={styles.store}>
    {hasIcon ? <Image source={Images.csat.storeIcon} style={styles.icon} /> : null}
    <CText look="strong" textMessage={store} numberOfLines={1} />
    {isOnly || !onPress ? null : <Image source={Images.csat.downArrow} style={styles.arrow} />}
  </Touchable>
);

const styles = StyleSheet.create({
  store: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
  icon: { width: fontScaling(35), height: fontScaling(35) },
  arrow: { width: 14, height: 14, tintColor: colors.black },
});

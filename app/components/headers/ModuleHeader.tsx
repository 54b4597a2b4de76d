import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { BackTitle } from './BackTitle';

interface Props {
  title: string;
  subtitle?: string;
  store: string;
  /** Without it the store stays as it is. */
  onChooseStore?: () => void;
  /** In place of the step back. */
  onBack?: () => void;
}

/** What a module is called and the store that it shows. */
export const ModuleHeader = ({ title, subtitle, store, onChooseStore, onBack }: Props) => (
  <View style={styles.row}>
    <BackTitle testID="backButton" title={title} subtitle={subtitle} onPress={onBack} />
    <Touchable
      testID="storeSelection"
      style={styles.store}
      disabled={!onChooseStore}
      onPress={onChooseStore}
    >
      <Image source={Images.csat.storeIcon} style={styles.storeIcon} />
      <CText look="strong" textMessage={store} numberOfLines={1} />
      {onChooseStore ? <Image source={Images.csat.downArrow} style={styles.downArrow} /> : null}
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 16,
  },
  store: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44, flexShrink: 0 },
  storeIcon: { width: fontScaling(35), height: fontScaling(35) },
  downArrow: { width: 14, height: 14, tintColor: colors.black },
});

import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getUserType } from '@/core/session';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';

interface Props {
  store: string | null;
  storeType?: string | null;
}

/** What the dashboard is about; leads to the other stores and to managers. */
export const StoreLine = ({ store, storeType }: Props) => (
  <View style={styles.line}>
    <Touchable
      testID="storeLine"
      onPress={() => navigate(NAVIGATION.STOREDASHBOARDMODAL)}
      style={styles.store}
    >
      <Image source={Images.csat.storeIcon} style={styles.icon} />
      <CText look="strong" textMessage={store} numberOfLines={2} />
      {getUserType() === AppConstants.GDM ? null : (
        <Image source={Images.csat.downArrow} style={styles.arrow} />
      )}
    </Touchable>
    {String(storeType ?? '').trim() ? (
      <CText look="caption" textMessage={`'${storeType}' ${getText('store')}`} />
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 16,
  },
  store: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44, flexShrink: 1 },
  icon: { width: 28, height: 28 },
  arrow: { width: 14, height: 14, tintColor: colors.black },
});

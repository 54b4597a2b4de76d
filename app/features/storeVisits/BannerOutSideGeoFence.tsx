import { StyleSheet, View } from 'react-native';
import { IconLine } from '@/components/requests/IconLine';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';

/** Warns that the phone is or was too far from the store. */
export const BannerOutSideGeoFence = ({ isOngoing = true }: { isOngoing?: boolean }) => (
  <View style={styles.banner}>
    <IconLine
      icon={Images.storeBeat.outsideIcon}
      look="body"
      color={colors.red}
      text={getText(isOngoing ? 'redBannerText' : 'visitedOutside')}
    />
  </View>
);

const styles = StyleSheet.create({
  banner: { padding: 12, borderRadius: 10, backgroundColor: colors.lightRed },
});

import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { shadows } from '@/components/styles';
import { getText } from '@/core/texts';
import { colors, fonts, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';

interface Props {
  hours: number | undefined;
  isLoading: boolean;
}

/** For how long channels were off. */
export const TurnOffDurationCard = ({ hours, isLoading }: Props) => (
  <View style={styles.card}>
    <Image source={Images.olo_revamp.turnOffIcon} style={styles.icon} />
    <CText textMessage={getText('durationOffText')} style={styles.label} />
    {isLoading ? (
      <ActivityIndicator color={colors.themeColor} />
    ) : (
      <CText testID="closedHours" textMessage={`${hours || 0} hrs`} style={styles.hours} />
    )}
  </View>
);

const styles = StyleSheet.create({
  card: {
    ...shadows.revamp.small,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 74,
    padding: 12,
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  icon: { width: 50, height: 50 },
  label: {
    flex: 1,
    color: colors.charcoal,
    fontSize: fontScaling(16),
    fontFamily: fonts.families2.medium,
  },
  hours: {
    color: colors.darkerBlue,
    fontSize: fontScaling(20),
    fontFamily: fonts.families2.semiBold,
  },
});

import { Image, StyleSheet, View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { CText } from '@/components/CText';
import { Spacer } from '@/components/Spacer';
import { shadows } from '@/components/styles';
import { getText } from '@/core/texts';
import { colors, fonts, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { openTruckTracker } from './doors';

/** A link to the service that follows the operator's trucks. */
export const TruckTrackerDashboardWidget = () => (
  <View>
    <Spacer />
    <CText role="heading" textMessage={getText('truckTracker')} style={styles.header} />
    <View style={styles.card}>
      <Image
        source={Images.truck_tracker.truckTrackerHomeBlue}
        resizeMode="contain"
        style={styles.picture}
      />
      <View style={styles.texts}>
        <CText textMessage={getText('truckTracker')} style={styles.title} />
        <CText textMessage={getText('monitorArrival')} numberOfLines={1} style={styles.text} />
      </View>
      <Button
        text={getText('viewOnly')}
        onPress={openTruckTracker}
        containerStyle={styles.button}
        textStyle={styles.buttonText}
      />
    </View>
    <Spacer />
  </View>
);

const styles = StyleSheet.create({
  header: {
    margin: 16,
    color: colors.primaryHeader,
    fontFamily: fonts.families.bold,
    fontSize: fontScaling(14),
    letterSpacing: 1.5,
    textTransform: 'uppercase',
  },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 16,
    marginBottom: 16,
    padding: 12,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.borderLightGrey,
    backgroundColor: colors.whiteColor,
    ...shadows.revamp.small,
  },
  picture: { width: 30, height: 35 },
  texts: { flex: 1 },
  title: {
    color: colors.darkBlack,
    fontFamily: fonts.families.semiBold,
    fontSize: fontScaling(14),
  },
  text: {
    maxWidth: 150,
    color: colors.grayText,
    fontFamily: fonts.families.regular,
    fontSize: fontScaling(12),
  },
  button: {
    width: '26%',
    borderRadius: 5,
    borderColor: colors.themeColor,
    backgroundColor: colors.themeColor,
  },
  buttonText: {
    color: colors.whiteColor,
    fontFamily: fonts.families.semiBold,
    fontSize: fontScaling(12),
  },
});

import { Image, StyleSheet, View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import { colors, Images, looks } from '@/core/theme';
import { useAppState } from '@/state/hooks';
import { openTruckTracker } from './doors';

/** Opens the truck tracking service. */
export const TruckTrackerDashboardWidget = () => {
  const isOn = useAppState(({ appRating }) => appRating.appConfigDetails?.TruckTracker);
  if (!isOn) return null;
  return (
    <View>
      <CText
        look="strong"
        role="heading"
        textMessage={getText('truckTracker')}
        style={styles.header}
      />
      <Card style={styles.card}>
        <Image
          source={Images.truck_tracker.truckTrackerHomeBlue}
          resizeMode="contain"
          style={styles.picture}
        />
        <View style={styles.texts}>
          <CText look="strong" textMessage={getText('truckTracker')} />
          <CText
            look="caption"
            textMessage={getText('monitorArrival')}
            numberOfLines={1}
            style={styles.text}
          />
        </View>
        <Button
          text={getText('viewOnly')}
          onPress={openTruckTracker}
          containerStyle={styles.button}
          textStyle={styles.buttonText}
        />
      </Card>
    </View>
  );
};

const styles = StyleSheet.create({
  header: {
    marginBottom: 12,
    marginHorizontal: 16,
    letterSpacing: 1.5,
    textTransform: 'uppercase',
  },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 16,
  },
  picture: { width: 30, height: 35 },
  texts: { flex: 1 },
  text: {
    maxWidth: 150,
  },
  button: {
    width: '26%',
    borderRadius: 5,
    borderColor: colors.themeColor,
    backgroundColor: colors.themeColor,
  },
  buttonText: {
    ...looks.caption,
    color: colors.whiteColor,
  },
});

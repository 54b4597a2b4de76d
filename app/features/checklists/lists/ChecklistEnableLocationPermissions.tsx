import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { Banner } from '@/components/headers/Banner';
import { Sheet } from '@/components/sheets/Sheet';
import { handleLocationDetails } from '@/core/location';
import { navigateBack, useParams, watchScreen } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';

/** Asks for the permission to use the phone's position and returns the position. */
export const ChecklistEnableLocationPermissions = () => {
  const { handleLocationSuccess } = useParams('ChecklistEnableLocationPermissions');
  const [isBusy, setBusy] = useState(true);
  const isRunning = useRef(false);

  const enable = async () => {
    if (isRunning.current) return;
    isRunning.current = true;
    const isStillOpen = watchScreen();
    const { locationDetails } = await handleLocationDetails(setBusy);
    isRunning.current = false;
    if (!locationDetails || !isStillOpen()) return;
    navigateBack();
    handleLocationSuccess?.(locationDetails);
  };
  const enableAtOnce = useEffectEvent(enable);
  useEffect(() => {
    enableAtOnce();
  }, []);

  return (
    <Sheet flexValue={0.6} onClose={navigateBack}>
      <Banner titles={[getText('locationAccessRestricted')]} />
      <ScrollView style={styles.list} contentContainerStyle={styles.content}>
        <Image source={Images.images.locationDisabled} style={styles.picture} />
        <CText look="subtitle" role="heading" textMessage={getText('enableLocationToProceed')} />
        <CText
          look="message"
          textMessage={getText('enableLocationToProceedDesc')}
          style={styles.text}
        />
      </ScrollView>
      <View style={styles.foot}>
        <CButton
          testID="enableLocation"
          buttonText={getText('enableLocation')}
          loading={isBusy}
          onButtonClick={enable}
        />
      </View>
    </Sheet>
  );
};

const styles = StyleSheet.create({
  list: { flexGrow: 1, flexShrink: 1 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 20 },
  picture: { width: fontScaling(110), height: fontScaling(110), resizeMode: 'contain' },
  text: { textAlign: 'center' },
  foot: { paddingHorizontal: 20, paddingBottom: 20 },
});

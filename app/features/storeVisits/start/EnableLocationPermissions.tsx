import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { Sheet } from '@/components/sheets/Sheet';
import { useWrite } from '@/components/useWrite';
import { handleLocationDetails } from '@/core/location';
import { NAVIGATION, navigateBack, watchScreen } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { useAppState, useDispatch } from '@/state/hooks';
import { stepOn } from '../doors';
import type { VisitedStore } from '../records';
import { getNearestStore, resetState, setUsersCoordinates } from '../state';
import { toCoordinates } from '../visitBody';
import { StartSheet } from './StartSheet';

const confirm = (details: VisitedStore) => {
  if (!isEmpty(details)) stepOn(NAVIGATION.LOCATION_CONFIRMATION_AND_START, { details });
};

/** Finds the store in which the employee is. */
export const EnableLocationPermissions = () => {
  const dispatch = useDispatch();
  const employee = useAppState((state) => state.homeState.employeeDetails);
  const [isBusy, setBusy] = useState(false);
  const [send, isDetecting] = useWrite();

  const detect = async () => {
    const isStillOpen = watchScreen();
    const { locationDetails } = await handleLocationDetails(setBusy);
    if (!locationDetails || !isStillOpen()) return;
    const position = toCoordinates(locationDetails);
    dispatch(setUsersCoordinates(position));
    const { employeeCode: empId = '', storesWithName: stores = [] } = employee ?? {};
    send(getNearestStore({ empId, stores, ...position }), confirm, () =>
      stepOn(NAVIGATION.UNABLE_TO_DETECT_STORE),
    );
  };

  const close = () => {
    dispatch(resetState());
    navigateBack();
  };

  if (isDetecting) {
    return (
      <Sheet flexValue={0.9} onClose={close}>
        <View style={styles.waiting}>
          <ActivityIndicator size="large" color={colors.themeColor} />
          <CText look="title" role="heading" textMessage={getText('detectingLocation')} />
          <CText look="message" textMessage={getText('pleaseWaitMesg')} style={styles.text} />
        </View>
      </Sheet>
    );
  }
  return (
    <StartSheet
      picture={Images.storeBeat.storeVisitLocation}
      title={getText('enableLocationToProceed')}
      text={getText('enableLocationToProceedDescBeat')}
      onClose={close}
    >
      <CButton
        testID="enableLocation"
        buttonText={getText('enableLocation')}
        loading={isBusy}
        onButtonClick={detect}
        // Offline people select the store themselves.
        isOfflineModeEnabled
      />
    </StartSheet>
  );
};

const styles = StyleSheet.create({
  waiting: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 20 },
  text: { textAlign: 'center' },
});

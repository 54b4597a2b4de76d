import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { OloHWButton } from '@/components/buttons/OloHWButton';
import { CText } from '@/components/CText';
import { shadows } from '@/components/styles';
import { Touchable } from '@/components/Touchable';
import { OloStoreStatuses } from '@/core/constants/shared';
import type { HomeWidgetProps } from '@/core/home';
import { NAVIGATION } from '@/core/navigation';
import { isUserCbhPlusUser } from '@/core/session';
import { getText, type TextKey } from '@/core/texts';
import { colors, fonts, Images } from '@/core/theme';
import { fontScaling, isEmpty } from '@/core/utils';
import { useAppState, useDispatch } from '@/state/hooks';
import { openTab, startRequest } from '../doors';
import { OloHWRefreshButton } from '../OloHWRefreshButton';
import { Pulse } from '../Pulse';
import { fetchNewOloStoreStatus } from '../state';

const { ONLINE, PARTIALLY_OFFLINE, FULLY_OFFLINE } = OloStoreStatuses;

const LABELS: Record<string, { text: TextKey; testID: string }> = {
  [ONLINE]: { text: 'oloStoreIsOnline', testID: 'storeStatusOnlineLabel' },
  [PARTIALLY_OFFLINE]: {
    text: 'oloStorePartiallyOffline',
    testID: 'storeStatusPartiallyOfflineLabel',
  },
  [FULLY_OFFLINE]: { text: 'oloStoreFullyOffline', testID: 'storeStatusOfflineLabel' },
};

const OnlineButton = () => (
  <Touchable
    testID="statusOnlineBtn"
    aria-label={getText('turnOff')}
    hitSlop={6}
    onPress={() => startRequest(NAVIGATION.HOME2)}
  >
    <Image
      testID="statusOnlineBtnIcon"
      source={Images.olo_revamp.statusOnline}
      style={styles.switch}
    />
  </Touchable>
);

const ViewStatusButton = () => (
  <CButton
    testID="viewStatusBtn"
    buttonText={getText('viewStatus')}
    onButtonClick={() => openTab('oloLiveStatus')}
    isOfflineModeEnabled
    buttonStyle={styles.button}
    buttonTextStyle={styles.buttonText}
  />
);

const StatusCard = () => {
  const { fetchStoreStatusLoader, fetchStoreStatusResult, fetchStoreStatusError } = useAppState(
    (state) => state.oloRevampState,
  );
  // What is known when the card appears is of another store, or of before the app's start.
  const [old] = useState(fetchStoreStatusResult);
  const status = fetchStoreStatusResult === old ? undefined : fetchStoreStatusResult;

  if (status && !isEmpty(status)) {
    const label = LABELS[status.storeCurrentStatus ?? ''];
    if (!label) return null;
    const isOnline = status.storeCurrentStatus === ONLINE;
    return (
      <>
        <Pulse
          testID={isOnline ? 'storeStatusOnlineLottie' : 'storeStatusOfflineLottie'}
          color={isOnline ? 'green' : 'red'}
          size={fontScaling(34)}
        />
        <CText testID={label.testID} textMessage={getText(label.text)} style={styles.label} />
        {isOnline ? <OnlineButton /> : <ViewStatusButton />}
      </>
    );
  }
  if (fetchStoreStatusLoader) {
    return isUserCbhPlusUser() ? null : (
      <>
        <CText
          testID="viewStatusLoaderText"
          textMessage="Fetching store status"
          style={styles.label}
        />
        <ActivityIndicator testID="viewStatusLoader" size="large" color={colors.themeColor} />
      </>
    );
  }
  return isEmpty(fetchStoreStatusError) ? null : (
    <CText
      testID="viewStatusErrorText"
      textMessage="Status call failed. Refresh."
      style={styles.label}
    />
  );
};

/** Whether the store takes orders, and the way to where that is changed. */
export const OloHWForSingleStore = ({ refreshes }: Pick<HomeWidgetProps, 'refreshes'>) => {
  const dispatch = useDispatch();
  const store = useAppState((state) => state.oloRevampState.selectedOLOStore);
  const isBusy = useAppState((state) => state.oloRevampState.fetchStoreStatusLoader);
  const look = useCallback(() => {
    if (store) dispatch(fetchNewOloStoreStatus(store));
    // Each refresh of the home is another look.
  }, [store, refreshes, dispatch]);
  useFocusEffect(look);

  return (
    <View testID="oloHWForSingleStore" style={styles.widget}>
      <View style={styles.header}>
        <CText
          testID="oloHeaderTitle"
          role="heading"
          textMessage={getText('olo')}
          style={styles.title}
        />
        <OloHWRefreshButton onPress={look} isBusy={isBusy} />
        <OloHWButton
          testID="liveStatusBtn"
          label={getText('oloLiveStatus')}
          displayIcon
          onPress={() => openTab('oloLiveStatus')}
        />
      </View>
      <View testID="oloHWStatusCard" style={styles.card}>
        <StatusCard key={store} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  widget: { paddingHorizontal: 16 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 40 },
  title: {
    flex: 1,
    color: colors.primaryHeader,
    fontFamily: fonts.families.bold,
    fontSize: fontScaling(14),
    letterSpacing: 1,
  },
  card: {
    ...shadows.revamp.small,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: fontScaling(90),
    paddingHorizontal: 16,
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  label: {
    flex: 1,
    color: colors.darkerBlue,
    fontSize: fontScaling(15),
    fontFamily: fonts.families2.semiBold,
  },
  switch: { width: fontScaling(70), height: fontScaling(36) },
  button: { width: 'auto', marginTop: 0, paddingHorizontal: 16 },
  buttonText: { fontFamily: fonts.families2.bold },
});

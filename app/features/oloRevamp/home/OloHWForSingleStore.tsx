import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { OloHWButton } from '@/components/buttons/OloHWButton';
import { OloHWRefreshButton } from '@/components/buttons/OloHWRefreshButton';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { Answer } from '@/components/lists/Answer';
import { Touchable } from '@/components/Touchable';
import { OloStoreStatuses } from '@/core/constants/shared';
import { NAVIGATION } from '@/core/navigation';
import { isUserCbhPlusUser } from '@/core/session';
import { getText, type TextKey } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { getStoreStatusAction, useMay } from '@/state/employee';
import { useDispatch, useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { openTab, startRequest } from '../doors';
import { Pulse } from '../Pulse';
import type { StoreStatus } from '../records';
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

const Label = (props: { testID: string; text: string }) => (
  <CText look="subtitle" testID={props.testID} textMessage={props.text} style={styles.label} />
);

const OnlineButton = () =>
  useMay('stop_olo') ? (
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
  ) : null;

const ViewStatusButton = () => (
  <CButton
    testID="viewStatusBtn"
    buttonText={getText('viewStatus')}
    onButtonClick={() => openTab('oloLiveStatus')}
    isOfflineModeEnabled
    buttonStyle={styles.button}
  />
);

const Status = ({ storeCurrentStatus }: StoreStatus) => {
  const label = LABELS[storeCurrentStatus ?? ''];
  if (!label) return null;
  const isOnline = storeCurrentStatus === ONLINE;
  return (
    <View testID="viewStatusCont" style={styles.status}>
      <Pulse
        testID={isOnline ? 'storeStatusOnlineLottie' : 'storeStatusOfflineLottie'}
        color={isOnline ? 'green' : 'red'}
        size={fontScaling(34)}
      />
      <Label testID={label.testID} text={getText(label.text)} />
      {isOnline ? <OnlineButton /> : <ViewStatusButton />}
    </View>
  );
};

const Fetching = () =>
  isUserCbhPlusUser() ? null : (
    <>
      <Label testID="viewStatusLoaderText" text={getText('fetchingStoreStatus')} />
      <ActivityIndicator testID="viewStatusLoader" size="large" color={colors.themeColor} />
    </>
  );

/** Shows whether the store takes orders, and opens the form that changes it. */
export const OloHWForSingleStore = () => {
  const { selectedOLOStore: store } = useFields('oloRevampState', 'selectedOLOStore');
  const dispatch = useDispatch();
  const status = useRequest(
    'oloRevampState',
    'fetchStoreStatusResult',
    store && (() => fetchNewOloStoreStatus(store)),
    [store],
    { atFocus: true },
  );
  const refresh = () => {
    status.reload();
    // The home shows the remaining time, so it is loaded, too.
    if (store) dispatch(getStoreStatusAction(store));
  };
  return (
    <View testID="oloHWForSingleStore" style={styles.widget}>
      <View style={styles.header}>
        <CText
          look="strong"
          testID="oloHeaderTitle"
          role="heading"
          textMessage={getText('olo')}
          style={styles.title}
        />
        <OloHWRefreshButton onPress={refresh} isBusy={status.isLoading} />
        <OloHWButton
          testID="liveStatusBtn"
          label={getText('oloLiveStatus')}
          displayIcon
          onPress={() => openTab('oloLiveStatus')}
        />
      </View>
      <Card testID="oloHWStatusCard" style={styles.card}>
        <Answer
          request={status}
          stays
          loader={<Fetching />}
          failure={<Label testID="viewStatusErrorText" text={getText('storeStatusFailed')} />}
        >
          {(answer) => <Status {...answer} />}
        </Answer>
      </Card>
    </View>
  );
};

const styles = StyleSheet.create({
  widget: { paddingHorizontal: 16 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 40 },
  title: { flex: 1, letterSpacing: 1 },
  status: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: fontScaling(90),
    paddingHorizontal: 16,
  },
  label: { flex: 1 },
  switch: { width: fontScaling(70), height: fontScaling(36) },
  button: { width: 'auto', paddingHorizontal: 16 },
});

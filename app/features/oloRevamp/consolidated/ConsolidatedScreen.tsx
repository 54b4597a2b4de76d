/*
 * Frames the feature's tabs: a header, the tab strip and below it the tab whose label equals the
 * selected one. The selection is a translated label in the app state, not local state, so it can
 * be set from outside this screen. Whether a single store is displayed decides what the status tab
 * contains and, together with the right to stop orders, whether the button for a new request
 * appears.
 */
import { StyleSheet, View } from 'react-native';
import { FloatingButton } from '@/components/buttons/FloatingButton';
import { CsatHeader } from '@/components/headers/CsatHeader';
import { getTabList } from '@/components/lists/tabs';
import { Screen } from '@/components/Screen';
import { Spacer } from '@/components/Spacer';
import { oloRevamp } from '@/core/constants/shared';
import { NAVIGATION, useParams } from '@/core/navigation';
import { displaySingleStore, isUserCM, isUserGdmOrStoreManager } from '@/core/session';
import { getText } from '@/core/texts';
import { useMay } from '@/state/home';
import { useAppState } from '@/state/hooks';
import { startRequest } from '../doors';
import { RequestsTab } from '../requests/RequestsTab';
import { ChannelsLiveStatusList } from './ChannelsLiveStatusList';
import { OloLiveStatusBulkList } from './OloLiveStatusBulkList';
import { OloTavirSummary } from './OloTavirSummary';
import { TabStrip } from './TabStrip';
import { YourStoresList } from './YourStoresList';

const { navName, pushNotifNavName } = oloRevamp;

/**
 * A single store shows its channels. Otherwise only a user for whom isUserCM holds gets the table
 * of stores, and for others the tab stays empty.
 */
const StatusTab = ({ isOneStore }: { isOneStore: boolean }) => {
  if (isOneStore) return <ChannelsLiveStatusList />;
  return isUserCM() ? <OloLiveStatusBulkList /> : null;
};

/** Status, requests and stores in tabs, for the home's store or all stores. */
export const ConsolidatedScreen = () => {
  const { from, openedAt } = useParams('oloNewConsolidatedDetails');
  const isOneStore = useAppState(displaySingleStore);
  const store = useAppState((state) => state.oloRevampState.selectedOLOStore);
  // Missing employee details count as 0. If the screen is opened with an origin and this is true,
  // the requests tab gets null instead of the selected store and is not tied to it.
  const hasStores = useAppState(
    ({ homeState }) => (homeState.employeeDetails?.storeId?.length ?? 0) > 1,
  );
  // A push message may be about any of a deputy's stores.
  const isForStore = isOneStore && !(from && hasStores);
  const preset = useAppState((state) => state.oloRevampState.oloConsolidatedScreenTab);
  const mayStop = useMay('stop_olo');
  const tabs = getTabList();
  // The selected tab may not exist for this role. Then none is highlighted.
  const selected = preset || tabs[0];

  // The opening time is the key of the content, so a new value mounts the tab afresh and drops its
  // local state, while the header and the strip stay mounted.
  return (
    <Screen>
      <CsatHeader
        upperText={getText('olo')}
        lowerText={isUserGdmOrStoreManager() ? undefined : getText('updatedTextHeader')}
        from={from ? pushNotifNavName : navName}
      />
      <TabStrip tabs={tabs} selected={selected} />
      <Spacer />
      <View key={openedAt} style={styles.content}>
        {selected === getText('oloLiveStatus') ? <StatusTab isOneStore={isOneStore} /> : null}
        {selected === getText('oloSummary') ? <OloTavirSummary /> : null}
        {selected === getText('oloYourStores') ? <YourStoresList /> : null}
        {selected === getText('oloRequests') ? (
          <RequestsTab storeId={isForStore ? store : null} />
        ) : null}
      </View>
      {isOneStore || !mayStop ? null : (
        <FloatingButton
          style={styles.create}
          onPress={() => startRequest(NAVIGATION.OLO_NEW_CONSOLIDATED_DETAILS)}
        />
      )}
    </Screen>
  );
};

/**
 * The bulk list leaves 110 below its last row for the button at this offset, so change both
 * together.
 */
const styles = StyleSheet.create({
  content: { flex: 1 },
  create: { right: 20, bottom: 110 },
});

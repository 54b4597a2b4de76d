import { useState } from 'react';
import { TabBar } from '@/components/lists/TabBar';
import { BackSheet } from '@/components/sheets/BackSheet';
import { NAVIGATION, navigate, navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import { getStoreListWithName } from '@/core/utils';
import { useAppState, useDispatch, useFields } from '@/state/hooks';
import { useReportees } from './ownRequests';
import { SearchedChoices } from './SearchedChoices';
import { getPerformanceStore, StoreSelection } from './state';

const STORES = getText('byStoreId');
const MANAGERS = getText('byManager');

const ByStore = () => {
  const dispatch = useDispatch();
  const { employeeDetails } = useFields('homeState', 'employeeDetails');
  const chosen = useAppState(getPerformanceStore);
  return (
    <SearchedChoices
      entries={getStoreListWithName(employeeDetails, null, true)}
      getLabel={({ storeId = '' }) => storeId}
      getHint={({ address }) => address ?? ''}
      isChosen={({ storeId }) => storeId === chosen}
      emptyText={getText('noStoreResults')}
      onChoose={({ storeId = '' }) => {
        dispatch(StoreSelection(storeId));
        navigateBack();
        navigate(NAVIGATION.PERFORMANCEDASHBOARD, { store: storeId, selectedValue: storeId });
      }}
    />
  );
};

const ByManager = () => {
  const request = useReportees();
  return (
    <SearchedChoices
      entries={request.isLoading ? [] : request.data}
      request={request}
      getLabel={({ name }) => name ?? ''}
      isChosen={() => false}
      emptyText={getText('noManagerResults')}
      onChoose={(item) => {
        navigateBack();
        navigate(NAVIGATION.MANAGERDETAILS, { item });
      }}
    />
  );
};

/** Selects a store or a manager. */
export const StoreDashboardModal = () => {
  const [tab, setTab] = useState(STORES);
  return (
    <BackSheet screenID="main_Screen" title={getText('selectStore')} flexValue={0.15} closesForHome>
      <TabBar
        testID="isFireRenderAllItems"
        tabs={[STORES, MANAGERS]}
        selected={tab}
        onSelect={setTab}
      />
      {tab === STORES ? <ByStore /> : <ByManager />}
    </BackSheet>
  );
};

import { AppConstants } from '@/core/constants';
import { getStoreID } from '@/core/session';
import { useAppState, useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import type { ReportTab } from '../report';
import { fetchInventoryReportAction } from '../state';

/** Set for whoever came from a list of stores: the report is about that store and tab alone. */
export const useOneStore = () => useFields('allStoreDetailState', 'storeDataOfDM').storeDataOfDM;

/** The requests of the stores, days, durations and categories that are chosen now. */
export const useReport = () => {
  const one = useOneStore();
  const current = useAppState(getStoreID);
  const { employeeDetails } = useFields('homeState', 'employeeDetails');
  const filter = useFields(
    'InventoryReportState',
    'selectedChannelList',
    'selectedDurationList',
    'calendarSelectedDates',
  );
  const store = one ? one.locationCode : current;
  const storeIds = store && store !== AppConstants.ALLSTORES ? [store] : employeeDetails?.storeId;
  const statuses = one ? [one.selectedTab as ReportTab] : [];
  return useRequest(
    'InventoryReportState',
    'filteredInventoryRequestList',
    storeIds &&
      (() =>
        fetchInventoryReportAction({
          storeIds,
          statuses,
          categories: filter.selectedChannelList,
          duration: filter.selectedDurationList,
          dates: filter.calendarSelectedDates,
        })),
    [storeIds, statuses, filter],
    { atFocus: true },
  );
};

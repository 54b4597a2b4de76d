import { useMemo } from 'react';
import {
  getEarlierDays,
  getShiftDay,
  hasDays,
  useWithEarlier,
} from '@/components/requests/earlier';
import { AppConstants } from '@/core/constants';
import { getStoreID } from '@/core/session';
import { useAppState, useFields } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { type ReportTab, withEarlier } from '../rules';
import { fetchInventoryReportAction } from '../state';

/** The store and tab that were selected in a list of stores. The report then shows only those. */
export const useOneStore = () => useFields('allStoreDetailState', 'storeDataOfDM').storeDataOfDM;

/** The store of the report, or "All Stores". */
export const useReportStore = () => {
  const one = useOneStore();
  const current = useAppState(getStoreID);
  const { isOfAllStores } = useFields('InventoryReportState', 'isOfAllStores');
  const hasSeveral = useAppState(
    ({ homeState }) => (homeState.employeeDetails?.storeId ?? []).length > 1,
  );
  if (one) return one.locationCode;
  return isOfAllStores && hasSeveral ? AppConstants.ALLSTORES : current;
};

/** The requests for the current filters. */
export const useReport = () => {
  const one = useOneStore();
  const store = useReportStore();
  const { employeeDetails } = useFields('homeState', 'employeeDetails');
  const filter = useFields(
    'InventoryReportState',
    'selectedChannelList',
    'selectedDurationList',
    'calendarSelectedDates',
  );
  const storeIds = store && store !== AppConstants.ALLSTORES ? [store] : employeeDetails?.storeId;
  const statuses = one ? [one.selectedTab as ReportTab] : [];
  const { calendarSelectedDates: dates } = filter;
  const askFor = (stores: string[], days: typeof dates, tabs = statuses) =>
    fetchInventoryReportAction({
      storeIds: stores,
      statuses: tabs,
      categories: filter.selectedChannelList,
      duration: filter.selectedDurationList,
      dates: days,
    });
  const listEarlier = (stores: string[]) => {
    // Some items are off until somebody resumes them, and requests may wait for long.
    const year = getEarlierDays('year');
    if (stores.length === 1) return [() => askFor(stores, year)];
    return [
      () => askFor(stores, getEarlierDays('month')),
      () => askFor(stores, year, [AppConstants.REQ_PENDING]),
    ];
  };
  const about = [storeIds, statuses, filter, getShiftDay()];
  const options = { atFocus: true };
  const [report, earlier] = useWithEarlier(
    useRequest(
      'InventoryReportState',
      'filteredInventoryRequestList',
      storeIds && (() => askFor(storeIds, dates)),
      about,
      options,
    ),
    'InventoryReportState',
    'earlierInventoryRequestList',
    storeIds && !hasDays(dates) && listEarlier(storeIds),
    about,
    options,
  );
  const data = useMemo(() => withEarlier(report.data, earlier), [report.data, earlier]);
  return { ...report, data };
};

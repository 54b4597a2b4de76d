import { AppConstants } from '@/core/constants';
import { formattedDateTime } from '@/core/utils/dates';
import { useAppState, useFields } from '@/state/hooks';
import { usePages } from '@/state/useRequest';
import {
  fetchRainModeRequestListingByEmployeeCode,
  fetchRainModeRequestListingByStoreId,
  getListedStore,
} from '../state';
import { useRequestCounts } from '../useRequestCounts';

const PAGE_SIZE = 5;

const toDay = (day: string | null) => formattedDateTime(day ?? new Date(), 'YYYY-MM-DD');

/** The requests of the chosen store and days that stand so, and how many stand in each way. */
export const useRequests = (status: string) => {
  const storeId = useAppState(getListedStore);
  const { selectedDates } = useFields('rainModeState', 'selectedDates');
  const { refreshes } = useFields('refreshState', 'refreshes');
  const period = {
    startDate: toDay(selectedDates.startDate),
    endDate: toDay(selectedDates.endDate),
  };
  const options = { again: [refreshes] };
  const counts = useRequestCounts(storeId, period, options);
  const requests = usePages(
    'rainModeState',
    'rainModeRequestsListing',
    storeId &&
      ((pageNo) => {
        const wanted = { ...period, status, pageNo, pageSize: PAGE_SIZE };
        return storeId === AppConstants.ALLSTORES
          ? fetchRainModeRequestListingByEmployeeCode(wanted)
          : fetchRainModeRequestListingByStoreId({ ...wanted, storeId });
      }),
    [storeId, period, status],
    options,
  );
  return { counts, requests };
};

import { getSelectedStore } from '@/components/stores/storeOrigins';
import { AppConstants } from '@/core/constants';
import { RAINMODE } from '@/core/constants/shared';
import { getLoggedInEmpId } from '@/core/session';
import { formattedDateTime } from '@/core/utils/dates';
import { useAppState, useFields } from '@/state/hooks';
import { usePages, useRequest } from '@/state/useRequest';
import {
  fetchRainModeRequestListingByEmployeeCode,
  fetchRainModeRequestListingByStoreId,
  fetchRequestCountByEmployeeCode,
  fetchRequestCountByStoreId,
} from '../state';

const PAGE_SIZE = 5;

const toDay = (day: string | null) => formattedDateTime(day ?? new Date(), 'YYYY-MM-DD');

/** The requests of the chosen store and days that stand so, and how many stand in each way. */
export const useRequests = (status: string) => {
  const storeId = useAppState((state) => getSelectedStore(RAINMODE.NAV_NAME.WITH_ALL_STORE, state));
  const { selectedDates } = useFields('rainModeState', 'selectedDates');
  const { refreshes } = useFields('refreshState', 'refreshes');
  const isOne = !storeId.includes(AppConstants.ALLSTORES);
  const period = {
    startDate: toDay(selectedDates.startDate),
    endDate: toDay(selectedDates.endDate),
  };
  const options = { again: [refreshes] };
  const counts = useRequest(
    'rainModeState',
    'requestsCountDetails',
    storeId &&
      (() =>
        isOne
          ? fetchRequestCountByStoreId({ ...period, storeId })
          : fetchRequestCountByEmployeeCode({ ...period, empId: getLoggedInEmpId() })),
    [storeId, period],
    options,
  );
  const requests = usePages(
    'rainModeState',
    'rainModeRequestsListing',
    storeId &&
      ((pageNo) => {
        const wanted = { ...period, status, pageNo, pageSize: PAGE_SIZE };
        return isOne
          ? fetchRainModeRequestListingByStoreId({ ...wanted, storeId })
          : fetchRainModeRequestListingByEmployeeCode(wanted);
      }),
    [storeId, period, status],
    options,
  );
  return { counts, requests };
};

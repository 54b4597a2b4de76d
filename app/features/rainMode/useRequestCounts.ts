import { AppConstants } from '@/core/constants';
import { getLoggedInEmpId } from '@/core/session';
import { useRequest } from '@/state/useRequest';
import { fetchRequestCountByEmployeeCode, fetchRequestCountByStoreId, type Period } from './state';

/** How many requests of a store stand in each way, or of all stores that somebody has. */
export const useRequestCounts = (
  storeId: string | null | false,
  period: Period,
  options: Parameters<typeof useRequest>[4],
) =>
  useRequest(
    'rainModeState',
    'requestsCountDetails',
    storeId &&
      (() =>
        storeId === AppConstants.ALLSTORES
          ? fetchRequestCountByEmployeeCode({ ...period, empId: getLoggedInEmpId() })
          : fetchRequestCountByStoreId({ ...period, storeId })),
    [storeId, period],
    options,
  );

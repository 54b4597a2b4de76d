import { AppConstants } from '@/core/constants';
import { getLoggedInEmpId } from '@/core/session';
import type { AppAction } from '@/core/store';
import { useRequest } from '@/state/useRequest';
import { fetchRequestCountByEmployeeCode, fetchRequestCountByStoreId, type Period } from './state';

export const askForCounts = (storeId: string, period: Period) =>
  storeId === AppConstants.ALLSTORES
    ? fetchRequestCountByEmployeeCode({ ...period, empId: getLoggedInEmpId() })
    : fetchRequestCountByStoreId({ ...period, storeId });

/**
 * Counts requests by status, for one store or for all of the user's stores. `getEarlier` gives the
 * requests to the server for what is added from earlier days.
 */
export const useRequestCounts = (
  storeId: string | null | false,
  period: Period,
  options: Parameters<typeof useRequest>[4],
  getEarlier?: () => AppAction[],
) =>
  useRequest(
    'rainModeState',
    'requestsCountDetails',
    storeId && (() => ({ ...askForCounts(storeId, period), earlier: getEarlier?.() })),
    [storeId, period, getEarlier !== undefined],
    options,
  );

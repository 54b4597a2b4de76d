import { AppConstants } from '@/core/constants';
import { getLoggedInEmpId } from '@/core/session';
import { useRequest } from '@/state/useRequest';
import { fetchRequestCountByEmployeeCode, fetchRequestCountByStoreId, type Period } from './state';

const ask = (storeId: string, period: Period) =>
  storeId === AppConstants.ALLSTORES
    ? fetchRequestCountByEmployeeCode({ ...period, empId: getLoggedInEmpId() })
    : fetchRequestCountByStoreId({ ...period, storeId });

/**
 * Counts requests by status, for one store or for all of the user's stores. Active and pending ones
 * are counted over the period `openIn`, if it is given.
 */
export const useRequestCounts = (
  storeId: string | null | false,
  period: Period,
  options: Parameters<typeof useRequest>[4],
  openIn?: Period,
) =>
  useRequest(
    'rainModeState',
    'requestsCountDetails',
    storeId &&
      (() => ({ ...ask(storeId, period), ...(openIn && { earlier: [ask(storeId, openIn)] }) })),
    [storeId, period, openIn],
    options,
  );

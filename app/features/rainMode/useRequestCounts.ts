import { AppConstants } from '@/core/constants';
import { getLoggedInEmpId } from '@/core/session';
import { useRequest } from '@/state/useRequest';
import { fetchRequestCountByEmployeeCode, fetchRequestCountByStoreId, type Period } from './state';

const ask = (storeId: string, period: Period) =>
  storeId === AppConstants.ALLSTORES
    ? fetchRequestCountByEmployeeCode({ ...period, empId: getLoggedInEmpId() })
    : fetchRequestCountByStoreId({ ...period, storeId });

/**
 * How many requests of a store stand in each way, or of all stores that somebody has. What is open
 * may be counted over a longer time than the rest.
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

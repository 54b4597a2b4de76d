import dayjs from 'dayjs';
import { useMemo } from 'react';
import { isNight, useWithEarlier } from '@/components/requests/earlier';
import { AppConstants } from '@/core/constants';
import { getLoggedInEmpId } from '@/core/session';
import { useRequest } from '@/state/useRequest';
import {
  fetchRequestCountByEmployeeCode,
  fetchRequestCountByStoreId,
  fetchRequests,
  getOpenPeriod,
  getToday,
  type Period,
  toDay,
  withEarlierCounts,
} from './state';

const ask = (storeId: string, period: Period) =>
  storeId === AppConstants.ALLSTORES
    ? fetchRequestCountByEmployeeCode({ ...period, empId: getLoggedInEmpId() })
    : fetchRequestCountByStoreId({ ...period, storeId });

/** At night people still look for what was closed in the evening. */
export const askForEvening = (storeId: string) => {
  const yesterday = toDay(dayjs().subtract(1, 'day'));
  const days = { startDate: yesterday, endDate: yesterday };
  return isNight() ? [(page: number) => fetchRequests(storeId, days, 'CLOSED', page)] : [];
};

/**
 * Counts requests by status, for one store or for all of the user's stores. Without chosen days these
 * are the requests of today, and whatever is open.
 */
export const useRequestCounts = (
  storeId: string | null | false,
  options: Parameters<typeof useRequest>[4],
  chosen?: Period,
) => {
  const about = [storeId, chosen, getToday()];
  const [counts, earlier] = useWithEarlier(
    useRequest(
      'rainModeState',
      'requestsCountDetails',
      storeId && (() => ask(storeId, chosen ?? getToday())),
      about,
      options,
    ),
    'rainModeState',
    'earlierCounts',
    storeId && !chosen && [() => ask(storeId, getOpenPeriod()), ...askForEvening(storeId)],
    about,
    options,
  );
  const data = useMemo(() => withEarlierCounts(counts.data, earlier), [counts.data, earlier]);
  return { ...counts, data };
};

import dayjs from 'dayjs';
import { useEffect } from 'react';
import { useAtTime } from '@/components/useClock';
import { AppConstants } from '@/core/constants';
import { formattedDateTime } from '@/core/utils/dates';
import { useAppState, useFields } from '@/state/hooks';
import { usePages } from '@/state/useRequest';
import { getMinutesOver } from '../rules';
import {
  fetchRainModeRequestListingByEmployeeCode,
  fetchRainModeRequestListingByStoreId,
  getListedStore,
  getOpenPeriod,
  getToday,
  type Period,
} from '../state';
import { useRequestCounts } from '../useRequestCounts';

const PAGE_SIZE = 5;
/** The most open requests from earlier days. They are loaded together. */
const MOST_LEFT = 50;

const OPEN = ['ACTIVE', 'PENDING'];

const ask = (storeId: string, period: Period, status: string, pageNo: number, pageSize: number) => {
  const wanted = { ...period, status, pageNo, pageSize };
  return storeId === AppConstants.ALLSTORES
    ? fetchRainModeRequestListingByEmployeeCode(wanted)
    : fetchRainModeRequestListingByStoreId({ ...wanted, storeId });
};

/** Today's requests, after those from earlier days that are still open. */
const askForAll = (storeId: string, pageNo: number) => {
  const page = ask(storeId, getToday(), 'ALL', pageNo, PAGE_SIZE);
  if (pageNo > 0) return page;
  const endDate = formattedDateTime(dayjs().subtract(1, 'day'), 'YYYY-MM-DD');
  const before = { ...getOpenPeriod(), endDate };
  return { ...page, earlier: OPEN.map((status) => ask(storeId, before, status, 0, MOST_LEFT)) };
};

/** The requests for the selected store, days and status, and the number of requests by status. */
export const useRequests = (status: string) => {
  const storeId = useAppState(getListedStore);
  const { startDate, endDate } = useFields('rainModeState', 'selectedDates').selectedDates;
  const chosen = startDate && endDate ? { startDate, endDate } : undefined;
  const [today, open] = [getToday(), getOpenPeriod()];
  const options = { atRefresh: true };
  const counts = useRequestCounts(storeId, chosen ?? today, options, chosen ? undefined : open);
  const requests = usePages(
    'rainModeState',
    'rainModeRequestsListing',
    storeId &&
      ((pageNo) => {
        if (!chosen && status === 'ALL') return askForAll(storeId, pageNo);
        const days = chosen ?? (OPEN.includes(status) ? open : today);
        return ask(storeId, days, status, pageNo, PAGE_SIZE);
      }),
    [storeId, chosen, today, status],
    options,
  );

  // Fetches again when a listed restriction runs out, then every minute until the server has closed it.
  const minutesOver = useAtTime((now) => getMinutesOver(requests.list, now));
  const refreshCounts = counts.refresh;
  const refreshList = requests.refresh;
  useEffect(() => {
    if (minutesOver === 0) return;
    refreshCounts();
    refreshList();
  }, [minutesOver, refreshCounts, refreshList]);
  return { counts, requests };
};

import dayjs from 'dayjs';
import { isNight } from '@/components/requests/earlier';
import { useRunOut } from '@/components/requests/useRunOut';
import { AppConstants } from '@/core/constants';
import { useAppState, useFields } from '@/state/hooks';
import { usePages } from '@/state/useRequest';
import { getEnds } from '../rules';
import {
  fetchRainModeRequestListingByEmployeeCode,
  fetchRainModeRequestListingByStoreId,
  getListedStore,
  getOpenPeriod,
  getToday,
  type Period,
  toDay,
} from '../state';
import { askForCounts, useRequestCounts } from '../useRequestCounts';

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

const getYesterday = () => toDay(dayjs().subtract(1, 'day'));

/** At night people still look for what was closed in the evening. */
const askForEvening = (storeId: string) => {
  const [startDate, endDate] = [getYesterday(), getYesterday()];
  return isNight() ? [ask(storeId, { startDate, endDate }, 'CLOSED', 0, MOST_LEFT)] : [];
};

/** Today's requests, with those from earlier days that are still open. */
const askForToday = (storeId: string, status: string, pageNo: number) => {
  const page = ask(storeId, getToday(), status, pageNo, PAGE_SIZE);
  if (pageNo > 0) return page;
  const before = { ...getOpenPeriod(), endDate: getYesterday() };
  const open = status === 'ALL' ? OPEN.map((one) => ask(storeId, before, one, 0, MOST_LEFT)) : [];
  return { ...page, earlier: [...open, ...askForEvening(storeId)] };
};

/** The requests for the selected store, days and status, and the number of requests by status. */
export const useRequests = (status: string) => {
  const storeId = useAppState(getListedStore);
  const { startDate, endDate } = useFields('rainModeState', 'selectedDates').selectedDates;
  const chosen = startDate && endDate ? { startDate, endDate } : undefined;
  const options = { atRefresh: true };
  const getEarlier = () =>
    storeId ? [askForCounts(storeId, getOpenPeriod()), ...askForEvening(storeId)] : [];
  const today = getToday();
  const counts = useRequestCounts(
    storeId,
    chosen ?? today,
    options,
    chosen ? undefined : getEarlier,
  );
  const requests = usePages(
    'rainModeState',
    'rainModeRequestsListing',
    storeId &&
      ((pageNo) => {
        if (!chosen && !OPEN.includes(status)) return askForToday(storeId, status, pageNo);
        return ask(storeId, chosen ?? getOpenPeriod(), status, pageNo, PAGE_SIZE);
      }),
    [storeId, chosen, today, status],
    options,
  );

  useRunOut(getEnds(requests.list), counts, requests);
  return { counts, requests };
};

import { useMemo } from 'react';
import { useWithEarlier } from '@/components/requests/earlier';
import { useRunOut } from '@/components/requests/useRunOut';
import { useAppState, useFields } from '@/state/hooks';
import { usePages } from '@/state/useRequest';
import { getEnds } from '../rules';
import { fetchRequests, getListedStore, getOpenPeriod, getToday, withEarlier } from '../state';
import { askForEvening, useRequestCounts } from '../useRequestCounts';

const OPEN = ['ACTIVE', 'PENDING'];

/** What is still open, and at night what was closed in the evening. */
const listEarlier = (storeId: string, status: string) => {
  const open = status === 'ALL' ? OPEN : OPEN.filter((one) => one === status);
  return [
    ...open.map((one) => (page: number) => fetchRequests(storeId, getOpenPeriod(), one, page)),
    ...(OPEN.includes(status) ? [] : askForEvening(storeId)),
  ];
};

/** The requests for the selected store, days and status, and the number of requests by status. */
export const useRequests = (status: string) => {
  const storeId = useAppState(getListedStore);
  const { startDate, endDate } = useFields('rainModeState', 'selectedDates').selectedDates;
  const chosen = startDate && endDate ? { startDate, endDate } : undefined;
  const options = { atRefresh: true };
  const counts = useRequestCounts(storeId, options, chosen);
  const about = [storeId, chosen, getToday(), status];
  const [requests, earlier] = useWithEarlier(
    usePages(
      'rainModeState',
      'rainModeRequestsListing',
      storeId && ((page) => fetchRequests(storeId, chosen ?? getToday(), status, page)),
      about,
      options,
    ),
    'rainModeState',
    'earlierRestrictions',
    storeId && !chosen && listEarlier(storeId, status),
    about,
    options,
  );
  const list = useMemo(() => withEarlier(requests.list, earlier), [requests.list, earlier]);

  useRunOut(getEnds(list), counts, requests);
  return { counts, requests: { ...requests, list } };
};

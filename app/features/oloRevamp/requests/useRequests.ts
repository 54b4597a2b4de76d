import { useMemo } from 'react';
import { isNight, useWithEarlier } from '@/components/requests/earlier';
import { useRunOut } from '@/components/requests/useRunOut';
import { getLoggedInEmpId } from '@/core/session';
import { usePages, useRequest } from '@/state/useRequest';
import { getEndsOfRunning } from '../ends';
import {
  fetchOLORequestList,
  fetchOLOStoreRequestList,
  fetchOloInsightDuration,
  fetchOloInsightStore,
  withEarlier,
} from '../state';
import { getSelectedDurationValue } from '../status';
import { PENDING, type StatusFilter } from './statusFilters';

const PAGE_SIZE = 10;

/** Requests may wait for long, so the current periods also show what is open from earlier ones. */
const EARLIER: Record<string, string[]> = {
  THIS_WEEK: ['THIS_MONTH', 'LAST_MONTH'],
  THIS_MONTH: ['LAST_MONTH'],
};

/** The requests of a period and how long channels were off, for one store or all of them. */
export const useRequests = (storeId: string | null, period: string, filter: StatusFilter) => {
  const { statuses } = filter;
  const start = getSelectedDurationValue(period);
  const userId = getLoggedInEmpId();
  const ask = (page: number, wanted: { start: string; statuses: string[] }) => ({
    ...(storeId
      ? fetchOLOStoreRequestList(page, PAGE_SIZE, { storeId, ...wanted })
      : fetchOLORequestList(page, PAGE_SIZE, { userId, ...wanted })),
    isToDecide: filter === PENDING,
  });
  const open = statuses.filter((status) => status !== 'CLOSED');
  // At night people also look for requests that have ended in the evening.
  const ended = isNight() ? statuses.filter((status) => status === 'CLOSED') : [];
  const left = [open, ended]
    .filter(({ length }) => length > 0)
    .flatMap((wanted) =>
      (EARLIER[start] ?? []).map((before) => ({ start: before, statuses: wanted })),
    );
  const about = [storeId, start, statuses];
  const options = { atRefresh: true };
  const insight = useRequest(
    'oloRevampState',
    storeId ? 'oloInsightStoreData' : 'oloInsightDurationData',
    () =>
      storeId
        ? fetchOloInsightStore({ storeId, start })
        : fetchOloInsightDuration({ userId, start }),
    [storeId, start],
    options,
  );
  const [requests, earlier] = useWithEarlier(
    usePages(
      'oloRevampState',
      storeId ? 'oloStoreRequestList' : 'oloRequestList',
      (page) => ask(page, { start, statuses }),
      about,
      options,
    ),
    'oloRevampState',
    'earlierChannelRequests',
    left.map((wanted) => (page) => ask(page, wanted)),
    about,
    options,
  );
  const list = useMemo(() => withEarlier(requests.list, earlier), [requests.list, earlier]);
  useRunOut(getEndsOfRunning(list), insight, requests);
  const reload = () => {
    insight.reload();
    requests.reload();
  };
  return { insight, requests: { ...requests, list, reload } };
};

import { getLoggedInEmpId } from '@/core/session';
import { usePages, useRequest } from '@/state/useRequest';
import {
  fetchOLORequestList,
  fetchOLOStoreRequestList,
  fetchOloInsightDuration,
  fetchOloInsightStore,
} from '../state';
import { getSelectedDurationValue } from '../status';
import type { StatusFilter } from './statusFilters';

const PAGE_SIZE = 10;

/** The requests of a period and how long channels were off, for one store or all of them. */
export const useRequests = (storeId: string | null, period: string, { statuses }: StatusFilter) => {
  const start = getSelectedDurationValue(period);
  const userId = getLoggedInEmpId();
  const insight = useRequest(
    'oloRevampState',
    storeId ? 'oloInsightStoreData' : 'oloInsightDurationData',
    () =>
      storeId
        ? fetchOloInsightStore({ storeId, start })
        : fetchOloInsightDuration({ userId, start }),
    [storeId, start],
    { atRefresh: true },
  );
  const requests = usePages(
    'oloRevampState',
    storeId ? 'oloStoreRequestList' : 'oloRequestList',
    (page) =>
      storeId
        ? fetchOLOStoreRequestList(page, PAGE_SIZE, { storeId, start, statuses })
        : fetchOLORequestList(page, PAGE_SIZE, { userId, start, statuses }),
    [storeId, start, statuses],
    { atRefresh: true },
  );
  const reload = () => {
    insight.reload();
    requests.reload();
  };
  return { insight, requests: { ...requests, reload } };
};

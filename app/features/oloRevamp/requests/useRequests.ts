import { useLayoutEffect } from 'react';
import { getLoggedInEmpId } from '@/core/session';
import { useAppState, useDispatch } from '@/state/hooks';
import {
  fetchOLORequestList,
  fetchOLOStoreRequestList,
  fetchOloInsightDuration,
  fetchOloInsightStore,
} from '../state';
import { getSelectedDurationValue } from '../status';
import type { StatusFilter } from './statusFilters';

const PAGE_SIZE = 10;

/** The requests of a period and for how long channels were off in it: a store's, or all the user's. */
export const useRequests = (storeId: string | null, period: string, { statuses }: StatusFilter) => {
  const dispatch = useDispatch();
  const olo = useAppState((state) => state.oloRevampState);
  const { oloRequestApprovedData, oloRequestRejectData } = olo;
  const start = getSelectedDurationValue(period);
  const userId = getLoggedInEmpId();

  const load = (pageNo = 0) => {
    const isFurther = pageNo > 0;
    dispatch(
      storeId
        ? fetchOLOStoreRequestList(pageNo, PAGE_SIZE, isFurther, { storeId, start, statuses })
        : fetchOLORequestList(pageNo, PAGE_SIZE, isFurther, { userId, start, statuses }),
    );
  };

  // Before anything shows: what another store has left must not. A decision changes both answers.
  useLayoutEffect(() => {
    dispatch(
      storeId
        ? fetchOloInsightStore({ storeId, start })
        : fetchOloInsightDuration({ userId, start }),
    );
  }, [storeId, start, oloRequestApprovedData, oloRequestRejectData]);
  useLayoutEffect(load, [storeId, start, statuses, oloRequestApprovedData, oloRequestRejectData]);

  const [page, list, isLoading, isLoadingMore, error] = storeId
    ? [
        olo.oloStoreRequestData,
        olo.oloStoreRequestList,
        olo.oloStoreRequestLoader,
        olo.isOloStoreRequestLoadMore,
        olo.oloStoreRequestError,
      ]
    : [
        olo.oloRequestListData,
        olo.oloRequestList,
        olo.oloRequestListLoader,
        olo.isOloRequestListLoadMore,
        olo.oloRequestListError,
      ];
  const { number = 0, totalPages = 0, totalElements = 0 } = page;

  return {
    list: isLoading ? [] : list,
    isLoading,
    isLoadingMore,
    error,
    hours: (storeId ? olo.oloInsightStoreData : olo.oloInsightDurationData).closedDurationInHours,
    areHoursLoading: storeId ? olo.oloInsightStoreLoader : olo.oloInsightDurationLoader,
    reload: () => load(),
    loadMore: () => {
      if (number < totalPages && list.length < totalElements) load(number + 1);
    },
  };
};

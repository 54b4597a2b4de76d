import dayjs from 'dayjs';
import { useEffect } from 'react';
import { useAtTime } from '@/components/useClock';
import { AppConstants } from '@/core/constants';
import { getStoreID } from '@/core/session';
import { formattedDateTime } from '@/core/utils/dates';
import { useAppState } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { isCorpUser, isRequestActive } from '../rules';
import { fetchRainModeStatusForStore } from '../state';
import { useRequestCounts } from '../useRequestCounts';

/** What restricts the delivery of the home's store now, or how many requests do so in all stores. */
export const useDeliveryStatus = () => {
  const storeId = useAppState(getStoreID);
  const isAll = storeId === AppConstants.ALLSTORES;
  const isCounting = isAll || isCorpUser();
  const today = formattedDateTime(new Date(), 'YYYY-MM-DD');
  const options = { atFocus: true };
  const counts = useRequestCounts(
    isCounting && storeId,
    { startDate: today, endDate: today },
    options,
  );
  const status = useRequest(
    'rainModeState',
    'rainModeStatusForStore',
    !isCounting && storeId && (() => fetchRainModeStatusForStore({ storeId })),
    [storeId],
    options,
  );

  const end = dayjs(status.data?.duration?.endTime ?? null).valueOf();
  const isOver = useAtTime((now) => isRequestActive(status.data) && end <= now);
  const { refresh } = status;
  useEffect(() => {
    if (isOver) refresh();
  }, [isOver, refresh]);

  return {
    isAll,
    isLoading: counts.isLoading || status.isLoading,
    counts: isCounting ? (counts.data ?? {}) : undefined,
    request: status.data,
  };
};

import { useRunOut } from '@/components/requests/useRunOut';
import { AppConstants } from '@/core/constants';
import { getStoreID } from '@/core/session';
import { isEmpty } from '@/core/utils';
import { useAppState } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { getEnds, isCorpUser, isRequestActive, isRequestPending } from '../rules';
import { fetchRainModeStatusForStore } from '../state';
import { useRequestCounts } from '../useRequestCounts';

/** The active restriction of the home's store, or the number of them in all stores. */
export const useDeliveryStatus = () => {
  const storeId = useAppState(getStoreID);
  const isAll = storeId === AppConstants.ALLSTORES;
  const isCounting = isAll || isCorpUser();
  const options = { atFocus: true };
  const counts = useRequestCounts(isCounting && storeId, options);
  const status = useRequest(
    'rainModeState',
    'rainModeStatusForStore',
    !isCounting && storeId && (() => fetchRainModeStatusForStore({ storeId })),
    [storeId],
    options,
  );

  useRunOut(getEnds(status.data ? [status.data] : []), status);

  const { isLoading, error, answeredAt, reload } = isCounting ? counts : status;
  const isOpen = isCounting
    ? Boolean(counts.data?.active || counts.data?.pending)
    : isRequestActive(status.data) || isRequestPending(status.data);
  return {
    isAll,
    isLoading,
    // After a failed refresh a known restriction is probably still active, but "none" may be
    // outdated.
    isKnown: answeredAt !== undefined && (isOpen || isEmpty(error)),
    error,
    reload,
    counts: isCounting ? (counts.data ?? {}) : undefined,
    request: status.data,
  };
};

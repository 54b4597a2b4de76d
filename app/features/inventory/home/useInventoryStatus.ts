import { AppConstants } from '@/core/constants';
import { getStoreID } from '@/core/session';
import { isEmpty } from '@/core/utils';
import { useAppState } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import type { InventoryStatus } from '../records';
import { fetchInventoryHomeWidgetAction } from '../state';

/** Without a connection the last status is shown for so long. Then it says little about the store. */
const KEPT_FOR = 60 * 60_000;
const UNKNOWN: InventoryStatus = {};

/** The items that are off in the home's store. Only one of the components loads them. */
export const useInventoryStatus = (isAsking = false) => {
  const store = useAppState(getStoreID);
  const request = useRequest(
    'inventoryOffState',
    'homeInventoryState',
    isAsking &&
      store &&
      store !== AppConstants.ALLSTORES &&
      (() => fetchInventoryHomeWidgetAction(store)),
    [store],
    { atFocus: true },
  );
  const isOutdated = !isEmpty(request.error) && Date.now() - (request.answeredAt ?? 0) > KEPT_FOR;
  return isOutdated ? { ...request, data: UNKNOWN, answeredAt: undefined } : request;
};

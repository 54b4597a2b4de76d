import { AppConstants } from '@/core/constants';
import { getStoreID } from '@/core/session';
import { useAppState } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { fetchInventoryHomeWidgetAction } from '../state';

/** The items that are off in the home's store. Only one of the components loads them. */
export const useInventoryStatus = (isAsking = false) => {
  const store = useAppState(getStoreID);
  return useRequest(
    'inventoryOffState',
    'homeInventoryState',
    isAsking &&
      store &&
      store !== AppConstants.ALLSTORES &&
      (() => fetchInventoryHomeWidgetAction(store)),
    [store],
    { atFocus: true },
  );
};

import { AppConstants } from '@/core/constants';
import { getStoreID } from '@/core/session';
import { useAppState } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { fetchInventoryHomeWidgetAction } from '../state';

/** What is off at the store of the home. Of the widgets that read it, one asks. */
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

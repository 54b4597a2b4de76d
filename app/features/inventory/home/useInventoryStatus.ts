import { AppConstants } from '@/core/constants';
import { getStoreID } from '@/core/session';
import { useAppState } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { fetchInventoryHomeWidgetAction } from '../state';

/** What is off at the store of the home. Of the widgets that read it, the one with `refreshes` asks. */
export const useInventoryStatus = (refreshes?: number) => {
  const store = useAppState(getStoreID);
  const isAsking = refreshes !== undefined && store && store !== AppConstants.ALLSTORES;
  return useRequest(
    'inventoryOffState',
    'homeInventoryState',
    isAsking && (() => fetchInventoryHomeWidgetAction(store)),
    [store],
    { atFocus: true, again: [refreshes] },
  );
};

import { AppConstants } from '@/core/constants';
import { RAINMODE } from '@/core/constants/shared';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getStoreID } from '@/core/session';
import { getStore } from '@/core/store';
import { setRainModeStore, setSelectedStoreForRainMode } from './state';

/** Opens the list for the home's store or for all stores. */
export const openListing = () => {
  getStore().dispatch(setRainModeStore(getStoreID()));
  navigate(NAVIGATION.RAINMODEREPORTLISTING);
};

/** Opens the form for the home's store. If that is all stores, one has to be selected first. */
export const startRequest = () => {
  const storeId = getStoreID();
  const isOne = Boolean(storeId) && storeId !== AppConstants.ALLSTORES;
  getStore().dispatch(setSelectedStoreForRainMode(isOne ? storeId : null));
  if (isOne) return navigate(NAVIGATION.CREATENEWREQUEST);
  navigate(NAVIGATION.STORE_SELECTION, {
    from: RAINMODE.NAV_NAME.DEFAULT,
    isForRevamp: true,
  });
};

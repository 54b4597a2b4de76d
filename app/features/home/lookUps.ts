import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useLayoutEffect, useState } from 'react';
import { AppConstants } from '@/core/constants';
import { tellFeatures } from '@/core/feature';
import { getStoreID } from '@/core/session';
import { type AppAction, getStore } from '@/core/store';
import { isEmpty } from '@/core/utils';
import {
  checkShowAllWidget,
  chooseStore,
  fetchChannelList,
  fetchEmployeeDetailsAction,
  fetchInventoryAccessDetailsByRole,
  fetchOLOAccessDetailsByRole,
  getChecklistAccessAction,
  getStoreListingAction,
  getStorePerformanceAccessAction,
  getStoreStatusAction,
  setStoreSelectionRestorePoint,
} from '@/state/home';
import { useAppState, useDispatch, useFields } from '@/state/hooks';
import { keepAsking } from '@/state/keepAsking';
import { refreshScreen } from '@/state/refreshes';
import type { RequestLog } from '@/state/requests';

const { ALLSTORES } = AppConstants;

/** The requests for the current store's status, or for all stores. */
export const getLookUps = (): AppAction[] => {
  const { homeState, signUpState } = getStore().getState();
  const store = getStoreID();
  if (!store || !signUpState.loggedInEmpId) return [];
  if (checkShowAllWidget(homeState)) return [getStoreListingAction()];
  if (store === ALLSTORES) return [];
  return [
    getStoreStatusAction(store),
    ...(isEmpty(homeState.mainChannelList) ? [fetchChannelList(store)] : []),
  ];
};

export const ACCESS_LOOK_UPS = {
  checklistAccessType: getChecklistAccessAction,
  storePerformanceAccessType: getStorePerformanceAccessAction,
  accessLevel: fetchOLOAccessDetailsByRole,
  inventoryAccessLevel: fetchInventoryAccessDetailsByRole,
};

/** Requests for the employee's missing rights. Without them the home lacks whole features. */
const askForRights = (): AppAction[] => {
  const { homeState, signUpState } = getStore().getState();
  if (!signUpState.loggedInEmpId) return [];
  const { answeredFor } = homeState as typeof homeState & RequestLog;
  return Object.entries(ACCESS_LOOK_UPS).flatMap(([field, lookUp]) =>
    answeredFor[field] ? [] : lookUp(),
  );
};

/** Requests for the employee and their rights, as long as they are missing. */
export const askAgain = (): AppAction[] => {
  const { homeState, signUpState } = getStore().getState();
  const isUnknown = signUpState.loggedInEmpId && homeState.homeScreenLoader;
  return [...(isUnknown ? [fetchEmployeeDetailsAction()] : []), ...askForRights()];
};

/** The requests when the home is pulled to refresh. */
const refreshHome = (): AppAction[] => [...askAgain(), ...getLookUps(), refreshScreen()];

const PAUSE = 10_000;

/** Asks for missing rights until they are known. */
export const useRights = () => {
  const dispatch = useDispatch();
  useEffect(() => keepAsking(() => askForRights().forEach(dispatch), PAUSE), [dispatch]);
};

/**
 * Loads the current store's status whenever the home comes to the top. Rendered before the widgets,
 * so that it is requested before any figures.
 */
export const StoreLookUps = () => {
  const dispatch = useDispatch();
  const store = useAppState(getStoreID);
  const previous = useAppState((state) => state.homeState.homeStoreSelectedPrev);

  const isOnTop = useIsFocused();

  // The widgets request their figures in layout effects. On a slow network, what comes after them
  // waits for their answers.
  useLayoutEffect(() => {
    if (!isOnTop) return;
    if (previous === null) {
      getLookUps().forEach(dispatch);
      return;
    }
    // Another feature had changed the store. The home returns to its own.
    chooseStore(previous).forEach(dispatch);
    dispatch(setStoreSelectionRestorePoint(null));
    tellFeatures('whenStoreIsChosen', { storeId: previous });
    // Runs again when the store changes.
  }, [isOnTop, store, previous, dispatch]);
  return null;
};

export const usePullToRefresh = () => {
  const dispatch = useDispatch();
  const isLoading = useAppState(
    ({ homeState }) => homeState.storeStatusLoader || homeState.allStoreWidgetLoader,
  );
  const { refreshes, returns } = useFields('refreshState', 'refreshes', 'returns');
  const [isPulled, setPulled] = useState(false);
  const refresh = useCallback(() => {
    refreshHome().forEach(dispatch);
    setPulled(true);
  }, [dispatch]);
  useEffect(() => {
    if (!isLoading) setPulled(false);
  }, [isLoading]);

  // Widgets that failed to render try again, also after a return. That drops the answers of all
  // screens, so it waits while another one is open: a checklist would close.
  const [retries, setRetries] = useState(refreshes + returns);
  useFocusEffect(useCallback(() => setRetries(refreshes + returns), [refreshes, returns]));

  return { refreshes: retries, refresh, isRefreshing: isPulled && isLoading };
};

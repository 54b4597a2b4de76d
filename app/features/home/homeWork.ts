import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { AppState as Phone } from 'react-native';
import { AppConstants } from '@/core/constants';
import { tellFeatures } from '@/core/feature';
import { navigate, type RouteName } from '@/core/navigation';
import { getStoreID } from '@/core/session';
import { type AppAction, getStore } from '@/core/store';
import { isEmpty } from '@/core/utils';
import {
  autoResumeAction,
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
  setNavigationScreenOnNotification,
  setStoreSelectionRestorePoint,
} from '@/state/home';
import { useAppState, useDispatch, useFields } from '@/state/hooks';
import { refreshScreen } from '@/state/refreshes';
import type { RequestLog } from '@/state/requests';

const { ALLSTORES, CORPORATE } = AppConstants;

/** Asks for what the home shows of the current store, or of all of them. */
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

/**
 * Asks at every chance for what has not come yet: who is signed in, and what they may do. Without
 * either the home lacks whole features.
 */
export const askAgain = (): AppAction[] => {
  const { homeState, signUpState } = getStore().getState();
  if (!signUpState.loggedInEmpId) return [];
  const { answeredFor } = homeState as typeof homeState & RequestLog;
  return [
    ...(homeState.homeScreenLoader ? [fetchEmployeeDetailsAction()] : []),
    ...Object.entries(ACCESS_LOOK_UPS).flatMap(([field, lookUp]) =>
      answeredFor[field] ? [] : lookUp(),
    ),
  ];
};

/** Asks for all that the home shows: it was pulled. */
export const refreshHome = (): AppAction[] => [...askAgain(), ...getLookUps(), refreshScreen()];

/** Finds out who is signed in. */
export const useEmployee = () => {
  const dispatch = useDispatch();
  const employeeId = useAppState((state) => state.signUpState.loggedInEmpId);
  useEffect(() => {
    if (employeeId) dispatch(fetchEmployeeDetailsAction(employeeId));
  }, [employeeId, dispatch]);
};

/**
 * Asks about the current store each time the home comes to the front. It stands before the widgets:
 * whether a store takes orders is asked before any figures.
 */
export const StoreLookUps = () => {
  const dispatch = useDispatch();
  const store = useAppState(getStoreID);
  const previous = useAppState((state) => state.homeState.homeStoreSelectedPrev);

  const ask = useCallback(() => {
    if (previous === null) {
      getLookUps().forEach(dispatch);
      return;
    }
    // Another feature worked on a store of its own: the home goes back to the one it had.
    chooseStore(previous).forEach(dispatch);
    dispatch(setStoreSelectionRestorePoint(null));
    tellFeatures('whenStoreIsChosen', { storeId: previous });
    // Another store is another question.
  }, [store, previous, dispatch]);
  useFocusEffect(ask);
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

  // What failed to be drawn is tried again then, too.
  return { refreshes: refreshes + returns, refresh, isRefreshing: isPulled && isLoading };
};

/** Leaves the server a moment to end the switch-off itself. */
const GRACE = 1500;

/** Channels that were switched off for a time are switched on again when it is over. */
export const useAutoResume = () => {
  const dispatch = useDispatch();
  const store = useAppState(getStoreID);
  const { switchOffEnd: end, userType } = useFields('homeState', 'switchOffEnd', 'userType');
  useEffect(() => {
    if (!store || userType === CORPORATE || end === null || end < Date.now()) return;
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      clearTimeout(timer);
      timer = setTimeout(() => dispatch(autoResumeAction(store)), end + GRACE - Date.now());
    };
    wait();
    // Timers stand still while the phone sleeps: on return the clock counts.
    const phone = Phone.addEventListener('change', (now) => {
      if (now === 'active') wait();
    });
    return () => {
      clearTimeout(timer);
      phone.remove();
    };
  }, [store, userType, end, dispatch]);
};

/** Opens what a tapped push message is about, as soon as it is known who is signed in. */
export const useRedirection = () => {
  const dispatch = useDispatch();
  const isKnown = useAppState((state) => !isEmpty(state.homeState.employeeDetails));
  const target = useAppState((state) => state.homeState.navigationScreenOnNotification);
  useEffect(() => {
    if (!isKnown || !target) return;
    dispatch(setNavigationScreenOnNotification(''));
    navigate(target as RouteName);
  }, [isKnown, target, dispatch]);
};

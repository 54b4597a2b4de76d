import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { AppState as Phone } from 'react-native';
import { AppConstants } from '@/core/constants';
import { tellFeatures } from '@/core/feature';
import { NAVIGATION, navigate, type RouteName } from '@/core/navigation';
import { getStoreID } from '@/core/session';
import { KEY_VALUE, StorageUtils } from '@/core/storage';
import { type AppAction, getStore } from '@/core/store';
import { isEmpty } from '@/core/utils';
import { fetchAppRatingEnableStatus, fetchAppRatingSubmitStatus } from '@/features/rating/state';
import { setEmployeeIDAction } from '@/features/signIn/state';
import { useAppState, useDispatch, useFields } from '@/state/hooks';
import {
  autoResumeAction,
  checkShowAllWidget,
  fetchChannelList,
  fetchEmployeeDetailsAction,
  getStoreListingAction,
  getStoreStatusAction,
  refreshCards,
  setNavigationScreenOnNotification,
  setSelectedStoreData,
  setStoreSelectionRestorePoint,
} from './state';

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

/** Looks again at all that the home shows: it was pulled, or has come back into the hand. */
export const lookAgain = (): AppAction[] => [...getLookUps(), refreshCards()];

/** Finds out who is signed in. */
export const useEmployee = () => {
  const dispatch = useDispatch();
  const employeeId = useAppState((state) => state.signUpState.loggedInEmpId);
  useEffect(() => {
    if (employeeId) {
      dispatch(fetchEmployeeDetailsAction(employeeId));
      return;
    }
    StorageUtils.getDataWithKey<string>(KEY_VALUE.LOGIN_USER_ID).then((saved) => {
      if (saved) dispatch(setEmployeeIDAction(saved));
    });
  }, [employeeId, dispatch]);
};

/** Looks at the current store each time the home comes to the front, and when it is pulled. */
export const useStoreLookUps = () => {
  const dispatch = useDispatch();
  const store = useAppState(getStoreID);
  const previous = useAppState((state) => state.homeState.homeStoreSelectedPrev);
  const isLoading = useAppState(
    ({ homeState }) => homeState.storeStatusLoader || homeState.allStoreWidgetLoader,
  );
  const { refreshes } = useFields('homeState', 'refreshes');
  const [isPulled, setPulled] = useState(false);

  const look = useCallback(() => {
    if (previous === null) {
      getLookUps().forEach(dispatch);
      return;
    }
    // Another feature worked on a store of its own: the home goes back to the one it had.
    dispatch(setSelectedStoreData(previous));
    dispatch(setStoreSelectionRestorePoint(null));
    tellFeatures('whenStoreIsChosen', { storeId: previous });
    // Another store is another look.
  }, [store, previous, dispatch]);
  useFocusEffect(look);

  const refresh = useCallback(() => {
    lookAgain().forEach(dispatch);
    setPulled(true);
  }, [dispatch]);
  useEffect(() => {
    if (!isLoading) setPulled(false);
  }, [isLoading]);

  return { refreshes, refresh, isRefreshing: isPulled && isLoading };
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

/** Asks an employee who has neither rated the app nor declined to. */
export const useRatingPrompt = () => {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const employeeCode = useAppState((state) => state.homeState.employeeDetails?.employeeCode);
  const isEnabled = useAppState((state) => state.appRating.appConfigDetails?.RatingAndFeedback);
  const answer = useAppState((state) => state.appRating.appRatingReports);
  /** The last answer that was acted on; the one saved by an earlier run is old. */
  const seen = useRef(answer);

  useEffect(() => {
    dispatch(fetchAppRatingEnableStatus());
  }, [dispatch]);
  useEffect(() => {
    if (isEnabled && employeeCode) dispatch(fetchAppRatingSubmitStatus(employeeCode));
  }, [isEnabled, employeeCode, dispatch]);
  useEffect(() => {
    if (!answer || answer === seen.current || !isFocused) return;
    seen.current = answer;
    if (!answer.rating && !answer.isFeedbackSkipped) navigate(NAVIGATION.APPRATING);
  }, [answer, isFocused]);
};

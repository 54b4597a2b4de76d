import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  type ParamListBase,
  StackActions,
  useRoute,
} from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { closeKeyboard } from '@/platform/keyboard';
import { NAVIGATION, type ParamsOf, type RouteName, type RouteParams } from './routes';

export { NAVIGATION, type RouteName } from './routes';

export const navigationRef = createNavigationContainerRef<ParamListBase>();

/** Signing in or out mounts a new navigator, which can't navigate at once. */
export const navigationReady = () =>
  new Promise<void>((resolve) => {
    if (navigationRef.isReady()) resolve();
    else navigationRef.addListener('ready', () => resolve());
  });

/** The navigation library accepts only records as parameters, but some screens take a string. */
interface Envelope {
  plainParams?: string;
}

/** Route keys of screens that can't be left, such as a mandatory announcement. */
const barred = new Set<string>();

const getRouteKey = () =>
  navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined;

/** True while the screen on top can't be left. */
export const isBarred = () => barred.has(getRouteKey() ?? '');

/** Keeps people on a screen while `isUp`. Only the forced upgrade still opens over it. */
export const useBar = (isUp: boolean) => {
  const { key } = useRoute();
  useLayoutEffect(() => {
    if (!isUp) return;
    barred.add(key);
    return () => {
      barred.delete(key);
    };
  }, [key, isUp]);
};

let isInterruption = false;
/** The screens that lie below what a push message has opened, until people return to them. */
let covered: string[] = [];
navigationRef.addListener('state', () => {
  if (covered.includes(getRouteKey() ?? '')) covered = [];
});

/** Sheets that any screen opens. */
const SHARED: string[] = [
  NAVIGATION.FAILURE_REQUEST,
  NAVIGATION.STORE_SELECTION,
  NAVIGATION.DATE_RANGE_FILTER_CALENDAR,
  NAVIGATION.TASK_DATE_PICKER,
  NAVIGATION.SHOWDOCSWRAPPER,
  NAVIGATION.ATTACHMENT_PICKER,
];

/**
 * Closes shared sheets below the current screen. The next failure or selection would return to them
 * and close all screens in between.
 */
const closeCoveredSheets = () => {
  const state = navigationRef.getRootState();
  if (!state) return;
  const routes = state.routes.filter(
    ({ name }, place) => place === state.index || !SHARED.includes(name),
  );
  if (routes.length === state.routes.length) return;
  navigationRef.dispatch(CommonActions.reset({ ...state, routes, index: routes.length - 1 }));
};

/**
 * Navigates because of a push message, or home after a failure. Forms that are closed by it keep
 * their drafts, also when people go home from there.
 */
export const interrupt = (go: () => void) => {
  const open = navigationRef.getRootState()?.routes ?? [];
  go();
  closeCoveredSheets();
  covered = open.map(({ key }) => key);
  isInterruption = true;
};

/**
 * Whether people didn't leave this screen themselves. Android may also close all screens and open the
 * app anew, such as when the font size changes.
 */
export const wasInterrupted = (routeKey: string) =>
  isInterruption || covered.includes(routeKey) || !navigationRef.isReady();

const dispatch = (action: NavigationAction) => {
  isInterruption = false;
  if (navigationRef.isReady() && !isBarred()) navigationRef.dispatch(action);
};

/** Goes to a route: back to it, with these parameters, if it is open, and to a new one otherwise. */
export const navigate = <Name extends RouteName>(name: Name, params?: ParamsOf<Name>) => {
  isInterruption = false;
  if (!navigationRef.isReady() || (isBarred() && name !== NAVIGATION.FORCE_UPGRADE)) return;
  closeKeyboard();
  const record: object | undefined =
    typeof params === 'string' ? ({ plainParams: params } satisfies Envelope) : params;
  navigationRef.dispatch(CommonActions.navigate(name, record, { pop: true }));
};

/** Goes back; with parameters, hands them to the screen below. */
export const navigateBack = (params?: object) => {
  dispatch(CommonActions.goBack());
  if (params) dispatch(CommonActions.setParams(params));
};

export const navigateHome = () => navigate(NAVIGATION.HOME2);

export const navigateToFirst = () => dispatch(StackActions.popToTop());

/** Goes to a route and leaves nothing to go back to. */
export const startAt = (name: RouteName) => dispatch(CommonActions.reset({ routes: [{ name }] }));

export const getCurrentRouteName = (): string | undefined =>
  navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;

/** Whether a screen is on top or lies below the one that is. */
export const isOpen = (name: RouteName): boolean =>
  navigationRef.getRootState()?.routes.some((one) => one.name === name) ?? false;

/**
 * Ends some steps at the screen that they belong to. It keeps the parameters that aren't given here.
 * If it isn't open yet, it opens over the home.
 */
export const returnTo = <Name extends RouteName>(name: Name, params?: ParamsOf<Name> & object) => {
  if (isOpen(name)) return dispatch(StackActions.popTo(name, params, { merge: true }));
  navigateHome();
  navigate(name, params);
};

/** For analytics: what the screen on top shows, where one screen shows several things. */
export const getCurrentRouteParams = (): string | undefined => {
  const params = navigationRef.isReady() ? navigationRef.getCurrentRoute()?.params : undefined;
  return (params as { type?: string } | undefined)?.type || undefined;
};

/**
 * Remembers the current screen for a late answer: going back or on is right only if the returned
 * function still gives true.
 */
export const watchScreen = () => {
  const asking = getRouteKey();
  return () => getRouteKey() === asking;
};

/** For a dialog that people may answer late: goes back, but only from the screen on top now. */
export const backFromHere = () => {
  const isStillOpen = watchScreen();
  return () => {
    if (isStillOpen()) navigateBack();
  };
};

/**
 * The parameters of a screen: a record, or the plain text that it was opened with. A push or an old
 * link may open a screen without them, so each of them may be missing.
 */
export const useParams = <Name extends keyof RouteParams>(
  _name: Name,
): Partial<RouteParams[Name]> => {
  const { plainParams, ...params } = (useRoute().params ?? {}) as Envelope;
  return (plainParams ?? params) as Partial<RouteParams[Name]>;
};

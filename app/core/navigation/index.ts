import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  type ParamListBase,
  StackActions,
  useRoute,
} from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { NAVIGATION, type ParamsOf, type RouteName, type RouteParams } from './routes';

export { NAVIGATION, type RouteName } from './routes';

export const navigationRef = createNavigationContainerRef<ParamListBase>();

/** The navigation library takes records only; some screens get a plain text or a route key. */
interface Envelope {
  plainParams?: string;
  routeKey?: object;
}

/** The screens that nobody gets past, by the keys of their routes. */
const barred = new Set<string>();

const getRouteKey = () =>
  navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined;

/** True while the screen on top is one that nobody gets past. */
export const isBarred = () => barred.has(getRouteKey() ?? '');

/** Nothing leads away from the screen, nor opens over it, but the demand for an upgrade. */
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

/** Goes somewhere because of a message from outside: forms that this closes keep what was typed. */
export const interrupt = (go: () => void) => {
  go();
  isInterruption = true;
};

/** Whether the last change of screens was an interruption. */
export const wasInterrupted = () => isInterruption;

const dispatch = (action: NavigationAction) => {
  isInterruption = false;
  if (navigationRef.isReady() && !isBarred()) navigationRef.dispatch(action);
};

/**
 * Goes to a route: back to it, with these parameters, if it is open, and to a new one otherwise. A
 * key always opens a new route, which reads it with `useRouteKey`.
 */
export const navigate = <Name extends RouteName>(
  name: Name,
  params?: ParamsOf<Name>,
  routeKey?: object,
) => {
  isInterruption = false;
  if (!navigationRef.isReady() || (isBarred() && name !== NAVIGATION.FORCE_UPGRADE)) return;
  const record: object | undefined =
    typeof params === 'string' ? ({ plainParams: params } satisfies Envelope) : params;
  navigationRef.dispatch(
    routeKey
      ? StackActions.push(name, { ...record, routeKey } satisfies Envelope)
      : CommonActions.navigate(name, record, { pop: true }),
  );
};

/** Goes back; with parameters, hands them to the screen below. */
export const navigateBack = (params?: object) => {
  dispatch(CommonActions.goBack());
  if (params) dispatch(CommonActions.setParams(params));
};

/** Goes back to the first screen. */
export const navigateToFirst = () => dispatch(StackActions.popToTop());

/** Goes to a route and leaves nothing to go back to. */
export const startAt = (name: RouteName) => dispatch(CommonActions.reset({ routes: [{ name }] }));

export const getCurrentRouteName = (): string | undefined =>
  navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;

/** Whether a screen is on top or lies below the one that is. */
export const isOpen = (name: RouteName): boolean =>
  navigationRef.getRootState()?.routes.some((one) => one.name === name) ?? false;

/** What kind of thing the screen on top shows, for screens that show several. */
export const getCurrentRouteParams = (): string | undefined => {
  const params = navigationRef.isReady() ? navigationRef.getCurrentRoute()?.params : undefined;
  return (params as { type?: string } | undefined)?.type || undefined;
};

/**
 * Remembers the screen that asks for something. Steps that follow a late answer, such as going
 * back, are for it alone: they run only if the returned test still holds.
 */
export const watchScreen = () => {
  const asking = getRouteKey();
  return () => getRouteKey() === asking;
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

export const useRouteKey = <T extends object>(): T | undefined =>
  (useRoute().params as Envelope | undefined)?.routeKey as T | undefined;

import {
  CommonActions,
  createNavigationContainerRef,
  type ParamListBase,
  StackActions,
  useRoute,
} from '@react-navigation/native';
import type { ParamsOf, RouteName, RouteParams } from './routes';

export { NAVIGATION, type RouteName } from './routes';

export const navigationRef = createNavigationContainerRef<ParamListBase>();

/** The navigation library takes records only; some screens get a plain text or a route key. */
interface Envelope {
  plainParams?: string;
  routeKey?: object;
}

/**
 * Goes to a route: back to it, with these parameters, if it is open, and to a new one otherwise. A
 * key always opens a new route, which reads it with `useRouteKey`.
 */
export const navigate = <Name extends RouteName>(
  name: Name,
  params?: ParamsOf<Name>,
  routeKey?: object,
) => {
  if (!navigationRef.isReady()) return;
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
  if (!navigationRef.isReady()) return;
  navigationRef.dispatch(CommonActions.goBack());
  if (params) navigationRef.dispatch(CommonActions.setParams(params));
};

/** Goes back to the first screen. */
export const navigateToFirst = () => {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.popToTop());
};

/** Goes to a route and leaves nothing to go back to. */
export const startAt = (name: RouteName) => {
  if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.reset({ routes: [{ name }] }));
};

export const getCurrentRouteName = (): string | undefined =>
  navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;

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
  const key = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined);
  const asking = key();
  return () => key() === asking;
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

import type { ComponentType } from 'react';
import type { Saga } from 'redux-saga';
import type { RouteName } from './navigation/routes';
import type { Slice } from './slice';
import type { AppAction } from './store';

export interface Screen {
  /** Called when the route is first opened, so that start-up pays for no screen but the first. */
  load: () => ComponentType;
  /** A sheet lies over the dimmed screen below; a fixed page can't be swiped away. */
  as?: 'page' | 'sheet' | 'fixed';
  initialParams?: object;
}

export type Screens = Partial<Record<RouteName, Screen>>;

/** What a feature does when something happens to the app: actions to dispatch, in order. */
type Then<Args extends unknown[] = []> = (...args: Args) => AppAction[] | Promise<AppAction[]>;

/**
 * What a feature adds to the app. Shared widgets and other features declare here, by module
 * augmentation, what they let a feature add to them.
 */
export interface Feature {
  // biome-ignore lint/suspicious/noExplicitAny: each slice has a state type of its own
  slices?: Slice<any>[];
  watchers?: Saga[];
  /** Routes of the signed-in app. */
  screens?: Screens;
  /** Routes for people who are not signed in. */
  signInScreens?: Screens;
  /** Once at each start, when the saved state is back. */
  atStart?: Then;
  /** When the app comes back to the foreground. */
  atReturn?: Then;
  /** When the phone is reachable again, and at a start with a connection. */
  whenOnline?: Then;
  /** When an employee is signed in, and at each renewed login record. */
  whenSignedIn?: Then<[employeeId: string]>;
}

let features: readonly Feature[] = [];

export const provideFeatures = (list: readonly Feature[]) => {
  features = list;
};

export const getFeatures = () => features;

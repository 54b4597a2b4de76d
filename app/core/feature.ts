import type { ComponentType } from 'react';
import type { Saga } from 'redux-saga';
import { reportCrash } from '@/platform/reportCrash';
import { recordPageErrors } from './analytics';
import type { RouteName } from './navigation/routes';
import type { AnySlice } from './slice';
import { type AppAction, getStore } from './store';

export interface Screen {
  /**
   * Made by the feature's `lazyViews`, so that the start loads only the code of the first screen.
   */
  component: ComponentType;
  /** A sheet lies over the dimmed screen below; a fixed page can't be swiped away. */
  as?: 'page' | 'sheet' | 'fixed';
  initialParams?: object;
}

export type Screens = Partial<Record<RouteName, Screen>>;

/** Returns the actions to dispatch, in order. */
type Then<Args extends unknown[] = []> = (...args: Args) => AppAction[];

/**
 * What a feature adds to the app. Shared widgets and other features declare here, by module
 * augmentation, what they let a feature add to them.
 */
export interface Feature {
  slices?: AnySlice[];
  watchers?: Saga[];
  /** Routes of the signed-in app. */
  screens?: Screens;
  /** Routes for people who are not signed in. */
  signInScreens?: Screens;
  /**
   * Called when the saved state is restored, before anything shows. Returns actions that add what
   * the feature has stored elsewhere on the phone.
   */
  atRestore?: () => Promise<AppAction[]>;
  /**
   * Deletes files that nobody needs any more. Called when the saved state is restored, when another
   * employee has signed in, and once a day.
   */
  tidyFiles?: () => Promise<void>;
  /** Once at each start, when the first screen shows. */
  atStart?: () => AppAction[] | Promise<AppAction[]>;
  /** When the app comes back to the foreground. */
  atReturn?: Then;
  /** Every half hour while it stays there. */
  whileOpen?: Then;
  /** When the phone is reachable again. */
  whenOnline?: Then;
  /** When the phone can't save what people have typed. Not again before it has saved it. */
  whenUnsaved?: Then;
  /** When a push message reports something new while the app is open. */
  whenTold?: Then;
  /** When people have asked to switch channels, or have decided on it: several features show them. */
  whenChannelsSwitch?: Then;
  /** Likewise for items of the inventory. */
  whenItemsSwitch?: Then;
  /** When an employee is signed in, and when their session is renewed, at most once a minute. */
  whenSignedIn?: Then<[employeeId: string]>;
}

let features: readonly Feature[] = [];

export const provideFeatures = (list: readonly Feature[]) => {
  features = list;
};

export const getFeatures = () => features;

type Moment = {
  [Key in keyof Feature]-?: NonNullable<Feature[Key]> extends Then<never[]> ? Key : never;
}[keyof Feature];

/**
 * Calls a hook such as `atReturn` of all features, in their order, and dispatches the actions that
 * they return.
 */
export const tellFeatures = <M extends Moment>(
  moment: M,
  ...args: Parameters<NonNullable<Feature[M]>>
) => {
  for (const feature of features) {
    const then = feature[moment] as Then<unknown[]> | undefined;
    try {
      for (const action of then?.(...args) ?? []) getStore().dispatch(action);
    } catch (error) {
      // An error in one feature doesn't stop the others.
      reportCrash(error, moment);
    }
  }
};

export const tidyFiles = () => {
  for (const feature of features) feature.tidyFiles?.().catch(recordPageErrors);
};

/**
 * Finds an entry in the tables of all features, such as `findDeclared('screens',
 * 'ORDERS_LISTING')`.
 */
export const findDeclared = <
  Table extends keyof Feature,
  Name extends keyof NonNullable<Feature[Table]>,
>(
  table: Table,
  name: Name,
): NonNullable<Feature[Table]>[Name] | undefined =>
  features
    .map((feature) => feature[table] as NonNullable<Feature[Table]> | undefined)
    .find((declared) => declared && Object.hasOwn(declared, name))?.[name];

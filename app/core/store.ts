import type { Store } from 'redux';

/**
 * The whole application state. It is empty here: each slice adds its own field where it is
 * declared, so that code that reads the state needs no import of the feature that owns it.
 *
 *   declare module '@/core/store' {
 *     interface AppState { appRating: AppRatingState }
 *   }
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the slices
export interface AppState {}

export interface AppAction {
  type: string;
  // biome-ignore lint/suspicious/noExplicitAny: what a server call carries is its feature's affair
  requestParams?: any;
  // biome-ignore lint/suspicious/noExplicitAny: every feature's actions pass through here
  [field: string]: any;
}

export type AppStore = Store<AppState, AppAction>;

let store: AppStore | undefined;
let create: (() => AppStore) | undefined;

/** The store is created on first use, by the factory that the shell provides. */
export const provideStore = (factory: () => AppStore) => {
  create = factory;
  store = undefined;
};

export const getStore = (): AppStore => {
  if (!store) {
    if (!create) throw new Error('The store is not set up yet');
    store = create();
  }
  return store;
};

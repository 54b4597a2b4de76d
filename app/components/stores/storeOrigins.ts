import { findDeclared } from '@/core/feature';
import { isUserGdmOrStoreManager } from '@/core/session';
import type { AppAction, AppState } from '@/core/store';
import { getStoreId, type StoreRecord } from '@/core/utils';

/** The parameters of the store picker. */
export interface StorePickerParams {
  /** The key of the origin. */
  from?: string;
  /** Opened from a module's header, with a button that confirms the selection. */
  isForRevamp?: boolean;
  /** Passed to the next screen. */
  type?: string;
}

export interface ChosenStore extends StoreRecord {
  /** A store's id, or "All Stores". */
  storeId: string;
}

/** A caller of the store picker, and what happens to the chosen store. */
export interface StoreOrigin {
  /** The current store. It is selected in the picker and shown in the module's header. */
  current: (state: AppState) => string | null | undefined;
  /** Stores the choice. */
  choose: (store: ChosenStore) => AppAction[];
  /** Changes the store of the whole app, not only of this module. */
  isForAll?: true;
  /** Part of a request for a single store, so "All Stores" isn't offered. */
  isStep?: true;
  /** Offers "All Stores" to everybody who has several stores. */
  offersAll?: true;
  /** A tap only selects a store. The button below the list confirms it. */
  hasButton?: true;
  /** Navigates after a choice. By default the picker goes back. */
  leave?: (params: StorePickerParams) => void;
  /** Navigates if nothing was chosen. By default the picker goes back. */
  cancel?: () => void;
  /** The module's header shows the store, but can't change it. */
  isFixedInHeader?: true;
  /** The back arrow of the module's header goes home. */
  leavesForHome?: true;
}

declare module '@/core/feature' {
  interface Feature {
    /** The origins by the `from` parameter. `other` is used if there is none. */
    storeOrigins?: Record<string, StoreOrigin>;
    /** Called when the store of the whole app changes. */
    whenStoreIsChosen?: (store: ChosenStore) => AppAction[];
  }
}

export const getStoreOrigin = (from = 'other') =>
  (findDeclared('storeOrigins', from) ?? findDeclared('storeOrigins', 'other')) as StoreOrigin;

/** The store in a module's header, or the number of all stores. */
export const getSelectedStore = (from: string, state: AppState): string => {
  const storeId = getStoreOrigin(from).current(state) ?? '';
  return isUserGdmOrStoreManager()
    ? storeId
    : getStoreId(state.homeState.employeeDetails, { storeId });
};

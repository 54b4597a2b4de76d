import { findDeclared } from '@/core/feature';
import { isUserGdmOrStoreManager } from '@/core/session';
import type { AppAction, AppState } from '@/core/store';
import { getStoreId, type StoreRecord } from '@/core/utils';

/** What the store picker is opened with. */
export interface StorePickerParams {
  /** Which origin opens it. */
  from?: string;
  /** Opened from a module's header: with a button to go on with the marked store. */
  isForRevamp?: boolean;
  /** What the screen that follows a choice shows. */
  type?: string;
}

export interface ChosenStore extends StoreRecord {
  /** Of one store, or "All Stores". */
  storeId: string;
}

/** Who opens the store picker, and what becomes of a store chosen there. */
export interface StoreOrigin {
  /** The store that holds now: marked in the picker, shown in the module's header. */
  current: (state: AppState) => string | null | undefined;
  /** Stores a choice. */
  choose: (store: ChosenStore) => AppAction[];
  /** The whole app moves to the chosen store, not this module alone. */
  isForAll?: true;
  /** A step on the way to a screen that works on one store: "All Stores" is no choice. */
  isStep?: true;
  /** Offers "All Stores" to everybody with several, also to those who work at one at a time. */
  offersAll?: true;
  /** A tap only marks a store; the button below the list chooses it. */
  hasButton?: true;
  /** Where a choice leads; back if unset. */
  leave?: (params: StorePickerParams) => void;
  /** Where the picker leads without a choice; back if unset. */
  cancel?: () => void;
  /** The module's header shows the store and doesn't change it. */
  isFixedInHeader?: true;
  /** The arrow of the module's header leads home, whatever lies between. */
  leavesForHome?: true;
}

declare module '@/core/feature' {
  interface Feature {
    /** By the `from` that the picker and the module headers get; `other` serves all without one. */
    storeOrigins?: Record<string, StoreOrigin>;
    /** Moves the feature to the store that was chosen for the whole app. */
    whenStoreIsChosen?: (store: ChosenStore) => AppAction[];
  }
}

export const getStoreOrigin = (from = 'other') =>
  (findDeclared('storeOrigins', from) ?? findDeclared('storeOrigins', 'other')) as StoreOrigin;

/** The store that a module's header shows; all stores with their number. */
export const getSelectedStore = (from: string, state: AppState): string => {
  const storeId = getStoreOrigin(from).current(state) ?? '';
  return isUserGdmOrStoreManager()
    ? storeId
    : getStoreId(state.homeState.employeeDetails, { storeId });
};

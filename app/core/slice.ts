import type { AppAction, AppState } from './store';

/** Sends the requests of one kind. */
export interface RequestServer {
  send: (action: AppAction) => Generator;
  /** Of requests with the same key only the latest counts. */
  key: (action: AppAction) => string;
  /** Ignores an action that isn't needed now. */
  skip: (action: AppAction, state: AppState) => boolean;
}

/** One named part of the state, as the store and the saved copy of the state need it. */
export interface Slice<S> {
  name: string;
  initial: S;
  reducer: (state: S | undefined, action: AppAction) => S;
  /** For each action type that asks the server. */
  requests: ReadonlyMap<string, RequestServer>;
  /**
   * Loading flags and one-time results: never saved, so a restart begins with their initial values.
   */
  transient: readonly (keyof S)[];
  /**
   * Records with many or large entries. Each entry is saved separately, so that changing one
   * doesn't write them all. Their order isn't kept.
   */
  entries: readonly (keyof S)[];
  /**
   * Raise it when the shape of saved fields changes: data of other versions is dropped, unless
   * `migrate` converts it.
   */
  version: number;
  /** Converts the fields that another version has saved. */
  // biome-ignore lint/suspicious/noExplicitAny: an earlier shape has no type any more
  migrate?: (saved: Record<string, any>, version: number) => Partial<S>;
  /** Fields with server answers: they can be dropped and fetched again. */
  answers: readonly (keyof S)[];
  /** What the next employee on a shared phone keeps; nothing if unset. */
  forNextEmployee?: (state: S) => S;
}

/** For code that serves all slices. */
// biome-ignore lint/suspicious/noExplicitAny: each slice has a state type of its own
export type AnySlice = Slice<any>;

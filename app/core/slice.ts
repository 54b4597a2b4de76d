import type { Saga } from 'redux-saga';
import type { AppAction } from './store';

/** One named part of the state, as the store and the saved copy of the state need it. */
export interface Slice<S> {
  name: string;
  initial: S;
  reducer: (state: S | undefined, action: AppAction) => S;
  /** Serves the requests that the slice declares. */
  watch: Saga;
  /** Busy marks and one-time results: never saved, a restart has them as they were at first. */
  transient: readonly (keyof S)[];
  /**
   * Records with many or large entries: each entry is saved by itself, so that a change costs no
   * more than it. The order of the entries is lost.
   */
  entries: readonly (keyof S)[];
  /** Raised when the saved fields change their shape: older ones are then not restored as they are. */
  version: number;
  /** Makes today's fields of those that another version has saved. Without it they are dropped. */
  // biome-ignore lint/suspicious/noExplicitAny: an earlier shape has no type any more
  migrate?: (saved: Record<string, any>, version: number) => Partial<S>;
  /** What servers have sent, and can be asked for again. */
  answers: readonly (keyof S)[];
  /** What is left for the next employee on a shared phone; nothing if unset. */
  forNextEmployee?: (state: S) => S;
}

import type { Saga } from 'redux-saga';
import type { AppAction } from './store';

/** One named part of the state, as the store and the saved copy of the state need it. */
export interface Slice<S> {
  name: string;
  initial: S;
  reducer: (state: S | undefined, action: AppAction) => S;
  /** Serves the requests that the slice declares. */
  watch: Saga;
  /** Busy marks and one-time results: a restart brings them back as they were at first. */
  transient: readonly (keyof S)[];
  /** What servers have sent, and can be asked for again. */
  answers: readonly (keyof S)[];
  /** What is left for the next employee on a shared phone; nothing if unset. */
  forNextEmployee?: (state: S) => S;
}

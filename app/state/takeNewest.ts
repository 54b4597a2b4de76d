import type { Task } from 'redux-saga';
import { cancel, fork, select, take } from 'redux-saga/effects';
import type { AppAction, AppState } from '@/core/store';

interface Newest {
  /** Actions with different keys don't cancel each other. */
  key?: (action: AppAction) => string;
  /** Ignores an action that isn't needed now. */
  skip?: (action: AppAction, state: AppState) => boolean;
}

/**
 * Runs the worker for the latest action and cancels an earlier one that still runs. Actions with
 * `onEnd` are never cancelled: their sender must learn the outcome.
 */
export function* takeNewest(
  type: string | readonly string[],
  worker: (action: AppAction) => Generator,
  { key = () => '', skip = () => false }: Newest = {},
): Generator {
  const types = new Set([type].flat());
  const isOne = (action: AppAction) => types.has(action.type);
  const running = new Map<string, Task | undefined>();
  while (true) {
    const action = (yield take(isOne)) as AppAction;
    if (skip(action, (yield select()) as AppState)) continue;
    const earlier = running.get(key(action));
    if (earlier) yield cancel(earlier);
    const task = (yield fork(worker, action)) as Task;
    running.set(key(action), action.onEnd ? undefined : task);
  }
}

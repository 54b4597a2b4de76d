/*
 * Builds the Redux store from the slices and watchers of the features, and restores its saved
 * state. Actions first pass a filter for invalid ones, then the saga middleware, then the root
 * reducer, which handles restoring, forgetting answers and a change of employee before the slices
 * see anything. Watchers run apart from each other and restart after errors. Once the state is
 * restored, features may dispatch their own actions, and files are tidied then and at each change
 * of employee.
 */
import {
  applyMiddleware,
  combineReducers,
  createStore,
  type Middleware,
  type Reducer,
} from 'redux';
import createSagaMiddleware, { type Saga } from 'redux-saga';
import { call, delay, spawn } from 'redux-saga/effects';
import { type Feature, tidyFiles } from '@/core/feature';
import { LOGIN_USER_SUCCESS } from '@/core/sessionActions';
import type { AnySlice } from '@/core/slice';
import type { AppAction, AppState, AppStore } from '@/core/store';
import { reportCrash } from '@/platform/reportCrash';
import { FORGET_ANSWERS, withoutAnswers } from './answers';
import { connectivity } from './connectivity';
import { drafts } from './drafts';
import { persistState, RESTORE_STATE, withSaved } from './persistence';
import { refreshes } from './refreshes';
import { serveRequests } from './requestWorkers';

type Slices = readonly AnySlice[];

const rootReducer = (slices: Slices): Reducer<AppState, AppAction> => {
  const reduce = combineReducers(
    Object.fromEntries(slices.map(({ name, reducer }) => [name, reducer])),
  ) as unknown as Reducer<AppState, AppAction>;
  return (state, action) => {
    if (action.type === RESTORE_STATE) {
      // Another employee may have signed in while the storage was read.
      const isTheirs = !isOther(lastEmployee(action.payload), lastEmployee(state));
      const saved = isTheirs ? action.payload : leftFor(slices, action.payload);
      return withSaved(slices, saved, state as AppState);
    }
    if (action.type === FORGET_ANSWERS) {
      return withoutAnswers(slices, state as AppState, action);
    }
    // The sign-in itself is reduced on the cleared state, so what the slices take from it is kept.
    return reduce(isNextEmployee(state, action) ? leftFor(slices, state) : state, action);
  };
};

/**
 * The default covers the first call of the reducer, when there is no state yet.
 */
const lastEmployee = (state: object = {}) =>
  (state as { signUpState?: { lastEmpId?: string | null } }).signUpState?.lastEmpId;

/**
 * An unknown employee on either side doesn't count as a change, so a first sign-in clears nothing.
 * Ids are compared as text: 10010 and "10010" are the same person.
 */
const isOther = (last?: string | null, next?: string | null) =>
  Boolean(last && next) && String(last) !== String(next);

/** Store phones are shared: clears everything that belongs to the last employee. */
const isNextEmployee = (state: AppState | undefined, { type, userId }: AppAction) =>
  type === LOGIN_USER_SUCCESS && isOther(lastEmployee(state), userId);

/**
 * A slice without `forNextEmployee` starts again from its initial state.
 */
const leftFor = (slices: Slices, state: AppState | undefined) => {
  const held = state as unknown as Record<string, unknown>;
  return Object.fromEntries(
    slices.map(({ name, initial, forNextEmployee }) => [
      name,
      forNextEmployee ? forNextEmployee(held[name]) : initial,
    ]),
  ) as unknown as AppState;
};

/** Action creators return nothing if there is nothing to ask for. Ignore that. */
const plainObjectMiddleware: Middleware = () => (next) => (action) => {
  // `typeof null` is "object" too, hence the second test.
  if (typeof action === 'object' && action !== null) return next(action);
  console.error('Invalid action:', action);
};

/** Restarts a watcher after an error, without stopping the others. */
function* keepRunning(watcher: Saga): Generator {
  while (true) {
    try {
      yield call(watcher);
      return;
    } catch (error) {
      console.error('Saga Error:', error);
      reportCrash(error, 'Workflow');
      // Without the pause, a watcher that fails at once would restart in a tight loop.
      yield delay(1000);
    }
  }
}

export const configureStore = (features: readonly Feature[]) => {
  const slices: Slices = [
    connectivity,
    refreshes,
    drafts,
    ...features.flatMap((feature) => feature.slices ?? []),
  ];
  const watchers = [
    serveRequests(slices),
    ...features.flatMap((feature) => feature.watchers ?? []),
  ];
  const runner = createSagaMiddleware();
  const store = createStore(
    rootReducer(slices),
    applyMiddleware(plainObjectMiddleware, runner),
  ) as AppStore;
  // The middleware must be attached to the store before it can run sagas. `spawn` detaches each
  // watcher, so none can end the others.
  runner.run(function* rootSaga() {
    for (const watcher of watchers) yield spawn(keepRunning, watcher);
  });
  const restored = persistState(store, slices, async () => {
    for (const { atRestore } of features) {
      // Features take turns: the actions of one are dispatched before the next is asked.
      for (const action of (await atRestore?.()) ?? []) store.dispatch(action);
    }
    tidyFiles();
    // Read after the restored actions, so that only later sign-ins count as a change. From 10010
    // to 10011 files are tidied once, as the next call compares 10011 with itself.
    let employee = lastEmployee(store.getState());
    store.subscribe(() => {
      const last = employee;
      employee = lastEmployee(store.getState());
      if (isOther(last, employee)) tidyFiles();
    });
  });
  return { store, restored };
};

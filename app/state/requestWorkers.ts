import { call, put, select } from 'redux-saga/effects';
import { AppConstants } from '@/core/constants';
import { tellFeatures } from '@/core/feature';
import type { AnySlice, RequestServer } from '@/core/slice';
import type { AppAction, AppState } from '@/core/store';
import { isEmpty, withoutNulls } from '@/core/utils';
import type { ServerError } from '@/network/apiClient';
import { isCancelled, isUnheard } from '@/network/refusals';
import type { RequestAction } from '@/network/request';
import { callServer, isSessionOver } from '@/network/restService';
import { reportCrash } from '@/platform/reportCrash';
import { discardDraft } from './formActions';
import { IGNORE, idOf, namesOf, type RequestKind, typesOf } from './requests';
import { isDropped, sendOnce } from './sendOnce';
import { takeNewest } from './takeNewest';

/** One watcher for all slices: each additional one slows down the start and every action. */
export const serveRequests = (slices: readonly AnySlice[]) => {
  const servers = new Map<string, RequestServer>();
  for (const { name, requests } of slices) {
    for (const [type, server] of requests) {
      if (servers.has(type)) throw new Error(`${name} declares ${type}, as another slice does`);
      servers.set(type, server);
    }
  }
  return function* watchRequests(): Generator {
    const serverOf = ({ type }: AppAction) => servers.get(type) as RequestServer;
    const send = function* (action: AppAction): Generator {
      try {
        yield* serverOf(action).send(action);
      } catch (error) {
        // Such as one of a callback. Uncaught, it would end all other requests, too.
        console.error('Saga Error:', error);
        reportCrash(error, action.type);
      }
    };
    yield* takeNewest([...servers.keys()], send, {
      key: (action) => serverOf(action).key(action),
      skip: (action, state) => serverOf(action).skip(action, state),
    });
  };
};

export const serversOf = <S extends object>(
  slice: string,
  initial: S,
  kinds: readonly RequestKind<S>[],
) => {
  const stateOf = (all: AppState) => (all as unknown as Record<string, S>)[slice];
  const serve = (kind: RequestKind<S>): RequestServer => ({
    send: (action) => {
      const makeWorker = action.pages ? pagesWorker : requestWorker;
      return makeWorker(stateOf, initial, kind)(action);
    },
    key: (action) => `${slice} ${idOf(kind)} ${kind.key?.(action) ?? ''}`,
    // Don't load a further page while the list itself is loading.
    skip: (action, all) => {
      if (!kind.pages || !action.isSilent) return false;
      const { loader } = namesOf(initial, kind);
      return Boolean(stateOf(all)[kind.pages.more] || (loader && stateOf(all)[loader]));
    },
  });
  return new Map(
    kinds.flatMap((kind) => {
      const server = serve(kind);
      return typesOf(kind).map((type) => [type, server] as const);
    }),
  );
};

/** Failed calls are records. An `Error` is a fault of the app, such as in reading an answer. */
const reportFault = (failure: unknown, { type }: RequestAction) => {
  if (failure instanceof Error) reportCrash(failure, type);
};

/** With it a read that a newer one replaces is aborted, so that it occupies no connection. */
const withSignal = (action: RequestAction, signal: AbortSignal): AppAction =>
  action.requestParams?.isRead
    ? { ...action, requestParams: { ...action.requestParams, signal } }
    : action;

/**
 * Reloads all pages that a list holds and replaces them together, so that the scroll position
 * stays. After a failure the old ones stay.
 */
const pagesWorker = <S extends object>(
  stateOf: (all: AppState) => S,
  initial: S,
  kind: RequestKind<S>,
) => {
  const { SUCCESS } = namesOf(initial, kind);
  const { ask = callServer, pick = (answer: unknown) => answer } = kind;
  return function* refresh(action: RequestAction): Generator {
    const { pages = [], of, onRefused } = action;
    const reading = new AbortController();
    const read = (page: AppAction) => ask(withSignal(page, reading.signal));
    try {
      const answers = (yield Promise.all(pages.map(read))) as unknown[];
      for (const [page, answer] of answers.entries()) {
        if (isEmpty(answer)) return;
        const payload = yield call(
          pick,
          answer,
          pages[page],
          stateOf((yield select()) as AppState),
        );
        yield put({ type: SUCCESS, payload, further: page > 0, of });
      }
    } catch (error) {
      reportFault(error, action);
      // A background refresh shows no error.
      onRefused?.(error as ServerError);
    } finally {
      reading.abort();
    }
  };
};

const requestWorker = <S extends object>(
  stateOf: (all: AppState) => S,
  initial: S,
  kind: RequestKind<S>,
) => {
  const { loader, LOADER, MORE, SUCCESS, FAILED, OUTDATED } = namesOf(initial, kind);
  const { pick = (answer: unknown) => answer } = kind;
  return function* request(action: RequestAction): Generator {
    const { of } = action;
    const further = Boolean(kind.pages && action.isSilent);
    // If people are waiting for the request that this refresh replaces, show the loader on.
    const isWaitedFor = loader && stateOf((yield select()) as AppState)[loader];
    const isSilent = action.isSilent && !isWaitedFor;
    const busy = (payload: boolean) => put({ type: further ? MORE : LOADER, payload, of });
    let after: (() => void) | undefined;
    let isHeard = true;
    const reading = new AbortController();
    try {
      if (further || !isSilent) yield busy(true);
      const answer = yield* sendOnce(kind, withSignal(action, reading.signal));
      const stored = isEmpty(answer)
        ? (kind.empty ?? IGNORE)
        : yield call(pick, answer, action, stateOf((yield select()) as AppState));
      yield put(
        stored === IGNORE
          ? { type: further ? MORE : LOADER, payload: false, isDone: true }
          : { type: SUCCESS, payload: stored, further, of },
      );
      if (action.form) yield put(discardDraft(action.form));
      kind.record?.(AppConstants.SUCCESS, action);
      after = () => action.onDone?.(withoutNulls(answer));
    } catch (error) {
      // Store nothing: the next employee may be signing in already. A cancelled upload is no failure.
      if (isSessionOver(error) || isCancelled(error)) yield busy(false);
      else if (isDropped(error)) {
        yield busy(false);
        // It may have arrived all the same.
        after = () => {};
      } else {
        reportFault(error, action);
        kind.record?.(AppConstants.FAILED, action, error);
        if (further || !isSilent) yield put({ type: FAILED, payload: error, further });
        after = () => action.onRefused?.(error as ServerError);
        isHeard = !isUnheard(error);
      }
    } finally {
      reading.abort();
      action.onEnd?.();
    }
    if (after && isHeard && kind.outdates) yield put({ type: OUTDATED });
    if (after && isHeard && kind.tells) tellFeatures(kind.tells);
    after?.();
  };
};

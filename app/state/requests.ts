import type { Task } from 'redux-saga';
import { call, cancel, fork, put, select, take } from 'redux-saga/effects';
import { AppConstants } from '@/core/constants';
import type { AppAction, AppState } from '@/core/store';
import { isEmpty, withoutNulls } from '@/core/utils';
import { asList } from '@/core/utils/asList';
import type { ServerError } from '@/network/apiClient';
import { isUnheard } from '@/network/refusals';
import type { Sent } from '@/network/request';
import { callServer, isSessionOver } from '@/network/restService';
import { discardDraft, releaseForm, type SentWrite } from './formActions';
import { sendOnce } from './sendOnce';

/**
 * Most of the app is one pattern: an action asks the server, and a slice keeps the answer, the last
 * error and a busy mark. A slice declares each such request in a line or two; this file makes its
 * state changes and its worker.
 */
export interface RequestKind<S> {
  /** The action types that ask, such as one for a store and one for an employee. */
  type: string | readonly string[];
  /**
   * Prefix of the result types if it isn't the (first) type, or the types themselves if they follow
   * no pattern.
   */
  results?: string | { loader?: string; success?: string; failed?: string };
  /** Suffix of the failure type; "FAILED" if unset. */
  failure?: 'FAILED' | 'FAILURE' | 'ERROR' | 'FAIL';
  /** The field that keeps the answer; unset for writes whose answer only their screen needs. */
  data?: Field<S>;
  /**
   * Prefix of the loading and error fields, before "Loader" and "Error"; by default `data` without
   * "Data" or "Result".
   */
  stem?: string;
  /** The loading field if the stem doesn't give it; null if there is none. */
  loader?: Field<S> | null;
  /** Likewise the error's field. */
  error?: Field<S> | null;
  /** Stored for an empty answer. If unset, an empty answer leaves the data alone. */
  empty?: unknown;
  /** Stored in `data` on failure; its initial value if unset, 'keep' for no change. */
  failed?: unknown;
  /** Sends the request, if a single call isn't enough. */
  ask?: (action: AppAction) => Promise<unknown>;
  /**
   * Selects what to store of an answer (may be async). `IGNORE` drops it, such as for another
   * store.
   */
  // biome-ignore lint/suspicious/noExplicitAny: answers are as the server sends them
  pick?: (answer: any, action: AppAction, state: S) => unknown;
  /**
   * Clears the last answer when a request starts and when the app does: for results that only one
   * screen needs.
   */
  fresh?: boolean;
  /**
   * For lists that load page by page; actions with `isSilent` load a further page. (For other kinds
   * `isSilent` means a background refresh: no loading flag, and failures are ignored.)
   */
  pages?: {
    /** All loaded entries; `data` holds the last page's record. */
    list: Field<S>;
    /** Busy mark of a further page. */
    more: Field<S>;
    /** The page's field with the entries; unset if the answer is the list itself. */
    entries?: string;
    /** The field that identifies an entry. */
    id: string;
  };
  /** Requests with different keys don't cancel each other. */
  key?: (action: AppAction) => string;
  /**
   * For writes: fields of this slice that are stale afterwards, also after a refusal. Screens that
   * show them fetch again.
   */
  outdates?: readonly Field<S>[];
  /**
   * For writes: whether an answer means success. By default every answer without an error code
   * does.
   */
  isTaken?: (answer: unknown) => boolean;
  /**
   * For writes that must not be sent twice: searches the server's lists for a write whose answer
   * was lost. Returns it in the shape of that answer, or undefined if it isn't there. See
   * `sendOnce.ts`.
   */
  findArrived?: (action: SentWrite) => Promise<unknown>;
  /**
   * The field of the found record, and of the answer, that tells it from earlier ones with the same
   * text. The look-up must prefer the newest.
   */
  recordId?: string;
  /** For writes that replace an earlier one: a changed form is sent again. */
  replaces?: boolean;
  /** For writes: reports the outcome to analytics. */
  record?: (outcome: Outcome, action: AppAction, error?: unknown) => void;
}

export type Outcome = typeof AppConstants.SUCCESS | typeof AppConstants.FAILED;

type Field<S> = keyof S & string;

type Stem<Name extends string> = Name extends `${infer S}Data` | `${infer S}Result` ? S : Name;
export const stemOf = (name: string) => name.replace(/(Data|Result)$/, '');

/** The fields of a slice for its answers, each with a loading flag and an error. */
export type RequestFields<Answers> = Answers & {
  [Name in keyof Answers & string as `${Stem<Name>}Loader`]: boolean;
} & { [Name in keyof Answers & string as `${Stem<Name>}Error`]: ServerError };

/** Initial values for these fields. */
export const requestFields = <Answers extends object>(answers: Answers) =>
  Object.assign(
    { ...answers },
    ...Object.keys(answers).map((name) => ({
      [`${stemOf(name)}Loader`]: false,
      [`${stemOf(name)}Error`]: {},
    })),
  ) as RequestFields<Answers>;

export const IGNORE = Symbol('ignore');

/** Details of the request behind a stored answer. */
export interface Answered {
  /** What the answer is about (store, person, filter), as given by the screen. */
  of?: string;
  /** When it arrived, by the phone's clock. */
  at: number;
  /** For lists: how many pages are held, and whether there may be more. */
  pages: number;
  hasMore: boolean;
}

/** Every slice with requests has these fields too. */
export interface RequestLog {
  /** What the latest request of each field is about. Its loading flag and error belong to that. */
  askedFor: Record<string, string | undefined>;
  answeredFor: Record<string, Answered | undefined>;
}

export const NO_REQUESTS: RequestLog = { askedFor: {}, answeredFor: {} };

const typesOf = (kind: { type: string | readonly string[] }) =>
  typeof kind.type === 'string' ? [kind.type] : kind.type;

/** The key of a request kind in `askedFor` and `answeredFor`. */
const idOf = (kind: { data?: string; type: string | readonly string[] }) =>
  kind.data ?? typesOf(kind)[0];

/** The fields and action types of a request kind. */
const names = <S extends object>(initial: S, kind: RequestKind<S>) => {
  const own = typeof kind.results === 'object' ? kind.results : {};
  const results = typeof kind.results === 'string' ? kind.results : typesOf(kind)[0];
  const stem = kind.stem ?? stemOf(kind.data ?? '');
  const fieldOf = (given: Field<S> | null | undefined, end: string) => {
    const field = given === undefined ? `${stem}${end}` : given;
    if (field !== null && !(field in initial)) throw new Error(`${results}: no field ${field}`);
    return field as Field<S> | null;
  };
  return {
    loader: fieldOf(kind.loader, 'Loader'),
    error: fieldOf(kind.error, 'Error'),
    LOADER: own.loader ?? `${results}_LOADER`,
    MORE: `${own.loader ?? results}_LOAD_MORE`,
    SUCCESS: own.success ?? `${results}_SUCCESS`,
    FAILED: own.failed ?? `${results}_${kind.failure ?? 'FAILED'}`,
    OUTDATED: `${results}_OUTDATED`,
  };
};

type Entry = Record<string, unknown>;

const withPage = (held: Entry[], page: Entry[], id: string) => {
  const known = new Set(held.map((entry) => entry[id]));
  // The server may leave out the id.
  return [...held, ...page.filter((entry) => entry[id] == null || !known.has(entry[id]))];
};

/**
 * Uses the number of pages if the server tells it; otherwise there may be more until a page is
 * empty.
 */
const hasMore = (
  { last, number, totalPages }: Sent<{ last: boolean; number: number; totalPages: number }>,
  page: Entry[],
) => page.length > 0 && !last && Number(number ?? 0) + 1 < (totalPages ?? Number.POSITIVE_INFINITY);

type Changes<S> = Record<string, (state: S, action: AppAction) => Partial<S>>;

export const requestChanges = <S extends object>(
  initial: S,
  kinds: readonly RequestKind<S>[],
): Changes<S> => Object.assign({}, ...kinds.map((kind) => changesOf(initial, kind)));

const changesOf = <S extends object>(initial: S, kind: RequestKind<S>): Changes<S> => {
  const { loader, error, LOADER, MORE, SUCCESS, FAILED, OUTDATED } = names(initial, kind);
  const { data, pages, fresh, outdates = [] } = kind;
  const nothingYet = data && initial[data];
  const { failed = nothingYet } = kind;
  const mark = (field: Field<S> | null | undefined, value: unknown) =>
    (field ? { [field]: value } : {}) as Partial<S>;
  const done = { ...mark(loader, false), ...mark(pages?.more, false) };
  const noError = mark(error, error && initial[error]);
  const nothing = { ...mark(data, nothingYet), ...mark(pages?.list, []), ...noError };
  const id = idOf(kind);
  const log = (state: S) => state as S & RequestLog;
  return {
    // No payload means true.
    [LOADER]: (state, { payload = true, of, isDone }) => {
      const { askedFor } = log(state);
      // The last error is about something else, or an answer without content has come since.
      const isPast = payload ? ![undefined, of].includes(askedFor[id]) : isDone;
      return {
        ...done,
        ...(payload && (fresh || pages) && nothing),
        ...(isPast && noError),
        ...mark(loader, payload),
        ...(payload && { askedFor: { ...askedFor, [id]: of } }),
      };
    },
    [MORE]: (_, { payload = true }) => mark(pages?.more, payload),
    [SUCCESS]: (state, { payload, further, of }) => {
      const { answeredFor } = log(state);
      const entries = pages?.entries ? payload?.[pages.entries] : payload;
      const page: Entry[] = pages ? asList(entries) : [];
      const held = pages && further ? (state[pages.list] as Entry[]) : [];
      const answered: Answered = {
        // A background refresh has no `of` and keeps the old one.
        of: of ?? answeredFor?.[id]?.of,
        at: Date.now(),
        pages: further ? (answeredFor?.[id]?.pages ?? 0) + 1 : 1,
        hasMore: pages !== undefined && hasMore(payload, page),
      };
      return {
        ...done,
        ...mark(data, payload),
        ...noError,
        ...(pages && mark(pages.list, withPage(held, page, pages.id))),
        answeredFor: { ...answeredFor, [id]: answered },
      };
    },
    // If a further page fails, the loaded ones stay and it can be requested again.
    [FAILED]: (state, { payload, further }) => ({
      ...done,
      ...(failed !== 'keep' &&
        !further && {
          ...mark(data, failed),
          answeredFor: { ...log(state).answeredFor, [id]: undefined },
        }),
      ...mark(error, payload),
    }),
    [OUTDATED]: (state) => ({
      askedFor: {
        ...log(state).askedFor,
        ...Object.fromEntries(outdates.map((field) => [field, undefined])),
      },
    }),
  };
};

/** Fields that are not restored after a restart. */
export const requestMarks = <S extends object>(initial: S, kinds: readonly RequestKind<S>[]) =>
  kinds
    .flatMap((kind) => {
      const { loader, error } = names(initial, kind);
      return [loader, error, kind.pages?.more, kind.fresh && kind.data];
    })
    .concat(kinds.length ? ['askedFor' as Field<S>] : [])
    .filter((field): field is Field<S> => Boolean(field));

/** Callbacks of the sender. A request with them isn't cancelled by a newer one. */
export interface Then {
  /** Also for an empty answer. Null fields are left out. */
  // biome-ignore lint/suspicious/noExplicitAny: answers are as the server sends them
  onDone?: (answer: any) => void;
  onRefused?: (error: ServerError) => void;
  onEnd?: () => void;
}

interface Newest {
  /** Actions with different keys don't cancel each other. */
  key?: (action: AppAction) => string;
  /** Ignores an action that isn't needed now. */
  skip?: (action: AppAction, state: AppState) => boolean;
}

/**
 * Runs the worker for the latest action and cancels an earlier one that still runs. Actions with
 * callbacks are never cancelled: their sender must learn the outcome.
 */
export function* takeNewest(
  type: string | readonly string[],
  worker: (action: AppAction) => Generator,
  { key = () => '', skip = () => false }: Newest = {},
): Generator {
  const running = new Map<string, Task | undefined>();
  while (true) {
    const action = (yield take(type as string[])) as AppAction;
    if (skip(action, (yield select()) as AppState)) continue;
    const earlier = running.get(key(action));
    if (earlier) yield cancel(earlier);
    const task = (yield fork(worker, action)) as Task;
    running.set(key(action), action.onEnd ? undefined : task);
  }
}

/** What `useRequest` needs to know about a request kind. */
interface Declared {
  data: string;
  nothing: unknown;
  loader: string | null;
  error: string | null;
  pages?: { list: string; more: string };
}
const declared = new Map<string, Declared>();

export const declareRequests = <S extends object>(
  slice: string,
  initial: S,
  kinds: readonly RequestKind<S>[],
) => {
  for (const kind of kinds) {
    const { data, pages } = kind;
    const { loader, error } = names(initial, kind);
    if (!data) continue;
    const entry = { data, nothing: initial[data], loader, error, pages };
    declared.set(`${slice}.${data}`, entry);
    if (pages) declared.set(`${slice}.${pages.list}`, entry);
  }
};

export const declaredRequest = (slice: string, field: string): Declared => {
  const found = declared.get(`${slice}.${field}`);
  if (!found) throw new Error(`${slice} declares no request for ${field}`);
  return found;
};

export const serveRequests = <S extends object>(
  slice: string,
  initial: S,
  kinds: readonly RequestKind<S>[],
) =>
  function* watchRequests(): Generator {
    const stateOf = (all: AppState) => (all as unknown as Record<string, S>)[slice];
    const served = new Map(
      kinds.flatMap((kind) => {
        const { loader } = names(initial, kind);
        const request = requestWorker(stateOf, initial, kind);
        const refresh = pagesWorker(stateOf, initial, kind);
        const worker = (action: AppAction) => (action.pages ? refresh : request)(action);
        const entry = { kind, loader, worker };
        return typesOf(kind).map((type) => [type, entry] as const);
      }),
    );
    const find = ({ type }: AppAction) =>
      served.get(type) as NonNullable<ReturnType<typeof served.get>>;
    // One watcher for all kinds: each additional one slows down the start and every action.
    yield* takeNewest([...served.keys()], (action) => find(action).worker(action), {
      key: (action) => {
        const { kind } = find(action);
        return `${idOf(kind)} ${kind.key?.(action) ?? ''}`;
      },
      // Don't load a further page while the list itself is loading.
      skip: (action, all) => {
        const { kind, loader } = find(action);
        if (!kind.pages || !action.isSilent) return false;
        return Boolean(stateOf(all)[kind.pages.more] || (loader && stateOf(all)[loader]));
      },
    });
  };

/** With it a read that a newer one replaces is aborted, so that it occupies no connection. */
const withSignal = (action: AppAction, signal: AbortSignal): AppAction =>
  action.requestParams?.isRead
    ? { ...action, requestParams: { ...action.requestParams, signal } }
    : action;

/**
 * Reloads all pages that a list holds and replaces them together, so that the scroll position
 * stays. Failures are ignored.
 */
const pagesWorker = <S extends object>(
  stateOf: (all: AppState) => S,
  initial: S,
  kind: RequestKind<S>,
) => {
  const { SUCCESS } = names(initial, kind);
  const { ask = callServer, pick = (answer: unknown) => answer } = kind;
  return function* refresh({ pages, of }: AppAction): Generator {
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
    } catch {
      // A background refresh reports no error.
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
  const { loader, LOADER, MORE, SUCCESS, FAILED, OUTDATED } = names(initial, kind);
  const { pick = (answer: unknown) => answer } = kind;
  return function* request(action: AppAction): Generator {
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
      if (action.form && (kind.isTaken || !isEmpty(answer))) yield put(discardDraft(action.form));
      kind.record?.(AppConstants.SUCCESS, action);
      after = () => action.onDone?.(withoutNulls(answer));
    } catch (error) {
      // Store nothing: the next employee may be signing in already.
      if (isSessionOver(error)) yield busy(false);
      else {
        if (action.form) yield put(releaseForm(action.form));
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
    after?.();
  };
};

import type { AppConstants } from '@/core/constants';
import type { AppAction } from '@/core/store';
import type { ServerError } from '@/network/apiClient';
import type { RequestControl } from '@/network/request';
import type { Sending } from './sendOnce';

/**
 * Most of the app is one pattern: an action asks the server, and a slice keeps the answer, the last
 * error and a busy mark. A slice declares each such request in a line or two. `requestChanges.ts` makes
 * its reducers, and `requestWorkers.ts` sends it.
 */
export interface RequestKind<S> extends Sending {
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
   * For writes: the `data` fields of this slice's requests that are stale afterwards, also after a
   * refusal. Screens that show them fetch again.
   */
  outdates?: readonly Field<S>[];
  /** For writes: tells the features that show the same things, on the same occasions. */
  tells?: 'whenChannelsSwitch' | 'whenItemsSwitch';
  /** For writes: reports the outcome to analytics. */
  record?: (outcome: Outcome, action: AppAction, error?: unknown) => void;
}

/**
 * Declares the writes of a slice, which share `common`, such as the fields that are stale afterwards.
 * The answer is only for the screen that has sent the write.
 */
export const writesOf =
  <S extends object>(common: Partial<RequestKind<S>>) =>
  (type: string, data: Field<S>, own?: Partial<RequestKind<S>>): RequestKind<S> => ({
    type,
    data,
    fresh: true,
    ...common,
    ...own,
  });

export type Outcome = typeof AppConstants.SUCCESS | typeof AppConstants.FAILED;

export type Field<S> = keyof S & string;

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
  /** A write has changed what it says. */
  isOutdated?: boolean;
}

/** Every slice with requests has these fields too. */
export interface RequestLog {
  /** What the latest request of each field is about. Its loading flag and error belong to that. */
  askedFor: Record<string, string | undefined>;
  answeredFor: Record<string, Answered | undefined>;
}

export const NO_REQUESTS: RequestLog = { askedFor: {}, answeredFor: {} };

export const typesOf = (kind: { type: string | readonly string[] }) =>
  typeof kind.type === 'string' ? [kind.type] : kind.type;

/** The key of a request kind in `askedFor` and `answeredFor`. */
export const idOf = (kind: { data?: string; type: string | readonly string[] }) =>
  kind.data ?? typesOf(kind)[0];

interface Names<S> {
  loader: Field<S> | null;
  error: Field<S> | null;
  LOADER: string;
  MORE: string;
  SUCCESS: string;
  FAILED: string;
  OUTDATED: string;
}

const findNames = <S extends object>(initial: S, kind: RequestKind<S>): Names<S> => {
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

const names = new WeakMap<object, unknown>();

/** The fields and action types of a request kind. */
export const namesOf = <S extends object>(initial: S, kind: RequestKind<S>) => {
  // The start of the app asks several times for each of some hundred kinds.
  if (!names.has(kind)) names.set(kind, findNames(initial, kind));
  return names.get(kind) as Names<S>;
};

/** Fields that are not restored after a restart. */
export const requestMarks = <S extends object>(initial: S, kinds: readonly RequestKind<S>[]) =>
  kinds
    .flatMap((kind) => {
      const { loader, error } = namesOf(initial, kind);
      return [loader, error, kind.pages?.more, kind.fresh && kind.data];
    })
    .concat(kinds.length ? ['askedFor' as Field<S>] : [])
    .filter((field): field is Field<S> => Boolean(field));

/** Callbacks of the sender. */
export type Then = Pick<RequestControl, 'onDone' | 'onRefused' | 'onEnd'>;

/** What `useRequest` needs to know about a request kind. */
interface Declared {
  data: string;
  nothing: unknown;
  loader: string | null;
  error: string | null;
  pages?: { list: string; more: string };
}
const declared = new Map<string, Declared>();
const knownTypes = new Set<string>();

export const declareRequests = <S extends object>(
  slice: string,
  initial: S,
  kinds: readonly RequestKind<S>[],
) => {
  for (const kind of kinds) {
    for (const type of typesOf(kind)) knownTypes.add(type);
    const { data, pages } = kind;
    const { loader, error } = namesOf(initial, kind);
    if (!data) continue;
    const entry = { data, nothing: initial[data], loader, error, pages };
    declared.set(`${slice}.${data}`, entry);
    if (pages) declared.set(`${slice}.${pages.list}`, entry);
  }
};

/** Nobody would answer another type, and its loader would never end. */
export const requireKnown = ({ type }: AppAction) => {
  if (!knownTypes.has(type)) throw new Error(`No slice declares the request ${type}`);
};

export const declaredRequest = (slice: string, field: string): Declared => {
  const found = declared.get(`${slice}.${field}`);
  if (!found) throw new Error(`${slice} declares no request for ${field}`);
  return found;
};

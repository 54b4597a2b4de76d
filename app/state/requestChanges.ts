import type { AppAction } from '@/core/store';
import { asList } from '@/core/utils/asList';
import type { Sent } from '@/network/request';
import {
  type Answered,
  type Field,
  idOf,
  namesOf,
  type RequestKind,
  type RequestLog,
} from './requests';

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
export const hasMore = (
  { last, number, totalPages }: Sent<{ last: boolean; number: number; totalPages: number }>,
  page: Entry[],
) => page.length > 0 && !last && Number(number ?? 0) + 1 < (totalPages ?? Number.POSITIVE_INFINITY);

type Changes<S> = Record<string, (state: S, action: AppAction) => Partial<S>>;

export const requestChanges = <S extends object>(initial: S, kinds: readonly RequestKind<S>[]) => {
  const all: Changes<S> = {};
  for (const kind of kinds) {
    // Made when the first of them is needed: there are too many to make them all at the start.
    let changes: Changes<S> | undefined;
    const { LOADER, MORE, SUCCESS, FAILED, OUTDATED } = namesOf(initial, kind);
    for (const type of [LOADER, MORE, SUCCESS, FAILED, OUTDATED]) {
      all[type] = (state, action) => {
        changes ??= changesOf(initial, kind);
        return changes[type](state, action);
      };
    }
  }
  return all;
};

const changesOf = <S extends object>(initial: S, kind: RequestKind<S>): Changes<S> => {
  const { loader, error, LOADER, MORE, SUCCESS, FAILED, OUTDATED } = namesOf(initial, kind);
  const { data, pages, fresh, outdates = [] } = kind;
  const nothingYet = data && initial[data];
  const { failed = nothingYet } = kind;
  const set = (field: Field<S> | null | undefined, value: unknown) =>
    (field ? { [field]: value } : {}) as Partial<S>;
  const idle = { ...set(loader, false), ...set(pages?.more, false) };
  const noError = set(error, error && initial[error]);
  const nothing = { ...set(data, nothingYet), ...set(pages?.list, []), ...noError };
  const id = idOf(kind);
  const log = (state: S) => state as S & RequestLog;
  return {
    // A payload of false ends a request without anything to store.
    [LOADER]: (state, { payload = true, of, isDone }) => {
      if (!payload) return { ...idle, ...(isDone && noError) };
      const { askedFor } = log(state);
      const isOther = ![undefined, of].includes(askedFor[id]);
      return {
        ...idle,
        ...((fresh || pages) && nothing),
        // The last error was about something else.
        ...(isOther && noError),
        ...set(loader, true),
        askedFor: { ...askedFor, [id]: of },
      };
    },
    [MORE]: (_, { payload = true }) => set(pages?.more, payload),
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
        ...idle,
        ...set(data, payload),
        ...noError,
        ...(pages && set(pages.list, withPage(held, page, pages.id))),
        answeredFor: { ...answeredFor, [id]: answered },
      };
    },
    // If a further page fails, the loaded ones stay and it can be requested again.
    [FAILED]: (state, { payload, further }) => ({
      ...idle,
      ...(failed !== 'keep' &&
        !further && {
          ...set(data, failed),
          answeredFor: { ...log(state).answeredFor, [id]: undefined },
        }),
      ...set(error, payload),
    }),
    [OUTDATED]: (state) => {
      const { askedFor, answeredFor } = log(state);
      const outdate = (field: string) => {
        const answered = answeredFor[field];
        return [field, answered && { ...answered, isOutdated: true }];
      };
      return {
        askedFor: {
          ...askedFor,
          ...Object.fromEntries(outdates.map((field) => [field, undefined])),
        },
        answeredFor: { ...answeredFor, ...Object.fromEntries(outdates.map(outdate)) },
      };
    },
  };
};

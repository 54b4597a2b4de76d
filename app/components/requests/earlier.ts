// Lists of requests cover today until people select other days. Requests from earlier days that are
// still running or waiting must show, too. Servers may not answer such questions, so they are requests
// of their own, and the list does without them.
import dayjs from 'dayjs';
import { useEffect, useRef, useState } from 'react';
import type { DateRange } from '@/components/dates/DateSheet';
import type { AppAction, AppState } from '@/core/store';
import { asList } from '@/core/utils/asList';
import type { DateValue } from '@/core/utils/dates';
import { callServer, isSessionOver } from '@/network/restService';
import { within } from '@/network/tryFor';
import { hasMore } from '@/state/requestChanges';
import type { Field, RequestKind } from '@/state/requests';
import { type Requested, useRequest } from '@/state/useRequest';

export const hasDays = ({ startDate, endDate }: DateRange) => Boolean(startDate && endDate);

/**
 * The range in which earlier requests are looked for. For several stores, only the open ones of a
 * year are few enough.
 */
export const getEarlierDays = (span: 'month' | 'year'): DateRange => ({
  startDate: dayjs().subtract(1, span).toDate(),
  endDate: new Date(),
});

const NIGHT_ENDS = 4;

/** Whether people may still be working on yesterday's shift. */
export const isNight = () => dayjs().hour() < NIGHT_ENDS;

/**
 * The beginning of today, in milliseconds. Stores work past midnight, so yesterday still counts until
 * 4:00.
 */
export const getShiftDay = () => dayjs().subtract(NIGHT_ENDS, 'hour').startOf('day').valueOf();

/** Whether one of these times, in milliseconds, is from today or later. */
export const isOfToday = (...times: (number | null | undefined)[]) =>
  times.some((time) => (time ?? 0) >= getShiftDay());

const LONGEST_MS = 10_000;
const MOST_PAGES = 10;

/** Requests a list, or one of its pages. They count from 0. */
type AskForPage = (page: number) => AppAction;
type Page = Parameters<typeof hasMore>[0] & { content?: Record<string, unknown>[] | null };

/**
 * Gives the pages of each list, as far as they come. One request at a time, so that servers that are
 * silent have room for others.
 */
const askEach = async ({ lists, requestParams: { signal } }: AppAction) => {
  let failure: unknown;
  const askForAll = async (askForPage: AskForPage) => {
    const pages: Page[] = [];
    try {
      for (let isOver = false; !isOver && pages.length < MOST_PAGES; ) {
        const { requestParams, ...ask } = askForPage(pages.length);
        const read = { ...ask, requestParams: { ...requestParams, signal } };
        const page = (await callServer<Page | null>(within(LONGEST_MS, read))) ?? {};
        pages.push(page);
        isOver = !hasMore(page, asList(page.content));
      }
    } catch (error) {
      if (isSessionOver(error)) throw error;
      failure = error;
    }
    return pages;
  };
  const found = [];
  for (const list of lists) found.push(await askForAll(list));
  if (found.flat().length === 0) throw failure;
  return found;
};

/** Declares the request of a slice for earlier entries. Its type is the name of its field. */
export const earlierOf = <S extends object>(
  data: Field<S>,
  pick: RequestKind<S>['pick'],
): RequestKind<S> => ({ type: data, data, ask: askEach, pick, failed: 'keep' });

/** People wait so long for earlier requests, so that rows don't move when they are about to tap. */
const PATIENCE_MS = 1000;
/** Until then an empty list doesn't say that there is nothing. */
const EMPTY_MS = 5000;

/** True while something is loading, but not for longer than this. */
const useAwaited = (isLoading: boolean, longest: number) => {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    if (!isLoading) return;
    const timer = setTimeout(() => setLate(true), longest);
    return () => {
      clearTimeout(timer);
      setLate(false);
    };
  }, [isLoading, longest]);
  return isLoading && !isLate;
};

type Loaded = Pick<Requested<unknown>, 'isLoading' | 'reload' | 'refresh'>;

/**
 * The request for a list (`own`), together with that for earlier entries, and what the latter has found.
 * `lists` has what it asks for.
 */
export const useWithEarlier = <
  Own extends Loaded,
  Name extends keyof AppState,
  Found extends keyof AppState[Name] & string,
>(
  own: Own,
  slice: Name,
  field: Found,
  lists: false | '' | null | undefined | AskForPage[],
  ...rest: [about: readonly unknown[], options: Parameters<typeof useRequest>[4]]
): [Own, AppState[Name][Found] | undefined] => {
  const ask = lists && lists.length > 0 && (() => ({ ...lists[0](0), type: field, lists }));
  const { data, answeredAt, ...earlier } = useRequest(slice, field, ask, ...rest);
  // What has failed is asked for again and again. The list doesn't wait for that.
  const isWhole = useRef(false);
  isWhole.current = !own.isLoading && (isWhole.current || !earlier.isLoading);
  const isComing = earlier.isLoading && !isWhole.current;
  const isAwaited = useAwaited(isComing, PATIENCE_MS);
  const both = {
    ...own,
    isLoading: own.isLoading || isAwaited,
    isPartial: useAwaited(isComing && answeredAt === undefined, EMPTY_MS),
    reload: () => {
      own.reload();
      earlier.reload();
    },
    refresh: () => {
      own.refresh();
      earlier.refresh();
    },
  };
  return [both, answeredAt === undefined ? undefined : data];
};

/** Adds the entries whose keys haven't come before. */
export const addMissing = <Entry>(
  list: readonly Entry[],
  more: readonly Entry[],
  getKey: (entry: Entry) => unknown,
) => {
  const known = new Set(list.map(getKey));
  const isNew = (entry: Entry) => {
    const key = getKey(entry);
    // The server may leave out the id.
    return key == null || (!known.has(key) && known.add(key));
  };
  return [...list, ...more.filter(isNew)];
};

interface Kind<Entry> {
  getId: (request: Entry) => unknown;
  getCreated: (request: Entry) => DateValue;
  isOver: (request: Entry) => boolean;
}

/** The requests that are over but were made in the last 24 hours: at night people still need them. */
export const getEvening = <Entry>(requests: Entry[], { isOver, getCreated }: Kind<Entry>) =>
  requests.filter((one) => isOver(one) && dayjs().diff(getCreated(one), 'hour', true) < 24);

/** Adds earlier requests to a list: open ones come first, and those of the evening last. */
export const addEarlier = <Entry>(
  list: Entry[],
  earlier: Entry[] | undefined = [],
  kind: Kind<Entry>,
) => {
  if (!earlier.length) return list;
  const open = earlier.filter((one) => !kind.isOver(one));
  return addMissing([], [...open, ...list, ...getEvening(earlier, kind)], kind.getId);
};

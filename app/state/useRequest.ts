import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import type { AppAction, AppState } from '@/core/store';
import { isEmpty } from '@/core/utils';
import type { ServerError } from '@/network/apiClient';
import { isUnheard } from '@/network/refusals';
import type { RequestAction } from '@/network/request';
import { useAppState, useDispatch } from './hooks';
import { declaredRequest, type RequestLog, requireKnown, type Then } from './requests';
import { useWhenOnline } from './useWhenOnline';

type Named<Name extends keyof AppState> = keyof AppState[Name] & string;
type Slice = Record<string, unknown> & RequestLog;

/** What a request is about: store, person, filter and so on. */
type About = readonly unknown[];

type Nothing = false | null | undefined | '';

/** Creates the request action; falsy while there is nothing to ask for. */
type Ask<Args extends unknown[]> = ((...args: Args) => AppAction | Nothing) | Nothing;

interface Options {
  /** Fetches again when one of these changes. */
  again?: readonly unknown[];
  /** Fetches again whenever the screen is refreshed. */
  atRefresh?: boolean;
  /** Also fetches whenever the screen comes to the top. */
  atFocus?: boolean;
  /** Opening a screen doesn't fetch again if the answer is younger than this, in milliseconds. */
  maxAge?: number;
}

/**
 * On a return to the app, younger answers aren't refreshed, except for requests with `atRefresh`.
 */
const FRESH_MS = 3 * 60_000;

/** For lists that hardly ever change, such as reasons or regions. */
export const CHOICES_MS = 10 * 60_000;

/** Lets several components of a screen share one request. */
const TOGETHER_MS = 50;

/**
 * Requests that were sent or answered just now. Timers remove them, because a slow phone may take
 * longer than this to draw the components.
 */
const recent = new Map<string, ReturnType<typeof setTimeout>>();
const noteRecent = (key: string) => {
  clearTimeout(recent.get(key));
  recent.set(
    key,
    setTimeout(() => recent.delete(key), TOGETHER_MS),
  );
};

const NO_ERROR: ServerError = {};
const NO_ENTRIES: unknown[] = [];

const readRequest = (all: AppState, name: keyof AppState, field: string, of: string) => {
  const slice = all[name] as unknown as Slice;
  const { data, nothing, loader, error, pages } = declaredRequest(name, field);
  const answered = slice.answeredFor[data];
  const isAnswered = answered?.of === of;
  const isAsked = slice.askedFor[data] === of;
  const failure = (isAsked && error !== null ? slice[error] : NO_ERROR) as ServerError;
  // What was true before a write is shown until the next answer, but not if that fails to come.
  const isKnown = isAnswered && (!answered.isOutdated || isEmpty(failure));
  return {
    /** The initial value while the slice holds an answer about something else. */
    data: isAnswered ? slice[field] : field === data ? nothing : NO_ENTRIES,
    isAsked,
    isForgotten: slice.askedFor[data] === undefined,
    isLoading: !isAsked || (loader !== null && slice[loader] === true),
    error: failure,
    answeredAt: isKnown ? answered.at : undefined,
    isLoadingMore: pages !== undefined && slice[pages.more] === true,
    heldPages: pages && isAnswered ? answered.pages : 0,
    nextPage: isAnswered && answered.hasMore ? answered.pages : undefined,
  };
};

/** Whether a screen that opens can do without a new request. */
const isKnown = (
  { isAsked, isLoading, error, answeredAt = 0 }: ReturnType<typeof readRequest>,
  key: string,
  maxAge: number,
) => {
  const age = Date.now() - answeredAt;
  const isYoung = !isLoading && age >= 0 && age < maxAge;
  return isAsked && isEmpty(error) && (isYoung || recent.has(key));
};

/** The state of a request, and the functions that send it. */
const useSender = (name: keyof AppState, field: string, ask: Ask<[page: number]>, about: About) => {
  const dispatch = useDispatch();
  const { getState } = useStore<AppState>();
  const key = `${name}.${field}`;
  const of = JSON.stringify(about);
  const latest = useRef(ask);
  latest.current = ask;
  const getAction = useCallback((page: number) => {
    const action = latest.current ? latest.current(page) : undefined;
    if (action) requireKnown(action);
    return action;
  }, []);

  /** For effects and callbacks: the state may have changed since the screen was drawn. */
  const read = useCallback(
    () => readRequest(getState(), name, field, of),
    [getState, name, field, of],
  );
  /** Changes with `about`. Pages after the first are added to the list. */
  const load = useCallback(
    (page = 0, isSilent = page > 0, then?: Then) => {
      const action = getAction(page);
      if (!action) return;
      noteRecent(key);
      const isQuiet = isSilent || action.isSilent;
      dispatch({ ...action, of, isSilent: isQuiet, ...then } satisfies RequestAction);
    },
    [getAction, dispatch, key, of],
  );
  /** The last refresh has failed. That shows no error, so the old data would stay unnoticed. */
  const [isMissed, setMissed] = useState(false);
  /** Loads everything again that is shown, without a loader. */
  const refresh = useCallback(() => {
    setMissed(false);
    const { heldPages, isAsked } = read();
    // A screen above shows something else now. This one loads its data again on return.
    if (!isAsked) return;
    const then: Then = { onRefused: () => setMissed(true) };
    if (!heldPages) return load(0, true, then);
    const pages = Array.from({ length: heldPages }, (_, page) => getAction(page));
    const [first] = pages;
    const held = pages.filter((page) => Boolean(page)) as AppAction[];
    if (first)
      dispatch({ ...first, ...then, of, isSilent: true, pages: held } satisfies RequestAction);
  }, [read, load, getAction, dispatch, of]);

  const request = useAppState((state) => readRequest(state, name, field, of));
  return { key, of, request, read, load, refresh, isMissed };
};

/** The common part of `useRequest` and `usePages`: decides when to fetch. */
const useAsked = (
  name: keyof AppState,
  field: string,
  ask: Ask<[page: number]>,
  about: About,
  { again = [], atFocus = false, atRefresh = atFocus, maxAge = 0 }: Options,
) => {
  const isOn = Boolean(ask);
  const sender = useSender(name, field, ask, about);
  const { key, of, request, read, load, refresh, isMissed } = sender;
  const refreshes = useAppState((state) => (atRefresh ? state.refreshState.refreshes : 0));

  // When the screen opens or is refreshed, and when `about` or `again` changes. A layout effect: the
  // last request's data must not show for a frame.
  const lastLoad = useRef<unknown>(undefined);
  useLayoutEffect(() => {
    if (!isOn || atFocus) return;
    const isOpening = lastLoad.current !== load;
    lastLoad.current = load;
    if (!isOpening || !isKnown(read(), key, maxAge)) load();
  }, [load, isOn, atFocus, refreshes, ...again]);

  // Components that an answer brings to the screen share that answer.
  const lastData = useRef(request.data);
  useLayoutEffect(() => {
    if (lastData.current !== request.data) noteRecent(key);
    lastData.current = request.data;
  }, [request.data, key]);

  // With `atFocus` whenever the screen comes to the top; without it only if a screen above has
  // replaced the answer.
  useFocusEffect(
    useCallback(() => {
      if (isOn && (atFocus || !read().isAsked)) load();
    }, [load, read, isOn, atFocus, refreshes, ...again]),
  );

  // When the app returns to the foreground, or was open for long, and the answer is old. Also redraws
  // the screen, because the request may depend on the current day.
  const returns = useAppState((state) => state.refreshState.returns);
  const lastReturn = useRef(returns);
  useFocusEffect(
    useCallback(() => {
      if (lastReturn.current === returns) return;
      lastReturn.current = returns;
      const { isLoading, error, answeredAt = 0 } = read();
      const isOld = atRefresh || !isEmpty(error) || Math.abs(Date.now() - answeredAt) > FRESH_MS;
      if (isOn && !isLoading && isOld) refresh();
    }, [returns, read, refresh, isOn, atRefresh]),
  );

  // When a write has made the answer stale, or it was dropped because it crashed a screen.
  const wasAsked = useRef(false);
  const { isForgotten } = request;
  useLayoutEffect(() => {
    if (!isForgotten) wasAsked.current = true;
    else if (wasAsked.current && isOn) load();
  }, [isForgotten, isOn, load]);

  // After a failure, when the phone is back online. If the list has entries, only the next page can
  // have failed. A missed refresh is repeated without a loader: it may fail again and again, and cards
  // must not jump each time. So is what finds no network after a return to the app.
  const missedPage = isEmpty(request.data) ? 0 : request.nextPage;
  const hasFailed = !isEmpty(request.error);
  useWhenOnline(
    hasFailed || isMissed,
    useCallback(
      (isQuiet: boolean) => (isMissed || isQuiet ? refresh() : load(missedPage)),
      [load, refresh, isMissed, missedPage],
    ),
    isMissed || isUnheard(request.error),
  );

  return { of, request, isLoading: isOn && request.isLoading, load, refresh };
};

export interface Requested<T> {
  /** The answer to this request; the field's initial value until then. */
  data: T;
  /** True until the answer or an error has arrived. */
  isLoading: boolean;
  /** Further entries are on their way, so it can't be called empty. */
  isPartial?: boolean;
  error: ServerError;
  /** Unset if the data is unknown. */
  answeredAt?: number;
  reload: () => void;
  /** Fetches again in the background. A failure isn't shown, but repeated when back online. */
  refresh: () => void;
}

/**
 * Fetches data when a screen opens and whenever `about` changes. Answers about another store, person
 * or filter are never returned.
 *
 *   const status = useRequest('oloRevampState', 'OloLiveStatusData', () => fetchOloLiveStatus(store), [store]);
 */
export const useRequest = <Name extends keyof AppState, Field extends Named<Name>>(
  slice: Name,
  field: Field,
  ask: Ask<[]>,
  about: About,
  options: Options = {},
): Requested<AppState[Name][Field]> => {
  const { request, isLoading, load, refresh } = useAsked(slice, field, ask, about, options);
  return {
    data: request.data as AppState[Name][Field],
    isLoading,
    error: request.error,
    answeredAt: request.answeredAt,
    reload: useCallback(() => load(), [load]),
    refresh,
  };
};

export interface Pages<Entry> {
  /** What the list is about (store, person, filter), if it can change. */
  about?: string;
  list: Entry[];
  isLoading: boolean;
  isPartial?: boolean;
  isLoadingMore: boolean;
  error: ServerError;
  reload: () => void;
  /** Asks for the next page, if there is one and the last one came. */
  loadMore: () => void;
  /** Requests the page again that has failed. */
  retryMore: () => void;
}

const nothing = () => {};

/** For lists that expect pages: an answer that has all entries. */
export const inOnePage = <Entry>(request: Requested<unknown>, list: Entry[]): Pages<Entry> => ({
  ...request,
  list,
  isLoadingMore: false,
  loadMore: nothing,
  retryMore: nothing,
});

/** Like `useRequest`, for a list that loads page by page; `field` is the one with all entries. */
export const usePages = <Name extends keyof AppState, Field extends Named<Name>>(
  slice: Name,
  field: Field,
  /** Pages count from 0. May return nothing if there is no such page. */
  ask: Ask<[page: number]>,
  about: About,
  options: Options = {},
): Pages<AppState[Name][Field] extends (infer Entry)[] ? Entry : never> &
  Pick<Requested<never>, 'refresh'> => {
  const { of, request, isLoading, load, refresh } = useAsked(slice, field, ask, about, options);
  const { data, error, isLoadingMore, nextPage } = request;
  const hasFailed = !isEmpty(error);
  return {
    about: of,
    list: data as never,
    isLoading,
    isLoadingMore,
    error,
    reload: useCallback(() => load(), [load]),
    refresh,
    loadMore: useCallback(() => {
      if (!hasFailed && nextPage !== undefined) load(nextPage);
    }, [hasFailed, load, nextPage]),
    // Below rows from elsewhere the first page may have failed. Then there is no next one.
    retryMore: useCallback(() => load(nextPage, true), [load, nextPage]),
  };
};

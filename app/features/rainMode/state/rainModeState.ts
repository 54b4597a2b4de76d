/*
 * Keeps what the app knows about rain mode requests: the list and its counts, older requests that
 * still matter today, one request's details, a store's status and the answer to the last write.
 * The slice ties each server request to the fields that it fills; the writes are defined in
 * writes.ts and appended. Older requests are held apart from the list and counts, and withEarlier
 * and withEarlierCounts merge them when they are read. A decision or ending sends
 * RESTRICTIONS_SETTLED, which corrects the older copies.
 */
import dayjs from 'dayjs';
import { addEarlier, earlierOf, getEvening } from '@/components/requests/earlier';
import { RAINMODE } from '@/core/constants';
import { getStoreID } from '@/core/session';
import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import type { AppState } from '@/core/store';
import { asList } from '@/core/utils/asList';
import type { ServerError } from '@/network/apiClient';
import { NO_REQUESTS, type RequestFields, type RequestLog, requestFields } from '@/state/requests';
import { setter } from '@/state/setter';
import { defineSlice } from '@/state/slice';
import type {
  ListedReason,
  RainModeRequest,
  RequestCounts,
  RequestPage,
  Restriction,
} from '../records';
import { isExtending, isRequestClosed } from '../rules';
import { resultsOf, writes } from './writes';

/** "YYYY-MM-DD", or null for today. */
type Day = string | null;

/** What is there from before today. */
interface Earlier {
  /**
   * Kept apart from `rainModeRequestsListing`; withEarlier joins the two.
   */
  earlierRestrictions: RainModeRequest[];
  earlierCounts: RequestCounts;
}

interface RainModeState extends RequestFields<Earlier> {
  /** The loaded requests of the list, and its last page. */
  rainModeRequestsListing: RainModeRequest[];
  rainModeRequestsDetails: RequestPage | null;
  rainModeRequestsError: ServerError;
  isLoading: boolean;
  isfetchRainModeRequestLoadMoreLoading: boolean;
  /** The store of the list; null for the home's. */
  selectedRainModeStore: string | null;
  /**
   * Both null at first and after logout, which stands for today.
   */
  selectedDates: { startDate: Day; endDate: Day };
  requestsCountDetails: RequestCounts | null;
  requestsCountError: ServerError;
  isRequestCountLoading: boolean;

  /** The values of a new request. */
  selectedStoreForRainMode: string | null;
  reasonsList: ListedReason[];
  isReasonsListLoading: boolean;
  rainModeRestrictionList: Restriction[];
  rainModeRestrictionListLoader: boolean;
  rainModeRestrictionListError: ServerError;

  /** The details of a request. */
  rainModeRequestDetail: RainModeRequest;
  rainModeRequestLoader: boolean;
  rainModeRequestError: ServerError;

  /** The active or pending request of a store; an empty record if there is none. */
  rainModeStatusForStore: RainModeRequest | null;
  rainModeStatusError: ServerError;
  isFetchRainModeStatusLoading: boolean;

  /** The answer to the last write. */
  rainModeReply: RainModeRequest;
  isNewRainModeRequestLoading: boolean;
  isEndRainModeRequestLoading: boolean;
  isExtendRainModeRequestLoading: boolean;
}

declare module '@/core/store' {
  interface AppState {
    rainModeState: RainModeState & RequestLog;
  }
}

/**
 * `isLoading` starts as true, unlike the other loaders, so the list counts as loading before its
 * first request is sent. Logout returns to these values too.
 */
const initial: RainModeState = {
  ...requestFields<Earlier>({ earlierRestrictions: [], earlierCounts: {} }),
  rainModeRequestsListing: [],
  rainModeRequestsDetails: null,
  rainModeRequestsError: {},
  isLoading: true,
  isfetchRainModeRequestLoadMoreLoading: false,
  selectedRainModeStore: null,
  selectedDates: { startDate: null, endDate: null },
  requestsCountDetails: null,
  requestsCountError: {},
  isRequestCountLoading: false,
  selectedStoreForRainMode: null,
  reasonsList: [],
  isReasonsListLoading: false,
  rainModeRestrictionList: [],
  rainModeRestrictionListLoader: false,
  rainModeRestrictionListError: {},
  rainModeRequestDetail: {},
  rainModeRequestLoader: false,
  rainModeRequestError: {},
  rainModeStatusForStore: null,
  rainModeStatusError: {},
  isFetchRainModeStatusLoading: false,
  rainModeReply: {},
  isNewRainModeRequestLoading: false,
  isEndRainModeRequestLoading: false,
  isExtendRainModeRequestLoading: false,
};

/**
 * Tells the shared helpers for older requests how to read an id, a creation time and whether a
 * request is over.
 */
const REQUEST = {
  getId: ({ rdmRequestId }: RainModeRequest) => rdmRequestId,
  getCreated: ({ createdDateTime }: RainModeRequest) => createdDateTime,
  isOver: isRequestClosed,
};

/**
 * Gives the list together with the older requests, which are matched by `rdmRequestId`.
 */
export const withEarlier = (list: RainModeRequest[], earlier?: RainModeRequest[]) =>
  addEarlier(list, earlier, REQUEST);

/**
 * Each call may have brought several pages; the entries of all of them end up in one flat list, in
 * the order of the calls.
 */
const entriesOf = (found: RequestPage[][]) => found.flat().flatMap((page) => asList(page.content));

/** The open requests of all days, and those that were closed in the evening. */
const pickEarlierCounts = ([[open], evening = []]: [RequestCounts[], RequestPage[]?]) => ({
  active: open?.active,
  pending: open?.pending,
  closed: getEvening(entriesOf([evening]), REQUEST).filter(({ createdDateTime }) =>
    dayjs(createdDateTime).isBefore(dayjs(), 'day'),
  ).length,
});

/** Adds them to the counts of today, which they include. */
export const withEarlierCounts = (today: RequestCounts | null, earlier?: RequestCounts) => {
  // Without counts for today there is nothing to add to, so null stays null and isn't shown as
  // zeros.
  if (!today || !earlier) return today;
  // Texts would be joined instead of added.
  const get = (counts: RequestCounts, field: keyof RequestCounts) => Number(counts[field] ?? 0);
  // The earlier counts of open requests cover all days, today included. Adding them would count
  // today's twice, so the larger number is taken.
  const active = Math.max(get(today, 'active'), get(earlier, 'active'));
  const pending = Math.max(get(today, 'pending'), get(earlier, 'pending'));
  // These can be added: the earlier number has only requests that were created before today.
  const closed = get(today, 'closed') + get(earlier, 'closed');
  const more = active + pending + closed;
  const known = get(today, 'active') + get(today, 'pending') + get(today, 'closed');
  // Adds only the growth to the total. With today's active 1, pending 1, closed 3 and all 5, and
  // earlier 2, 1 and 1, `more` is 2 + 1 + 4 = 7 and `known` is 5, so all becomes 7. If today's
  // total has requests of some other status, they stay in it.
  return { active, pending, closed, all: get(today, 'all') + more - known };
};

/**
 * `resultsOf` and `writes` are used while this module loads, so writes.ts should take nothing but
 * types from the state. A value imported from here would make a cycle.
 */
export const rainModeSlice = defineSlice<RainModeState>({
  name: 'rainModeState',
  chosenStores: ['selectedRainModeStore', 'selectedStoreForRainMode'],
  initial,
  omitsNulls: true,
  requests: [
    {
      type: 'FETCH_RAIN_MODE_REQUEST_LIST_BY_EMPLOYEE_CODE',
      results: resultsOf('FETCH_RAIN_MODE_LIST'),
      data: 'rainModeRequestsDetails',
      loader: 'isLoading',
      error: 'rainModeRequestsError',
      empty: {},
      pages: {
        list: 'rainModeRequestsListing',
        more: 'isfetchRainModeRequestLoadMoreLoading',
        entries: 'content',
        id: 'rdmRequestId',
      },
    },
    {
      type: 'FETCH_REQUESTS_COUNT',
      results: resultsOf('FETCH_REQUEST_COUNT'),
      data: 'requestsCountDetails',
      loader: 'isRequestCountLoading',
      error: 'requestsCountError',
      empty: {},
      failed: 'keep',
    },
    earlierOf('earlierRestrictions', entriesOf),
    earlierOf('earlierCounts', pickEarlierCounts),
    {
      type: 'FETCH_RAIN_MODE_STATUS_FOR_STORE',
      results: resultsOf('FETCH_RAIN_MODE_STATUS'),
      data: 'rainModeStatusForStore',
      loader: 'isFetchRainModeStatusLoading',
      error: 'rainModeStatusError',
      empty: {},
      failed: 'keep',
      // Ignores the status of another store: it would be misleading.
      pick: (status: RainModeRequest, { storeId }) =>
        (status.store ?? storeId) === storeId ? status : {},
    },
    {
      type: 'FETCH_RAIN_MODE_REQUEST_DETAIL_BY_ID',
      data: 'rainModeRequestDetail',
      stem: 'rainModeRequest',
      empty: {},
    },
    {
      type: 'FETCH_REASONS_LIST_FOR_RAIN_MODE_REQUEST',
      results: resultsOf('FETCH_REASONS_LIST'),
      data: 'reasonsList',
      loader: 'isReasonsListLoading',
      error: null,
      failed: 'keep',
      pick: asList,
    },
    {
      type: 'FETCH_RAIN_MODE_RESTRICTION_LIST',
      results: {
        loader: 'FETCH_RAIN_MODE_RESTRICTION__LOADERLIST',
        failed: 'FETCH_RAIN_MODE_RESTRICTIO_ERRORN_LIST',
      },
      data: 'rainModeRestrictionList',
      empty: [],
      fresh: true,
      pick: asList,
    },
    ...writes,
  ],
  on: {
    // Sets the store for a new request. It's separate from the store of the list, so choosing one
    // leaves the other alone.
    SET_SELECTED_STORE_FOR_RAIN_MODE: (_, { data }) => ({ selectedStoreForRainMode: data }),
    SET_RAIN_MODE_FILTER_DATE: (_, { startDate, endDate }) => ({
      selectedDates: { startDate, endDate },
    }),
    // Follows a decision or an ending. In flatMap an empty array removes a request, and a returned
    // request stays in its place.
    RESTRICTIONS_SETTLED: ({ earlierRestrictions }, { requestId, isEnd }) => ({
      earlierRestrictions: earlierRestrictions.flatMap((one) => {
        if (one.rdmRequestId !== requestId) return one;
        const { AWAITING, RESTRICTIONACTIVE: statusDetail } = RAINMODE.STATUSDETAILS;
        // An ended request leaves the older copies, and so does one that waited for its first
        // decision, whether it was approved or rejected. The action doesn't tell which.
        if (isEnd || one.requestStatus?.statusDetail === AWAITING) return [];
        // If only its extension was decided, the restriction goes on. A newer copy tells that already.
        return isExtending(one)
          ? { ...one, requestStatus: { ...one.requestStatus, statusDetail } }
          : one;
      }),
    }),
    SELECTED_RAIN_MODE_STORE: (_, { payload }) => ({ selectedRainModeStore: payload }),
    // Also clears the chosen stores, the dates and the request log, so the next user starts
    // without the data of the last one.
    [LOGOUT_ACTION_SUCCESS]: () => ({ ...initial, ...NO_REQUESTS }),
  },
});

/** The store of the list, or "All Stores". */
export const getListedStore = ({ rainModeState }: AppState) =>
  rainModeState.selectedRainModeStore || getStoreID();

/**
 * The slice reads `data` for this action but `payload` for SELECTED_RAIN_MODE_STORE, so the two
 * are not interchangeable.
 */
export const setSelectedStoreForRainMode = (data: string | null) => ({
  type: 'SET_SELECTED_STORE_FOR_RAIN_MODE',
  data,
});
export const setRainModeReportsDateFilters = (startDate: Day, endDate: Day) => ({
  type: 'SET_RAIN_MODE_FILTER_DATE',
  startDate,
  endDate,
});
/**
 * Null or an empty text makes getListedStore fall back to the store of the session.
 */
export const setRainModeStore = setter<string | null>('SELECTED_RAIN_MODE_STORE');

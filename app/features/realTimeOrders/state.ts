/*
 * Keeps the selected store, the filters and the loaded pages of both lists, and sends the requests
 * that fill them. A fetcher and its entry in the slice are tied together only by the request type.
 * The fetchers don't read the filters from the state: callers pass the filter, the store and the
 * page, and only the user's id is added here. Choosing a filter is therefore separate from asking
 * for its entries.
 */
import { displaySingleStore, getLoggedInEmpId, getStoreID } from '@/core/session';
import type { AppState } from '@/core/store';
import type { ServerError } from '@/network/apiClient';
import { toRefusal } from '@/network/refusals';
import { askGateway } from '@/network/request';
import { initially } from '@/state/initially';
import type { RequestLog } from '@/state/requests';
import { setter } from '@/state/setter';
import { defineSlice } from '@/state/slice';
import type { Concern, OrderComment, Page } from './records';

/** The filters of a list. */
export const TODAY = 0;
/**
 * The length depends on the list: filters.ts counts 2 days for concerns and 7 for comments, the
 * last day included.
 */
export const LAST_DAYS = 1;
/**
 * For comments, the feature dispatches the picked range first and then this id.
 */
export const PICKED_DAYS = 2;

/** A point in time. The day follows from the phone's time zone. */
type Moment = string | number | Date;

/**
 * Both ends are null until days are picked, and setSelectedRangeComments replaces them together.
 */
interface Days {
  /** "DD-MM-YYYY" */
  startDate: string | null;
  endDate: string | null;
}

interface RealTimeOrdersState {
  /**
   * Null means that no store was picked here; getOrdersStore then falls back to the home's store.
   */
  selectedStoreRealTimeOrders: string | null;
  selectedFilterByCommentsId: number;
  selectedDates: Days;
  selectedFilterByConcernsId: number;
  /**
   * Unlike the comments' range, this is not limited to formatted text: a number or a Date fits as
   * well.
   */
  selectedConcernDate: Moment | null;

  /** The entries of all pages, and the last page. */
  commentsList: OrderComment[];
  /**
   * Starts as an empty object, so the page number and the totals are missing until an answer
   * arrives.
   */
  commentsListData: Page<OrderComment>;
  /**
   * Starts true, before a request has been sent.
   */
  commentsListLoader: boolean;
  isCommentsListLoadMore: boolean;
  commentsListError: ServerError;
  concernsList: Concern[];
  concernsListData: Page<Concern>;
  /**
   * The slice names this field explicitly as its loader, so the spelling must match there and in
   * the initial state.
   */
  concersListLoader: boolean;
  isConcernsListLoadMore: boolean;
  concernsListError: ServerError;
}

declare module '@/core/store' {
  interface AppState {
    realTimeOrdersState: RealTimeOrdersState & RequestLog;
  }
}

/**
 * REST_SELECTED_FILTERS takes its values from here too, so a new default also changes what a reset
 * restores.
 */
const initial: RealTimeOrdersState = {
  selectedStoreRealTimeOrders: null,
  selectedFilterByCommentsId: TODAY,
  selectedDates: { startDate: null, endDate: null },
  selectedFilterByConcernsId: TODAY,
  selectedConcernDate: null,
  commentsList: [],
  commentsListData: {},
  commentsListLoader: true,
  isCommentsListLoadMore: false,
  commentsListError: {},
  concernsList: [],
  concernsListData: {},
  concersListLoader: true,
  isConcernsListLoadMore: false,
  concernsListError: {},
};

/** An answer without a list counts as a failure; an empty answer is an empty page. */
const asPage = {
  empty: { content: [], totalElements: 0 },
  // Returns the page unchanged if it has a list: { content: [] } passes, while { content: null }
  // throws.
  pick: (page: Page<unknown>) => {
    if (!Array.isArray(page.content)) throw toRefusal({});
    return page;
  },
};

/**
 * Each list has two request types, one for a named filter and one for picked days, and both fill
 * the same fields. Entries are identified by orderId among the comments but by feedbackId among
 * the concerns. The field names are plain strings that have to match the state above.
 */
export const realTimeOrdersSlice = defineSlice<RealTimeOrdersState>({
  name: 'realTimeOrdersState',
  initial,
  chosenStores: ['selectedStoreRealTimeOrders'],
  requests: [
    {
      type: ['FETCH_COMMENTS_BY_FILTER', 'FETCH_COMMENTS_LIST_BY_RANGE'],
      data: 'commentsListData',
      pages: {
        list: 'commentsList',
        more: 'isCommentsListLoadMore',
        entries: 'content',
        id: 'orderId',
      },
      ...asPage,
    },
    {
      type: ['FETCH_CONCERNS_BY_FILTER', 'FETCH_CONCERNS_LIST_BY_DATE'],
      data: 'concernsListData',
      loader: 'concersListLoader',
      pages: {
        list: 'concernsList',
        more: 'isConcernsListLoadMore',
        entries: 'content',
        id: 'feedbackId',
      },
      ...asPage,
    },
  ],
  on: {
    // A missing payload is stored as null, so that the fallback in getOrdersStore applies.
    SET_STORE_FOR_REAL_TIME_ORDERS: (_, { payload = null }) => ({
      selectedStoreRealTimeOrders: payload,
    }),
    SET_FILTER_BY_COMMENTS: (_, { payload }) => ({ selectedFilterByCommentsId: payload }),
    SET_FILTER_BY_CONCERNS: (_, { payload }) => ({ selectedFilterByConcernsId: payload }),
    SET_DATE_RANGE_COMMENTS: (_, { payload }) => ({ selectedDates: payload }),
    SET_DATE_CONCERNS: (_, { payload }) => ({ selectedConcernDate: payload }),
    // Covers the store and the filters of both lists, but not the loaded entries, loaders or
    // errors. Code that wants to keep or set a store has to dispatch it after this.
    REST_SELECTED_FILTERS: () =>
      initially(
        initial,
        'selectedStoreRealTimeOrders',
        'selectedFilterByCommentsId',
        'selectedDates',
        'selectedFilterByConcernsId',
        'selectedConcernDate',
      ),
  },
});

/** The selected store, or the home's unless that is "All Stores". */
export const getOrdersStore = ({ realTimeOrdersState }: AppState) =>
  realTimeOrdersState.selectedStoreRealTimeOrders ?? (displaySingleStore() ? getStoreID() : null);

/** Entries per page. */
export const PAGE_SIZE = 10;

/**
 * The order matters, since the fetchers pass these on by position: to set the size, a caller has
 * to give the store and the page as well.
 */
type Paging = [storeId: string | null, page?: number, size?: number, isSilent?: boolean];

/**
 * Fills in what the caller left out: fetchCommentsByFilter('TODAY', store) asks for page 0 with 10
 * entries, and not silently. The page and size come after the filter in the variables, so a filter
 * can't override them. The user's id is read at each call.
 */
const askForPage = (
  type: string,
  filter: object,
  ...[storeId, page = 0, size = PAGE_SIZE, isSilent = false]: Paging
) =>
  askGateway(type, {
    variables: { userId: getLoggedInEmpId(), storeId, ...filter, page, size },
    isSilent,
  });

/**
 * Takes the words of getFilterWord, such as "TODAY" or "Last_7".
 */
export const fetchCommentsByFilter = (filterData: string, ...paging: Paging) =>
  askForPage('FETCH_COMMENTS_BY_FILTER', { filterData }, ...paging);
export const fetchCommentsByRange = (
  fromDate: string | null,
  toDate: string | null,
  ...paging: Paging
) => askForPage('FETCH_COMMENTS_LIST_BY_RANGE', { fromDate, toDate }, ...paging);
export const fetchConcernsByFilter = (filterData: string, ...paging: Paging) =>
  askForPage('FETCH_CONCERNS_BY_FILTER', { filterData }, ...paging);
/**
 * Expects text, so a Date or number from selectedConcernDate has to be formatted first.
 */
export const fetchConcernsByDate = (selectedDate: string, ...paging: Paging) =>
  askForPage('FETCH_CONCERNS_LIST_BY_DATE', { selectedDate }, ...paging);

export const setStoreForRealTimeOrders = (payload?: string | null) => ({
  type: 'SET_STORE_FOR_REAL_TIME_ORDERS',
  payload,
});
export const setFilterByForComments = setter<number>('SET_FILTER_BY_COMMENTS');
export const setFilterByForConcerns = setter<number>('SET_FILTER_BY_CONCERNS');
/**
 * Stores the range only. The filter changes to it with a separate
 * setFilterByForComments(PICKED_DAYS).
 */
export const setSelectedRangeComments = (startDate: string, endDate: string) => ({
  type: 'SET_DATE_RANGE_COMMENTS',
  payload: { startDate, endDate } satisfies Days,
});
export const setSelectedDateConcerns = setter<Moment>('SET_DATE_CONCERNS');
export const resetReaTimeFilters = () => ({ type: 'REST_SELECTED_FILTERS' });

/*
 * Loads and stores the figures on the home screen, apart from those of the dashboards. A `fetch…`
 * creator turns a `DayQuery` into a request action, and the slice entry of the same type sends it
 * and stores the answer in its field. Entries built with `kind` call the server through
 * `callAndReport`, which reports failures before passing them on; the riders' entry doesn't.
 * Logging out puts all fields back to their initial values.
 */
import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import type { AppAction } from '@/core/store';
import { getText } from '@/core/texts';
import type { ServerError } from '@/network/apiClient';
import { requestAction } from '@/network/request';
import { callServer, isSessionOver } from '@/network/restService';
import { NO_REQUESTS, type RequestFields, type RequestKind, requestFields } from '@/state/requests';
import { defineSlice } from '@/state/slice';
import type * as Sales from '../records';
import { recordCustomCrashlyticsLogs } from './crashReports';
import type { DayQuery } from './queries';

interface Answers {
  keyFiguresData: Sales.HomeCard<Sales.ComparedFigure>;
  deliverySalesData: Sales.HomeCard<Sales.Delivered>;
  discountSalesData: Sales.HomeCard<Sales.ComparedFigure>;
  /** Separate from the daily dashboard's, which may be about another store or day. */
  riderDetailsHomeData: Sales.RiderStats;
}

/**
 * Total and cancelled sales have loader fields of their own, which their `kind` entries name
 * below.
 */
interface HomeFigures extends RequestFields<Answers> {
  totalSalesData: Sales.TotalSales;
  salesTotalLoader: boolean;
  totalSalesError: ServerError;
  cancelledSalesData: Sales.HomeCard<Sales.Cancelled>;
  salesCancelLoader: boolean;
  cancelledSalesError: ServerError;
}

declare module '@/core/store' {
  interface AppState {
    salesDetailsState: HomeFigures;
  }
}

const initial: HomeFigures = {
  ...requestFields<Answers>({
    keyFiguresData: {},
    deliverySalesData: {},
    discountSalesData: {},
    riderDetailsHomeData: {},
  }),
  totalSalesData: {},
  salesTotalLoader: false,
  totalSalesError: {},
  cancelledSalesData: {},
  salesCancelLoader: false,
  cancelledSalesError: {},
};

const callAndReport = async (request: AppAction) => {
  try {
    // The `await` is needed: returning the bare promise would let a rejection skip the `catch`.
    return await callServer(request);
  } catch (response) {
    // A session that has ended is no fault of the figures, so it isn't reported. The error is
    // rethrown either way, so the request still counts as failed.
    if (!isSessionOver(response)) recordCustomCrashlyticsLogs({ request, response });
    throw response;
  }
};

/**
 * Derives the result types from one prefix: `SET_TOTAL_SALE` gives `SET_TOTAL_SALE_SUCCESS` and
 * `SET_TOTAL_SALE_FAILED`. The `loader` argument is an action type, while `rest.loader` names a
 * state field. `rest` is spread last, so an entry can override `empty` or `ask`.
 */
const kind = (
  type: string,
  loader: string,
  result: string,
  rest: Omit<RequestKind<HomeFigures>, 'type'>,
): RequestKind<HomeFigures> => ({
  type,
  results: { loader, success: `${result}_SUCCESS`, failed: `${result}_FAILED` },
  ask: callAndReport,
  empty: {},
  ...rest,
});

/** The sales figures of the home screen. */
export const homeFigures = defineSlice<HomeFigures>({
  name: 'salesDetailsState',
  initial,
  omitsNulls: true,
  requests: [
    kind('TOTAL_SALES', 'FETCH_SALES_TOTAL_LOADER', 'SET_TOTAL_SALE', {
      data: 'totalSalesData',
      loader: 'salesTotalLoader',
    }),
    kind('KEY_FIGURES', 'FETCH_KEY_FIGURES_LOADER', 'SET_KEY_FIGURES', { data: 'keyFiguresData' }),
    kind('CANCELLED_SALES', 'FETCH_SALES_CANCEL_LOADER', 'SET_CANCELLED_SALES', {
      data: 'cancelledSalesData',
      loader: 'salesCancelLoader',
    }),
    kind('DELIVERY_SALES', 'FETCH_DELIVERY_SALES_LOADER', 'SET_DELIVERY_SALES', {
      data: 'deliverySalesData',
    }),
    kind('DISCOUNTS_SALES', 'FETCH_DISCOUNTS_SALES_LOADER', 'SET_DISCOUNTS_SALES', {
      data: 'discountSalesData',
    }),
    { type: 'RIDER_DETAILS_HOME', data: 'riderDetailsHomeData', empty: {} },
  ],
  on: { [LOGOUT_ACTION_SUCCESS]: () => ({ ...initial, ...NO_REQUESTS }) },
});

/**
 * The query's `role` travels in `data`, where the crash report looks for it. `getHomeQuery` gives
 * undefined when there is no store, so check that before calling a creator.
 */
const ask = (type: string) => (query: DayQuery) =>
  requestAction(type, { data: { ...query, eventType: getText('dailySales') } });

export const fetchTotalSalesData = ask('TOTAL_SALES');
export const fetchKeyFiguresData = ask('KEY_FIGURES');
export const fetchCancelledSalesData = ask('CANCELLED_SALES');
export const fetchDeliveryData = ask('DELIVERY_SALES');
export const fetchDiscountData = ask('DISCOUNTS_SALES');

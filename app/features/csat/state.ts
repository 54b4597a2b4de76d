import { AppConstants } from '@/core/constants';
import { getStoreID, isUserGdmOrStoreManager } from '@/core/session';
import type { AppState } from '@/core/store';
import { requestAction } from '@/network/request';
import { initially } from '@/state/initially';
import { type RequestFields, type RequestKind, requestFields } from '@/state/requests';
import { setter } from '@/state/setter';
import { defineSlice } from '@/state/slice';
import {
  type DateRange,
  type Dates,
  getApiHeaders,
  type TimeRange,
  type Times,
  toHeader,
} from './filters';
import type {
  DailyTrend,
  ProductGroup,
  ProductGroups,
  RatedTable,
  Ratings,
  TagCategories,
  Tags,
  WeeklyTrend,
} from './records';

/** The stores or the employee that the ratings are for. */
interface Body {
  storeId: string;
}

type Headers = Record<string, unknown>;

const ask = (
  type: string,
  body: Body,
  dates: Dates,
  times: Times,
  headers: Headers = {},
  route = type,
) => {
  const own = Object.entries(headers).map(([name, value]) => [name, toHeader(value)]);
  return requestAction(type, {
    route,
    data: body,
    variables: { headersData: { ...getApiHeaders(dates, times), ...Object.fromEntries(own) } },
  });
};

export const fetchOrderKpiDetails = (...about: [Body, Dates, Times]) =>
  ask('FETCH_ORDER_DETAILS', ...about);

export const fetchProductKpiDetails = (...about: [Body, Dates, Times]) =>
  ask('FETCH_PRODUCT_KPI_DETAILS', ...about);

/** Loads the average for the card (silent) or the details of a section. */
export const fetchServiceKpiDetails = (
  isSilent: boolean,
  filter: string,
  ...about: [Body, Dates, Times]
) => {
  const type = 'FETCH_SERVICE_KPI_DETAILS';
  // The details have action types of their own, so that they don't replace the card's data.
  return ask(isSilent ? type : `${type}_${filter}`, ...about, { filter }, type);
};

/** The column by which the server sorts. */
const column = 2;

export const fetchBottomRatedProducts = (filter: string, ...about: [Body, Dates, Times]) =>
  ask('FETCH_BOTTOM_RATED_PRODUCTS', ...about, { filter, column });

export const fetchBottomRatedStores = (filter: string, ...about: [Body, Dates, Times]) =>
  ask('FETCH_BOTTOM_RATED_STORES', ...about, { filter, column });

export const fetchProductFilter = (...about: [Body, Dates, Times]) =>
  ask('FETCH_PRODUCT_FILTER', ...about);

export const fetchProductTags = (
  filter: string,
  body: Body,
  dates: Dates,
  times: Times,
  promoter = false,
  detractor = false,
) => ask('FETCH_PRODUCT_TAGS', body, dates, times, { promoter, detractor, filter });

export const fetchDeliveryTags = (
  Graphfilter: string | null | undefined,
  filter: string,
  body: Body,
  dates: Dates,
  times: Times,
  promoter = false,
  detractor = false,
) => ask('FETCH_DELIVERY_TAGS', body, dates, times, { promoter, detractor, filter, Graphfilter });

export const fetchServiceTagFilter = (filter: string, ...about: [Body, Dates, Times]) =>
  ask('FETCH_SERVICE_TAGS_FILTER', ...about, { filter });

export const fetchDailyTrendsData = (Deliveryflag: string, ...about: [Body, Dates, Times]) =>
  ask('FETCH_DAILY_TRENDS', ...about, { Deliveryflag });

export const fetchWeeklyTrendsData = (Deliveryflag: string, ...about: [Body, Dates, Times]) =>
  ask('FETCH_WEEKLY_TRENDS', ...about, { Deliveryflag });

export interface Answers {
  orderKpiData: Ratings;
  productKpiData: Ratings;
  serviceKpiData: Ratings;
  serviceKpiDataForDelivery: Ratings;
  serviceKpiDataForDineIn: Ratings;
  serviceKpiDataForTakeAway: Ratings;
  bottomProductsData: RatedTable;
  bottomStoresData: RatedTable;
  productFilterData: ProductGroups;
  productTagsData: Tags;
  deliveryTagsData: Tags;
  serviceTagsFilterData: TagCategories;
  dailyTrendsData: DailyTrend;
  weeklyTrendsData: WeeklyTrend;
}

export interface CsatState extends RequestFields<Answers> {
  /** A store, "All Stores", or null for all. */
  selectedStoreCsat: string | null;
  selectedDateRange: DateRange;
  selectedTimeRange: TimeRange;
  /** The names of the selected product groups; empty for all. */
  selectedProductFilter: string[];
  productTagsFilter: ProductGroup[];
  /** The code of the selected category. Null selects the first one; undefined none. */
  serviceTagsFilter?: string | null;
  dailyTrendsFilter: string | null;
  weeklyTrendsFilter: string | null;
}

declare module '@/core/store' {
  interface AppState {
    cSatState: CsatState;
  }
}

const initial: CsatState = {
  ...requestFields<Answers>({
    orderKpiData: {},
    productKpiData: {},
    serviceKpiData: {},
    serviceKpiDataForDelivery: {},
    serviceKpiDataForDineIn: {},
    serviceKpiDataForTakeAway: {},
    bottomProductsData: {},
    bottomStoresData: {},
    productFilterData: {},
    productTagsData: {},
    deliveryTagsData: {},
    serviceTagsFilterData: {},
    dailyTrendsData: {},
    weeklyTrendsData: {},
  }),
  selectedStoreCsat: null,
  selectedDateRange: { title: null, startDate: null, endDate: null, id: 2 },
  selectedTimeRange: { title: null, startTime: null, endTime: null, id: 1 },
  selectedProductFilter: [],
  productTagsFilter: [],
  serviceTagsFilter: null,
  dailyTrendsFilter: null,
  weeklyTrendsFilter: null,
};

export const setSelectedStoreForCsat = setter<string | null>('SET_SELECTED_STORE_FOR_CSAT');
export const setSelectedDateFilter = setter<DateRange>('SET_SELECTED_DATE_INTERVAL');
export const setSelectedTimeFilter = ({ id, title }: Pick<TimeRange, 'id' | 'title'>) => ({
  type: 'SET_SELECTED_TIME_INTERVAL',
  payload: { id, title, startTime: null, endTime: null } satisfies TimeRange,
});
export const setSelectedProductFilter = setter<string[]>('SET_PRODUCT_FILTER');
export const setProductTagsFilter = setter<ProductGroup[]>('SET_PRODUCT_TAGS_FILTER');
export const setServiceTagsFilter = setter<string | null>('SET_SERVICE_TAGS_FILTER');
export const setDailyTrendsFilter = setter<string>('SET_DAILY_TRENDS_FILTER');
export const setWeeklyTrendsFilter = setter<string>('SET_WEEKLY_TRENDS_FILTER');

/** Resets the filters of the sections, which may not fit another store or time. */
export const resetSubFilters = () => ({ type: 'RESET_SUB_FILTERS' });

/** Resets all filters for a new visit. */
export const resetCsatFilters = () => ({ type: 'RESET_CSAT_FILTERS' });

const kinds: Record<string, keyof Answers> = {
  FETCH_ORDER_DETAILS: 'orderKpiData',
  FETCH_PRODUCT_KPI_DETAILS: 'productKpiData',
  FETCH_SERVICE_KPI_DETAILS: 'serviceKpiData',
  FETCH_SERVICE_KPI_DETAILS_D: 'serviceKpiDataForDelivery',
  FETCH_SERVICE_KPI_DETAILS_I: 'serviceKpiDataForDineIn',
  FETCH_SERVICE_KPI_DETAILS_C: 'serviceKpiDataForTakeAway',
  FETCH_BOTTOM_RATED_PRODUCTS: 'bottomProductsData',
  FETCH_BOTTOM_RATED_STORES: 'bottomStoresData',
  FETCH_PRODUCT_FILTER: 'productFilterData',
  FETCH_PRODUCT_TAGS: 'productTagsData',
  FETCH_DELIVERY_TAGS: 'deliveryTagsData',
  FETCH_SERVICE_TAGS_FILTER: 'serviceTagsFilterData',
  FETCH_DAILY_TRENDS: 'dailyTrendsData',
  FETCH_WEEKLY_TRENDS: 'weeklyTrendsData',
};

/** The customer ratings and the dashboard's filters. */
export const csatSlice = defineSlice<CsatState>({
  name: 'cSatState',
  version: 2,
  initial,
  omitsNulls: true,
  chosenStores: ['selectedStoreCsat'],
  requests: Object.entries(kinds).map(
    ([type, data]): RequestKind<CsatState> => ({ type, data, empty: {} }),
  ),
  on: {
    SET_SELECTED_STORE_FOR_CSAT: (_, { payload }) => ({ selectedStoreCsat: payload }),
    SET_SELECTED_DATE_INTERVAL: (_, { payload }) => ({ selectedDateRange: payload }),
    SET_SELECTED_TIME_INTERVAL: (_, { payload }) => ({ selectedTimeRange: payload }),
    SET_PRODUCT_FILTER: (_, { payload }) => ({ selectedProductFilter: payload }),
    SET_PRODUCT_TAGS_FILTER: (_, { payload }) => ({ productTagsFilter: payload }),
    SET_SERVICE_TAGS_FILTER: (_, { payload }) => ({ serviceTagsFilter: payload }),
    SET_DAILY_TRENDS_FILTER: (_, { payload }) => ({ dailyTrendsFilter: payload }),
    SET_WEEKLY_TRENDS_FILTER: (_, { payload }) => ({ weeklyTrendsFilter: payload }),
    RESET_SUB_FILTERS: () =>
      initially(
        initial,
        'productTagsFilter',
        'serviceTagsFilter',
        'dailyTrendsFilter',
        'weeklyTrendsFilter',
      ),
    // Keeps the answers, because each belongs to its own filters.
    RESET_CSAT_FILTERS: () => ({
      ...initially(
        initial,
        'selectedStoreCsat',
        'selectedDateRange',
        'selectedTimeRange',
        'selectedProductFilter',
        'productTagsFilter',
        'dailyTrendsFilter',
        'weeklyTrendsFilter',
      ),
      serviceTagsFilter: undefined,
    }),
  },
});

/** Store staff see their own store. The others see the home's until they select one. */
export const getCsatStore = ({ cSatState }: AppState) =>
  (isUserGdmOrStoreManager() ? null : cSatState.selectedStoreCsat) ??
  getStoreID() ??
  AppConstants.ALLSTORES;

/** True while the ratings of an order type load. */
export const isServiceLoading = ({ cSatState }: AppState) =>
  cSatState.serviceKpiDataForDeliveryLoader ||
  cSatState.serviceKpiDataForDineInLoader ||
  cSatState.serviceKpiDataForTakeAwayLoader;

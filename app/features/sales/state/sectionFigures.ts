/*
 * Defines four store slices of sales figures and builds the functions that ask for them. A field
 * is tied to its request by the type string alone: the one given in a slice entry has to be the
 * one passed to `askSection` further down. Those functions are handed to `useFigures`, which calls
 * them with the current query and reads the field back from the slice.
 */
import { figuresSlice } from '@/state/figuresSlice';
import type * as Sales from '../records';
import { askSection } from './queries';

// Each section of the daily dashboard has its own slice.

interface KeyFigures {
  /**
   * `useFigures` accepts field names that end in `Data`, so a new field needs that ending to be
   * readable through it. The same key has to appear in the slice definition below.
   */
  salesDetailsCardData: Sales.SalesCard;
  salesDetailsHourlyTrendData: Sales.SalesTrend;
  salesDetailsBySourceData: Sales.SalesBySource;
  salesDetailsByChannelsData: Sales.SalesByChannel;
  riderDetailsBySourceData: Sales.RiderStats;
}

interface Cancellations {
  cancelDetailsCardData: Sales.CancelCard;
  cancleBySourceData: Sales.CancelBySource;
  cancelReasonsData: Sales.CancelReasons;
}

interface Delivery {
  deliveryDetailsCardData: Sales.DeliveryCard;
  deliveryDetailsHourlyTrendData: Sales.DeliveryTimes;
  deliveryDetailsOtherData: Sales.TitledTiles;
  deliveryDetailsBulkData: Sales.TitledTiles;
}

interface Discounts {
  discountDetailsCardData: Sales.DiscountCard;
  discountBySourceData: Sales.DiscountBySource;
  discountLoyaltyData: Sales.TitledTiles;
}

/**
 * Merges the sections into the app's state type, which is what lets `useFigures` check a slice
 * name and its field. This has no effect at run time: the keys here have to equal the names passed
 * to `figuresSlice`.
 */
declare module '@/core/store' {
  interface AppState {
    salesDetailsScreensState: KeyFigures;
    cancelDetailsScreensState: Cancellations;
    deliveryDetailsScreensState: Delivery;
    discountDetailsScreensState: Discounts;
  }
}

const keyFigures = figuresSlice<KeyFigures>('salesDetailsScreensState', {
  salesDetailsCardData: { type: 'SALES_DETAILS_SALES_CARD', results: 'SET_SALES_DETAILS' },
  salesDetailsHourlyTrendData: {
    type: 'SALES_DETAILS_HOURLY_TREND',
    results: 'SET_SALES_HOURLY_DETAILS',
  },
  salesDetailsBySourceData: {
    type: 'SALES_DETAILS_BY_SOURCE',
    results: 'SET_SALES_BY_SOURCE_DETAILS',
  },
  salesDetailsByChannelsData: {
    type: 'SALES_DETAILS_BY_CHANNELS',
    results: 'SET_SALES_BY_CHANNEL_DETAILS',
    error: 'salesDetailsByChannelError',
  },
  riderDetailsBySourceData: {
    type: 'RIDER_DETAILS_BY_SOURCE',
    results: 'SET_RIDER_BY_SOURCE_DETAILS',
  },
});

/**
 * Shared by the three slices below; the key figures are defined without it. `as const` keeps the
 * type at the literal 'FAILURE' instead of widening it to string.
 */
const FAILURE = { failure: 'FAILURE' } as const;

const cancellations = figuresSlice<Cancellations>(
  'cancelDetailsScreensState',
  {
    cancelDetailsCardData: { type: 'CANCEL_ORDER_CARD_DETAILS', results: 'SET_CANCEL_ORDER_CARD' },
    cancleBySourceData: {
      type: 'CANCEL_DETAILS_BY_SOURCE',
      results: 'SET_CANCEL_DETAILS_BY_SOURCE',
    },
    cancelReasonsData: { type: 'CANCEL_DETAILS_REASONS', results: 'SET_CANCEL_DETAILS_REASONS' },
  },
  FAILURE,
);

const delivery = figuresSlice<Delivery>(
  'deliveryDetailsScreensState',
  {
    deliveryDetailsCardData: {
      type: 'DELIVERY_ORDER_CARD_DETAILS',
      results: 'SET_DELIVERY_ORDER_CARD',
      // The card's figures lie under `salesDetails` in what `pick` receives. The default replaces
      // undefined but not null: `{}` gives `{}`, while `{ salesDetails: null }` gives null.
      pick: ({ salesDetails = {} }) => salesDetails,
    },
    deliveryDetailsHourlyTrendData: {
      type: 'DELIVERY_DETAILS_HOURLY_TREND',
      results: 'SET_DELIVERY_DETAILS_HOURLY',
      pick: ({ deliveryHourlyData = {} }) => deliveryHourlyData,
    },
    deliveryDetailsOtherData: {
      type: 'DELIVERY_DETAILS_OTHER',
      results: 'SET_DELIVERY_DETAILS_OTHER',
    },
    deliveryDetailsBulkData: {
      type: 'DELIVERY_DETAILS_BULK_ORDER',
      results: 'SET_DELIVERY_DETAILS_BULK_ORDER',
      error: 'delivryDetailsBulkError',
    },
  },
  FAILURE,
);

const discounts = figuresSlice<Discounts>(
  'discountDetailsScreensState',
  {
    discountDetailsCardData: {
      type: 'DISCOUNT_CARD_DETAILS',
      results: 'SET_DISCOUNT_CARD_DETAILS',
    },
    discountBySourceData: { type: 'DISCOUNT_BY_SOURCE', results: 'SET_DISCOUNT_BY_SOURCE' },
    discountLoyaltyData: { type: 'DISCOUNT_LOYALTY', results: 'SET_DISCOUNT_LOYALTY' },
  },
  FAILURE,
);

/**
 * The slices themselves are not exported, so a new section's slice has to join this list to be
 * reachable from outside.
 */
export const sectionFigures = [keyFigures, cancellations, delivery, discounts];

/**
 * Passed by shorthand, so the constant's name is also the parameter's name: renaming it would
 * change what is asked.
 */
const isHourly = true;
/**
 * Goes with the three cancellation requests, again under its own name.
 */
const eventType = 'cancelledSales';

export const fetchSalesDetailsCardData = askSection('SALES_DETAILS_SALES_CARD');
export const fetchSalesDetailsHourlyTrendData = askSection('SALES_DETAILS_HOURLY_TREND', {
  isHourly,
});
export const fetchSalesDetailsBySourceData = askSection('SALES_DETAILS_BY_SOURCE', { isHourly });
export const fetchSalesDetailsByChannelsData = askSection('SALES_DETAILS_BY_CHANNELS', {
  isHourly,
});

export const fetchCancelDetailsCardData = askSection('CANCEL_ORDER_CARD_DETAILS', { eventType });
/**
 * The one request here that needs both parameters: hourly figures, limited to the cancelled sales.
 */
export const fetchCancelBySourceData = askSection('CANCEL_DETAILS_BY_SOURCE', {
  isHourly,
  eventType,
});
export const fetchCancelReasons = askSection('CANCEL_DETAILS_REASONS', { eventType });

export const fetchDeliveryDetailsCardData = askSection('DELIVERY_ORDER_CARD_DETAILS');
export const fetchDeliveryHourlyData = askSection('DELIVERY_DETAILS_HOURLY_TREND', { isHourly });
export const fetchDeliveryOtherData = askSection('DELIVERY_DETAILS_OTHER');
export const fetchDeliveryBulkData = askSection('DELIVERY_DETAILS_BULK_ORDER');

export const fetchDiscountDetailsData = askSection('DISCOUNT_CARD_DETAILS');
/**
 * Unlike the sales and cancellations by source, this one is asked without `isHourly`.
 */
export const fetchBySourceData = askSection('DISCOUNT_BY_SOURCE');
export const fetchLoyaltyPointData = askSection('DISCOUNT_LOYALTY');

import type { ServerError } from '@/network/apiClient';
import { type RequestFields, type RequestKind, requestFields } from '@/state/requests';
import { defineSlice } from '@/state/slice';
import type * as Sales from '../records';
import { askSection } from './queries';

// Each section of the daily dashboard has a slice; all of them are made alike.

interface KeyFigures {
  salesDetailsCardData: Sales.SalesCard;
  salesDetailsHourlyTrendData: Sales.SalesTrend;
  salesDetailsBySourceData: Sales.SalesBySource;
  riderDetailsBySourceData: Sales.RiderStats;
}

interface KeyFiguresState extends RequestFields<KeyFigures> {
  salesDetailsByChannelsData: Sales.SalesByChannel;
  salesDetailsByChannelsLoader: boolean;
  salesDetailsByChannelError: ServerError;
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
}

interface DeliveryState extends RequestFields<Delivery> {
  deliveryDetailsBulkData: Sales.TitledTiles;
  deliveryDetailsBulkLoader: boolean;
  delivryDetailsBulkError: ServerError;
}

interface Discounts {
  discountDetailsCardData: Sales.DiscountCard;
  discountBySourceData: Sales.DiscountBySource;
  discountLoyaltyData: Sales.TitledTiles;
}

declare module '@/core/store' {
  interface AppState {
    salesDetailsScreensState: KeyFiguresState;
    cancelDetailsScreensState: RequestFields<Cancellations>;
    deliveryDetailsScreensState: DeliveryState;
    discountDetailsScreensState: RequestFields<Discounts>;
  }
}

/** Rows of type, first part of the result types, and field. */
const section = <S extends object>(
  name: string,
  initial: S,
  failure: 'FAILED' | 'FAILURE',
  rows: [
    type: string,
    results: string,
    data: keyof S & string,
    rest?: Pick<RequestKind<S>, 'error' | 'pick'>,
  ][],
) =>
  defineSlice<S>({
    name,
    initial,
    omitsNulls: true,
    requests: rows.map(([type, results, data, rest]) => ({
      type,
      results,
      failure,
      data,
      empty: {},
      ...rest,
    })),
  });

const keyFigures = section<KeyFiguresState>(
  'salesDetailsScreensState',
  {
    ...requestFields<KeyFigures>({
      salesDetailsCardData: {},
      salesDetailsHourlyTrendData: {},
      salesDetailsBySourceData: {},
      riderDetailsBySourceData: {},
    }),
    salesDetailsByChannelsData: {},
    salesDetailsByChannelsLoader: false,
    salesDetailsByChannelError: {},
  },
  'FAILED',
  [
    ['SALES_DETAILS_SALES_CARD', 'SET_SALES_DETAILS', 'salesDetailsCardData'],
    ['SALES_DETAILS_HOURLY_TREND', 'SET_SALES_HOURLY_DETAILS', 'salesDetailsHourlyTrendData'],
    ['SALES_DETAILS_BY_SOURCE', 'SET_SALES_BY_SOURCE_DETAILS', 'salesDetailsBySourceData'],
    [
      'SALES_DETAILS_BY_CHANNELS',
      'SET_SALES_BY_CHANNEL_DETAILS',
      'salesDetailsByChannelsData',
      { error: 'salesDetailsByChannelError' },
    ],
    ['RIDER_DETAILS_BY_SOURCE', 'SET_RIDER_BY_SOURCE_DETAILS', 'riderDetailsBySourceData'],
  ],
);

const cancellations = section<RequestFields<Cancellations>>(
  'cancelDetailsScreensState',
  requestFields<Cancellations>({
    cancelDetailsCardData: {},
    cancleBySourceData: {},
    cancelReasonsData: {},
  }),
  'FAILURE',
  [
    ['CANCEL_ORDER_CARD_DETAILS', 'SET_CANCEL_ORDER_CARD', 'cancelDetailsCardData'],
    ['CANCEL_DETAILS_BY_SOURCE', 'SET_CANCEL_DETAILS_BY_SOURCE', 'cancleBySourceData'],
    ['CANCEL_DETAILS_REASONS', 'SET_CANCEL_DETAILS_REASONS', 'cancelReasonsData'],
  ],
);

const delivery = section<DeliveryState>(
  'deliveryDetailsScreensState',
  {
    ...requestFields<Delivery>({
      deliveryDetailsCardData: {},
      deliveryDetailsHourlyTrendData: {},
      deliveryDetailsOtherData: {},
    }),
    deliveryDetailsBulkData: {},
    deliveryDetailsBulkLoader: false,
    delivryDetailsBulkError: {},
  },
  'FAILURE',
  [
    [
      'DELIVERY_ORDER_CARD_DETAILS',
      'SET_DELIVERY_ORDER_CARD',
      'deliveryDetailsCardData',
      { pick: ({ salesDetails = {} }) => salesDetails },
    ],
    [
      'DELIVERY_DETAILS_HOURLY_TREND',
      'SET_DELIVERY_DETAILS_HOURLY',
      'deliveryDetailsHourlyTrendData',
      { pick: ({ deliveryHourlyData = {} }) => deliveryHourlyData },
    ],
    ['DELIVERY_DETAILS_OTHER', 'SET_DELIVERY_DETAILS_OTHER', 'deliveryDetailsOtherData'],
    [
      'DELIVERY_DETAILS_BULK_ORDER',
      'SET_DELIVERY_DETAILS_BULK_ORDER',
      'deliveryDetailsBulkData',
      { error: 'delivryDetailsBulkError' },
    ],
  ],
);

const discounts = section<RequestFields<Discounts>>(
  'discountDetailsScreensState',
  requestFields<Discounts>({
    discountDetailsCardData: {},
    discountBySourceData: {},
    discountLoyaltyData: {},
  }),
  'FAILURE',
  [
    ['DISCOUNT_CARD_DETAILS', 'SET_DISCOUNT_CARD_DETAILS', 'discountDetailsCardData'],
    ['DISCOUNT_BY_SOURCE', 'SET_DISCOUNT_BY_SOURCE', 'discountBySourceData'],
    ['DISCOUNT_LOYALTY', 'SET_DISCOUNT_LOYALTY', 'discountLoyaltyData'],
  ],
);

export const sectionFigures = [keyFigures, cancellations, delivery, discounts];

const isHourly = true;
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
export const fetchBySourceData = askSection('DISCOUNT_BY_SOURCE');
export const fetchLoyaltyPointData = askSection('DISCOUNT_LOYALTY');

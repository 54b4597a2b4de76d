import { figuresSlice } from '@/state/figuresSlice';
import { asks } from '@/state/year';
import type * as Aggregated from '../records';

// Sales and key figures

// Five action types end with a space.
const BLANK = { ending: '_EMPLOYEE ' };

export const fetchSalesDetailsCardData = asks('AGGREGATE_SALES_CARD_DETAILS', BLANK);
export const fetchBPODetails = asks('AGGREGATE_BPO_DETAILS', BLANK);
export const fetchBySourceDetails = asks('AGGREGATE_BY_SOURCE_DETAILS', BLANK);
export const fetchByChannelDetails = asks('AGGREGATE_BY_CHANNEL_DETAILS', BLANK);
export const fetchAWODetails = asks('AGGREGATE_AWO_DETAILS', BLANK);
export const fetchBPOChannelDetails = asks('AGGREGATE_BPO_CHANNEL_DETAILS');
export const fetchSalesWeeklytrend = asks('AGGREGATE_SALES_WEEKLY_TREND');
export const fetchBPOWeeklytrend = asks('AGGREGATE_BPO_WEEKLY_TREND');

interface SalesDetails {
  aggreagteSalesData: Aggregated.Summary;
  aggreagteBPOData: Aggregated.Summary;
  aggregateBySourceData: Aggregated.BySource;
  aggregateByChannelData: Aggregated.ByChannel;
  aggreagteAWOData: Aggregated.SeriesTrend;
  aggregateBpoChannelData: Aggregated.BpoChannels;
  aggregateSalesTrendData: Aggregated.Trend;
  aggregateBpoTrendData: Aggregated.Trend;
}

const salesDetails = figuresSlice<SalesDetails>('aggregatedSalesDetailsState', {
  aggreagteSalesData: {
    type: fetchSalesDetailsCardData.types,
    results: 'AGGREGATE_SALES_CARD',
    stem: 'aggregateSales',
  },
  aggreagteBPOData: { type: fetchBPODetails.types, stem: 'aggregateBPO' },
  aggregateBySourceData: { type: fetchBySourceDetails.types, results: 'AGGREGATE_BY_SOURCE' },
  aggregateByChannelData: { type: fetchByChannelDetails.types, results: 'AGGREGATE_BY_CHANNEL' },
  aggreagteAWOData: { type: fetchAWODetails.types, stem: 'aggregateAWO' },
  aggregateBpoChannelData: { type: fetchBPOChannelDetails.types, results: 'AGGREGATE_BPO_CHANNEL' },
  aggregateSalesTrendData: { type: fetchSalesWeeklytrend.types },
  aggregateBpoTrendData: { type: fetchBPOWeeklytrend.types },
});

// Delivery

const MISSPELT = { ending: '_EMLOYEE' };

export const fetchAggregateDeliveryData = asks('AGGREGATE_DELIVERY_DETIALS', MISSPELT);

interface Delivery {
  aggreagteDeliveryData: Aggregated.DeliveryTrends;
}

const delivery = figuresSlice<Delivery>('aggregateDeliveryState', {
  aggreagteDeliveryData: { type: fetchAggregateDeliveryData.types, stem: 'aggregateDelivery' },
});

// Discounts

const ONE_TYPE = { hasOneType: true };

export const fetchSgTsgDetailsCardData = asks('AGGREGATE_SGTSG_CARD_DETAILS', ONE_TYPE);
export const fetchSgTsgChartDetails = asks('AGGREGATE_SGTSG_CHART_DETAILS', ONE_TYPE);

interface Discounts {
  aggreagteSgTsgData: Aggregated.DiscountCard;
  aggreagteChartData: Aggregated.DiscountTrend;
}

const discounts = figuresSlice<Discounts>('aggregatedSgTsgDetailsState', {
  aggreagteSgTsgData: {
    type: fetchSgTsgDetailsCardData.types,
    results: 'AGGREGATE_SGTSG_CARD',
    failed: 'keep',
  },
  aggreagteChartData: { type: fetchSgTsgChartDetails.types, results: 'AGGREGATE_SGTSG_CHART' },
});

// Concerns

export const fetchAggregateConcernData = asks('AGGREGATE_CONCERN_DETAILS', MISSPELT);
export const fetchAggregatedFoodExperianceData = asks('CONCERN_FOOD_EXPERIENCE', MISSPELT);
export const fetchAggregatedPreExperianceData = asks('CONCERN_PRE_EXPERIENCE', MISSPELT);

interface Concerns {
  aggreagteConcernData: Aggregated.Concerns;
  ConceFoodExperienceData: Aggregated.ReasonList;
  ConcePreExperienceData: Aggregated.ReasonList;
}

const concerns = figuresSlice<Concerns>('aggregateConcernDetailsState', {
  aggreagteConcernData: { type: fetchAggregateConcernData.types, stem: 'aggregateConcern' },
  ConceFoodExperienceData: { type: fetchAggregatedFoodExperianceData.types },
  ConcePreExperienceData: { type: fetchAggregatedPreExperianceData.types },
});

// Cancellations

export const fetchCancellationData = asks('AGGREGATE_CANCELLATION_DETAILS');
export const fetchBySourceData = asks('CANCELLATION_BY_SOURCE_DETAILS');
export const fetchWeeklyTrendsData = asks('CANCELLATION_WEEKLY_TRENDS_DETAILS');
export const fetchTopReasonsData = asks('CANCELLATION_TOP_REASONS_DETAILS');
export const fetchTopAllReasonsData = asks('CANCELLATION_TOP_ALL_REASONS_DETAILS');

interface Cancellations {
  aggreagteCancellationData: Aggregated.Cancellations;
  cancellationBySourceData: Aggregated.CancelledBySource;
  cancellationWeeklyTrendsData: object;
  cancellationTopReasonsData: Aggregated.ReasonList;
  cancellationTopAllReasonsData: Aggregated.ReasonList;
}

const cancellations = figuresSlice<Cancellations>('aggregateCancellationDetailsState', {
  aggreagteCancellationData: { type: fetchCancellationData.types },
  cancellationBySourceData: { type: fetchBySourceData.types },
  cancellationWeeklyTrendsData: { type: fetchWeeklyTrendsData.types },
  cancellationTopReasonsData: { type: fetchTopReasonsData.types },
  cancellationTopAllReasonsData: { type: fetchTopAllReasonsData.types },
});

declare module '@/core/store' {
  interface AppState {
    aggregatedSalesDetailsState: SalesDetails;
    aggregateDeliveryState: Delivery;
    aggregatedSgTsgDetailsState: Discounts;
    aggregateConcernDetailsState: Concerns;
    aggregateCancellationDetailsState: Cancellations;
  }
}

export const sectionFigures = [salesDetails, delivery, discounts, concerns, cancellations];

import {
  fetchAWODetails,
  fetchBPOChannelDetails,
  fetchBPODetails,
  fetchBPOWeeklytrend,
  fetchByChannelDetails,
  fetchBySourceDetails,
  fetchSalesDetailsCardData,
  fetchSalesWeeklytrend,
  useFigures,
} from '../state';

const SLICE = 'aggregatedSalesDetailsState';

/** What the sales and the key figures are drawn from. Each asks for all: people go to and fro. */
export const useSales = () => ({
  sales: useFigures(SLICE, 'aggreagteSalesData', fetchSalesDetailsCardData),
  bpo: useFigures(SLICE, 'aggreagteBPOData', fetchBPODetails),
  sources: useFigures(SLICE, 'aggregateBySourceData', fetchBySourceDetails),
  channels: useFigures(SLICE, 'aggregateByChannelData', fetchByChannelDetails),
  awo: useFigures(SLICE, 'aggreagteAWOData', fetchAWODetails),
  bpoChannels: useFigures(SLICE, 'aggregateBpoChannelData', fetchBPOChannelDetails),
  salesTrend: useFigures(SLICE, 'aggregateSalesTrendData', fetchSalesWeeklytrend),
  bpoTrend: useFigures(SLICE, 'aggregateBpoTrendData', fetchBPOWeeklytrend),
});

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

/**
 * The figures of both the sales and the key figures section. Each loads all, because people switch
 * between them.
 */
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

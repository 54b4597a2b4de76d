export { AggregatedSalesDetails } from './details/AggregatedSalesDetails';
export { AggregatedSales } from './home/AggregatedSales';
export { AggregateBpoChannels } from './screens/AggregateBpoChannels';
export { TopReasonsDetails } from './screens/TopReasonsDetails';
export { WeeklyTrend } from './screens/WeeklyTrend';

export { AggregatedSalesDetails } from './details/AggregatedSalesDetails';
export { AggregatedSales } from './home/AggregatedSales';
export { AggregateBpoChannels } from './screens/AggregateBpoChannels';
export { SelectKPI } from './screens/SelectKPI';
export { TopReasonsDetails } from './screens/TopReasonsDetails';
export { WeeklyTrend } from './screens/WeeklyTrend';

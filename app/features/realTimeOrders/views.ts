export { DateFilter } from './DateFilter';
export { OrdersListing } from './OrdersListing';

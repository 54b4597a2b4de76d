export { CsatDetails } from './details/CsatDetails';
export { SelectDateInterval, SelectTimeInterval } from './details/intervals';
export { CsatHomeWidget } from './home/CsatHomeWidget';
export { ProductFilter } from './products/ProductFilter';

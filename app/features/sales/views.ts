export { CancelReasonStore } from './cancellations/CancelReasonStore';
export { FilterCanellation } from './cancellations/FilterCanellation';
export { BpoPopup } from './cards/BpoPopup';
export { HourlyTrendPopup } from './cards/HourlyTrendPopup';
export { DiscountByTimePopUp } from './delivery/DiscountByTimePopUp';
export { SalesDetails } from './details/SalesDetails';
export { SelectAggKpi, SelectKPI } from './details/SelectKPI';
export { FilterListItemPopup } from './filters/FilterListItemPopup';
export { FilterPopup } from './filters/FilterPopup';

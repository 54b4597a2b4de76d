import {
  fetchCancelledSalesData,
  fetchDeliveryData,
  fetchDiscountData,
  fetchKeyFiguresData,
  fetchRiderDetailsHome,
  fetchTotalSalesData,
  useHomeFigures,
} from '../state';

/** Loads the home's figures for the current business day. */
export const useDay = (options?: Parameters<typeof useHomeFigures>[2]) => ({
  sales: useHomeFigures('totalSalesData', fetchTotalSalesData, options),
  keyFigures: useHomeFigures('keyFiguresData', fetchKeyFiguresData, options),
  cancelled: useHomeFigures('cancelledSalesData', fetchCancelledSalesData, options),
  delivered: useHomeFigures('deliverySalesData', fetchDeliveryData, options),
  discounts: useHomeFigures('discountSalesData', fetchDiscountData, options),
  riders: useHomeFigures('riderDetailsHomeData', fetchRiderDetailsHome, options),
});

import {
  fetchCancelledSalesData,
  fetchDeliveryData,
  fetchDiscountData,
  fetchKeyFiguresData,
  fetchRiderDetailsHome,
  fetchTotalSalesData,
  useHomeFigures,
} from '../state';

/** All that the home tells of the business day. */
export const useDay = (options?: Parameters<typeof useHomeFigures>[2]) => ({
  sales: useHomeFigures('totalSalesData', fetchTotalSalesData, options),
  keyFigures: useHomeFigures('keyFiguresData', fetchKeyFiguresData, options),
  cancelled: useHomeFigures('cancelledSalesData', fetchCancelledSalesData, options),
  delivered: useHomeFigures('deliverySalesData', fetchDeliveryData, options),
  discounts: useHomeFigures('discountSalesData', fetchDiscountData, options),
  riders: useHomeFigures('riderDetailsHomeData', fetchRiderDetailsHome, options),
});

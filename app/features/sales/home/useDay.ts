import {
  fetchCancelledSalesData,
  fetchDeliveryData,
  fetchDiscountData,
  fetchKeyFiguresData,
  fetchRiderDetailsHome,
  fetchTotalSalesData,
  useDayFigures,
} from '../state';

/** Loads the home's figures for the current business day. */
export const useDay = (options?: Parameters<typeof useDayFigures>[2]) => ({
  sales: useDayFigures('totalSalesData', fetchTotalSalesData, options),
  keyFigures: useDayFigures('keyFiguresData', fetchKeyFiguresData, options),
  cancelled: useDayFigures('cancelledSalesData', fetchCancelledSalesData, options),
  delivered: useDayFigures('deliverySalesData', fetchDeliveryData, options),
  discounts: useDayFigures('discountSalesData', fetchDiscountData, options),
  riders: useDayFigures('riderDetailsHomeData', fetchRiderDetailsHome, options),
});

import { useRequest } from '@/state/useRequest';
import { fetchInventoryOffProductsByReqIdAction } from '../state';

/** The products that a request switches off: lists of requests don't tell them. */
export const useProducts = (requestId: number, isOn = true, atFocus = false) =>
  useRequest(
    'InventoryReportState',
    'inventoryProductsOffByRequestId',
    isOn && (() => fetchInventoryOffProductsByReqIdAction(requestId)),
    [requestId],
    { atFocus },
  );

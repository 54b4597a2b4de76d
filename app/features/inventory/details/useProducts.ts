import { useRequest } from '@/state/useRequest';
import { fetchInventoryOffProductsByReqIdAction } from '../state';

/** The products of a request. Lists of requests don't contain them. */
export const useProducts = (requestId: number, isOn = true, atFocus = false) =>
  useRequest(
    'InventoryReportState',
    'inventoryProductsOffByRequestId',
    isOn && (() => fetchInventoryOffProductsByReqIdAction(requestId)),
    [requestId],
    { atFocus },
  );

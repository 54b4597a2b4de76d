import { AppConstants } from '@/core/constants';
import type { AppAction } from '@/core/store';
import { useAppState } from '@/state/hooks';
import { type Requested, useRequest } from '@/state/useRequest';
import type { RequestProducts, StoredRequest } from '../records';
import { getItems, getTab, hasExtension, type ReportTab } from '../report';
import { fetchExtensionAction, fetchInvRequestAction } from '../state';
import { useProducts } from './useProducts';

const { REQ_PENDING } = AppConstants;

const withProducts = (request: StoredRequest, products: RequestProducts | null) => ({
  ...request,
  items: getItems(request).map((item) => ({
    ...item,
    products: products?.productsMap?.[item.itemId] ?? item.products,
  })),
});

interface Found extends Requested<StoredRequest | null> {
  /** The tab that the request stands in by now. */
  tab: ReportTab;
}

interface Options {
  ask?: (id: number) => AppAction;
  /** It is of no use before its products are known. */
  needsProducts?: boolean;
}

/** A request as it stands now, with the products of its items. Until that is known, as the report lists it. */
export const useStoredRequest = (
  id: number,
  openedFrom: string,
  { ask = fetchInvRequestAction, needsProducts = false }: Options = {},
): Found => {
  const from = openedFrom as ReportTab;
  const listed = useAppState(({ InventoryReportState: { filteredInventoryRequestList: lists } }) =>
    lists[from]?.find(({ requestId }) => requestId === id),
  );
  const details = useRequest('InventoryReportState', 'requestDetails', () => ask(id), [id], {
    atFocus: true,
  });
  // A retry changes how far they are off.
  const products = useProducts(id, true, true);

  const running =
    from === REQ_PENDING && details.data && hasExtension(details.data) && details.data;
  const extension = useRequest(
    'InventoryReportState',
    'requestedExtension',
    running && (() => fetchExtensionAction(running)),
    [id],
  );
  const request = (running ? extension : details).data ?? listed;
  if (!request) return { ...(running ? extension : details), tab: from };
  if (needsProducts && !products.data) return { ...products, data: null, tab: from };
  return {
    ...details,
    data: withProducts(request, products.data),
    tab: request === listed ? from : (getTab(request) ?? from),
    isLoading: false,
    error: {},
  };
};

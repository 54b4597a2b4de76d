import { useRunOut } from '@/components/requests/useRunOut';
import { AppConstants } from '@/core/constants';
import type { AppAction } from '@/core/store';
import { useAppState } from '@/state/hooks';
import { type Requested, useRequest } from '@/state/useRequest';
import type { RequestProducts, StoredRequest } from '../records';
import { getEnds, getItems, getTab, hasExtension, type ReportTab } from '../rules';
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
  /** The tab of the report that the request belongs to now. */
  tab: ReportTab;
}

interface Options {
  ask?: (id: number) => AppAction;
  /** For what is sent again: waits for the products, too, and takes the items from the list. */
  needsProducts?: boolean;
}

/**
 * The current state of a request with its products. Until it is loaded, the version from the list.
 */
export const useStoredRequest = (
  id: number,
  openedFrom: string,
  { ask = fetchInvRequestAction, needsProducts = false }: Options = {},
): Found => {
  const from = openedFrom as ReportTab;
  const listed = useAppState(({ InventoryReportState: report }) =>
    [report.filteredInventoryRequestList, report.earlierInventoryRequestList]
      .flatMap((lists) => lists[from] ?? [])
      .find(({ requestId }) => requestId === id),
  );
  const details = useRequest('InventoryReportState', 'requestDetails', () => ask(id), [id], {
    atFocus: true,
  });
  useRunOut(getEnds(details.data ? [details.data] : []), details);
  // Loaded again on return, because a retry changes their status.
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
  const tab = request === listed ? from : (getTab(request) ?? from);
  // Only lists are sure to tell it.
  const retryFlag = tab === from && listed?.retryFlag;
  const items = listed && getItems(listed).length ? getItems(listed) : getItems(request);
  const whole: StoredRequest = needsProducts
    ? { ...listed, ...request, retryFlag: request.retryFlag || retryFlag, items }
    : { retryFlag, ...request };
  return {
    ...details,
    data: withProducts(whole, products.data),
    tab,
    isLoading: false,
    error: {},
  };
};

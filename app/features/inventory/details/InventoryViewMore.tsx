/*
 * Shows a stored request by its id, with the steps for its tab. Unlike the sheet for
 * notifications, it takes the tab from `found`, can start with one item open and doesn't ask for a
 * special way of closing.
 */
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { InventoryRequestSheet } from './InventoryRequestSheet';
import { RequestSteps } from './RequestSteps';
import { useStoredRequest } from './useStoredRequest';

/** A request that was opened from the report or the home. */
export const InventoryViewMore = () => {
  const { id = 0, selectedTab = '', productId } = useParams('InventoryViewMore');
  const found = useStoredRequest(id, selectedTab);
  return (
    <InventoryRequestSheet
      title={`${getText('requestId')} ${id}`}
      found={found}
      productId={productId}
    >
      {(request) => <RequestSteps request={request} tab={found.tab} />}
    </InventoryRequestSheet>
  );
};

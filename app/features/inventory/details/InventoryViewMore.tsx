import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { RequestSheet } from './RequestSheet';
import { RequestSteps } from './RequestSteps';
import { useStoredRequest } from './useStoredRequest';

/** A request that was opened from the report or the home. */
export const InventoryViewMore = () => {
  const { id = 0, selectedTab = '', productId } = useParams('InventoryViewMore');
  const found = useStoredRequest(id, selectedTab);
  return (
    <RequestSheet title={`${getText('requestId')} ${id}`} found={found} productId={productId}>
      {(request) => <RequestSteps request={request} tab={found.tab} />}
    </RequestSheet>
  );
};

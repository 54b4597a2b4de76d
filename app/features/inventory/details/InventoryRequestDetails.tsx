/*
 * Fetches one request by its id through `fetchInventoryByRequestId` and puts the steps for its
 * status below the details. The tab for these steps is worked out from the loaded request, not
 * taken from the route's `selectedTab`.
 */
import { AppConstants } from '@/core/constants';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { getTab } from '../rules';
import { fetchInventoryByRequestId } from '../state';
import { InventoryRequestSheet } from './InventoryRequestSheet';
import { RequestSteps } from './RequestSteps';
import { useStoredRequest } from './useStoredRequest';

/** The request of a notification. */
export const InventoryRequestDetails = () => {
  const { id = 0, selectedTab = '' } = useParams('InventoryRequestDetails');
  const found = useStoredRequest(id, selectedTab, { ask: fetchInventoryByRequestId });
  return (
    <InventoryRequestSheet title={getText('requestDetails')} found={found} closesToLast>
      {(request) => {
        // Nothing can be done with a request whose status the app doesn't know.
        const tab = getTab(request) ?? AppConstants.REQ_REJECT;
        // Rejected requests take this way too: null leaves the foot without buttons.
        return tab === AppConstants.REQ_REJECT ? null : (
          <RequestSteps request={request} tab={tab} />
        );
      }}
    </InventoryRequestSheet>
  );
};

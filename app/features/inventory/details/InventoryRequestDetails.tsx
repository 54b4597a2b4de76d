import { AppConstants } from '@/core/constants';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { fetchInventoryByRequestId } from '../state';
import { RequestSheet } from './RequestSheet';
import { RequestSteps } from './RequestSteps';
import { useStoredRequest } from './useStoredRequest';

/** The request of a notification. */
export const InventoryRequestDetails = () => {
  const { id = 0, selectedTab = '' } = useParams('InventoryRequestDetails');
  const found = useStoredRequest(id, selectedTab, { ask: fetchInventoryByRequestId });
  return (
    <RequestSheet title={getText('requestDetails')} found={found} closesToLast>
      {(request) =>
        found.tab === AppConstants.REQ_REJECT ? null : (
          <RequestSteps request={request} tab={found.tab} />
        )
      }
    </RequestSheet>
  );
};

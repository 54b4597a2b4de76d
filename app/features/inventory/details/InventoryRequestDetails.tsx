import { AppConstants } from '@/core/constants';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { fetchInventoryByRequestId } from '../state';
import { RequestSheet } from './RequestSheet';
import { RequestSteps } from './RequestSteps';
import { useStoredRequest } from './useStoredRequest';

const { DM, REQ_PENDING, REQ_REJECT } = AppConstants;

/** A request that a notification tells of. The server knows who may do what about it. */
export const InventoryRequestDetails = () => {
  const { id = 0, selectedTab = '', userType } = useParams('InventoryRequestDetails');
  const found = useStoredRequest(id, selectedTab, { ask: fetchInventoryByRequestId });
  return (
    <RequestSheet title={getText('requestDetails')} found={found} closesToLast>
      {(request) =>
        found.tab === REQ_REJECT ? null : (
          <RequestSteps
            request={request}
            tab={found.tab}
            canApprove
            canReject={userType === DM && selectedTab === REQ_PENDING}
            canResume
          />
        )
      }
    </RequestSheet>
  );
};

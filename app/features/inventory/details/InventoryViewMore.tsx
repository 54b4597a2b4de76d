import { AppConstants } from '@/core/constants';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useFields } from '@/state/hooks';
import { useMay } from '../useMay';
import { RequestSheet } from './RequestSheet';
import { RequestSteps } from './RequestSteps';
import { useStoredRequest } from './useStoredRequest';

/** A request of the report or of the home. */
export const InventoryViewMore = () => {
  const { id = 0, selectedTab = '', productId } = useParams('InventoryViewMore');
  const { userType } = useFields('homeState', 'userType');
  const mayResume = useMay('resume_inventory');
  const found = useStoredRequest(id, selectedTab);
  const decides = userType === AppConstants.DM;
  return (
    <RequestSheet title={`${getText('requestId')} ${id}`} found={found} productId={productId}>
      {(request) => (
        <RequestSteps
          request={request}
          tab={found.tab}
          canApprove={decides}
          canReject={decides}
          canResume={mayResume}
        />
      )}
    </RequestSheet>
  );
};

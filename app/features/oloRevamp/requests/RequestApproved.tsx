import { OutcomeSheet } from '@/components/sheets/OutcomeSheet';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { RequestSummary } from '../RequestSummary';
import { useEndDecision } from './useDecision';

export const RequestApproved = () => {
  const { data = {} } = useParams('OLO_REQUEST_APPROVED_SCREEN');
  const close = useEndDecision();
  return (
    <OutcomeSheet
      picture={Images.taskmanager.completionSuccess}
      title={getText('requestApproved')}
      text={getText('requestSentDesc')}
      testIDs={['approveIcon', 'reqApproveTitle', 'reqDescTitle']}
      onClose={close}
    >
      <RequestSummary reply={data} testID="reqApproveDetails" storeLabel="Store Id" />
    </OutcomeSheet>
  );
};

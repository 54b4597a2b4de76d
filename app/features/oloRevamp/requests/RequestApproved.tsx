import { Outcome } from '@/components/sheets/Outcome';
import { Sheet } from '@/components/sheets/Sheet';
import { isIOS } from '@/core/constants/shared';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { RequestSummary } from '../RequestSummary';
import { useEndDecision } from './useDecision';

export const RequestApproved = () => {
  const { data = {} } = useParams('OLO_REQUEST_APPROVED_SCREEN');
  const close = useEndDecision();
  return (
    <Sheet flexValue={isIOS ? 0.8 : 0.6} onClose={close}>
      <Outcome
        picture={Images.taskmanager.completionSuccess}
        title={getText('requestApproved')}
        text={getText('requestSentDesc')}
        testIDs={['approveIcon', 'reqApproveTitle', 'reqDescTitle']}
        onPress={close}
      >
        <RequestSummary reply={data} testID="reqApproveDetails" storeLabel="Store Id" />
      </Outcome>
    </Sheet>
  );
};

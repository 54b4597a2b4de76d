import { Outcome } from '@/components/sheets/Outcome';
import { Sheet } from '@/components/sheets/Sheet';
import { isIOS } from '@/core/constants/shared';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { RequestSummary } from '../RequestSummary';

export const OloStopReqSuccess = () => {
  const { data = {}, from, sourceScreen = NAVIGATION.HOME2 } = useParams('oloNewStopReqSuccess');
  const isModified = from === NAVIGATION.OLO_MODIFY_STOP_REQUEST;
  const close = () => navigate(sourceScreen);
  return (
    <Sheet flexValue={isIOS ? 0.9 : 0.6} onClose={close}>
      <Outcome
        picture={Images.taskmanager.completionSuccess}
        title={getText(isModified ? 'reqModified' : 'reqSubmitted')}
        text={getText(isModified ? 'modifyReqApprovalMsg' : 'closureReqApprovalMsg')}
        testIDs={['successIcon', 'successTitle', 'approvalText']}
        onPress={close}
      >
        <RequestSummary reply={data} testID="reqSuccessDetails" storeLabel="Store ID" />
      </Outcome>
    </Sheet>
  );
};

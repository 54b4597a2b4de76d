import { OutcomeSheet } from '@/components/sheets/OutcomeSheet';
import { NAVIGATION, returnTo, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { RequestSummary } from '../RequestSummary';

export const OloStopReqSuccess = () => {
  const {
    data = {},
    from,
    sourceScreen = NAVIGATION.HOME2,
    isWaiting = true,
  } = useParams('oloNewStopReqSuccess');
  const isModified = from === NAVIGATION.OLO_MODIFY_STOP_REQUEST;
  // A new request is at the top of its list.
  const close = () => returnTo(sourceScreen, isModified ? undefined : { openedAt: Date.now() });
  return (
    <OutcomeSheet
      picture={Images.taskmanager.completionSuccess}
      title={getText(isModified ? 'reqModified' : 'reqSubmitted')}
      text={isWaiting && getText(isModified ? 'modifyReqApprovalMsg' : 'closureReqApprovalMsg')}
      testIDs={['successIcon', 'successTitle', 'approvalText']}
      onClose={close}
    >
      <RequestSummary reply={data} testID="reqSuccessDetails" storeLabel={getText('StoreID')} />
    </OutcomeSheet>
  );
};

/*
 * Confirms an approval and sums up the approved request from the data that useDecision passes
 * along when it opens this sheet. If the parameter is undefined, the summary gets an empty object
 * instead; a null would not be replaced.
 */
import { OutcomeSheet } from '@/components/sheets/OutcomeSheet';
import { navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { RequestSummary } from '../RequestSummary';

export const RequestApproved = () => {
  const { data = {} } = useParams('OLO_REQUEST_APPROVED_SCREEN');
  return (
    <OutcomeSheet
      picture={Images.taskmanager.completionSuccess}
      title={getText('requestApproved')}
      text={getText('requestSentDesc')}
      testIDs={['approveIcon', 'reqApproveTitle', 'reqDescTitle']}
      onClose={navigateBack}
    >
      <RequestSummary
        reply={data}
        testID="reqApproveDetails"
        storeLabel={getText('storeIdLabel')}
      />
    </OutcomeSheet>
  );
};

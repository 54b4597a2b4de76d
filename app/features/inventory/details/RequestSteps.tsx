import { CardButtons } from '@/components/buttons/CardButtons';
import { DecisionButtons } from '@/components/requests/DecisionButtons';
import { AppConstants } from '@/core/constants';
import { navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import type { StoredRequest } from '../records';
import type { ReportTab } from '../report';
import { getSteps } from './steps';
import { useDecision } from './useDecision';

const { REQ_PENDING, REQ_APPROVED, REQ_FAILED, REQ_REJECT } = AppConstants;
const { REQ_COMPLETED, REQ_RESUME_INITIATED, REQ_RESUMED } = AppConstants;

interface Props {
  request: StoredRequest;
  tab: ReportTab;
  canApprove: boolean;
  canReject: boolean;
  canResume: boolean;
}

/** What can be done about a request at the foot of its sheet. */
export const RequestSteps = ({ request, tab, canApprove, canReject, canResume }: Props) => {
  const { onApprove, onReject, ...decision } = useDecision(request);
  const { resume, retry, resubmit } = getSteps(request, tab);
  const { inventoryRequestStatus: status, inventoryRequestActiveStatus: active } = request;

  if (tab === REQ_PENDING && (canApprove || canReject)) {
    return (
      <DecisionButtons
        {...decision}
        onApprove={canApprove ? onApprove : undefined}
        onReject={canReject ? onReject : undefined}
      />
    );
  }
  if (tab === REQ_APPROVED && canResume) {
    // All is on again, or will be.
    const isOver =
      status === REQ_COMPLETED || active === REQ_RESUME_INITIATED || active === REQ_RESUMED;
    return <CardButtons buttons={[{ ...resume, isDisable: isOver }]} />;
  }
  if (tab === REQ_FAILED && request.retryFlag) {
    const cancel = { testID: 'cancelRetry', text: getText('Cancel'), onPress: navigateBack };
    return <CardButtons buttons={[{ ...cancel, isOutLined: true }, retry]} />;
  }
  return tab === REQ_REJECT ? <CardButtons buttons={[resubmit]} /> : null;
};

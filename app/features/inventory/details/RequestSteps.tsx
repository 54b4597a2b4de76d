import { CardButtons } from '@/components/buttons/CardButtons';
import { DecisionButtons } from '@/components/requests/DecisionButtons';
import { AppConstants } from '@/core/constants';
import { navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useMay } from '@/state/home';
import type { StoredRequest } from '../records';
import type { ReportTab } from '../report';
import { getSteps } from './steps';
import { useDecides, useDecision } from './useDecision';

const { REQ_PENDING, REQ_APPROVED, REQ_FAILED, REQ_REJECT } = AppConstants;
const { REQ_COMPLETED, REQ_RESUME_INITIATED, REQ_RESUMED } = AppConstants;

interface Props {
  request: StoredRequest;
  tab: ReportTab;
}

/** The buttons at the bottom of a request's sheet. */
export const RequestSteps = ({ request, tab }: Props) => {
  const decision = useDecision(request);
  const decides = useDecides();
  const mayStop = useMay('stop_inventory');
  const mayResume = useMay('resume_inventory');
  const { resume, retry, resubmit } = getSteps(request, tab);
  const { inventoryRequestStatus: status, inventoryRequestActiveStatus: active } = request;

  if (tab === REQ_PENDING) return decides ? <DecisionButtons {...decision} /> : null;
  if (tab === REQ_APPROVED && mayResume) {
    // Everything has been resumed or will be.
    const isOver =
      status === REQ_COMPLETED || active === REQ_RESUME_INITIATED || active === REQ_RESUMED;
    return <CardButtons buttons={[{ ...resume, isDisable: isOver }]} />;
  }
  if (tab === REQ_FAILED && request.retryFlag) {
    const cancel = { testID: 'cancelRetry', text: getText('Cancel'), onPress: navigateBack };
    return <CardButtons buttons={[{ ...cancel, isOutLined: true }, retry]} />;
  }
  return tab === REQ_REJECT && mayStop ? <CardButtons buttons={[resubmit]} /> : null;
};

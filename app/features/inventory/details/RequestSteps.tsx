/*
 * Picks the buttons for one request from the tab it is shown in, the employee's rights and the
 * request's own flags. getSteps prepares the buttons and useDecision the approval; the branches
 * then return the first match, or null if nothing may be done.
 */
import { CardButtons } from '@/components/buttons/CardButtons';
import { DecisionButtons } from '@/components/requests/DecisionButtons';
import { AppConstants } from '@/core/constants';
import { navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useMay } from '@/state/employee';
import type { StoredRequest } from '../records';
import { isOver, type ReportTab } from '../rules';
import { getSteps } from './steps';
import { useDecides, useDecision } from './useDecision';

const { REQ_PENDING, REQ_APPROVED, REQ_FAILED, REQ_REJECT } = AppConstants;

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

  if (tab === REQ_PENDING) return decides ? <DecisionButtons {...decision} /> : null;
  if (tab === REQ_APPROVED && mayResume) {
    // A request that is over keeps its resume button, but disabled.
    return <CardButtons buttons={[{ ...resume, isDisable: isOver(request) }]} />;
  }
  // Without retryFlag a failed request falls through to the last return and gets no buttons.
  if (tab === REQ_FAILED && request.retryFlag) {
    const cancel = { testID: 'cancelRetry', text: getText('Cancel'), onPress: navigateBack };
    return <CardButtons buttons={[{ ...cancel, isOutLined: true }, retry]} />;
  }
  return tab === REQ_REJECT && mayStop ? <CardButtons buttons={[resubmit]} /> : null;
};

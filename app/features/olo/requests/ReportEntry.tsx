/*
 * Adds buttons to a request card by status and user type. A pending request gives `DM` users the
 * decision and others a way to call the approver; an approved one gets the buttons for running
 * requests, and other statuses get none.
 */
import { memo } from 'react';
import { CallApprover } from '@/components/requests/CallApprover';
import { DecisionButtons } from '@/components/requests/DecisionButtons';
import { AppConstants } from '@/core/constants';
import { useFields } from '@/state/hooks';
import type { OloRequest } from '../records';
import { OloRequestCard } from './OloRequestCard';
import { RunningButtons } from './RunningButtons';
import { useDecision } from './useDecision';

const { DM, REQ_PENDING, REQ_APPROVED } = AppConstants;

interface Props {
  request: OloRequest;
}

/**
 * A component of its own, so that `useDecision` runs only for entries that offer a decision;
 * ReportEntry couldn't call a hook conditionally.
 */
const Decision = ({ request }: Props) => <DecisionButtons {...useDecision()(request)} />;

/** A request in the list with its buttons. */
export const ReportEntry = memo(({ request }: Props) => {
  const { userType } = useFields('homeState', 'userType');
  const { requestId, requestStatus, approverDetails } = request;
  const decide = () =>
    userType === DM ? (
      <Decision request={request} />
    ) : (
      <CallApprover name={approverDetails?.name} mobile={approverDetails?.mobile} />
    );
  return (
    <OloRequestCard request={request}>
      {requestStatus === REQ_PENDING ? decide() : null}
      {requestStatus === REQ_APPROVED ? <RunningButtons requestId={requestId} /> : null}
    </OloRequestCard>
  );
});

import { memo } from 'react';
import { DecisionButtons } from '@/components/requests/DecisionButtons';
import { AppConstants } from '@/core/constants';
import { ACCESS_LEVELS } from '@/core/constants/shared';
import { useFields } from '@/state/hooks';
import type { OloRequest } from '../records';
import { CallApprover } from './CallApprover';
import { OloRequestCard } from './OloRequestCard';
import { RunningButtons } from './RunningButtons';
import { useDecision } from './useDecision';

const { DM, REQ_PENDING, REQ_APPROVED } = AppConstants;

interface Props {
  request: OloRequest;
  tab: string;
}

const Decision = ({ request }: Pick<Props, 'request'>) => {
  const { accessLevel } = useFields('homeState', 'accessLevel');
  const { onApprove, ...decision } = useDecision()(request);
  const mayApprove = accessLevel.oloAccess?.approve_olo !== ACCESS_LEVELS.ACCESS_NONE;
  return <DecisionButtons {...decision} onApprove={mayApprove ? onApprove : undefined} />;
};

/** A request of the report, with what the viewer may do about it. */
export const ReportEntry = memo(({ request, tab }: Props) => {
  const { userType } = useFields('homeState', 'userType');
  const renderSteps = () => {
    if (tab === REQ_PENDING) {
      return userType === DM ? (
        <Decision request={request} />
      ) : (
        <CallApprover approver={request.approverDetails} />
      );
    }
    const isRunning = tab === REQ_APPROVED && request.requestStatus === REQ_APPROVED;
    return isRunning ? <RunningButtons requestId={request.requestId} /> : null;
  };
  return (
    <OloRequestCard request={request} tab={tab}>
      {renderSteps()}
    </OloRequestCard>
  );
});

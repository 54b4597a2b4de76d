import { useState } from 'react';
import { useWrite } from '@/components/useWrite';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getOLORequestApproved, getOLORequestReject } from '../state';

interface Decision {
  kind: 'approve' | 'reject';
  requestId: string;
}

/** Approves and rejects requests for a screen; the outcome opens as a sheet over it. */
export const useDecision = () => {
  const [send, isSending] = useWrite();
  const [decision, setDecision] = useState<Decision>();

  /** What the buttons of a request do; until a decision has its answer there is no other. */
  return (requestId: string) => ({
    running: isSending && decision?.requestId === requestId ? decision.kind : undefined,
    disabled: isSending || !requestId,
    onApprove: () => {
      setDecision({ kind: 'approve', requestId });
      send(getOLORequestApproved(requestId), (data) =>
        navigate(NAVIGATION.OLO_REQUEST_APPROVED_SCREEN, { data }),
      );
    },
    onReject: () => {
      setDecision({ kind: 'reject', requestId });
      send(getOLORequestReject(requestId), () => navigate(NAVIGATION.OLO_REJECT_SCREEN));
    },
  });
};

import { useState } from 'react';

interface Ways {
  /** A decision of this screen waits for its answer. */
  isSending: boolean;
  approve: (requestId: string) => void;
  reject: (requestId: string) => void;
}

/**
 * What the buttons of each request do, by its id. Until a decision has its answer there is no other,
 * and only the request that it is about shows it running.
 */
export const useDecisions = ({ isSending, ...ways }: Ways) => {
  const [decision, setDecision] = useState<{ kind: 'approve' | 'reject'; requestId: string }>();
  return (requestId: string) => {
    const decide = (kind: 'approve' | 'reject') => () => {
      setDecision({ kind, requestId });
      ways[kind](requestId);
    };
    return {
      running: isSending && decision?.requestId === requestId ? decision.kind : undefined,
      disabled: isSending || !requestId,
      onApprove: decide('approve'),
      onReject: decide('reject'),
    };
  };
};

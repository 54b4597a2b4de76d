import { useState } from 'react';

type Kind = 'approve' | 'reject';

type Decide = (requestId: string) => void;

interface Ways {
  /** Unset if the employee may not do this. */
  approve?: Decide;
  reject: Decide;
  /** The ids of the requests whose decisions are being sent. */
  running: readonly string[];
}

/**
 * The actions for the buttons of each request. Decisions on several requests can be sent at the
 * same time.
 */
export const useDecisions = ({ running, ...ways }: Ways) => {
  const [kinds, setKinds] = useState<Record<string, Kind>>({});
  return (requestId: string) => {
    const decide = (kind: Kind) => {
      const send = ways[kind];
      if (!send) return undefined;
      return () => {
        setKinds((known) => ({ ...known, [requestId]: kind }));
        send(requestId);
      };
    };
    return {
      running: running.includes(requestId) ? kinds[requestId] : undefined,
      disabled: !requestId,
      onApprove: decide('approve'),
      onReject: decide('reject'),
    };
  };
};

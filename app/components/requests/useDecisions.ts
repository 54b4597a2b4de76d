import { useState } from 'react';

type Kind = 'approve' | 'reject';

interface Ways extends Record<Kind, (requestId: string) => void> {
  /** The requests whose decisions wait for their answers. */
  running: readonly string[];
}

/** What the buttons of each request do, by its id. No request's decision waits for another's. */
export const useDecisions = ({ running, ...ways }: Ways) => {
  const [kinds, setKinds] = useState<Record<string, Kind>>({});
  return (requestId: string) => {
    const decide = (kind: Kind) => () => {
      setKinds((known) => ({ ...known, [requestId]: kind }));
      ways[kind](requestId);
    };
    return {
      running: running.includes(requestId) ? kinds[requestId] : undefined,
      disabled: !requestId,
      onApprove: decide('approve'),
      onReject: decide('reject'),
    };
  };
};

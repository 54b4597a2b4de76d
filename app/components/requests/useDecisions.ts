import { useState } from 'react';

type Kind = 'approve' | 'reject';

type Decide = (requestId: string) => void;

interface Ways {
  /** Missing where that isn't the viewer's to do. */
  approve?: Decide;
  reject: Decide;
  /** The requests whose decisions wait for their answers. */
  running: readonly string[];
}

/** What the buttons of each request do, by its id. No request's decision waits for another's. */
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

import { useCallback, useRef, useState } from 'react';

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
 * same time. The returned function changes only with what the buttons show.
 */
export const useDecisions = ({ running, ...ways }: Ways) => {
  const [kinds, setKinds] = useState<Record<string, Kind>>({});
  const latest = useRef(ways);
  latest.current = ways;
  const mayApprove = ways.approve !== undefined;
  return useCallback(
    (requestId: string) => {
      const decide = (kind: Kind) => () => {
        setKinds((known) => ({ ...known, [requestId]: kind }));
        latest.current[kind]?.(requestId);
      };
      return {
        running: running.includes(requestId) ? kinds[requestId] : undefined,
        disabled: !requestId,
        onApprove: mayApprove ? decide('approve') : undefined,
        onReject: decide('reject'),
      };
    },
    [running, kinds, mayApprove],
  );
};

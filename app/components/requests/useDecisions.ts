import { useCallback, useRef, useState } from 'react';

type Kind = 'approve' | 'reject';

/** `seen` is the request as the screen shows it. */
type Decide<Request> = (requestId: string, seen: Request) => void;

interface Ways<Request> {
  /** Unset if the employee may not do this. */
  approve?: Decide<Request>;
  reject: Decide<Request>;
  /** The ids of the requests whose decisions are being sent. */
  running: readonly string[];
}

/**
 * The actions for the buttons of each request. Decisions on several requests can be sent at the
 * same time. The returned function changes only with what the buttons show.
 */
export const useDecisions = <Request>({ running, ...ways }: Ways<Request>) => {
  const [kinds, setKinds] = useState<Record<string, Kind>>({});
  const latest = useRef(ways);
  latest.current = ways;
  const mayApprove = ways.approve !== undefined;
  return useCallback(
    (requestId: string, seen: Request) => {
      const decide = (kind: Kind) => () => {
        setKinds((known) => ({ ...known, [requestId]: kind }));
        latest.current[kind]?.(requestId, seen);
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

/*
 * Supplies the two writes that decide on a request and opens the matching result sheet after each.
 */
import { useDecisions } from '@/components/requests/useDecisions';
import { useWrites } from '@/components/useWrite';
import { NAVIGATION, navigate } from '@/core/navigation';
import { useMay } from '@/state/employee';
import { getOLORequestApproved, getOLORequestReject, type SeenRequest } from '../state';

/** Approves and rejects requests. A sheet shows the result. */
export const useDecision = () => {
  // Without this right approve is undefined, while reject is still supplied, so such users can
  // only reject. The approval passes its answer on to the sheet; the rejection passes nothing.
  const mayApprove = useMay('approve_olo');
  const [send, running] = useWrites();
  return useDecisions<SeenRequest>({
    running,
    approve: mayApprove
      ? (requestId, seen) =>
          send(requestId, getOLORequestApproved(requestId, seen), (data) =>
            navigate(NAVIGATION.OLO_REQUEST_APPROVED_SCREEN, { data }),
          )
      : undefined,
    reject: (requestId, seen) =>
      send(requestId, getOLORequestReject(requestId, seen), () =>
        navigate(NAVIGATION.OLO_REJECT_SCREEN),
      ),
  });
};

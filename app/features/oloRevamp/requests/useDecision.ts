import { useDecisions } from '@/components/requests/useDecisions';
import { useWrite } from '@/components/useWrite';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getOLORequestApproved, getOLORequestReject } from '../state';

/** Approves and rejects requests for a screen; the outcome opens as a sheet over it. */
export const useDecision = () => {
  const [send, isSending] = useWrite();
  return useDecisions({
    isSending,
    approve: (requestId) =>
      send(getOLORequestApproved(requestId), (data) =>
        navigate(NAVIGATION.OLO_REQUEST_APPROVED_SCREEN, { data }),
      ),
    reject: (requestId) =>
      send(getOLORequestReject(requestId), () => navigate(NAVIGATION.OLO_REJECT_SCREEN)),
  });
};

import { useState } from 'react';
import { useWrite } from '@/components/useWrite';
import { NAVIGATION, navigate, navigateBack } from '@/core/navigation';
import type { ServerError } from '@/network/apiClient';
import { useAppState, useDispatch } from '@/state/hooks';
import { getOLORequestApproved, getOLORequestReject, resetOloRevamp } from '../state';

/** Approves and rejects requests for a screen; the outcome opens as a sheet over it. */
export const useDecision = (onRefused?: (error: ServerError) => void) => {
  const olo = useAppState((state) => state.oloRevampState);
  const [requestId, setRequestId] = useState('');
  const sendApproval = useWrite(
    olo.oloRequestApprovedData,
    olo.oloRequestApprovedError,
    (data) => navigate(NAVIGATION.OLO_REQUEST_APPROVED_SCREEN, { data }),
    onRefused,
  );
  const sendRejection = useWrite(
    olo.oloRequestRejectData,
    olo.oloRequestRejectError,
    () => navigate(NAVIGATION.OLO_REJECT_SCREEN),
    onRefused,
  );
  const kind =
    (olo.oloRequestApprovedLoader && 'approve') || (olo.oloRequestRejectLoader && 'reject');

  return {
    /** The decision that waits for its answer: until then there is no other. */
    running: kind ? { kind, requestId } : undefined,
    approve: (id: string) => {
      setRequestId(id);
      sendApproval(getOLORequestApproved(id));
    },
    reject: (id: string) => {
      setRequestId(id);
      sendRejection(getOLORequestReject(id));
    },
  };
};

/** Closes the sheet of an outcome; the screen below reads anew what the decision has changed. */
export const useEndDecision = () => {
  const dispatch = useDispatch();
  return () => {
    dispatch(resetOloRevamp());
    navigateBack();
  };
};

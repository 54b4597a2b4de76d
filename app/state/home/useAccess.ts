import { useCallback, useEffect, useState } from 'react';
import { isEmpty } from '@/core/utils';
import { useAppState, useDispatch } from '@/state/hooks';
import { useOnReturn } from '@/state/useOnReturn';
import { fetchInventoryAccessDetailsByRole, fetchOLOAccessDetailsByRole } from './homeState';

const LOOK_UPS = {
  accessLevel: fetchOLOAccessDetailsByRole,
  inventoryAccessLevel: fetchInventoryAccessDetailsByRole,
};
const PAUSE = 5000;

export interface Access {
  /** Until the answer or a failure has come. */
  isLoading: boolean;
  hasFailed: boolean;
  /** Retries at once. */
  look: () => void;
}

/**
 * Asks for the employee's access levels until they are known. Retries after a failure: without them a
 * request would name no approver.
 */
export const useAccess = (field: keyof typeof LOOK_UPS): Access => {
  const dispatch = useDispatch();
  const isHeld = useAppState(({ homeState }) => !isEmpty(homeState[field]));
  const [isAnswered, setAnswered] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  const [ended, setEnded] = useState(0);
  const isKnown = isHeld || isAnswered;

  const ask = useCallback(
    () =>
      dispatch({
        ...LOOK_UPS[field](),
        onDone: () => setAnswered(true),
        onRefused: () => setFailed(true),
        onEnd: () => setEnded((count) => count + 1),
      }),
    [field, dispatch],
  );
  useEffect(() => {
    if (isKnown) return;
    const timer = setTimeout(ask, ended && PAUSE);
    return () => clearTimeout(timer);
  }, [isKnown, ended, ask]);

  // The server may have refused the request because the rights were used up on another phone.
  useOnReturn(
    useCallback(() => void dispatch({ ...LOOK_UPS[field](), isSilent: true }), [field, dispatch]),
  );

  const look = () => {
    setFailed(false);
    ask();
  };
  return { isLoading: !isKnown && !hasFailed, hasFailed: !isKnown && hasFailed, look };
};

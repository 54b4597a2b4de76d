import { useEffect, useState } from 'react';
import { isEmpty } from '@/core/utils';
import { useAppState, useDispatch } from '@/state/hooks';
import { fetchInventoryAccessDetailsByRole, fetchOLOAccessDetailsByRole } from './homeState';

const LOOK_UPS = {
  accessLevel: fetchOLOAccessDetailsByRole,
  inventoryAccessLevel: fetchInventoryAccessDetailsByRole,
};
const PAUSE = 5000;

/**
 * True once the employee's access levels are known. Retries after a failure: without them a request
 * would name no approver.
 */
export const useAccess = (field: keyof typeof LOOK_UPS): boolean => {
  const dispatch = useDispatch();
  const isHeld = useAppState(({ homeState }) => !isEmpty(homeState[field]));
  const [isAnswered, setAnswered] = useState(false);
  const isKnown = isHeld || isAnswered;
  useEffect(() => {
    if (isKnown) return;
    const ask = () => dispatch({ ...LOOK_UPS[field](), onDone: () => setAnswered(true) });
    ask();
    const timer = setInterval(ask, PAUSE);
    return () => clearInterval(timer);
  }, [isKnown, field, dispatch]);
  return isKnown;
};

import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import type { AppState } from '@/core/store';
import { isEmpty } from '@/core/utils';
import { useAppState, useDispatch } from '@/state/hooks';
import { fetchInventoryAccessDetailsByRole, fetchOLOAccessDetailsByRole } from './actions';
import { isCounted, type Right } from './rights';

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
  /** False if the free requests may have been used up since they were counted. */
  isSure: (right: Right) => boolean;
}

/**
 * Asks for the employee's access levels until they are known. Retries after a failure: without them a
 * request would name no approver.
 */
export const useAccess = (field: keyof typeof LOOK_UPS): Access => {
  const dispatch = useDispatch();
  const { getState } = useStore<AppState>();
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

  // The held ones may have been used up since, by another form or on another phone.
  useFocusEffect(
    useCallback(() => {
      if (isEmpty(getState().homeState[field])) return;
      dispatch({ ...LOOK_UPS[field](), isSilent: true, onDone: () => setAnswered(true) });
    }, [field, dispatch, getState]),
  );

  const look = () => {
    setFailed(false);
    ask();
  };
  return {
    isLoading: !isKnown && !hasFailed,
    hasFailed: !isKnown && hasFailed,
    look,
    isSure: (right) => isAnswered || !isCounted(right),
  };
};

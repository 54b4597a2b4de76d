import { useEffect, useRef } from 'react';
import { showError } from '@/components/messages/showError';
import type { useWrite } from '@/components/useWrite';
import { navigateHome } from '@/core/navigation';
import { getStore } from '@/core/store';
import type { ServerError } from '@/network/apiClient';
import { useIsSending } from '@/state/drafts';
import { useAppState, useDispatch } from '@/state/hooks';
import type { Visit, VisitedStore } from '../records';
import { findBegun, lookForVisit, openBegun, renewVisit, startStoreVisit } from '../state';
import { getStartBody } from '../visitBody';
import { readVisit } from './visitForm';

export type OnRefused = (refusal: ServerError) => void;

interface Opened {
  /** The open visit; without an id until the server has started it. */
  visit: Visit;
  openedAt: number;
  send: ReturnType<typeof useWrite>[0];
}

/**
 * Starts the visit when its form opens. Offline it starts with the first save: `onceBegun` starts it
 * if necessary, then calls the next step.
 */
export const useStart = (given: VisitedStore, { visit, openedAt, send }: Opened) => {
  const dispatch = useDispatch();
  const isConnected = useAppState((state) => state.connectivityReducer.isConnected);
  const begun = openBegun();
  // Notes can be typed meanwhile.
  const isStarting = useIsSending(begun) && !visit.visitId;

  const begin = () => {
    const { userCoordinate: position } = getStore().getState().storeBeatState;
    begun.set('visit', { ...given, begunAt: openedAt, position });
  };

  const start = (then?: () => void, onRefused: OnRefused = showError) => {
    /**
     * After a refusal, check the status: an earlier attempt whose answer was lost may have started
     * the visit.
     */
    const makeSure = (refusal: ServerError) => {
      const check = () => {
        const { visitId, storeId } = readVisit();
        if (visitId && storeId === given.storeId) return then?.();
        onRefused(refusal);
        // The open visit is in another store and has its own notes.
        if (visitId) navigateHome();
      };
      send(lookForVisit(), check, () => onRefused(refusal));
    };
    const onDone = () => (readVisit().visitId ? then?.() : makeSure({}));
    const ask = () => {
      begin();
      send(startStoreVisit(getStartBody(given, openedAt), begun.id), onDone, makeSure);
    };
    const goOn = () => (readVisit().visitId ? then?.() : ask());
    // An earlier attempt may have arrived.
    if (findBegun()) send(lookForVisit(), goOn, onRefused);
    else ask();
  };

  const hasBegun = useRef(false);
  useEffect(() => {
    if (hasBegun.current || !given.storeId || isStarting) return;
    hasBegun.current = true;
    if (visit.visitId) return;
    // Offline the visit starts with the first save.
    if (isConnected) start();
    else begin();
  });

  // Another phone may have gone on with the visit.
  const returns = useAppState((state) => state.refreshState.returns);
  useEffect(() => {
    if (visit.visitId) dispatch(renewVisit(visit.visitId));
  }, [dispatch, visit.visitId, returns]);

  /** The server accepts no changes before the visit is started. */
  const onceBegun = (step: () => void, onRefused?: OnRefused) =>
    visit.visitId ? step() : start(step, onRefused);

  return { isStarting, onceBegun };
};

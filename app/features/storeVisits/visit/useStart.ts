import { useEffect, useRef } from 'react';
import { showError } from '@/components/messages/showError';
import type { useWrite } from '@/components/useWrite';
import { navigateHome } from '@/core/navigation';
import type { ServerError } from '@/network/apiClient';
import { useIsSending } from '@/state/drafts';
import { useAppState, useDispatch } from '@/state/hooks';
import { openStartForm } from '../doors';
import type { Visit, VisitedStore } from '../records';
import { lookForVisit, renewVisit, setBegunOffline, startStoreVisit } from '../state';
import { getStartBody } from '../visitBody';
import { findBegunOffline, readVisit, type VisitDraft } from './visitForm';

export type OnRefused = (refusal: ServerError) => void;

interface Opened {
  /** The open visit; without an id until the server has started it. */
  visit: Visit;
  draft: VisitDraft;
  openedAt: number;
  send: ReturnType<typeof useWrite>[0];
}

/**
 * Starts the visit when its form opens. Offline it starts with the first save: `onceBegun` starts it
 * if necessary, then calls the next step.
 */
export const useStart = (given: VisitedStore, { visit, draft, openedAt, send }: Opened) => {
  const dispatch = useDispatch();
  const isConnected = useAppState((state) => state.connectivityReducer.isConnected);
  const startForm = openStartForm(given);
  // Notes can be typed meanwhile.
  const isStarting = useIsSending(startForm) && !visit.visitId;

  /** The visit goes on here, and the server learns of it later. */
  const keepBegun = () => {
    draft.set('begunAt', openedAt);
    dispatch(setBegunOffline(given));
  };

  /** An earlier attempt may have arrived. */
  const mayHaveStarted = useRef(findBegunOffline(given) !== undefined);
  const start = (then?: () => void, onRefused: OnRefused = showError) => {
    /**
     * After a refusal, check the status: an earlier attempt whose answer was lost may have started
     * the visit.
     */
    const makeSure = (refusal: ServerError) => {
      const check = () => {
        const { visitId, storeId } = readVisit();
        if (visitId && storeId === given.storeId) return then?.();
        mayHaveStarted.current = false;
        onRefused(refusal);
        // The open visit is in another store and has its own notes.
        if (visitId) navigateHome();
      };
      send(lookForVisit(), check, () => {
        keepBegun();
        onRefused(refusal);
      });
    };
    const onDone = () => (readVisit().visitId ? then?.() : makeSure({}));
    const ask = () =>
      send(startStoreVisit(getStartBody(given, openedAt), startForm.id), onDone, makeSure);
    const goOn = () => (readVisit().visitId ? then?.() : ask());
    if (mayHaveStarted.current) send(lookForVisit(), goOn, onRefused);
    else ask();
    mayHaveStarted.current = true;
  };

  const hasBegun = useRef(false);
  useEffect(() => {
    if (hasBegun.current || !given.storeId || isStarting) return;
    hasBegun.current = true;
    if (visit.visitId) return;
    // Offline the visit starts with the first save.
    if (isConnected) start();
    else keepBegun();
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

import { useEffect, useLayoutEffect, useMemo } from 'react';
import { useForm } from '@/components/useForm';
import { isTyped, useField } from '@/state/drafts';
import { useAppState, useDispatch, useFields } from '@/state/hooks';
import type { VisitedStore } from '../records';
import { getOpenVisit, setCreated, setOpenVisit, setSelectedStore } from '../state';
import {
  getFormName,
  openEarlyForm,
  openVisitForm,
  takeNewPhotos,
  toForm,
  type VisitDraft,
} from './visitForm';

/**
 * Stores created tasks and tickets in the draft, too, because another employee's sign-in clears the
 * state.
 */
const useCreated = (draft: VisitDraft) => {
  const dispatch = useDispatch();
  const [kept, keep] = useField(draft, 'created');
  const created = useFields('storeBeatState', 'storeVisitTaskData', 'storeVisitTicketData');
  useEffect(() => {
    if (created.storeVisitTaskData.length || created.storeVisitTicketData.length) keep(created);
    else if (kept) dispatch(setCreated(kept));
  });
};

/**
 * The open visit with its draft. Notes that were typed before the phone knew the visit, and photos
 * from other phones, are added to the draft.
 */
export const useVisitDraft = (given: VisitedStore) => {
  const dispatch = useDispatch();
  const visit = getOpenVisit(useFields('storeBeatState', 'onGoingStatusData', 'startVisitData'));
  // A visit that is open in another store continues there.
  const store = visit.storeId
    ? { storeId: visit.storeId, address: visit.storeAddress ?? visit.address }
    : given;
  const draft = useForm(
    getFormName(visit, given),
    useMemo(() => toForm(visit), [visit]),
    true,
  );
  useCreated(draft);

  const [photos] = useField(draft, 'attachments');
  useEffect(() => takeNewPhotos(draft, photos), [draft, photos]);

  // The notes may have been started before the phone knew the visit.
  const isEarly = useAppState(
    (state) => visit.visitId !== undefined && isTyped(state, openEarlyForm(store)),
  );
  useLayoutEffect(() => {
    if (isEarly) openVisitForm(given);
  }, [isEarly, given]);

  useEffect(() => {
    if (visit.visitId) dispatch(setOpenVisit(visit));
  }, [dispatch, visit]);

  useEffect(() => {
    dispatch(setSelectedStore(store.storeId));
  }, [dispatch, store.storeId]);

  return { visit, store, draft };
};

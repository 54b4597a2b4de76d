import { useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { checkUploaded } from '@/components/files/Attachments';
import { showError } from '@/components/messages/showError';
import { ShowToastMessage } from '@/components/messages/toast';
import { useArrival, useForm } from '@/components/useForm';
import { useWrite } from '@/components/useWrite';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import type { ServerError } from '@/network/apiClient';
import { isTyped, useField, useIsSending } from '@/state/drafts';
import { forgetWrite } from '@/state/formActions';
import { useAppState, useDispatch, useFields } from '@/state/hooks';
import { saveNow } from '@/state/persistence';
import { openStartForm } from '../doors';
import type { VisitedStore } from '../records';
import {
  getOpenVisit,
  lookForVisit,
  saveStoreVisit,
  setCreated,
  setOpenVisit,
  setSelectedStore,
  startStoreVisit,
} from '../state';
import { getStartBody, onEndVisitHandling, onSaveHandling } from '../visitBody';
import {
  getFormName,
  openEarlyForm,
  openVisitForm,
  readVisit,
  toForm,
  type VisitDraft,
} from './visitForm';

const LEAST_CHARACTERS = 50;

type OnRefused = (refusal: ServerError) => void;

const goHome = () => navigate(NAVIGATION.HOME2);

/** Tasks and tickets wait with the notes: whoever uses the phone meanwhile takes none of them away. */
const useCreated = (draft: VisitDraft) => {
  const dispatch = useDispatch();
  const [kept, keep] = useField(draft, 'created');
  const created = useFields('storeBeatState', 'storeVisitTaskData', 'storeVisitTicketData');
  useEffect(() => {
    if (created.storeVisitTaskData.length || created.storeVisitTicketData.length) keep(created);
    else if (kept) dispatch(setCreated(kept));
  });
};

/** The visit that is going on in a store, or is to begin there: its form, and how it goes on. */
export const useVisit = (given: VisitedStore) => {
  const dispatch = useDispatch();
  const [send, isSendingFromHere] = useWrite();
  const [openedAt] = useState(Date.now);
  const isConnected = useAppState((state) => state.connectivityReducer.isConnected);
  const known = useFields('storeBeatState', 'onGoingStatusData', 'startVisitData');
  const visit = getOpenVisit(known);
  // One that is open elsewhere goes on there.
  const store = visit.storeId
    ? { storeId: visit.storeId, address: visit.storeAddress ?? visit.address }
    : given;
  const draft = useForm(
    getFormName(visit, given),
    useMemo(() => toForm(visit), [visit]),
    true,
  );
  const startForm = openStartForm(given);
  // Notes are taken also while nobody knows whether the visit has begun.
  useArrival(visit.visitId ? undefined : startForm.id);
  const isStartUnanswered = useIsSending(startForm);
  const isStarting = isStartUnanswered && !visit.visitId;
  // Whoever has left while something was sent finds it here.
  const isBusy = [useIsSending(draft), isStarting, isSendingFromHere].includes(true);
  const isDoubtful = useAppState(({ draftState: { doubtful } }) =>
    [draft, startForm].some(({ id }) => doubtful[id]),
  );

  useCreated(draft);

  // The phone may learn of a visit long after its notes were begun.
  const isEarly = useAppState(
    (state) => visit.visitId !== undefined && isTyped(state, openEarlyForm(store)),
  );
  useLayoutEffect(() => {
    if (isEarly) openVisitForm(given);
  }, [isEarly, given]);

  const start = (then?: () => void, onRefused: OnRefused = showError) => {
    /** It may be open all the same: the answer to an earlier try may have got lost. */
    const makeSure = (refusal: ServerError) => {
      const check = () => {
        const { visitId, storeId } = readVisit();
        if (visitId && storeId === given.storeId) return then?.();
        onRefused(refusal);
        // One that is open in another store has its own notes.
        if (visitId) goHome();
      };
      send(lookForVisit(), check, () => onRefused(refusal));
    };
    const onDone = () => (readVisit().visitId ? then?.() : makeSure({}));
    send(startStoreVisit(getStartBody(given, openedAt), startForm.id), onDone, makeSure);
  };

  const hasBegun = useRef(false);
  useEffect(() => {
    if (hasBegun.current || !given.storeId || isStarting) return;
    hasBegun.current = true;
    // Without a connection it begins with the first save.
    if (!visit.visitId && isConnected) start();
  });

  useEffect(() => {
    if (visit.visitId) dispatch(setOpenVisit(visit));
  }, [dispatch, visit]);

  // The home may hear of the visit before its start's own answer is found.
  useEffect(() => {
    if (visit.visitId && isStartUnanswered) dispatch(forgetWrite(startForm.id));
  }, [dispatch, visit.visitId, isStartUnanswered, startForm.id]);

  useEffect(() => {
    dispatch(setSelectedStore(store.storeId));
  }, [dispatch, store.storeId]);

  // It was ended or given up while somebody looked at it again.
  const navigation = useNavigation();
  const wasOpen = useRef(false);
  useEffect(() => {
    if (visit.visitId) wasOpen.current = true;
    else if (wasOpen.current && navigation.isFocused()) goHome();
  }, [visit.visitId, navigation]);

  /** The server takes nothing of a visit that it has not begun. */
  const onceBegun = (step: () => void, onRefused?: OnRefused) =>
    visit.visitId ? step() : start(step, onRefused);

  const saveElse = (onRefused?: OnRefused) => {
    Keyboard.dismiss();
    if (!isConnected) {
      saveNow().then(
        () => ShowToastMessage(getText('visitKept')),
        () => ShowToastMessage(getText('notSaved')),
      );
      return;
    }
    onceBegun(() => {
      const form = openVisitForm(given);
      const saved = form.read();
      const uploaded = saved.attachments.filter(({ url }) => url);
      const body = onSaveHandling(given, { ...saved, attachments: uploaded }, openedAt);
      // Photos that the server lacks wait in the draft: that must not end with the save.
      const isWhole = uploaded.length === saved.attachments.length;
      // What was typed since a save that has not arrived matters more than that one.
      dispatch(forgetWrite(form.id));
      send(saveStoreVisit(body, isWhole ? form.id : undefined), goHome, onRefused);
    }, onRefused);
  };
  const save = () => saveElse();

  /** Nobody is held here by a network or a server that fails: what was typed stays on the phone. */
  const close = () => {
    const leave: OnRefused = (refusal) => {
      showError(refusal);
      goHome();
    };
    // Offline that says where the notes are.
    if (!isBusy || !isConnected) saveElse(leave);
    if (isBusy || !isConnected) goHome();
  };

  const abandon = () =>
    navigate(NAVIGATION.ABANDON_END_VISIT, {
      description: getText('abandonConfirmation'),
      isEndVisit: false,
      form: draft.id,
    });

  const end = () => {
    Keyboard.dismiss();
    const { brightSpots, setbacksAndChallenges } = draft.read();
    if (Math.min(brightSpots.length, setbacksAndChallenges.length) < LEAST_CHARACTERS) {
      // Below it would lie over the notes that it is about.
      return ShowToastMessage(getText('brightSpotEmpty'), { position: 'top' });
    }
    if (!checkUploaded(draft)) return;
    onceBegun(() => {
      const form = openVisitForm(given);
      navigate(NAVIGATION.ABANDON_END_VISIT, {
        description: getText('endConfirmation'),
        isEndVisit: true,
        endVisitData: onEndVisitHandling(given, form.read(), openedAt),
        form: form.id,
      });
    });
  };

  const isLoading = !isDoubtful && (isSendingFromHere || isStarting);
  return { visit, store, draft, openedAt, isLoading, isBusy, save, close, abandon, end };
};

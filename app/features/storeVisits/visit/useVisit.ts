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
import { forgetWrite, lookAgain } from '@/state/formActions';
import { useAppState, useDispatch, useFields } from '@/state/hooks';
import { saveNow } from '@/state/persistence';
import { openStartForm } from '../doors';
import type { VisitedStore } from '../records';
import {
  getOpenVisit,
  lookForVisit,
  saveStoreVisit,
  setBegunOffline,
  setCreated,
  setOpenVisit,
  setSelectedStore,
  startStoreVisit,
} from '../state';
import { getStartBody, onEndVisitHandling, onSaveHandling } from '../visitBody';
import {
  findBegunOffline,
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

/** The draft of the visit in a store, and the functions that start, save and end it. */
export const useVisit = (given: VisitedStore) => {
  const dispatch = useDispatch();
  const [send, isSendingFromHere] = useWrite();
  const [openedAt] = useState(() => findBegunOffline(given) ?? Date.now());
  const isConnected = useAppState((state) => state.connectivityReducer.isConnected);
  const known = useFields('storeBeatState', 'onGoingStatusData', 'startVisitData');
  const visit = getOpenVisit(known);
  // A visit that is open in another store continues there.
  const store = visit.storeId
    ? { storeId: visit.storeId, address: visit.storeAddress ?? visit.address }
    : given;
  const draft = useForm(
    getFormName(visit, given),
    useMemo(() => toForm(visit), [visit]),
    true,
  );
  const startForm = openStartForm(given);
  // Notes can be typed while the start's outcome is unknown.
  useArrival(visit.visitId ? undefined : startForm.id);
  const isStartUnanswered = useIsSending(startForm);
  const isStarting = isStartUnanswered && !visit.visitId;
  // True as well for requests that were sent before people left and came back.
  const isBusy = [useIsSending(draft), isStarting, isSendingFromHere].includes(true);
  const isDoubtful = useAppState(({ draftState: { doubtful } }) =>
    [draft, startForm].some(({ id }) => doubtful[id]),
  );

  useCreated(draft);

  // The notes may have been started before the phone knew the visit.
  const isEarly = useAppState(
    (state) => visit.visitId !== undefined && isTyped(state, openEarlyForm(store)),
  );
  useLayoutEffect(() => {
    if (isEarly) openVisitForm(given);
  }, [isEarly, given]);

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
    if (visit.visitId) return;
    // Offline the visit starts with the first save.
    if (isConnected) return start();
    draft.set('begunAt', openedAt);
    dispatch(setBegunOffline(given));
  });

  useEffect(() => {
    if (visit.visitId) dispatch(setOpenVisit(visit));
  }, [dispatch, visit]);

  // The home may load the visit's status before the look-up of its start has finished.
  useEffect(() => {
    if (!visit.visitId || !isStartUnanswered) return;
    dispatch(forgetWrite(startForm.id));
    dispatch(lookAgain());
  }, [dispatch, visit.visitId, isStartUnanswered, startForm.id]);

  useEffect(() => {
    dispatch(setSelectedStore(store.storeId));
  }, [dispatch, store.storeId]);

  // The visit was ended while it was open on this phone.
  const navigation = useNavigation();
  const wasOpen = useRef(false);
  useEffect(() => {
    if (visit.visitId) wasOpen.current = true;
    else if (wasOpen.current && navigation.isFocused()) goHome();
  }, [visit.visitId, navigation]);

  /** The server accepts no changes before the visit is started. */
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
      // The draft must stay while some photos aren't uploaded.
      const isWhole = uploaded.length === saved.attachments.length;
      // Notes that were typed after an unanswered save are newer, so they are sent without looking
      // it up.
      dispatch(forgetWrite(form.id));
      const action = saveStoreVisit(body, isWhole ? form.id : undefined);
      send(action, goHome, onRefused, getText('visitSaved'));
    }, onRefused);
  };
  const save = () => saveElse();

  /** If saving fails, the notes stay on the phone and the screen closes anyway. */
  const close = () => {
    const leave: OnRefused = (refusal) => {
      showError(refusal);
      goHome();
    };
    // Offline this shows where the notes are.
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
      // At the top, because the message would cover the note at the bottom.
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

import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { checkUploaded } from '@/components/files/Attachments';
import { showError } from '@/components/messages/showError';
import { ShowToastMessage } from '@/components/messages/toast';
import { useWrite } from '@/components/useWrite';
import { NAVIGATION, navigate, navigateHome } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useIsSending } from '@/state/drafts';
import { useAppState } from '@/state/hooks';
import { saveNow } from '@/state/persistence';
import type { VisitedStore } from '../records';
import { findBegun, renewVisit, saveStoreVisit } from '../state';
import { onEndVisitHandling, onSaveHandling } from '../visitBody';
import { type OnRefused, useStart } from './useStart';
import { useVisitDraft } from './useVisitDraft';
import { openVisitForm } from './visitForm';

const LEAST_CHARACTERS = 50;

/** The visit in a store, and the functions that save and end it. */
export const useVisit = (given: VisitedStore) => {
  const [send, isSendingFromHere] = useWrite();
  const [openedAt] = useState(() => {
    const begun = findBegun();
    return begun?.storeId === given.storeId ? begun.begunAt : Date.now();
  });
  const isConnected = useAppState((state) => state.connectivityReducer.isConnected);
  const { visit, store, draft } = useVisitDraft(given);
  const { isStarting, onceBegun } = useStart(given, { visit, openedAt, send });
  // True as well for requests that were sent before people left and came back.
  const isBusy = [useIsSending(draft), isStarting, isSendingFromHere].includes(true);

  // The visit was ended while it was open on this phone.
  const navigation = useNavigation();
  const wasOpen = useRef(false);
  useEffect(() => {
    if (visit.visitId) wasOpen.current = true;
    else if (wasOpen.current && navigation.isFocused()) navigateHome();
  }, [visit.visitId, navigation]);

  const saveNotes = (onRefused?: OnRefused) => {
    Keyboard.dismiss();
    if (!isConnected) {
      saveNow().then(
        () => ShowToastMessage(getText('visitKept')),
        () => ShowToastMessage(getText('notSaved')),
      );
      return;
    }
    const sendNotes = () => {
      const form = openVisitForm(given);
      const saved = form.read();
      const uploaded = saved.attachments.filter(({ url }) => url);
      const body = onSaveHandling(given, { ...saved, attachments: uploaded }, openedAt);
      // The draft must stay while some photos aren't uploaded.
      const isWhole = uploaded.length === saved.attachments.length;
      const action = saveStoreVisit(body, isWhole ? form.id : undefined);
      const onDone = () => isWhole || form.set('knownNotes', {});
      send({ ...action, onDone }, navigateHome, onRefused, getText('visitSaved'));
    };
    if (visit.visitId) send({ ...renewVisit(visit.visitId), onDone: sendNotes });
    else onceBegun(sendNotes, onRefused);
  };

  /** If saving fails, the notes stay on the phone and the screen closes anyway. */
  const close = () => {
    const leave: OnRefused = (refusal) => {
      showError(refusal);
      navigateHome();
    };
    // Offline this shows where the notes are.
    if (!isBusy || !isConnected) saveNotes(leave);
    if (isBusy || !isConnected) navigateHome();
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

  const isLoading = isSendingFromHere || isStarting;
  const save = () => saveNotes();
  return { visit, store, draft, openedAt, isLoading, isBusy, save, close, abandon, end };
};

import { useEffect, useRef } from 'react';
import { useFormFrame, useSentForm } from '@/components/FormFrame';
import { showError } from '@/components/messages/showError';
import { ShowToastMessage } from '@/components/messages/toast';
import { isSignedIn } from '@/components/sheets/SheetFrame';
import { wasInterrupted } from '@/core/navigation';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { isBeingSent, markSending, useDraft } from '@/state/drafts';

/** The app has ended, or its user has left it, before it was known whether the form has arrived. */
const checkArrival = (id: string) => {
  const { getState, dispatch } = getStore();
  const { unanswered, sending } = getState().draftState;
  const held = unanswered[id];
  if (!held || held.isMissing || sending[id]) return;
  dispatch(markSending(id, true));
  dispatch({
    ...held.write,
    form: id,
    isCheck: true,
    onDone: () => ShowToastMessage(held.write.doneText ?? getText('hasArrived')),
    onRefused: showError,
    onEnd: () => dispatch(markSending(id, false)),
  });
};

/**
 * For a write beside the screen's own form, such as the start of what notes are taken about: tells
 * what has become of it, also after a restart.
 */
export const useArrival = (form?: string) => {
  const registerSent = useSentForm();
  useEffect(() => {
    if (!form) return;
    registerSent(form);
    checkArrival(form);
  }, [registerSent, form]);
};

/**
 * A form that people begin anew each time, unless it `isKept`, the app has ended in the middle of it,
 * a push message has led them away, or they left while it was being sent. Further screens of the form
 * find it with `useDraft`.
 */
export const useForm = <Fields extends object>(name: string, initial: Fields, isKept = false) => {
  const draft = useDraft(name, initial);
  const { id } = draft;
  const staysBehind = useRef(isKept);
  staysBehind.current = isKept;
  useFormFrame(id);
  useEffect(() => {
    const wasSignedIn = isSignedIn();
    checkArrival(id);
    return () => {
      // Whoever was signed out meanwhile comes back to it.
      const isLeft = isSignedIn() === wasSignedIn && !wasInterrupted();
      if (isLeft && !staysBehind.current && !isBeingSent(getStore().getState(), id))
        draft.discard();
    };
  }, [draft, id]);
  return draft;
};

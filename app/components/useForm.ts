import { useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useFormFrame, useSentForm } from '@/components/FormFrame';
import { showError } from '@/components/messages/showError';
import { ShowToastMessage } from '@/components/messages/toast';
import { wasInterrupted } from '@/core/navigation';
import { isSignedIn } from '@/core/session';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { isUnsettled, markSending, useDraft } from '@/state/drafts';

/**
 * The last answer may have been lost, or the app was killed before it came: looks up the outcome.
 */
export const checkArrival = (id: string) => {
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

/** For a write outside the screen's own form: reports its outcome, even after a restart. */
export const useArrival = (form?: string) => {
  const registerSent = useSentForm();
  useEffect(() => {
    if (!form) return;
    registerSent(form);
    checkArrival(form);
  }, [registerSent, form]);
};

/**
 * The draft of a form that starts empty each time. It survives only a restart, a push message that
 * closed the form, and leaving while it was being sent or after it has not arrived; with `isKept` it
 * always stays. Further screens of the same form use `useDraft`.
 */
export const useForm = <Fields extends object>(name: string, initial: Fields, isKept = false) => {
  const draft = useDraft(name, initial);
  const { id } = draft;
  const { key } = useRoute();
  const staysBehind = useRef(isKept);
  staysBehind.current = isKept;
  useFormFrame(id);
  useEffect(() => {
    const wasSignedIn = isSignedIn();
    checkArrival(id);
    return () => {
      // After a sign-out the draft stays for the next sign-in.
      const isLeft = isSignedIn() === wasSignedIn && !wasInterrupted(key);
      if (isLeft && !staysBehind.current && !isUnsettled(getStore().getState(), id))
        draft.discard();
    };
  }, [draft, id, key]);
  return draft;
};

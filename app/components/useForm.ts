import { useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useFormFrame, useSentForm } from '@/components/FormFrame';
import { showError } from '@/components/messages/showError';
import { ShowToastMessage } from '@/components/messages/toast';
import { wasInterrupted } from '@/core/navigation';
import { isSignedIn } from '@/core/session';
import { getStore } from '@/core/store';
import { getText } from '@/core/texts';
import { isRecent, markSending, useDraft } from '@/state/drafts';

/**
 * If the app was killed before the answer came, or people have signed out: searches the server for what
 * was sent.
 */
export const checkArrival = (id: string) => {
  const { getState, dispatch } = getStore();
  const { awaited, sending } = getState().draftState;
  const write = awaited[id];
  if (!write || sending[id] || !isRecent(write)) return;
  dispatch(markSending(id, true));
  dispatch({
    ...write,
    form: id,
    write,
    onDone: () => ShowToastMessage(write.doneText ?? getText('hasArrived')),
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
 * closed the form, and leaving it while it was being sent; with `isKept` it always stays. Further
 * screens of the same form use `useDraft`.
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
      if (isLeft && !staysBehind.current) draft.discard();
    };
  }, [draft, id, key]);
  return draft;
};

import { useEffect, useRef } from 'react';
import { isSignedIn } from '@/components/sheets/SheetFrame';
import { useDraft, useIsSending } from '@/state/drafts';

/**
 * A form that people begin anew each time, unless the app has ended in the middle of it or they
 * left while it was being sent, or busy otherwise. Further screens of the form find it with
 * `useDraft`.
 */
export const useForm = <Fields extends object>(name: string, initial: Fields, isBusy = false) => {
  const draft = useDraft(name, initial);
  const isSending = useIsSending(draft);
  const isDone = useRef(false);
  isDone.current = !isSending && !isBusy;
  useEffect(() => {
    const wasSignedIn = isSignedIn();
    return () => {
      // Whoever was signed out meanwhile comes back to it.
      if (isSignedIn() === wasSignedIn && isDone.current) draft.discard();
    };
  }, [draft]);
  return draft;
};

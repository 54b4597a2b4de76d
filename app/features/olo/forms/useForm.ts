import { useEffect } from 'react';
import { isSignedIn } from '@/components/sheets/SheetFrame';
import { useDraft } from '@/state/drafts';

/** A form that people begin anew each time, unless the app has ended in the middle of it. */
export const useForm = <Fields extends object>(name: string, initial: Fields) => {
  const draft = useDraft(name, initial);
  useEffect(
    () => () => {
      // Whoever was signed out comes back to it.
      if (isSignedIn()) draft.discard();
    },
    [draft],
  );
  return draft;
};

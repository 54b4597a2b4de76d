import { useCallback, useEffect, useState } from 'react';

const SHOWN_FOR = 7000;

/** The text for the error toast of a form, and how to set it. It goes away by itself. */
export const useErrorMessage = () => {
  // A new record for each error: one that comes again stays its full time.
  const [shown, setShown] = useState({ message: '', time: SHOWN_FOR });
  const showError = useCallback(
    (message: string, time = SHOWN_FOR) => setShown({ message, time }),
    [],
  );

  useEffect(() => {
    if (!shown.message) return;
    const timer = setTimeout(() => showError(''), shown.time);
    return () => clearTimeout(timer);
  }, [shown, showError]);

  return [shown.message, showError] as const;
};

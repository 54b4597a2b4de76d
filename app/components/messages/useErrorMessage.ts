import { useCallback, useEffect, useState } from 'react';

const SHOWN_FOR = 7000;

/** An error message that disappears by itself, and its setter. */
export const useErrorMessage = () => {
  // A new record each time, so that a repeated error is shown for its full time.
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

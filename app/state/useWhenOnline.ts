import { useEffect, useRef } from 'react';
import { useAppState } from './hooks';

/** Repeats what failed because the phone was offline. */
export const useWhenOnline = (hasFailed: boolean, repeat: () => void) => {
  const isOnline = useAppState(({ connectivityReducer }) => connectivityReducer.isConnected);
  const isMissed = useRef(false);
  useEffect(() => {
    if (!isOnline) isMissed.current = hasFailed;
    else if (isMissed.current) {
      isMissed.current = false;
      repeat();
    }
  }, [isOnline, hasFailed, repeat]);
};

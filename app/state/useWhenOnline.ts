import { useEffect, useRef } from 'react';
import { useFields } from './hooks';

const FIRST_PAUSE = 5000;
/** Afterwards the half-hourly refresh is enough. */
const LONGEST_MS = 20 * 60_000;

/**
 * Repeats what has failed when the phone is back online, or people are back in the app. The Wi-Fi often
 * returns before the internet does, so it goes on with longer and longer pauses until it succeeds.
 */
export const useWhenOnline = (hasFailed: boolean, repeat: () => void) => {
  const { isConnected, returnedAt } = useFields('connectivityReducer', 'isConnected', 'returnedAt');
  const latest = useRef(repeat);
  latest.current = repeat;
  const wasConnected = useRef(isConnected);
  useEffect(() => {
    const isBack = isConnected && !wasConnected.current;
    wasConnected.current = isConnected;
    if (!isConnected || !hasFailed) return;
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      const time = Math.abs(Date.now() - (returnedAt ?? 0));
      if (time < LONGEST_MS) timer = setTimeout(tryAgain, Math.max(time, FIRST_PAUSE));
    };
    const tryAgain = () => {
      wait();
      latest.current();
    };
    if (isBack) tryAgain();
    else wait();
    return () => clearTimeout(timer);
  }, [isConnected, returnedAt, hasFailed]);
};

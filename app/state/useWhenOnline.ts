import { useEffect, useRef } from 'react';
import { useFields } from './hooks';

const FIRST_PAUSE = 5000;
/** Afterwards the half-hourly refresh is enough. */
const LONGEST_MS = 20 * 60_000;

/**
 * Repeats what has failed when the phone is back online. The Wi-Fi often returns before the internet
 * does, so it goes on with longer and longer pauses until it succeeds. `alsoAtReturn` does the same
 * after a return to the app, because the network may need some seconds to wake up. It is not for what a
 * server refuses: people would see it fail again and again.
 */
export const useWhenOnline = (hasFailed: boolean, repeat: () => void, alsoAtReturn = false) => {
  const { isConnected, returnedAt, renewedAt } = useFields(
    'connectivityReducer',
    'isConnected',
    'returnedAt',
    'renewedAt',
  );
  const since = Math.max(returnedAt ?? 0, alsoAtReturn ? renewedAt : 0);
  const latest = useRef(repeat);
  latest.current = repeat;
  const wasConnected = useRef(isConnected);
  useEffect(() => {
    const isBack = isConnected && !wasConnected.current;
    wasConnected.current = isConnected;
    if (!isConnected || !hasFailed) return;
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      const time = Math.abs(Date.now() - since);
      if (time < LONGEST_MS) timer = setTimeout(tryAgain, Math.max(time, FIRST_PAUSE));
    };
    const tryAgain = () => {
      wait();
      latest.current();
    };
    if (isBack) tryAgain();
    else wait();
    return () => clearTimeout(timer);
  }, [isConnected, since, hasFailed]);
};

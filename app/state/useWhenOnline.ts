import { useEffect, useRef } from 'react';
import { useFields } from './hooks';

const FIRST_PAUSE = 5000;
/** Afterwards the half-hourly refresh is enough. */
const LONGEST_MS = 20 * 60_000;

/**
 * Repeats what has failed when the phone is back online. The Wi-Fi often returns before the internet
 * does, so it goes on with longer and longer pauses until it succeeds. `alsoAtReturn` does the same
 * after a return to the app, because the network may need some seconds to wake up. Nobody has noticed an
 * outage then, so `isQuiet` asks for a repetition that people don't notice, either.
 */
export const useWhenOnline = (
  hasFailed: boolean,
  repeat: (isQuiet: boolean) => void,
  alsoAtReturn = false,
) => {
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
      latest.current(Math.abs(Date.now() - (returnedAt ?? 0)) > LONGEST_MS);
    };
    if (isBack) tryAgain();
    else wait();
    return () => clearTimeout(timer);
  }, [isConnected, since, hasFailed]);
};

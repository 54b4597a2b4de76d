import { useEffect, useRef } from 'react';
import { useAppState } from './hooks';

/** A request that was sent offline may fail only after the phone is back online. */
const LATE_MS = 10_000;

/** Repeats what failed because the phone was offline. */
export const useWhenOnline = (hasFailed: boolean, repeat: () => void) => {
  const isOnline = useAppState(({ connectivityReducer }) => connectivityReducer.isConnected);
  const wasOffline = useRef(false);
  const repeatsUntil = useRef(0);
  useEffect(() => {
    if (!isOnline) {
      wasOffline.current = true;
      return;
    }
    if (wasOffline.current) repeatsUntil.current = Date.now() + LATE_MS;
    wasOffline.current = false;
    if (!hasFailed || Date.now() > repeatsUntil.current) return;
    repeatsUntil.current = 0;
    repeat();
  }, [isOnline, hasFailed, repeat]);
};

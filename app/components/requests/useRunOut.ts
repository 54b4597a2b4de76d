import { useEffect } from 'react';
import { useAtTime } from '@/components/useClock';

const MINUTE = 60_000;

/** How many minutes ago, rounded up, the last of these times passed; 0 if none did. */
export const getMinutesOver = (ends: number[], now: number) => {
  const over = ends.map((end) => now - end).filter((milliseconds) => milliseconds >= 0);
  return over.length > 0 ? Math.floor(Math.min(...over) / MINUTE) + 1 : 0;
};

/**
 * Refreshes when something that is listed as running has run out, then every minute until the server
 * has closed it. `ends` are the times when it runs out, in milliseconds.
 */
export const useRunOut = (ends: number[], ...refreshes: (() => void)[]) => {
  const minutesOver = useAtTime((now) => getMinutesOver(ends, now));
  useEffect(() => {
    if (minutesOver === 0) return;
    for (const refresh of refreshes) refresh();
  }, [minutesOver, ...refreshes]);
};

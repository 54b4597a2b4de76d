import { useEffect, useEffectEvent } from 'react';
import { useAtTime } from '@/components/useClock';
import type { Requested } from '@/state/useRequest';

const MINUTE = 60_000;

/**
 * How often the server should have been asked about the last of these times that has passed: then,
 * and 1, 3, 7, 15 … minutes later. 0 if none has.
 */
export const countAsks = (ends: number[], now: number) => {
  const over = ends.map((end) => now - end).filter((milliseconds) => milliseconds >= 0);
  return over.length > 0 ? 1 + Math.floor(Math.log2(Math.min(...over) / MINUTE + 1)) : 0;
};

/**
 * Refreshes these requests when something that is listed as running has run out, then ever more
 * rarely until the server has closed it. `ends` are the times when it runs out, in milliseconds.
 */
export const useRunOut = (ends: number[], ...requests: Pick<Requested<unknown>, 'refresh'>[]) => {
  const asks = useAtTime((now) => countAsks(ends, now));
  const ask = useEffectEvent(() => {
    for (const request of requests) request.refresh();
  });
  useEffect(() => {
    if (asks > 0) ask();
  }, [asks]);
};

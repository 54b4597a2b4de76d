import { useLayoutEffect, useRef } from 'react';
import { ignoreTaps } from '@/core/doubleTaps';

/**
 * Ignores taps for a moment when a refresh gives rows the place of others, such as after a decision on
 * one of them. Otherwise a tap on its way would decide on the wrong one. `keys`: of the shown rows.
 */
export const useMovedRows = (keys: readonly string[]) => {
  const last = useRef(keys);
  useLayoutEffect(() => {
    const hasMoved = keys.some((key, place) => key !== (last.current[place] ?? key));
    last.current = keys;
    if (hasMoved) ignoreTaps();
  });
};

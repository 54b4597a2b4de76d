import { useJump } from '@/components/useJump';

const haveMoved = (last: readonly string[], now: readonly string[]) =>
  now.some((key, place) => key !== (last[place] ?? key));

/**
 * Ignores taps for a moment when a refresh gives rows the place of others, such as after a decision on
 * one of them. Otherwise a tap on its way would decide on the wrong one. `keys`: of the shown rows.
 */
export const useMovedRows = (keys: readonly string[]) => useJump(keys, haveMoved);

import { useIsFocused } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';
import { ignoreTaps } from '@/core/doubleTaps';

const differ = (last: unknown, now: unknown) => last !== now;

/**
 * Ignores taps for a moment when this value changes, because what lies below jumps with it. `isJump`
 * tells which changes do that; by default all.
 */
export const useJump = <Cause>(
  cause: Cause,
  isJump: (last: Cause, now: Cause) => boolean = differ,
) => {
  const isOnTop = useIsFocused();
  const seen = useRef(cause);
  useLayoutEffect(() => {
    // What moves below another screen surprises people only when they are back.
    if (!isOnTop) return;
    const hasJumped = isJump(seen.current, cause);
    seen.current = cause;
    if (hasJumped) ignoreTaps();
  });
};

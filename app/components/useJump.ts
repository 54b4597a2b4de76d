import { useLayoutEffect, useRef } from 'react';
import { ignoreSecondTap } from '@/core/doubleTaps';

/** Ignores taps for a moment when this value changes, because what lies below jumps with it. */
export const useJump = (cause: unknown) => {
  const last = useRef(cause);
  useLayoutEffect(() => {
    if (last.current !== cause) ignoreSecondTap();
    last.current = cause;
  }, [cause]);
};

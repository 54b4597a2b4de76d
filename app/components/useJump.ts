import { useLayoutEffect, useRef } from 'react';
import { ignoreTaps } from '@/core/doubleTaps';

/** Ignores taps for a moment when this value changes, because what lies below jumps with it. */
export const useJump = (cause: unknown) => {
  const last = useRef(cause);
  useLayoutEffect(() => {
    if (last.current !== cause) ignoreTaps();
    last.current = cause;
  }, [cause]);
};

import { NavigationContext } from '@react-navigation/native';
import { use, useLayoutEffect, useRef } from 'react';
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
  const navigation = use(NavigationContext);
  const last = useRef(cause);
  useLayoutEffect(() => {
    const hasJumped = isJump(last.current, cause);
    last.current = cause;
    // What moves on a screen below is in nobody's way.
    if (hasJumped && navigation?.isFocused() !== false) ignoreTaps();
  });
};

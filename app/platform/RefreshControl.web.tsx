import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, type RefreshControlProps, View } from 'react-native';

/** The distance that triggers a refresh, and the maximum distance. */
const ENOUGH = 56;
const MOST = 84;

/**
 * Pull to refresh for browsers, by touch and mouse. The library's own control does nothing there.
 */
export const RefreshControl = ({
  refreshing,
  onRefresh,
  tintColor,
  testID,
}: RefreshControlProps) => {
  const marker = useRef<View>(null);
  const [pull, setPull] = useState(0);
  const latest = useRef({ refreshing, onRefresh });
  latest.current = { refreshing, onRefresh };

  useEffect(() => {
    const list = (marker.current as unknown as HTMLElement).parentElement as HTMLElement;
    list.style.overscrollBehaviorY = 'contain';
    let start: number | undefined;
    let pulled = 0;
    const yOf = (event: MouseEvent | TouchEvent) =>
      'touches' in event ? event.touches[0]?.clientY : event.clientY;

    const begin = (event: MouseEvent | TouchEvent) => {
      start = list.scrollTop <= 0 && !latest.current.refreshing ? yOf(event) : undefined;
    };
    const move = (event: MouseEvent | TouchEvent) => {
      const y = yOf(event);
      if (start === undefined || y === undefined) return;
      pulled = list.scrollTop > 0 ? 0 : Math.min(MOST, Math.max(0, (y - start) / 2));
      setPull(pulled);
    };
    const end = () => {
      if (start !== undefined && pulled >= ENOUGH) latest.current.onRefresh?.();
      start = undefined;
      pulled = 0;
      setPull(0);
    };

    list.addEventListener('touchstart', begin, { passive: true });
    list.addEventListener('touchmove', move, { passive: true });
    list.addEventListener('touchend', end);
    list.addEventListener('touchcancel', end);
    list.addEventListener('mousedown', begin);
    window.addEventListener('mousemove', move);
    window.addEventListener('mouseup', end);
    return () => {
      list.removeEventListener('touchstart', begin);
      list.removeEventListener('touchmove', move);
      list.removeEventListener('touchend', end);
      list.removeEventListener('touchcancel', end);
      list.removeEventListener('mousedown', begin);
      window.removeEventListener('mousemove', move);
      window.removeEventListener('mouseup', end);
    };
  }, []);

  const height = refreshing ? ENOUGH : pull;
  return (
    <View
      ref={marker}
      testID={testID}
      role="progressbar"
      aria-busy={refreshing}
      aria-hidden={!refreshing}
      style={{ height, overflow: 'hidden', justifyContent: 'center' }}
    >
      {height > 0 ? (
        <ActivityIndicator
          animating={refreshing}
          hidesWhenStopped={false}
          color={tintColor ?? '#909090'}
          style={{ opacity: refreshing ? 1 : pull / ENOUGH }}
        />
      ) : null}
    </View>
  );
};

import { useEffect, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

/** For things in a row that scrolls sideways: the chosen one keeps in sight, a `margin` off the edge. */
export const useInSight = (chosen: number | undefined, margin: number) => {
  const strip = useRef<ScrollView>(null);
  const places = useRef<number[]>([]);
  const show = () => {
    const x = chosen === undefined ? undefined : places.current[chosen];
    if (x !== undefined) strip.current?.scrollTo({ x: Math.max(0, x - margin) });
  };
  useEffect(show, [chosen]);
  const onLayoutOf =
    (index: number) =>
    ({ nativeEvent }: LayoutChangeEvent) => {
      places.current[index] = nativeEvent.layout.x;
      if (index === chosen) show();
    };
  return { strip, onLayoutOf };
};

import { useEffect, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

/** Keeps the selected item of a horizontal list visible, at least `margin` from the edge. */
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

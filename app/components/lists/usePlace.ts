import { useLayoutEffect, useRef } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type { Pages } from '@/state/useRequest';

/**
 * Keeps the place in a list that is loaded again, such as after a decision on one of its entries.
 * Another list begins at its top.
 */
export const usePlace = <Entry>({ about, isLoading, list }: Pages<Entry>) => {
  const ref = useRef<FlatList<Entry>>(null);
  const offset = useRef(0);
  const wanted = useRef(0);
  const lastAbout = useRef(about);

  useLayoutEffect(() => {
    if (!isLoading) return;
    wanted.current = about && about === lastAbout.current ? offset.current : 0;
    lastAbout.current = about;
  }, [isLoading, about]);

  return {
    ref,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      if (!isLoading && !wanted.current) offset.current = nativeEvent.contentOffset.y;
    },
    /** Call it when the entries have their height. */
    restore: (longest: number) => {
      if (isLoading || list.length === 0 || !wanted.current) return;
      offset.current = Math.max(0, Math.min(wanted.current, longest));
      wanted.current = 0;
      ref.current?.scrollToOffset({ offset: offset.current, animated: false });
    },
  };
};

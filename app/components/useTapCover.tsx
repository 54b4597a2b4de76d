import { type SetStateAction, useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { whenLetGo } from '@/platform/touch';

/** The time that people need to notice that something has changed. */
const NOTICING_MS = 300;

/** The distances from the edges of what is covered, or a size. Without any, all of it is covered. */
type Place = Partial<Record<'left' | 'top' | 'width' | 'height', number>>;

/**
 * Ignores taps for a moment on a place where something has changed: they were meant for what was there
 * before. Returns the cover, and the function that puts it up.
 */
export const useTapCover = () => {
  const [place, setPlace] = useState<Place>();
  useEffect(() => {
    if (!place) return;
    const timer = setTimeout(() => setPlace(undefined), NOTICING_MS);
    return () => clearTimeout(timer);
  }, [place]);
  const cover = useCallback(
    (next: SetStateAction<Place | undefined>) => whenLetGo(() => setPlace(next)),
    [],
  );
  const shield = place ? (
    <View
      testID="tapShield"
      style={[styles.cover, place.width === undefined && styles.whole, place]}
      onStartShouldSetResponder={() => true}
    />
  ) : null;
  return [shield, cover] as const;
};

const styles = StyleSheet.create({
  cover: { position: 'absolute' },
  whole: { inset: 0 },
});

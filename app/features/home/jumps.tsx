import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { whenLetGo } from '@/platform/touch';

/** The time that people need to notice that something has moved. */
const NOTICING_MS = 300;
/** Buttons that have moved less are still under the finger. */
const LEAST_JUMP = 20;

interface Props {
  /** Called with the place from which on everything has moved. */
  onJump: (from: number) => void;
  children: ReactNode;
}

/** A part of a column, with the gap to the next one. Without content it takes no space. */
export const ColumnPart = ({ onJump, children }: Props) => {
  const last = useRef(0);
  return (
    <View
      style={styles.part}
      onLayout={({ nativeEvent }) => {
        const { y, height } = nativeEvent.layout;
        const before = last.current;
        last.current = height;
        if (Math.abs(height - before) > LEAST_JUMP) onJump(y + Math.min(height, before));
      }}
    >
      {children}
      <View />
    </View>
  );
};

/**
 * Ignores taps for a moment on what a late answer has moved: they were meant for what was there
 * before. Returns the cover for the column, and the function that puts it up.
 */
export const useJumpShield = () => {
  const [moved, setMoved] = useState<{ from: number }>();
  useEffect(() => {
    if (!moved) return;
    const timer = setTimeout(() => setMoved(undefined), NOTICING_MS);
    return () => clearTimeout(timer);
  }, [moved]);
  const raise = useCallback(
    (from: number) =>
      whenLetGo(() => setMoved((before) => ({ from: Math.min(from, before?.from ?? from) }))),
    [],
  );
  const shield = moved ? (
    <View
      testID="tapShield"
      style={[styles.shield, { top: moved.from }]}
      onStartShouldSetResponder={() => true}
    />
  ) : null;
  return [shield, raise] as const;
};

const styles = StyleSheet.create({
  part: { gap: 16 },
  shield: { position: 'absolute', right: 0, bottom: 0, left: 0 },
});

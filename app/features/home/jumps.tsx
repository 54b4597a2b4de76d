import { type ReactNode, useCallback, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTapCover } from '@/components/useTapCover';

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
        const { y, width, height } = nativeEvent.layout;
        // In browsers the home has no size while another screen covers it.
        if (width === 0) return;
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

/** Ignores taps for a moment on what a late answer has moved, and returns the cover for the column. */
export const useJumpShield = () => {
  const [shield, cover] = useTapCover();
  const raise = useCallback(
    (from: number) => cover((before) => ({ top: Math.min(from, before?.top ?? from) })),
    [cover],
  );
  return [shield, raise] as const;
};

const styles = StyleSheet.create({
  part: { gap: 16 },
});

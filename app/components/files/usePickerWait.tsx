import { useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { colors } from '@/core/theme';

/**
 * Runs a picker and returns a spinner for meanwhile. When the phone's gallery has closed, the photo may
 * still have to come from a cloud, or be made smaller.
 */
export const usePickerWait = () => {
  const [waiting, setWaiting] = useState(0);
  const wait = async <Picked,>(pick: () => Promise<Picked>) => {
    setWaiting((count) => count + 1);
    try {
      return await pick();
    } finally {
      setWaiting((count) => count - 1);
    }
  };
  const spinner = waiting ? (
    <ActivityIndicator size="large" color={colors.themeColor} style={styles.spinner} />
  ) : null;
  return [wait, spinner] as const;
};

const styles = StyleSheet.create({
  spinner: {
    ...StyleSheet.absoluteFill,
    backgroundColor: `${colors.white}b0`,
    pointerEvents: 'none',
  },
});

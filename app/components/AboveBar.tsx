import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/core/theme';

interface Props {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Ends its content above the phone's own bar, such as Android's three buttons. Apps draw under it, so
 * nobody could tap what lies there.
 */
export const AboveBar = ({ style, children }: Props) => {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.frame, style]}>
      <View style={styles.content}>{children}</View>
      <View style={[styles.ground, { height: bottom }]} />
    </View>
  );
};

const styles = StyleSheet.create({
  frame: { flex: 1 },
  // Cuts off the shadows of what stands at the end.
  content: { flex: 1, overflow: 'hidden' },
  ground: { backgroundColor: colors.white },
});

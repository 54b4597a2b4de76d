import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

interface Props {
  style: ViewStyle;
  children: ReactNode;
}

/** A CSS animation keeps moving while the start blocks the main thread. */
export const Turning = ({ style, children }: Props) => (
  <View style={[style, styles.turning]}>{children}</View>
);

const styles = StyleSheet.create({
  turning: {
    animationKeyframes: { to: { transform: 'rotate(360deg)' } },
    animationDuration: '550ms',
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  } as ViewStyle,
});

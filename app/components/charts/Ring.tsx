import type { PropsWithChildren } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { colors } from '@/core/theme';

interface Props extends PropsWithChildren {
  /** From 0 to 100; animated if it is an `Animated.Value`. */
  percent: number | Animated.Value;
  size: number;
  width: number;
  color?: string;
  track?: string;
  /** Draws the track as dashes of this length. */
  dash?: number;
  /** Rounds the ends of the filled part. */
  isRound?: boolean;
}

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

/** A ring that fills clockwise from the top. The children show the value in its centre. */
export const Ring = ({
  percent,
  size,
  width,
  color = colors.themeColor,
  track = colors.grayCircle,
  dash,
  isRound = false,
  children,
}: Props) => {
  const radius = (size - width) / 2;
  const length = 2 * Math.PI * radius;
  const ring = { cx: size / 2, cy: size / 2, r: radius, strokeWidth: width, fill: 'none' };
  return (
    <View style={{ width: size, height: size }}>
      <Svg aria-hidden width={size} height={size} style={styles.ring}>
        <Circle {...ring} stroke={track} strokeDasharray={dash && [dash, dash]} />
        <AnimatedCircle
          {...ring}
          stroke={color}
          // A round cap would show a dot at 0 percent.
          strokeLinecap={isRound && percent !== 0 ? 'round' : 'butt'}
          strokeDasharray={[length, length]}
          strokeDashoffset={
            typeof percent === 'number'
              ? length * (1 - Math.min(Math.max(percent, 0), 100) / 100)
              : percent.interpolate({
                  inputRange: [0, 100],
                  outputRange: [length, 0],
                  extrapolate: 'clamp',
                })
          }
        />
      </Svg>
      <View style={[styles.centre, { margin: width }]}>{children}</View>
    </View>
  );
};

const styles = StyleSheet.create({
  ring: { transform: [{ rotate: '-90deg' }] },
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});

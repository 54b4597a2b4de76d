import type { PropsWithChildren } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { colors } from '@/core/theme';

interface Props extends PropsWithChildren {
  /** 0 to 100, or a figure that moves between them. */
  percent: number | Animated.Value;
  /** Diameter. */
  size: number;
  /** Thickness. */
  width: number;
  color?: string;
  track?: string;
  /** The track is a row of dashes of this length. */
  dash?: number;
  /** The ends of the filled part are round. */
  isRound?: boolean;
}

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

/** A ring that fills from the top on; its children stand in the middle and tell the value. */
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
          // An end that is round shows as a dot where nothing is filled.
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

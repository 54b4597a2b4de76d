/*
 * Draws a coloured half disc with the scale 0, 50 and 100 and a needle that swings to the
 * percentage. The parts lie on top of each other: the coloured half disc, a smaller white one that
 * leaves only a band of it, the scale pulled up over the white area, and the needle. Only the
 * needle depends on percent, through useGlide; all sizes follow from width.
 */
import { Animated, Easing, StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { CText } from '@/components/CText';
import { colors } from '@/core/theme';
import { useGlide } from './useGlide';

interface Props {
  /** From 0 to 100. The caller shows the value as text. */
  percent: number;
  /** The gauge is half as high. */
  width: number;
}

/**
 * Spread evenly from left to right: four colours give stops at 0, 1/3, 2/3 and 1. They also serve
 * as React keys, so no colour may occur twice.
 */
const BAND = ['#FF001F', '#FF792E', '#F4FF9D', '#06C96B'];

/** A half disc from red to green with a needle. */
export const HalfGauge = ({ percent, width }: Props) => {
  // Not limited here, so the caller has to keep to the range: 0 turns the needle to the left, 50
  // straight up and 100 to the right.
  const share = useGlide(percent, Easing.linear);
  const radius = width / 2;
  const inner = radius * 0.65;
  // Runs from the left end of the base line over the top to the right end and straight back. With
  // a width of 200, the outer disc spans x from 0 to 200 and the inner one from 35 to 165.
  const disc = (size: number) =>
    `M${radius - size},${radius} A${size},${size} 0 0 1 ${radius + size},${radius} Z`;
  // The needle's round foot reaches below the base line, so the height needs more than the radius.
  return (
    <View aria-hidden style={{ width, height: radius + HUB }}>
      <Svg width={width} height={radius}>
        <Defs>
          <LinearGradient id="gauge">
            {BAND.map((color, index) => (
              <Stop key={color} offset={index / (BAND.length - 1)} stopColor={color} />
            ))}
          </LinearGradient>
        </Defs>
        <Path d={disc(radius)} fill="url(#gauge)" />
        <Path d={disc(inner)} fill={colors.white} />
      </Svg>
      <View style={[styles.scale, { width: 2 * inner, height: inner, marginTop: -inner }]}>
        <CText look="caption" textMessage="0" style={styles.end} />
        <CText look="caption" textMessage="50" />
        <CText look="caption" textMessage="100" style={styles.end} />
      </View>
      <Animated.View
        style={[
          styles.needle,
          {
            width,
            height: width,
            transform: [
              {
                rotate: share.interpolate({
                  inputRange: [0, 100],
                  outputRange: ['-90deg', '90deg'],
                }),
              },
            ],
          },
        ]}
      >
        <Svg width={width} height={width}>
          <Path
            d={`M${radius},${radius * 0.25} L${radius + HUB / 2},${radius} A${HUB / 2},${HUB / 2} 0 0 1 ${radius - HUB / 2},${radius} Z`}
            fill={colors.charcoal}
          />
        </Svg>
      </Animated.View>
    </View>
  );
};

/**
 * Diameter of the needle's foot. The foot is drawn around the centre of a square as wide as the
 * gauge, and a view rotates about its centre, so the foot stays in the middle of the base line.
 */
const HUB = 14;

const styles = StyleSheet.create({
  scale: {
    alignSelf: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 8,
    paddingVertical: 4,
  },
  end: { alignSelf: 'flex-end' },
  needle: { position: 'absolute', top: 0, left: 0 },
});

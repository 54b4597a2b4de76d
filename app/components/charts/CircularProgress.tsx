import { useEffect, useRef } from 'react';
import {
  Animated,
  Easing,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
} from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { CText } from '@/components/CText';
import { FontFamily } from '@/components/styles';
import { colors } from '@/core/theme';
import { fontScaling } from '@/core/utils';

interface Props {
  /** 0 to 100; the ring fills to it and the centre shows it. */
  percent: number | string;
  /** Diameter. */
  size: number;
  /** Thickness of the ring. */
  width?: number;
  description?: string;
  isShowText?: boolean;
  textStyle?: StyleProp<TextStyle>;
  /** Shows what the percentage is of, in place of the description. */
  isDetails?: boolean;
  targetSales?: string | number;
  textInProgress?: string;
}

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

/** A figure that glides from 0 to the value, and on from there when the value changes. */
const useGlide = (value: number) => {
  const figure = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    Animated.timing(figure, {
      toValue: value,
      duration: 500,
      easing: Easing.out(Easing.ease),
      useNativeDriver: false,
    }).start();
  }, [figure, value]);
  return figure;
};

export const CircularProgress = ({
  percent,
  size,
  width = 10,
  description,
  isShowText = true,
  textStyle,
  isDetails = false,
  targetSales = 0,
  textInProgress,
}: Props) => {
  const fill = useGlide(Math.min(Math.max(Number(percent) || 0, 0), 100));
  const radius = (size - width) / 2;
  const length = 2 * Math.PI * radius;
  const ring = { cx: size / 2, cy: size / 2, r: radius, strokeWidth: width, fill: 'none' };

  return (
    <View style={{ width: size, height: size }}>
      <Svg width={size} height={size} style={styles.ring}>
        <Circle {...ring} stroke={colors.grayCircle} />
        <AnimatedCircle
          {...ring}
          stroke={colors.themeColor}
          strokeDasharray={[length, length]}
          strokeDashoffset={fill.interpolate({ inputRange: [0, 100], outputRange: [length, 0] })}
        />
      </Svg>
      <View style={[styles.centre, { margin: width, paddingHorizontal: isDetails ? 8 : 5 }]}>
        <CText
          textMessage={`${percent}%`}
          numberOfLines={1}
          adjustsFontSizeToFit
          style={[styles.percent, isDetails && styles.largePercent, textStyle]}
        />
        {isDetails ? (
          <>
            <CText style={[styles.detail, styles.target]}>
              {'of '}
              <Text style={styles.targetValue}>{targetSales}</Text>
            </CText>
            <CText textMessage={textInProgress?.toLowerCase() || '0'} style={styles.detail} />
          </>
        ) : null}
        {isShowText && !isDetails ? (
          <CText textMessage={description} style={styles.description} />
        ) : null}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  // Drawn from the top on.
  ring: { transform: [{ rotate: '-90deg' }] },
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  percent: {
    color: colors.primary,
    fontSize: fontScaling(12),
    fontFamily: FontFamily.semiBold,
    textAlign: 'center',
  },
  largePercent: { fontSize: fontScaling(16) },
  description: {
    marginTop: 2.5,
    color: colors.grayVariant,
    fontSize: fontScaling(10),
    fontFamily: FontFamily.regular,
    textAlign: 'center',
  },
  detail: {
    color: colors.grayVariant,
    fontSize: fontScaling(8.5),
    lineHeight: 10,
    fontFamily: FontFamily.medium,
    textAlign: 'center',
  },
  target: { marginTop: 2 },
  targetValue: { color: colors.primary, fontFamily: FontFamily.semiBold },
});

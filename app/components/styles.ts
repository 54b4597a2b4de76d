import { Platform, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { isAndroid } from '@/core/constants/shared';
import { colors, fonts, metrics } from '@/core/theme';

/** True on tablets. */
export const FORTAB = metrics.window.width >= 600 && metrics.window.width <= 2736;

const SHADOW_LEVELS = {
  small: { elevation: 12, shadowRadius: 4, shadowOffset: { width: 0, height: 1 }, opacity: 0.1 },
  regular: {
    elevation: 22,
    shadowRadius: 12,
    shadowOffset: { width: 0, height: 1 },
    opacity: 0.15,
  },
  large: { elevation: 30, shadowRadius: 16, shadowOffset: { width: 0, height: 2 }, opacity: 0.15 },
};

// Old Android versions don't draw shadows, so cards get a thin border.
const edge: ViewStyle =
  isAndroid && Number(Platform.Version) <= 19
    ? { borderWidth: 1, borderColor: colors.dividerColor }
    : { borderWidth: 0 };

const generateShadow = (level: keyof typeof SHADOW_LEVELS, shadowColor: string) => {
  const { opacity, ...shadow } = SHADOW_LEVELS[level];
  return { ...edge, ...shadow, shadowColor, shadowOpacity: opacity } satisfies ViewStyle;
};

const generateShadows = (color: string) => ({
  small: generateShadow('small', color),
  regular: generateShadow('regular', color),
  large: generateShadow('large', color),
});

export const shadows = {
  ...generateShadows(colors.primaryText),
  revamp: generateShadows('rgba(7, 52, 72, 0.3)'),
};

/** A bar at the bottom of a screen, above the scrolling content. */
export const bottomBar: ViewStyle = {
  borderTopLeftRadius: 16,
  borderTopRightRadius: 16,
  backgroundColor: colors.whiteColor,
  shadowColor: colors.black,
  shadowOffset: { width: 0, height: -2 },
  shadowOpacity: 0.08,
  shadowRadius: 8,
  elevation: 12,
};

const { medium, regular, bold, semiBold } = fonts.families;

export const FontFamily = { regular, medium, bold, semiBold };

export const FontFamily2 = fonts.families2;

export const FontWeight = {
  thin: '100',
  ultraLight: '200',
  light: '300',
  regular: '400',
  medium: '500',
  semibold: '600',
  bold: 'bold',
  heavy: '800',
  black: '900',
  large: '700',
} as const;

const type = (
  face: keyof typeof FontFamily2,
  weight: keyof typeof FontWeight,
  phoneSize?: number,
  tabletSize?: number,
): TextStyle => ({
  fontFamily: FontFamily2[face],
  fontWeight: FontWeight[weight],
  letterSpacing: 0.5,
  ...(phoneSize && { fontSize: FORTAB ? tabletSize : phoneSize }),
});

export const Typography = {
  headerTitle: type('semiBold', 'semibold', 20, 30),
  default: type('regular', 'regular'),
  header: type('semiBold', 'bold', 35, 45),
  title1: type('bold', 'medium', 30, 40),
  title2: type('medium', 'medium', 22, 35),
  title3: type('regular', 'regular', 20, 25),
  title4: type('bold', 'regular', 18, 24),
  headline: type('semiBold', 'regular', 16, 22),
  body1: type('semiBold', 'regular', 19, 24),
  body2: type('regular', 'regular', 14, 20),
  callout: type('regular', 'regular', 17, 22),
  subhead: type('regular', 'regular', 15, 20),
  footnote: type('semiBold', 'regular', 13, 18),
  caption1: type('semiBold', 'regular', 12, 12),
  caption2: type('regular', 'regular', 11, 11),
  overline: type('regular', 'regular', 10, 10),
};

export const containerStyles = StyleSheet.create({
  container3: { flex: 1, backgroundColor: colors.white },
  headerContainer: { alignItems: 'flex-start', marginTop: 15 },
  welcomeText: {
    color: colors.lightGreyLogin,
    fontSize: fonts.sizes.vsmall,
    fontWeight: FontWeight.medium,
    fontFamily: FontFamily2.regular,
  },
  headerText: {
    color: colors.themeColor,
    fontSize: fonts.sizes.small,
    fontWeight: FontWeight.medium,
    fontFamily: FontFamily2.regular,
  },
});

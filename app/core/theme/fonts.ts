// No other weights: each costs a font file in the phone builds. See tools/assets/fonts.mjs.
export const fonts = {
  families: {
    bold: 'Montserrat-Bold',
    medium: 'Montserrat-Medium',
    regular: 'Montserrat-Regular',
    semiBold: 'Montserrat-SemiBold',
    interBold: 'Inter-Bold',
    interMedium: 'Inter-Medium',
    interRegular: 'Inter-Regular',
    interSemiBold: 'Inter-SemiBold',
  },
  // Inter by the same weights.
  families2: {
    bold: 'Inter-Bold',
    medium: 'Inter-Medium',
    regular: 'Inter-Regular',
    semiBold: 'Inter-SemiBold',
  },
  sizes: {
    verylarge: 36,
    large: 32,
    medium: 25,
    regular: 21,
    light: 16,
    small: 14,
    verySmall: 11,
    normal: 16,
    vsmall: 12,
    extraSmall: 9,
    f18: 18,
    fs28: 28,
    fs10: 10,
    fs11: 11,
    fs12: 12,
    fs13: 13,
  },
};

import { StyleSheet, type TextStyle } from 'react-native';
import { fontScaling } from '@/core/utils/sizes';
import { colors } from './colors';
import { fonts } from './fonts';
import { readable } from './readable';

/** The smallest font size that is readable at arm's length. */
export const SMALLEST_TEXT = 11;

const look = (
  face: keyof typeof fonts.families2,
  size: number,
  color: string,
  rest?: TextStyle,
): TextStyle => ({
  color,
  fontFamily: fonts.families2[face],
  fontSize: Math.max(fontScaling(size), SMALLEST_TEXT),
  ...rest,
});

const { darkerBlue, charcoal, pureGray, grayVariant, themeColor } = colors;

/**
 * How texts look, by what they are: `<CText look="title">`. From large to small:
 *
 * | look     | what it is for                                   |
 * |----------|--------------------------------------------------|
 * | figure   | the number that a tile is about                  |
 * | heading  | a screen's name, how something went              |
 * | title    | what a sheet is about                            |
 * | subtitle | the name of a card or of a part of the screen    |
 * | value    | what was chosen or entered, and what can be      |
 * | message  | sentences that explain something                 |
 * | strong   | what matters within a card                       |
 * | body     | all other texts of a card                        |
 * | label    | names the value below or beside it               |
 * | hint     | a remark on something, such as a place or person |
 * | caption  | the least: times, table headings, small print    |
 * | link     | leads somewhere                                  |
 */
export const looks = StyleSheet.create({
  figure: look('semiBold', 22, darkerBlue),
  heading: look('semiBold', 20, darkerBlue),
  title: look('semiBold', 18, darkerBlue),
  subtitle: look('semiBold', 16, darkerBlue),
  value: look('medium', 16, charcoal),
  message: look('regular', 15, pureGray, { lineHeight: fontScaling(22) }),
  strong: look('semiBold', 14, darkerBlue),
  body: look('medium', 14, charcoal),
  label: look('medium', 14, grayVariant),
  hint: look('regular', 13, grayVariant),
  caption: look('medium', 12, grayVariant),
  link: look('semiBold', 12, readable(themeColor)),
});

export type Look = keyof typeof looks;

/*
 * Draws groups of horizontal bars with labels on the left, values behind the bars and an axis
 * below. The step of the axis is worked out first, and the axis numbers and the share of each bar
 * follow from it. The labels and the bars are two separate columns that both go through groupBars
 * and count one LINE per bar, which keeps them level. Fill draws the bar itself, plain or with a
 * gradient.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { CText } from '@/components/CText';
import { colors, fonts, metrics } from '@/core/theme';
import type { ChartBar } from '@/core/utils/charts';
import { groupBars, inWords, LINE, largestOf, lengthOf, textOf } from './values';

interface Props {
  /** Read by screen readers before the values. */
  title: string;
  /**
   * A bar whose label is undefined joins the group of the bar before it, and the group shows the
   * label of its first bar.
   */
  bars: readonly ChartBar[];
  /** Shown after the numbers of the axis. */
  unit?: string;
  /**
   * The number of equal parts of the axis. There is one grid line more than this, as 0 has one
   * too.
   */
  sections?: number;
  /** The end of the axis. By default a round number above the largest value. */
  full?: number;
  /**
   * The height of a bar within its row; the row stays one LINE high whatever is given here.
   */
  thickness?: number;
}

/** The next round number, for a readable axis. */
const roundUp = (value: number) => {
  // The logarithm of 0 is -Infinity, which would end in a step of 0 and in shares of 0 / 0. With
  // nothing to show, each section counts 1 instead.
  if (!value) return 1;
  // The power of ten at or below the value. For 13.3 it is 10: a step of 10 is too small and 20 is
  // the first that fits. For 60 even 50 is too small, so the result is 100.
  const power = 10 ** Math.floor(Math.log10(value));
  return power * ([1, 2, 2.5, 5].find((step) => step * power >= value) ?? 10);
};

/** The width of the longest number with some space. */
const widthOf = (numbers: readonly string[]) =>
  7.5 * Math.max(...numbers.map(({ length }) => length)) + 6;

/** Horizontal bars over an axis. */
export const HorizontalBars = ({
  title,
  bars,
  unit = '',
  sections = 6,
  full,
  thickness = 10,
}: Props) => {
  // Rounding the step up, not the end, keeps every number of the axis round and the end at or
  // above the largest value. A given full is divided as it is, so bars may exceed it: their share
  // is then cut to 1, while their text stays the same. A full of 0 counts as not given.
  const step = full ? full / sections : roundUp(largestOf(bars) / sections);
  const places = Array.from({ length: sections + 1 }, (_, section) => section);
  // Three digits hide the errors of floating point, such as 3 * 0.1 = 0.30000000000000004, and
  // Number drops trailing zeros. With a full of 100 and 6 sections, the first step reads 16.7.
  const numbers = places.map((place) => `${Number((place * step).toPrecision(3))}${unit}`);
  // All numbers get the same width, so that a margin of minus half of it centres each on its grid
  // line. "120K" has 4 characters and gives 36.
  const width = widthOf(numbers);
  // Shows every other number if there is no room for all.
  const every = width * sections < metrics.window.width - 178 ? 1 : 2;
  return (
    <View role="img" accessible aria-label={inWords(title, bars)} style={styles.chart}>
      <View style={styles.labels}>
        {groupBars(bars).map((group, index) => (
          <View key={index} style={[styles.group, { height: group.length * LINE }]}>
            <CText look="caption" textMessage={group[0].label} numberOfLines={2} />
          </View>
        ))}
      </View>
      <View style={styles.plot}>
        {places.map((place) => (
          <View key={place} style={[styles.rule, { left: `${(place / sections) * 100}%` }]} />
        ))}
        {groupBars(bars).map((group, index) => (
          <View key={index} style={styles.group}>
            {group.map((bar, place) => (
              <View key={place} style={styles.row}>
                <Fill
                  bar={bar}
                  thickness={thickness}
                  share={Math.min(lengthOf(bar) / (step * sections), 1)}
                />
                <CText
                  look="caption"
                  color={bar.textColor}
                  textMessage={textOf(bar)}
                  numberOfLines={1}
                  style={styles.text}
                />
              </View>
            ))}
          </View>
        ))}
        <View style={styles.axis}>
          {places
            .filter((place) => place % every === 0)
            .map((place) => (
              <CText
                key={place}
                look="caption"
                textMessage={numbers[place]}
                numberOfLines={1}
                style={[
                  styles.number,
                  { left: `${(place / sections) * 100}%`, width, marginLeft: -width / 2 },
                ]}
              />
            ))}
        </View>
      </View>
    </View>
  );
};

/**
 * One bar, whose share from 0 to 1 is its part of the row's width. The gradient is drawn over the
 * plain colour, and only if the bar has an endColor.
 */
const Fill = ({ bar, thickness, share }: { bar: ChartBar; thickness: number; share: number }) => {
  // An empty colour counts as missing too, which ?? would let through.
  const color = bar.color || colors.lightGray;
  // Gradient names are global in the page: equal names must mean equal colours.
  const gradient = `bar${color}${bar.endColor}`.replace(/\W/g, '');
  return (
    <View
      style={[styles.fill, { width: `${share * 100}%`, height: thickness, backgroundColor: color }]}
    >
      {bar.endColor ? (
        <Svg width="100%" height={thickness}>
          <Defs>
            <LinearGradient id={gradient}>
              <Stop offset="0" stopColor={color} />
              <Stop offset="1" stopColor={bar.endColor} />
            </LinearGradient>
          </Defs>
          <Rect width="100%" height={thickness} fill={`url(#${gradient})`} />
        </Svg>
      ) : null}
    </View>
  );
};

/**
 * The rules end one LINE above the bottom, which is the height of the axis, so they stop where the
 * numbers begin.
 */
const styles = StyleSheet.create({
  chart: { flexDirection: 'row', gap: 8 },
  labels: { maxWidth: '30%' },
  // Space for the value at the end of the longest bar.
  plot: { flex: 1, marginRight: 56 },
  group: { justifyContent: 'center', marginBottom: 12 },
  row: { flexDirection: 'row', alignItems: 'center', height: LINE },
  fill: { borderTopRightRadius: 8, borderBottomRightRadius: 8, overflow: 'hidden' },
  text: { marginLeft: 6, fontFamily: fonts.families2.semiBold },
  rule: { position: 'absolute', top: 0, bottom: LINE, width: 1, backgroundColor: colors.whiteFive },
  axis: { height: LINE },
  number: { position: 'absolute', textAlign: 'center' },
});

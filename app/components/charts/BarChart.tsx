import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { colors } from '@/core/theme';
import type { ChartBar } from '@/core/utils/charts';
import { hasMouse } from '@/platform/device';
import { groupBars, inWords, LINE, largestOf, lengthOf, textOf } from './values';

interface Props {
  /** Read by screen readers before the values. */
  title: string;
  bars: readonly ChartBar[];
  /** The height of a bar with the value `full`. Higher values exceed it. */
  height?: number;
  /** Defaults to the largest value. */
  full?: number;
  barWidth?: number;
  /** The width for a label's longest word. Bars with longer words are spaced wider. */
  labelWidth?: number;
  /** The number of grid lines. Without any, no axis is drawn either. */
  sections?: number;
  /** Scrolls to the last bars if there is no room for all, aligned to the start of a group. */
  endsNow?: boolean;
  /** Test identifier of the labels, followed by the group's index. */
  labelTestID?: string;
}

/** Vertical bars. They scroll sideways on narrow phones. */
export const BarChart = ({
  title,
  bars,
  height = 120,
  full = largestOf(bars),
  barWidth = 14,
  labelWidth = 50,
  sections = 0,
  endsNow = false,
  labelTestID,
}: Props) => {
  const [width, setWidth] = useState(0);
  const scroller = useRef<ScrollView>(null);
  const groups = groupBars(bars);
  const unit = full ? height / full : 0;
  const top = Math.max(height, largestOf(bars) * unit);
  const needed = Math.max(...groups.map(widthOf));
  const isWhole = endsNow && needed * groups.length > width && needed < width;
  const evenly = width / groups.length - 2 * SPACE;
  const wholeGroup = isWhole ? { width: width / Math.floor(width / needed) } : null;
  return (
    <View
      role="img"
      accessible
      aria-label={inWords(title, bars)}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <ScrollView
        ref={scroller}
        horizontal
        onContentSizeChange={() => endsNow && scroller.current?.scrollToEnd({ animated: false })}
        showsHorizontalScrollIndicator={hasMouse}
        contentContainerStyle={[styles.chart, { minHeight: sections && LINE + top }]}
      >
        {Array.from({ length: sections && sections + 1 }, (_, section) => (
          <View
            key={section}
            style={[
              styles.rule,
              { top: LINE + top - (height * section) / sections },
              !section && styles.axis,
            ]}
          />
        ))}
        {groups.map((group, index) => (
          <View
            key={index}
            // Spread evenly, as far as the labels allow.
            style={[styles.group, { minWidth: (0.8 * width) / groups.length }, wholeGroup]}
          >
            <View style={[styles.bars, { height: LINE + top }]}>
              {group.map((bar, place) => (
                <Bar key={place} bar={bar} width={barWidth} height={lengthOf(bar) * unit} />
              ))}
            </View>
            <CText
              testID={labelTestID && `${labelTestID}${index}`}
              look="caption"
              textMessage={group[0].label}
              style={[styles.label, { maxWidth: Math.max(evenly, roomFor(group[0], labelWidth)) }]}
            />
          </View>
        ))}
      </ScrollView>
    </View>
  );
};

const Bar = ({ bar, width, height }: { bar: ChartBar; width: number; height: number }) => (
  <View style={styles.bar}>
    <CText look="caption" color={bar.textColor} textMessage={textOf(bar)} numberOfLines={1} />
    <View
      style={[styles.fill, { width, height, backgroundColor: bar.color || colors.lightGray }]}
    />
  </View>
);

const SPACE = 4;

const LETTER = 8;
const DIGIT = 6.2;

/** The width that the values above a group's bars need. */
const widthOf = (group: readonly ChartBar[]) =>
  group.reduce((sum, bar) => sum + DIGIT * String(textOf(bar)).length + 3, 2 * SPACE);

/** Labels wrap before the bars are spaced wider. */
const roomFor = ({ label = '' }: ChartBar, labelWidth: number) => {
  const longest = Math.max(
    ...String(label)
      .split(/\s/)
      .map((word) => word.length),
  );
  return Math.min(Math.max(longest * LETTER, 50), labelWidth);
};

const styles = StyleSheet.create({
  chart: { flexGrow: 1, justifyContent: 'space-around' },
  rule: { position: 'absolute', left: 0, right: 0, height: 1, backgroundColor: colors.whiteFive },
  axis: { backgroundColor: colors.lightGray },
  group: { alignItems: 'center', paddingHorizontal: SPACE },
  bars: { flexDirection: 'row', alignItems: 'flex-end', gap: 3 },
  bar: { alignItems: 'center', gap: 3 },
  fill: { borderTopLeftRadius: 4, borderTopRightRadius: 4 },
  label: { marginTop: 6, textAlign: 'center' },
});

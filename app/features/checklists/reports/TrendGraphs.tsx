/*
 * Draws the completion trend as a line and the compliance trend as bars, each in a card with its
 * average. Both graphs pass their list through inGraph, which labels the entries by counting back
 * from `last` and turns them oldest first. Frame adds the title, the range of days and the
 * average, which is taken from the answer and not computed from the entries.
 */
import type { Dayjs } from 'dayjs';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { BarChart } from '@/components/charts/BarChart';
import { LineChart } from '@/components/charts/LineChart';
import { getText } from '@/core/texts';
import { colors, readable } from '@/core/theme';
import type { Trend } from '../records';

interface FrameProps {
  title: string;
  /** The latest day. */
  last: Dayjs;
  /**
   * Shown as 0% if it is missing.
   */
  average?: number | null;
  averageLabel: string;
  averageColor?: string;
  /** Prefix of the test identifiers. */
  testID?: string;
  children: ReactNode;
}

/**
 * With 10 March as the last day, 0 gives "10 Mar" and 5 gives "05 Mar", the start of the range in
 * the heading. That range covers six days even if the list is shorter.
 */
const showDay = (last: Dayjs, daysBefore = 0) => last.subtract(daysBefore, 'day').format('DD MMM');

/** A graph for six days with a summary. */
const Frame = ({ title, last, testID, children, ...rest }: FrameProps) => (
  <Card testID={testID && `${testID}Outer`} style={styles.card}>
    <View style={styles.head}>
      <View style={styles.title}>
        <CText
          look="subtitle"
          role="heading"
          testID={testID && `${testID}Name`}
          textMessage={title}
        />
        <CText
          look="caption"
          testID={testID ? `${testID}DateRange` : 'dateRange'}
          textMessage={`${showDay(last, 5)} ${getText('to')} ${showDay(last)}`}
        />
      </View>
      <View style={styles.average}>
        <CText look="subtitle" color={rest.averageColor} textMessage={`${rest.average ?? 0}%`} />
        <CText look="caption" textMessage={rest.averageLabel} />
      </View>
    </View>
    <View style={styles.graph}>{children}</View>
  </Card>
);

/** The server sends the latest day first, but graphs show it last. */
const inGraph = <Entry extends object>(list: Entry[] | null | undefined, last: Dayjs) =>
  (list ?? []).map((entry, age) => ({ ...entry, label: showDay(last, age) })).reverse();

/**
 * "85" gives 85. Null, undefined and texts such as "NA" give 0, so graphs and comparisons never
 * get NaN.
 */
export const numberOf = (value: unknown) => Number(value) || 0;

/**
 * The limit itself is excluded: 90 is still dark orange, 91 has the theme colour.
 */
const GOOD = 90;

interface Props {
  data: Trend;
  /**
   * Has to be the day of the first entry in both lists. The labels depend on the position alone,
   * so the entry at index 2 is labelled two days earlier, and a skipped day would shift the older
   * labels.
   */
  last: Dayjs;
}

export const CompletionGraph = ({ data, last }: Props) => {
  const points = inGraph(data.completionList, last).map(({ completionRate, label }) => {
    const value = numberOf(completionRate);
    const color = value > GOOD ? colors.themeColor : colors.dark_orange;
    return { value, label, text: `${value}%`, textColor: readable(color) };
  });
  // Without entries the whole card is left out. ComplianceGraph keeps its card and draws no bars.
  if (!points.length) return null;
  const title = getText('completion_trend');
  return (
    <Frame
      testID="lineGraph"
      title={title}
      last={last}
      average={data.averageCompletion}
      averageLabel={getText('avg_completion')}
    >
      <LineChart title={title} points={points} />
    </Frame>
  );
};

export const ComplianceGraph = ({ data, last }: Props) => {
  // The index counts from the oldest day, as the list is already reversed. The colours merely
  // alternate, starting with the theme colour, and say nothing about the score, unlike those of
  // the completion graph.
  const bars = inGraph(data.complianceList, last).map(({ complianceScore, label }, index) => ({
    value: numberOf(complianceScore),
    label,
    color: index % 2 ? colors.dark_orange : colors.themeColor,
  }));
  const title = getText('compliance_trend');
  return (
    <Frame
      title={title}
      last={last}
      average={data.averageCompliance}
      averageLabel={getText('avg_compliance')}
      averageColor={readable(colors.dark_orange)}
    >
      <BarChart title={title} bars={bars} full={100} barWidth={8} labelTestID="dateLabel" />
    </Frame>
  );
};

const styles = StyleSheet.create({
  card: { gap: 14, marginTop: 14, padding: 14 },
  head: { flexDirection: 'row', gap: 12 },
  title: { flex: 1, gap: 2 },
  // Uses the full width, which six days need on small phones.
  graph: { marginHorizontal: -10 },
  average: { alignItems: 'flex-end', gap: 2 },
});

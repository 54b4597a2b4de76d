import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { LegendEntry } from '@/components/charts/LegendEntry';
import { Amount } from '@/components/dashboards/Amount';
import type { TrendBars, TrendSeries } from '@/components/dashboards/records';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import type { ChartBar } from '@/core/utils/charts';
import { HourBars } from './HourBars';

interface Props {
  hourlyData?: TrendSeries;
  displayTitle?: boolean;
  /** Called for a press anywhere on the graph. */
  onPress?: () => void;
}

const { themeColor: CURRENT, dark_orange: LAST_WEEK } = colors;

/** An hour has two bars: its own and that of last week. */
const toPair = (bars: TrendBars): ChartBar[] => [
  {
    label: bars.time ?? '',
    value: Number(bars.currentScore),
    text: bars.currentValue ?? '',
    color: bars.currentScoreColor || CURRENT,
  },
  {
    spoken: getText('lw'),
    value: Number(bars.lwScore),
    text: bars.lwValue ?? '',
    color: bars.lwScoreColor || LAST_WEEK,
  },
];

/** Hourly figures compared with last week. */
export const HourlyTrendGraph = memo(({ hourlyData, displayTitle = false, onPress }: Props) => {
  const { header, totalValue, totalVariance, totalVarianceColor, chartData } = hourlyData ?? {};
  const Box = onPress ? Touchable : View;
  // The servers set the colours.
  const { currentScoreColor, lwScoreColor } = chartData?.[0] ?? {};
  return (
    <Box testID="hourlyTrendGraph" onPress={onPress} style={styles.graph}>
      {displayTitle ? (
        <View style={styles.head}>
          <CText look="subtitle" textMessage={header} style={styles.title} />
          <CText look="label" textMessage={getText('total')} />
          <Amount value={totalValue} variation={totalVariance} color={totalVarianceColor} />
        </View>
      ) : null}
      <HourBars title={header} bars={chartData?.flatMap(toPair)} height={70} />
      <View style={styles.legend}>
        <LegendEntry color={currentScoreColor || CURRENT} name={getText('current')} />
        <LegendEntry color={lwScoreColor || LAST_WEEK} name={getText('lw')} />
      </View>
    </Box>
  );
});

const styles = StyleSheet.create({
  graph: { marginTop: 5 },
  head: { flexDirection: 'row', alignItems: 'baseline', gap: 6, marginBottom: 8 },
  title: { flex: 1 },
  legend: { flexDirection: 'row', justifyContent: 'center', gap: 15, marginTop: 10 },
});

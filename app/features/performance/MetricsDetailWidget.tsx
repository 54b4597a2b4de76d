import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { FittedText } from '@/components/FittedText';
import { TooltipComponent } from '@/components/TooltipComponent';
import { readable } from '@/core/theme';
import type { Metric } from './records';
import { getVarianceColor, writeVariance } from './variance';

/** A figure with its change and an explanation. */
export const MetricsDetailWidget = ({ item }: { item: Metric }) => {
  const { label, value, variance, description } = item;
  const change = writeVariance(variance);
  return (
    <Card testID="metricsDetailWidget" style={styles.card}>
      <View style={styles.row}>
        <CText
          testID="labelContainer"
          look="label"
          textMessage={label}
          numberOfLines={2}
          style={styles.label}
        />
        {description ? (
          <View testID="tooltipContainer">
            <TooltipComponent description={description} />
          </View>
        ) : null}
      </View>
      <View style={styles.figures}>
        <FittedText testID="valueContainer" look="title" textMessage={value} />
        {change ? (
          <View testID="varianceIcon">
            <CText
              testID="variancePercentage"
              look="strong"
              color={readable(getVarianceColor(variance))}
              textMessage={change}
            />
          </View>
        ) : null}
      </View>
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { flexGrow: 1, flexBasis: '45%', maxWidth: '49%', justifyContent: 'space-between', gap: 6 },
  row: { flexDirection: 'row', gap: 8 },
  label: { flex: 1 },
  figures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: 6,
  },
});

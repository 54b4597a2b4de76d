import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { box } from '@/components/dashboards/styles';
import { FittedText } from '@/components/FittedText';
import { getText } from '@/core/texts';
import { colors, readable } from '@/core/theme';
import type { Delivered } from '../records';

interface Column {
  name: string;
  field: 'orders' | 'totalOrdersPercentage' | 'orderVariation';
}

interface Props {
  rows: readonly Delivered[];
  columns: readonly Column[];
}

/** From the fastest deliveries to the slowest. Further rows have no dot. */
const DOTS = ['#06C96B', '#F3C977', '#FF6D1B', '#FC0F3C'];

/** The share of orders by delivery time. */
export const DeliveryTimes = ({ rows, columns }: Props) => {
  const cellOf = (field: Column['field']) => [
    styles.cell,
    columns.length > 2 && (field === 'orderVariation' ? styles.change : styles.narrow),
  ];
  return (
    <View style={styles.table}>
      <View style={styles.line}>
        <CText look="caption" textMessage={getText('timeStr')} style={styles.name} />
        {columns.map(({ name, field }) => (
          <CText key={field} look="caption" textMessage={name} style={cellOf(field)} />
        ))}
      </View>
      {rows.map((row, index) => (
        <View key={index} testID="deliveryTime" style={styles.line}>
          <View style={[styles.dot, { backgroundColor: DOTS[index] }]} />
          <CText look="body" textMessage={row.key} style={styles.name} />
          {columns.map(({ field }) => (
            <FittedText
              key={field}
              look="strong"
              color={
                field === 'orderVariation' && row.varianceColor
                  ? readable(row.varianceColor, colors.offGray)
                  : undefined
              }
              textMessage={row[field]}
              style={cellOf(field)}
            />
          ))}
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  table: { ...box, gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flex: 1 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  cell: { width: '26%', textAlign: 'right' },
  narrow: { width: '21%' },
  // Such as "+150.0%", also on a small phone.
  change: { width: '24%' },
});

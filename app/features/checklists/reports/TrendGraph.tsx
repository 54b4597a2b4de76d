import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';

interface Props {
  title: string;
  /** The label for the covered days. */
  dateRange: string;
  average?: number | null;
  averageLabel: string;
  averageColor?: string;
  /** Prefix of the test identifiers. */
  testID?: string;
  children: ReactNode;
}

/** A graph for six days with a summary. */
export const TrendGraph = ({ title, dateRange, testID, children, ...rest }: Props) => (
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
          textMessage={dateRange}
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

const styles = StyleSheet.create({
  card: { gap: 14, marginTop: 14, padding: 14 },
  head: { flexDirection: 'row', gap: 12 },
  title: { flex: 1, gap: 2 },
  // Uses the full width, which six days need on small phones.
  graph: { marginHorizontal: -10 },
  average: { alignItems: 'flex-end', gap: 2 },
});

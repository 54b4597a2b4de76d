import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { BarChart } from '@/components/charts/BarChart';
import { getText } from '@/core/texts';
import type { ChartBar } from '@/core/utils/charts';

interface Props {
  title?: string | null;
  /** A value of 1 is a full bar. */
  bars?: readonly ChartBar[];
  height: number;
}

/** Hourly bars. */
export const HourBars = ({ title, bars, height }: Props) =>
  bars?.length ? (
    <BarChart title={title ?? ''} bars={bars} height={height} full={1} />
  ) : (
    <View style={styles.nothing}>
      <CText look="message" textMessage={getText('noData')} />
    </View>
  );

const styles = StyleSheet.create({
  nothing: { alignItems: 'center', justifyContent: 'center', height: 120 },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { BarChart } from '@/components/charts/BarChart';
import { LegendEntry } from '@/components/charts/LegendEntry';
import { CardTitle } from '@/components/dashboards/CardTitle';
import { ChoiceHeader } from '@/components/headers/ChoiceHeader';
import { Chips } from '@/components/inputs/Chips';
import { colors, readable } from '@/core/theme';
import type { ChartBar } from '@/core/utils/dashboard';
import { useDispatch, useFields } from '@/state/hooks';
import type { Requested } from '@/state/useRequest';
import { CURRENT, getDailyBars, getWeeklyBars, LAST_WEEK } from '../charts';
import { getOrderTrendsFilter } from '../filters';
import { RatingsCard } from '../RatingsCard';
import {
  fetchDailyTrendsData,
  fetchWeeklyTrendsData,
  setDailyTrendsFilter,
  setWeeklyTrendsFilter,
} from '../state';
import { useFigures } from '../useFigures';

const ALL = 'All';

interface Props {
  request: Requested<unknown>;
  bars: ChartBar[];
  sections: number;
  hasLegend?: boolean;
  /** Whose orders can be seen alone. */
  categories: string[];
  category: string;
  onSelect: (category: string) => void;
}

const TrendChart = ({
  request,
  bars,
  sections,
  hasLegend,
  categories,
  category,
  onSelect,
}: Props) => (
  <RatingsCard request={request} data={{ bars }}>
    {() => (
      <>
        <CardTitle
          title="Order C-SAT"
          aside={
            hasLegend ? (
              <View style={styles.legend}>
                <LegendEntry color={CURRENT} name="Current" />
                <LegendEntry color={LAST_WEEK} name="vs Last Week" />
              </View>
            ) : null
          }
        />
        <BarChart title="Order C-SAT" bars={bars} sections={sections} />
        <View style={styles.chips}>
          <Chips chips={categories} selected={[category]} onPress={onSelect} />
        </View>
      </>
    )}
  </RatingsCard>
);

/** The orders' stars day by day. */
const OrdersTrendChartDaily = () => {
  const dispatch = useDispatch();
  const category = useFields('cSatState', 'dailyTrendsFilter').dailyTrendsFilter ?? ALL;
  const flag = getOrderTrendsFilter(category);
  const trend = useFigures('dailyTrendsData', (...about) => fetchDailyTrendsData(flag, ...about), [
    flag,
  ]);
  return (
    <TrendChart
      request={trend}
      bars={getDailyBars(trend.data)}
      sections={5}
      hasLegend
      categories={[ALL, 'Delivery', 'Non-delivery']}
      category={category}
      // The chosen one again takes the choice back.
      onSelect={(chosen) => dispatch(setDailyTrendsFilter(chosen === category ? ALL : chosen))}
    />
  );
};

/** The orders' stars week by week. */
const OrdersTrendChartWeekly = () => {
  const dispatch = useDispatch();
  const category = useFields('cSatState', 'weeklyTrendsFilter').weeklyTrendsFilter ?? ALL;
  const flag = getOrderTrendsFilter(category);
  const trend = useFigures(
    'weeklyTrendsData',
    (...about) => fetchWeeklyTrendsData(flag, ...about),
    [flag],
  );
  return (
    <TrendChart
      request={trend}
      bars={getWeeklyBars(trend.data, category === ALL ? 'overall' : category.toLowerCase())}
      sections={3}
      categories={[ALL, 'Delivery']}
      category={category}
      onSelect={(chosen) => dispatch(setWeeklyTrendsFilter(chosen))}
    />
  );
};

/** How the orders' stars have changed. */
export const OrdersTrends = () => {
  const [isWeekly, setWeekly] = useState(0);
  return (
    <View>
      <View style={styles.header}>
        <ChoiceHeader
          title="TRENDS"
          choices={['Daily', 'Weekly']}
          selected={isWeekly}
          onSelect={setWeekly}
        />
      </View>
      <CText
        look="caption"
        color={readable(colors.themeColor)}
        textMessage="* independent date/time filters"
        style={styles.note}
      />
      {isWeekly ? <OrdersTrendChartWeekly /> : <OrdersTrendChartDaily />}
    </View>
  );
};

const styles = StyleSheet.create({
  legend: { flexDirection: 'row', gap: 10 },
  chips: { alignItems: 'center', marginTop: 14 },
  // As wide as the cards.
  header: { marginHorizontal: -16 },
  note: { marginBottom: 8 },
});

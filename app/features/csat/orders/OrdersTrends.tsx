import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { BarChart } from '@/components/charts/BarChart';
import { LegendEntry } from '@/components/charts/LegendEntry';
import { CardTitle } from '@/components/dashboards/CardTitle';
import { ChoiceHeader } from '@/components/headers/ChoiceHeader';
import { Chips } from '@/components/inputs/Chips';
import { getText } from '@/core/texts';
import { colors, readable } from '@/core/theme';
import type { ChartBar } from '@/core/utils/charts';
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
  /** Called inside the card, whose `Guard` catches damaged data. Without data there are empty bars. */
  getBars: () => ChartBar[];
  sections: number;
  hasLegend?: boolean;
  /** The categories that can be selected. */
  categories: string[];
  category: string;
  onSelect: (category: string) => void;
}

/** The trend of all orders or of one category. */
const useTrend = <Field extends 'dailyTrendsData' | 'weeklyTrendsData'>(
  field: Field,
  fetch: typeof fetchDailyTrendsData,
  category: string,
) => {
  const flag = getOrderTrendsFilter(category);
  return useFigures(field, (...about) => fetch(flag, ...about), [flag]);
};

const TrendChart = ({
  request,
  getBars,
  sections,
  hasLegend,
  categories,
  category,
  onSelect,
}: Props) => (
  <RatingsCard request={request} data={{ getBars }}>
    {() => (
      <>
        <CardTitle
          title={getText('orderCsat')}
          aside={
            hasLegend ? (
              <View style={styles.legend}>
                <LegendEntry color={CURRENT} name={getText('current')} />
                <LegendEntry color={LAST_WEEK} name={getText('vsLastWeek')} />
              </View>
            ) : null
          }
        />
        <BarChart title={getText('orderCsat')} bars={getBars()} sections={sections} endsNow />
        <View style={styles.chips}>
          <Chips chips={categories} selected={[category]} onPress={onSelect} />
        </View>
      </>
    )}
  </RatingsCard>
);

/** Daily and weekly order ratings. */
export const OrdersTrends = () => {
  const dispatch = useDispatch();
  const [isWeekly, setWeekly] = useState(0);
  const filters = useFields('cSatState', 'dailyTrendsFilter', 'weeklyTrendsFilter');
  const ofDays = filters.dailyTrendsFilter ?? ALL;
  const ofWeeks = filters.weeklyTrendsFilter ?? ALL;
  const daily = useTrend('dailyTrendsData', fetchDailyTrendsData, ofDays);
  const weekly = useTrend('weeklyTrendsData', fetchWeeklyTrendsData, ofWeeks);
  return (
    <View>
      <View style={styles.header}>
        <ChoiceHeader
          title={getText('trends')}
          choices={[getText('daily'), getText('weekly')]}
          selected={isWeekly}
          onSelect={setWeekly}
        />
      </View>
      <CText
        look="caption"
        color={readable(colors.themeColor)}
        textMessage={getText('ownFilters')}
        style={styles.note}
      />
      {isWeekly ? (
        <TrendChart
          request={weekly}
          getBars={() => getWeeklyBars(weekly.data, ofWeeks === ALL ? 'overall' : ofWeeks)}
          sections={3}
          categories={[ALL, 'Delivery']}
          category={ofWeeks}
          onSelect={(chosen) => dispatch(setWeeklyTrendsFilter(chosen))}
        />
      ) : (
        <TrendChart
          request={daily}
          getBars={() => getDailyBars(daily.data)}
          sections={5}
          hasLegend
          categories={[ALL, 'Delivery', 'Non-delivery']}
          category={ofDays}
          // Tapping the selected category deselects it.
          onSelect={(chosen) => dispatch(setDailyTrendsFilter(chosen === ofDays ? ALL : chosen))}
        />
      )}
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

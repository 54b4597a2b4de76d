/*
 * Shows the weekly bars of one figure in a sheet. The title, store count and values all come from
 * the route's parameters, so no request is made.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import { CardTitle } from '@/components/dashboards/CardTitle';
import { BackSheet } from '@/components/sheets/BackSheet';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { BarChartWithDetails } from '../cards/TrendCard';

/** The weekly values of a figure. */
export const WeeklyTrend = () => {
  const { title = '', relatedData } = useParams('WEEKLYTREND');
  // `requestedData` is a bare list of chart items, whereas the chart takes a series. That is why
  // it is wrapped as `dataSet` below. Without `relatedData` each of these is undefined.
  const { totalStore, label, subLabel, requestedData } = relatedData ?? {};
  return (
    <BackSheet
      testID="back-button"
      title={title}
      flexValue={0.95}
      aside={
        isEmpty(totalStore) ? null : (
          <CText look="hint" textMessage={`${totalStore} ${getText('stores')}`} />
        )
      }
    >
      <ScrollView contentContainerStyle={styles.body}>
        <CardTitle title={label} note={subLabel} />
        <BarChartWithDetails title={title} series={{ dataSet: requestedData }} maxBound={30} />
      </ScrollView>
    </BackSheet>
  );
};

const styles = StyleSheet.create({ body: { padding: 20 } });

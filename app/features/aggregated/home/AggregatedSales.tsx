/*
 * Makes the two requests for the home's score card and sales, and shows their cards side by side,
 * below a hint if the sales answer has one.
 */
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { SideRow } from '@/components/dashboards/SideRow';
import { fetchAggregatorSalesData, fetchScoreCardData, useHomeFigures } from '@/state/year';
import { AggregatedTopSales } from './AggregatedTopSales';
import { ScoreCard } from './ScoreCard';

/** The monthly and yearly figures of the home's store. */
export const AggregatedSales = () => {
  const scores = useHomeFigures('scoreCardData', fetchScoreCardData);
  // Requested here rather than in the card, because the hint above both cards needs this answer
  // too.
  const sales = useHomeFigures('aggregatedSalesData', fetchAggregatorSalesData);
  const { dataShownForLabel } = sales.data;
  return (
    <View style={styles.cards}>
      {dataShownForLabel ? <CText look="hint" textMessage={dataShownForLabel} /> : null}
      <SideRow>
        <AggregatedTopSales request={sales} />
        <ScoreCard request={scores} />
      </SideRow>
    </View>
  );
};

const styles = StyleSheet.create({ cards: { gap: 8 } });

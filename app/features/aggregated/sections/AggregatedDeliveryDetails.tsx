/*
 * Shows weekly delivery figures as a row of cards that people swipe through. One request supplies
 * the series for the whole row, and each card takes the series at its own position. Within a card,
 * the first week decides whether there is a legend and a chart or the note that there are no
 * figures.
 */
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { HorizontalBars } from '@/components/charts/HorizontalBars';
import { LegendEntry } from '@/components/charts/LegendEntry';
import { FiguresCard } from '@/components/dashboards/FiguresCard';
import { SideRow } from '@/components/dashboards/SideRow';
import { Titled } from '@/components/dashboards/Titled';
import { getText } from '@/core/texts';
import { colors, metrics, readable } from '@/core/theme';
import { convertedDeliveryData } from '@/core/utils/charts';
import { NoFigures } from '../cards/NoFigures';
import type { Series } from '../records';
import { fetchAggregateDeliveryData, useFigures } from '../state';

/**
 * The positions are fixed instead of being taken from the answer, so the four cards exist while
 * the request is still loading. An answer with three series leaves the fourth card without data,
 * and a fifth series would not be shown.
 */
const CHARTS = [0, 1, 2, 3];

/** Each week has two bars: for all hours and for rush hours. */
const Chart = ({ label, labels, valueSuffix, dataSet }: Series) => {
  // Undefined for a missing or an empty list. The legend takes both of its colours from this item:
  // `gradientColor` for all hours and `frontColor` for rush hours.
  const first = dataSet?.[0];
  // The colours fall back with `||`, so an empty string counts as missing too. The legend then
  // uses light gray, while the colour handed to the bars starts from charcoal and goes through
  // `readable`.
  return (
    <>
      <View style={styles.head}>
        <View style={styles.titles}>
          <CText look="subtitle" role="heading" textMessage={label} />
          <CText look="caption" textMessage={labels} />
        </View>
        {first ? (
          <View>
            <LegendEntry
              testID="delivery"
              name={getText('overall')}
              color={first.gradientColor || colors.lightGray}
            />
            <LegendEntry
              testID="non-delivery"
              name={getText('peak')}
              color={first.frontColor || colors.lightGray}
            />
          </View>
        ) : null}
      </View>
      {first ? (
        <HorizontalBars
          title={label ?? ''}
          bars={convertedDeliveryData(
            dataSet,
            valueSuffix,
            readable(first.gradientColor || colors.charcoal),
          )}
          unit={valueSuffix ?? ''}
          sections={5}
          thickness={8}
        />
      ) : (
        <NoFigures />
      )}
    </>
  );
};

/** Weekly delivery figures. */
export const AggregatedDeliveryDetails = () => {
  const request = useFigures(
    'aggregateDeliveryState',
    'aggreagteDeliveryData',
    fetchAggregateDeliveryData,
  );
  // Undefined until the answer arrives, hence the `?.` at each position below.
  const charts = request.data.details?.relatedData;
  return (
    <Titled title={getText('weeklyTrend')} note={getText('swipeText')}>
      <SideRow>
        {CHARTS.map((index) => (
          <FiguresCard key={index} request={request} data={charts?.[index]} style={styles.card}>
            {(series) => <Chart {...series} />}
          </FiguresCard>
        ))}
      </SideRow>
    </Titled>
  );
};

/**
 * On a window 360 wide a card takes 360 - 64 = 296, which leaves 64 for the margins and the edge
 * of the next card.
 */
const styles = StyleSheet.create({
  // Narrower than the screen, so that the next card is visible.
  card: { width: metrics.window.width - 64, minHeight: 250, marginVertical: 4 },
  head: { flexDirection: 'row', gap: 8, marginBottom: 12 },
  titles: { flex: 1 },
});

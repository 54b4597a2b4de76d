/*
 * Shows discounts and their orders, either in total or for one of two kinds, above a weekly chart.
 * Two requests supply the figures, and the buttons switch between parts of the first answer
 * without fetching again. The chart has its own request and doesn't depend on the chosen button.
 */
import { useState } from 'react';
import { FigureRow } from '@/components/dashboards/FigureRow';
import { FiguresCard } from '@/components/dashboards/FiguresCard';
import { Titled } from '@/components/dashboards/Titled';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { TrendCard } from '../cards/TrendCard';
import { SectionButtons } from '../details/SectionButtons';
import { fetchSgTsgChartDetails, fetchSgTsgDetailsCardData, useFigures } from '../state';

const SLICE = 'aggregatedSgTsgDetailsState';

/**
 * Keeps the slice, fields and fetchers of both requests together. As it calls hooks, it must run
 * on each render of a component and not behind a condition.
 */
export const useDiscounts = () => ({
  card: useFigures(SLICE, 'aggreagteSgTsgData', fetchSgTsgDetailsCardData),
  chart: useFigures(SLICE, 'aggreagteChartData', fetchSgTsgChartDetails),
});

/**
 * The ids carry meaning: 0 stands for the total, and the others are one higher than the position
 * of their card in `kpiCards`. A new kind needs the next id and a card at the matching position.
 */
const GROUPS = [
  { id: 0, cardName: getText('overall') },
  { id: 1, cardName: 'SG' },
  { id: 2, cardName: 'TSG' },
];

/** Discounts, in total or by kind. */
export const AggregatedSgTsgDetailsNew = () => {
  const { card, chart } = useDiscounts();
  // Starts with the total. With group 2, `kpiCards[2 - 1]` gives the second card; with group 0,
  // which is falsy, `bookedSales` is used instead and no index of -1 is ever read.
  const [group, setGroup] = useState(0);
  // Both are undefined until there are details, and a kind without a card gives undefined as well,
  // so the card below gets no data in these cases.
  const { bookedSales, kpiCards } = card.data.details ?? {};
  // In the row for orders, null fills the second place because there is no share of sales to show.
  // The variance thus stays third, as in the row above it.
  return (
    <>
      <SectionButtons
        testID="renderFlatListData"
        sections={GROUPS}
        selected={group}
        onSelect={({ id }) => setGroup(id)}
      />
      <Titled title={getText('summary').toUpperCase()}>
        <FiguresCard request={card} data={group ? kpiCards?.[group - 1] : bookedSales}>
          {(discounts) => (
            <>
              <FigureRow
                title={getText('disCounts')}
                figures={[
                  { value: discounts.salesToday, caption: getText('mtdChannel') },
                  {
                    value: discounts.targetPercentage,
                    caption: `%${getText('Sales')}`,
                    color: colors.themeColor,
                  },
                  {
                    value: discounts.salesVariance,
                    caption: getText('lmtdText'),
                    color: discounts.salesVarianceColor,
                  },
                ]}
              />
              <FigureRow
                title={getText('Orders')}
                figures={[
                  { value: discounts.ordersToday, caption: getText('mtdChannel') },
                  null,
                  {
                    value: discounts.ordersVariance,
                    caption: getText('lmtdText'),
                    color: discounts.ordersVarianceColor,
                  },
                ]}
              />
            </>
          )}
        </FiguresCard>
      </Titled>
      <Titled title={getText('weeklyTrend')} note={getText('discountsGivenText')}>
        <TrendCard
          isTitled
          request={chart}
          data={chart.data.weeklyData?.requestedData?.[0]}
          title={getText('discountsGivenText')}
        />
      </Titled>
    </>
  );
};

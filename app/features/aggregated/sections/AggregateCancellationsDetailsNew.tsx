/*
 * Builds the cancellations section from separate requests that share one slice. The first answer
 * feeds both the summary and the boxes by cancellation type, the second the breakdown by source,
 * and another the short list of reasons. Each card follows its own request, so one can show its
 * figures while another is still loading.
 */
import { View } from 'react-native';
import { Amount } from '@/components/dashboards/Amount';
import { CardTitle } from '@/components/dashboards/CardTitle';
import { FigureRow } from '@/components/dashboards/FigureRow';
import { FiguresCard } from '@/components/dashboards/FiguresCard';
import { KpiBox } from '@/components/dashboards/KpiBox';
import { SideRow } from '@/components/dashboards/SideRow';
import { Titled } from '@/components/dashboards/Titled';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { roundToOnePosition } from '@/core/utils/figures';
import { PartsCard } from '../cards/PartsCard';
import { ReasonsCard } from '../cards/ReasonsCard';
import {
  fetchBySourceData,
  fetchCancellationData,
  fetchTopReasonsData,
  fetchWeeklyTrendsData,
  useFigures,
} from '../state';

/**
 * The slice and field names passed to `useFigures` are plain strings, so their unusual spelling
 * has to match the state.
 */
const SLICE = 'aggregateCancellationDetailsState';

/** Cancelled orders and their reasons. */
export const AggregateCancellationsDetailsNew = () => {
  const card = useFigures(SLICE, 'aggreagteCancellationData', fetchCancellationData);
  // Besides its own card, this answer supplies the remark next to the heading of the cancellation
  // types. That remark can therefore appear before or after the boxes below it, which belong to
  // `card`.
  const sources = useFigures(SLICE, 'cancellationBySourceData', fetchBySourceData);
  useFigures(SLICE, 'cancellationWeeklyTrendsData', fetchWeeklyTrendsData);
  // The wrapper adds the page size to the parameters that the hook hands over. This keeps the list
  // here at six reasons, while the sheet with all reasons asks for 100.
  const reasons = useFigures(SLICE, 'cancellationTopReasonsData', (whose) =>
    fetchTopReasonsData({ ...whose, pageSize: '6' }),
  );
  // Until there are details, both parts are undefined and the two cards get no data, which leaves
  // it to them to show the state of the request.
  const { bookedSales, kpiCards } = card.data.details ?? {};
  const { bySource } = sources.data;
  const { details } = reasons.data;
  // Two cards treat missing figures with care. If the request for the types succeeds without any,
  // an empty view takes the place of the usual message; after an error `nothing` stays undefined,
  // so that the failure isn't hidden. The breakdown by source gets undefined instead of an object
  // when it has no items, because a title alone would look like data.
  return (
    <>
      <Titled
        title={`${getText('cancellations')} ${getText('summary')}`.toUpperCase()}
        remark={getText('numberOfConcerns')}
      >
        <FiguresCard request={card} data={bookedSales}>
          {(cancelled) => (
            <FigureRow
              title={cancelled.label}
              figures={[
                { value: cancelled.salesToday, caption: getText('orders') },
                {
                  value: cancelled.salesVariation,
                  caption: getText('lmtdText'),
                  color: cancelled.salesVarianceColor,
                },
                {
                  value: cancelled.targetPercentage,
                  caption: `%${getText('Sales')}`,
                  color: colors.themeColor,
                },
              ]}
            />
          )}
        </FiguresCard>
      </Titled>
      <Titled
        title={getText('Proportions')}
        remark={bySource?.mtdVsLmtdLabel && `(${bySource.mtdVsLmtdLabel})`}
      >
        <CardTitle title={getText('cancellationType')} />
        <FiguresCard
          request={card}
          data={kpiCards}
          // Without cancellations there is nothing to tell.
          nothing={isEmpty(card.error) ? <View /> : undefined}
          loaderID="loading-indicator"
        >
          {(types) => (
            <SideRow>
              {types.map((type, index) => (
                <KpiBox key={index} label={type.label} share={type.percentageOfTotalOrders}>
                  <Amount
                    value={type.ordersToday}
                    variation={roundToOnePosition(type.ordersVariance)}
                    color={type.ordersVarianceColor}
                  />
                </KpiBox>
              ))}
            </SideRow>
          )}
        </FiguresCard>
      </Titled>
      <PartsCard
        request={sources}
        data={
          isEmpty(bySource?.cardsData)
            ? undefined
            : { title: bySource?.title, items: bySource?.cardsData ?? [] }
        }
      />
      <ReasonsCard
        request={reasons}
        data={details}
        title={`${details?.label ?? ''}`.toUpperCase()}
        versus="vs"
      />
    </>
  );
};

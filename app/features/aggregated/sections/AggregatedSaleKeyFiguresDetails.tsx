/*
 * Shows the bill per order with its breakdown by channel, followed by the weekly trends of the
 * bill and of the average weekly orders. The requests come from `useSales`, as in the sales
 * section. While the summary figures are loading, one loader takes the place of the breakdown; the
 * trends below don't wait for it.
 */
import { Card } from '@/components/Card';
import { Amount } from '@/components/dashboards/Amount';
import { CardTitle } from '@/components/dashboards/CardTitle';
import { FiguresCard } from '@/components/dashboards/FiguresCard';
import { KpiBox } from '@/components/dashboards/KpiBox';
import { SideRow } from '@/components/dashboards/SideRow';
import { Titled } from '@/components/dashboards/Titled';
import { Loader } from '@/components/lists/Answer';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { roundToOnePosition } from '@/core/utils/figures';
import { SummaryCard } from '../cards/SummaryCard';
import { TrendCard } from '../cards/TrendCard';
import { WeeklyCard } from '../cards/WeeklyCard';
import { useSales } from './useSales';

/** The bill per order (BPO) and the average weekly orders (AWO). */
export const AggregatedSaleKeyFiguresDetails = () => {
  const { bpo, bpoChannels, bpoTrend, awo } = useSales();
  // The heading texts are read here, outside the card's data, because that data is reduced to the
  // list of items.
  const { label, cardsData, mtdVsLmtdLabel, bpoChannelDetails } = bpoChannels.data;
  // The channels are wrapped in an object so that an answer without channels still counts as data
  // and keeps its headings; an empty answer gives undefined. In the remark, `filter(Boolean)`
  // drops the hint about trends when there is no related data, which leaves the first text without
  // a trailing space. The monthly value is rounded to one position, while the variance is shown as
  // sent. The last card draws the first series of `awo`.
  return (
    <>
      <SummaryCard request={bpo} />
      {bpo.isLoading ? (
        <Card>
          <Loader />
        </Card>
      ) : (
        <Titled title={`${getText('bpo')} ${getText('Proportions')}`}>
          <FiguresCard
            request={bpoChannels}
            data={isEmpty(bpoChannels.data) ? undefined : { items: bpoChannelDetails ?? [] }}
          >
            {({ items }) => (
              <>
                <CardTitle
                  title={label}
                  remark={[getText('inRupees'), cardsData?.relatedData && getText('viewTrends')]
                    .filter(Boolean)
                    .join(' ')}
                  note={mtdVsLmtdLabel}
                />
                <SideRow>
                  {items.map((item, index) => (
                    <KpiBox key={index} label={item.label} relatedData={item.relatedData}>
                      <Amount
                        value={roundToOnePosition(item.mtdValue)}
                        variation={item.lmtdVariance}
                        color={item.lmtdVarianceColor}
                      />
                    </KpiBox>
                  ))}
                </SideRow>
              </>
            )}
          </FiguresCard>
        </Titled>
      )}
      <WeeklyCard request={bpoTrend} />
      <TrendCard
        request={awo}
        data={awo.data.requestedData?.[0]}
        title={`${getText('awo')} ${getText('weeklyTrend')}`}
      />
    </>
  );
};

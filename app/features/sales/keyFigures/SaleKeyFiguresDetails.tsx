import { getText } from '@/core/texts';
import { ByOtherKpiCard } from '../cards/ByOtherKpiCard';
import { DetailsSalesCard } from '../cards/DetailsSalesCard';
import { FiguresSection } from '../cards/FiguresSection';
import { KpiTiles } from '../cards/KpiTiles';
import {
  fetchRiderDetailsBySourceData,
  fetchSalesDetailsByChannelsData,
  fetchSalesDetailsBySourceData,
  fetchSalesDetailsCardData,
  fetchSalesDetailsHourlyTrendData,
  ridersOf,
  useFigures,
} from '../state';
import { ByHourlyTrendCard } from './ByHourlyTrendCard';

const SLICE = 'salesDetailsScreensState';

export const SaleKeyFiguresDetails = () => {
  const card = useFigures(SLICE, 'salesDetailsCardData', fetchSalesDetailsCardData);
  const riders = useFigures(SLICE, 'riderDetailsBySourceData', fetchRiderDetailsBySourceData);
  const trend = useFigures(SLICE, 'salesDetailsHourlyTrendData', fetchSalesDetailsHourlyTrendData);
  const sources = useFigures(SLICE, 'salesDetailsBySourceData', fetchSalesDetailsBySourceData);
  const channels = useFigures(SLICE, 'salesDetailsByChannelsData', fetchSalesDetailsByChannelsData);

  return (
    <FiguresSection
      data={card.data}
      unit={` ${getText('storesSmall')}`}
      requests={[card, riders, trend, sources, channels]}
    >
      <DetailsSalesCard
        request={card}
        data={card.data.bookedSales}
        type={getText('Orders')}
        progressText={getText('target')}
        riderData={ridersOf(riders)}
      />
      <KpiTiles
        request={card}
        data={card.data.kpiCards}
        emptyText={getText('noHourlyTrends')}
        opensParts
      />
      <ByHourlyTrendCard request={trend} data={trend.data.hourlyTrendScore} />
      <ByOtherKpiCard request={sources} data={sources.data.bySource} headerTitle="Source" />
      <ByOtherKpiCard
        request={channels}
        data={channels.data.byChannels}
        headerTitle={getText('channel')}
      />
    </FiguresSection>
  );
};

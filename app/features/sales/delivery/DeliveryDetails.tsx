import { TextWithArrow } from '@/components/buttons/TextWithArrow';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { DetailsSalesCard } from '../cards/DetailsSalesCard';
import { FiguresSection } from '../cards/FiguresSection';
import { KpiTiles } from '../cards/KpiTiles';
import {
  fetchDeliveryBulkData,
  fetchDeliveryDetailsCardData,
  fetchDeliveryHourlyData,
  fetchDeliveryOtherData,
  useFigures,
} from '../state';

const SLICE = 'deliveryDetailsScreensState';
const NO_TRENDS = getText('noHourlyTrends');

export const DeliveryDetails = () => {
  const times = useFigures(SLICE, 'deliveryDetailsHourlyTrendData', fetchDeliveryHourlyData);
  const card = useFigures(SLICE, 'deliveryDetailsCardData', fetchDeliveryDetailsCardData);
  const others = useFigures(SLICE, 'deliveryDetailsOtherData', fetchDeliveryOtherData);
  const bulk = useFigures(SLICE, 'deliveryDetailsBulkData', fetchDeliveryBulkData);

  const openTimes = () =>
    navigate(NAVIGATION.DISCOUNTTRENDPOPUP, { relatedData: times.data.relatedData });

  return (
    <FiguresSection data={card.data} requests={[times, card, others, bulk]}>
      <DetailsSalesCard
        request={card}
        data={card.data.deliveryDetails}
        type="ADT"
        progressText={getText('Orders')}
      />
      <KpiTiles request={card} data={card.data.kpiCards} emptyText={NO_TRENDS} opensParts />
      <KpiTiles
        isStriped
        loaderID="loading-indicator"
        request={times}
        data={times.data.deliveryTimeCardsData}
        title={times.data.title}
        aside={<TextWithArrow dynamicText={getText('viewTrends')} handleNavigation={openTimes} />}
        emptyText={NO_TRENDS}
      />
      <KpiTiles
        isRow
        loaderID="loader"
        request={others}
        errorText={getText('unableToFetch')}
        data={others.data.otherDeliveryKpiData ?? others.data.requestedData}
        title={others.data.title}
      />
      <KpiTiles
        loaderID="loader"
        request={bulk}
        errorText={getText('unableToFetch')}
        data={bulk.data.bulkOrderKpiData ?? bulk.data.requestedData}
        title={bulk.data.title}
      />
    </FiguresSection>
  );
};

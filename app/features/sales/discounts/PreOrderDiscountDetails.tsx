import { getText } from '@/core/texts';
import { ByOtherKpiCard } from '../cards/ByOtherKpiCard';
import { DetailsSalesCard } from '../cards/DetailsSalesCard';
import { FiguresSection } from '../cards/FiguresSection';
import { KpiTiles } from '../cards/KpiTiles';
import {
  fetchBySourceData,
  fetchDiscountDetailsData,
  fetchLoyaltyPointData,
  useFigures,
} from '../state';

const SLICE = 'discountDetailsScreensState';

export const PreOrderDiscountDetails = () => {
  const card = useFigures(SLICE, 'discountDetailsCardData', fetchDiscountDetailsData);
  const sources = useFigures(SLICE, 'discountBySourceData', fetchBySourceData);
  const loyalty = useFigures(SLICE, 'discountLoyaltyData', fetchLoyaltyPointData);

  return (
    <FiguresSection data={card.data} requests={[card, sources, loyalty]}>
      <DetailsSalesCard
        request={card}
        data={card.data.details}
        type={getText('Orders')}
        progressText={getText('Sales')}
      />
      <ByOtherKpiCard request={sources} data={sources.data} />
      <KpiTiles
        loaderID="loader"
        request={loyalty}
        data={loyalty.data.bulkOrderKpiData ?? loyalty.data.requestedData}
        title={loyalty.data.title}
      />
    </FiguresSection>
  );
};

/*
 * Shows the cancellation figures as three cards: the totals, the sources and the top reasons. Each
 * has its own request, and the section gets all three requests together.
 */
import { getText } from '@/core/texts';
import { ByOtherKpiCard } from '../cards/ByOtherKpiCard';
import { DetailsSalesCard } from '../cards/DetailsSalesCard';
import { FiguresSection } from '../cards/FiguresSection';
import {
  fetchCancelBySourceData,
  fetchCancelDetailsCardData,
  fetchCancelReasons,
  useFigures,
} from '../state';
import { TopReasons } from './TopReasons';

const SLICE = 'cancelDetailsScreensState';

export const CancellationDetails = () => {
  // The field names are keys of the slice and have to keep its spelling.
  const sources = useFigures(SLICE, 'cancleBySourceData', fetchCancelBySourceData);
  const card = useFigures(SLICE, 'cancelDetailsCardData', fetchCancelDetailsCardData);
  const reasons = useFigures(SLICE, 'cancelReasonsData', fetchCancelReasons);
  // May be missing as long as there is no answer, hence the optional access below.
  const { cancelDetails } = card.data;

  return (
    <FiguresSection data={cancelDetails} requests={[sources, card, reasons]}>
      <DetailsSalesCard
        request={card}
        data={cancelDetails?.cancelledSales}
        type={getText('Orders')}
        progressText={getText('Sales')}
      />
      <ByOtherKpiCard request={sources} data={sources.data.bySourceData} />
      <TopReasons request={reasons} data={reasons.data} />
    </FiguresSection>
  );
};

import { InsightsSheet } from '@/components/insights/InsightsSheet';
import { PERIODS } from '@/components/insights/periods';
import { getText } from '@/core/texts';
import { recordHomeClick } from '../doors';
import { getFigure, openReportOf, useInsights } from './useInsights';

/** Always opens the report for this week. */
const viewReport = () => {
  recordHomeClick('viewMore');
  openReportOf(PERIODS[0]);
};

/** How many items were off in all stores. */
export const InventoryInsights = () => {
  const { period, choose, request, insights } = useInsights();
  const { totalOffProducts, totalOffRequests } = insights.allInventoryStoresInsight ?? {};
  return (
    <InsightsSheet
      title={getText('inventoryInsight')}
      period={period}
      onSelect={choose}
      onViewReport={viewReport}
      request={request}
      off={getFigure(totalOffProducts, 'productTurnedOff', 'ProductsTurnedOff')}
      requests={getFigure(
        totalOffRequests,
        'totalInventoryOffRequest',
        'totalInventoryOffRequests',
      )}
    />
  );
};

import { InsightsSheet } from '@/components/insights/InsightsSheet';
import { PERIODS } from '@/components/insights/periods';
import { feature, handleRecordUserInteractionForButtonClick, screens } from '@/core/analytics';
import { getText } from '@/core/texts';
import { getFigure, openReportOf, useInsights } from './useInsights';

/** Always opens the report for this week. */
const viewReport = () => {
  const { identifier } = screens.home;
  handleRecordUserInteractionForButtonClick(identifier, getText('viewMore'), feature.inventory);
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

import dayjs from 'dayjs';
import { useState } from 'react';
import { InsightsSheet } from '@/components/insights/InsightsSheet';
import { PERIODS, type Period } from '@/components/insights/periods';
import {
  clickIdentifiers,
  feature,
  handleRecordUserInteractionForButtonClick,
  recordUserInteraction,
  screens,
} from '@/core/analytics';
import { getStore } from '@/core/store';
import { getText, type TextKey } from '@/core/texts';
import { fetchInventoryInsightDetails } from '@/features/home/state';
import { useAppState } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { openReport } from '../doors';
import type { InventoryInsights as Insights } from '../records';
import { setInventoryReportDate } from '../state';

const { identifier } = screens.home;

const figure = (value = 0, one: TextKey, many: TextKey) => ({
  value,
  label: getText(value < 2 ? one : many),
});

/** How much was switched off in the employee's stores, by period. */
export const InventoryInsights = () => {
  const employee = useAppState((state) => state.homeState.employeeDetails?.employeeCode);
  const [period, setPeriod] = useState(PERIODS[0]);
  const { key, index, getWindow } = period;
  const request = useRequest(
    'homeState',
    'inventoryInsightData',
    employee && (() => fetchInventoryInsightDetails(employee, ...getWindow(), index, key)),
    [employee, key],
  );
  const { allInventoryStoresInsight: all } = (request.data[key] as Insights | null) ?? {};

  const choose = (next: Period) => {
    setPeriod(next);
    recordUserInteraction(identifier, clickIdentifiers.tab, next.label, feature.inventory);
  };

  /** Whatever period shows, the report is about this week. */
  const viewReport = () => {
    handleRecordUserInteractionForButtonClick(identifier, getText('viewMore'), feature.inventory);
    const [startDate, endDate] = PERIODS[0].getWindow().map((time) => dayjs(time).toISOString());
    getStore().dispatch(setInventoryReportDate({ startDate, endDate }));
    openReport('APPROVED');
  };

  return (
    <InsightsSheet
      title={getText('inventoryInsight')}
      period={period}
      onSelect={choose}
      onViewReport={viewReport}
      request={request}
      off={figure(all?.totalOffProducts, 'productTurnedOff', 'ProductsTurnedOff')}
      requests={figure(
        all?.totalOffRequests,
        'totalInventoryOffRequest',
        'totalInventoryOffRequests',
      )}
    />
  );
};

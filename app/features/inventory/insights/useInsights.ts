import dayjs from 'dayjs';
import { useState } from 'react';
import { PERIODS, type Period } from '@/components/insights/periods';
import { clickIdentifiers, feature, recordUserInteraction, screens } from '@/core/analytics';
import { getStore } from '@/core/store';
import { getText, type TextKey } from '@/core/texts';
import { fetchInventoryInsightDetails } from '@/state/employee';
import { useAppState } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { openReport } from '../doors';
import type { InventoryInsights } from '../records';
import { setInventoryReportDate } from '../state';

/** How many items were off in the employee's stores, by period. */
export const useInsights = () => {
  const employee = useAppState((state) => state.homeState.employeeDetails?.employeeCode);
  const [period, setPeriod] = useState(PERIODS[0]);
  const { key, index, getWindow } = period;
  const request = useRequest(
    'homeState',
    'inventoryInsightData',
    employee && (() => fetchInventoryInsightDetails(employee, ...getWindow(), index, key)),
    [employee, key],
    // The sheet above may have loaded another period.
    { atFocus: true },
  );
  const choose = (next: Period) => {
    setPeriod(next);
    const { identifier } = screens.home;
    recordUserInteraction(identifier, clickIdentifiers.tab, next.label, feature.inventory);
  };
  return { period, choose, request, insights: (request.data[key] ?? {}) as InventoryInsights };
};

/** Opens the report for a period. */
export const openReportOf = ({ getWindow }: Period) => {
  const [startDate, endDate] = getWindow().map((time) => dayjs(time).toISOString());
  getStore().dispatch(setInventoryReportDate({ startDate, endDate }));
  openReport('APPROVED');
};

export const getFigure = (count: number | undefined, one: TextKey, many: TextKey) => ({
  value: count ?? 0,
  label: getText(typeof count === 'number' && count < 2 ? one : many),
});

import type { ReactElement } from 'react';
import { openScreen } from '@/components/openScreen';
import { getCurrentRouteName, NAVIGATION } from '@/core/navigation';
import { ManagerListItem } from './ManagerListItem';
import { MetricsDetailWidget } from './MetricsDetailWidget';
import { PerformanceDashboardWidget } from './PerformanceDashboardWidget';
import { SummaryCell } from './SummaryCell';
import { performanceSlice } from './state';

const reportee = (...storeIds: string[]) => (
  <ManagerListItem item={{ name: 'Asha', role: 'GDM', storeIds }} />
);

test.each<[string, ReactElement, string]>([
  [
    'a rise',
    <MetricsDetailWidget item={{ label: 'Sales', value: 9, variance: 12.5 }} />,
    '9+12.5%',
  ],
  ['no change', <MetricsDetailWidget item={{ label: 'Sales', value: 9, variance: 0 }} />, '90%'],
  ['a fall', <MetricsDetailWidget item={{ label: 'Sales', value: 9, variance: -3.2 }} />, '9-3.2%'],
  ['no variance', <MetricsDetailWidget item={{ label: 'Sales', variance: 'NA' }} />, 'Sales'],
  ['two stores', reportee('K1', 'K2'), 'GDM K1,  K2'],
  ['four stores', reportee('K1', 'K2', 'K3', 'K4'), 'GDM K1, K2, +2'],
  ['no summary', <SummaryCell data={{}} />, 'StoresTotal-'],
  [
    'stores that are counted',
    <SummaryCell
      data={{ storeSummary: { data: [{ category: 'A', value: 7, storeIds: ['K1'] }] } }}
    />,
    'Cat A1',
  ],
])('the dashboard tells of %s', async (_, part, expected) => {
  const { text } = await openScreen(() => part);
  expect(text().endsWith(expected)).toBe(true);
});

test("the card shows the stores' summary and opens each category", async () => {
  const of = '["10020"]';
  const { text, press } = await openScreen(PerformanceDashboardWidget, {
    state: {
      homeState: { employeeDetails: { employeeCode: '10020', appRole: 'DM' } },
      StorePerformance: {
        ...performanceSlice.initial,
        categorySummary: { storeSummary: { totalVal: 12 } },
        askedFor: { categorySummary: of },
        answeredFor: { categorySummary: { of, at: 1, pages: 1, hasMore: false } },
      },
    },
    routes: [NAVIGATION.STOREDASHBOARDMODAL],
  });
  expect(text()).toContain('StoresTotal12Coming Soon');
  await press('navigateButton');
  expect(getCurrentRouteName()).toBe(NAVIGATION.STOREDASHBOARDMODAL);
});

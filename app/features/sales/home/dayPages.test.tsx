import type { ReactElement } from 'react';
import { openScreen } from '@/components/openScreen';
import { SalesDetailsScreen } from '@/core/constants/shared';
import { NAVIGATION } from '@/core/navigation';
import { Cancelled, Compared, Delivered, Discounted, Sold } from './dayPages';
import { PerformanceCard } from './PerformanceCard';

const sold = (targetPercentage: string, rider: object = {}) => (
  <Sold
    cardData={[{ targetSales: '₹4K', salesToday: '₹3K', targetPercentage, ordersToday: 0 }]}
    riders={{ response: { active_riders: '7', ...rider } }}
  />
);

test.each<[string, ReactElement, string]>([
  ['a target with its sign', sold('95%'), '₹3K (95%)Today(vs target)'],
  ['a target without', sold('95'), '₹3K (95%)Today(vs target)'],
  ['no orders', sold('95'), 'OrdersNAToday'],
  ['as many riders as last week', sold('95', { variation_percentage: '0' }), '7Today0vs LW'],
  ['riders without a comparison', sold('95'), '7TodayNAvs LW'],
  ['a figure that is missing', <Compared cardData={[{ label: 'App' }]} />, 'AppNAToday'],
  [
    'cancellations without a reason',
    <Cancelled cardData={[{ label: 'Cancelled', cancelledSalesBySource: [] }]} />,
    'Top ReasonsNAReasonNAof Orders',
  ],
  [
    'a discount that is not compared',
    <Discounted cardData={[{}, { label: 'Loyalty', salesLW: '₹9K' }]} />,
    'LoyaltyNAToday',
  ],
  [
    'more kinds of deliveries than colours',
    <Delivered cardData={[...'abcdef'].map((key) => ({ key, orderVariation: '1%' }))} />,
    'a1%b1%c1%d1%e1%f1%',
  ],
])('the home tells of %s', async (_, page, expected) => {
  const { text } = await openScreen(() => page);
  expect(text()).toContain(expected);
});

test('the home says when a day has no figures yet', async () => {
  const data = { cardTitle: 'Total Sales', cardData: [] };
  const request = { data, isLoading: false, error: {}, reload: jest.fn(), refresh: jest.fn() };
  const page = {
    request,
    entries: data.cardData,
    figures: <Sold {...data} riders={{}} />,
    section: SalesDetailsScreen.salesCardsData[0],
  };
  const { text, press } = await openScreen(() => (
    <PerformanceCard route={NAVIGATION.SALESDETAILS} pages={[page]} />
  ));
  expect(text()).toContain('There is no data available');
  await press('retryBtn');
  expect(request.reload).toHaveBeenCalled();
});

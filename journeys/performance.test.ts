import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  button,
  call,
  errorsOf,
  leaveAndReturn,
  onTop,
  openHome,
  server,
  useBrowser,
} from './browser';

const DISTRICT_MANAGER = '10020';
const STORE_MANAGER = '10010';

useBrowser();

const openDashboard = async (page: Page, store: string) => {
  await call(page, 'dispatch', { type: 'FETCH_SELECTED_STORE', payload: store });
  await call(page, 'navigate', 'PerformanceDashboard');
};

const figures = (page: Page) => page.getByTestId('metricsDetailWidget').filter({ visible: true });

const listed = async () =>
  (await server.bodies('/v1/performance/list')).map(({ storeIds }) => storeIds);

test('a manager looks at one store, what its figures are made of, and at another', async () => {
  const page = await openHome(DISTRICT_MANAGER);
  await openDashboard(page, 'KRV66300');
  await figures(page).nth(6).waitFor();
  const { data } = (await call(page, 'getState')).StorePerformance.storePerformanceDetails;
  const variances = data.items
    .flatMap((section: { data: { variance: number | 'NA' }[] }) => section.data)
    .map(({ variance }: { variance: number | 'NA' }) => variance)
    .filter((variance: number | 'NA') => variance !== 'NA')
    .map((variance: number) => `${variance > 0 ? '+' : ''}${variance}%`);
  assert.deepEqual(
    await figures(page).getByTestId('variancePercentage').allInnerTexts(),
    variances,
  );
  const first = await figures(page).allInnerTexts();

  // The back button closes an explanation and stays on the screen.
  await onTop(page)('tooltipButton').click();
  const explanation = page.getByText('beside the same day of last week');
  await explanation.waitFor();
  await page.goBack();
  await explanation.waitFor({ state: 'detached' });
  assert.deepEqual(await figures(page).allInnerTexts(), first);

  await page.getByRole('searchbox', { name: 'Search KPIs' }).fill('deliv');
  await figures(page).nth(3).waitFor({ state: 'detached' });
  await onTop(page)('clearText').click();
  await onTop(page)('rightArrow').click();
  await page.getByText('Sales by source').waitFor();
  await onTop(page)('goBack').click();

  await server.rule({ url: '/v1/performance/list', holds: 'KRV64030', delay: 1500 });
  for (const store of ['KRV64030', 'KRV66120']) {
    await onTop(page)('storeLine').click();
    await page.getByRole('radio').filter({ hasText: store }).click();
  }
  await onTop(page)('storeLine').getByText('KRV66120').waitFor();
  await figures(page).nth(6).waitFor();
  const second = await figures(page).allInnerTexts();
  assert.notDeepEqual(second, first);
  await page.waitForTimeout(1700);
  assert.deepEqual(await figures(page).allInnerTexts(), second);
  assert.deepEqual(errorsOf(page), []);
});

test('a load that fails ends, and Retry loads again', async () => {
  const page = await openHome(STORE_MANAGER);
  const refusal = { error: 'Out of order', error_code: 1044, error_description: 'Come back later' };
  await server.rule({ url: '/v1/performance/list', body: refusal, times: 2 });
  await leaveAndReturn(page);
  // Store staff see their own store.
  await openDashboard(page, 'KRV66300');
  await page.getByText('Come back later').waitFor();
  // A return to the app is no reason to ask again for what the server has refused.
  await page.waitForTimeout(5500);
  await button(page, 'Retry').click();
  // After a retry the sheet doesn't open again, so that another store can be selected.
  await button(page, 'Refresh').click();
  await figures(page).first().waitFor();
  assert.deepEqual(await listed(), [['KRV66120'], ['KRV66120'], ['KRV66120']]);
});

test("a manager opens a reportee's figures and returns to their own", async () => {
  const page = await openHome(DISTRICT_MANAGER);
  await openDashboard(page, 'All Stores');
  await page.getByText('Total 6').waitFor();
  await page.getByRole('searchbox', { name: 'Search by manager name' }).fill('jat');
  await page.getByText('Total 1').waitFor();
  await onTop(page)('managerHeader').click();
  await onTop(page)('title').getByText('All Stores (2)').waitFor();
  await figures(page).first().waitFor();
  await onTop(page)('title').click();
  await page.getByRole('radio', { name: /KRV64030/ }).click();
  await page.getByText('Type Express').waitFor();
  await onTop(page)('backBtn').click();
  await page.getByText('Total 1').waitFor();

  // The next manager starts with all stores.
  await onTop(page)('storeLine').click();
  await page.getByRole('radio').filter({ hasText: 'KRV66300' }).click();
  await figures(page).first().waitFor();
  const before = await figures(page).allInnerTexts();
  for (const leave of [() => onTop(page)('backBtn').click(), () => page.goBack()]) {
    await onTop(page)('storeLine').click();
    await page.getByRole('tab', { name: 'By Manager' }).click();
    await page.getByTestId('validateFlatListData').filter({ hasText: 'Jatin Oberai' }).click();
    await onTop(page)('title').getByText('All Stores (2)').waitFor();
    await figures(page).first().waitFor();
    await onTop(page)('title').click();
    await page.getByRole('radio', { name: /KRV66120/ }).click();
    await page.getByText(/^Type /).waitFor();
    await leave();
    await onTop(page)('storeLine').getByText('KRV66300').waitFor();
    assert.deepEqual(await figures(page).allInnerTexts(), before);
  }
  assert.deepEqual(errorsOf(page), []);
});

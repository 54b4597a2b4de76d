import assert from 'node:assert/strict';
import { test } from 'node:test';
import dayjs from 'dayjs';
import type { Page } from 'playwright-core';
import { button, call, errorsOf, onTop, openHome, server, useBrowser } from './browser';

useBrowser();

const row = (page: Page, text: string) =>
  page.getByTestId('cardView').filter({ visible: true, hasText: text }).last();

const textOf = async (page: Page, text: string) =>
  (await row(page, text).innerText()).replace(/\s+/g, ' ');

/** The last six days can be selected. */
const chooseDay = (page: Page, daysAgo: number) => onTop(page)(`selectDate${5 - daysAgo}`).click();

test('a manager follows an audit from all stores down to the answers of one', async () => {
  const page = await openHome('10021');
  await button(page, 'More').click();
  await button(page, 'Checklists').click();
  await onTop(page)('tabReports').click();
  await page.getByText('Total 14').waitFor();
  await onTop(page)('searchList').fill('AUDIT');
  await page.getByText('Total 02').waitFor();
  assert.match(await textOf(page, 'Store Audit'), /Completion % 100%$/);

  await row(page, 'Store Audit').click();
  await onTop(page)('goToHome').click();
  await page.getByText('Total 02').waitFor();
  await row(page, 'Store Audit').click();
  assert.match(await textOf(page, 'Completion Trend'), /100%$/);
  assert.match(await textOf(page, 'Compliance Trend'), /75%$/);
  assert.equal((await server.bodies('/checklists/graph'))[0].storeIds.length, 5);
  await chooseDay(page, 2);
  await button(page, 'View Stores').click();

  // The others have filled it in part or not at all.
  await page.getByText('Total 01').waitFor();
  await onTop(page)('isToggleModal').click();
  await onTop(page)('filterButton1').click();
  await button(page, 'Apply').click();
  await onTop(page)('tabNot Compliant').waitFor();
  await onTop(page)('searchList').fill('krv71004');
  await page.getByText('Total 01').waitFor();
  await row(page, 'KRV71004').click();

  // Loads the store's own figures. Those of all stores in the screen below don't change.
  await page.getByText('Store ID : KRV71004').last().waitFor();
  await chooseDay(page, 3);
  await page.getByText('Filled outside store location').waitFor();
  assert.match(await textOf(page, 'Completion Trend'), /40%$/);
  await chooseDay(page, 4);
  assert.ok(await button(page, 'View Detail Analysis').isDisabled());
  await chooseDay(page, 0);
  await button(page, 'View Detail Analysis').click();

  await page.getByText('45 / 60').waitFor();
  await onTop(page)('tabNon Compliant').click();
  await page.getByText('15 / 60').waitFor();
  assert.equal(
    await onTop(page)('isValid_User_ID')
      .getByText(/^Exterior: /)
      .count(),
    3,
  );
  await chooseDay(page, 2);
  await page.getByText('10 / 60').waitFor();

  // The arrow leads through the same screens as the phone's back key: the trend of the store, the
  // stores, the trend of all.
  await page.keyboard.press('Escape');
  await onTop(page)('goToHome').click();
  await onTop(page)('searchList').click({ trial: true });
  await onTop(page)('goToHome').click();
  await button(page, 'View Stores').waitFor();
  assert.deepEqual(errorsOf(page), []);
});

test('a store sees its own checklists as they were filled', async () => {
  const page = await openHome('10010');
  await call(page, 'navigate', 'CheckListScreen');
  await onTop(page)('tabReports').click();
  await row(page, 'Closing Checks').click();
  await chooseDay(page, 1);
  await button(page, 'View Detail Analysis').click();
  await page.getByText('Are the ovens off?').waitFor();
  await page.keyboard.press('Escape');
  await page.keyboard.press('Escape');
  await row(page, 'Shift Handover').click();
  await chooseDay(page, 1);
  await button(page, 'View Detail Analysis').click();
  await page.getByText('Handed over to').waitFor();
  await page.keyboard.press('Escape');
  await page.keyboard.press('Escape');
  await row(page, 'Kitchen Opening').click();
  await chooseDay(page, 1);
  await button(page, 'View Detail Analysis').click();
  for (const text of ['Weather outside', 'Walk-in chiller (°C)'])
    await page.getByText(text).waitFor();

  // A trend that is left open goes on with the next day.
  await page.keyboard.press('Escape');
  await chooseDay(page, 0);
  const tomorrow = dayjs().add(1, 'day');
  // For a moment the new clock is in 1970, and the app asks for that day, too.
  const request = page.waitForRequest(
    (one) =>
      one.url().includes('checklists/graph') &&
      one.postDataJSON().date === tomorrow.format('DD-MM-YYYY'),
  );
  await page.clock.setFixedTime(tomorrow.toDate());
  await request;
  await onTop(page)('selectDate5').getByText(tomorrow.format('DD')).waitFor();
  assert.deepEqual(errorsOf(page), []);
});

test('people who fill no checklists see the figures of all of them', async () => {
  const page = await openHome('10040');
  const figures = page.getByTestId('checklistsCard');
  await figures.getByText('Store Audit').waitFor();
  assert.equal(await figures.getByText('Start Filling').count(), 0);
  await server.rule({ url: '/checklists/reportList', status: 503, body: null, times: 1 });
  await onTop(page)('isFireCheckListPage').click();
  await onTop(page)('retryBtn').click();
  await page.getByText('Total 14').waitFor();

  // The next day they open on that day.
  const yesterday = Date.now() - 24 * 60 * 60_000;
  await call(page, 'dispatch', { type: 'FETCH_REPORTLIST_DATE', payload: yesterday });
  const today = onTop(page)('dateView').getByText('Today');
  await today.waitFor({ state: 'detached' });
  await button(page, 'Close').click();
  await onTop(page)('isFireCheckListPage').click();
  await today.waitFor();
  assert.deepEqual(errorsOf(page), []);
});

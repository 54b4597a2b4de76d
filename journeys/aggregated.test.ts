import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  button,
  call,
  errorsOf,
  field,
  hold,
  killAndStart,
  onTop,
  openHome,
  server,
  signIn,
  useBrowser,
} from './browser';

useBrowser();

/** Oversees twelve stores. */
const MANAGER = '10020';

/** The time until choices are saved. */
const SAVING_MS = 500;

const openYear = async (page: Page) => {
  await page.getByTestId('homeBottomBar').getByText('Current FY').click();
  await onTop(page)('renderFlatData').waitFor();
  return page;
};

const open = async (employee = MANAGER) => openYear(await openHome(employee));

const choose = (page: Page, section: string) =>
  onTop(page)('renderFlatData').getByText(section, { exact: true }).click();

const chooseStore = async (page: Page, store: string, shown = store) => {
  await field(page, 'Select Location').click();
  await page.getByRole('radio').filter({ hasText: store }).last().click();
  await button(page, 'Apply').click();
  await field(page, 'Select Location').getByText(shown).waitFor();
};

const isFrom = (page: Page, place: string) =>
  onTop(page)('refreshInfoTestId').getByText(place).waitFor();

const calls = async (part: string) =>
  (await server.requests()).filter(({ url }) => url.includes(`/v1/aggregated/${part}`));

test('each section asks for its figures and shows them', async () => {
  const page = await open();
  await isFrom(page, 'Arvind Kaushal');
  await page.getByText('SALES SUMMARY').waitFor();
  assert.deepEqual(
    (await calls('l')).filter(({ url }) => url.includes('/emp/')).map(({ body }) => body),
    Array(8).fill({ empId: MANAGER }),
  );

  const part = onTop(page)('kpiCard');
  await page.getByText('By Source').waitFor();
  await page.getByTestId('kpiCard').filter({ hasText: 'Zomato' }).last().click();
  await page.getByText('Source: Zomato').waitFor();
  await onTop(page)('back-button').click();
  const month = await part.innerText();
  await button(page, 'YTD vs LYTD')
    .or(page.getByRole('tab', { name: 'YTD vs LYTD' }))
    .click();
  assert.notEqual(await part.innerText(), month);

  for (const [section, ...texts] of [
    ['Key Figures', 'BPO SUMMARY', 'AWO WEEKLY TRENDS'],
    ['Delivery', 'Rider Wait', 'Load Time'],
    ['SG & TSG', '%Sales', 'Discounts Given'],
    ['Concerns', 'CPTK', 'Critical', 'By Category', 'Undercooked'],
    ['Cancellations', 'vsLMTD', 'By Customer', 'Late Delivery'],
  ]) {
    await choose(page, section);
    for (const text of texts) await page.getByText(text, { exact: true }).first().waitFor();
  }
  const { aggregateCancellationDetailsState: state } = await call(page, 'getState');
  const { bookedSales, kpiCards } = state.aggreagteCancellationData.details;
  for (const figure of [
    bookedSales.targetPercentage,
    `${Number.parseFloat(kpiCards[0].percentageOfTotalOrders).toFixed()}%`,
    kpiCards[0].ordersVariance,
  ]) {
    await page.getByText(figure, { exact: true }).first().waitFor();
  }
  const reasons = await calls('l1/cancellations/byReason');
  assert.deepEqual(reasons[0].body, { empId: MANAGER, pageSize: '6' });
  await choose(page, 'SG & TSG');
  const discounts = page.getByText('%Sales', { exact: true }).locator('..');
  const all = await discounts.innerText();
  await page.getByRole('tab', { name: 'SG', exact: true }).click();
  assert.notEqual(await discounts.innerText(), all);

  // The section stays selected. Rows without figures for the store say so.
  await chooseStore(page, 'KRV66300');
  await choose(page, 'Concerns');
  await page.getByText('There is no data available').waitFor();
  await page.waitForTimeout(SAVING_MS);
  const again = await openYear(await killAndStart(page));
  await again.getByText('CONCERNS SUMMARY').waitFor();
  assert.deepEqual([...errorsOf(page), ...errorsOf(again)], []);
});

test('a late answer about another store never shows, and a refusal outlasts a restart', async () => {
  const page = await open();
  await isFrom(page, 'Arvind Kaushal');
  await server.rule({ url: '/l1/sales', holds: 'KRV66120', times: 0, delay: 2500 });
  await chooseStore(page, 'KRV66120');
  await chooseStore(page, 'KRV66300');
  await isFrom(page, 'KRV66300');
  const amounts = () => page.getByText('SALES SUMMARY').locator('../../..').innerText();
  const shown = await amounts();
  assert.match(shown, /MTD KRV66300\s[\s\S]*NA/);
  await page.waitForTimeout(3000);
  await isFrom(page, 'KRV66300');
  assert.equal(await amounts(), shown);

  const error = 'The store is not tagged to you';
  await server.rule({
    url: '/l',
    holds: 'KRV64030',
    times: 0,
    status: 403,
    body: { error, error_code: 1044 },
  });
  await chooseStore(page, 'KRV64030');
  await page.getByText(error).first().waitFor();
  assert.equal(await onTop(page)('refreshInfoTestId').innerText(), '');
  for (const section of ['Key Figures', 'Delivery', 'SG & TSG', 'Concerns', 'Cancellations']) {
    await choose(page, section);
    await page.getByText(error).first().waitFor();
  }
  await page.waitForTimeout(SAVING_MS);
  const again = await openYear(await killAndStart(page));
  await again.getByText(error).first().waitFor();
  await chooseStore(again, 'KRV66120');
  await again.getByText('TOP REASONS').waitFor();
  assert.equal(await again.getByText(error).count(), 0);
});

test('during a visit all sections show the visited store, until another is chosen', async () => {
  const page = await openHome(MANAGER);
  await call(page, 'navigate', 'VisitOngoing', {
    storeData: { storeId: 'KRV66120', address: 'Rajouri Garden' },
  });
  await button(page, 'FY Performance').click();
  await field(page, 'Select Location').getByText('KRV66120').waitFor();
  await isFrom(page, 'KRV66120');
  for (const section of ['Delivery', 'SG & TSG', 'Concerns', 'Cancellations']) {
    await choose(page, section);
  }
  await page.getByText('TOP REASONS').waitFor();
  const sections = (await calls('l')).map(({ body }) => body.storeId ?? body.empId);
  assert.deepEqual([...new Set(sections)], ['KRV66120']);
  await chooseStore(page, 'All Stores', 'All (12)');
  await page.getByText('TOP REASONS').waitFor();
  assert.deepEqual((await calls('l1/cancellations/byReason')).pop()?.body, {
    empId: MANAGER,
    pageSize: '6',
  });
});

test('the next employee on the phone starts with their own store', async () => {
  const page = await open();
  await chooseStore(page, 'KRV66300');
  await isFrom(page, 'KRV66300');
  await call(page, 'dispatch', { type: 'LOGOUT_ACTION' });
  await signIn(page, '10010');
  await page.getByTestId('homeBottomBar').waitFor();
  const letGo = await hold(page, /l1\/emp\/sales$/);
  await openYear(page);
  assert.equal(await onTop(page)('refreshInfoTestId').innerText(), '');
  letGo();
  await isFrom(page, 'Meera Rawal');
  assert.equal(await field(page, 'Select Location').count(), 0);
});

test('an invalid answer affects only its own section, and offline failures are retried automatically', async () => {
  const page = await open();
  await isFrom(page, 'Arvind Kaushal');
  await server.rule({ url: '/l1/concerns/', times: 3, body: { details: { reasonDetails: {} } } });
  await server.rule({ url: '/l1/delivery', body: { details: { relatedData: 'none' } } });
  for (const section of ['Concerns', 'Delivery', 'Sales']) await choose(page, section);
  await page.getByText('SALES SUMMARY').waitFor();

  // The critical concerns may fail alone. That must not look like none.
  const error = 'Still counting';
  await server.rule({ url: '/l1/concerns/food', status: 500, body: { error } });
  await choose(page, 'Concerns');
  await page.getByText(error).waitFor();
  await onTop(page)('retryBtn').click();
  await page.getByText('Undercooked').waitFor();

  await page.context().setOffline(true);
  await choose(page, 'Cancellations');
  await page.getByText('We are unable to fetch details').first().waitFor();
  await page.context().setOffline(false);
  await page.getByText('TOP REASONS').waitFor();
});

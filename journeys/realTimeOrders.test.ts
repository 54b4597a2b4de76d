import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import {
  button,
  errorsOf,
  leaveAndReturn,
  onTop,
  openHome,
  pickStore,
  server,
  useBrowser,
} from './browser';

const STORE_MANAGER = '10010';
const DISTRICT_MANAGER = '10020';

useBrowser();

/** Until 10:00, "Today" is the day before, whose orders are complete. */
const MORNING = new Date(2026, 10, 26, 6).getTime();
const CONCERNS = 'Showing 10 of 15 concerns raised';
const COMMENTS = 'Showing 10 of 30 C-SAT comments made';

const openMorning = async (employee: string) => {
  await server.reset(new Date(MORNING).toISOString());
  const page = await openHome(employee);
  await page.clock.setFixedTime(MORNING);
  return page;
};

const openOrders = async (page: Page) => {
  await page.getByText('More', { exact: true }).last().click();
  await page.getByText('Real Time Orders').last().click();
};

const words = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).filter({ visible: true });
const says = (page: Page, text: string) => words(page, text).waitFor();

/** Scrolls until the element is visible. */
const scrollTo = async (page: Page, sought: Locator) => {
  const list = page.getByTestId(/^render(Concerns|Comments)$/).filter({ visible: true });
  for (let turn = 0; turn < 40 && (await sought.count()) === 0; turn += 1) {
    await list.hover();
    // Moving up first makes the list notice its end again.
    await page.mouse.wheel(0, turn % 2 ? -200 : 3000);
    await page.waitForTimeout(150);
  }
  await sought.waitFor();
};

const narrow = async (page: Page, to: string) => {
  await page.getByRole('button', { name: /^Dates, / }).click();
  await page.getByRole('radio', { name: to }).click();
};

/** How often a list was requested with this text. */
const count = async (part: string) => (await server.bodies(part)).length;

test('comments load page by page, also after one that failed, and keep their place', async () => {
  const page = await openMorning(STORE_MANAGER);
  await openOrders(page);
  await says(page, CONCERNS);
  await scrollTo(page, words(page, 'Showing 15 of 15 concerns raised'));

  await page.getByRole('tab', { name: 'C-SAT Comments' }).click();
  await says(page, COMMENTS);
  await server.rule({ url: 'page=1', status: 500 });
  const retry = onTop(page)('retryPageBtn');
  await scrollTo(page, retry);
  await says(page, COMMENTS);
  await retry.click();
  await scrollTo(page, words(page, 'Showing 30 of 30 C-SAT comments made'));
  assert.equal(await count('page=4'), 0);

  // After an hour in the background the old list stays until the new one has loaded.
  const list = page.getByTestId('renderComments');
  const getPlace = () => list.evaluate(({ scrollTop, scrollHeight }) => [scrollTop, scrollHeight]);
  const place = await getPlace();
  for (const [hours, rule] of [{ delay: 500 }, { status: 500 }].entries()) {
    await page.clock.setFixedTime(MORNING + (hours + 1) * 3600_000);
    const before = await count('/comments');
    await server.rule({ url: '/comments', ...rule });
    await leaveAndReturn(page);
    await page.waitForTimeout(200);
    assert.deepEqual(await getPlace(), place);
    await page.waitForTimeout(800);
    assert.deepEqual(await getPlace(), place);
    await says(page, 'Showing 30 of 30 C-SAT comments made');
    assert.equal((await count('/comments')) - before, 3);
  }
  assert.deepEqual(errorsOf(page), []);
});

test('a first page that fails, is invalid or empty can be reloaded', async () => {
  const page = await openMorning(STORE_MANAGER);
  // A further page may still be asked for.
  const url = 'concerns?fromDate=TODAY&page=0';
  for (const answer of [{ status: 500 }, { body: { error_code: 1044 } }, { body: { number: 0 } }]) {
    await server.rule({ url, ...answer });
    await openOrders(page);
    await says(page, 'Data not available. Please check again later.');
    // Nobody knows how many there are.
    assert.equal(await page.getByText('concerns raised').count(), 0);
    await button(page, 'Refresh').click();
    await says(page, CONCERNS);
    await onTop(page)('backButton').click();
  }
  // The answer has a duplicate and a null entry.
  const twice = { content: [{ id: 1, feedbackId: 1 }, null, { id: 1, feedbackId: 1 }] };
  await server.rule({ url, body: twice });
  // So short a list asks for its next page at once.
  await server.rule({ url: 'concerns?fromDate=TODAY&page=1', body: { content: [] } });
  await openOrders(page);
  await says(page, 'Showing 2 of 2 concerns raised');
  await server.rule({ url: 'Last_2', body: {} });
  await narrow(page, 'Last 2 Days');
  await says(page, 'Showing 0 of 0 concerns raised');
  assert.equal(await page.getByTestId('concernCard').filter({ visible: true }).count(), 0);
  await narrow(page, 'Today');
  await onTop(page)('concernCard').waitFor();
});

test('days can be picked for each list', async () => {
  const page = await openMorning(STORE_MANAGER);
  await openOrders(page);
  await says(page, CONCERNS);

  await narrow(page, 'Select Date');
  await button(page, 'Apply').click();
  await page.getByRole('button', { name: /^Dates, \d\d [A-Z][a-z]+$/ }).waitFor();
  await says(page, CONCERNS);
  assert.equal(await count('/concerns?date='), 1);

  await page.getByRole('tab', { name: 'C-SAT Comments' }).click();
  await narrow(page, 'Select Date');
  await button(page, 'Done').click();
  // Without a selection it stays at today.
  await page.getByRole('button', { name: /^Dates, Today/ }).waitFor();
  await narrow(page, 'Select Date');
  await button(page, 'Reset to Today').click();
  await button(page, 'Done').click();
  await page.getByRole('button', { name: /^Dates, (\d\d [A-Z][a-z]+) - \1$/ }).waitFor();
  await says(page, COMMENTS);
  assert.equal(await count('/comments?fromDate='), 1);
});

test('after a change of the store, late answers about the last one are ignored', async () => {
  const page = await openMorning(DISTRICT_MANAGER);
  await openOrders(page);
  await page.getByRole('radio').filter({ hasText: 'KRV66120' }).click();
  await says(page, CONCERNS);
  await server.rule({ url: 'page=1', delay: 1500 });
  await scrollTo(page, page.getByRole('progressbar').filter({ visible: true }));
  await server.rule({ url: 'Last_2', delay: 1500 });
  await narrow(page, 'Last 2 Days');
  await onTop(page)('storeSelection').click();
  await page.getByRole('radio').filter({ hasText: 'KRV66300' }).click();
  await page.getByRole('button', { name: /^Dates, Today/ }).waitFor();
  await says(page, 'Showing 7 of 7 concerns raised');
  await page.waitForTimeout(1700);
  await says(page, 'Showing 7 of 7 concerns raised');
  const cards = await page.getByTestId('concernCard').filter({ visible: true }).allInnerTexts();
  assert.ok(cards.length > 0 && cards.every((text) => text.includes('#66300')), cards.join());

  // Starts with the home's store if that is a single one.
  await onTop(page)('backButton').click();
  await pickStore(page, 'KRV64030');
  await openOrders(page);
  await onTop(page)('concernCard').first().filter({ hasText: '#64030' }).waitFor();
  assert.deepEqual(errorsOf(page), []);
});

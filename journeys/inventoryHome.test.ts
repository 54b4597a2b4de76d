/*
 * Checks the inventory part of the home page in a browser, as a store manager and as a line
 * manager see it. Rules given to the server replace, fail or delay an answer, and the tests then
 * watch how the page catches up. They count on a rule serving one request, so that the next load
 * shows the server's own figures again.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { errorsOf, onTop, openHome, server, useBrowser } from './browser';

useBrowser();

const STORE_MANAGER = '10017';
const LINE_MANAGER = '10021';
/** What is off till the end of the day is on again after midnight. */
const AFTERNOON = '2026-12-30T15:00:00';

/**
 * Runs inside the page, so it can use nothing from the test's scope. It looks for the shield when
 * the DOM changes, so it must be started before the shield appears.
 */
const whenShielded = () =>
  new Promise<void>((done) => {
    new MutationObserver(() => {
      if (document.querySelector('[data-testid=tapShield]')) done();
    }).observe(document.body, { subtree: true, childList: true });
  });

test('a store sees what is off, for how long, and what can be switched on again', async () => {
  await server.reset(AFTERNOON);
  await server.rule({ url: 'getStoreStatus', status: 500, body: { error: 'Closed for repairs' } });
  const page = await openHome(STORE_MANAGER);
  const get = onTop(page);
  await get('inventoryStatus').getByText('Closed for repairs').waitFor();
  // Left unawaited until after the refresh: the shield may be gone again by the time the items are
  // shown.
  const ignoresTaps = page.evaluate(whenShielded);
  await get('inventoryStatus').getByTestId('refreshBtn').click();
  await get('inventoryStatus').getByText('4 Items turned off').waitFor();
  // The items push down what people may be about to tap.
  await ignoresTaps;

  const card = get('inventoryHomeCard');
  const times = () => card.getByTestId('itemTimeLeft').allInnerTexts();
  // The countdown is paused while the items are being switched off.
  assert.deepEqual(await times(), ['01:30:00']);
  assert.equal(await card.getByTestId('resumePress').count(), 0);

  await card.getByRole('tab').last().click();
  await card.getByTestId('resumePress').waitFor();
  const [onion, ...others] = await times();
  // Accepts 01:00:00 to 01:09:59 and, as the hours are dropped below one hour, 59:00 to 59:59.
  assert.match(onion, /^(01:0\d|59):\d\d/);
  assert.deepEqual(others, ['EOD', 'OTR']);
  await page.waitForTimeout(1100);
  assert.notEqual((await times())[0], onion);
  assert.deepEqual(errorsOf(page), []);
});

test('an item leaves the home when its time is over', async () => {
  await server.reset(AFTERNOON);
  const item = { runningTimer: true, duration: 30, channels: ['POS'] };
  const items = [
    { ...item, id: 'a', name: 'VEG_Onion', remainingTime: 4 },
    { ...item, id: 'b', name: 'VEG_Tomato', remainingTime: 1000 },
  ];
  const list = [{ id: 7, status: 'APPROVED', items }];
  await server.rule({ url: 'getStoreStatus', body: { list, inventoryStatus: 'OFF' } });
  const page = await openHome(STORE_MANAGER);
  // The item must be seen first. Waiting for it to be detached would also succeed before the list
  // has been drawn.
  await page.getByText('Onion').waitFor();
  await page.getByText('Onion').waitFor({ state: 'detached' });
  // The count was loaded again.
  await onTop(page)('inventoryStatus').getByText('4 Items turned off').waitFor();
});

test('a manager sees the figures of all stores, period by period', async () => {
  const page = await openHome(LINE_MANAGER);
  const get = onTop(page);
  // What couldn't be counted offline is counted once the network is back. The code must be there.
  await page.waitForLoadState('networkidle');
  await page.context().setOffline(true);
  await page.getByRole('tab', { name: 'Inventory' }).click();
  await get('INVENTORY_OFF_STORE').getByText('-', { exact: true }).waitFor();
  await page.context().setOffline(false);
  await get('INVENTORY_OFF_STORE').getByText('03', { exact: true }).waitFor();
  await get('inventoryInsights').click();
  await page.getByText('Inventory Off Requests').last().waitFor();
  await get('tabLast Month').click();
  // Reads the period from the latest insights request. Without such a request both numbers are 0,
  // and the check that the end lies after the start fails.
  const readPeriod = async () => {
    const asked = (await server.requests()).findLast(({ url }) => url.includes('insights'));
    const { searchParams } = new URL(asked?.url ?? '', 'http://localhost');
    return ['fromDateTime', 'toDateTime'].map((name) => Number(searchParams.get(name)));
  };
  // Midnight on the first of the month, in milliseconds. On 15 May, a request that ends on 15 May
  // keeps the loop waiting, and one that ends on 30 April stops it.
  const thisMonth = new Date(new Date().setDate(1)).setHours(0, 0, 0, 0);
  while ((await readPeriod())[1] > thisMonth) await page.waitForTimeout(50);
  const [from, until] = await readPeriod();
  assert.ok(until > from);
  await page.getByText(/^\d+Products Turned Off$/).waitFor();

  // A late answer about another period changes nothing.
  await server.rule({ url: 'insights', delay: 1000 });
  // This request gets the slow answer. It is still on its way when the insights are closed and
  // opened again, and the wait of a second at the end lets it arrive.
  await get('tabThis Month').click();
  await get('hocCloseButtonTestId').click();
  await server.rule({
    url: 'insights',
    body: { allInventoryStoresInsight: { totalOffRequests: 42 } },
  });
  await get('inventoryInsights').click();
  await page.getByText('42Inventory Off Requests').waitFor();
  await page.waitForTimeout(1000);
  assert.ok(await page.getByText('42Inventory Off Requests').isVisible());
});

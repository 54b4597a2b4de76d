/*
 * Checks the sales figures on a manager's home and on the older home: their pages, the switch
 * between day and year, and what shows while answers are late or fail. Requests are held or given
 * a rule before the step that sends them, and let go once the state in between has been checked.
 * What the app sent tells which stores the figures belong to, as the screen alone can't. The
 * locators keep to the screen on top, because others can stay in the page beneath it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  button,
  call,
  errorsOf,
  hold,
  onTop,
  openHome,
  openPhone,
  pickStore,
  server,
  signIn,
  useBrowser,
} from './browser';

useBrowser();

/** Oversees twelve stores. */
const MANAGER = '10020';

const card = (page: Page) => onTop(page)('PerformanceCard');
const next = (page: Page) => button(page, 'Next figures').click();
const choose = (page: Page, mode: string) =>
  page.getByRole('tab', { name: mode, exact: true }).click();
/**
 * Gives undefined as long as nothing was sent to the path, which the polling loop further down
 * allows for with ?.
 */
const lastBody = async (path: string) => (await server.bodies(path)).pop();
const back = (page: Page) => page.goBack();

test('the home shows figures of the day and the year in pages, and each page opens its section', async () => {
  const page = await openPhone();
  const letGo = await hold(page, /v1\/sales\/cancellation$/);
  // On a slow network the cards' code is there before the employee is.
  const identify = await hold(page, /v1\/users\/details/);
  // The driver may report held requests in another order.
  await page.evaluate(() => {
    // Wrapped before the sign-in, so that asked lists the addresses in the order in which the app
    // calls fetch, held requests included.
    const { fetch } = globalThis;
    const asked: unknown[] = [];
    Object.assign(globalThis, { asked });
    globalThis.fetch = (...request) => {
      asked.push(request[0]);
      return fetch(...request);
    };
  });
  await signIn(page, MANAGER);
  await page.waitForTimeout(1000);
  identify();
  await card(page).getByText('Total Sales').waitFor();
  const asked = await page.evaluate(() => (globalThis as unknown as { asked: string[] }).asked);
  const placeOf = (address: string) => asked.findIndex((url) => url.includes(address));
  // findIndex gives -1 for an address that was not asked for, and -1 would pass the comparison
  // below as the smaller number.
  assert.ok(placeOf('storeListing') >= 0);
  assert.ok(placeOf('storeListing') < placeOf('total/sales'), 'The status comes first');
  const sales = async () => (await call(page, 'getState')).salesDetailsState;
  // A page that isn't selected shows nothing to wait for, so the state is polled until the
  // delivery figures are in.
  while (!(await sales()).deliverySalesData.cardTitle) await page.waitForTimeout(100);
  // The cancellations are still held, so Delivery follows directly on Key Figures.
  for (const title of ['Key Figures', 'Delivery']) {
    await next(page);
    await card(page).getByText(title, { exact: true }).waitFor();
  }
  // A page that loads late doesn't change the selected one.
  letGo();
  while ((await sales()).salesCancelLoader) {
    await page.waitForTimeout(100);
  }
  await card(page).getByText('Delivery', { exact: true }).waitFor();
  // Now that the cancellations are loaded, their page lies between Key Figures and Delivery, one
  // step back.
  await button(page, 'Previous figures').click();
  await card(page).getByText('Cancellations', { exact: true }).waitFor();
  await onTop(page)('refreshBtn').click();
  // The refresh leads back to the first page, from which the loop walks through the others in
  // their full order.
  await card(page).getByText('Total Sales').waitFor();
  for (const title of ['Key Figures', 'Cancellations', 'Delivery']) {
    await next(page);
    await card(page).getByText(title, { exact: true }).waitFor();
  }
  await button(page, 'Details').click();
  await onTop(page)('selectKpi').getByText('Delivery').waitFor();
  await back(page);

  await choose(page, 'Current FY');
  await card(page).getByText('Current Month').waitFor();
  assert.equal(await onTop(page)('refreshBtn').count(), 0);
  // For all stores the request names the employee; once a store is picked, it names the store
  // instead, as checked below.
  assert.deepEqual(await lastBody('/emp/totalSales'), { empId: MANAGER });
  await next(page);
  await card(page).getByText('BPO').waitFor();
  // The year has two pages here, so the second press comes round to the first.
  await next(page);
  await card(page).getByText('Current Month').waitFor();

  await pickStore(page, 'KRV64030');
  await card(page).getByText('Current Month').waitFor();
  assert.deepEqual(await lastBody('/aggregated/totalSales'), { storeId: 'KRV64030' });
  assert.deepEqual(errorsOf(page), []);
});

test('figures of another store never show, and failures are reported', async () => {
  const page = await openHome(MANAGER);
  await card(page).getByText('Total Sales').waitFor();
  // Kept as the text for all stores, to compare with the picked store's at the end.
  const all = await card(page).innerText();
  await server.rule({ url: '/v1/sales/total/sales', status: 500, body: { error: 'Down' } });
  const letRidersGo = await hold(page, /rider-stats$/);
  await pickStore(page, 'KRV64030');
  await page.getByText('Last syncing failed').waitFor();
  await card(page).getByText('Down').waitFor();
  assert.equal(await card(page).getByText('Total Sales').count(), 0);
  await onTop(page)('retryBtn').click();
  await card(page).getByText('Total Sales').waitFor();
  // The … stands in the card while the riders' answer is held. The locator is looked up anew, so
  // detached means that no … is left at all, not just that the first one went.
  const riders = card(page).getByText('…').first();
  await riders.waitFor();
  letRidersGo();
  await riders.waitFor({ state: 'detached' });
  // Compared only now, because a card with a pending … would differ from the old text in any case.
  assert.notEqual(await card(page).innerText(), all);

  await server.rule({ url: '/daily/keyfigures', status: 500, body: { error: 'Down' } });
  await onTop(page)('refreshBtn').click();
  await next(page);
  await card(page).getByText('Down').waitFor();
  // The failed page keeps its title, so people can tell which figures are missing.
  await card(page).getByText('Key Figures').waitFor();
  assert.deepEqual((await lastBody('/total/sales')).storeId, ['KRV64030']);
});

test('figures of all stores follow when the manager has other stores', async () => {
  const page = await openHome(MANAGER);
  await card(page).getByText('Total Sales').waitFor();
  const { employeeDetails } = (await call(page, 'getState')).homeState;
  // The manager's details stay as they are except for the stores, which shrink from twelve to two.
  const payload = { ...employeeDetails, storeId: ['KRV64030', 'KRV66120'] };
  for (const [mode, path] of [
    ['Today', '/total/sales'],
    ['Current FY', '/aggregated/keyFigures'],
  ]) {
    await choose(page, mode);
    await call(page, 'dispatch', { type: 'FETCH_EMPLOYEE_DETAILS_SUCCESS', payload });
    // The number of stores tells new requests from old ones: the first round waits for two, the
    // second for one.
    while ((await lastBody(path))?.storeId.length !== payload.storeId.length)
      await page.waitForTimeout(100);
    // Shortens the list for the next round, so that Current FY has to follow a change of its own.
    payload.storeId.pop();
  }
});

test('the older home shows the same stores in its own arrangement', async () => {
  const page = await openHome(MANAGER);
  // Opens the older home by its route, and onTop then finds its elements instead of those of the
  // home before.
  await call(page, 'navigate', 'Home');
  await onTop(page)('widgetHeaderTestId').waitFor();
  await onTop(page)('tabTestId-1').click();
  await page.getByText('of sales').waitFor();
  await page.getByRole('tab', { name: 'Aggregated' }).click();
  await onTop(page)('score-flatlist').waitFor();
  await page.getByRole('tab', { name: 'Daily' }).click();
  await onTop(page)('INVENTORY_OFF_STORE').waitFor();

  // Serves for the tap and for reading the result, as the locator finds the header anew each time.
  const store = onTop(page)('homeStore');
  await store.click();
  await page.getByRole('radio').filter({ hasText: 'KRV66120' }).click();
  await store.getByText('KRV66120').waitFor();
  await onTop(page)('inventoryHomeCard').waitFor();
  await onTop(page)('foldInventory').click();
  await onTop(page)('inventoryHomeCard').waitFor({ state: 'detached' });

  await button(page, 'Cancellations').click();
  await onTop(page)('selectKpi').getByText('Cancellations').waitFor();
  await back(page);
  await onTop(page)('getHelp').click();
  await page.getByText('KRV66120').last().waitFor();
  assert.deepEqual(errorsOf(page), []);
});

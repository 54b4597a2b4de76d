import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import {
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

const DEPUTY = '10013';
const LINE_MANAGER = '10020';
const EAST_LINE_MANAGER = '10022';
const CIRCLE_HEAD = '10040';
const MIDDLE_OF_MONTH = '2031-03-20T12:00:00';

useBrowser();

const tabsOf = async (page: Page) => {
  await page.getByRole('tab', { name: 'Requests' }).waitFor();
  return page.getByRole('tablist').getByRole('tab').allInnerTexts();
};

const selectedTabs = (page: Page) =>
  page.getByRole('tab', { selected: true }).filter({ visible: true }).allInnerTexts();

test('the home shows that a store goes offline when its request is approved', async () => {
  await server.switchAtOnce();
  const deputy = await openHome(DEPUTY);
  await pickStore(deputy, 'KRV64030');
  await deputy.getByText('Store is online!').waitFor();

  const manager = await openHome(LINE_MANAGER);
  await manager.getByTestId('pendingRequestTile').click();
  const card = manager.getByTestId('requestCard').filter({ hasText: 'Power Cut' });
  await card.getByTestId('approveBtn').click();
  await onTop(manager)('okayBtn').click();

  // The old status stays visible until the new one arrives.
  const letGo = await hold(deputy, /KRV64030\/status/);
  // The sales card below has a refresh button, too.
  const refresh = deputy.getByTestId('oloHWForSingleStore').getByTestId('refreshBtn');
  await refresh.click();
  await refresh.and(deputy.locator('[aria-busy=true]')).waitFor();
  assert.ok(await deputy.getByText('Store is online!').isVisible());
  letGo();
  await deputy.getByText('Store Partially Offline').waitFor();
  await deputy.getByTestId('oloCountdown').waitFor();

  await deputy.getByTestId('viewStatusBtn').click();
  const offline = deputy.getByTestId('channelStatus').filter({ hasText: 'Resuming at' });
  await offline.waitFor();
  assert.match(await offline.innerText(), /own app- delivery/i);

  // The other store has a status of its own.
  await onTop(deputy)('backButton').click();
  await pickStore(deputy, 'KRV66120');
  await deputy.getByText('Store is online!').waitFor();
  assert.deepEqual([...errorsOf(deputy), ...errorsOf(manager)], []);
});

test("a line manager's counts open their lists", async () => {
  const page = await openHome(EAST_LINE_MANAGER);
  for (const [id, filter] of [
    ['fullyOffline', 'Fully Offline'],
    ['partiallyOffline', 'Partially Offline'],
  ]) {
    const count = Number(await onTop(page)(`${id}Count`).innerText());
    assert.ok(count > 0);
    await onTop(page)(`${id}Tile`).click();
    await page.getByRole('tab', { name: `${filter} (${count})`, selected: true }).waitFor();
    const stores = page.getByTestId('yourStoresItem');
    await stores.nth(count - 1).waitFor();
    assert.equal(await stores.count(), count);
    assert.deepEqual(await selectedTabs(page), ['Your Stores', `${filter} (${count})`]);
    await onTop(page)('backButton').click();
  }
  await onTop(page)('pendingRequestTile').click();
  await page.getByTestId('approveBtn').first().waitFor();
  assert.deepEqual(await selectedTabs(page), ['Requests', 'All']);

  // After a decision the list stays where it was.
  const last = page.getByTestId('approveBtn').last();
  // On the first day of a month it is the first one.
  await last.evaluate((element) => element.scrollIntoView({ block: 'start' }));
  const place = () => page.getByTestId('requestList').evaluate((list) => list.scrollTop);
  const before = await place();
  assert.ok(before > 100);
  await last.click();
  await onTop(page)('okayBtn').click();
  await page.getByTestId('approveBtn').first().waitFor();
  assert.equal(await place(), before);
  assert.deepEqual(errorsOf(page), []);
});

test('the tabs depend on the role and on the number of stores', async () => {
  const page = await openHome(LINE_MANAGER);
  await page.getByTestId('summaryBtn').click();
  const overview = ['Summary', 'Your Stores', 'Requests'];
  assert.deepEqual(await tabsOf(page), ['Cluster Status', ...overview]);

  await onTop(page)('backButton').click();
  await pickStore(page, 'KRV66300');
  await page.getByTestId('viewStatusBtn').click();
  assert.deepEqual(await tabsOf(page), ['Store Status', 'Requests']);
  await page.getByTestId('resumeAllBtn').waitFor();

  const head = await openHome(CIRCLE_HEAD);
  assert.equal(await head.getByText('Cluster Status').count(), 0);
  await head.getByTestId('summaryBtn').click();
  assert.deepEqual(await tabsOf(head), overview);
});

for (const [what, door, list, entry, calls, total, hasEmptyEnd] of [
  ['stores of a cluster', 'liveStatusBtn', 'clusterTable', 'clusterStore', 'bulk/status', 25],
  ['requests', 'pendingRequestTile', 'requestList', 'requestCard', 'requestHistory', 20, true],
] as const) {
  test(`the ${what} come page by page`, async () => {
    // At the beginning of a month there are no requests yet.
    await server.reset(MIDDLE_OF_MONTH);
    const page = await openPhone();
    await page.clock.install({ time: new Date(MIDDLE_OF_MONTH) });
    await page.reload();
    await signIn(page, EAST_LINE_MANAGER);
    // If a page fails, the loaded ones stay.
    await server.rule({ url: 'pageNo=1', status: 500, body: { error: 'No answer' } });
    if (hasEmptyEnd) await server.rule({ url: 'pageNo=2', times: 0, body: [] });
    await page.getByTestId(door).click();
    const entries = page.getByTestId(entry);
    const showEnd = async () => {
      await page.getByTestId(list).hover();
      await page.mouse.wheel(0, 9000);
    };
    await entries.nth(9).waitFor();
    await showEnd();
    await page.getByTestId('retryPageBtn').click();
    await entries.nth(19).waitFor();
    await showEnd();
    await entries.nth(total - 1).waitFor();
    await showEnd();
    // Long enough to notice a list that asks without end.
    await page.waitForTimeout(300);

    assert.equal(await entries.count(), total);
    // The app also looks for open requests of the last month.
    const asked = (await server.requests()).filter(
      ({ url, body }) => url.includes(calls) && body?.start !== 'LAST_MONTH',
    );
    assert.deepEqual(
      asked.map(({ url }) => url.match(/pageNo=(\d)/)?.[1]),
      ['0', '1', '1', '2'],
    );
    assert.deepEqual(errorsOf(page), []);
  });
}

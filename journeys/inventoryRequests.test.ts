/*
 * Follows a request to switch an item off through rejection, resubmission, approval, extension and
 * early return, with the pages of the store and of its line manager open side by side. The two
 * pages share the server's state, so a step on one side is looked up on the other by opening the
 * report or reloading. A second journey retries a failed request, then searches and filters the
 * report. The bodies kept by the server show what was really sent.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  button,
  call,
  choose,
  errorsOf,
  finish,
  onTop,
  openHome,
  pickStore,
  server,
  useBrowser,
} from './browser';
import { LINE_MANAGER, STORE, STORE_MANAGER } from './people';

useBrowser();

/** Opens the report on a tab, and gives the cards that have a text. */
const openReport = async (page: Page, tab: string) => {
  await call(page, 'navigate', 'InventoryViewReport');
  await onTop(page)(`tab${tab}`).click();
  // The cards are looked up again at each use, so the result stays valid while the list changes or
  // another tab is opened. Hidden cards are left out, such as those of a screen beneath the
  // current one.
  return (text: string | RegExp) =>
    page.getByTestId('requestCard').filter({ visible: true, hasText: text });
};

/**
 * Reads 2 from a label with "(2)" in it. Without a number in brackets the result is NaN, which
 * equals no expected count.
 */
const countOf = async (page: Page, tab: string) => {
  const [, count] = (await onTop(page)(`tab${tab}`).innerText()).match(/\((\d+)\)/) ?? [];
  return Number(count);
};

const start = async () => {
  await server.switchAtOnce();
  return openHome(STORE_MANAGER);
};

/** A request's details may tell less than the list. */
const shortenDetails = (body: object) => server.rule({ url: 'inventoryDetailsByRequest', body });

test('items go off once they are approved, stay off for longer and come back', async () => {
  const store = await start();
  // Lost answers are looked up.
  for (const what of ['stop', 'reject', 'approve', 'extend', 'resume']) {
    // Twice, because the test sends two stop requests, the first one and the resubmission, and the
    // answer to each is to be lost.
    await server.rule({ url: `inventory/${what}`, lose: 'cut', times: 2 });
  }
  const manager = await openHome(LINE_MANAGER);
  await pickStore(manager, STORE);

  await onTop(store)('turnOffInventory').click();
  await store.getByRole('checkbox', { name: 'Apple Filling' }).click();
  await button(store, 'Proceed').click();
  await button(store, 'Submit').click();
  assert.match(await finish(store), /Items : 01 Products : 01 .*sent for approval/);

  // The manager rejects the request with a comment.
  let cards = await openReport(manager, 'Pending');
  // The products come two seconds late, so the manager can reject before they are known. Their
  // count is awaited before the closing text is read.
  await server.rule({ url: 'getProductsByRequestId', delay: 2000 });
  await cards('Apple Filling').getByTestId('rejectBtn').click();
  await onTop(manager)('rejectionReason').fill('There is some in the freezer');
  await onTop(manager)('rejectRequestBtn').click();
  await manager.getByText(/Products : 01/).waitFor();
  assert.match(await finish(manager), /Items : 01 Products : 01 .*has been rejected/);

  cards = await openReport(store, 'Rejected');
  // The details hold just the status, so the item and its product have to come from what the list
  // has told.
  await shortenDetails({ inventoryRequestStatus: 'REJECTED' });
  await cards('There is some in the freezer').getByTestId('ResubmitRequest').click();
  await choose(store, 'reasonSelector', 'Unexpected Demand');
  await choose(store, 'durationSelector', '2:00');
  await button(store, 'Submit').click();
  assert.match(await finish(store), /sent for approval/);
  // The second body is the resubmission. Had the lost answer caused another sending, a copy of the
  // first request would stand here. The duration chosen as 2:00 is sent as 02:00.
  const [, again] = await server.bodies('inventory/stop');
  const { duration, reason, channel, turnOffProducts } = again.items[0];
  assert.deepEqual([duration, reason, channel], ['02:00', 'Unexpected Demand', 'ALL']);
  assert.equal(turnOffProducts.length, 1);

  cards = await openReport(manager, 'Pending');
  await cards('Apple Filling').getByTestId('viewProductsDetails').click();
  await manager.getByText('Hide Turned off Products (1)').waitFor();
  // One approval may reach the server, in spite of the double click and the lost answer.
  await onTop(manager)('approveBtn').dblclick();
  assert.match(await finish(manager), /Items : 01 Products : 01 .*has been approved/);
  assert.equal((await server.bodies('inventory/approve')).length, 1);

  const ofHome = store.getByTestId('itemOffCard').filter({ hasText: 'Apple Filling' });
  await store.reload();
  await ofHome.getByText(/^(02:00:00|01:59:\d\d)$/).waitFor();
  cards = await openReport(store, 'Approved');
  await cards('Apple Filling').first().getByTestId('extendRequest').click();
  assert.ok(await button(store, 'Submit').isDisabled());
  await choose(store, 'extendDuration', '0:45');
  await button(store, 'Submit').click();
  // The server doesn't tell who has asked for more time.
  await store.getByText('Apple Filling: 45 min').waitFor();
  await button(store, 'Yes, it is').click();
  assert.match(await finish(store), /extension request has been sent/);

  // The extension is listed beside the running request. The requester can't decide on it.
  const [{ requestId: id }] = await server.bodies('inventory/extend');
  const details = { id, selectedTab: 'PENDING' };
  await call(store, 'navigate', 'InventoryRequestDetails', details);
  await store.getByText('45:00').filter({ visible: true }).last().waitFor();
  assert.equal(await store.getByTestId('rejectBtn').filter({ visible: true }).count(), 0);
  await store.goBack();
  cards = await openReport(manager, 'Pending');
  await cards('Apple Filling').getByText('45:00').waitFor();
  await call(manager, 'navigate', 'InventoryRequestDetails', details);
  await manager.getByText('45:00').filter({ visible: true }).last().waitFor();
  await button(manager, 'Approve Extension').click();
  assert.match(await finish(manager), /has been approved/);

  cards = await openReport(store, 'Approved');
  const running = cards('Apple Filling').first();
  // 2 hours and 45 more minutes are 165 minutes. The card counts down from 165:00 without showing
  // hours, so the pattern leaves about a minute for the steps since the approval.
  await running.getByText(/^16[45]:\d\d$/).waitFor();
  await running.getByTestId('resumeRequest').click();
  await button(store, 'Confirm').click();
  await store.getByText(/resumed successfully/).waitFor();
  // The home is up to date before people return to it.
  await ofHome.waitFor({ state: 'detached' });
  await store.goBack();
  await running.getByText('RESUMED').waitFor();
  await store.goBack();
  // Opened anew, the report has to show the same state and offer no second resume.
  cards = await openReport(store, 'Approved');
  await cards('Apple Filling').first().getByText('RESUMED').waitFor();
  assert.equal(await cards('Apple Filling').first().getByTestId('resumeRequest').count(), 0);
  assert.deepEqual([...errorsOf(store), ...errorsOf(manager)], []);
});

test('the report is searched and narrowed, and what has failed is tried again', async () => {
  const store = await start();
  await server.rule({ url: 'inventory/retry', lose: 'cut' });
  const cards = await openReport(store, 'Failed');
  assert.equal(await countOf(store, 'Failed'), 2);
  await cards('Smoked Chicken').getByTestId('viewProductsDetails').click();
  await store.getByText('OLO - FAILURE').waitFor();
  const items = [{ itemId: 'unknown' }];
  // The details name an unknown item and carry a false retryFlag. The form must still show the
  // request's own values, and the retry must count both items.
  await shortenDetails({ inventoryRequestStatus: 'FAILED', retryFlag: false, items });
  await onTop(store)('RetryRequest').click();
  await store.getByText('All | 2 hr 0 min | Delivery Delayed').waitFor();
  await button(store, 'Retry').dblclick();
  await store.getByText(/Items : 02 +Products : 02/).waitFor();
  await store.goBack();
  await store.getByText('OLO - SUCCESS').waitFor();
  await store.goBack();

  await openReport(store, 'Approved');
  assert.equal(await countOf(store, 'Failed'), 1);
  await onTop(store)('searchList').fill('70108');
  await cards('70109').waitFor({ state: 'detached' });
  await cards('Items Turned Off (3)').waitFor();
  await onTop(store)('clearText').click();
  await cards('70109').waitFor();

  await onTop(store)('filterButton').click();
  await onTop(store)('chipPies').click();
  await onTop(store)('chipMore than 6 hr').click();
  await button(store, 'Apply Filter').click();
  await cards('70109').waitFor({ state: 'detached' });
  // Applying the dates asks for the report again, and the filters chosen before must still be in
  // that request.
  await onTop(store)('dateButton').click();
  await button(store, 'Apply').click();
  // "More than 6 hr" starts at 6 × 60 + 1 = 361 minutes and has no upper end, hence the null.
  const [asked] = (await server.bodies('inventory/report')).slice(-1);
  assert.deepEqual([asked.categories, asked.fromDuration, asked.toDuration], [['Pies'], 361, null]);

  // Leaving the report resets its filters.
  await store.goBack();
  await openReport(store, 'Approved');
  await cards('70109').waitFor();
  assert.deepEqual(errorsOf(store), []);
});

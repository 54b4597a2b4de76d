import assert from 'node:assert/strict';
import { test } from 'node:test';
import dayjs from 'dayjs';
import type { Page } from 'playwright-core';
import { button, call, errorsOf, onTop, openHome, pickStore, server, useBrowser } from './browser';
import { chooseRainReason } from './sending';

const STORE = 'KRV66120';
const STORE_MANAGER = '10010';
const LINE_MANAGER = '10020';
/** Has one request in each state, all from today. The latest one is pending. */
const BUSY_STORE = 'KRV67022';

useBrowser();

const widget = (page: Page) => page.getByTestId('rainModeWidget');

const cards = (page: Page, text = '') =>
  page.getByTestId('requestCard').filter({ visible: true, hasText: text });

const sent = async (part: string) =>
  (await server.requests())
    .filter(({ method, url }) => method === 'PUT' && url.includes('/rdm/') && url.includes(part))
    .map(({ url }) => url.replace(/^.*\/rdm\//, ''));

/** Opens the list of pending requests from the home. */
const openPending = async (page: Page) => {
  await page.getByRole('tab', { name: 'Rain Mode' }).click();
  await widget(page).click();
  await page.getByTestId('filterPending').click();
};

const restrict = async (page: Page) => {
  await page.getByTestId('newRainModeRequest').click();
  await chooseRainReason(page, 'Heavy rain');
  await button(page, 'Submit').click();
  await button(page, 'Okay').click();
};

test("a store's restrictions are approved, extended and ended early", async () => {
  const [store, manager] = [await openHome(STORE_MANAGER), await openHome(LINE_MANAGER)];
  await widget(store).getByText('Tap to create request').waitFor();
  await restrict(store);
  await widget(store).getByText('Request Pending').click();
  await cards(store, 'Awaiting Approval').waitFor();
  await onTop(store)('backButton').click();

  await openPending(manager);
  await server.rule({ url: 'status/APPROVED', status: 503 });
  const approve = cards(manager, STORE).getByTestId('approveBtn');
  await approve.click();
  // The answer is lost, but the request's status shows the approval.
  await server.rule({ url: 'status/APPROVED', lose: 'cut' });
  await button(manager, 'Send again').dblclick();
  await cards(manager, STORE).waitFor({ state: 'detached' });
  await manager.getByText('Active (5)').waitFor();
  assert.equal((await sent('status/APPROVED')).length, 2);

  const told = { notification: { title: 'Rain' }, data: { notification_type: 'RAIN_MODE' } };
  await call(store, 'push', told, 'foreground');
  await widget(store).getByText('Restricted Delivery').waitFor();
  await widget(store)
    .getByText(/^(30|29) mins remaining, tap to turn off$/)
    .click();
  await button(store, 'Extend').click();
  await onTop(store)('plusButton').click();
  await button(store, 'Submit').click();
  await store.getByText('Extension Under Processing', { exact: true }).waitFor();
  await store.getByText('30 mins + 60 mins').waitFor();
  await button(store, 'Okay').click();
  assert.match((await sent('extend'))[0], /duration\/60$/);

  // The inbox has opened the request and closes with it.
  await onTop(manager)('backButton').click();
  await manager.getByRole('button', { name: /^Notifications/ }).click();
  const notice = manager.getByTestId('notification').filter({ hasText: STORE }).first();
  await notice.getByText('for 60 more minutes').waitFor();
  await notice.getByTestId('viewNotification').click();
  await manager.getByText('Extension Requested').locator('xpath=..').getByText('60 mins').waitFor();
  await button(manager, 'Approve Extension').click();
  await notice.waitFor({ state: 'detached' });
  await widget(manager).click();
  await cards(manager, STORE)
    .getByText(/^Restrictions Active, (90|89) minutes/)
    .waitFor();

  await widget(store).click();
  await button(store, 'End').click();
  // Nobody is told that the restriction goes on just because its new status fails to load.
  const status = /\/rdmRequest$/;
  await store.route(status, (request) => request.abort());
  await button(store, 'Yes, End').click();
  await store.getByText('No requests are available').waitFor();
  await onTop(store)('backButton').click();
  await widget(store).getByText('We are unable to fetch details').waitFor();
  await store.unroute(status);
  await widget(store).getByTestId('refreshBtn').click();
  await widget(store).getByText('Delivery Unrestricted').waitFor();
  assert.deepEqual([...errorsOf(store), ...errorsOf(manager)], []);
});

test('requests are listed by days, status and store, page by page', async () => {
  const page = await openHome(LINE_MANAGER);
  await page.getByRole('tab', { name: 'Rain Mode' }).click();
  await widget(page).getByText('4 stores restricted, 2 request pending').waitFor();
  // The list reloads when a restriction ends.
  const endTime = dayjs().add(3, 'second').format('YYYY-MM-DD HH:mm:ss.SSS000');
  const running = { rdmRequestId: '1', store: 'KRV1', requestStatus: { generalStatus: 'ACTIVE' } };
  await server.rule({
    url: '/rdmRequests?',
    body: { content: [{ ...running, duration: { endTime } }] },
  });
  await widget(page).click();
  await cards(page, BUSY_STORE).first().waitFor();
  assert.equal(await cards(page, 'KRV1:').count(), 0);
  await onTop(page)('backButton').click();
  await openPending(page);
  await cards(page).nth(1).waitFor();
  assert.equal(await cards(page).count(), 2);
  await page.getByTestId('filterAll').click();
  await page.getByText('All (12)').waitFor();
  const last = cards(page, 'Closed');
  while ((await last.count()) === 0) {
    await cards(page).last().hover();
    await page.mouse.wheel(0, 600);
    await page.waitForTimeout(100);
  }

  const day = dayjs().subtract(26, 'hour');
  await page.getByTestId('dateButton').click();
  if (!day.isSame(dayjs(), 'month')) await page.getByLabel('Previous', { exact: true }).click();
  await page.getByRole('button', { name: day.format('D MMMM YYYY'), exact: true }).click();
  await page.getByText('Done').click();
  await page.getByText('All (1)').waitFor();
  await cards(page, STORE).getByText('Expired').waitFor();

  await onTop(page)('storeSelection').click();
  await page.getByRole('radio').filter({ hasText: BUSY_STORE }).click();
  await button(page, 'Confirm & Continue').click();
  await page.getByText('No requests are available').waitFor();
  assert.equal(await cards(page).count(), 0);
  assert.deepEqual(errorsOf(page), []);
});

test('nobody sees the status of another store, or decides on a request that they do not see', async () => {
  const page = await openHome(LINE_MANAGER);
  await pickStore(page, BUSY_STORE);
  await widget(page).getByText('Request Pending').waitFor();
  const error = 'The service rests';
  await server.rule({ url: `store/${STORE}/rdmRequest`, status: 500, times: 0, body: { error } });
  await pickStore(page, STORE);
  await widget(page).getByText(error).waitFor();

  // A restriction disappears when it ends, even if the list is open.
  const requestStatus = { generalStatus: 'ACTIVE' };
  const endTime = dayjs().add(4, 'second').format('YYYY-MM-DD HH:mm:ss.SSS000');
  const body = { store: BUSY_STORE, requestStatus, duration: { endTime } };
  await server.rule({ url: `store/${BUSY_STORE}/rdmRequest`, body });
  await pickStore(page, BUSY_STORE);
  await widget(page).getByText('Restricted Delivery').waitFor();
  await widget(page).getByText('Request Pending').waitFor();

  await widget(page).click();
  const view = (id: string) =>
    call(page, 'navigate', 'VIEWREQUEST', { requestedData: { rdmRequestId: id } });
  const runningOut = {
    rdmRequestId: '80207',
    requestStatus: { generalStatus: 'ACTIVE', statusDetail: 'Restrictions Active' },
    duration: { endTime: dayjs().add(3, 'second').format('YYYY-MM-DD HH:mm:ss.SSS000') },
  };
  await server.rule({ url: 'rdmRequest/80207', body: runningOut });
  await view('80207');
  await button(page, 'Extend').waitFor();
  await page.getByText('Denied', { exact: true }).waitFor();
  await onTop(page)('hocCloseButtonTestId').click();

  await server.rule({ url: 'rdmRequest/80211', delay: 1200 });
  await server.rule({ url: 'rdmRequest/80213', delay: 2000 });
  await view('80211');
  await onTop(page)('hocCloseButtonTestId').click();
  await view('80213');
  await page.waitForTimeout(1500);
  assert.equal(await page.getByText('80211').count(), 0);
  assert.equal(await button(page, 'Approve').count(), 0);
  await page.getByText('80213').waitFor();

  // A late answer opens no screen after people have left.
  await server.rule({ url: 'status/REJECTED', delay: 1000 });
  await button(page, 'Reject').click();
  await onTop(page)('hocCloseButtonTestId').click();
  await page.getByText('Pending (1)').waitFor();
  await page.waitForTimeout(300);
  assert.ok(await page.getByTestId('filterPending').isVisible());
  assert.deepEqual(errorsOf(page), []);
});

test('a request that hangs, is refused or cannot be rendered does not affect the others', async () => {
  const page = await openHome(LINE_MANAGER);
  const restrictOther = async (store: string) => {
    await onTop(page)('floatingBtn').click();
    await page.getByRole('radio').filter({ hasText: store }).click();
    await button(page, 'Confirm & Continue').click();
    await chooseRainReason(page, 'Heavy rain');
    await button(page, 'Submit').click();
  };
  await call(page, 'navigate', 'RAINMODEREPORTLISTING');
  await server.rule({ url: `rdm/user/${LINE_MANAGER}`, method: 'POST', hang: true });
  await restrictOther('KRV64030');
  await onTop(page)('hocCloseButtonTestId').click();
  await restrictOther('KRV66300');
  await page.getByText('Restrictions Active!').waitFor();
  await button(page, 'Okay').click();

  // A store manager also sees them with all stores selected.
  const manager = await openHome('10012');
  await manager.getByRole('tab', { name: 'Rain Mode' }).click();
  await widget(manager).getByText('1 stores restricted').waitFor();

  const waiting = (id: string) => ({
    rdmRequestId: id,
    store: `KRV${id}`,
    requestStatus: { generalStatus: 'PENDING', statusDetail: 'Awaiting Approval' },
  });
  const content = [waiting('1'), { ...waiting('2'), restrictions: {} }, waiting('3')];
  await server.rule({ url: '/rdmRequests?', body: { content }, times: 0 });
  await page.getByRole('tab', { name: 'Rain Mode' }).click();
  await openPending(page);
  for (const id of ['1', '3']) {
    const body = { error: `${id} has been decided`, error_code: 1211 };
    await server.rule({ url: `rdm/${id}/user`, status: 409, delay: 800, body });
    await cards(page, `KRV${id}`).getByTestId('approveBtn').click();
  }
  for (const id of ['1', '3']) {
    await page.getByText(`${id} has been decided`).waitFor();
    await button(page, 'Retry').click();
  }
  assert.deepEqual(errorsOf(page), []);
});

import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  button,
  call,
  errorsOf,
  killAndStart,
  onTop,
  openHome,
  server,
  useBrowser,
} from './browser';
import { chooseRainReason } from './sending';

const STORE = 'KRV66120';
const STORE_MANAGER = '10010';
const LINE_MANAGER = '10020';
const SENT = 'rdm/user/';

useBrowser();

const bodiesOf = async (method: string, part: string) =>
  (await server.requests())
    .filter((one) => one.method === method && one.url.includes(part))
    .map(({ body }) => body);

const restrict = async (page: Page) => {
  await onTop(page)('floatingBtn').click();
  await page.getByText('Restrict Delivery').click();
};

/** Closes the result sheet and returns its title. */
const finish = async (page: Page) => {
  const title = await onTop(page)('outcomeTitle').innerText();
  await button(page, 'Okay').click();
  await page.getByTestId('outcomeTitle').waitFor({ state: 'detached' });
  return title;
};

test('a request for restrictions survives a kill, a dead network and refusals', async () => {
  let store = await openHome(STORE_MANAGER);
  // A hanging request is cancelled with its form. The next form sends a new one.
  await server.rule({ url: 'rdm/restrictions', hang: true });
  await restrict(store);
  await onTop(store)('hocCloseButtonTestId').click();
  await restrict(store);
  await button(store, 'Submit').click();
  await store.getByText('Please select a reason to proceed').waitFor();
  await store.getByRole('checkbox', { name: 'Rain Polygon' }).click();
  await onTop(store)('plusButton').click();
  await onTop(store)('reasonBar').click();
  await store.getByRole('radio', { name: 'Others' }).click();
  await button(store, 'Update Reason').click();
  await store.getByText('Other field is required').waitFor();
  await onTop(store)('textInput').fill('The underpass');
  await button(store, 'Update Reason').click();
  await onTop(store)('reasonBar').click();
  await onTop(store)('textInput').fill('The underpass is flooded');
  await store.waitForTimeout(500);

  store = await killAndStart(store);
  await store.getByTestId('homeBottomBar').waitFor();
  await restrict(store);
  await onTop(store)('reasonBar').click();
  await store.getByRole('radio', { name: 'Heavy rain' }).waitFor();
  assert.equal(await onTop(store)('textInput').inputValue(), 'The underpass is flooded');
  await button(store, 'Update Reason').click();
  await server.rule({ url: SENT, method: 'POST', status: 503 });
  await button(store, 'Submit').click();
  await button(store, 'Send again').dblclick();
  assert.equal(await finish(store), 'Request Submitted!');
  const [, sent, ...more] = await bodiesOf('POST', SENT);
  assert.equal(more.length, 0);
  assert.deepEqual(
    { ...sent, storeAddress: '', restrictions: sent.restrictions.length },
    {
      store: STORE,
      storeAddress: '',
      sender: { senderId: STORE_MANAGER, senderType: 'APP_USER' },
      restrictions: 2,
      duration: { durationInMins: 60 },
      reason: { reason: 'Others', other: 'The underpass is flooded' },
    },
  );

  // After sending, the draft is gone, and a late answer opens no screen.
  await restrict(store);
  await store.getByRole('checkbox', { checked: true }).nth(2).waitFor();
  await chooseRainReason(store, 'Heavy rain');
  await server.rule({ url: SENT, method: 'POST', delay: 1500 });
  await button(store, 'Submit').click();
  await onTop(store)('hocCloseButtonTestId').click();
  await store.getByText('Request Submitted!').waitFor();
  await store.waitForTimeout(300);
  assert.equal(await store.getByTestId('outcomeTitle').count(), 0);
});

/** For people with all stores selected. */
const restrictOne = async (page: Page) => {
  await call(page, 'navigate', 'RAINMODEREPORTLISTING');
  await onTop(page)('floatingBtn').click();
  assert.ok(await button(page, 'Confirm & Continue').isDisabled());
  await page.getByRole('radio').filter({ hasText: STORE }).click();
  await button(page, 'Confirm & Continue').click();
  assert.equal(await onTop(page)('requestStore').innerText(), STORE);
  await chooseRainReason(page, 'Thunderstorm');
  await button(page, 'Submit').click();
  assert.equal(await finish(page), 'Restrictions Active!');
};

test('a manager selects a store first, and their restrictions start and end at once', async () => {
  const manager = await openHome(LINE_MANAGER);
  await restrictOne(manager);

  const end = (rdmRequestId: string) => {
    const requestDetails = { store: STORE, rdmRequestId };
    const params = { status: 'End', requestDetails } as const;
    return call(manager, 'navigate', 'RAINMODEREQUESTCONFIRMATION', params);
  };
  await end('80212');
  await server.rule({ url: '/close', hang: true });
  await button(manager, 'Yes, End').click();
  await onTop(manager)('hocCloseButtonTestId').click();
  await end('80214');
  await button(manager, 'Yes, End').click();
  await manager.getByText('Are you sure you want to end').waitFor({ state: 'detached' });
  assert.equal((await bodiesOf('PUT', '/close')).length, 2);
  assert.deepEqual(errorsOf(manager), []);
});

test('the approver opens a request from the inbox, and both close after the decision', async () => {
  const [store, manager] = [await openHome(STORE_MANAGER), await openHome(LINE_MANAGER)];
  await restrict(store);
  await chooseRainReason(store, 'Heavy rain');
  await button(store, 'Submit').click();
  await finish(store);

  await call(manager, 'navigate', 'NotificationComponent');
  const told = manager.getByTestId('notification').filter({ hasText: 'restrict the delivery' });
  await told.getByTestId('viewNotification').click();
  await manager.getByText('Heavy rain').waitFor();
  await button(manager, 'Reject').click();
  await manager.getByTestId('notification').first().waitFor({ state: 'detached' });
  assert.deepEqual(errorsOf(manager), []);

  // A push message opens the list and reloads it if it is open.
  const rain = { notification: { title: 'Rain' }, data: { notification_type: 'RAIN_MODE' } };
  await call(store, 'push', rain, 'tapped');
  await store.getByText('Closed (1)').waitFor();
  await restrictOne(manager);
  await call(store, 'push', rain, 'tapped');
  await store.getByText('Active (1)').waitFor();
  assert.deepEqual([...errorsOf(store), ...errorsOf(manager)], []);
});

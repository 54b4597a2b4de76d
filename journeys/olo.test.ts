import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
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
import { LINE_MANAGER, STORE, STORE_MANAGER } from './people';

useBrowser();

const start = async () => {
  await server.switchAtOnce();
  // The last free request is used up after the sign-in.
  const oloAccess = { stop_olo: 'ACCESS_FULL_COUNT', stop_olo_counter: 1 };
  await server.rule({ url: 'olo/access', body: { oloAccess } });
  const store = await openHome(STORE_MANAGER);
  await onTop(store)('liveStatusBtn').click();
  const manager = await openHome(LINE_MANAGER);
  await onTop(manager)('pendingRequestTile').click();
  return { store, manager };
};

/** Second taps are ignored for as long as outside journeys. */
const keepShield = (page: Page) =>
  page.addStyleTag({ content: '[data-testid=tapShield] { animation: none }' });

/** The second tap must not hit the next screen. */
const tapTwice = async (page: Page, target: Locator) => {
  await keepShield(page);
  await target.hover();
  const { x, y, width } = (await target.boundingBox()) ?? assert.fail();
  await page.mouse.dblclick(x + width / 2, y + 5);
};

/** Selects a reason, sends the form and returns the title of the result. */
const submit = async (page: Page, reason: string, typed = '') => {
  const get = onTop(page);
  await get('PressableLabelForReasons').click();
  await tapTwice(page, page.getByTestId('radioCirclePressableTestId').filter({ hasText: reason }));
  if (typed) {
    await get('otherReasonInput').fill(typed);
    await get('submitOtherReasonText').click();
  }
  await get('submitBtn').click();
  const title = await get('successTitle').textContent();
  await get('approvalText').waitFor();
  await get('okayBtn').click();
  return title;
};

const decide = async (page: Page, button: 'approveBtn' | 'rejectBtn') => {
  const get = onTop(page);
  // Only this list also shows requested changes.
  await get('filterAll').click();
  await get('filterPending').click();
  const card = page.getByTestId('requestCard').filter({ hasText: STORE });
  await card.getByTestId(button).click();
  await get(button === 'approveBtn' ? 'reqApproveTitle' : 'reqRejTitle').waitFor();
  await get('okayBtn').click();
};

const row = (page: Page, channel: string) =>
  page.getByTestId('channelStatus').filter({ hasText: channel });

/** Waits until the live status shows the channel like this. */
const sees = async (page: Page, channel: string, status: string) => {
  await page.getByText('Refresh Status').last().click();
  await row(page, channel).getByText(status).waitFor();
};

test('channels go off, one more follows, and they come back', async () => {
  const { store, manager } = await start();
  const get = onTop(store);

  await get('turnOffBtn').click();
  await get('checkboxOADELIVERY').click();
  await store.getByText('Aggregator channels auto-selected').waitFor();
  // The second tap must not change the duration below.
  await keepShield(store);
  await get('okayBtn').dblclick();
  assert.equal(await submit(store, 'Rider Shortage'), 'Request Submitted!');
  await get('waitingBtn').waitFor();
  // Lost answers to decisions and resumptions are looked up.
  for (const url of ['/APPROVED', 'resume/requestId', 'manual/closure']) {
    await server.rule({ url, lose: 'cut' });
  }
  await decide(manager, 'approveBtn');
  await sees(store, 'Zomato', 'Resuming at');

  await get('modifyBtn').click();
  assert.match(await get('PressableLabelForReasons').innerText(), /Select here/);
  assert.equal(await get('checkboxZOMATO').getAttribute('aria-disabled'), 'true');
  await get('checkboxOADITA').click();
  await get('timerPlusBtn').click();
  assert.equal(await submit(store, 'Others', 'Street fair'), 'Request Modified!');
  await decide(manager, 'approveBtn');
  await sees(store, 'DITA', 'Resuming at');

  await row(store, 'DITA').getByTestId('resumeSwitch').click();
  await get('resumeBtn').click();
  await row(store, 'DITA').getByText('Online!').waitFor();
  await get('resumeAllBtn').click();
  await get('resumeBtn').click();
  await store.getByText('have been requested to resume').waitFor();
  await get('okayBtn').click();
  await get('turnOffBtn').waitFor();

  const bodies = (await server.requests())
    .filter(({ url }) => /olo\/(stop|\d+\/extend)$/.test(url))
    .map(({ body }) => [body.channels, body.duration, body.extendRequest, body.reason.otherReason]);
  const off = ['ZOMATO', 'SWIGGY', 'OADELIVERY'];
  assert.deepEqual(bodies, [
    [
      [{ channelType: 'OADELIVERY' }, { channelType: 'ZOMATO' }, { channelType: 'SWIGGY' }],
      { durationInMins: 15 },
      false,
      undefined,
    ],
    [
      [
        ...off.map((channelType) => ({ channelType, channelStatus: 'INACTIVE' })),
        { channelType: 'OADITA' },
      ],
      { durationInMins: 30 },
      true,
      'Street fair',
    ],
  ]);
  assert.deepEqual([...errorsOf(store), ...errorsOf(manager)], []);
});

test('decisions from other phones show after a return to the app, and after a tapped notification', async () => {
  const { store, manager } = await start();
  const get = onTop(store);
  await get('turnOffBtn').click();
  await get('checkboxZOMATO').click();
  await get('checkboxSWIGGY').click();
  await submit(store, 'Power Cut');
  await get('waitingBtn').waitFor();
  await decide(manager, 'approveBtn');
  // Phones often find the network only after they were taken up.
  await store.context().setOffline(true);
  await leaveAndReturn(store);
  await store.context().setOffline(false);
  await row(store, 'Zomato').getByText('Resuming at').waitFor();

  await get('modifyBtn').click();
  await get('checkboxOADITA').click();
  // Swiggy is resumed while the form is open, and stays on.
  const { requestId } = (await call(store, 'getState')).oloRevampState.oloReqDetailsResult;
  const resumed = manager.waitForResponse(/resume\/requestId/);
  const requestParams = {
    method: 'POST',
    url: `olo-service/v1/olo/resume/requestId/${requestId}`,
    data: { channels: [{ channelType: 'SWIGGY' }] },
  };
  const resumption = { type: 'OLO_RESUME_SINGLE_CHANNEL', moduleType: 'Announcement' };
  await call(manager, 'dispatch', { ...resumption, requestId, requestParams });
  await resumed;
  await submit(store, 'Power Cut');
  const [{ channels }] = await server.bodies(`${requestId}/extend`);
  assert.deepEqual(channels, [
    { channelType: 'ZOMATO', channelStatus: 'INACTIVE' },
    { channelType: 'OADITA' },
  ]);
  await store.getByRole('tab', { name: 'Requests' }).click();
  const card = store.getByTestId('requestCard').first();
  await card.getByText('Awaiting').waitFor();
  await decide(manager, 'approveBtn');
  const data = { notification_type: 'OLO', title: 'OLO request' };
  await call(store, 'push', { notification: { title: data.title, body: STORE }, data }, 'tapped');
  await card.getByText('resuming at').waitFor();
  assert.deepEqual([...errorsOf(store), ...errorsOf(manager)], []);
});

test('a rejected request leaves the channels on', async () => {
  const { store, manager } = await start();
  const get = onTop(store);
  await get('turnOffBtn').click();
  await get('checkboxSWIGGY').click();

  await server.rule({
    url: 'olo/stop',
    method: 'POST',
    body: { error_code: 1, error_description: 'Not now' },
  });
  await get('PressableLabelForReasons').click();
  await store.getByText('Rain', { exact: true }).click();
  await get('submitBtn').click();
  await store.getByText('Not now').waitFor();
  // An empty answer doesn't count as success.
  await server.rule({ url: 'olo/stop', method: 'POST', body: null });
  await get('submitBtn').click();
  await store.getByText('This hasn’t arrived so far').waitFor();
  await button(store, 'Don’t send again').click();

  assert.equal(await submit(store, 'Power Cut'), 'Request Submitted!');
  await get('waitingBtn').click();
  await store.getByText('raise new request for this store').waitFor();
  await get('okayBtn').click();
  await server.rule({ url: '/REJECTED', lose: 'cut' });
  await decide(manager, 'rejectBtn');
  await sees(store, 'Swiggy', 'Online!');
  await get('turnOffBtn').waitFor();
  assert.deepEqual([...errorsOf(store), ...errorsOf(manager)], []);
});

test('open screens show changes that were made on the screens above', async () => {
  const { store, manager } = await start();
  const get = onTop(store);
  await get('turnOffBtn').click();
  await get('checkboxZOMATO').click();
  await submit(store, 'Power Cut');

  // Another manager has already decided.
  await onTop(manager)('filterPending').click();
  const card = manager.getByTestId('requestCard').filter({ hasText: STORE });
  await card.waitFor();
  const colleague = await openHome(LINE_MANAGER);
  await onTop(colleague)('pendingRequestTile').click();
  await decide(colleague, 'approveBtn');
  await sees(store, 'Zomato', 'Resuming at');
  await get('modifyBtn').click();
  await get('timerPlusBtn').click();
  await submit(store, 'Power Cut');
  // The list still shows the first request, which needed an approval, too.
  await card.getByTestId('approveBtn').click();
  await manager.getByText('This request has changed meanwhile').waitFor();
  assert.equal((await server.requests()).filter(({ url }) => /APPROVED$/.test(url)).length, 1);
  await card.getByText('Awaiting Modification').waitFor();
  await decide(colleague, 'approveBtn');
  await card.getByTestId('approveBtn').click();
  await manager.getByText('The request has been decided already').waitFor();
  await card.waitFor({ state: 'detached' });

  // The sheet was closed before the answer arrived.
  await sees(store, 'Zomato', 'Resuming at');
  await server.rule({ url: 'manual/closure', delay: 1500 });
  await get('resumeAllBtn').click();
  await get('resumeBtn').click();
  await get('goBackBtn').click();
  await row(store, 'Zomato').getByText('Online!').waitFor();
  await get('turnOffBtn').waitFor();
  assert.deepEqual([...errorsOf(store), ...errorsOf(manager)], []);
});

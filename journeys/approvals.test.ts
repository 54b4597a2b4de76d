import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  button,
  call,
  errorsOf,
  finish,
  leaveAndReturn,
  onTop,
  openHome,
  pickStore,
  server,
  useBrowser,
} from './browser';

const LINE_MANAGER = '10021';
const STORE_MANAGER = '10014';
/** Requests of this one need approval. */
const ASKING_MANAGER = '10012';
const CORPORATE = '10050';
/** A store of this manager with a pending request. */
const STORE = 'KRV71004';
/** A deputy's store with another pending request. */
const OTHER_STORE = 'KRV71203';
/** Three channels are off, with different ends. */
const RUNNING_STORE = 'KRV71019';

useBrowser();

const tap = (page: Page, title: string) =>
  call(page, 'push', { notification: { title, body: 'OLO' }, data: { title } }, 'tapped');

const okay = (page: Page) => page.getByRole('button', { name: 'Okay' }).last().click();

test('a pending request on the home is approved with one tap', async () => {
  const page = await openHome(LINE_MANAGER);
  await pickStore(page, STORE);
  const card = page.getByTestId('oloApprovalCard');
  await card.getByText('Zomato').waitFor();

  // The request never shows for another store, even if that store's request fails.
  await server.rule({ url: 'pendingRequestsList', status: 500 });
  await pickStore(page, OTHER_STORE);
  await page.waitForTimeout(500);
  assert.equal(await card.getByText(STORE).count(), 0);
  await pickStore(page, STORE);

  const approve = card.getByTestId('oloApproveButton');
  await approve.dblclick();
  await page.getByText('The clock is ticking!').waitFor();
  assert.equal((await server.bodies('/v1/olo/approve')).length, 1);
  // The home is up to date before people return to it.
  await page.getByTestId('storeStatusPartiallyOfflineLabel').waitFor({ state: 'attached' });
  await page.getByTestId('oloCountdown').waitFor({ state: 'attached' });
  await okay(page);

  const countdown = page.getByTestId('oloCountdown');
  await countdown.getByText(/^(60:00|59:5\d)$/).waitFor();
  await card.waitFor({ state: 'detached' });
  assert.deepEqual(errorsOf(page), []);
});

test('nobody approves without the right to', async () => {
  const page = await openHome(ASKING_MANAGER);
  await pickStore(page, 'KRV66300');
  await onTop(page)('extendOloPress').click();
  await page.getByTestId('extendCard').first().getByRole('checkbox').click();
  await page.getByTestId('extendDuration').first().click();
  await page.getByRole('radio', { name: '1 hr 30 mins' }).click();
  await button(page, 'Submit').click();
  assert.match(await finish(page), /sent for approval/);
  const card = page.getByTestId('oloApprovalCard');
  await card.getByText('OLO Extension Request').waitFor();
  assert.equal(await card.getByTestId('oloApproveButton').count(), 0);

  const corporate = await openHome(CORPORATE);
  await call(corporate, 'navigate', 'CREATEACTIONSBUTTON');
  await corporate.getByText('New Request').waitFor();
  assert.equal(await corporate.getByText('Turn Off OLO').count(), 0);
  await corporate.goBack();
  await pickStore(corporate, OTHER_STORE);
  await corporate.getByTestId('oloApprovalCard').waitFor({ state: 'detached' });
  assert.equal(await corporate.getByTestId('statusOnlineBtn').count(), 0);
  await onTop(corporate)('liveStatusBtn').click();
  await corporate.getByTestId('tabRequests').click();
  await corporate.getByTestId('requestCard').getByTestId('viewDetailsBtn').first().waitFor();
  assert.equal(await corporate.getByTestId('rejectBtn').count(), 0);
});

test('after a lost answer the home can still be left', async () => {
  const page = await openHome(LINE_MANAGER);
  await pickStore(page, STORE);
  const approve = onTop(page)('oloApproveButton');
  await approve.waitFor();
  await server.rule({ url: '/v1/olo/approve', lose: 'cut' });
  await server.rule({ url: 'pendingRequestsList', times: 0, status: 503 });
  await approve.click();
  await page.getByText('We don’t know yet whether this has arrived').waitFor();
  await button(page, 'Don’t send again').click();
  await page.getByTestId('homeBottomBar').getByText('Announcements').click();
  await page.getByTestId('receivedItemTest').first().waitFor();
});

test('countdowns are correct after the app was in the background', async () => {
  const page = await openHome(LINE_MANAGER);
  await pickStore(page, RUNNING_STORE);
  const ring = page.getByTestId('oloCountdown').getByRole('timer').first();
  const secondsLeft = async () => {
    const [, minutes, seconds] = (await ring.innerText()).match(/(\d+):(\d+)/) ?? assert.fail();
    return Number(minutes) * 60 + Number(seconds);
  };
  const [before, since] = [await secondsLeft(), Date.now()];
  await page.waitForTimeout(2500);
  await leaveAndReturn(page);
  const gone = (Date.now() - since) / 1000;
  assert.ok(Math.abs(before - (await secondsLeft()) - gone) <= 1.5);
});

test('the reason of a rejection survives a kill', async () => {
  const page = await openHome(LINE_MANAGER);
  await pickStore(page, STORE);
  const get = onTop(page);
  await get('oloRejectButton').click();
  assert.equal(await get('rejectRequestBtn').getAttribute('aria-disabled'), 'true');
  await get('rejectionReason').fill('Riders are on their way');
  await page.waitForTimeout(500);
  await page.reload();
  await get('oloRejectButton').click();
  assert.equal(await get('rejectionReason').inputValue(), 'Riders are on their way');
  await server.rule({ url: 'olo/reject', lose: 'cut' });
  await get('rejectRequestBtn').click();
  await page.getByText('Request Reject Successfully').waitFor();
  await okay(page);
  await page.getByTestId('oloApprovalCard').waitFor({ state: 'detached' });

  const store = await openHome(STORE_MANAGER);
  await tap(store, 'OLO OFF request rejected');
  await store.getByRole('tab', { name: 'Rejected', selected: true }).waitFor();
  await store.getByText('Riders are on their way').waitFor();
  assert.equal(await store.getByTestId('searchList').count(), 0);
  await tap(store, 'OLO Off request');
  await store.getByText('No Pending Request').waitFor();
});

test('a notification for a deputy or manager may be about any of their stores', async () => {
  const page = await openHome('10013');
  await pickStore(page, 'KRV66120');
  const card = page.getByTestId('requestCard').filter({ visible: true, hasText: 'KRV64030' });
  for (const title of ['OLO Off request', 'Inventory Off request']) {
    await tap(page, title);
    await card.first().waitFor();
    await call(page, 'navigate', 'Home2');
  }
  const ofType = (of: Page) => {
    const data = { title: 'Channels', notification_type: 'OLO' };
    return call(of, 'push', { notification: { title: 'Channels' }, data }, 'tapped');
  };
  await ofType(page);
  await card.first().waitFor();

  const manager = await openHome('10020');
  await pickStore(manager, 'KRV66120');
  await ofType(manager);
  const waiting = manager.getByTestId('requestCard').filter({ hasText: 'KRV64030' });
  await waiting.getByTestId('approveBtn').first().waitFor();
  // The home shows all stores now, and so do the dashboards that it opens.
  await call(manager, 'navigate', 'Home2');
  await manager.getByTestId('homeStore').getByText('All Stores').waitFor();
  await manager.getByTestId('homeBottomBar').getByText('Daily KPI').click();
  await button(manager, 'Select Location, All Stores').waitFor();
});

test('a notification opens the right tab, where requests can be searched and filtered', async () => {
  const page = await openHome(LINE_MANAGER);
  await pickStore(page, STORE);
  const get = onTop(page);
  const cards = page.getByTestId('requestCard');
  const shows = (count: number) =>
    page.waitForFunction(
      (wanted) => document.querySelectorAll('[data-testid=requestCard]').length === wanted,
      count,
    );

  await tap(page, 'OLO Off request');
  await page.getByRole('tab', { name: 'Pending', selected: true }).waitFor();
  // Push messages may be about any of the manager's stores.
  await shows(3);
  await get('searchList').fill(OTHER_STORE.toLowerCase());
  await shows(1);
  await cards.getByText(OTHER_STORE).waitFor();
  await get('clearText').click();
  await shows(3);

  for (const [store, count] of [
    [STORE, 1],
    ['All Stores', 3],
  ] as const) {
    await get('filterButton').click();
    await get('storeField').click();
    await page.getByRole('radio').filter({ hasText: store }).last().click();
    await get('applyFilterBtn').click();
    await shows(count);
  }

  await get('filterButton').click();
  await get('storeField').getByText('All Stores').waitFor();
  await get('chipZomato').click();
  await get('chip46-60 mins').click();
  await get('applyFilterBtn').click();
  await shows(1);
  await cards.getByText(STORE).waitFor();

  await get('dateButton').click();
  await get('applyDatesBtn').click();
  await shows(1);

  // A refusal also reaches people who went home meanwhile. Leaving the list resets its filters.
  const body = { error_code: 1, error_description: 'The store is closed' };
  await server.rule({ url: 'olo/approve', delay: 500, status: 409, body });
  await cards.getByTestId('approveBtn').click();
  await get('filterButton').click();
  await page.waitForTimeout(700);
  await get('hocCloseButtonTestId').click();
  await page.getByText('The store is closed').waitFor();
  await page.getByTestId('requestList').waitFor({ state: 'detached' });
  await tap(page, 'OLO Off request approved');
  await page.getByRole('tab', { name: 'Approved', selected: true }).waitFor();
  await cards.filter({ hasText: RUNNING_STORE }).first().waitFor();
  await cards.getByTestId('resumeOloPress').first().waitFor();
  assert.deepEqual(errorsOf(page), []);
});

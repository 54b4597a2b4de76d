/*
 * Checks what the app counts, lists and cleans up when the date changes while requests are still
 * running. Each phone is opened at ten past midnight on 1 April 2031, with data that the server
 * set up on the last evening of March. The server and the phone have separate clocks: where both
 * matter, a test moves them by the same span, the server with `skip` in minutes and the phone with
 * `page.clock`. Where just the phone's new day matters, its clock moves alone.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import dayjs from 'dayjs';
import type { Page } from 'playwright-core';
import {
  call,
  errorsOf,
  leaveAndReturn,
  onTop,
  openPhone,
  server,
  signIn,
  useBrowser,
} from './browser';

useBrowser();

/** Shortly after midnight all running and waiting requests are from the month before. */
const openAfterMidnight = async (employeeId: string) => {
  // 23:40 plus the 30 minutes of the next line is 00:10 on 1 April, the time that the phone gets
  // below. Resetting straight to 00:10 would leave no requests from the evening before.
  await server.reset('2031-03-31T23:40:00');
  await server.skip(30);
  const page = await openPhone();
  // The page has already started with the real time, so it is loaded again once the clock is
  // installed.
  await page.clock.install({ time: new Date('2031-04-01T00:10:00') });
  await page.reload();
  await signIn(page, employeeId);
  await page.getByTestId('homeBottomBar').waitFor();
  return page;
};

/**
 * Cards can be in the page without being visible; without the filter they would be counted, too.
 */
const cards = (page: Page) => page.getByTestId('requestCard').filter({ visible: true });

/**
 * Waits for the last expected card and then compares the number, which also catches cards too
 * many. For 4 it waits for index 3. `count` has to be at least 1, since index -1 would mean the
 * last card.
 */
const shows = async (page: Page, count: number) => {
  await cards(page)
    .nth(count - 1)
    .waitFor();
  assert.equal(await cards(page).count(), count);
};

// The numbers have to add up: 4 active, 2 pending and 6 closed restrictions make the 12 under All.
test('after midnight, restrictions of the evening are still counted and listed', async () => {
  const page = await openAfterMidnight('10020');
  await page.getByRole('tab', { name: 'Rain Mode' }).click();
  await page.getByText('4 stores restricted, 2 request pending').click();
  await page.getByText('Active (4)').waitFor();
  await shows(page, 4);
  await page.getByTestId('filterPending').click();
  await shows(page, 2);
  await page.getByTestId('filterAll').click();
  await page.getByText('All (12)').waitFor();
  await shows(page, 12);
  await page.getByTestId('filterClosed').click();
  await page.getByText('Closed (6)').waitFor();
  await shows(page, 6);
  // The wait accepts a single match only, so exactly one of the closed cards may say 'Denied'.
  await cards(page).getByText('Denied').waitFor();
  assert.deepEqual(errorsOf(page), []);
});

test('items that were switched off before midnight are in the report', async () => {
  const store = await openAfterMidnight('10017');
  await onTop(store)('inventoryStatus').getByText('3 Items turned off').waitFor();
  await onTop(store)('viewAll').click();
  await cards(store).getByText('Onion').first().waitFor();
  // Failures of the last evening are still there for who works past midnight.
  await onTop(store)('tabFailed').getByText('Failed (02)').waitFor();
  // In the morning they don't pass for today's, even if the server doesn't answer.
  await server.rule({ url: 'inventory/report', times: 0, hang: true });
  // Only the phone goes on to nine o'clock, as the report gets no answer any more. The count has
  // to become '-', for unknown, instead of keeping the two failures of the day before.
  await store.clock.setSystemTime(new Date('2031-04-01T09:00:00'));
  await leaveAndReturn(store);
  await onTop(store)('tabFailed').getByText('Failed (-)').waitFor();

  // This resets the server to the evening again. The first phone isn't used after it, except for
  // its list of errors.
  const manager = await openAfterMidnight('10021');
  await manager.getByRole('tab', { name: 'Inventory' }).click();
  for (const kind of ['INVENTORY_OFF_STORE', 'INVENTORY_OFF_REQUEST']) {
    await onTop(manager)(kind).click();
    await manager.getByRole('button', { name: /KRV71/ }).last().click();
    await cards(manager).first().waitFor();
    await call(manager, 'navigate', 'Home2');
  }
  assert.deepEqual([...errorsOf(store), ...errorsOf(manager)], []);
});

test('channel requests that are pending since before midnight are listed', async () => {
  const page = await openAfterMidnight('10021');
  // The home follows what ends in the stores while the phone lies open on a counter.
  const offline = onTop(page)('partiallyOfflineCount');
  // Makes sure that there is something to end; otherwise the wait for '0' below would prove
  // nothing.
  assert.notEqual(await offline.innerText(), '0');
  // Both clocks go on by two hours, to 02:10. Nothing is pressed, so the home has to renew the
  // number by itself.
  await server.skip(120);
  await page.clock.fastForward('02:00:00');
  await offline.getByText('0', { exact: true }).waitFor();

  // The expected number is read from the home after the jump in time, so the tile and the list
  // behind it are compared with each other.
  const count = Number(await onTop(page)('pendingRequestCount').innerText());
  await onTop(page)('pendingRequestTile').click();
  await onTop(page)('filterPending').click();
  await shows(page, count);

  await call(page, 'navigate', 'Home2');
  const title = 'OLO Off request';
  await call(page, 'push', { notification: { title }, data: { title } }, 'tapped');
  await shows(page, 2);

  // On a Monday, an hour before the week begins, they still wait.
  await server.skip(dayjs('2031-04-07T07:00').diff('2031-04-01T02:10', 'minute'));
  // The skip above took 8930 minutes, from 02:10 on 1 April to 07:00 on 7 April, so this brings
  // the phone to the server's time.
  await page.clock.setSystemTime(new Date('2031-04-07T07:00:00'));
  await call(page, 'navigate', 'Home2');
  await onTop(page)('pendingRequestTile').click();
  // The selector starts with the month, and one press on previousPeriod has to lead to the week.
  // The same requests must be listed in both.
  for (const period of ['This Month', 'This Week']) {
    await onTop(page)('durationSelector').getByText(period).waitFor();
    await shows(page, count);
    await onTop(page)('previousPeriod').click();
  }
  await call(page, 'navigate', 'OLOInsights');
  await page.getByText('OLO Off Request').last().waitFor();
  assert.deepEqual(errorsOf(page), []);
});

test('in the morning the home recovers, even if the network wakes up late', async () => {
  const page = await openAfterMidnight('10010');
  const count = onTop(page)('pendingChecklists');
  // The pattern asks for digits on both sides of the separator, so the '- / -' of a failed request
  // doesn't match it.
  await count.getByText(/\d+ . \d+/).waitFor();
  await page.route('**/checklists/summary', (route) => route.abort());
  await page.clock.setSystemTime(new Date('2031-04-02T08:00:00'));
  await leaveAndReturn(page);
  await count.getByText('- / -').waitFor();
  // The app isn't left and opened a second time: once the network is back, it has to ask again by
  // itself.
  await page.unroute('**/checklists/summary');
  await count.getByText(/\d+ . \d+/).waitFor();
});

test('an open app shows the end of a switch-off, and deletes unused files on the next day', async () => {
  const page = await openAfterMidnight('10017');
  await onTop(page)('viewStatusBtn').click();
  await page.getByText(/Resuming at 1\.\d\dAM/).waitFor();
  await server.skip(60);
  await page.clock.fastForward('01:00:00');
  await onTop(page)('turnOffBtn').waitFor();
  await page.getByRole('tab', { name: 'Requests' }).click();
  await cards(page).getByText('Ended').first().waitFor();

  // Opening a cache that doesn't exist creates an empty one, so this gives 0 and no error before
  // anything is kept.
  const photos = () =>
    page.evaluate(async () => (await (await caches.open('kept files')).keys()).length);
  // The file is put into the cache directly, without a checklist that uses it.
  await page.evaluate(async () => {
    await (await caches.open('kept files')).put('/kept/checklists/1.png', new Response(''));
  });
  assert.equal(await photos(), 1);
  await page.clock.fastForward('24:00:00');
  // The deletion happens at some time after the jump of a day and shows nothing on the screen, so
  // the cache is polled until it is empty.
  while (await photos()) await page.waitForTimeout(50);
  assert.deepEqual(errorsOf(page), []);
});

/*
 * Plays the home screen in a browser page against a server whose answers the tests can bend with
 * rules. A test starts with openHome, or with openPhone and signIn when something has to be
 * prepared before the employee is known. It then works through visible controls and waits for
 * texts and test ids, which keeps the steps in order; fixed pauses stand where nothing visible
 * marks the moment. Actions sent with call reach the app directly, for what a tap can't do.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  call,
  errorsOf,
  hold,
  leaveAndReturn,
  openHome,
  openPhone,
  server,
  signIn,
  useBrowser,
} from './browser';

useBrowser();

/**
 * innerText waits for the element but not for a certain text, so this gives whatever the header
 * says at that moment.
 */
const header = (page: Page) => page.getByTestId('homeStore').innerText();
/**
 * count looks once without waiting, so the bottom bar must have been drawn before this is asked.
 */
const hasMore = async (page: Page) =>
  (await page.getByTestId('homeBottomBar').getByText('More').count()) > 0;
/**
 * The name may occur more than once on the page, so the last exact match is tapped. The wait at
 * the end lets callers go on with the new store already in the header.
 */
const pick = async (page: Page, store: string) => {
  await page.getByTestId('homeStore').click();
  await page.getByText(store, { exact: true }).last().click();
  await page.getByTestId('homeStore').getByText(store, { exact: true }).waitFor();
};

const TIRVANE = '?brand=TIRVANE';
const SRI_LANKA = '?brand=BRONTAL_SL';

test('each role and brand has its own home', async () => {
  // Each row holds the employee id, the brand's query, the header's text, the heading of the
  // requests and one entry of the create menu. A null means that the part must be absent.
  const homes = [
    ['10010', '', 'KRV66120', 'OLO', 'Turn Off OLO'],
    ['10013', '', 'KRV66120', 'OLO', 'Turn Off OLO'],
    ['10020', '', 'All Stores(12)', 'REQUESTS', 'Make Announcement'],
    ['10060', '', 'All Stores(2)', 'REQUESTS', 'Assign Task'],
    ['10010', TIRVANE, 'KRV66120', 'OLO', 'Assign Task'],
    ['10030', TIRVANE, 'All Stores(12)', 'REQUESTS', 'Make Announcement'],
    ['10010', SRI_LANKA, 'KRV66120', null, null],
    ['10060', SRI_LANKA, 'All Stores(2)', null, 'Assign Task'],
  ] as const;
  const visit = async ([employeeId, query, store, requests, create]: (typeof homes)[number]) => {
    const who = `${employeeId} ${query}`;
    const page = await openHome(employeeId, query);
    assert.equal(await header(page), store, who);
    // The pattern accepts both words, so a card with the wrong one is found and then fails the
    // comparison, instead of running into a timeout.
    const heading = page.getByText(/^(OLO|REQUESTS)$/).first();
    const button = page.getByTestId('floatingBtn');
    // Wait for the cards that are there before checking the missing ones.
    if (requests) await heading.waitFor();
    if (create) await button.waitFor();
    // Without a heading innerText would wait until it times out, so the count is asked first and
    // gives the null that such rows expect.
    assert.equal((await heading.count()) ? await heading.innerText() : null, requests, who);
    assert.equal(await hasMore(page), query !== SRI_LANKA, who);
    assert.equal(await button.count(), create ? 1 : 0, who);
    if (create) {
      await button.click();
      await page.getByText(create).waitFor();
    }
    assert.deepEqual(errorsOf(page), [], who);
  };
  // The visits run side by side, each on its own page, so the messages carry who to tell which row
  // failed.
  await Promise.all(homes.map(visit));
});

test('the store that a manager picks stays, and the module menu leads on from it', async () => {
  const page = await openHome('10022');
  await page.getByTestId('homeStore').click();
  const row = page.getByRole('radio').filter({ hasText: 'KRV91001' });
  await row.waitFor();
  // Results start at the top, also after people have scrolled.
  await page.getByRole('radio').last().scrollIntoViewIfNeeded();
  // Typed with a space at the end, and KRV91001 must still be among the results, as it is tapped
  // below.
  await page.getByPlaceholder('Search here').fill('Kolkata ');
  // In a list that is still scrolled down, the row would lie near or above the top edge, at 40 or
  // -300 for instance. Without an element Number(undefined) is NaN, and NaN > 200 is false, so the
  // wait goes on.
  await page.waitForFunction(
    (first) => Number(first?.getBoundingClientRect().top) > 200,
    await row.elementHandle(),
  );
  await row.click();
  // A locator is looked up anew at each use, so the same one also serves after the reload.
  const picked = page.getByTestId('homeStore').getByText('KRV91001');
  await picked.waitFor();
  // The state is saved shortly after a change.
  await page.waitForTimeout(500);
  await page.reload();
  await picked.waitFor();
  await page.getByTestId('homeBottomBar').getByText('More').click();
  await page.getByText('Truck Tracker').waitFor();
  await page.getByText('OLO', { exact: true }).last().click();
  await page.getByText('Truck Tracker').waitFor({ state: 'detached' });
  assert.deepEqual(errorsOf(page), []);
});

test('refused employees can only sign out, and leave nothing for the next one', async () => {
  const page = await openPhone();
  const request = { notification: { title: 'OLO request' }, data: { notification_type: 'OLO' } };
  for (const [employeeId, text] of [
    ['10070', 'No store mapped against your employee id.'],
    ['10071', 'No role mapped against your employee id.'],
    ['10072', 'TAVIR app for your store is not enabled yet.'],
  ]) {
    // The refusals follow one another on the same page, so each sign-in also needs the sign-out
    // before it to have worked.
    await signIn(page, employeeId);
    const overlay = page.getByTestId('accessErrorOverlay');
    await overlay.getByText(text).waitFor();
    // A notification opens nothing above it, and screen readers find nothing below.
    await call(page, 'push', request, 'tapped');
    // Nothing marks that a screen did not open, so the app gets 300 ms to do it wrongly.
    await page.waitForTimeout(300);
    // Role queries skip what is hidden from the accessibility tree, so the count is 0 even if the
    // button is still drawn below the overlay.
    assert.equal(await page.getByRole('button', { name: 'Settings' }).count(), 0);
    await overlay.getByRole('button', { name: 'Okay' }).click();
    await page.getByText('Are you sure you want to log out?').waitFor();
    // The overlay has an Okay of its own, so the last one is taken, which is the dialog's.
    await page.getByRole('button', { name: 'Okay' }).last().click();
  }
  await signIn(page, '10021');
  await page.getByTestId('homeStore').getByText('All Stores(5)').waitFor();
  await pick(page, 'KRV71019');
  // Signs out through the store's action instead of the dialogs. The next employee must then start
  // with all twelve stores, not with the KRV71019 picked here.
  await call(page, 'dispatch', { type: 'LOGOUT_ACTION' });
  await signIn(page, '10020');
  await page.getByTestId('homeStore').getByText('All Stores(12)').waitFor();
  assert.equal(await page.getByTestId('accessErrorOverlay').count(), 0);
  assert.deepEqual(errorsOf(page), []);
});

test('the employee and their rights are looked up again after a failure', async () => {
  for (const url of ['/users/details', 'checklists/access']) {
    await server.rule({ url, status: 500, body: { error: 'Down' } });
  }
  const page = await openPhone();
  await signIn(page, '10010');
  await page.getByTestId('homeLoader').waitFor();
  await page.waitForTimeout(500);
  // After half a second the failure must still show as loading, not as a home without an employee.
  assert.equal(await page.getByTestId('homeLoader').count(), 1);
  await leaveAndReturn(page);
  // The store's name proves that the employee was found at the second attempt, the heading below
  // that the rights were.
  await page.getByTestId('homeStore').getByText('KRV66120').waitFor();
  await page.getByText('CHECKLISTS').waitFor();
});

test('if the employee is never found, they can still sign out', async () => {
  // With times: 0 the rule stays in force until the reset further down, so asking again doesn't
  // help this employee.
  await server.rule({ url: '/users/details', times: 0, status: 500, body: { error: 'Down' } });
  const page = await openPhone();
  await signIn(page, '10010');
  await page.getByText('Log Out').click();
  await page.getByText('Yes, Log Out').click();
  await page.getByTestId('loginSubmitID').waitFor();
  await server.reset();
  await server.rule({ url: 'checklists/access', status: 500, body: { error: 'Down' } });
  // Copied ids may end with a space.
  await signIn(page, '10020 ');
  await page.getByTestId('homeStore').getByText('All Stores(12)').waitFor();
  // The home opens without the rights, and the heading is missing at first. The next wait passes
  // only if the app asks for them again, as nothing is tapped in between.
  assert.equal(await page.getByText('CHECKLISTS').count(), 0);
  await page.getByText('CHECKLISTS').waitFor();
});

test('the create button offers no more than the rights that arrive while it is open', async () => {
  const page = await openPhone();
  // Holds back the answer about the rights until letGo is called, so the menu opens while they are
  // unknown.
  const letGo = await hold(page, /olo\/access/);
  await signIn(page, '10060');
  await page.getByTestId('floatingBtn').click();
  await page.getByText('Turn Off OLO').waitFor();
  letGo();
  await page.getByText('Turn Off OLO').waitFor({ state: 'detached' });
});

test('channels come back by themselves when the last of them is due, whatever the phone shows', async () => {
  const page = await openPhone();
  // The phone runs an hour fast, by 60 * 60_000 = 3,600,000 ms. An app that compared the due time
  // with this clock would find 35 and 50 minutes long past and resume at once, which the check
  // after 0 minutes would notice.
  await page.clock.install({ time: Date.now() + 60 * 60_000 });
  await page.reload();
  await signIn(page, '10020');
  // The stores have 35 and 50 minutes left.
  await pick(page, 'KRV66300');
  // Moves the server and the page on by the same time, then leaves a second for the request. The
  // minutes add up over the calls, and the result holds the requests so far.
  const resumedAfter = async (minutes: number) => {
    await server.skip(minutes);
    await page.clock.fastForward(minutes * 60_000);
    await page.waitForTimeout(1000);
    return server.bodies('/olo/resume');
  };
  assert.equal((await resumedAfter(0)).length, 0);
  // After 45 minutes the channel with 35 is due but the one with 50 is not, so nothing may be sent
  // yet.
  assert.equal((await resumedAfter(45)).length, 0);
  // 45 + 6 = 51 minutes, just past the last channel's 50.
  const [body] = await resumedAfter(6);
  assert.equal(body.storeId, 'KRV66300');
  await page.getByTestId('storeStatusOnlineLabel').waitFor();
});

test("the home's cards refresh when the app returns to the foreground", async () => {
  const page = await openHome('10015');
  await page.getByTestId('storeStatusOnlineLabel').waitFor();
  // The network takes some seconds to wake up.
  await server.rule({ url: 'KRV66120/status', status: 502, text: 'Bad gateway' });
  // The offline label can only come from this answer, so the app has to ask again after the 502.
  await server.rule({
    url: 'KRV66120/status',
    times: 0,
    body: { storeCurrentStatus: 'FULLY_OFFLINE' },
  });
  await leaveAndReturn(page);
  await page.getByTestId('storeStatusOfflineLabel').waitFor();
});

test('after an outage the store’s status is asked for until it comes', async () => {
  const page = await openHome('10015');
  await page.getByTestId('storeStatusOnlineLabel').waitFor();
  // Cuts off the whole browser context, so the refresh fails without reaching the server.
  await page.context().setOffline(true);
  await page.getByText('Refresh Status').click();
  await page.getByText('Status call failed').waitFor();
  // The Wi-Fi is back, but the internet isn't.
  await server.rule({ url: 'KRV66120/status', status: 502, text: 'Bad gateway' });
  await page.context().setOffline(false);
  await page.getByTestId('storeStatusOnlineLabel').waitFor();
});

test('the first tap after a return to the home counts', async () => {
  const page = await openHome('10015');
  // Switches off the shield's animation, so that its timing doesn't decide the outcome.
  await page.addStyleTag({ content: '[data-testid=tapShield] { animation: none }' });
  await page.getByTestId('storeStatusOnlineLabel').waitFor();
  const card = page.getByTestId('turnOffInventory');
  await card.scrollIntoViewIfNeeded();
  await page.getByTestId('homeSettings').click();
  await page.getByRole('button', { name: /^back$/i }).click();
  await card.waitFor();
  // boundingBox gives null for an element that isn't visible; assert.fail then ends the test.
  const { x, y } = (await card.boundingBox()) ?? assert.fail();
  // A raw click hits whatever lies 20 pixels inside the card's corner. card.click() would wait
  // until nothing covers the card and so conceal a lost first tap.
  await page.mouse.click(x + 20, y + 20);
  await page.getByTestId('navigateToNewRequest').waitFor();
});

test('loading and failed figures never show as 0, and an unknown status never as fine', async () => {
  const page = await openHome('10010');
  const inventory = page.getByTestId('inventoryStatus');
  const checklists = page.getByTestId('pendingChecklists');
  await inventory.getByText(/Items turned off/).waitFor();
  await server.rule({ url: '', times: 0, status: 500 });
  // The figures had loaded before, so this also shows that the former numbers give way to the
  // failure.
  await call(page, 'dispatch', { type: 'FORGET_ANSWERS' });
  await inventory.getByText('We are unable to fetch details').waitFor();
  await checklists.getByText('- / -', { exact: true }).waitFor();
  await server.reset();
  await inventory.getByTestId('refreshBtn').click();
  await inventory.getByText(/Items turned off/).waitFor();
  // Matches real figures such as "3 / 12" but not the "- / -" of a failure.
  await checklists.getByText(/^\d+ \/ \d+$/).waitFor();
  assert.deepEqual(errorsOf(page), []);
});

/*
 * Covers the incentives from the first consent through the quarters to the list of reportees with
 * its filters and search, and what remains after a sign-out or a kill. The first visit goes
 * through agree and later ones through open, as the disclaimer stands in the way until it is
 * accepted. Rules set right before a step make its request fail, lag or hang. Request bodies and
 * the app's state then prove what the screen can't show, such as a page asked for twice or pay
 * that is still held.
 */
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
  signIn,
  useBrowser,
} from './browser';

const MANAGER = '10020';
const OTHER_MANAGER = '10021';
const STORE_MANAGER = '10010';

const OWN = '/incentives/kpi-details';
const PEOPLE = '/my-reportees/details';

useBrowser();

const open = async (page: Page) => {
  // The home beneath may have the same word elsewhere, so the last match is tapped.
  await page.getByText('More', { exact: true }).last().click();
  await page.getByText('Incentives', { exact: true }).click();
};

/** Opens the incentives for the first time. */
const agree = async (page: Page) => {
  await open(page);
  await button(page, 'Agree & Continue').click();
  await onTop(page)('quarter-selector').waitFor();
};

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
const payout = (page: Page) => onTop(page)('overallPayout');
/** On the screen on top. */
const people = (page: Page) => page.locator('[data-testid=reportee]:not([aria-hidden=true] *)');
/**
 * Waits for one's own payout first, so the tab is tapped on a screen that has finished loading,
 * and returns once somebody is listed.
 */
const showPeople = async (page: Page) => {
  await payout(page).waitFor();
  await tab(page, 'My Reportees').click();
  await people(page).first().waitFor();
};

test('people agree once that figures are tentative, and see their incentive of each quarter', async () => {
  // The server's day is fixed because the checks below name quarters and months outright.
  await server.reset('2026-11-20T08:00:00Z');
  let page = await openHome(STORE_MANAGER);

  // Without this answer the app can't know whether the employee has agreed, so it must show an
  // error that leads back out.
  await server.rule({ url: 'check-visit-status', status: 500, body: { error: 'Busy' } });
  await open(page);
  await page.getByText('Something went wrong!').waitFor();
  await button(page, 'Okay').click();
  await page.getByTestId('submit-button').waitFor({ state: 'detached' });

  // The answer takes 300 ms, so the second click of the double click falls into the first request.
  // As visited stays false, the button is still there to be pressed again.
  await server.rule({ url: 'mark-visit', delay: 300, body: { visited: false } });
  await open(page);
  await button(page, 'Agree & Continue').dblclick();
  // Twice the delay, so a second request would have reached the server by now.
  await page.waitForTimeout(600);
  assert.equal((await server.bodies('mark-visit')).length, 1);
  // Without quarters only a retry is shown.
  await server.rule({ url: 'quarters/last', status: 500, body: { error: 'Busy' } });
  await button(page, 'Agree & Continue').click();
  await page.getByText('Error loading quarters').waitFor();
  await onTop(page)('retryBtn').click();
  await payout(page).getByText('*73%').waitFor();
  // This employee has nobody reporting to them, so the tab must be missing.
  assert.equal(await tab(page, 'My Reportees').count(), 0);

  const kpi = (name: string) => page.getByTestId(`kpi-item-${name}`);
  await page.getByText('QTD Inc. %').waitFor();
  // Figures that aren't there yet show as dashes, not as 0.
  assert.match(await kpi('Mystery Audit').innerText(), /90\s+--\s+--\s+-$/);
  await kpi('Sales').getByTestId('kpi-item-touchable').click();
  await kpi('Sales').getByText('Oct').waitFor();
  await kpi('Sales').getByTestId('kpi-item-touchable').click();
  assert.equal(await kpi('Sales').getByText('Oct').count(), 0);

  // Several quick presses count as one.
  const earlier = onTop(page)('leftArrow');
  for (let press = 0; press < 4; press += 1) await earlier.click();
  // One step back from the current quarter; four counted presses would have gone well past it.
  await page.getByText('Q3 2026').waitFor();
  // Exact, so that a figure with an asterisk in front, like the *73% above, doesn't pass.
  await payout(page).getByText('140%', { exact: true }).waitFor();

  await onTop(page)('policyButton').click();
  await onTop(page)('document-pdf').waitFor();
  const [policy] = (await server.requests()).filter(({ url }) => url.includes('policy-doc'));
  // The quarter shown and the employee must both be in the address. The last parameter may be any
  // run of digits.
  assert.match(policy.url, /download-policy-doc\?quarterId=2026-Q3&employeeId=10010&_=\d+$/);
  assert.match(policy.headers.authorization, /^Bearer ./);
  await button(page, 'Close').click();

  await earlier.click();
  await page.getByText('Targets for selected quarter to be updated soon.').waitFor();
  // Set between the two presses, so that it meets the request of the second one.
  await server.rule({ url: OWN, status: 500, body: { error_description: 'Try later' } });
  await earlier.click();
  await page.getByText('Try later').waitFor();
  await onTop(page)('retryBtn').click();
  await page.getByText('Transferred').waitFor();

  // The disclaimer isn't shown again, neither after going back nor after a restart.
  await onTop(page)('backButton').click();
  await page.getByTestId('quarter-selector').waitFor({ state: 'detached' });
  assert.equal(await page.getByTestId('submit-button').count(), 0);
  // Checked before the restart, because killAndStart hands back another page, which is also why
  // page is a let.
  assert.deepEqual(errorsOf(page), []);
  page = await killAndStart(page);
  // This request gets no answer, so the figures can open only if the phone itself remembers the
  // consent.
  await server.rule({ url: 'check-visit-status', hang: true });
  await page.getByTestId('homeBottomBar').waitFor();
  await open(page);
  await payout(page).getByText('*73%').waitFor();
});

test('a manager finds somebody among many, by designation, place and name', async () => {
  const page = await openHome(MANAGER);
  await agree(page);
  await payout(page).waitFor();
  // This request brings the designations, and without them the screen must show the error rather
  // than a count of nobody.
  await server.rule({ url: 'incentives/employee-details', status: 500, body: { error: 'Busy' } });
  await tab(page, 'My Reportees').click();
  await page.getByText('Busy').waitFor();
  assert.equal(await page.getByText('No Data (0)').count(), 0);
  await onTop(page)('retryBtn').click();
  await people(page).first().waitFor();
  const asked = async () => (await server.bodies(PEOPLE)).at(-1);
  const names = () => people(page).allInnerTexts();

  await page.getByText('7.50%').waitFor();
  // If a page fails, the loaded ones stay.
  await server.rule({ url: PEOPLE, status: 500, body: { error: 'Busy' } });
  await people(page).last().scrollIntoViewIfNeeded();
  await onTop(page)('retryPageBtn').click();
  // Further people load as the end of the list comes into sight, so it is scrolled until the 25 of
  // this designation are there.
  while ((await people(page).count()) < 25) {
    await people(page).last().scrollIntoViewIfNeeded();
    await page.waitForTimeout(50);
  }
  // Leaves time for a request too many to turn up in the list below.
  await page.waitForTimeout(300);
  // Page 2 stands there twice, once failed and once retried; page 1 isn't loaded again.
  assert.deepEqual(
    (await server.bodies(PEOPLE)).map(({ pageNo }) => pageNo),
    [1, 2, 2, 3],
  );

  await button(page, 'Next designation').click();
  await page.getByText('Shift Manager (7)').waitFor();
  await people(page).first().waitFor();
  await page.getByRole('tab', { name: '50-100% (3)' }).click();
  // The list changes after the tap, so this waits for the 3 people that the tab promises.
  await page.waitForFunction(
    () => document.querySelectorAll('[data-testid=reportee]').length === 3,
  );

  // Waits for the loading to end after a choice, so that the next select isn't opened too early.
  const pick = async (level: string, name: string) => {
    await onTop(page)(`select-${level}`).click();
    await page.getByRole('radio', { name, exact: true }).click();
    await page.getByTestId('loading-indicator').waitFor({ state: 'detached' });
  };
  await server.rule({ url: 'incentives/regions', status: 500 });
  await onTop(page)('filterReportees').click();
  await onTop(page)('retryBtn').click();
  await pick('region', 'South');
  await pick('circle', 'Karnataka');
  // Karnataka was chosen under South, so the change to North must drop it and go back to All
  // Circles.
  await pick('region', 'North');
  assert.match(await onTop(page)('select-circle').innerText(), /All Circles/);
  await pick('circle', 'Delhi NCR');
  await button(page, 'Apply Filter(s)').click();
  await page.getByText('Filter: All Clusters, Delhi NCR, North').waitFor();
  await people(page).first().waitFor();
  // The slab of the selected tab goes along with the place. A level left at all, here the cluster,
  // isn't sent, and neither is a designation.
  const { region, circle, slab, employeeRole, ...rest } = await asked();
  assert.deepEqual([region, circle, slab], ['North', 'Delhi NCR', '50-100']);
  assert.ok(!('cluster' in rest) && employeeRole === undefined);

  // A filter that doesn't fit the arrows is kept, and a message says so.
  await onTop(page)('searchReportee').click();
  await page.getByText('Please clear filter to use this functionality').waitFor();
  await button(page, 'Earlier quarter').click();
  // Leaves time for a second message, as the arrow's press must not stack another one on the
  // first.
  await page.waitForTimeout(400);
  assert.equal(await page.getByText('Please clear filter').count(), 1);
  const roles = async () => (await server.bodies('incentives/employee-details')).length;
  const before = await roles();
  await onTop(page)('clearFilter').click();
  await page.getByText('Store Manager (25)').waitFor();
  await people(page).first().waitFor();
  await button(page, 'Next designation').click();
  await page.getByText('Shift Manager (7)').waitFor();
  await people(page).first().waitFor();
  await onTop(page)('filterReportees').click();
  await button(page, 'Reset to Default').click();
  await button(page, 'Apply Filter(s)').click();
  await page.getByText('Store Manager (25)').waitFor();
  await people(page).first().waitFor();
  // Clearing the filter asks once and applying the defaults asks once more, which makes 2.
  assert.equal((await roles()) - before, 2, 'the designations are asked for again, too');

  // A search that opens before the quarter changes uses the old quarter, and so does the list
  // below.
  const quarter = await onTop(page)('incentiveQuarterNavigator').innerText();
  // Both clicks happen within one script in the page, with no time in between. Clicks by the
  // driver would come far enough apart for the quarter to change first.
  await page.evaluate(() => {
    for (const name of ['[aria-label="Earlier quarter"]', '[data-testid=searchReportee]']) {
      document.querySelector<HTMLElement>(name)?.click();
    }
  });
  await page.waitForTimeout(600);
  await onTop(page)('close-button').click();
  assert.equal(await onTop(page)('incentiveQuarterNavigator').innerText(), quarter);

  // The answer to the first search arrives last.
  await onTop(page)('searchReportee').click();
  const name = page.getByPlaceholder('Search by name');
  // Matches just the body with the whole word "gi" in quotes; a body with "gita" doesn't contain
  // that text and is answered at once.
  await server.rule({ url: PEOPLE, holds: '"gi"', delay: 1500 });
  await name.fill('gi');
  // Long enough for the first search to be sent before the name is completed.
  await page.waitForTimeout(700);
  await name.fill('gita');
  await page.getByText('3 results available').waitFor();
  // With the 700 ms above this makes 1900 ms since the first search was typed, past its delay of
  // 1500 ms.
  await page.waitForTimeout(1200);
  const found = await names();
  // The names are checked too, as a count of 3 alone wouldn't tell whose results are shown.
  assert.ok(found.length === 3 && found.every((one) => one.startsWith('Gita')), String(found));

  await people(page).first().click();
  await onTop(page)('reporteeCard').getByText('Gita').waitFor();
  await payout(page).waitFor();
  // The details lie on top of the search, and the search on top of the list, so they are closed in
  // that order.
  await onTop(page)('backButton').click();
  await onTop(page)('close-button').click();
  await tab(page, 'My Incentives').click();
  await payout(page).getByText('*73%').waitFor();

  // Another person's details on top don't replace one's own below.
  const employeeDetails = { EmployeeId: Number(MANAGER) * 100, EmployeeName: 'Dinesh Dutta' };
  await call(page, 'navigate', 'REPORTEE_DETAILS', { selectedQuarterDefault: '', employeeDetails });
  await onTop(page)('reporteeCard').waitFor();
  await onTop(page)('leftArrow').click();
  await payout(page).getByText('*8%').waitFor();
  await onTop(page)('backButton').click();
  await payout(page).getByText('*73%').waitFor();
  assert.deepEqual(errorsOf(page), []);
});

test("the next employee on a phone does not see the last one's pay", async () => {
  const page = await openHome(MANAGER);
  await agree(page);
  await showPeople(page);
  const [theirs] = await people(page).allInnerTexts();
  // A listed person's text has the name in its first line and the id in its second.
  const [employee, id] = theirs.split('\n');
  await tab(page, 'My Incentives').click();
  // Read from the state once the row is drawn, so it belongs to the employee whose figures are on
  // the screen.
  const salesTarget = async () => {
    await page.getByTestId('kpi-item-Sales').waitFor();
    const { availableKpisDetails } = (await call(page, 'getState')).storeIncentivesState;
    return availableKpisDetails.kpis[0].target as string;
  };
  const target = await salesTarget();

  // The answer arrives after another employee has signed in.
  await server.rule({ url: OWN, delay: 4000 });
  // Starts the slow request, and the indicator below proves that it is under way before the
  // sign-out begins.
  await onTop(page)('leftArrow').click();
  await page.getByTestId('loading-indicator').waitFor();
  await call(page, 'navigate', 'SignOut');
  await page.getByText('Yes, Log Out').click();
  await page.getByTestId('loginSubmitID').waitFor();
  const held = async () => JSON.stringify((await call(page, 'getState')).storeIncentivesState);
  // Searches the whole incentives state as text for the manager's target and for the id and name
  // of the reportee.
  assert.doesNotMatch(await held(), new RegExp(`${target}|${id}|${employee}`));

  await signIn(page, OTHER_MANAGER);
  await page.getByTestId('homeBottomBar').waitFor();
  // Slows down the second employee's own figures, so there is time to see that nothing of the
  // first one fills the gap.
  await server.rule({ url: OWN, delay: 1500 });
  await agree(page);
  await page.getByTestId('loading-indicator').waitFor();
  assert.equal(await page.getByText(target).count(), 0);
  assert.notEqual(await salesTarget(), target);
  // Gives the first employee's delayed answer more time to arrive before the state is searched
  // again.
  await page.waitForTimeout(1500);
  assert.doesNotMatch(await held(), new RegExp(`${target}|${id}|${employee}`));
  assert.deepEqual(errorsOf(page), []);
});

test('after a kill, the list of people opens again, and no pay was stored', async () => {
  let page = await openHome(MANAGER);
  await agree(page);
  await showPeople(page);
  // Without an answer the loading is still going on when the state is saved and the app is killed.
  await server.rule({ url: 'details/slabs', hang: true });
  await button(page, 'Next designation').click();
  await page.getByTestId('activity-indicator').waitFor();
  // Wait until the state is saved.
  await page.waitForTimeout(600);

  page = await killAndStart(page);
  await page.getByTestId('homeBottomBar').waitFor();
  // A loading flag that came back as true would have no request left to end it, so it must start
  // as false, with the figures and the list empty.
  const { availableKpisDetails, myReporteesList, isFilterSlabsRangeLoading } = (
    await call(page, 'getState')
  ).storeIncentivesState;
  assert.deepEqual(
    [availableKpisDetails, myReporteesList, isFilterSlabsRangeLoading],
    [{}, [], false],
  );
  await open(page);
  await showPeople(page);
  // The list starts afresh with the first designation, not with the one that was loading at the
  // kill.
  await page.getByText('Store Manager (25)').waitFor();

  // A request without an answer doesn't lock the quarters after leaving and returning.
  await server.rule({ url: 'details/slabs', hang: true });
  await button(page, 'Next designation').click();
  await page.getByTestId('activity-indicator').waitFor();
  await onTop(page)('backButton').click();
  await page.getByTestId('quarter-selector').waitFor({ state: 'detached' });
  await open(page);
  await showPeople(page);
});

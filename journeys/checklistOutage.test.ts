import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { storeBy } from '../server/organisation';
import { button, call, onTop, openHome, server, useBrowser } from './browser';
import { readRecord } from './checklistPhone';

useBrowser();

const STORE = 'KRV66120';
const WEIGHT = 'Thrown away (kg)';
const OIL = 'Oil left (litres)';

const openAtStore = async (employee: string) => {
  const page = await openHome(employee);
  const { latitude, longitude } = storeBy(STORE);
  await page.context().grantPermissions(['geolocation']);
  await page.context().setGeolocation({ latitude, longitude });
  return page;
};

const cardOf = (page: Page, checklist: string) =>
  page.getByTestId('checklistCard').filter({ visible: true, hasText: checklist });

const openForm = async (page: Page, checklist: string) => {
  await call(page, 'navigate', 'CheckListScreen');
  await cardOf(page, checklist).getByTestId('isFireValidBtn').click();
  await page.getByTestId('outerHeader').filter({ hasText: checklist }).waitFor();
};

const fill = async (page: Page, answer: string) => {
  await page.getByTestId('Is_Text_Box').getByRole('textbox').fill(answer);
  await page.getByTestId('isSingleValSel').getByText('Yes').click();
  await onTop(page)('isSubmitData').click();
};

const rowOf = (page: Page, text: string) =>
  page.getByTestId('checklist').getByTestId('stuckChecklist').filter({ hasText: text });

/** Goes to another section, until the server has the answers of this one. */
const leaveSection = async (page: Page, arrow = 'nextSection') => {
  const taken = page.waitForResponse(
    (response) => response.url().endsWith('/partialSave') && response.ok(),
  );
  await onTop(page)(arrow).click();
  await taken;
};

const until = async (isDone: () => unknown) => {
  while (!(await isDone())) await new Promise((resolve) => setTimeout(resolve, 100));
};

test('a checklist is submitted although the server has no record of it, however it says so', async () => {
  for (const [index, rule] of [
    { status: 404, body: { error: 'No record found' } },
    { body: {} },
    { status: 400, body: { error_code: 1100, error_description: 'Nothing was filled' } },
  ].entries()) {
    await server.reset();
    const page = await openAtStore('10010');
    for (const url of ['checklists/filled', 'checklists/resume'])
      await server.rule({ url, times: 0, ...rule });
    await openForm(page, 'Waste Register');
    if (index === 0) await page.context().setOffline(true);
    await fill(page, '3');
    await page.getByText(index === 0 ? 'Saved for Submission!' : 'Good job!').waitFor();
    await page.context().setOffline(false);
    await until(() => readRecord('Waste Register').isDone);
  }
});

const replaceRecord = async (sender: string, reason: RegExp) => {
  const page = await openAtStore('10010');
  const other = await openAtStore(sender);
  await openForm(page, 'Waste Register');
  const outage = (route: { fulfill: (answer: object) => Promise<void> }) =>
    route.fulfill({ status: 503 });
  await page.route('**/checklists/*', outage);
  await fill(page, '1');
  await page.getByText('Saved for Submission!').waitFor({ timeout: 90_000 });
  await button(page, 'Okay').click();
  // Nobody is asked anything during an outage.
  await page.waitForTimeout(2000);
  assert.equal(await page.getByTestId('stuckChecklist').count(), 0);

  const complete = async (answer: string) => {
    await openForm(other, 'Waste Register');
    await fill(other, answer);
    await other.getByText('Good job!').waitFor();
  };
  await complete('2');
  await page.unroute('**/checklists/*');
  await call(page, 'navigate', 'CheckListScreen');
  const row = rowOf(page, 'Waste Register');
  await row.getByText(reason).waitFor();
  assert.equal(readRecord('Waste Register').answers[WEIGHT], '2');
  await cardOf(page, 'Waste Register').getByText('Completed').waitFor();
  await row.getByText('Send anyway').click();
  await until(() => readRecord('Waste Register').answers[WEIGHT] === '1');
  await row.waitFor({ state: 'detached' });
};

test('after an outage a newer record is replaced only by people who were told of it', async () => {
  await replaceRecord('10015', /a colleague has filled this checklist/);
  await server.reset();
  // The same person has used another phone.
  await replaceRecord('10010', /don’t know yet whether this has arrived/);
});

test('after ten silent minutes people may send a checklist without a look at the record', async () => {
  const page = await openAtStore('10010');
  await page.clock.install();
  await openForm(page, 'Waste Register');
  await page.route('**/checklists/{filled,resume}*', (route) => route.fulfill({ status: 503 }));
  await fill(page, '1');
  await page.getByText('Saved for Submission!').waitFor();
  await button(page, 'Okay').click();
  await call(page, 'navigate', 'CheckListScreen');
  await cardOf(page, 'Waste Register').getByText('Offline sync is in progress').waitFor();
  const row = rowOf(page, 'Waste Register');
  for (let minutes = 0; minutes < 12 && !(await row.count()); minutes++) {
    assert.equal(readRecord('Waste Register').isDone, false);
    await page.clock.runFor(60_000);
  }
  await row.getByText('The server gives no answer').waitFor();
  await row.getByText('Send anyway').click();
  await until(() => readRecord('Waste Register').isDone);
});

test('a section reaches colleagues although the server was busy, and a correction isn’t lost when its copy lags', async () => {
  const page = await openAtStore('10010');
  const colleague = await openAtStore('10015');
  const oil = page.getByLabel(OIL);
  await openForm(page, 'Closing Checks');
  await server.rule({ url: '/partialSave', status: 429, body: { error: 'Too many' } });
  await oil.fill('12');
  await leaveSection(page);
  assert.equal(readRecord('Closing Checks').answers[OIL], '12');

  await openForm(colleague, 'Closing Checks');
  await onTop(colleague)('nextSection').click();
  await colleague.getByLabel('Closed by').fill('Lata');
  const taken = colleague.waitForResponse((response) => response.url().endsWith('/partialSave'));
  await onTop(colleague)('previousSection').click();
  await taken;

  let copy = '';
  await page.route('**/checklists/resume*', async (route) => {
    const response = await route.fetch();
    copy ||= await response.text();
    await route.fulfill({ response, body: copy });
  });
  await onTop(page)('previousSection').click();
  await oil.fill('13');
  await leaveSection(page);
  await page.getByTestId('isSingleValSel').getByText('Yes').click();
  await onTop(page)('submitChecklist').click();
  await page.getByText('Good job!').waitFor();
  const { answers } = readRecord('Closing Checks');
  assert.deepEqual([answers[OIL], answers['Closed by']], ['13', 'Lata']);
});

test('"No" to the first question doesn’t hide unasked what a colleague has answered since', async () => {
  const page = await openAtStore('10010');
  const colleague = await openAtStore('10015');
  await openForm(page, 'Pest Control');
  await page.context().setOffline(true);
  await button(page, 'Submit').click();
  await page.getByText('Saved for Submission!').waitFor();
  await button(page, 'Okay').click();

  await openForm(colleague, 'Pest Control');
  await colleague.getByRole('radio', { name: 'Yes' }).first().click();
  await colleague.getByLabel('Where was it seen?').fill('Behind the oven');
  await leaveSection(colleague);
  await page.context().setOffline(false);
  await call(page, 'navigate', 'CheckListScreen');
  await rowOf(page, 'Pest Control').getByText('a colleague has filled this checklist').waitFor();
  assert.equal(readRecord('Pest Control').isDone, false);

  // Who looks at it again sees the colleague's answer.
  await rowOf(page, 'Pest Control').getByText('See your answers').click();
  await button(page, 'Submit').click();
  await page.getByText('Where was it seen?').waitFor();
  assert.equal(await page.getByLabel('Where was it seen?').inputValue(), 'Behind the oven');
});

test('nobody is asked about a checklist that a colleague has filled in the same way', async () => {
  const page = await openAtStore('10010');
  const colleague = await openAtStore('10015');
  for (const who of [page, colleague]) {
    await openForm(who, 'Pest Control');
    for (const place of [0, 1]) await who.getByRole('radio', { name: 'Yes' }).nth(place).click();
    await who.getByLabel('Where was it seen?').fill('Behind the oven');
  }
  await leaveSection(colleague);
  await colleague.getByRole('radio', { name: 'Yes' }).click();
  await onTop(colleague)('submitChecklist').click();
  await colleague.getByText('Good job!').waitFor();

  const compared = page.waitForResponse(/checklists\/filled/);
  await onTop(page)('nextSection').click();
  await compared;
  await page.waitForTimeout(500);
  const { ChecklistState } = await call(page, 'getState');
  assert.deepEqual(ChecklistState.offlineSyncRequestQueue, {});
});

test('people hear that a checklist isn’t sent yet before they log out or delete their account', async () => {
  const page = await openAtStore('10010');
  const isTold = async (route: string, text: string) => {
    await call(page, 'navigate', route);
    await page.getByText(text).waitFor();
  };
  await openForm(page, 'Waste Register');
  for (const url of ['checklists/filled', 'checklists/save'])
    await server.rule({ url, delay: 1500 });
  await fill(page, '1');
  await page.getByTestId('submitting').waitFor();
  await page.goBack();
  await isTold('SignOut', 'If you log out now, it waits until you log in on this phone again.');
  await isTold('DeleteAccount', 'it is lost for good');
  // The first one arrives while colleagues' answers to the second are looked up.
  await openForm(page, 'Pest Control');
  await server.rule({ url: 'checklists/resume', times: 0, delay: 4000 });
  await button(page, 'Submit').click();
  await page.getByTestId('submitting').last().waitFor();
  await page.goBack();
  await until(() => readRecord('Waste Register').isDone);
  await page.waitForTimeout(300);
  await isTold('SignOut', 'If you log out now');
  await page.getByText('Are you sure you want to log out?').waitFor();
  assert.ok(readRecord('Pest Control').isDone);
});

test('whoever has another store by now still learns that a checklist was refused', async () => {
  const page = await openAtStore('10010');
  await openForm(page, 'Waste Register');
  await server.rule({ url: '/save', status: 400, body: { error_description: 'Not your store' } });
  await fill(page, '1');
  await page.getByText('Not your store').first().waitFor();
  const { employeeDetails } = (await call(page, 'getState')).homeState;
  const payload = { ...employeeDetails, storeId: ['KRV66300'] };
  await call(page, 'dispatch', { type: 'FETCH_EMPLOYEE_DETAILS_SUCCESS', payload });
  await call(page, 'navigate', 'CheckListScreen');
  await rowOf(page, 'Waste Register').getByText(STORE).waitFor();
});

test('what people answer after a colleague has submitted the checklist waits for their decision', async () => {
  const page = await openAtStore('10010');
  const colleague = await openAtStore('10015');
  const answer = async (who: Page, question: string, text: string) => {
    await who.getByTestId('isSingleValSel').getByText('Yes').click();
    await who.getByLabel(question).fill(text);
  };
  await openForm(page, 'Closing Checks');
  await answer(page, OIL, '12');
  await leaveSection(page);
  await openForm(colleague, 'Closing Checks');
  await answer(colleague, OIL, '15');
  await onTop(colleague)('nextSection').click();
  await answer(colleague, 'Closed by', 'Lata');
  await onTop(colleague)('submitChecklist').click();
  await colleague.getByText('Good job!').waitFor();

  await page.getByLabel('Closed by').fill('Usha');
  await leaveSection(page, 'previousSection');
  await page.goBack();
  const row = rowOf(page, 'Closing Checks');
  await row.getByText('a colleague has filled this checklist').waitFor();
  assert.equal(readRecord('Closing Checks').answers['Closed by'], 'Lata');
  await row.getByText('Send anyway').click();
  await until(() => readRecord('Closing Checks').answers['Closed by'] === 'Usha');
  // What the colleague has corrected stays corrected.
  assert.equal(readRecord('Closing Checks').answers[OIL], '15');
});

import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { storeBy } from '../server/organisation';
import { button, errorsOf, onTop, openHome, server, useBrowser } from './browser';

useBrowser();

const STORE = 'KRV66120';

const openToDo = async (page: Page) => {
  await button(page, 'More').click();
  await button(page, 'Checklists').click();
  await onTop(page)('checklist').waitFor();
};

const card = (page: Page, checklist: string) =>
  page.getByTestId('checklistCard').filter({ visible: true, hasText: checklist });

const startOf = (page: Page, checklist: string) =>
  card(page, checklist).getByTestId('isFireValidBtn');

const placeAt = async (page: Page, storeId: string) => {
  const { latitude, longitude } = storeBy(storeId);
  await page.context().setGeolocation({ latitude, longitude });
  await page.context().grantPermissions(['geolocation']);
};

/** Fills in a checklist with two questions. */
const fill = async (page: Page, answer: string) => {
  await page.getByTestId('Is_Text_Box').getByRole('textbox').fill(answer);
  await page.getByTestId('isSingleValSel').getByText('Yes').click();
  await onTop(page)('isSubmitData').click();
};

test('a store manager sees what is due, tells where the phone is, and fills it', async () => {
  const page = await openHome('10010');
  const due = page.getByTestId('checklistsCard').getByTestId('checklistRow');
  await due.first().waitFor();
  assert.match(await due.filter({ hasText: 'Closing Checks' }).innerText(), /Resume/);

  await openToDo(page);
  const states = {
    'Closing Checks': /Status : Partial Resume$/,
    'Evening Rush': /Not Complete \d+:\d\d To Start$/,
    'Oil Temperature': /Hourly & Multiple .* Start Filling$/,
    'Morning Briefing': /Not Complete$/,
    'Store Audit': /Completed$/,
  };
  for (const [checklist, state] of Object.entries(states)) {
    await card(page, checklist).scrollIntoViewIfNeeded();
    const text = await card(page, checklist).innerText();
    assert.match(text.replace(/\s+/g, ' ').trim(), state);
  }

  // Without a position the checklist doesn't open, and the list comes back.
  await startOf(page, 'Waste Register').click();
  await button(page, 'Ignore').click();
  await onTop(page)('enableLocation').waitFor();
  await page.goBack();
  await startOf(page, 'Waste Register').click();
  await button(page, 'Ignore').click();
  await placeAt(page, STORE);
  await onTop(page)('enableLocation').click();

  await page.getByText('Thrown away (kg)').waitFor();
  const [place] = await server.bodies('/geofencing/geoFencingData');
  assert.deepEqual([place.storeId, place.checklistName], [STORE, 'Waste Register']);
  await fill(page, '3');
  await page.getByText('Good job!').waitFor();
  await page.getByText('Filled By - Meera Rawal').waitFor();
  await button(page, 'Okay').click();

  await due.filter({ hasText: 'Waste Register' }).waitFor({ state: 'detached' });
  await openToDo(page);
  await card(page, 'Waste Register').getByText('Completed').waitFor();
  assert.equal(await startOf(page, 'Waste Register').count(), 0);

  // A started checklist continues where it was left.
  await startOf(page, 'Closing Checks').click();
  await page.getByText('Are the ovens off?').waitFor();
  assert.ok((await server.bodies('/checklists/resume')).length);
  assert.deepEqual(errorsOf(page), []);
});

test('with all stores selected, a store must be chosen before a checklist opens', async () => {
  const page = await openHome('10021');
  await placeAt(page, 'KRV71019');
  await openToDo(page);
  await startOf(page, 'Closing Checks').click();

  const store = (id: string) => page.getByRole('radio').filter({ hasText: id });
  await store('KRV71004').click();
  await page.getByText(/one partially saved checklist/).waitFor();
  await button(page, 'Cancel').click();
  await page.getByPlaceholder('Search Store').fill('koramangala');
  await store('KRV71004').waitFor({ state: 'detached' });
  await store('KRV71019').click();
  await page.getByText('Are the ovens off?').waitFor();
  await page.getByText('Store ID : KRV71019').waitFor();
  const [place] = await server.bodies('/geofencing/geoFencingData');
  assert.equal(place.storeId, 'KRV71019');

  // Back leads to the list, not to the stores.
  await page.goBack();
  await startOf(page, 'Waste Register').click();
  await store('KRV71019').click();
  await page.getByText('Thrown away (kg)').waitFor();
  await fill(page, '2');
  await page.getByText('Good job!').waitFor();
  await button(page, 'Okay').click();
  await openToDo(page);
  await startOf(page, 'Waste Register').click();
  await store('KRV71004').waitFor();
  assert.equal(await store('KRV71019').count(), 0);
  assert.deepEqual(errorsOf(page), []);
});

test('a checklist keeps the day on which it was opened, and an annual one can be filled over several days', async () => {
  await server.reset('2026-12-30T23:57:00');
  const page = await openHome('10010');
  await placeAt(page, STORE);
  await page.clock.setFixedTime(new Date('2026-12-30T23:57:00'));
  await openToDo(page);
  const condition = page.getByTestId('Is_Text_Box').first().getByRole('textbox');
  await startOf(page, 'Annual Stocktake').click();
  await condition.fill('Good');
  await page.goBack();
  await startOf(page, 'Kitchen Opening').click();
  await condition.fill('Asha');
  await page.goBack();
  await startOf(page, 'Oil Temperature').click();
  await condition.waitFor();
  await page.clock.setFixedTime(new Date('2026-12-31T00:01:00'));
  await server.skip(4);
  await fill(page, '170');
  await page.getByText('Good job!').waitFor();
  assert.equal((await server.bodies('/checklists/save'))[0].date, '30-12-2026');
  await button(page, 'Okay').click();

  await page.clock.setFixedTime(new Date('2026-12-31T09:00:00'));
  await openToDo(page);
  await startOf(page, 'Kitchen Opening').click();
  assert.equal(await condition.inputValue(), '');
  await page.goBack();
  await startOf(page, 'Annual Stocktake').click();
  assert.equal(await condition.inputValue(), 'Good');

  // A check counts for the morning on which it is filled, even if its form lay open all night.
  await page.goBack();
  await page.clock.setFixedTime(new Date('2026-12-31T22:30:00'));
  await startOf(page, 'Oil Temperature').click();
  await condition.waitFor();
  await page.clock.setFixedTime(new Date('2027-01-01T09:00:00'));
  await fill(page, '180');
  await page.getByText('Good job!').waitFor();
  assert.equal((await server.bodies('/checklists/save'))[1].date, '01-01-2027');
});

test('a refused check has a row of its own, where people correct it, while the next one is filled', async () => {
  const page = await openHome('10010');
  await placeAt(page, STORE);
  await openToDo(page);
  await startOf(page, 'Oil Temperature').click();
  await page.getByText('Is all in order?').waitFor();
  await page.context().setOffline(true);
  await fill(page, '3');
  await page.getByText('Saved for Submission!').waitFor();
  await button(page, 'Okay').click();
  const refusal = { success: false, description: 'The fryer is out of order' };
  await server.rule({ url: '/checklists/save', body: refusal, times: 2 });
  await page.context().setOffline(false);
  const home = page.getByTestId('checklistsCard').getByTestId('stuckChecklist');
  await home.getByText('Not accepted: The fryer is out of order').waitFor();

  await openToDo(page);
  await startOf(page, 'Oil Temperature').click();
  await fill(page, '170');
  // Refused at once: the form goes on with it.
  await button(page, 'Retry').click();
  await page.getByTestId('Is_Text_Box').getByRole('textbox').fill('171');
  await onTop(page)('isSubmitData').click();
  await page.getByText('Good job!').waitFor();
  await button(page, 'Okay').click();

  await openToDo(page);
  const refused = page.getByTestId('checklist').getByTestId('stuckChecklist');
  await refused.getByText('See your answers').click();
  await page.getByTestId('Is_Text_Box').getByRole('textbox').fill('30');
  await page.goBack();
  const saved = page.waitForResponse((response) => response.url().endsWith('/checklists/save'));
  await refused.getByText('Send anyway').click();
  await saved;
  await refused.waitFor({ state: 'detached' });
  const sent = await server.bodies('/checklists/save');
  const answers = sent.map(
    ({ checklistBody }) => checklistBody.ChecklistDetails.items[0].inputValue,
  );
  assert.deepEqual(answers, ['3', '170', '171', '30']);
});

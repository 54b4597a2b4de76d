import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page, Route } from 'playwright-core';
import {
  button,
  errorsOf,
  killAndStart,
  onTop,
  openHome,
  openPhone,
  server,
  signIn,
  useBrowser,
} from './browser';
import { noteVisit, openEndOfVisit, SAVING_MS, WELL } from './sending';

const MANAGER = '10020';
const OUTSIDE = 'Visit Started Outside Store Location';
const SAKET = { latitude: 28.5244, longitude: 77.2066 };
const BENGALURU = { latitude: 12.9719, longitude: 77.6412 };

useBrowser();

const open = async (place?: typeof SAKET) => {
  const page = await openHome(MANAGER);
  if (place) await goTo(page, place);
  return page;
};

const goTo = async (page: Page, place: typeof SAKET) => {
  await page.context().setGeolocation(place);
  await page.context().grantPermissions(['geolocation']);
};

const begin = async (page: Page) => {
  await page.getByTestId('floatingBtn').click();
  await page.getByText('Start StoreVisit').click();
};

const findStore = async (page: Page) => {
  await begin(page);
  await onTop(page)('enableLocation').click();
};

const endVisit = async (page: Page) => {
  await openEndOfVisit(page);
  await onTop(page)('visitAction').click();
};

const sent = (path: string) => server.bodies(`store/${path}`);

test('a visit goes from the store that the phone finds to its report, past a kill and refusals', async () => {
  const page = await open(SAKET);
  await findStore(page);
  await page.getByText('KRV64030: Ground Floor, Community Centre').waitFor();
  await onTop(page)('confirm').click();
  await onTop(page)('brightSpots').waitFor();
  assert.equal(await page.getByText(OUTSIDE).count(), 0);
  await noteVisit(page);
  await page.waitForTimeout(SAVING_MS);

  const again = await killAndStart(page);
  await goTo(again, SAKET);
  await begin(again);
  assert.equal(await onTop(again)('brightSpots').inputValue(), WELL);

  for (const [rule, message] of [
    [{ status: 500, body: { error: 'Try later' } }, 'Try later'],
    [{ body: { error_code: 1044, error: 'Store not tagged' } }, 'Store not tagged'],
    [{ body: null }, 'We don’t know yet whether this has arrived'],
  ] as const) {
    await server.rule({ url: 'store/visit/end', ...rule });
    await endVisit(again);
    await again.getByText(message).waitFor();
    await onTop(again)('goback').click();
  }
  assert.equal(await onTop(again)('brightSpots').inputValue(), WELL);

  await endVisit(again);
  await again.getByText('Visit Complete!').waitFor();
  const [visit] = (await sent('visit/end')).slice(-1);
  assert.deepEqual([visit.latitude, visit.longitude], ['28.5244', '77.2066']);
  await onTop(again)('hocCloseButtonTestId').click();
  await begin(again);
  await onTop(again)('enableLocation').waitFor();
  assert.equal((await sent('visit/start')).length, 1);
  assert.deepEqual([...errorsOf(page), ...errorsOf(again)], []);
});

test('if no store is near, one is selected by hand, and the visit is marked as started outside', async () => {
  const page = await open(BENGALURU);
  await findStore(page);
  await page.getByText('Unable to detect nearby store').waitFor();
  await onTop(page)('select-manually').click();
  assert.ok(await button(page, 'Select & Continue').isDisabled());
  await onTop(page)('searchList').fill('saket');
  // The tap ends the typing, which moves the row.
  await page.getByRole('radio').filter({ hasText: 'KRV64030' }).click();
  await page.getByText('1 stores available in filter selection').waitFor();
  await button(page, 'Select & Continue').click();
  await page.getByText(OUTSIDE).waitFor();

  await server.rule({ url: 'visit/abandon', status: 500, body: { error: 'Not now' } });
  await button(page, 'Abandon').click();
  await onTop(page)('visitAction').click();
  await page.getByText('Not now').waitFor();
  await onTop(page)('visitAction').click();
  await page.getByTestId('brightSpots').waitFor({ state: 'detached' });
  await begin(page);
  await onTop(page)('enableLocation').waitFor();
});

test('a visit can be started offline and is sent later, which tells whether it began outside', async () => {
  const page = await open(SAKET);
  // Loads the code of the visits.
  await begin(page);
  await onTop(page)('hocCloseButtonTestId').click();
  await page.context().setOffline(true);
  await button(page, 'Start Visit').click();
  await onTop(page)('enableLocation').click();
  await onTop(page)('select-manually').click();
  await page.getByRole('radio').filter({ hasText: 'KRV66120' }).click();
  await button(page, 'Select & Continue').click();
  await onTop(page)('brightSpots').waitFor();
  assert.equal(await page.getByText(OUTSIDE).count(), 0);
  const begunBy = Date.now();
  await noteVisit(page);
  await onTop(page)('hocCloseButtonTestId').click();
  await page.getByText('Your notes are kept on this phone').waitFor();
  await page.waitForTimeout(1500);

  await page.context().setOffline(false);
  await begin(page);
  assert.equal(await onTop(page)('brightSpots').inputValue(), WELL);
  await openEndOfVisit(page);
  await page.getByText(OUTSIDE).waitFor();
  await onTop(page)('visitAction').click();
  await page.getByText('Visit Complete!').waitFor();
  const [started, ...others] = await sent('visit/start');
  assert.deepEqual([started.storeId, others], ['KRV66120', []]);
  const storesAhead = 330 * 60_000;
  assert.ok(Date.parse(started.startTime) - storesAhead <= begunBy);
  assert.deepEqual(errorsOf(page), []);
});

test('the home leads back to a visit that is slow to start', async () => {
  const page = await open(SAKET);
  await server.rule({ url: 'store/visit/start', delay: 5000 });
  await findStore(page);
  await onTop(page)('confirm').click();
  await onTop(page)('hocCloseButtonTestId').click();
  await page.getByTestId('floatingBtn').click({ trial: true });
  await begin(page);
  await onTop(page)('brightSpots').waitFor();
  await page.getByText('KRV64030: Ground Floor').filter({ visible: true }).last().waitFor();
  await onTop(page)('hocCloseButtonTestId').click();
  await button(page, 'Resume').waitFor();
  assert.equal((await sent('visit/start')).length, 1);

  assert.deepEqual(errorsOf(page), []);
});

test('if the server sends no record of an open visit, it is requested again, and no new visit starts', async () => {
  const page = await openPhone();
  const status = '**/visit/ongoing/status/**';
  await page.route(status, async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, json: { onGoingVisitStatus: true, storeVisitResponse: null } });
  });
  await signIn(page, '10021');
  await button(page, 'Resume').click();
  await page.getByText('We are unable to fetch details').waitFor();
  assert.equal(await page.getByTestId('enableLocation').count(), 0);
  await page.unroute(status);
  await button(page, 'Resume').click();
  await page.waitForTimeout(1000);
  await button(page, 'Resume').click();
  await onTop(page)('brightSpots').waitFor();
  assert.deepEqual(await sent('visit/start'), []);
});

test('a visit can be ended without a position, even if the answer is lost', async () => {
  const page = await open();
  await findStore(page);
  await button(page, 'Ignore').click();
  await goTo(page, SAKET);
  await onTop(page)('enableLocation').click();
  await onTop(page)('confirm').click();
  await onTop(page)('brightSpots').waitFor();
  await noteVisit(page);

  await page.context().clearPermissions();
  let isLost = false;
  const loseAnswer = async (route: Route) => {
    isLost = (await route.fetch()).ok();
    await route.abort();
  };
  await page.route('**/store/visit/end', loseAnswer, { times: 1 });
  await endVisit(page);
  await button(page, 'Ignore').click();
  await page.getByText('Visit Complete!').waitFor();
  const [visit] = await sent('visit/end');
  assert.deepEqual([isLost, visit.latitude, visit.longitude], [true, null, null]);

  await button(page, 'View Report').click();
  await page.getByText('CM-Arvind Kaushal').waitFor();
  await onTop(page)('hocCloseButtonTestId').click();
  await button(page, 'Start Visit').waitFor();
});

import assert from 'node:assert/strict';
import { test } from 'node:test';
import {
  button,
  call,
  errorsOf,
  hold,
  onTop,
  openHome,
  server,
  signIn,
  useBrowser,
} from './browser';

const LINE_MANAGER = '10020';
const LIST = '/reports/list';

useBrowser();

test('a manager reads the audit reports of two stores', async () => {
  const page = await openHome(LINE_MANAGER);
  const rows = page.getByTestId('auditListItem');
  const tab = (name: string) => page.getByRole('tab', { name, exact: true });
  const pick = (store: string) => page.getByRole('radio').filter({ hasText: store }).click();
  const asked = () => server.bodies(LIST);

  await page.getByText('More', { exact: true }).last().click();
  await page.getByText('Audits', { exact: true }).click();
  await pick('KRV66300');
  await rows.filter({ hasText: 'KRV66300' }).first().waitFor();
  assert.equal(await tab('Mystery Shopper').getAttribute('aria-selected'), 'true');

  await tab('Pest Control').click();
  await page.getByText('Sorry, Currently no audit is available').waitFor();
  const letGo = await hold(page, /reports\/list/);
  await tab('Food Safety').click();
  await page.getByText('Loading details...').waitFor();
  await tab('Mystery Shopper').click({ force: true });
  letGo();
  await rows.first().click();
  await page.getByTestId('document-pdf').waitFor();
  await page.getByTestId('loading-indicator').waitFor({ state: 'detached' });
  const files = (await server.requests()).filter(({ url }) => url.includes('key='));
  assert.match(files[0].url, /key=audits\/KRV66300\/AUDIT\/food%20%26%20service%20\w+\.pdf$/);
  await button(page, 'Close').click();

  await onTop(page)('storeSelection').click();
  await pick('KRV64030');
  await rows.filter({ hasText: 'KRV64030' }).first().waitFor();
  assert.equal(await rows.filter({ hasText: 'KRV66300' }).count(), 0);
  const [{ storeId, reportType }] = (await asked()).slice(-1);
  assert.deepEqual([storeId, reportType], ['KRV64030', 'AUDIT']);

  // A failed list has a retry.
  await server.rule({ url: LIST, status: 500, body: { error: 'Busy' } });
  await tab('Brand Standards').click();
  await page.getByText('Sorry, Currently no audit is available').waitFor();
  await onTop(page)('retryBtn').click();
  await rows.first().waitFor();
  await onTop(page)('backButton').click();
  await page.getByTestId('homeBottomBar').waitFor();

  // The same retry also loads the kinds of reports.
  await server.rule({ url: '/reports/', status: 500, times: 2, body: { error: 'Busy' } });
  await call(page, 'navigate', 'MYSTERYAUDIT');
  await onTop(page)('retryBtn').click();
  await tab('Food Safety').waitFor();
  await rows.filter({ hasText: 'KRV64030' }).first().waitFor();

  // So does the network when it is back.
  await onTop(page)('backButton').click();
  await page.context().setOffline(true);
  await call(page, 'navigate', 'MYSTERYAUDIT');
  await onTop(page)('retryBtn').waitFor();
  await page.context().setOffline(false);
  await tab('Food Safety').waitFor();

  // Downloaded files are removed when another employee signs in.
  const getDownloads = () =>
    page.evaluate(async () => (await caches.keys()).filter((name) => name.startsWith('documents')));
  assert.equal((await getDownloads()).length, 1);
  await call(page, 'dispatch', { type: 'LOGOUT_ACTION' });
  await signIn(page, '10010');
  await page.getByTestId('homeBottomBar').waitFor();
  await page.waitForTimeout(500);
  assert.deepEqual(await getDownloads(), []);
  assert.deepEqual(errorsOf(page), []);
});

test('a notification opens its audit report; without a report nothing opens', async () => {
  const page = await openHome(LINE_MANAGER);
  await page.getByRole('button', { name: /^Notifications/ }).click();
  const open = async (text: string) => {
    const entry = page.getByTestId('notification').filter({ hasText: text });
    while (!(await entry.count())) {
      await onTop(page)('loadMore').click();
      await page.waitForTimeout(500);
    }
    await entry.getByTestId('viewNotification').click();
  };
  await open('scored 92 of 100');
  await onTop(page)('document-pdf').waitFor();
  await button(page, 'Close').click();
  await page.getByTestId('document-pdf').waitFor({ state: 'detached' });

  await open('is on its way');
  await page.waitForTimeout(500);
  assert.equal(await page.getByTestId('document-pdf').count(), 0);
  assert.deepEqual(errorsOf(page), []);
});

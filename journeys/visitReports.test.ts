import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { button, call, errorsOf, onTop, openHome, server, useBrowser } from './browser';

const [STORE_MANAGER, MANAGER, HEAD] = ['10010', '10020', '10040'];
const STORE = 'KRV66120';
const NOW = '2026-03-11T06:00:00Z';

useBrowser();

const choosePeriod = async (page: Page, period: string) => {
  await onTop(page)('visitPeriod').click();
  await page.getByRole('radio').filter({ hasText: period }).click();
  await onTop(page)('visitPeriod').getByText(period).waitFor();
};

const rows = (page: Page, testID: string) => page.getByTestId(testID).filter({ visible: true });

test('a head reads how managers visit their stores, and gets to the files of a visit', async () => {
  await server.reset(NOW);
  const page = await openHome(HEAD);
  const get = onTop(page);
  await button(page, 'View More').click();
  await page.getByText('for your 42 stores & 10 reportees').waitFor();
  const visitsOf = (name: string) =>
    rows(page, 'managerRow').filter({ hasText: name }).getByTestId('textMessageID').nth(2);
  assert.equal(await visitsOf('Arvind Kaushal').innerText(), '6');
  await choosePeriod(page, 'This Week');
  await visitsOf('Arvind Kaushal').getByText('1', { exact: true }).waitFor();
  await choosePeriod(page, 'Last Week');

  await button(page, 'Visit Reports').click();
  await page.getByText('Arvind Kaushal- CM, Delhi NCR').waitFor();
  await get('searchList').fill(' PRANAB');
  await page.getByText('Arvind Kaushal- CM').waitFor({ state: 'detached' });
  await button(page, 'View All Visits').click();
  await page.getByText('CM. Bengal').waitFor();
  const getPages = async () =>
    (await server.requests())
      .filter(({ url, body }) => /visit\/visitorid\?/.test(url) && body.empId === '10022')
      .map(({ url }) => url.split('?')[1]);
  // The list loads more while it is scrolled.
  await rows(page, 'visitRow').first().hover();
  while ((await getPages()).length < 3) {
    await page.mouse.wheel(0, 1500);
    await page.waitForTimeout(100);
  }
  assert.deepEqual(
    await getPages(),
    [0, 1, 2].map((number) => `pageNo=${number}&pageSize=20`),
  );

  await page.goBack();
  await get('searchList').fill('arvind');
  await page.getByText('Arvind Kaushal- CM').waitFor();
  await button(page, 'View All Visits').click();
  await page.getByText('CM. Delhi NCR').waitFor();
  await rows(page, 'visitRow').last().getByTestId('viewReportBtn').click();
  await page.getByText('CM-Arvind Kaushal').waitFor();
  assert.equal(await page.getByText('Private Notes').count(), 0);
  await button(page, 'PDF').click();
  await page.locator('iframe, canvas, embed, object').first().waitFor();
  assert.deepEqual(errorsOf(page), []);
});

test('late, refused and empty answers never show as the answer to another request', async () => {
  await server.reset(NOW);
  const page = await openHome(HEAD);
  for (const url of ['visit/visitorid?', 'visitorid/analytics']) {
    await server.rule({ url, delay: 1500 });
  }
  const data = { name: 'Pranab', role: 'CM', employeeId: '10022' };
  await call(page, 'navigate', 'VisitListData', { isFromStore: false, data });
  await choosePeriod(page, 'This Week');
  await rows(page, 'visitRow').first().waitFor();
  await page.waitForTimeout(1700);
  assert.equal(await rows(page, 'visitRow').count(), 1);

  // The figures above the list are loaded again, too.
  await server.rule({ url: 'visit/visitorid', status: 500, times: 2 });
  await choosePeriod(page, 'Last Week');
  await button(page, 'Refresh').click();
  await page.getByText('45', { exact: true }).waitFor();

  const open = (visitId: string) =>
    call(page, 'navigate', 'VisitReportView', { params: { visitId }, myReport: true });
  await open('90101');
  await page.getByText('CM-Arvind Kaushal').waitFor();
  await onTop(page)('hocCloseButtonTestId').click();
  await server.rule({ url: 'visit/get', status: 500, body: { error_description: 'Out of order' } });
  await open('90102');
  await page.getByText('Out of order').waitFor();
  assert.equal(await page.getByText('CM-Arvind Kaushal').count(), 0);
  await button(page, 'Refresh').click();
  await page.getByText('Visited Outside Store Location').waitFor();
  assert.deepEqual(errorsOf(page), []);
});

test('the store is notified of a visit and sees its report without the private notes', async () => {
  await server.reset(NOW);
  const manager = await openHome(MANAGER);
  const send = (type: string, path: string, data: object) =>
    call(manager, 'dispatch', {
      type,
      moduleType: 'Announcement',
      requestParams: { method: 'POST', url: `/api/v1/store/visit/${path}`, data },
    });
  const visit = { storeId: STORE, visitorId: MANAGER, visitorName: 'Arvind Kaushal' };
  await send('START_STORE_VISIT', 'start', { ...visit, startTime: '2026-03-11T11:30:00Z' });
  await manager.getByText('Visit Ongoing').waitFor();
  const { visitId } = (await call(manager, 'getState')).storeBeatState.startVisitData;
  const notes = { brightSpots: 'A clean counter', privateNotes: 'Promote Meera' };
  await send('END_VISIT', 'end', { ...visit, ...notes, visitId, endTime: '2026-03-11T12:00:00Z' });
  await button(manager, 'Start Visit').waitFor();

  const page = await openHome(STORE_MANAGER);
  await page.getByRole('button', { name: /^Notifications/ }).click();
  const message = page.getByTestId('notification').filter({ hasText: 'Store visit report' });
  await message.getByTestId('viewNotification').click();
  await page.getByText('A clean counter').waitFor();
  assert.equal(await page.getByText('Promote Meera').count(), 0);
  await onTop(page)('visitMenu').click();
  await onTop(page)('viewAllVisits').click();
  await rows(page, 'visitRow').filter({ hasText: 'Arvind Kaushal' }).first().waitFor();
  assert.match(await onTop(page)('visitPeriod').innerText(), /Last Week/);
  assert.deepEqual([errorsOf(manager), errorsOf(page)], [[], []]);
});

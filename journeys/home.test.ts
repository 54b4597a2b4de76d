import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { errorsOf, openPhone, server, useBrowser } from './browser';

useBrowser();

const signIn = async (page: Page, employeeId: string) => {
  await page.getByTestId('loginEmployeeID').fill(employeeId);
  await page.getByTestId('loginPasswordID').fill('Tavir@123');
  await page.getByTestId('loginSubmitID').click();
};

/** Signs somebody in on a phone of their own. */
const openHome = async (employeeId: string, query = '') => {
  const page = await openPhone(query);
  await signIn(page, employeeId);
  await page.getByTestId('homeBottomBar').waitFor();
  return page;
};

const header = (page: Page) => page.getByTestId('homeStore');
const urls = async () => (await server.requests()).map(({ url }) => url);

test('everybody lands on a home of their own', async () => {
  await server.reset();
  for (const [employeeId, query, store, hasMore] of [
    ['10010', '', 'KRV66120', true],
    ['10011', '', 'KRV66120', true],
    ['10012', '', 'All Stores(1)', true],
    ['10013', '', 'KRV66120', true],
    ['10020', '', 'All Stores(12)', true],
    ['10030', '', 'All Stores(12)', true],
    ['10050', '?brand=TIRVANE', 'All Stores(17)', true],
    ['10060', '', 'All Stores(2)', true],
    ['10010', '?brand=BRONTAL_SL', 'KRV66120', false],
  ] as const) {
    const page = await openHome(employeeId, query);
    await header(page).getByText(store, { exact: true }).waitFor();
    const more = page.getByTestId('homeBottomBar').getByText('More');
    assert.equal(await more.count(), hasMore ? 1 : 0, `${employeeId} ${query}`);
    assert.deepEqual(errorsOf(page), []);
    await page.context().close();
  }
});

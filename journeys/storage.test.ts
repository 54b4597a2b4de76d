import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  call,
  killAndStart,
  leaveAndReturn,
  openHome,
  pickStore,
  server,
  signIn,
  useBrowser,
} from './browser';

useBrowser();

const isSignedIn = async (page: Page) => {
  const [login, home] = [page.getByTestId('loginSubmitID'), page.getByTestId('homeBottomBar')];
  await login.or(home).first().waitFor();
  return home.isVisible();
};

/** From now on the phone can only delete. */
const fillDisk = () => {
  IDBObjectStore.prototype.put = function () {
    this.transaction.abort();
    throw new DOMException('', 'QuotaExceededError');
  };
};

test('a sign-out is permanent, even if the disk is full and the app is killed right after it', async () => {
  let page = await killAndStart(await openHome('10010'));
  assert.ok(await isSignedIn(page));

  await call(page, 'navigate', 'SignOut');
  const logOut = page.getByText('Yes, Log Out');
  await logOut.waitFor();
  await page.evaluate(fillDisk);
  await page.context().setOffline(true);
  await logOut.click();
  await page.waitForTimeout(100);
  page = await killAndStart(page);
  assert.ok(!(await isSignedIn(page)));

  await signIn(page, '10010');
  await page.getByTestId('homeBottomBar').waitFor();
  await server.expireTokens({ refresh: true });
  await leaveAndReturn(page);
  await page.getByTestId('loginSubmitID').waitFor();
  await page.waitForTimeout(100);
  page = await killAndStart(page);
  assert.ok(!(await isSignedIn(page)));
});

test('a storage that fails at the start is read again, and nothing in it is lost', async () => {
  let page = await openHome('10020');
  await pickStore(page, 'KRV66300');
  await page.waitForTimeout(500);
  page = await killAndStart(page, () => {
    let failures = 3;
    const { getAll } = IDBObjectStore.prototype;
    IDBObjectStore.prototype.getAll = function (...range) {
      if (failures-- > 0) throw new Error('locked');
      return getAll.apply(this, range);
    };
  });
  assert.ok(await isSignedIn(page));
  await page.getByTestId('homeStore').getByText('KRV66300').waitFor();
});

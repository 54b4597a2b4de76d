import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { call, errorsOf, leaveAndReturn, openHome, server, useBrowser } from './browser';

useBrowser();

const TITLE = 'Tavir needs an upgrade!';

/** Screen readers must not find the screens below. */
const isOnTop = async (page: Page) => {
  await page.waitForTimeout(300);
  assert.equal(await page.getByRole('heading', { name: TITLE }).count(), 1);
  assert.equal(await page.getByRole('button', { name: 'Settings' }).count(), 0);
};

test('a forced upgrade cannot be bypassed', async () => {
  await server.reset();
  const page = await openHome('10020');
  await call(page, 'navigate', 'Setting');
  const body = { url: 'about:blank', forceUpgradeFlag: true };
  await server.rule({ url: 'forceUpgrade', times: 0, body });
  await leaveAndReturn(page);
  await page.getByText(TITLE).waitFor();
  const request = { notification: { title: 'OLO request' }, data: { notification_type: 'OLO' } };
  await call(page, 'push', request, 'foreground');
  await page.getByTestId('pushBanner').click();
  await isOnTop(page);

  await page.context().setOffline(true);
  await page.getByRole('button', { name: 'Upgrade' }).click();
  await page.getByText('Check your connection').waitFor();
  await isOnTop(page);
  await page.context().setOffline(false);

  // Escape acts as the back button, which leaves the app here.
  await page.keyboard.press('Escape');
  await page.waitForURL('about:blank');
  assert.deepEqual(errorsOf(page), []);
});

test('the keyboard stays in the sheet on top, and returns to where it was', async () => {
  await server.reset();
  const page = await openHome('10020');
  await page.getByTestId('splashID').waitFor({ state: 'detached' });
  const focused = () =>
    page.evaluate(() => {
      const { dataset, ariaLabel, textContent } = document.activeElement as HTMLElement;
      return dataset.testid ?? ariaLabel ?? textContent;
    });

  await page.getByTestId('homeStore').focus();
  await page.keyboard.press('Enter');
  await page.getByText('Select Store').waitFor();
  assert.equal(await focused(), 'hocCloseButtonTestId');
  await page.keyboard.press('Shift+Tab');
  assert.notEqual(await focused(), 'homeSettings');
  await page.keyboard.press('Escape');
  await page.getByText('Select Store').waitFor({ state: 'detached' });
  assert.equal(await focused(), 'homeStore');
  assert.deepEqual(errorsOf(page), []);
});

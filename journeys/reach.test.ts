import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { call, errorsOf, leaveAndReturn, openHome, server, useBrowser } from './browser';

useBrowser();

const MESSAGE = {
  notification: { title: 'OLO request', body: 'KRV64030 waits for you' },
  data: { notification_type: 'OLO', title: 'OLO request' },
};

/** Whether an element belongs to the screen on top. Screen readers must not find the others. */
const staysOnTop = async (page: Page, role: 'heading' | 'alertdialog', name: string) => {
  await page.waitForTimeout(300);
  assert.equal(await page.getByRole(role, { name }).count(), 1, `${name} is covered or gone`);
  assert.equal(await page.getByRole('button', { name: 'Settings' }).count(), 0);
};

test('a refusal and a forced upgrade cannot be bypassed', async () => {
  await server.reset();
  const refused = await openHome('10070');
  await refused.getByTestId('accessErrorOverlay').waitFor();
  await call(refused, 'push', MESSAGE, 'tapped');
  await staysOnTop(refused, 'alertdialog', 'No store is mapped to the employee');

  const page = await openHome('10020');
  await call(page, 'navigate', 'Setting');
  const body = { url: 'about:blank', forceUpgradeFlag: true };
  await server.rule({ url: 'forceUpgrade', times: 0, body });
  await leaveAndReturn(page);
  const title = 'Tavir needs an upgrade!';
  await page.getByText(title).waitFor();
  await call(page, 'push', MESSAGE, 'foreground');
  await page.getByTestId('pushBanner').click();
  await staysOnTop(page, 'heading', title);

  await page.context().setOffline(true);
  await page.getByRole('button', { name: 'Upgrade' }).click();
  await page.getByText('Check your connection').waitFor();
  await staysOnTop(page, 'heading', title);
  await page.context().setOffline(false);

  // Escape acts as the back button, which leaves the app here.
  await page.keyboard.press('Escape');
  await page.waitForURL('about:blank');
  assert.deepEqual([...errorsOf(page), ...errorsOf(refused)], []);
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

import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { call, errorsOf, onTop, openHome, server, useBrowser } from './browser';

const LINE_MANAGER = '10020';

useBrowser();

const bell = (page: Page) => page.getByRole('button', { name: /^Notifications/ });

const countOf = async (page: Page) => {
  await page.locator('[aria-busy=true][aria-label^=Notifications]').waitFor({ state: 'detached' });
  return Number((await bell(page).getAttribute('aria-label'))?.split(', ')[1] ?? 0);
};

const entry = (page: Page, text: string) =>
  page.getByTestId('notification').filter({ hasText: text });

test('a notification leads the manager to its request, and counts no more', async () => {
  await server.reset();
  const page = await openHome(LINE_MANAGER);
  const before = await countOf(page);
  await bell(page).click();
  const about = entry(page, 'Jatin Oberai').first();
  await about.getByTestId('unreadBar').waitFor();
  await about.getByTestId('viewNotification').click();
  await onTop(page)('approveBtn').click();
  await onTop(page)('okayBtn').click();
  await page
    .getByTestId('notificationList')
    .or(page.getByTestId('homeBottomBar'))
    .first()
    .waitFor();
  await call(page, 'navigate', 'Home2');
  await page.waitForTimeout(300);
  assert.equal(await countOf(page), before - 1);

  await bell(page).click();
  await entry(page, 'Inventory Off request').first().getByTestId('viewNotification').click();
  await onTop(page)('approveBtn').waitFor();
  assert.deepEqual(errorsOf(page), []);
});

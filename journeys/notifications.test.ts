import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { call, errorsOf, hold, onTop, openHome, server, signIn, useBrowser } from './browser';

const LINE_MANAGER = '10020';

useBrowser();

const bell = (page: Page) => page.getByRole('button', { name: /^Notifications/ });

const countOf = async (page: Page) => {
  await page.locator('[aria-busy=true][aria-label^=Notifications]').waitFor({ state: 'detached' });
  return Number((await bell(page).getAttribute('aria-label'))?.split(', ')[1] ?? 0);
};

const entry = (page: Page, text: string) =>
  page.getByTestId('notification').filter({ hasText: text });

test('a notification opens its request and no longer counts as unread', async () => {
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

test('a shared phone neither shows nor acknowledges what the last employee was told', async () => {
  const page = await openHome(LINE_MANAGER);
  await bell(page).click();
  await page.getByTestId('notification').first().waitFor();
  await call(page, 'dispatch', { type: 'LOGOUT_ACTION' });
  await page.getByTestId('loginEmployeeID').waitFor();
  await call(page, 'push', { notification: { title: 'For Arvind' } }, 'foreground');

  const open = async (employee: string) => {
    await signIn(page, employee);
    await page.getByTestId('homeBottomBar').waitFor();
    assert.equal(await page.getByTestId('pushBanner').count(), 0);
    const letGo = await hold(page, /systemnotifications\?/);
    await bell(page).click();
    await page.getByTestId('goToHome').waitFor();
    const shown = await page.getByTestId('notification').count();
    letGo();
    await page.waitForTimeout(1000);
    return [shown > 0, (await server.bodies('/delivered')).length];
  };
  assert.deepEqual(await open('10015'), [false, 0]);
  await page.getByText('Arvind Kaushal').first().waitFor();
  await call(page, 'dispatch', { type: 'LOGOUT_ACTION' });
  assert.deepEqual(await open('10015'), [true, 1]);
  assert.deepEqual(errorsOf(page), []);
});

test('a tapped notification opens the right tab, also of a closed app, and a silent one updates the counts', async () => {
  const page = await openHome(LINE_MANAGER);
  const titles = [
    ['Inventory Off request rejected', {}, 'Rejected'],
    ['OLO Off request approved', {}, 'Approved'],
    ['OLO Off request', { notification_type: 'OLO' }, 'Requests'],
  ] as const;
  for (const [title, data, tab] of titles) {
    await page.reload();
    await page.waitForFunction(() => 'tavir' in globalThis);
    await call(page, 'push', { notification: { title }, data }, 'opening');
    await page.getByRole('tab', { name: tab, selected: true }).waitFor();
  }
  await call(page, 'navigate', 'Home2');
  await page.waitForTimeout(500);
  await server.rule({ url: 'systemnotification/count', body: { count: 42 } });
  const data = { notification_type: 'SYSTEM_NOTIFICATION', delivery_type: 'silent_notification' };
  await call(page, 'push', { data }, 'foreground');
  await page.getByRole('button', { name: 'Notifications, 42' }).waitFor();
  assert.equal(await page.getByTestId('pushBanner').count(), 0);

  const request = { notification: { title: 'OLO request' }, data: { notification_type: 'OLO' } };
  await call(page, 'push', request, 'foreground');
  await page.getByTestId('pushBanner').click();
  await page.getByRole('tab', { name: 'Requests', selected: true }).waitFor();
  await page.getByTestId('requestCard').first().waitFor();

  // A notification that is tapped before signing in opens afterwards.
  await call(page, 'dispatch', { type: 'LOGOUT_ACTION' });
  await page.getByTestId('loginEmployeeID').waitFor();
  const news = { notification: { title: 'News' }, data: { notification_type: 'ANNOUNCEMENT' } };
  await call(page, 'push', news, 'tapped');
  await signIn(page, LINE_MANAGER);
  await page.getByTestId('receivedItemTest').first().waitFor();
  assert.deepEqual(errorsOf(page), []);
});

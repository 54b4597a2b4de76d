import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  attach,
  button,
  call,
  errorsOf,
  field,
  killAndStart,
  onTop,
  openHome,
  server,
  useBrowser,
} from './browser';
import { apply, row } from './sending';

/** Oversees the north: six people in New Delhi, nobody elsewhere. */
const DISTRICT_MANAGER = '10020';
const STORE_MANAGER = '10010';

useBrowser();

const openList = async (page: Page) => {
  await call(page, 'navigate', 'Home2');
  await call(page, 'navigate', 'AnnouncementListing');
  await page.getByTestId('viewDetailsBtn').first().waitFor();
};

const sent = async () =>
  (await server.requests()).filter(
    ({ method, url }) => method === 'POST' && url.includes('announcement-mgmt/announcement'),
  );

const unread = async (page: Page) => {
  const label = await page.getByRole('button', { name: /^Announcements, \d/ }).ariaSnapshot();
  return Number(/Announcements, (\d+)/.exec(label)?.[1]);
};

test('an announcement reaches a cluster over a bad network; it is read, made mandatory and deleted', async () => {
  const manager = await openHome(DISTRICT_MANAGER);
  await onTop(manager)('createAnnouncementBtn').click();
  await onTop(manager)('titleInput').fill('Street closed');
  await onTop(manager)('descInput').fill('Riders come by the back door');
  await field(manager, 'Select Recipients').click();
  await field(manager, 'Cluster').click();
  await row(manager, 'All').click();
  await onTop(manager)('searchList').fill('delhi');
  await row(manager, 'New Delhi').click();
  await button(manager, 'Continue').click();
  await field(manager, 'Role').click();
  await row(manager, 'SM').click();
  await button(manager, 'Confirm').click();
  await apply(manager);
  await manager.getByText('Cluster: New Delhi').waitFor();

  await manager.context().setOffline(true);
  await button(manager, 'Submit').click();
  await button(manager, 'Cancel').click();
  await onTop(manager)('createAnnouncementBtn').click();
  await manager.getByText('Cluster: New Delhi').waitFor();
  await attach(manager, 'hygieneGuide.pdf');
  await manager.getByTestId('retryUpload').waitFor();
  await manager.context().setOffline(false);
  await manager.getByTestId('retryUpload').waitFor({ state: 'detached' });
  await manager.getByTestId('uploading').waitFor({ state: 'detached' });
  await server.rule({ url: 'files/upload', status: 500, body: { error: 'No room' } });
  await attach(manager, 'counter.png');
  await manager.getByText('No room').waitFor();
  await button(manager, 'Submit').click();
  await manager.getByText('Some files are not uploaded yet').waitFor();
  await manager.waitForTimeout(500);

  const page = await killAndStart(manager);
  const get = onTop(page);
  await page.getByTestId('homeBottomBar').waitFor();
  await get('createAnnouncementBtn').click();
  await page.getByTestId('removeAttachment1').waitFor();
  await page.getByTestId('uploading').waitFor({ state: 'detached' });
  // Opening a file doesn't change the recipients.
  await button(page, 'PNG').click();
  await get('header').click();
  await server.rule({ url: 'mgmt/announcement', status: 500, body: { error: 'Try later' } });
  await button(page, 'Submit').click();
  await page.getByText('Try later').waitFor();
  await button(page, 'Submit').dblclick();
  await page.getByText('Announcement Sent!').waitFor();
  await page.getByText('Meera Rawal and 3 Others').waitFor();
  const [, { body }, ...others] = await sent();
  assert.equal(others.length, 0);
  assert.deepEqual(body.recipients, []);
  assert.deepEqual(body.recipientCriteria.roles, ['GDM']);
  assert.deepEqual(
    body.recipientCriteria.countryTree.regions.map(({ circles }: { circles: object[] }) => circles),
    [[{ name: 'Delhi NCR', type: 'CIRCLE', clusters: [{ name: 'New Delhi' }] }]],
  );

  const store = await openHome(STORE_MANAGER);
  const before = await unread(store);
  await store.getByTestId('quickAnnouncement').filter({ hasText: 'Street closed' }).click();
  await store.getByText('Riders come by the back door').last().waitFor();
  await button(store, 'PNG').click();
  await onTop(store)('header').click();
  await onTop(store)('hocCloseButtonTestId').click();
  await store.getByRole('button', { name: `Announcements, ${before - 1}` }).waitFor();

  await button(page, 'View Announcement').click();
  const own = page.getByTestId('createdItem').filter({ hasText: 'Street closed' });
  await own.getByTestId('recipientLink').click();
  assert.equal(await page.getByTestId('recipient').count(), 4);
  await button(page, 'Go Back').click();
  await own.getByTestId('editBtn').click();
  await get('mandatoryBox').click();
  await button(page, 'Save').click();
  await button(page, 'View Announcement').click();
  await own.getByTestId('mandBadge').waitFor();
  await call(page, 'navigate', 'AnnouncementCreatedHeader');
  await own.last().waitFor();
  await page.goBack();

  await own.getByTestId('editBtn').click();
  await get('deleteAnnouncement').click();
  await server.rule({ url: 'announcementId=', status: 500, body: { error: 'Not now' } });
  await button(page, 'Yes, Delete').click();
  await page.getByText('Not now').waitFor();
  await button(page, 'Yes, Delete').click();
  await button(page, 'View Other Announcements').click();
  await own.getByText('Deleted 0 mins ago').waitFor();
  assert.equal(await own.getByTestId('editBtn').count(), 0);
  assert.deepEqual(errorsOf(store), []);
});

test('only selected people get an announcement; lists can be searched and extended', async () => {
  const page = await openHome(DISTRICT_MANAGER);
  const get = onTop(page);
  await openList(page);
  await get('floatingBtn').click();
  await get('titleInput').fill('Call me');
  await get('descInput').fill('Today');
  await field(page, 'Select Recipients').click();
  await get('selectByNameBtn').click();
  await apply(page);
  // Selecting a role afterwards replaces the selected people.
  await field(page, 'Select Recipients').click();
  await get('selectByRoleBtn').click();
  await field(page, 'Role').click();
  await row(page, 'SM').click();
  await button(page, 'Confirm').click();
  await apply(page);
  await get('descInput').click();
  await field(page, 'Select Recipients').filter({ hasText: 'GDM' }).click();
  await button(page, 'Reset to All').click();
  await get('selectByNameBtn').click();
  await row(page, 'All').click();
  assert.ok(await button(page, 'Apply Selection').isDisabled(), 'nobody is ticked any more');
  for (const name of ['Lata Bisht', 'Ishaan Vohra']) {
    await get('searchList').fill(name);
    await row(page, name).click();
  }
  await apply(page);
  await page.getByText('Lata Bisht (10012) and 1 other').waitFor();
  await button(page, 'Submit').click();
  await page.getByText('Lata Bisht and 1 Others').waitFor();
  const [{ body }] = await sent();
  assert.deepEqual(
    body.recipients.map(({ recipientId }: { recipientId: string }) => recipientId),
    ['10012', '10015'],
  );

  const store = await openHome(STORE_MANAGER);
  await openList(store);
  const items = store.getByTestId('receivedItemTest');
  assert.equal(await items.count(), 10);
  assert.equal(await items.filter({ hasText: 'Call me' }).count(), 0);
  assert.equal(await store.getByTestId('floatingBtn').filter({ visible: true }).count(), 0);
  await onTop(store)('loadMore').click();
  await items.nth(19).waitFor();
  await onTop(store)('searchList').fill('fire drill');
  await items.nth(5).waitFor({ state: 'detached' });
  assert.ok((await items.allInnerTexts()).every((text) => text.startsWith('Fire drill')));
  await onTop(store)('clearText').click();
  await items.nth(9).waitFor();
  assert.equal(await items.count(), 10);
});

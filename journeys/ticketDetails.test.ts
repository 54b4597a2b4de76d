import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, call, errorsOf, onTop, openHome, server, useBrowser } from './browser';

const STORE_MANAGER = '10010';

useBrowser();

test('a store reads its tickets in full, with pictures, documents and videos', async () => {
  const page = await openHome(STORE_MANAGER);
  const on = onTop(page);
  await page.getByText('More', { exact: true }).last().click();
  await page.getByText('Helpdesk (Beta)').click();
  await page.getByTestId('filterResolved').click();
  await page.getByTestId('TicketItemCard').filter({ hasText: 'CAS-6612014' }).click();
  await page.getByText('MS Dynamics: Quality & Food Safety').waitFor();
  const comment = on('expandableText');
  const lines = async () => {
    await page.waitForTimeout(100);
    const { height } = (await comment.boundingBox()) ?? { height: 0 };
    return Math.round(height / 22);
  };
  const found = [await lines()];
  for (const link of ['View More', 'View More', 'View Less']) {
    await button(page, link).click();
    found.push(await lines());
  }
  assert.deepEqual(found, [3, 18, 20, 3]);
  await on('hocCloseButtonTestId').click();

  await page.getByRole('tab', { name: 'IT', exact: true }).click();
  await page.getByTestId('TicketItemCard').filter({ hasText: 'ZEPH-6612000' }).click();
  await page.getByText('Very High').waitFor();
  for (const type of ['PNG', 'PDF', 'MP4']) {
    await button(page, type).click();
    await on(`document-${type.toLowerCase()}`).waitFor();
    await page.getByTestId('loading-indicator').waitFor({ state: 'detached' });
    assert.equal(await page.getByText('Document not found').count(), 0);
    await on('goToHomeTO').click();
  }
  await server.rule({ url: '/attachments/', status: 404 });
  await button(page, 'PNG').click();
  await page.getByText('Document not found').waitFor();
  assert.deepEqual(errorsOf(page), []);
});

test('a late answer about another ticket never shows', async () => {
  const page = await openHome(STORE_MANAGER);
  await server.rule({ url: 'ticket/ZEPH-6612000', delay: 1000 });
  await call(page, 'navigate', 'VIEW_ZEPH_DETAILS', { ticketId: 'ZEPH-6612000' });
  await onTop(page)('loader-component').waitFor();
  await onTop(page)('hocCloseButtonTestId').click();
  await call(page, 'navigate', 'VIEW_ZEPH_DETAILS', { ticketId: 'ZEPH-6612001' });
  await page.getByText('ZEPH-6612001').waitFor();
  await page.waitForTimeout(1200);
  assert.equal(await page.getByText('ZEPH-6612000').count(), 0);
  await page.getByText('ZEPH-6612001').waitFor();
});

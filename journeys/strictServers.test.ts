import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { storeBy } from '../server/organisation';
import {
  button,
  call,
  choose,
  errorsOf,
  finish,
  onTop,
  openHome,
  server,
  useBrowser,
} from './browser';
import { LINE_MANAGER, STORE, STORE_MANAGER } from './people';
import {
  begin,
  chooseRainReason,
  fillTask,
  fillTicket,
  noteVisit,
  openEndOfVisit,
  openTickets,
} from './sending';

useBrowser();

const home = (page: Page) => call(page, 'navigate', 'Home2');
const card = (page: Page, text = STORE) =>
  page.getByTestId('requestCard').filter({ visible: true, hasText: text }).first();

const confirm = async (page: Page, text: string) => {
  await page.getByText(text).filter({ visible: true }).first().waitFor();
  await button(page, 'Okay').click();
};

const submitChannels = async (page: Page) => {
  const get = onTop(page);
  await get('PressableLabelForReasons').click();
  await page.getByText('Rain', { exact: true }).click();
  await get('submitBtn').click();
  await get('successTitle').waitFor();
  await get('okayBtn').click();
};

const JOBS: Record<string, (store: Page, manager: Page) => Promise<unknown>> = {
  'channels go off, for longer, and on again': async (store, manager) => {
    const get = onTop(store);
    const approve = async () => {
      await home(manager);
      await onTop(manager)('pendingRequestTile').click();
      await onTop(manager)('filterPending').click();
      await card(manager).getByTestId('approveBtn').click();
      await onTop(manager)('reqApproveTitle').waitFor();
      await onTop(manager)('okayBtn').click();
    };
    await get('liveStatusBtn').click();
    await get('turnOffBtn').click();
    await get('checkboxOADITA').click();
    await submitChannels(store);
    await approve();
    await store.getByText('Refresh Status').last().click();
    await get('modifyBtn').click();
    await get('timerPlusBtn').click();
    await submitChannels(store);
    await approve();
    await store.getByText('Refresh Status').last().click();
    await get('resumeAllBtn').click();
    await get('resumeBtn').click();
    await confirm(store, 'has been requested to resume');
  },
  'items go off, for longer, and on again': async (store, manager) => {
    const approve = async (name: string) => {
      await call(manager, 'navigate', 'InventoryViewReport');
      await onTop(manager)('tabPending').click();
      await card(manager, 'Apple Filling').getByRole('button', { name }).click();
      assert.match(await finish(manager), /has been approved/);
      await home(manager);
    };
    await onTop(store)('turnOffInventory').click();
    await store.getByRole('checkbox', { name: 'Apple Filling' }).click();
    await button(store, 'Proceed').click();
    await button(store, 'Submit').click();
    assert.match(await finish(store), /sent for approval/);
    await approve('Approve');
    await call(store, 'navigate', 'InventoryViewReport');
    await onTop(store)('tabApproved').click();
    await card(store, 'Apple Filling').getByTestId('extendRequest').click();
    await choose(store, 'extendDuration', '0:45');
    await button(store, 'Submit').click();
    assert.match(await finish(store), /extension request has been sent/);
    await home(store);
    await approve('Approve Extension');
    await call(store, 'navigate', 'InventoryViewReport');
    await onTop(store)('tabApproved').click();
    await card(store, 'Apple Filling').getByTestId('resumeRequest').click();
    await button(store, 'Confirm').click();
    await store.getByText(/resumed successfully/).waitFor();
  },
  'a delivery is restricted': async (store, manager) => {
    await store.getByTestId('newRainModeRequest').click();
    await chooseRainReason(store, 'Heavy rain');
    await button(store, 'Submit').click();
    await button(store, 'Okay').click();
    await manager.getByRole('tab', { name: 'Rain Mode' }).click();
    await manager.getByTestId('rainModeWidget').getByText('request pending').waitFor();
    await manager.getByTestId('rainModeWidget').click();
    await manager.getByTestId('filterPending').click();
    await card(manager).getByTestId('approveBtn').click();
    await card(manager).waitFor({ state: 'detached' });
  },
  'a task is given and done': async (store, manager) => {
    await call(manager, 'navigate', 'TaskCreate', { from: 'task' });
    await fillTask(manager, 'Check the awnings');
    await button(manager, 'Submit').click();
    await confirm(manager, 'Task assigned');
    await call(store, 'navigate', 'TaskView');
    await store.getByTestId('taskCard').first().waitFor();
    await store.getByTestId('openTask').filter({ hasText: 'Check the awnings' }).click();
    await button(store, 'Mark as Done').click();
    await onTop(store)('taskComments').fill('They are dry');
    await button(store, 'Submit & Mark As Done').click();
    await store.getByText('Good job!').waitFor();
  },
  'an announcement is sent': async (_, manager) => {
    await call(manager, 'navigate', 'createdAnnouncements');
    await onTop(manager)('titleInput').fill('Street closed');
    await onTop(manager)('descInput').fill('Riders come by the back door');
    await button(manager, 'Submit').click();
    await manager.getByText('Announcement sent').waitFor();
  },
  'a ticket is raised': async (store) => {
    await openTickets(store);
    await begin(store, 'Software/Application');
    await fillTicket(store, 'Printer at the counter');
    await button(store, 'Submit').click();
    await confirm(store, 'Ticket created successfully on ZEPH');
  },
  'a store is visited': async (_, manager) => {
    await manager.getByTestId('floatingBtn').click();
    await manager.getByText('Start StoreVisit').click();
    await onTop(manager)('enableLocation').click();
    await onTop(manager)('confirm').click();
    await noteVisit(manager);
    await openEndOfVisit(manager);
    await onTop(manager)('visitAction').click();
    await manager.getByText('Visit Complete!').waitFor();
  },
  'a checklist is filled': async (store) => {
    await button(store, 'More').click();
    await button(store, 'Checklists').click();
    const waste = store.getByTestId('checklistCard').filter({ hasText: 'Waste Register' });
    await waste.getByTestId('isFireValidBtn').click();
    await store.getByTestId('Is_Text_Box').getByRole('textbox').fill('3');
    await store.getByTestId('isSingleValSel').getByText('Yes').click();
    await onTop(store)('isSubmitData').click();
    await store.getByText('Good job!').waitFor();
  },
};

const WAYS = {
  refuses: { status: 400, body: { error: 'Unknown' } },
  'does not answer': { hang: true },
  'answers {} to': { body: {} },
};
/** `ALL_WAYS=1` plays the others, too. */
const ways = Object.entries(WAYS).slice(0, process.env.ALL_WAYS ? undefined : 1);

for (const [way, rule] of ways) {
  test(`all main jobs can be done while the server ${way} unusual questions`, async () => {
    await server.switchAtOnce();
    await server.strict(rule);
    const { latitude, longitude } = storeBy(STORE);
    const open = async (employee: string) => {
      const page = await openHome(employee);
      // Nobody waits for these answers.
      page.setDefaultTimeout(15_000);
      await page.context().setGeolocation({ latitude, longitude });
      await page.context().grantPermissions(['geolocation']);
      return page;
    };
    const [store, manager] = [await open(STORE_MANAGER), await open(LINE_MANAGER)];
    for (const play of Object.values(JOBS)) {
      await play(store, manager);
      await home(store);
      await home(manager);
    }
    assert.deepEqual([...errorsOf(store), ...errorsOf(manager)], []);
  });
}

test('lists wait for earlier requests, but never disappear while these are asked for again', async () => {
  const DAYS = 3;
  await server.reset(new Date(Date.now() - DAYS * 24 * 3_600_000).toISOString());
  await server.skip(DAYS * 24 * 60);
  await server.strict({ delay: 1500 });
  const page = await openHome(LINE_MANAGER);
  await call(page, 'navigate', 'RAINMODEREPORTLISTING');
  const request = page.getByTestId('requestCard').first();
  await request.or(page.getByText('No requests are available')).waitFor();
  await request.waitFor({ timeout: 100 });
  // What was decided doesn't come back from the last answer.
  const approve = page.getByTestId('approveBtn');
  await approve.click();
  await approve.waitFor({ state: 'detached' });
  await request.waitFor();
  assert.equal(await approve.count(), 0);

  await server.reset();
  await server.strict({ delay: 300, status: 400, body: { error: 'Unknown' } });
  await home(page);
  await call(page, 'navigate', 'RAINMODEREPORTLISTING');
  await request.waitFor();
  const asked = async () => (await server.bodies('rdmRequests?')).length;
  const before = await asked();
  await page.context().setOffline(true);
  await page.context().setOffline(false);
  while ((await asked()) === before) await request.waitFor({ timeout: 100 });
  for (let look = 0; look < 5; look += 1) {
    assert.ok(await request.isVisible());
    await page.waitForTimeout(50);
  }
});

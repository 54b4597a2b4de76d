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
import { apply, fillTask, MORNING, openInTheMorning, row } from './sending';

const MANAGER = '10020';
const STAFF = '10010';

useBrowser();

const openTasks = async (page: Page) => {
  await call(page, 'navigate', 'Home2');
  await call(page, 'navigate', 'TaskView');
  await page.getByTestId('taskCard').first().waitFor();
};

const titles = (page: Page) =>
  page
    .getByTestId('openTask')
    .evaluateAll((cards) => cards.map((card) => card.firstElementChild?.textContent));
const card = (page: Page, title: string) => page.getByTestId('openTask').filter({ hasText: title });

test('a task reaches the people named; one completes it with proof, and its creator sees that', async () => {
  await server.reset(MORNING.toISOString());
  const manager = await openInTheMorning(MANAGER);
  const get = onTop(manager);
  await openTasks(manager);
  await get('floatingBtn').click();
  await fillTask(manager, 'Repair the till');
  await field(manager, 'Assign To').click();
  await get('selectByNameBtn').click();
  for (const name of ['Meera Rawal', 'Farhan Siddiq']) await row(manager, name).click();
  await apply(manager);
  const staff = await openInTheMorning(STAFF);
  await openTasks(staff);
  await button(manager, 'Submit').click();
  await manager.getByText('Meera Rawal and 1 Others').waitFor();

  const data = { notification_type: 'MANUAL_TASK' };
  await call(staff, 'push', { notification: { title: 'New task' }, data }, 'tapped');
  await card(staff, 'Repair the till').waitFor();
  await call(staff, 'navigate', 'Home2');
  await staff.getByTestId('quickTask').filter({ hasText: 'Repair the till' }).click();
  await staff.getByText('Arvind Kaushal - CM').waitFor();
  await button(staff, 'Mark as Done').click();
  await onTop(staff)('taskComments').fill('New roll, new belt');
  await attach(staff, 'counter.png');
  await staff.getByTestId('removeAttachment0').waitFor();
  await staff.getByTestId('uploading').waitFor({ state: 'detached' });
  await staff.waitForTimeout(500);

  // The store's phone has the task open, too.
  const ofStore = await openInTheMorning(STAFF);
  await openTasks(ofStore);
  await ofStore
    .getByTestId('taskCard')
    .filter({ hasText: 'Repair the till' })
    .getByText('Mark as Done')
    .click();

  // The comment is kept until the task is opened again.
  const again = await killAndStart(staff);
  await again.getByTestId('homeBottomBar').waitFor();
  await openTasks(again);
  const entry = again.getByTestId('taskCard').filter({ hasText: 'Repair the till' });
  await entry.getByText('Mark as Done').click();
  assert.equal(await onTop(again)('taskComments').inputValue(), 'New roll, new belt');
  // The look before it is sent gets a damaged answer.
  await server.rule({ url: 'view/task/', body: { recipients: {} } });
  await server.rule({ url: 'status/DONE', status: 500, body: { error: 'Not now' } });
  await button(again, 'Submit & Mark As Done').click();
  await again.getByText('Not now').waitFor();
  await server.rule({ url: 'status/DONE', lose: 'cut' });
  await button(again, 'Submit & Mark As Done').click();
  await again.getByText('Good job!').waitFor();
  await onTop(again)('okayBtn').click();
  await again.getByTestId('tasksCard').waitFor();
  assert.equal(await again.getByTestId('quickTask').filter({ hasText: 'the till' }).count(), 0);
  await onTop(ofStore)('taskComments').fill('Done');
  await button(ofStore, 'Submit & Mark As Done').click();
  await ofStore.getByText('This task is completed already').waitFor();

  await openTasks(manager);
  await get('forOthers').click();
  await card(manager, 'Repair the till').click();
  await manager.getByText('1 of 2 Completed').waitFor();
  await get('assignedTo').click();
  await manager.getByText('Meera Rawal (10010)').click();
  await manager.getByText("MEERA RAWAL'S SUBMISSION").waitFor();
  assert.equal(await get('submissionComments').innerText(), 'New roll, new belt');
  await button(manager, 'PNG').click();
  await manager.getByTestId('header').waitFor();
  assert.deepEqual(errorsOf(manager), []);
});

test('tasks can be searched, filtered, sorted, loaded page by page and deleted', async () => {
  const page = await openHome(MANAGER);
  const get = onTop(page);
  await openTasks(page);
  await get('forOthers').click();
  await page.getByText('For Others (12)').waitFor();
  const [first] = await titles(page);
  await get('sortBtn').click();
  await page.getByRole('radio', { name: 'Due Date' }).click();
  await page.waitForFunction(
    (title) =>
      document.querySelector('[data-testid=openTask]')?.textContent?.startsWith(title) === false,
    first ?? '',
  );
  assert.equal((await titles(page))[0], 'Send the signed rota for next week');
  await page.waitForTimeout(500);
  await page.reload();
  await page.getByTestId('homeBottomBar').waitFor();
  await openTasks(page);
  await get('forOthers').click();
  const rota = card(page, 'Send the signed rota');
  await rota.waitFor();
  assert.equal((await titles(page))[0], 'Send the signed rota for next week', 'the sort stays');

  await server.rule({ url: 'tasks/count', body: { forOthers: { total: 13 } } });
  await page.mouse.move(200, 400);
  await page.mouse.down();
  await page.mouse.move(200, 600, { steps: 5 });
  await page.mouse.up();
  await page.getByText('For Others (13)').waitFor();

  const last = card(page, 'Book the pest control visit');
  while (!(await last.count())) {
    await page.getByTestId('taskCard').last().scrollIntoViewIfNeeded();
    await page.waitForTimeout(100);
  }

  await get('searchList').fill('rota');
  // This press ends the typing, and the search removes the card.
  await last.click();
  await button(page, 'Close').click();
  await page.getByText('Open (1)').waitFor();
  assert.deepEqual(await titles(page), ['Send the signed rota for next week']);
  await button(page, 'Edit').click();
  await get('deleteTask').click();
  await server.rule({ url: 'task-mgmt/task/', status: 500, body: { error: 'Locked' } });
  await button(page, 'Yes, Delete').click();
  await page.getByText('Locked').waitFor();
  await button(page, 'Yes, Delete').click();
  await page.getByText('This task has been deleted').waitFor();
  await get('okayBtn').click();
  await openTasks(page);
  await page.getByText('For Others (11)').waitFor();

  await server.rule({ url: 'listtype=created', status: 500, body: { error: 'Closed for today' } });
  await get('forOthers').click();
  await page.getByText('Closed for today').waitFor();
  await get('retryBtn').click();
  await page.getByTestId('taskCard').first().waitFor();
});

/*
 * Gives tasks as people with a different reach and compares the request that arrives with what was
 * chosen on the screen. Recipients are chosen by place or by name, or are given from the start, as
 * for a manager of one store or during a visit. The pickers are nested: `apply` confirms one
 * level, while goToHome leaves it without taking anything over. After sending, `sent` gives the
 * bodies that the server received, including those it refused, so a task sent twice would be
 * noticed.
 */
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
  server,
  useBrowser,
} from './browser';
import { apply, fillTask, openInTheMorning, row } from './sending';

/** Two of her people work in Bengaluru, one in Mysuru and Chennai. */
const DISTRICT_MANAGER = '10021';
const MANAGER = '10010';
/** Has no team. */
const STORE_MANAGER = '10012';
const HEAD_OF_ALL = '10040';

useBrowser();

/**
 * Waits for the title because the tests go on to fill fields at once. A visit passes its store in
 * `params`, which changes who is chosen at the start.
 */
const openForm = async (page: Page, params: object = { from: 'task' }) => {
  await call(page, 'navigate', 'TaskCreate', params);
  await page.getByTestId('taskTitle').waitFor();
};

/**
 * A field's label is its name, a comma, a space and the value. For 'Due Date, 11/03/27' it cuts
 * off 8 + 2 = 10 characters and leaves '11/03/27'. Without a label the result is undefined.
 */
const textOf = async (page: Page, name: string) =>
  (await field(page, name).getAttribute('aria-label'))?.slice(name.length + 2);

const sent = () => server.bodies('task-mgmt/create');

/**
 * The recipients stand in the last line of the summary, so the lines above are dropped.
 */
const summary = async (page: Page) =>
  (await onTop(page)('taskSummary').innerText()).split('\n').at(-1);

test('a task for one cluster reaches its people, with both files, over a bad network', async () => {
  const page = await openInTheMorning(DISTRICT_MANAGER);
  await openForm(page);
  await fillTask(page, 'Check the awnings');

  // The pickers start with the form's values, and a task may be due next year.
  await field(page, 'Due Date').click();
  // Goes from the year that is shown to another year, a month and a day. `exact` keeps '11' from
  // matching longer texts.
  for (const choice of ['2026', '2027', 'March', '11']) {
    await onTop(page)('calendar').getByText(choice, { exact: true }).last().click();
  }
  await onTop(page)('dateSubmit').click();
  assert.equal(await textOf(page, 'Due Date'), '11/03/27');
  // Confirms without touching anything: had the picker started with today instead of the form's
  // value, the date would change here.
  await field(page, 'Due Date').click();
  await onTop(page)('dateSubmit').click();
  assert.equal(await textOf(page, 'Due Date'), '11/03/27');

  await field(page, 'Assign To').click();
  await field(page, 'Cluster').click();
  // At the start everything is ticked, so a press on All clears the list and only what is ticked
  // afterwards counts.
  await row(page, 'All').click();
  await onTop(page)('searchList').fill('beng');
  await row(page, 'Bengaluru').click();
  await apply(page);
  await field(page, 'Store').click();
  assert.equal(await page.getByTestId('tickRow').count(), 3, 'all, and the two stores there');
  await onTop(page)('goToHome').click();
  await apply(page);
  await page.getByText('Cluster: Bengaluru').waitFor();

  await attach(page, 'counter.png');
  // The second file is refused while the first stays, so the form is left with one upload that
  // isn't done.
  await server.rule({ url: 'files/upload', status: 500, body: { error: 'No room' } });
  await attach(page, 'hygieneGuide.pdf');
  await page.getByText('No room').waitFor();
  await button(page, 'Submit').click();
  await page.getByText('Some files are not uploaded yet').waitFor();
  // Wait until the state is saved.
  await page.waitForTimeout(500);

  const again = await killAndStart(page);
  await again.getByTestId('homeBottomBar').waitFor();
  await openForm(again);
  // The index starts at 0, so this is the second file. Nobody asks for a new try: after the
  // restart the app has to finish the upload by itself.
  await again.getByTestId('removeAttachment1').waitFor();
  await again.getByTestId('uploading').waitFor({ state: 'detached' });
  await server.rule({ url: 'task-mgmt/create', status: 500, body: { error: 'Try later' } });
  await button(again, 'Submit').click();
  await again.getByText('Try later').waitFor();
  // The second press of the double click may not create another task; the empty `others` below
  // proves it.
  await button(again, 'Submit').dblclick();
  await again.getByText('Task assigned').waitFor();
  assert.equal(await summary(again), 'Pooja Tandel and 1 Others');

  // The first body is skipped, as it belongs to the attempt that was answered with 500.
  const [, { message, recipientCriteria }, ...others] = await sent();
  assert.deepEqual(others, []);
  assert.equal(message.dueDateTime, '2027-03-11T09:15:00');
  const files = message.attachments.map(({ url, fileType }: Record<string, string>) => [
    url.split('/').at(-1),
    fileType,
  ]);
  assert.deepEqual(files, [
    ['counter.png', 'PNG'],
    ['hygieneGuide.pdf', 'PDF'],
  ]);
  // Only the branch that leads to the chosen cluster may be sent: one region, in it one circle,
  // and in that one cluster.
  const [{ circles }, ...otherRegions] = recipientCriteria.countryTree.regions;
  assert.deepEqual(otherRegions, []);
  assert.deepEqual(
    circles.map(({ clusters }: { clusters: object[] }) => clusters),
    [[{ name: 'Bengaluru' }]],
  );

  await onTop(again)('okayBtn').click();
  // Once a task is sent, its draft has to be gone, although the same draft survived the restart
  // before.
  await openForm(again);
  assert.equal(await onTop(again)('taskTitle').inputValue(), '');
});

test('if a region is selected after the stores, stores outside it are dropped', async () => {
  const page = await openInTheMorning(HEAD_OF_ALL);
  await openForm(page);
  await fillTask(page, 'Check the awnings');
  await field(page, 'Assign To').click();
  await field(page, 'Store').click();
  await row(page, 'All').click();
  for (const store of ['KRV66120', 'KRV71004']) {
    // `fill` replaces the former search, so the first store is out of the list when the second is
    // ticked. Its tick has to outlast that.
    await onTop(page)('searchList').fill(store);
    await row(page, store).click();
  }
  await apply(page);
  assert.equal(await textOf(page, 'Store'), 'Multi');
  // The two stores lie in different regions. Choosing South has to take KRV66120 out of the choice
  // and leave KRV71004, so the field goes from 'Multi' to a single store.
  await field(page, 'Region').click();
  await row(page, 'All').click();
  await row(page, 'South').click();
  await apply(page);
  await field(page, 'Store').filter({ hasText: 'KRV71004' }).waitFor();
  await apply(page);
  assert.equal(
    await page.getByTestId('recipientPlaces').innerText(),
    'Region: South\nStore: KRV71004',
  );
  await button(page, 'Submit').click();
  await page.getByText('Task assigned').waitFor();
  const [{ recipientCriteria }] = await sent();
  assert.deepEqual(recipientCriteria.storeIds, ['KRV71004']);
});

test('people chosen by name get a task, and nobody else', async () => {
  const page = await openInTheMorning(DISTRICT_MANAGER);
  await openForm(page);
  await fillTask(page, 'Call me');
  await field(page, 'Assign To').click();
  await onTop(page)('selectByNameBtn').click();
  await row(page, 'Pooja Tandel').click();
  // The second press takes the tick back. An empty choice can't be applied, so no task can end up
  // without recipients.
  await row(page, 'Pooja Tandel').click();
  assert.ok(await button(page, 'Apply Selection').isDisabled(), 'nobody is ticked any more');
  await page.getByRole('radio', { name: 'Self' }).click();
  await apply(page);
  assert.equal(await textOf(page, 'Assign To'), 'Self');

  await field(page, 'Assign To').click();
  // Ticking a person replaces 'Self', which was applied before; the request below holds just the
  // two people.
  await row(page, 'Kiran Shetty').click();
  // The list can be searched by employee number, too, and the person ticked before stays chosen
  // during the search.
  await onTop(page)('searchList').fill('10018');
  await row(page, 'Divya Raman').click();
  await apply(page);
  assert.equal(await textOf(page, 'Assign To'), 'Kiran Shetty (10017) + 1');
  // Opening the choice without confirming changes nothing.
  await field(page, 'Assign To').click();
  await onTop(page)('goToHome').click();
  await button(page, 'Submit').click();
  assert.equal(await summary(page), 'Kiran Shetty and 1 Others');
  const [{ assignees }] = await sent();
  assert.deepEqual(
    assignees.map(({ recipientId }: { recipientId: string }) => recipientId),
    ['10017', '10018'],
  );
  assert.deepEqual(errorsOf(page), []);
});

test('a manager of a store gives tasks to himself; a visited store’s go to its manager', async () => {
  const page = await openInTheMorning(MANAGER);
  await openForm(page);
  await fillTask(page, 'Order gloves');
  // This manager has nobody else to choose, so the field is locked and the task goes to himself.
  assert.ok(await field(page, 'Assign To').isDisabled());
  await button(page, 'Submit').click();
  await page.getByText('Task created successfully').waitFor();
  assert.equal(await summary(page), 'Self');

  const other = await openInTheMorning(STORE_MANAGER);
  await openForm(other);
  await field(other, 'Assign To').filter({ hasText: 'Self' }).waitFor();

  // The visitor could choose others, but the store that comes with the form sets its manager as
  // the only one ticked.
  const visitor = await openInTheMorning('10020');
  await openForm(visitor, { from: 'Store Beat', storeId: ['KRV66120'] });
  await fillTask(visitor, 'Repair the door');
  await visitor.getByRole('button', { name: 'Assign To, Meera Rawal' }).click();
  await row(visitor, 'Meera Rawal').waitFor();
  assert.equal(await visitor.getByRole('checkbox', { checked: true }).count(), 1);
  await onTop(visitor)('goToHome').click();
  await button(visitor, 'Submit').click();
  await visitor.getByTestId('taskTitle').waitFor({ state: 'detached' });
  // The requests of all phones are in one list. The second phone only opened its form, so there
  // are two.
  const [own, visit] = await sent();
  // Reduces each task to the id and name of its first assignee and the number of further ones. The
  // same person gets both tasks, with id -1 when he gives it to himself and 1 when the visitor
  // does.
  assert.deepEqual(
    [own, visit].map(({ assignees: [{ id, name }, ...others] }) => [id, name, others.length]),
    [
      [-1, 'Meera Rawal', 0],
      [1, 'Meera Rawal', 0],
    ],
  );
  assert.equal(visit.recipientCriteria, undefined);
});

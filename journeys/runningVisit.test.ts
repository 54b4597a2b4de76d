import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page, Route } from 'playwright-core';
import {
  button,
  call,
  errorsOf,
  killAndStart,
  leaveAndReturn,
  onTop,
  openHome,
  server,
  signIn,
  useBrowser,
} from './browser';
import {
  BADLY,
  fillTask,
  fillTicket,
  mark,
  noteVisit,
  openEndOfVisit,
  SAVING_MS,
  WELL,
} from './sending';

const STORE = { storeId: 'KRV66120', address: 'Rajouri Garden' };

useBrowser();

const open = async (employee = '10020') => {
  const page = await openHome(employee);
  await page.context().grantPermissions(['camera', 'geolocation']);
  // Without a position the end of a visit waits for one.
  await page.context().setGeolocation({ latitude: 28.64, longitude: 77.12 });
  return page;
};

const openVisit = (page: Page) => call(page, 'navigate', 'VisitOngoing', { storeData: STORE });

const type = (page: Page, note: string, text: string) => onTop(page)(note).fill(text);
const read = (page: Page, note: string) => onTop(page)(note).inputValue();

const takePhoto = async (page: Page) => {
  await onTop(page)('addAttachment').click();
  await page.getByRole('button', { name: 'Take a photo' }).click();
  await onTop(page)('removeAttachment0').waitFor();
};

/** Lets another app use the camera for the next two attempts to open it. */
const holdCamera = (page: Page) =>
  page.evaluate(() => {
    const media = navigator.mediaDevices;
    const open = media.getUserMedia.bind(media);
    let left = 2;
    media.getUserMedia = async (camera) => {
      left -= 1;
      if (left >= 0) throw new DOMException('Busy', 'NotReadableError');
      return open(camera);
    };
  });

const submitTask = async (page: Page, title: string) => {
  await page.getByText('+ Create Task').filter({ visible: true }).last().click();
  await fillTask(page, title);
  await button(page, 'Submit').click();
};

const createTask = async (page: Page, title: string) => {
  await submitTask(page, title);
  await page.getByText(`Task: ${title}`).waitFor();
};

const createTicket = async (page: Page, title: string) => {
  await button(page, '+ Create Ticket').click();
  await mark(page, 'Software/Application');
  await button(page, 'Continue').click();
  await fillTicket(page, title);
  await button(page, 'Submit').click();
};

const saveAndLeave = async (page: Page) => {
  await button(page, 'Save Draft').dblclick();
  await page.getByTestId('floatingBtn').click({ trial: true });
};

const sent = (step: string) => server.bodies(`store/visit/${step}`);

test('notes, photos and tasks of a visit outlast a failing save, a killed app and a late answer', async () => {
  const page = await open();
  await openVisit(page);
  await type(page, 'brightSpots', 'Short');
  // The photo is uploaded once the phone is back online.
  await page.context().setOffline(true);
  await takePhoto(page);
  await page.context().setOffline(false);
  await createTask(page, 'Mend the freezer');
  await button(page, 'End Visit').click();
  await page.getByText('50 Characters Mandatory').waitFor();
  await type(page, 'brightSpots', WELL);
  await server.rule({ url: 'store/visit/update', status: 500, body: { error: 'Try later' } });
  await button(page, 'Save Draft').click();
  await page.getByText('Try later').waitFor();
  assert.equal(await read(page, 'brightSpots'), WELL);
  await type(page, 'privateNotes', 'Ask about the rota');
  await server.rule({ url: 'storeVisitTask', lose: 'hang' });
  await submitTask(page, 'Call the plumber');
  while ((await server.bodies('storeVisitTask')).length < 2) await page.waitForTimeout(50);

  const again = await killAndStart(page);
  await again.getByTestId('homeBottomBar').waitFor();
  await openVisit(again);
  await again.getByText('Task: Call the plumber').waitFor();
  assert.equal(await read(again, 'brightSpots'), WELL);
  // The home's answer is older than the last words.
  await type(again, 'setbacksAndChallenges', BADLY);
  const { startVisitData } = (await call(again, 'getState')).storeBeatState;
  const late = { ...startVisitData, brightSpots: 'Old', growthIdeas: 'Saved', startTime: null };
  await call(again, 'dispatch', {
    type: 'ON_GOING_STATUS_SUCCESS',
    payload: { onGoingVisitStatus: true, storeVisitResponse: late },
  });
  assert.equal(await read(again, 'growthIdeas'), 'Saved');
  assert.equal(await read(again, 'brightSpots'), WELL);

  await saveAndLeave(again);
  await openVisit(again);
  assert.equal(await read(again, 'setbacksAndChallenges'), BADLY);
  await again.getByText('Task: Mend the freezer').waitFor();
  await server.rule({ url: 'storeVisitTask', delay: 2000 });
  await submitTask(again, 'Order gloves');
  await openVisit(again);
  await openEndOfVisit(again);
  await onTop(again)('visitAction').click();
  await again.getByText('Visit Complete!').waitFor();

  assert.equal((await sent('start')).length, 1);
  assert.equal((await sent('update')).length, 2);
  const [visit] = await sent('end');
  assert.deepEqual(
    [visit.storeId, visit.brightSpots, visit.setbacksAndChallenges, visit.privateNotes],
    [STORE.storeId, WELL, BADLY, 'Ask about the rota'],
  );
  assert.deepEqual(
    visit.associatedTasks.map(({ title }: { title: string }) => title),
    ['Mend the freezer', 'Call the plumber', 'Order gloves'],
  );
  assert.equal(visit.attachments[0].fileType, 'JPG');
  assert.deepEqual([...errorsOf(page), ...errorsOf(again)], []);
});

test('a visit that could not be started keeps its notes and starts with the next save', async () => {
  const page = await open();
  await server.rule({ url: 'store/visit/start', status: 500, body: { error: 'No way' }, times: 3 });
  await openVisit(page);
  await page.getByText('No way').waitFor();
  await type(page, 'brightSpots', WELL);
  await holdCamera(page);
  await takePhoto(page);
  await button(page, 'Save Draft').click();
  while ((await sent('start')).length < 2) await page.waitForTimeout(50);
  await button(page, 'Save Draft').click({ trial: true });
  assert.equal(await read(page, 'brightSpots'), WELL);
  await onTop(page)('hocCloseButtonTestId').click();
  await page.getByTestId('floatingBtn').click({ trial: true });
  // The server has refused it, so nothing goes on here.
  await button(page, 'Start Visit').waitFor();

  await server.rule({ url: 'store/visit/start', status: 500 });
  await openVisit(page);
  await page.getByText('We don’t know yet whether this has arrived').waitFor();
  await page.context().setOffline(true);
  await page.waitForTimeout(SAVING_MS);
  await onTop(page)('hocCloseButtonTestId').click();
  await page.getByText('Your notes are kept on this phone').waitFor();
  await page.context().setOffline(false);
  await page.waitForTimeout(SAVING_MS);
  await openVisit(page);
  await onTop(page)('brightSpots').waitFor();
  assert.equal(await read(page, 'brightSpots'), WELL);
  await onTop(page)('removeAttachment0').waitFor();
  await page.getByTestId('uploading').waitFor({ state: 'detached' });
  await saveAndLeave(page);
  const [visit] = await sent('update');
  assert.ok(visit.visitId);
  assert.deepEqual([visit.brightSpots, visit.attachments.length], [WELL, 1]);
});

test('a visit keeps what was noted while its start got no answer, and what it links to while others use the phone', async () => {
  const page = await open();
  const loseAnswer = async (route: Route) => {
    await route.fetch();
    await route.abort();
  };
  await page.route('**/store/visit/start', loseAnswer, { times: 1 });
  await server.rule({ url: 'visit/ongoing/status', status: 500 });
  await openVisit(page);
  await type(page, 'brightSpots', WELL);
  await takePhoto(page);
  await page.getByTestId('uploading').waitFor({ state: 'detached' });
  await createTask(page, 'Mend the freezer');
  await call(page, 'navigate', 'Home2');

  const change = async (employee: string) => {
    await call(page, 'dispatch', { type: 'LOGOUT_ACTION' });
    await signIn(page, employee);
    await page.getByTestId('homeBottomBar').waitFor();
  };
  await change('10022');
  await button(page, 'Start Visit').waitFor();
  assert.deepEqual((await call(page, 'getState')).storeBeatState.storeVisitTaskData, []);
  await change('10020');
  await button(page, 'Resume').click();
  await page.getByText('Task: Mend the freezer').waitFor();
  await saveAndLeave(page);
  assert.equal((await sent('start')).length, 1);
  const [visit] = await sent('update');
  assert.deepEqual(
    [visit.brightSpots, visit.attachments.length, visit.associatedTasks.length],
    [WELL, 1, 1],
  );
  assert.deepEqual(errorsOf(page), []);
});

test("yesterday's draft goes on as it was saved, also when nobody can tell whether it is open", async () => {
  const page = await open('10021');
  await button(page, 'Resume').click();
  await onTop(page)('brightSpots').waitFor();
  assert.equal(await read(page, 'brightSpots'), 'Queue was short at four.');
  await page.getByText('4:00 PM').waitFor();
  await type(page, 'growthIdeas', 'Pack the sauces early');

  await server.rule({ url: 'visit/ongoing/status', status: 500, times: 0 });
  await server.rule({ url: 'store/visit/update', status: 500, body: { error: 'Try later' } });
  await button(page, 'Save Draft').click();
  await page.getByText('Try later').waitFor();
  await page.waitForTimeout(SAVING_MS);
  assert.equal(await read(page, 'brightSpots'), 'Queue was short at four.');
  await saveAndLeave(page);
  await page.waitForTimeout(SAVING_MS);
  await page.getByTestId('floatingBtn').click();
  await page.getByText('Start StoreVisit').click();
  assert.equal(await read(page, 'growthIdeas'), 'Pack the sauces early');

  assert.deepEqual(await sent('start'), []);
  // People leave while it is being saved, and come back.
  await server.rule({ url: 'store/visit/update', delay: 4000 });
  await button(page, 'Save Draft').click();
  await onTop(page)('hocCloseButtonTestId').click();
  await openVisit(page);
  await type(page, 'growthIdeas', 'Pack the sauces the evening before');
  await page.waitForTimeout(4500);
  assert.equal(await read(page, 'growthIdeas'), 'Pack the sauces the evening before');

  const [first, second] = await sent('update');
  assert.deepEqual(second, first);
  assert.equal(second.growthIdeas, 'Pack the sauces early');
  const yesterday = new Date(Date.now() + (5.5 - 24) * 3_600_000).toISOString().slice(0, 10);
  assert.equal(second.startTime, `${yesterday}T16:00:00Z`);
});

test('a visit is locked while it is being ended, and can be edited again after a refusal', async () => {
  const page = await open();
  await openVisit(page);
  await noteVisit(page);
  const url = 'store/visit/end';
  await server.rule({ url, delay: 6000, status: 500, body: { error: 'Try later' } });
  await openEndOfVisit(page);
  await onTop(page)('visitAction').dblclick();
  while (!(await sent('end')).length) await page.waitForTimeout(50);
  await onTop(page)('hocCloseButtonTestId').click();
  await button(page, 'Resume').click();
  assert.equal(await read(page, 'brightSpots'), WELL);
  assert.equal(await onTop(page)('brightSpots').isEditable(), false);
  assert.equal(await page.getByText('Save Draft').count(), 0);
  await page.getByText('Try later').waitFor();
  await type(page, 'growthIdeas', 'Pack the sauces early');
  await openEndOfVisit(page);
  await onTop(page)('visitAction').click();
  await page.getByText('Visit Complete!').waitFor();
  const [first, second, ...more] = await sent('end');
  assert.deepEqual([first.growthIdeas, second.growthIdeas], ['', 'Pack the sauces early']);
  assert.equal(more.length, 0);
  assert.deepEqual(errorsOf(page), []);
});

test('a visit whose end was sent before a restart is over', async () => {
  const page = await open();
  await openVisit(page);
  await noteVisit(page);
  await openEndOfVisit(page);
  await server.rule({ url: 'store/visit/end', lose: 'hang' });
  await onTop(page)('visitAction').click();
  while (!(await sent('end')).length) await page.waitForTimeout(50);
  const again = await killAndStart(page);
  await button(again, 'Start Visit').click();
  await onTop(again)('enableLocation').waitFor();
  assert.equal((await sent('end')).length, 1);
});

test('notes can be typed while the outcome of the start is unknown', async () => {
  const page = await open();
  await server.rule({ url: 'store/visit/start', lose: 'cut' });
  const status = '**/visit/ongoing/status/**';
  await page.context().route(status, (route) => route.abort());
  await openVisit(page);
  await page.getByText('We don’t know yet whether this has arrived').waitFor();
  await type(page, 'brightSpots', WELL);
  await page.waitForTimeout(SAVING_MS);

  const again = await killAndStart(page);
  await again.getByTestId('floatingBtn').click();
  await again.getByText('Start StoreVisit').click();
  assert.equal(await read(again, 'brightSpots'), WELL);
  await again.context().unroute(status);
  await saveAndLeave(again);
  assert.equal((await sent('start')).length, 1);
  const [visit] = await sent('update');
  assert.deepEqual([visit.storeId, visit.brightSpots], [STORE.storeId, WELL]);
});

test('a visit whose start got lost can be resumed the next morning, also if others have used the phone', async () => {
  const page = await open();
  const place = { latitude: '28.64', longitude: '77.12' };
  await call(page, 'dispatch', { type: 'SET_USER_COORDINATES', payload: place });
  await page.context().route('**/store/visit/start', (route) => route.abort(), { times: 1 });
  await openVisit(page);
  await page.getByText('We don’t know yet whether this has arrived').waitFor();
  await type(page, 'brightSpots', WELL);
  const begunBy = Date.now();
  await page.waitForTimeout(SAVING_MS);
  for (const employee of ['10022', '10020']) {
    await call(page, 'dispatch', { type: 'LOGOUT_ACTION' });
    await signIn(page, employee);
    await button(page, employee === '10020' ? 'Resume' : 'Start Visit').waitFor();
  }

  const NIGHT = 14 * 60;
  await server.skip(NIGHT);
  await page.context().clock.setFixedTime(Date.now() + NIGHT * 60_000);
  const again = await killAndStart(page);
  await again.getByText(`${STORE.storeId}: ${STORE.address}`).waitFor();
  await button(again, 'Resume').click();
  assert.equal(await read(again, 'brightSpots'), WELL);
  await saveAndLeave(again);
  const [start, ...more] = await sent('start');
  const storesAhead = 330 * 60_000;
  assert.ok(Date.parse(start.startTime) - storesAhead <= begunBy);
  assert.deepEqual({ latitude: start.latitude, longitude: start.longitude }, place);
  assert.equal(more.length, 0);
  assert.deepEqual([...errorsOf(page), ...errorsOf(again)], []);
});

test('a ticket raised during a visit stays linked once; sales show the visited store until people are home', async () => {
  const page = await open();
  await openVisit(page);
  await createTicket(page, 'Printer at the counter');
  const row = page.getByText('Ticket: Printer at the counter');
  await row.waitFor();

  await button(page, 'Save Draft').click();
  await button(page, 'Resume').click();
  await row.waitFor();
  assert.equal(await row.count(), 1);
  // The help desk may have a different store selected.
  const payload = { storeId: 'KRV66300' };
  await call(page, 'dispatch', { type: 'SET_STORE_FOR_HELP_DESK', payload });
  await button(page, 'View').click();
  await page.getByText('It prints blank pages only').waitFor();
  assert.equal(await onTop(page)('rightTitle').innerText(), STORE.storeId);
  await onTop(page)('hocCloseButtonTestId').click();

  await openVisit(page);
  await type(page, 'brightSpots', WELL);
  await button(page, 'Checklist Compliance').click();
  await onTop(page)('tabReports').click();
  await onTop(page)('goToHome').click();
  await onTop(page)('goToHome').waitFor({ state: 'detached' });
  assert.equal(await read(page, 'brightSpots'), WELL);
  await button(page, 'Week-On-Week Performance').click();
  await page.getByText(STORE.storeId).filter({ visible: true }).last().waitFor();
  const mark = async () => (await call(page, 'getState')).storeBeatState.setBeatScreen;
  assert.equal(await mark(), 'Store Beat');
  await call(page, 'navigate', 'Home2');
  await page.getByTestId('homeBottomBar').click({ trial: true });
  assert.equal(await mark(), null);
  assert.deepEqual(errorsOf(page), []);
});

test('a ticket whose answer is late is not linked to the next visit', async () => {
  const page = await open();
  await openVisit(page);
  await server.rule({ url: '/ticket', delay: 6000 });
  await createTicket(page, 'Printer at the counter');
  await call(page, 'navigate', 'VisitOngoing', { storeData: STORE });
  await button(page, 'Abandon').click();
  await button(page, 'Yes, Abandon').click();
  await button(page, 'Start Visit').waitFor();
  await call(page, 'navigate', 'VisitOngoing', { storeData: { storeId: 'KRV64030' } });
  await page.getByText('Ticket created successfully').waitFor();
  await button(page, '+ Create Ticket').waitFor();
  assert.equal(await page.getByText('Ticket: Printer at the counter').count(), 0);
  assert.deepEqual(errorsOf(page), []);
});

test("two phones in one visit keep each other's notes, even after one has ended it", async () => {
  const page = await open();
  await openVisit(page);
  await noteVisit(page);
  await saveAndLeave(page);
  await button(page, 'Resume').click();
  await onTop(page)('brightSpots').waitFor();
  const other = await open();
  await button(other, 'Resume').click();
  await onTop(other)('brightSpots').waitFor();
  assert.equal(await read(other, 'brightSpots'), WELL);

  // Both have the visit open while the other one saves.
  await createTask(other, 'Mend the freezer');
  for (const [phone, note] of [
    [other, 'growthIdeas'],
    [page, 'privateNotes'],
  ] as const) {
    await type(phone, note, 'Ask about the rota');
    await takePhoto(phone);
    await phone.getByTestId('uploading').waitFor({ state: 'detached' });
    await saveAndLeave(phone);
  }
  const visit = (await sent('update')).at(-1);
  const [removed] = visit.attachments;
  assert.deepEqual([visit.growthIdeas, visit.privateNotes], Array(2).fill('Ask about the rota'));
  assert.deepEqual([visit.attachments.length, visit.associatedTasks.length], [2, 1]);

  await button(other, 'Resume').click();
  await onTop(other)('removeAttachment1').waitFor();
  // One removes a photo while the other one adds another.
  await takePhoto(other);
  await onTop(other)('removeAttachment2').waitFor();
  await other.getByTestId('uploading').waitFor({ state: 'detached' });
  await button(page, 'Resume').click();
  await onTop(page)('removeAttachment0').click();
  await saveAndLeave(page);
  const saveIdea = async (idea: string, privateNotes = '') => {
    await button(page, 'Resume').click();
    await type(page, 'growthIdeas', idea);
    if (privateNotes) await type(page, 'privateNotes', privateNotes);
    await saveAndLeave(page);
  };
  await type(other, 'privateNotes', 'Bring the keys');
  await saveIdea('Pack the sauces', 'Bring gloves');
  await leaveAndReturn(other);
  while ((await read(other, 'growthIdeas')) !== 'Pack the sauces') await other.waitForTimeout(50);
  // What both have changed stays as it stands on the screen, with a remark.
  await other.getByText('Written on another phone since: Bring gloves').waitFor();
  await saveIdea('Pack the sauces early');
  await button(page, 'Resume').click();
  await onTop(page)('brightSpots').waitFor();
  await button(other, 'End Visit').click();
  await onTop(other)('visitAction').click();
  await other.getByText('Visit Complete!').waitFor();
  const [ended] = await sent('end');
  assert.deepEqual(
    [ended.growthIdeas, ended.privateNotes],
    ['Pack the sauces early', 'Bring the keys'],
  );
  assert.equal(ended.attachments.length, 2);
  assert.ok(!ended.attachments.some(({ url }: { url: string }) => url === removed.url));
  await type(page, 'growthIdeas', 'Late idea');
  await button(page, 'Save Draft').click();
  await page.getByText('has ended').waitFor();
  await page.waitForTimeout(SAVING_MS);
  await openEndOfVisit(page);
  await onTop(page)('visitAction').click();
  await page.getByText('has ended').waitFor();
  await onTop(page)('goback').click();
  assert.equal(await read(page, 'growthIdeas'), 'Late idea');
  await button(page, 'Abandon').click();
  await button(page, 'Yes, Abandon').click();
  await page.getByTestId('brightSpots').waitFor({ state: 'detached' });
  await button(page, 'Start Visit').waitFor();
  assert.equal((await sent('start')).length, 1);
});

import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { call, killAndStart, openHome, type Received, server, signIn, useBrowser } from './browser';

useBrowser();

const STORE = 'KRV66120';
/** Has two photos, which the phone stores as files. */
const CHECKLIST = 'Food Safety & Hygiene';
const FORM = '10010 some form';

/** Fills in a checklist and returns the action that Submit dispatches. */
const fill = async (page: Page, answer: string) => {
  await call(page, 'dispatch', {
    type: 'FETCH_CHECK_LIST_DETAIL_ACTION',
    requestParams: {
      method: 'GET',
      url: `/v1/checklists/master?checklistName=${encodeURIComponent(CHECKLIST)}&storeId=${STORE}`,
    },
  });
  await page.waitForFunction(
    // biome-ignore lint/suspicious/noExplicitAny: the page's own handles
    () => (globalThis as any).tavir.getState().ChecklistState.checklistDetail,
  );
  await call(page, 'dispatch', {
    type: 'SET_DRAFT_FIELD',
    id: FORM,
    field: 'Team/S3Q2',
    value: { inputValue: answer },
    now: Date.now(),
  });
  const { checklistDetail } = (await call(page, 'getState')).ChecklistState;
  const { sections } = checklistDetail.ChecklistDetails;
  sections[2].data[1].inputValue = answer;
  const items = sections.map(({ sectionName, data }: { sectionName: string; data: object[] }) => ({
    sectionName,
    items: data,
  }));
  const checklistBody = {
    ...checklistDetail,
    Header: { ...checklistDetail.Header, CurrentStatus: 'Completed' },
    ExecuterDatails: { EmpID: '10010' },
    ChecklistDetails: { ContentType: 'section-based', sections: items },
  };
  const data = { role: 'GDM', storeId: STORE, date: '01-02-2026', checklistBody };
  return { type: 'UPDATE_CHECK_LIST_ACTION', data, form: FORM, owner: '10010' };
};

const isSave = ({ url }: Received) => url.endsWith('/checklists/save');

const saves = async () => (await server.requests()).filter(isSave);

/** Waits until nothing is left to send or to fill. */
const settle = async (page: Page) => {
  await page.getByTestId('homeBottomBar').waitFor();
  await page.waitForFunction(() => {
    // biome-ignore lint/suspicious/noExplicitAny: the page's own handles
    const { ChecklistState, draftState } = (globalThis as any).tavir.getState();
    const left = [ChecklistState.offlineSyncRequestQueue, draftState.typed];
    return left.every((entries) => Object.keys(entries).length === 0);
  });
};

const checkOne = async (answer: string) => {
  const sent = await saves();
  assert.equal(sent.length, 1);
  const [storage, , team] = sent[0].body.checklistBody.ChecklistDetails.sections;
  assert.equal(team.items[1].inputValue, answer);
  const photos: string[] = storage.items[1].imagesUploaded;
  assert.deepEqual(
    photos.map((photo) => photo.startsWith('data:image/png;base64,iVBOR')),
    [true, true],
  );
};

const loseSignal = async (page: Page) => {
  await page.context().setOffline(true);
  await page.waitForFunction(
    // biome-ignore lint/suspicious/noExplicitAny: the page's own handles
    () => !(globalThis as any).tavir.getState().connectivityReducer.isConnected,
  );
};

test('what was submitted without a signal is sent once the killed app is back', async () => {
  let page = await openHome('10010');
  const submission = await fill(page, 'Meera');
  await loseSignal(page);
  // The app is killed at the moment when it reports success.
  await page.evaluate(
    (action) =>
      new Promise((onDone) => {
        // biome-ignore lint/suspicious/noExplicitAny: the page's own handles
        (globalThis as any).tavir.dispatch(Object.assign(action, { onDone }));
      }),
    submission,
  );
  page = await killAndStart(page);
  await settle(page);
  await checkOne('Meera');

  page = await killAndStart(page);
  await page.getByTestId('homeBottomBar').waitFor();
  await page.waitForFunction(
    async () => (await (await caches.open('kept files')).keys()).length === 0,
  );
});

test('a full storage is reported, and answers count as saved only once they are stored', async () => {
  let page = await openHome('10010');
  const submission = await fill(page, 'Usha');
  await loseSignal(page);
  const submit = () =>
    page.evaluate(
      (action) =>
        new Promise((onDone, onRefused) => {
          // biome-ignore lint/suspicious/noExplicitAny: the page's own handles
          (globalThis as any).tavir.dispatch(Object.assign(action, { onDone, onRefused }));
        }).then(
          () => 'safe',
          (error) => String(error.error_description),
        ),
      submission,
    );
  await page.evaluate(() => {
    const { put } = IDBObjectStore.prototype;
    Object.assign(IDBObjectStore.prototype, { put: null, original: put });
  });
  assert.match(await submit(), /could not save your answers/);
  await page.evaluate(() => {
    const { original } = IDBObjectStore.prototype as unknown as Record<string, unknown>;
    Object.assign(IDBObjectStore.prototype, { put: original });
  });
  assert.equal(await submit(), 'safe');
  page = await killAndStart(page);
  await settle(page);
  await checkOne('Usha');
});

test('an app that is killed while it sends neither loses the checklist nor sends it twice', async () => {
  for (const isReceived of [false, true]) {
    await server.reset();
    let page = await openHome('10010');
    const submission = await fill(page, 'Farhan');
    let count = 0;
    const heard = new Promise<void>((resolve) => {
      page.route('**/checklists/save', async (route) => {
        count++;
        if (isReceived) await route.fetch();
        resolve();
      });
    });
    await call(page, 'dispatch', submission);
    await heard;
    page = await killAndStart(page);
    await settle(page);
    assert.equal(count, 1);
    await checkOne('Farhan');
  }
});

test('on a shared phone a submission waits for whoever has filled it', async () => {
  const page = await openHome('10010');
  const submission = await fill(page, 'Lata');
  await server.rule({ url: '/checklists/save', status: 503, body: null, times: 1 });
  await loseSignal(page);
  await call(page, 'dispatch', submission);
  await page.waitForTimeout(500);
  await call(page, 'dispatch', { type: 'LOGOUT_ACTION' });
  await page.getByTestId('loginSubmitID').waitFor();
  await page.context().setOffline(false);

  await signIn(page, '10015');
  await page.getByTestId('homeBottomBar').waitFor();
  await page.waitForTimeout(500);
  assert.equal((await saves()).length, 0);
  await call(page, 'dispatch', { type: 'LOGOUT_ACTION' });
  await signIn(page, '10010');
  await page.getByTestId('homeBottomBar').waitFor();
  for (let tries = 0; tries < 50 && (await saves()).length === 0; tries++) {
    await page.waitForTimeout(100);
  }
  await page.waitForTimeout(500);
  // The first attempt is refused. The checklist stays in the queue and is sent on the next return
  // to the app.
  assert.equal((await saves()).length, 1);
  await call(page, 'dispatch', { type: 'BACKGROUND_SYNC_ITEMS' });
  await settle(page);
  assert.equal((await saves()).length, 2);
});

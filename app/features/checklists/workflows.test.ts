/*
 * Runs the checklist workflow from form to server with a real store and its sagas, while the API
 * client, the secure storage and the kept photos are replaced by versions in memory. Tests fill a
 * draft, submit it through `submit`, and steer the simulated server through the shared `server`
 * object. They then read what arrived in `server.saves` and what is still waiting in `queue()`.
 * The store, the storage and `server` are shared state, so `beforeEach` empties them and signs in
 * employee 10010. `connect`, `signIn` and `start` stand for events on the phone, and each waits a
 * moment so that the sagas can react.
 */
import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import { type AppAction, getStore, provideStore } from '@/core/store';
import { noteSeen } from '@/core/utils/merge';
import { signUpSlice } from '@/features/signIn/state';
import { apiClient } from '@/network/apiClient';
import { getItemsUnder, setItems } from '@/platform/secureStore';
import { setNetworkStatus } from '@/state/connectivity';
import { openDraft } from '@/state/drafts';
import { homeSlice } from '@/state/employee';
import { configureStore } from '@/state/store';
import { checklists } from '.';
import { createPartialSubmission, createSubmission, fillIn, getAnswers, textOf } from './document';
import { keepAnswerFile } from './photos';
import type { ChecklistDocument, Submission } from './records';
import {
  backgroundSyncItems,
  fetchChecklistDetailAction,
  updateChecklistAction,
  updatePartialCheckListData,
} from './state';
import { dropUnsent, openUnsent, sendUnsent } from './unsent';

jest.mock('@/platform/secureStore', () => jest.requireActual('@/platform/secureStore.memory'));
jest.mock('@/network/apiClient', () => ({ apiClient: jest.fn() }));
// The map is created inside the factory because jest hoists mocks above the imports, where the
// constants below don't exist yet. It outlives `start`, so a photo can still be read after a
// simulated kill.
jest.mock('@/platform/keptFiles', () => {
  const files = new Map<string, string>();
  return {
    isKept: jest.requireActual('@/platform/keptAddress').isKept,
    keepFile: async (name: string, { base64 }: { base64: string }) => {
      files.set(`file://kept/${name}`, base64);
      return `file://kept/${name}`;
    },
    readKept: async (address: string) => {
      const base64 = files.get(address);
      // An unknown address gives undefined, as a missing file would.
      return base64 && { base64, type: 'image/png' };
    },
    tidyKept: async (_: string, isNeeded: (address: string) => boolean) => {
      // Deleting the current key while iterating over a Map is allowed and skips no other key.
      for (const address of files.keys()) if (!isNeeded(address)) files.delete(address);
    },
  };
});

// The tests wait for real timers. A busy machine may be too slow for them once.
jest.retryTimes(2);

/**
 * Both sections use this question with the same id, so an answer is only identified together with
 * its section: "Kitchen/1" and "Counter/1".
 */
const question = { id: 1, identifier: 'textbox', inputValue: '' };
const photos = { id: 2, identifier: 'image-capture', imagesUploaded: [] };
/**
 * The blank form has its questions under `data`, while submissions have them under `items`.
 * Expectations about the open form and about `server.saves` therefore read different fields.
 */
const blank: ChecklistDocument = {
  Header: { ChecklistName: 'Opening', StartDate: '01-02-2026 09:00 AM' },
  ChecklistDetails: {
    items: null,
    sections: [
      { sectionName: 'Kitchen', data: [question, photos] },
      { sectionName: 'Counter', data: [question] },
    ],
  },
};

// A simulated server

type Behaviour = (body: Submission) => unknown;
const accept: Behaviour = () => ({ success: true, description: 'Thanks' });
/**
 * An error code with a description is a decision of the server, so the entry gets a refusal and
 * waits for people. `fail` below is only trouble on the way, after which the entry is tried again.
 */
const refuse: Behaviour = () => Promise.reject({ error_code: 9, error_description: 'Not now' });
const fail: Behaviour = () => Promise.reject({ status: 502 });
/**
 * Never settles: the request has been received, but the phone hears nothing.
 */
const hang: Behaviour = () => new Promise(() => {});

/** The received requests and the next answers. */
const server = {
  saves: [] as Submission[],
  partial: [] as Submission[],
  behave: accept,
  /** True if the server doesn't return the answers. */
  isSilent: false,
  /** What colleagues have answered: sections that were saved, or a submission. */
  copy: undefined as ChecklistDocument | undefined,
  /** What it says instead when the phone looks for a record. */
  says: undefined as (() => unknown) | undefined,
  /** How long it takes to answer then, in milliseconds. */
  takes: 0,
};

// The default applies whenever a caller passes no limit. A look-up without a short limit of its
// own thus gets 60 seconds.
jest.mocked(apiClient).mockImplementation(async ({ url, data, limit = 60_000 }) => {
  const body = data as Submission;
  if (url.includes('/partialSave')) {
    // Noted before the answer is known, so sections that fail are listed too. Tests empty the list
    // before they check a retry.
    server.partial.push(body);
    return server.behave(body);
  }
  if (url.includes('/save')) {
    const answer = server.behave(body);
    // The body is recorded without waiting for the answer. With `fail` or `hang` it therefore
    // counts as arrived although its answer is lost; tests in which it must not have arrived
    // remove it again. Only `refuse` itself, compared by identity, keeps a body out.
    if (server.behave !== refuse) server.saves.push(body);
    return answer;
  }
  // No time really passes: a look-up that would take longer than its limit fails at once. With
  // `takes` at 16,000, a limit of 60,000 still succeeds.
  const isTooSlow = server.isSilent || server.takes > limit;
  if (/\/(filled|resume)/.test(url) && isTooSlow) throw { code: 'ETIMEDOUT' };
  if (/\/(filled|resume)/.test(url) && server.says) return server.says();
  if (url.includes('/filled')) {
    const own = server.saves.filter(({ storeId }) => url.includes(`storeId=${storeId}`));
    // A colleague's copy takes precedence over what this phone has saved. Otherwise only the last
    // submission of the store is known, and an empty text means that there is none.
    return server.copy ?? own.at(-1)?.checklistBody ?? '';
  }
  if (url.includes('/resume')) return server.copy ?? blank;
  if (url.includes('/master')) return blank;
  return {};
});

// The phone

const settle = (time = 80) => new Promise((resolve) => setTimeout(resolve, time));
/**
 * Asks for the store on each call, because `start` replaces it and an old reference would show the
 * queue from before the restart.
 */
const queue = () => Object.values(getStore().getState().ChecklistState.offlineSyncRequestQueue);
const dispatch = (action: AppAction) => getStore().dispatch(action);

const login = (userId: string) => ({
  type: 'LOGIN_USER_SUCCESS',
  payload: { access_token: 'token' },
  userId,
});

const signIn = async (userId: string) => {
  dispatch(login(userId));
  dispatch(backgroundSyncItems());
  await settle();
};

/**
 * Going offline also ends the wait of a submission that is under way, and its form is told that it
 * is queued.
 */
const connect = async (isConnected: boolean) => {
  dispatch(setNetworkStatus(isConnected));
  if (isConnected) dispatch(backgroundSyncItems());
  await settle();
};

let clock: jest.SpyInstance | undefined;

/** After a lost answer the server may still work for a minute. */
const waitForServer = async () => {
  // The real function is kept first; otherwise the replacement would call itself without end.
  const { now } = Date;
  // A lost answer blocks a new try while less than 60,000 ms have passed. Moved by exactly 60,000
  // the difference is no longer below the limit, so the next run may send. The clock stays ahead
  // until `beforeEach` restores it.
  clock = jest.spyOn(Date, 'now').mockImplementation(() => now() + 60_000);
  await connect(true);
};

const replaceItems = async (items: Map<string, string | null>) => {
  // Existing keys are first set to null and then overwritten by the given items, so the order of
  // the two spreads matters. With "root:a" and "root:b" stored and only "root:a" given, "root:b"
  // ends as null.
  const left = [...(await getItemsUnder('root:')).keys()].map((key) => [key, null]);
  await setItems({ ...Object.fromEntries(left), ...Object.fromEntries(items) });
};

/** Simulates a restart after a kill: only saved data is left. */
const start = async (isOnline = true) => {
  // The snapshot comes before the pause. Whatever the old store still writes during those 350 ms
  // is undone by `replaceItems`, as if the app had been killed at this moment. Data that must
  // survive has to be saved before `start` is called.
  const saved = new Map(await getItemsUnder('root:'));
  await settle(350);
  await replaceItems(saved);
  const { store, restored } = configureStore([{ slices: [signUpSlice, homeSlice] }, checklists]);
  provideStore(() => store);
  // The employee's id comes from the restored state, so it can't be read earlier.
  await restored;
  // The login is stored separately.
  const userId = store.getState().signUpState.loggedInEmpId;
  if (userId) dispatch(login(userId));
  await settle();
  await connect(isOnline);
};

const form = (storeId = 'A') => openDraft(`opening ${storeId}`, getAnswers(blank));
const KITCHEN = 'Kitchen/1';
const clean = () => ({ ...question, inputValue: 'clean' });

const fill = (inputValue: string, storeId?: string) =>
  form(storeId).set(KITCHEN, { ...question, inputValue });
const answerIn = (storeId?: string) => form(storeId).get(KITCHEN).inputValue;

/**
 * The blank answers are noted as what the form has last seen. Measured against them, "tidy" in
 * Counter/1 is a colleague's change and "clean" in Kitchen/1 is the person's own.
 */
const seen = noteSeen(
  {},
  Object.fromEntries(
    Object.entries(getAnswers(blank)).map(([key, answer]) => [key, textOf(answer)]),
  ),
);

/** Submits a checklist and returns what the form is told. */
const submit = async (storeId = 'A', isRepeated = false, at?: number) => {
  const told = { onDone: jest.fn(), onRefused: jest.fn(), onEnd: jest.fn() };
  const { id, read } = form(storeId);
  const submission = createSubmission(fillIn(blank, read()), { storeId });
  // `at` is left out rather than passed as undefined: `createEntry` spreads the marks over the
  // time it has chosen, and an undefined value would erase it.
  const marks = { seen, isRepeated, ...(at && { at }) };
  // The callbacks travel on the action itself, where the saga calls them once it knows what
  // becomes of the submission.
  dispatch({ ...updateChecklistAction(submission, id, marks), ...told });
  await settle();
  return told;
};

const savedAnswers = () =>
  server.saves.map(
    ({ storeId, checklistBody }) =>
      `${storeId} ${checklistBody.ChecklistDetails.sections?.[0].items?.[0].inputValue}`,
  );

beforeEach(async () => {
  clock?.mockRestore();
  // The properties are reset in place, because the mocked client holds on to this one object.
  Object.assign(server, {
    saves: [],
    partial: [],
    behave: accept,
    copy: undefined,
    says: undefined,
    isSilent: false,
    takes: 0,
  });
  // Must come before `start`, which would otherwise restore the queue and the login of the
  // previous test.
  await replaceItems(new Map());
  await start();
  await signIn('10010');
});

test('a submission without a connection survives a kill, and is sent with its photos', async () => {
  await connect(false);
  fill('clean');
  const address = await keepAnswerFile({ base64: 'AAAA' });
  form().set('Kitchen/2', { ...photos, imagesUploaded: [address] });
  const { onDone } = await submit();
  expect(onDone).toHaveBeenCalledWith({ isQueued: true });
  // The app is killed right after the success message.
  await start(false);
  // The form is empty because the answers have moved into the queue, and nothing has been sent
  // yet.
  expect([answerIn(), server.saves]).toEqual(['', []]);
  await connect(true);
  expect(savedAnswers()).toEqual(['A clean']);
  const [kitchen] = server.saves[0].checklistBody.ChecklistDetails.sections ?? [];
  // The queue holds only the photo's address; its content is read and inserted when the checklist
  // is sent.
  expect(kitchen.items?.[1].imagesUploaded).toEqual(['data:image/png;base64,AAAA']);
  expect(server.saves[0].checklistBody.Header.CurrentStatus).toBe('Completed');
});

const TIDY = { 'Counter/1': { ...question, inputValue: 'tidy' } };
const DIRTY = { [KITCHEN]: { ...question, inputValue: 'dirty' } };

// The last column lists the first answer of each section as sent, or undefined if nothing is sent.
// For "dirty" both sides have changed Kitchen/1: the entry is no longer fresh and the copy is only
// partial, so the colleague's answer stays.
test.each([
  ['nobody has answered', 'Partial', {}, ['clean', '']],
  ['a colleague has saved other answers', 'Partial', TIDY, ['clean', 'tidy']],
  ['a colleague has saved another answer to the same question', 'Partial', DIRTY, ['dirty', '']],
  ['a colleague has submitted it', 'Completed', TIDY, undefined],
  ['a colleague has submitted the same', 'Completed', { [KITCHEN]: clean() }, undefined],
])('a checklist that waits for a connection: %s', async (name, status, theirs, expected) => {
  await connect(false);
  fill('clean');
  await submit();
  const Header = { ...blank.Header, CurrentStatus: status };
  server.copy = { ...fillIn(blank, { ...getAnswers(blank), ...theirs }), Header };
  await connect(true);
  const [sent] = server.saves;
  const values = sent?.checklistBody.ChecklistDetails.sections?.map(
    ({ items }) => items?.[0].inputValue,
  );
  expect(values).toEqual(expected);
  // A completed record with other answers leaves the entry with a question for people. If it has
  // the same answers, the entry counts as delivered and leaves the queue without being sent.
  const isLeft = !expected && !name.includes('submitted the same');
  expect(queue().map(({ refusal }) => typeof refusal)).toEqual(isLeft ? ['string'] : []);
});

const complete = (answers: object) => {
  const Header = { ...blank.Header, CurrentStatus: 'Completed' };
  return { ...fillIn(blank, { ...getAnswers(blank), ...answers }), Header };
};

test('people send a checklist in place of the record that they were told of, not of a newer one', async () => {
  await connect(false);
  fill('clean');
  await submit();
  server.copy = complete(DIRTY);
  await connect(true);
  // The record changes after people were told of the first one, so their consent no longer matches
  // and the next try asks again.
  server.copy = complete({ ...DIRTY, ...TIDY });
  sendUnsent(queue()[0]);
  await settle();
  expect([server.saves, queue()[0].refusal]).toEqual([[], expect.stringContaining('colleague')]);
  sendUnsent(queue()[0]);
  await settle();
  // With the answers that only the colleague has given.
  const { sections } = server.saves[0].checklistBody.ChecklistDetails;
  // After consent the own "clean" wins over "dirty", while "tidy" is taken over because nobody
  // here has answered that question.
  expect(sections?.map(({ items }) => items?.[0].inputValue)).toEqual(['clean', 'tidy']);
  expect(queue()).toEqual([]);
});

test('if the server falls silent after people have decided, they can still send it without a look', async () => {
  await connect(false);
  fill('clean');
  await submit();
  server.copy = complete(DIRTY);
  await connect(true);
  server.isSilent = true;
  // This consent is for the record they have seen. The look-up times out, so nothing is sent; the
  // second tap then allows sending without a look-up.
  sendUnsent(queue()[0]);
  await settle();
  expect([savedAnswers(), queue().length]).toEqual([[], 1]);
  sendUnsent(queue()[0]);
  await settle();
  expect([savedAnswers(), queue().length]).toEqual([['A clean'], 0]);
});

// The last column tells whether the reply lets the checklist go. The first four are taken as there
// being no record in the way; the last two say nothing about the record, so the entry keeps
// waiting.
test.each([
  ['404', () => Promise.reject({ httpStatus: 404, error: 'No record found' }), true],
  ['an empty record', () => ({}), true],
  ['a refusal', () => Promise.reject({ error_code: 7 }), true],
  ['a 500 each time', () => Promise.reject({ httpStatus: 500 }), true],
  ['429', () => Promise.reject({ httpStatus: 429, error: 'Slow down' }), false],
  ["a gateway's page", () => Promise.reject({ status: 503 }), false],
])('a waiting checklist whose record is looked up: the server says %s', async (_, says, isSent) => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] });
  const pass = (time: number) => jest.advanceTimersByTimeAsync(time);
  try {
    dispatch(setNetworkStatus(false));
    fill('clean');
    // Not awaited: `submit` pauses on a timer that is now simulated and only moves on with `pass`.
    submit();
    await pass(1000);
    server.says = says;
    dispatch(setNetworkStatus(true));
    await pass(9000);
    expect([savedAnswers().length, queue().length]).toEqual(isSent ? [1, 0] : [0, 1]);
    // Even the entries that stay have no refusal, since trouble with the server is nothing that
    // people could decide.
    expect(queue().filter(({ refusal }) => refusal)).toEqual([]);
  } finally {
    // Without this the pauses in the next `beforeEach` would never end.
    jest.useRealTimers();
  }
});

test.each([false, true])(
  'on a slow network a submission goes by itself; repeated: %s',
  async (isRepeated) => {
    jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] });
    try {
      dispatch(setNetworkStatus(false));
      fill('clean');
      submit('A', isRepeated);
      await jest.advanceTimersByTimeAsync(1000);
      // Look-ups limited to less than 16 seconds fail. Once the server is known to be silent,
      // `getLimit` drops the short limit for further tries, and the usual 60 seconds are enough.
      server.takes = 16_000;
      dispatch(setNetworkStatus(true));
      await jest.advanceTimersByTimeAsync(9000);
      expect([savedAnswers(), queue()]).toEqual([['A clean'], []]);
    } finally {
      jest.useRealTimers();
    }
  },
);

test.each([
  ['until people stop waiting', () => jest.advanceTimersByTimeAsync(15_000)],
  [
    'over a sign-out',
    async () => {
      dispatch({ type: LOGOUT_ACTION_SUCCESS });
      dispatch(login('10010'));
      dispatch(backgroundSyncItems());
    },
  ],
])('what waits behind a slow upload %s replaces no record unasked', async (_, wait) => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] });
  try {
    let end = (_: object) => {};
    server.behave = () =>
      new Promise((resolve) => {
        end = resolve;
      });
    // Store B's upload occupies the run, so the entry for A can't start before `end` is called.
    fill('slow', 'B');
    submit('B');
    await jest.advanceTimersByTimeAsync(1000);
    fill('clean');
    submit();
    await jest.advanceTimersByTimeAsync(1000);
    // The colleague completes the record only after A was submitted, so nothing but a new look-up
    // can reveal it.
    server.copy = complete(DIRTY);
    await wait();
    server.behave = accept;
    end({ success: true });
    await jest.advanceTimersByTimeAsync(9000);
    expect(savedAnswers()).not.toContain('A clean');
    const left = queue().find(({ data }) => data.storeId === 'A');
    expect(left?.refusal).toMatch('colleague');
  } finally {
    jest.useRealTimers();
  }
});

test('at a sign-out the queue stops: the next employee sends nothing of the last one', async () => {
  server.behave = hang;
  fill('slow', 'B');
  submit('B');
  await settle();
  fill('clean');
  submit();
  await settle();
  server.behave = accept;
  dispatch({ type: LOGOUT_ACTION_SUCCESS });
  await signIn('10020');
  // "B slow" was received before the sign-out. The entry for A belongs to 10010 and stays
  // untouched while 10020 is signed in.
  expect(savedAnswers()).toEqual(['B slow']);
  await signIn('10010');
  // B is looked up, found complete and removed; only A is sent.
  expect(savedAnswers()).toEqual(['B slow', 'A clean']);
});

test.each([
  ['Discard', dropUnsent, []],
  ['See your answers', openUnsent, []],
  ['Send anyway', sendUnsent, ['A clean']],
])('"%s" counts although a look-up is still running', async (_, decide, expected) => {
  await connect(false);
  fill('clean');
  await submit('A', true);
  let tell = (_: object) => {};
  server.says = () =>
    new Promise((resolve) => {
      tell = resolve;
    });
  await connect(true);
  decide(queue()[0]);
  // Cleared before the old look-up answers, so that further look-ups reach the ordinary server.
  server.says = undefined;
  tell({});
  await settle();
  expect(savedAnswers()).toEqual(expected);
});

test('a look-up that hangs holds up no submission that people wait for', async () => {
  await connect(false);
  fill('clean', 'B');
  await submit('B');
  server.says = () => new Promise(() => {});
  await connect(true);
  // The last request so far is the look-up for store B, whose signal is checked at the end.
  const [look] = jest.mocked(apiClient).mock.lastCall ?? [];
  fill('clean');
  const { onDone } = await submit();
  expect([savedAnswers(), onDone.mock.calls.length]).toEqual([['A clean'], 1]);
  // Otherwise it would take up a place that the next screens need.
  expect(look?.signal?.aborted).toBe(true);
});

test('each check of a repeated checklist has an entry of its own', async () => {
  server.behave = refuse;
  for (const answer of ['one', 'two', 'three']) {
    fill(answer);
    await submit('A', true);
  }
  server.behave = accept;
  const [one, two] = queue();
  dropUnsent(one);
  sendUnsent(two);
  await settle();
  // "one" was discarded and "two" sent, so the refused "three" is what remains.
  expect([savedAnswers(), queue().length]).toEqual([['A two'], 1]);
});

test.each([
  ['had not arrived', false],
  ['had arrived', true],
])(
  'an app that is killed while it sends ends with one submission: it %s',
  async (_, hasArrived) => {
    fill('clean');
    server.behave = hang;
    await submit();
    // The hanging request was recorded on receipt; emptying the list turns it into one that was
    // lost on the way.
    if (!hasArrived) server.saves = [];
    server.behave = accept;
    await start();
    await settle();
    expect(savedAnswers()).toEqual(['A clean']);
    expect(answerIn()).toBe('');
  },
);

// The last record is compared with the one before the try. From "dirty" to "clean" proves arrival,
// and still "dirty" proves that it's missing. If it was "clean" before, "clean" afterwards proves
// neither, so one entry is left for people.
test.each([
  ['other answers before', 'dirty', false, ['A dirty', 'A clean'], 0],
  ['other answers before, and it has arrived', 'dirty', true, ['A dirty', 'A clean'], 0],
  ['the same answers before', 'clean', false, ['A clean'], 1],
  ['the same answers before, and it has arrived', 'clean', true, ['A clean', 'A clean'], 1],
])(
  'a repeated checklist whose answer is lost is sent once: %s',
  async (_, first, arrives, expected, left) => {
    fill(first);
    await submit('A', true);
    fill('clean');
    server.behave = hang;
    await submit('A', true);
    if (!arrives) server.saves.pop();
    const received = savedAnswers();
    server.behave = accept;
    await start();
    // Straight after the restart nothing is sent again, because the server may still be working on
    // the first try.
    expect(savedAnswers()).toEqual(received);
    await waitForServer();
    expect(savedAnswers()).toEqual(expected);
    // Nobody can know whether it has arrived: people decide.
    expect(queue()).toHaveLength(left);
  },
);

test('a check is sent when it is known that the one before has arrived', async () => {
  await connect(false);
  for (const answer of ['one', 'two']) {
    fill(answer);
    await submit('A', true);
  }
  // The first answer is lost.
  server.behave = fail;
  await connect(true);
  server.behave = accept;
  // The last record is now "one" where there was none before. That proves its arrival, so "two"
  // can follow without the minute's wait.
  await connect(true);
  expect([savedAnswers(), queue()]).toEqual([['A one', 'A two'], []]);
});

test('a repeated checklist waits until an outage is over, and then counts although the last one was the same', async () => {
  fill('clean');
  await submit('A', true);
  // The look-up fails too, so the second checklist never gets as far as being sent. No earlier
  // record is noted for it, and the equal answers raise no doubt later.
  Object.assign(server, { behave: fail, isSilent: true });
  fill('clean');
  await submit('A', true);
  expect([savedAnswers(), queue().length]).toEqual([['A clean'], 1]);
  Object.assign(server, { behave: accept, isSilent: false });
  await connect(true);
  expect([savedAnswers(), queue()]).toEqual([['A clean', 'A clean'], []]);
});

test('a repeated checklist that was taken without a word counts once, even if people submit it again', async () => {
  fill('clean');
  server.behave = () => ({});
  await submit('A', true);
  server.behave = accept;
  fill('clean');
  // The same time marks it as a correction of the waiting entry. It takes over the record noted
  // before the first try, which shows that the checklist has arrived already.
  await submit('A', true, queue()[0].at);
  expect([savedAnswers(), queue()]).toEqual([['A clean'], []]);
});

test('a half-filled copy with the same answers is no proof that a repeated checklist has arrived', async () => {
  fill('clean');
  server.behave = () => Promise.reject({ httpStatus: 503 });
  await submit('A', true);
  const Header = { ...blank.Header, CurrentStatus: 'Partial' };
  server.copy = { ...fillIn(blank, { ...getAnswers(blank), [KITCHEN]: clean() }), Header };
  // The first try is treated as lost, so the only trace on the server is the partial copy.
  Object.assign(server, { behave: accept, saves: [] });
  await connect(true);
  expect([savedAnswers(), queue()]).toEqual([['A clean'], []]);
});

test('a checklist is not sent again until it is known whether it has arrived', async () => {
  fill('clean');
  server.behave = hang;
  await submit();
  server.behave = accept;
  server.isSilent = true;
  await start();
  // The one save is the hanging request from before the restart. While the look-up gets no answer,
  // the entry is neither sent nor removed.
  expect([savedAnswers(), queue().length]).toEqual([['A clean'], 1]);
  server.isSilent = false;
  await connect(true);
  expect([savedAnswers(), queue().length]).toEqual([['A clean'], 0]);
});

test('a late answer does not replace a checklist that was opened since', async () => {
  const open = (checklistName: string) =>
    dispatch({
      ...fetchChecklistDetailAction({ checklistName, date: '01-02-2026', storeId: 'A' }),
      onEnd: () => {},
    });
  let answer = (_: object) => {};
  // Only the first request is held back; the one for "Opening" goes to the simulated server.
  jest.mocked(apiClient).mockImplementationOnce(
    () =>
      new Promise((resolve) => {
        answer = resolve;
      }),
  );
  open('Closing');
  open('Opening');
  await settle();
  answer({ ...blank, Header: { ChecklistName: 'Closing' } });
  await settle();
  const { checklistDetail } = getStore().getState().ChecklistState;
  expect(checklistDetail?.Header.ChecklistName).toBe('Opening');
});

test("a submission that ends late leaves another store's open form alone", async () => {
  const open = (storeId: string) =>
    dispatch(fetchChecklistDetailAction({ checklistName: 'Opening', date: '01-02-2026', storeId }));
  open('A');
  await settle();
  fill('clean');
  let answer = (_: object) => {};
  server.behave = () =>
    new Promise((resolve) => {
      answer = resolve;
    });
  await submit();
  open('B');
  await settle();
  answer({ success: true });
  await settle();
  const { checklistDetail } = getStore().getState().ChecklistState;
  // The form of store B must neither show A's answer nor be replaced by its late result.
  expect(checklistDetail?.ChecklistDetails.sections?.[0].data?.[0].inputValue).toBe('');
  expect(queue()).toEqual([]);
});

test('a refused submission waits for people, who correct it in its form', async () => {
  const answerWith = async (draft: ReturnType<typeof form>, base64: string) => {
    const address = await keepAnswerFile({ base64 });
    draft.set('Kitchen/2', { ...photos, imagesUploaded: [address] });
  };
  fill('dirty');
  await answerWith(form(), 'AAAA');
  server.behave = refuse;
  const { onRefused, onEnd } = await submit();
  expect([onRefused.mock.calls[0][0].error_description, onEnd.mock.calls.length]).toEqual([
    'Not now',
    1,
  ]);
  server.behave = accept;
  await start();
  expect([answerIn(), server.saves, queue()[0].refusal]).toEqual(['', [], 'Not accepted: Not now']);

  const [entry] = queue();
  openUnsent(entry);
  // An entry's id is the employee's id, a space and the draft's name. Cutting off the first six
  // characters gives the name under which the form opens its draft.
  const corrected = openDraft(entry.id.slice('10010 '.length), getAnswers(blank));
  await answerWith(corrected, 'BBBB');
  // Nobody sends a correction that isn't complete.
  corrected.set(KITCHEN, { ...question, isMandatory: 'Y' });
  sendUnsent(queue()[0]);
  // The mandatory question has no answer here, so the tap changes nothing and the old reason
  // stays.
  expect(queue()[0].refusal).toBe('Not accepted: Not now');
  corrected.set(KITCHEN, { ...question, inputValue: 'dirty' });
  sendUnsent(queue()[0]);
  await settle();
  expect(savedAnswers()).toEqual(['A dirty']);
  expect(JSON.stringify(server.saves)).toMatch(/BBBB/);
  expect(JSON.stringify(server.saves)).not.toMatch(/AAAA/);
});

test.each([
  ['arrives all the same', true],
  ['has failed', false],
])('when the connection goes, what was sent is sent again only once it %s', async (_, arrives) => {
  fill('clean');
  let end = () => {};
  server.behave = () =>
    new Promise((resolve, reject) => {
      end = () => (arrives ? resolve({ success: true }) : reject({ code: 'ERR_NETWORK' }));
    });
  const sending = submit();
  // Shorter than the 80 ms that `submit` waits, so the connection is lost while the request is
  // under way.
  await settle(40);
  await connect(false);
  expect((await sending).onDone).toHaveBeenCalledWith({ isQueued: true });
  server.behave = accept;
  await connect(true);
  // The first request still occupies the run, so the new connection doesn't lead to a second one.
  expect([savedAnswers(), answerIn()]).toEqual([['A clean'], '']);
  // Must precede `end`, since the look-up that follows the failure would otherwise find the
  // checklist as saved.
  if (!arrives) server.saves = [];
  end();
  await settle();
  expect([savedAnswers(), queue()]).toEqual([['A clean'], []]);
});

test('without an answer the checklist is queued, even if the phone seems to be online', async () => {
  fill('clean');
  server.behave = () => Promise.reject({ code: 'ETIMEDOUT' });
  server.isSilent = true;
  expect((await submit()).onDone).toHaveBeenCalledWith({ isQueued: true });
  expect([answerIn(), queue().length]).toEqual(['', 1]);
  Object.assign(server, { behave: accept, isSilent: false, saves: [] });
  await connect(true);
  expect(savedAnswers()).toEqual(['A clean']);
});

test('queued checklists of all stores wait for the employee who filled them', async () => {
  await connect(false);
  for (const store of ['A', 'B']) {
    fill(`clean ${store}`, store);
    await submit(store);
  }
  dispatch({ type: LOGOUT_ACTION_SUCCESS });
  await signIn('10020');
  await connect(true);
  expect([answerIn(), server.saves]).toEqual(['', []]);
  // Gives the store time to save, because `start` restores only what is in storage when it is
  // called.
  await settle(350);
  await start();
  expect(server.saves).toEqual([]);
  await signIn('10010');
  expect(savedAnswers()).toEqual(['A clean A', 'B clean B']);
});

test('a queued checklist that is refused is not sent again by itself, and does not block the others', async () => {
  await connect(false);
  fill('clean');
  await submit();
  fill('tidy', 'B');
  await submit('B');
  let count = 0;
  // Counts the tries for store A. After the first refusal the second run must pass it over, so the
  // count stays at 1.
  server.behave = (body) =>
    body.storeId === 'A' ? { success: false, count: ++count } : accept(body);
  await connect(true);
  await connect(true);
  expect(queue().map(({ data, isSyncing }) => [data.storeId, isSyncing])).toEqual([['A', false]]);
  expect([count, getStore().getState().ChecklistState.isSyncing]).toEqual([1, false]);
});

test('sections are sent separately until the whole checklist is sent', async () => {
  const leave = (inputValue: string, position = 0) => {
    const section = blank.ChecklistDetails.sections?.[position] ?? { sectionName: '' };
    const data = [{ ...question, inputValue }];
    const submission = createPartialSubmission(blank, { ...section, data }, { storeId: 'A' });
    dispatch(updatePartialCheckListData(submission, { seen }));
  };
  const partial = () =>
    server.partial.map(({ checklistBody }) => {
      const { sections } = checklistBody.ChecklistDetails;
      return sections?.map(({ sectionName, items }) => [sectionName, items?.[0].inputValue]);
    });
  server.behave = fail;
  leave('one');
  await settle();
  // An empty answer doesn't count as taken, so the sections stay in the queue.
  server.behave = () => null;
  leave('two', 1);
  // A section has one entry per checklist, so "three" takes the place of "one" and only the newest
  // answer is sent.
  leave('three');
  await settle();
  server.partial = [];
  server.behave = accept;
  await connect(true);
  expect(partial()).toEqual([[['Counter', 'two']], [['Kitchen', 'three']]]);

  server.behave = fail;
  // This section is still waiting when the whole checklist is submitted. The checklist brings its
  // answers along, so the section must not be sent afterwards.
  leave('late');
  await settle();
  server.behave = accept;
  await submit();
  server.partial = [];
  await connect(true);
  expect(server.partial).toEqual([]);
});

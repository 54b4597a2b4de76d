import { provideFeatures } from '@/core/feature';
import { LOGIN_USER_SUCCESS } from '@/core/sessionActions';
import { getItemsUnder, setItems } from '@/platform/secureStore';
import { forgetAnswers, forgetChoices, outdateAnswers } from './answers';
import { saveNow } from './persistence';
import { requestFields } from './requests';
import { defineSlice } from './slice';
import { configureStore } from './store';

jest.mock('@/platform/secureStore', () => jest.requireActual('@/platform/secureStore.memory'));

const initial = {
  value: 'first',
  busy: false,
  drafts: {} as Record<string, object>,
  lastEmpId: null as string | null,
};
type State = typeof initial;

const slice = (name: string, options: Partial<Parameters<typeof defineSlice<State>>[0]> = {}) =>
  defineSlice<State>({
    name,
    initial,
    transient: ['busy'],
    entries: ['drafts'],
    on: {
      [`SET_${name}`]: (_, { payload }) => payload,
      [LOGIN_USER_SUCCESS]: (_, { userId }) => ({ lastEmpId: userId }),
    },
    ...options,
  });

const keepsAll = { forNextEmployee: (state: State) => state };

const open = (slices = [slice('signUpState', keepsAll), slice('plain'), slice('other')]) => {
  const { store, restored } = configureStore([{ slices }]);
  const read = () => store.getState() as unknown as Record<string, State>;
  const set = (name: string, payload: Partial<State>) =>
    store.dispatch({ type: `SET_${name}`, payload });
  return { store, restored, read, set };
};

const start = async (slices?: Parameters<typeof open>[0]) => {
  const opened = open(slices);
  await opened.restored;
  jest.mocked(setItems).mockClear();
  return opened;
};

const items = async () => Object.fromEntries(await getItemsUnder('root:'));
const written = () => jest.mocked(setItems).mock.calls.map(([items]) => items);
const pass = (time = 400) => jest.advanceTimersByTimeAsync(time);

beforeEach(async () => {
  jest.useFakeTimers();
  const left = Object.keys(await items()).map((key) => [key, null]);
  await setItems(Object.fromEntries(left));
});

test('a restart brings the state back, without busy marks', async () => {
  const { set } = await start();
  set('plain', { value: 'second', busy: true, drafts: { a: { text: 'mine' } } });
  await pass();
  const { read } = await start();
  expect(read().plain).toMatchObject({
    value: 'second',
    busy: false,
    drafts: { a: { text: 'mine' } },
  });
  await pass();
  expect(written()).toEqual([]);
});

test('a start that blocks a slow phone for seconds still waits for the saved state', async () => {
  let answer = (_: Map<string, string>) => {};
  const reading = new Promise<Map<string, string>>((resolve) => {
    answer = resolve;
  });
  jest.mocked(getItemsUnder).mockReturnValueOnce(reading);
  const { restored, read } = open();
  jest.advanceTimersByTime(10_000);
  answer(new Map([['root:plain@1:value', '"second"']]));
  await restored;
  expect(read().plain.value).toBe('second');
});

test('only changes are written, all of them in one transaction', async () => {
  const { set } = await start();
  const draft = { text: 'long' };
  set('plain', { value: 'second', drafts: { a: draft, b: draft } });
  set('other', { value: 'third' });
  await pass();
  set('plain', { busy: true });
  await pass();
  set('plain', { drafts: { a: { text: 'longer' } } });
  await pass();
  set('plain', { value: 'first' });
  await pass();
  expect(written()).toEqual([
    {
      'root:plain@1:value': '"second"',
      'root:plain@1:drafts:a': '{"text":"long"}',
      'root:plain@1:drafts:b': '{"text":"long"}',
      'root:other@1:value': '"third"',
    },
    { 'root:plain@1:drafts:a': '{"text":"longer"}', 'root:plain@1:drafts:b': null },
    { 'root:plain@1:value': null },
  ]);
});

test('a failed write is reported and repeated', async () => {
  const { set } = await start();
  jest.mocked(setItems).mockRejectedValueOnce(new Error('full'));
  set('plain', { value: 'second' });
  await expect(saveNow()).rejects.toThrow();
  await pass(5000);
  await saveNow();
  expect(await items()).toEqual({ 'root:plain@1:value': '"second"' });
});

test('people are told when typed text cannot be saved, and again only after a success', async () => {
  const whenUnsaved = jest.fn(() => []);
  provideFeatures([{ whenUnsaved }]);
  const { store } = await start();
  const type = async (value: string) => {
    store.dispatch({ type: 'SET_DRAFT_FIELD', id: 'form', field: 'title', value, now: Date.now() });
    await pass(10_000);
  };
  const saveItems = jest.mocked(setItems).getMockImplementation();
  for (const times of [1, 2]) {
    jest.mocked(setItems).mockRejectedValue(new Error('full'));
    await type('a');
    await type('b');
    expect(whenUnsaved).toHaveBeenCalledTimes(times);
    jest.mocked(setItems).mockImplementation(saveItems);
    await type('c');
  }
});

test.each([
  ['opens late', 5000, 0],
  ['stays closed', 60_000, 1],
])('people who type are warned once if the storage %s', async (_, delay, times) => {
  const whenUnsaved = jest.fn(() => []);
  provideFeatures([{ whenUnsaved }]);
  const reading = new Promise<never>((_, reject) => setTimeout(reject, delay));
  jest.mocked(getItemsUnder).mockReturnValueOnce(reading);
  const { store } = open();
  await pass(10_000);
  expect(whenUnsaved).not.toHaveBeenCalled();
  for (const value of ['a', 'b']) {
    store.dispatch({ type: 'SET_DRAFT_FIELD', id: 'form', field: 'title', value, now: Date.now() });
  }
  await pass(60_000);
  expect(whenUnsaved).toHaveBeenCalledTimes(times);
});

test('unreadable fields get their initial values, and the others are restored', async () => {
  await setItems({
    'root:plain': '{"value":"of an older layout"}',
    'root:plain@1:value': '{broken',
    'root:other@1:value': '"saved"',
  });
  const { read } = await start();
  expect([read().plain.value, read().other.value]).toEqual(['first', 'saved']);
});

test('the state of another version is restored only by a migration, and kept if that fails', async () => {
  await setItems(
    Object.fromEntries(['a', 'b', 'c'].map((name) => [`root:${name}@1:name`, '"old"'])),
  );
  const { read } = await start([
    slice('a', { version: 2 }),
    slice('b', { version: 2, migrate: ({ name }, version) => ({ value: name + version }) }),
    slice('c', { version: 2, migrate: ({ missing }) => ({ value: missing.name }) }),
  ]);
  const { a, b, c } = read();
  expect([a, b, c]).toEqual([initial, { ...initial, value: 'old1' }, initial]);
  await pass();
  expect(await items()).toEqual({
    'root:b@2:value': '"old1"',
    'root:c@1:name': '"old"',
  });
});

describe('a storage that cannot be read', () => {
  const fail = (times: number) => {
    for (let count = 0; count < times; count++) {
      jest.mocked(getItemsUnder).mockRejectedValueOnce(new Error('locked'));
    }
  };

  test('is read again, and nothing is written until that succeeds', async () => {
    await setItems({ 'root:plain@1:value': '"saved"' });
    fail(2);
    const { restored, read } = open();
    await pass();
    await restored;
    expect(read().plain.value).toBe('saved');
  });

  test.each([
    ['the same employee', '10010', 'saved'],
    ['another employee', '10020', 'first'],
  ])('lets the app open, and is laid beneath what %s does', async (_, userId, value) => {
    await setItems({
      'root:signUpState@1:lastEmpId': '"10010"',
      'root:plain@1:value': '"saved"',
      'root:plain@1:drafts:a': '{}',
    });
    jest.mocked(setItems).mockClear();
    fail(8);
    const { store, restored, read, set } = open();
    await pass(5000);
    await restored;
    store.dispatch({ type: LOGIN_USER_SUCCESS, userId });
    set('plain', { drafts: { b: {} } });
    set('other', { value: 'mine' });
    expect(setItems).not.toHaveBeenCalled();
    await pass(10_000);
    const drafts = value === 'saved' ? { a: {}, b: {} } : { b: {} };
    expect(read()).toMatchObject({ plain: { value }, other: { value: 'mine' } });
    expect(read().plain.drafts).toEqual(drafts);
    expect(await items()).toHaveProperty(['root:other@1:value'], '"mine"');
  });
});

test('the next employee on a phone finds nothing of the last one, the same one everything', async () => {
  const { store, read, set } = await start();
  const signIn = (userId?: string) => store.dispatch({ type: LOGIN_USER_SUCCESS, userId });
  signIn('10010');
  set('plain', { value: 'mine' });
  signIn('10010');
  expect(read().plain.value).toBe('mine');
  signIn('10020');
  expect(read().plain.value).toBe('first');
});

test('the state that a slice keeps for the next employee can still store answers', async () => {
  const first = { ...requestFields({ listData: [] as number[] }), queue: 0 };
  const waiting = defineSlice({
    name: 'waiting',
    initial: first,
    requests: [{ type: 'LIST', data: 'listData' }],
    forNextEmployee: ({ queue }) => ({ ...first, queue }),
  });
  expect(waiting.forNextEmployee?.({ ...waiting.initial, listData: [1], queue: 2 })).toEqual({
    ...waiting.initial,
    queue: 2,
  });
});

test('an undefined action is ignored', async () => {
  const { store, read } = await start();
  const before = read();
  const error = jest.spyOn(console, 'error').mockImplementation();
  expect(store.dispatch(undefined as never)).toBeUndefined();
  expect(error).toHaveBeenCalledWith('Invalid action:', undefined);
  expect(read()).toBe(before);
});

test('answers can be dropped in one slice or in all, but running requests stay', async () => {
  const asking = (name: string) =>
    defineSlice({
      name,
      initial: { ...requestFields({ listData: [] as number[] }), choice: '', own: 0 },
      requests: [{ type: `LIST_${name}`, data: 'listData' }],
      answers: ['own'],
      on: { FILL: (_, { payload }) => payload },
    });
  const { store, restored } = configureStore([{ slices: [asking('one'), asking('two')] }]);
  await restored;
  const full = {
    listData: [1],
    listLoader: true,
    listError: { error: {} },
    choice: 'mine',
    own: 1,
  };
  const left = { listData: [], listLoader: true, listError: {}, choice: 'mine', own: 0 };
  const expectStates = (one: object, two: object) => {
    const states = [one, two].map((state) => expect.objectContaining(state));
    expect(store.getState()).toMatchObject({ one: states[0], two: states[1] });
  };
  store.dispatch({ type: 'FILL', payload: full });
  store.dispatch(outdateAnswers());
  expectStates(full, full);
  store.dispatch(forgetAnswers('two'));
  expectStates(full, left);
  store.dispatch(forgetAnswers());
  expectStates(left, left);
  store.dispatch(forgetChoices());
  expectStates({ ...left, choice: '' }, { ...left, choice: '' });
});

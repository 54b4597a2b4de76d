import { LOGIN_USER_SUCCESS } from '@/core/sessionActions';
import { setItems } from '@/platform/secureStore';
import { forgetAnswers } from './answers';
import { requestFields } from './requests';
import { defineSlice } from './slice';
import { configureStore } from './store';

const mockItems = new Map<string, string>();
jest.mock('@/platform/secureStore', () => ({
  getItems: async (keys: string[]) => keys.map((key) => mockItems.get(key) ?? null),
  setItems: jest.fn(async (items: Record<string, string>) => {
    for (const [key, text] of Object.entries(items)) mockItems.set(key, text);
  }),
}));

const slice = (name: string, keeps = false) =>
  defineSlice({
    name,
    initial: { value: 'first', busy: false, lastEmpId: null as string | null },
    transient: ['busy'],
    forNextEmployee: keeps ? (state) => state : undefined,
    on: {
      [`SET_${name}`]: (_, { payload }) => payload,
      [LOGIN_USER_SUCCESS]: (_, { userId }) => ({ lastEmpId: userId }),
    },
  });

const start = async () => {
  const { store, restored } = configureStore([
    { slices: [slice('signUpState', true), slice('plain'), slice('other')] },
  ]);
  await restored;
  const read = () =>
    store.getState() as unknown as Record<string, { value: string; busy: boolean }>;
  return { store, read };
};

const written = () => jest.mocked(setItems).mock.calls.flatMap(([items]) => Object.keys(items));

beforeEach(() => {
  mockItems.clear();
  jest.mocked(setItems).mockClear();
});

test('a restart brings the state back, without busy marks', async () => {
  const { store } = await start();
  store.dispatch({ type: 'SET_plain', payload: { value: 'second', busy: true } });
  await new Promise((resolve) => setTimeout(resolve, 400));
  const { read } = await start();
  expect(read().plain).toMatchObject({ value: 'second', busy: false });
});

test('a change writes its own slice only, and a failed write is made up for', async () => {
  const { store } = await start();
  jest.mocked(setItems).mockClear();
  jest.mocked(setItems).mockRejectedValueOnce(new Error('full'));
  store.dispatch({ type: 'SET_plain', payload: { value: 'second' } });
  await new Promise((resolve) => setTimeout(resolve, 400));
  store.dispatch({ type: 'SET_other', payload: { value: 'third' } });
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect(written()).toEqual(['root:plain', 'root:plain', 'root:other']);
  expect(mockItems.get('root:plain')).toContain('second');
});

test('an unreadable slice starts anew, and the others come back', async () => {
  mockItems.set('root:plain', '{broken');
  mockItems.set('root:other', '{"value":"saved"}');
  const { read } = await start();
  expect([read().plain.value, read().other.value]).toEqual(['first', 'saved']);
});

test('the next employee on a phone finds nothing of the last one, the same one everything', async () => {
  const { store, read } = await start();
  const signIn = (userId?: string) => store.dispatch({ type: LOGIN_USER_SUCCESS, userId });
  signIn('10010');
  store.dispatch({ type: 'SET_plain', payload: { value: 'mine' } });
  signIn('10010');
  expect(read().plain.value).toBe('mine');
  signIn('10020');
  expect(read().plain.value).toBe('first');
});

test('an action that is none is dropped', async () => {
  const { store, read } = await start();
  const before = read();
  const error = jest.spyOn(console, 'error').mockImplementation();
  expect(store.dispatch(undefined as never)).toBeUndefined();
  expect(error).toHaveBeenCalledWith('Invalid action:', undefined);
  expect(read()).toBe(before);
});

test('answers are forgotten in one slice or in all, choices and running requests never', async () => {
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
  store.dispatch({ type: 'FILL', payload: full });
  store.dispatch(forgetAnswers('two'));
  expect(store.getState()).toEqual(expect.objectContaining({ one: full, two: left }));
  store.dispatch(forgetAnswers());
  expect(store.getState()).toEqual(expect.objectContaining({ one: left, two: left }));
});

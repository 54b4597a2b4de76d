import { LOGIN_USER_SUCCESS } from '@/core/sessionActions';
import { provideStore } from '@/core/store';
import { openDraft } from './drafts';
import { defineSlice } from './slice';
import { configureStore } from './store';

jest.mock('@/platform/secureStore', () => jest.requireActual('@/platform/secureStore.memory'));

const employee = defineSlice({
  name: 'signUpState',
  initial: { loggedInEmpId: '', lastEmpId: '' },
  on: {
    [LOGIN_USER_SUCCESS]: (_, { userId }) => ({ loggedInEmpId: userId, lastEmpId: userId }),
  },
  forNextEmployee: (state) => state,
});

/** As after a kill: nothing is left but what was saved. */
const startApp = async () => {
  const { store, restored } = configureStore([{ slices: [employee] }]);
  provideStore(() => store);
  await restored;
  return (userId: string) => store.dispatch({ type: LOGIN_USER_SUCCESS, userId });
};

const FORM = 'Opening, store 7, 12-06-2024';
const EMPTY = { note: '', photos: [] as string[] };

test('what was typed survives a kill a second later, for whoever typed it', async () => {
  let signIn = await startApp();
  signIn('10010');
  openDraft(FORM, EMPTY).set('note', 'Fridge is warm');
  openDraft(FORM, EMPTY).set('photos', []);
  await new Promise((resolve) => setTimeout(resolve, 1000));

  signIn = await startApp();
  const other = { ...EMPTY, photos: ['sent by another phone'] };
  expect(openDraft(FORM, other).read()).toEqual({ ...other, note: 'Fridge is warm' });
  signIn('10020');
  expect(openDraft(FORM, EMPTY).read()).toEqual(EMPTY);
  signIn('10010');
  expect(openDraft('Closing, store 7, 12-06-2024', EMPTY).read()).toEqual(EMPTY);
  const draft = openDraft(FORM, EMPTY);
  expect(draft.read().note).toBe('Fridge is warm');
  draft.discard();
  expect(draft.read()).toEqual(EMPTY);
});

test('discarding a draft also removes drafts older than a month', async () => {
  const signIn = await startApp();
  signIn('10010');
  const clock = jest.spyOn(Date, 'now');
  const at = (day: number) => clock.mockReturnValue(day * 24 * 3600 * 1000);
  const [first, second, third] = ['first', 'second', 'third'].map((form) => openDraft(form, EMPTY));
  at(0);
  first.set('note', 'a');
  at(10);
  second.set('note', 'b');
  at(31);
  third.set('note', 'c');
  third.discard();
  expect([first, second, third].map((draft) => draft.read().note)).toEqual(['', 'b', '']);
  clock.mockRestore();
});

import { provideStore } from '@/core/store';
import { NO_ANSWER } from '@/network/refusals';
import { callServer } from '@/network/restService';
import { openDraft } from './drafts';
import type { RequestKind } from './requests';
import { defineSlice } from './slice';
import { configureStore } from './store';

jest.mock('@/platform/secureStore', () => jest.requireActual('@/platform/secureStore.memory'));
jest.mock('@/network/restService', () => ({ callServer: jest.fn(), isSessionOver: jest.fn() }));

const session = defineSlice({ name: 'signUpState', initial: { loggedInEmpId: '10010' } });

const findArrived = jest.fn();

const start = async (kind: Partial<RequestKind<{ result: object }>> = {}) => {
  const initial = { result: {} };
  const own = { loader: null, error: null, findArrived, recordId: 'id' };
  const requests = [{ type: 'SEND', data: 'result', ...own, ...kind } as const];
  const sample = defineSlice({ name: 'sampleState', initial, requests });
  const { store, restored } = configureStore([{ slices: [session, sample] }]);
  provideStore(() => store);
  await restored;
  const draft = openDraft(`letter ${Math.random()}`, { text: '' });
  /** Resolves to the answer or the error message. */
  const send = (url = '') =>
    new Promise((onDone) => {
      const onRefused = ({ error }: { error: string }) => onDone(error);
      const then = { onDone, onRefused, onEnd: () => {} };
      store.dispatch({ type: 'SEND', requestParams: { url }, form: draft.id, ...then });
    });
  return { draft, send };
};

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

const NOT_ARRIVED = 'This has not arrived. Please send it again';

test('the record of an earlier write with the same text does not count as the new one', async () => {
  const { send } = await start();
  jest.mocked(callServer).mockResolvedValueOnce({ id: 1 }).mockRejectedValue(NO_ANSWER);
  expect(await send()).toEqual({ id: 1 });
  findArrived.mockResolvedValue({ id: 1 });
  expect(await send()).toBe(NOT_ARRIVED);
  findArrived.mockResolvedValue({ id: 2 });
  expect(await send()).toEqual({ id: 2 });
});

test.each([
  ['says so instead of telling a success', false, expect.stringContaining('has arrived after all')],
  ['replaces it where the server lets it', true, { id: 4 }],
])('a form that was changed before its write was found %s', async (_, replaces, outcome) => {
  const { draft, send } = await start({ replaces });
  draft.set('text', 'Come at nine');
  jest.mocked(callServer).mockRejectedValueOnce(NO_ANSWER).mockResolvedValue({ id: 4 });
  findArrived.mockResolvedValueOnce(undefined).mockResolvedValue({ id: 3 });
  expect(await send()).toBe(NOT_ARRIVED);
  draft.set('text', 'Come at ten');
  expect(await send()).toEqual(outcome);
  expect(await send()).toEqual({ id: 4 });
});

test('what two screens send at the same time is sent once, and both get the answer', async () => {
  const { send } = await start({ recordId: undefined });
  findArrived.mockReset();
  for (const [answer, outcome] of [
    [() => ({ id: 5 }), { id: 5 }],
    [() => Promise.reject({ error: 'Decided already' }), 'Decided already'],
    [() => Promise.reject(NO_ANSWER), NOT_ARRIVED],
  ] as const) {
    const ask = jest.mocked(callServer).mockReset();
    ask.mockImplementation(() => wait(20).then(answer));
    const first = send('approve');
    await wait(5);
    expect(await Promise.all([first, send('approve')])).toEqual([outcome, outcome]);
    expect(ask).toHaveBeenCalledTimes(1);
  }
});

import { type AppAction, type AppStore, provideStore } from '@/core/store';
import { callServer } from '@/network/restService';
import { OVER, sendAsSeen } from './sendAsSeen';

jest.mock('@/network/restService');

type Wish = { minutes: number };

const afterwards = { type: 'DECIDED' };
const dispatch = jest.fn();
const send = (request: Wish | undefined, find: () => unknown, isExtension = false) =>
  sendAsSeen<Wish>(
    find,
    (seen, now) => seen.minutes !== now.minutes,
    isExtension,
  )({
    type: 'APPROVE',
    request,
    afterwards,
  } satisfies AppAction);

beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(callServer).mockResolvedValue({});
  provideStore(() => ({ dispatch }) as unknown as AppStore);
});

test.each<[string, Wish | undefined, () => unknown]>([
  ['what the screen shows', { minutes: 30 }, () => ({ minutes: 30 })],
  ['what somebody else has decided already: the server says so', { minutes: 30 }, () => OVER],
  ['what the server refuses to show', { minutes: 30 }, () => Promise.reject({ status: 500 })],
  ['what no screen has loaded', undefined, () => ({ minutes: 600 })],
])('people decide on %s', async (_, seen, find) => {
  await send(seen, find);
  expect(callServer).toHaveBeenCalledTimes(1);
});

test.each([
  ['has decided leaves the lists', OVER, [[afterwards]]],
  ['has not decided stays', { minutes: 30 }, []],
  ['may have decided stays', undefined, []],
])('after a refusal, what a colleague %s', async (_, now, dispatched) => {
  jest.mocked(callServer).mockRejectedValueOnce('refused');
  await expect(send({ minutes: 30 }, () => now)).rejects.toBe('refused');
  expect(dispatch.mock.calls).toEqual(dispatched);
});

test('nobody decides on what they have not seen, however often they try', async () => {
  for (const _ of [1, 2]) {
    await expect(send({ minutes: 30 }, () => ({ minutes: 600 }))).rejects.toMatchObject({
      error: expect.stringMatching(/changed/),
    });
  }
  expect(callServer).not.toHaveBeenCalled();
  // Open screens load it.
  expect(dispatch).toHaveBeenCalledTimes(2);
  await send({ minutes: 600 }, () => ({ minutes: 600 }));
  expect(callServer).toHaveBeenCalledTimes(1);
});

test('what a slow look tells afterwards is no success of what people saw, except for their own extension', async () => {
  jest.useFakeTimers();
  const sendWith = (isExtension: boolean) => {
    const late = new Promise((tell) => setTimeout(() => tell({ minutes: 600 }), 1200));
    jest
      .mocked(callServer)
      .mockImplementationOnce(() => new Promise((answer) => setTimeout(() => answer({}), 1000)));
    return send({ minutes: 30 }, () => late, isExtension);
  };
  const outcomes = Promise.allSettled([sendWith(false), sendWith(true)]);
  await jest.advanceTimersByTimeAsync(3000);
  const [decision, extension] = await outcomes;
  expect(decision).toMatchObject({ reason: { error: expect.stringMatching(/had changed/) } });
  expect(extension).toEqual({ status: 'fulfilled', value: {} });
  jest.useRealTimers();
});

test('on a slow network the look costs a second at most', async () => {
  jest.useFakeTimers();
  send({ minutes: 30 }, () => new Promise(() => {}));
  await jest.advanceTimersByTimeAsync(900);
  expect(callServer).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(100);
  expect(callServer).toHaveBeenCalledTimes(1);
});

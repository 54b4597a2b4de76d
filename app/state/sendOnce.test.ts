/*
 * Checks what happens to a form whose answer gets lost: found on the server, sent again,
 * recognised by people or given up. Each case runs the real store and sagas, with only the server
 * call and the secure storage replaced. `start` sends one form and returns its callbacks, its
 * draft and ways to decide about it; the tests then poll the callbacks and the doubt kept in the
 * store. The last test calls `findMade` directly, after a normal send has claimed a record.
 */
import { provideStore } from '@/core/store';
import { NO_ANSWER } from '@/network/refusals';
import { callServer } from '@/network/restService';
import { Alike, findMade } from './arrivals';
import { openDraft } from './drafts';
import { dropWrite, lookAgain, recogniseWrite, type SentWrite, sendAgain } from './formActions';
import type { RequestKind } from './requests';
import { defineSlice } from './slice';
import { configureStore } from './store';

jest.mock('@/platform/secureStore', () => jest.requireActual('@/platform/secureStore.memory'));
// The bare `isSessionOver` returns undefined, so a look-up that fails with 403 ends as "unknown"
// instead of being thrown on.
jest.mock('@/network/restService', () => ({ callServer: jest.fn(), isSessionOver: jest.fn() }));

const session = defineSlice({ name: 'signUpState', initial: { loggedInEmpId: '10010' } });

const findArrived = jest.fn();
const ask = jest.mocked(callServer);

const start = async (kind: Partial<RequestKind<{ result: object }>> = {}) => {
  const initial = { result: {} };
  // The slice has no field but `result`, so without these nulls `findNames` would throw for
  // `resultLoader`. `recordId` makes `sendOnce` claim the id of each answer.
  const own = { loader: null, error: null, findArrived, recordId: 'id' };
  const requests = [{ type: 'SEND', data: 'result', ...own, ...kind } as const];
  const sample = defineSlice({ name: 'sampleState', initial, requests });
  const { store, restored } = configureStore([{ slices: [session, sample] }]);
  provideStore(() => store);
  // The restore rewrites the state, so it has to end before the draft is filled and sent.
  await restored;
  const draft = openDraft(`letter ${Math.random()}`, { text: '' });
  draft.set('text', 'Come at nine');
  const tell = { onDone: jest.fn(), onRefused: jest.fn(), onEnd: jest.fn() };
  // With `form` set and `isRepeatable` unset, `sendOnce` pursues the write instead of sending it
  // plainly.
  store.dispatch({ type: 'SEND', requestParams: { url: '' }, form: draft.id, ...tell });
  return {
    ...tell,
    draft,
    decide: (decision: (id: string) => { type: string }) => store.dispatch(decision(draft.id)),
    getDoubt: () => store.getState().draftState.doubts[draft.id],
  };
};

/**
 * Has no limit of its own: if the condition never comes true, only Jest's timeout ends the test.
 */
const until = async (isTrue: () => unknown) => {
  while (!isTrue()) await new Promise((resolve) => setTimeout(resolve, 5));
};
/** Until the first look-up after a lost answer has ended. */
const doubted = ({ getDoubt }: Awaited<ReturnType<typeof start>>) =>
  until(() => getDoubt()?.isLooking === false);

beforeEach(() => {
  // The first send of each test loses its answer, unless the test resets this. The reset also
  // drops answers that an earlier test has queued but not used.
  ask.mockReset().mockRejectedValueOnce(NO_ANSWER);
  findArrived.mockReset();
});

test('what the server certainly has counts as sent', async () => {
  findArrived.mockResolvedValue({ id: 2 });
  const { onDone, onEnd, draft } = await start();
  await until(() => onEnd.mock.calls.length);
  expect(onDone).toHaveBeenCalledWith({ id: 2 });
  expect(draft.get('text')).toBe('');
  expect(ask).toHaveBeenCalledTimes(1);
});

test.each([
  ['missing', () => findArrived.mockResolvedValue(undefined)],
  ['unknown', () => findArrived.mockRejectedValue({ status: 403 })],
])('while it is %s, people can send it again or leave it', async (outcome, given) => {
  given();
  const sent = await start();
  await doubted(sent);
  expect(sent.getDoubt()).toMatchObject({ outcome });
  // The second send gets lost too, which shows that a write can be doubted repeatedly; the third
  // succeeds.
  ask.mockRejectedValueOnce(NO_ANSWER).mockResolvedValueOnce({ id: 3 });
  sent.decide(sendAgain);
  await until(() => ask.mock.calls.length === 2);
  await doubted(sent);
  sent.decide(sendAgain);
  await until(() => sent.onEnd.mock.calls.length);
  expect(sent.onDone).toHaveBeenCalledWith({ id: 3 });

  // The first `start` has used up the lost answer from `beforeEach`, so the second needs another.
  ask.mockRejectedValueOnce(NO_ANSWER);
  const left = await start();
  await doubted(left);
  left.decide(dropWrite);
  await until(() => left.onEnd.mock.calls.length);
  // Giving up is neither success nor refusal: only `onEnd` is called.
  expect([left.onDone, left.onRefused].map(({ mock }) => mock.calls.length)).toEqual([0, 0]);
  left.draft.set('text', 'Come at ten');
  expect(left.draft.get('text')).toBe('Come at ten');
});

test('people recognise what the server can’t tell from others', async () => {
  findArrived.mockResolvedValue(new Alike({ id: 4 }, '“Printer”, 2:05 PM'));
  const sent = await start();
  await doubted(sent);
  expect(sent.getDoubt()).toMatchObject({ outcome: 'alike', words: '“Printer”, 2:05 PM' });
  // No look-up finds it for certain, so `onDone` gets the record that the decision carries.
  sent.decide(recogniseWrite);
  await until(() => sent.onEnd.mock.calls.length);
  expect(sent.onDone).toHaveBeenCalledWith({ id: 4 });
});

test('asking for a look-up doesn’t disturb the one under way', async () => {
  let answer = (_: unknown) => {};
  findArrived.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const sent = await start();
  await until(() => sent.getDoubt()?.isLooking);
  // The search takes this action only between look-ups, and sagas don't queue what nobody takes,
  // so both have no effect.
  sent.decide(lookAgain);
  sent.decide(lookAgain);
  answer({ id: 5 });
  await until(() => sent.onEnd.mock.calls.length);
  expect(sent.onDone).toHaveBeenCalledWith({ id: 5 });
  expect(findArrived).toHaveBeenCalledTimes(1);
});

test('only a new record that no earlier write has made is certain', async () => {
  // This answer arrives, so record 6 is claimed by the write that made it.
  ask.mockReset().mockResolvedValueOnce({ id: 6 });
  const { onEnd } = await start();
  await until(() => onEnd.mock.calls.length);
  const sentAt = Date.now();
  const write = { sentAt } as SentWrite;
  // `age` is in milliseconds before the write was sent.
  const record = (id: number, age: number, isCertain = true) => ({
    record: id,
    id,
    madeAt: new Date(sentAt - age).toISOString(),
    isCertain,
    words: `${id}`,
  });
  // Both records fit in time, but 6 is already claimed, which leaves 7 as the only one. Made two
  // minutes before the send, 7 is no match; at 30 seconds, or if not marked certain, it is only
  // offered to people.
  expect(findMade([record(6, 0), record(7, 0)], write)).toBe(7);
  expect(findMade([record(6, 0), record(7, 120_000)], write)).toBe(undefined);
  expect(findMade([record(7, 30_000)], write)).toMatchObject({ record: 7 });
  expect(findMade([record(7, 0, false)], write)).toMatchObject({ record: 7 });
  // Local time without a zone, and UTC.
  const local = new Date(sentAt - new Date().getTimezoneOffset() * 60_000).toISOString();
  for (const time of [local, new Date(sentAt).toISOString()]) {
    // The first 19 characters end with the seconds, which cuts off the milliseconds and the "Z".
    expect(findMade([{ ...record(8, 0), madeAt: time.slice(0, 19) }], write)).toBe(8);
  }
});

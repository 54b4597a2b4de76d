import type { AppAction } from '@/core/store';
import { callServer } from '@/network/restService';
import { sendAsSeen } from './sendAsSeen';

jest.mock('@/network/restService');

type Wish = { asked?: string };

const LATER = { asked: '10:05 for 30 minutes' };

test.each<[string, Wish | undefined, (wish: Wish) => unknown, number[]]>([
  ['the request on screen is decided', LATER, () => LATER, [1]],
  ['a list may know less of it', { asked: '10:05' }, () => LATER, [1]],
  [
    'another one is refused once, then people have seen it',
    { asked: '10:00' },
    () => LATER,
    [0, 1],
  ],
  ['the server tells who was faster', { asked: '10:00' }, () => undefined, [1]],
  ['without an answer the decision goes on', LATER, () => Promise.reject({ status: 500 }), [1]],
  ['nonsense is no change', LATER, () => ({ asked: {} }), [1]],
  ['a request that nobody knows is not looked at', undefined, () => LATER, [1]],
])('%s', async (form, request, find, sent) => {
  const decide = sendAsSeen<Wish>(find, ({ asked = '' }) => asked);
  for (const times of sent) {
    jest.mocked(callServer).mockClear();
    const decision = decide({ type: 'APPROVE', request, form } satisfies AppAction);
    await (times
      ? decision
      : expect(decision).rejects.toMatchObject({ error: expect.stringMatching(/changed/) }));
    expect(callServer).toHaveBeenCalledTimes(times);
  }
});

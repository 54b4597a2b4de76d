/*
 * Checks through a small screen that `useAccess` repeats its request while the right is unknown
 * and stops after an answer.
 */
import { act } from 'react';
import { openScreen } from '@/components/openScreen';
import { Touchable } from '@/components/Touchable';
import { useAccess } from '@/state/home/useAccess';

const Screen = () => <Touchable testID={useAccess('accessLevel') ? 'send' : 'wait'} />;
const open = (accessLevel: object) =>
  openScreen(Screen, {
    state: { homeState: { accessLevel }, signUpState: { loggedInEmpId: '10010' } },
  });

test('who approves is asked for until it is known', async () => {
  jest.useFakeTimers();
  const { find, actions } = await open({});
  await act(async () => jest.advanceTimersByTime(6000));
  // One request at the start and one repeat within six seconds.
  expect(actions).toHaveLength(2);
  expect(find('wait')).toBeDefined();
  await act(async () => actions[1].onDone({}));
  await act(async () => jest.advanceTimersByTime(60_000));
  // After the answer, a further minute brings no third request.
  expect([find('send') !== undefined, actions.length]).toEqual([true, 2]);

  // An empty `oloAccess` already counts as known, so nothing is requested.
  const known = await open({ oloAccess: {} });
  expect([known.find('send') !== undefined, known.actions]).toEqual([true, []]);
});

import { act } from 'react';
import { openScreen } from '@/components/openScreen';
import { Touchable } from '@/components/Touchable';
import { useAccess } from '@/state/employee/useAccess';
import { toSubmit } from './access';

const Screen = () => {
  const access = useAccess('accessLevel');
  const { nextText, onNext } = toSubmit(access, () => {});
  return (
    <Touchable
      testID={access.isLoading ? 'wait' : nextText}
      accessibilityLabel={access.isSure('stop_olo') ? 'sure' : 'unsure'}
      onPress={onNext}
    />
  );
};
const open = (accessLevel: object) =>
  openScreen(Screen, {
    state: {
      homeState: { accessLevel, inventoryAccessLevel: {} },
      signUpState: { loggedInEmpId: '10010' },
    },
  });

test('the approver is looked up repeatedly until known, one request at a time', async () => {
  jest.useFakeTimers();
  const { find, press, actions } = await open({});
  const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
  const answer = (how: 'onDone' | 'onRefused') =>
    act(async () => {
      actions.at(-1)?.[how]({});
      actions.at(-1)?.onEnd();
    });
  await pass(20_000);
  expect([find('wait') !== undefined, actions.length]).toEqual([true, 1]);
  await answer('onRefused');
  expect(find('Retry')).toBeDefined();
  await press('Retry');
  expect([find('wait') !== undefined, actions.length]).toEqual([true, 2]);
  await answer('onRefused');
  await pass(5000);
  expect([find('Retry') !== undefined, actions.length]).toEqual([true, 3]);
  await answer('onDone');
  await pass(60_000);
  expect([find('Submit') !== undefined, actions.length]).toEqual([true, 3]);

  const known = await open({ oloAccess: { stop_olo: 'ACCESS_FULL_COUNT' } });
  const howSure = () => known.find('Submit')?.getAttribute('aria-label');
  await pass(10);
  // They may have been used up since.
  expect(howSure()).toBe('unsure');
  expect(known.actions.map(({ isSilent }) => isSilent)).toEqual([true]);
  await act(async () => known.actions[0].onDone({}));
  expect(howSure()).toBe('sure');
});

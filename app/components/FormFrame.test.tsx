import { act } from 'react';
import { Touchable } from '@/components/Touchable';
import { getStore } from '@/core/store';
import { doubtWrite, dropWrite, keepWrite } from '@/state/formActions';
import { FormFrame } from './FormFrame';
import { openScreen } from './openScreen';
import { useWrites } from './useWrite';

const Approvals = () => {
  const [send] = useWrites();
  return ['first', 'second'].map((form) => (
    <Touchable key={form} testID={form} onPress={() => send(form, { type: 'APPROVE', form })} />
  ));
};
const Requests = () => (
  <FormFrame>
    <Approvals />
  </FormFrame>
);

test('a doubt about one request stays while another one is approved', async () => {
  const { press, find } = await openScreen(Requests);
  const { dispatch } = getStore();
  await press('first');
  await act(async () => {
    dispatch(keepWrite('first', { type: 'APPROVE', sentAt: Date.now() }));
    dispatch(doubtWrite('first', { isLooking: false, outcome: 'missing' }));
  });
  await press('second');
  expect(find('lostAnswer')).toBeDefined();
  await act(async () => dispatch(dropWrite('first')));
  expect(find('lostAnswer')).toBeUndefined();
});

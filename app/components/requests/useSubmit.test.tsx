import { ShowToastMessage } from '@/components/messages/toast';
import { openScreen } from '@/components/openScreen';
import { Touchable } from '@/components/Touchable';
import { getCurrentRouteName, NAVIGATION } from '@/core/navigation';
import { useSubmit } from './useSubmit';

jest.mock('@/components/messages/toast');

const Screen = () => {
  const [submit] = useSubmit(false, renew);
  const send = () =>
    submit({ type: 'STOP' }, (store: string) => {
      forget();
      return { desc: `${store} is off` };
    });
  return <Touchable testID="send" onPress={send} />;
};
const forget = jest.fn();
const renew = jest.fn();

test.each([
  ['the screen that has sent it tells of it', 0, NAVIGATION.CONFIRM_REQUEST, 0],
  ['a toast tells whoever has left', 1, 'Below', 1],
])('once a request is taken its form is over, and %s', async (_, steps, route, toasts) => {
  jest.clearAllMocks();
  const { press, back, actions } = await openScreen(Screen, {
    routes: [NAVIGATION.CONFIRM_REQUEST],
  });
  await press('send');
  if (steps) await back(steps);
  actions[0].onDone('KRV1');
  expect(forget).toHaveBeenCalledTimes(1);
  expect(getCurrentRouteName()).toBe(route);
  expect(jest.mocked(ShowToastMessage).mock.calls).toEqual(Array(toasts).fill(['KRV1 is off']));
});

test('a refusal is shown, and the screen behind it loads what has changed', async () => {
  const { press, actions } = await openScreen(Screen, { routes: [NAVIGATION.FAILURE_REQUEST] });
  await press('send');
  actions[0].onRefused({ error: 'The request has ended' });
  expect(getCurrentRouteName()).toBe(NAVIGATION.FAILURE_REQUEST);
  expect(renew).toHaveBeenCalledTimes(1);
});

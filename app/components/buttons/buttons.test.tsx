import { openScreen } from '@/components/openScreen';
import { NAVIGATION, navigationRef } from '@/core/navigation';
import { Button, composeTestID } from './Button';
import { CButton } from './CButton';

const action = jest.fn();
beforeEach(() => action.mockClear());

const open = (button: React.ReactElement, isConnected = true) =>
  openScreen(() => button, {
    state: { connectivityReducer: { isConnected } },
    routes: [NAVIGATION.FAILURE_REQUEST],
  });

test.each([
  ['runs its action', {}, true, 1],
  ['ignores presses while it loads', { loading: true }, true, 0],
  ['ignores presses while it is disabled', { isDisable: true }, true, 0],
  ['runs offline what needs no connection', { isOfflineModeEnabled: true }, false, 1],
])('the common button %s', async (_, props, isConnected, runs) => {
  const { press } = await open(<CButton onButtonClick={action} {...props} />, isConnected);
  await press('buttonID');
  expect(action).toHaveBeenCalledTimes(runs);
  expect(navigationRef.getCurrentRoute()?.name).toBe('Screen');
});

test('the common button names the missing connection in place of its action', async () => {
  const { press } = await open(<CButton onButtonClick={action} />, false);
  await press('buttonID');
  expect(action).not.toHaveBeenCalled();
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: NAVIGATION.FAILURE_REQUEST,
    params: { isNetInfo: true },
  });
});

test('the common button keeps its label beside the loader only if told to', async () => {
  const alone = await open(<CButton buttonText="Send" loading />);
  expect(alone.text()).toBe('');
  const beside = await open(<CButton buttonText="Send" loading displayLoaderWithText />);
  expect(beside.text()).toBe('Send');
});

test('a selector button that looks disabled still works; a loading one does not', async () => {
  const selector = await open(<Button text="Week" disabled onPress={action} />);
  await selector.press('baseButton');
  expect(action).toHaveBeenCalledTimes(1);

  const busy = await open(<Button text="Week" loading testID="week" onPress={action} />);
  await busy.press('week');
  expect(action).toHaveBeenCalledTimes(1);
  expect(busy.find('week_loader')).toBeTruthy();
});

test('of several quick taps only the first counts', async () => {
  const { press } = await open(<Button text="Send" onPress={action} />);
  const clock = jest.spyOn(performance, 'now');
  const runs: number[] = [];
  for (const time of [1000, 1200, 1600, 2200]) {
    clock.mockReturnValue(time);
    await press('baseButton');
    runs.push(action.mock.calls.length);
  }
  clock.mockRestore();
  expect(runs).toEqual([1, 1, 1, 2]);
});

test.each([
  ['', 'text', 'text'],
  ['baseButton', 'loader', 'baseButton_loader'],
  ['list_row', 'text', 'list_rowText'],
])('the identifier of %p and %p is %p', (base, suffix, expected) => {
  expect(composeTestID(base, suffix)).toBe(expected);
});

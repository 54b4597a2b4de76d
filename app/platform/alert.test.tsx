import { act } from 'react';
import { AppRegistry } from 'react-native';
import { AlertHost, showAlert } from './alert';
import { onHardwareBack } from './hardwareBack';

beforeAll(() => {
  AppRegistry.registerComponent('test', () => AlertHost);
  const rootTag = document.body.appendChild(document.createElement('div'));
  return act(async () => AppRegistry.runApplication('test', { rootTag }));
});

test.each([true, false])(
  'going back at most closes a dialog (cancelable: %s)',
  async (cancelable) => {
    const leave = jest.fn(() => true);
    const remove = onHardwareBack(leave);
    await act(async () => showAlert('Sure?', undefined, undefined, { cancelable }));
    const goBack = () => act(async () => void dispatchEvent(new Event('popstate')));
    await goBack();
    expect(leave).not.toHaveBeenCalled();
    expect(document.body.textContent).toBe(cancelable ? '' : 'Sure?OK');

    await act(async () => document.querySelector<HTMLElement>('[role=button]')?.click());
    await goBack();
    expect(leave).toHaveBeenCalledTimes(1);
    remove();
  },
);

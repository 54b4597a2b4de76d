import { act } from 'react';
import { openScreen } from '@/components/openScreen';
import { ShowToastMessage, ToastHost } from './toast';

const general = 'Something went wrong while processing your request. Please try again';

test.each([
  ['Choose a store', 'Choose a store'],
  ['', ''],
  [undefined, general],
  [{ error: 'x' }, general],
])('a toast for %p shows %p until it is pressed', async (message, expected) => {
  const { find, press } = await openScreen(ToastHost);
  await act(async () => ShowToastMessage(message));
  expect(find('toastMessageID')?.textContent).toBe(expected);
  await press('toastMessageID');
  expect(find('toastMessageID')).toBeUndefined();
});

test('a long message stays until it can be read', async () => {
  const { find } = await openScreen(ToastHost);
  jest.useFakeTimers();
  const isThereAfter = async (message: string, ms: number) => {
    await act(async () => ShowToastMessage(message));
    await act(async () => jest.advanceTimersByTime(ms));
    return find('toastMessageID') !== undefined;
  };
  expect(await isThereAfter('Choose a store', 3000)).toBe(false);
  expect(await isThereAfter(general, 3000)).toBe(true);
  expect(await isThereAfter(general, 6000)).toBe(false);
});

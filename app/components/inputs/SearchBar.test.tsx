import { act } from 'react';
import { openScreen } from '@/components/openScreen';
import { SearchBar } from './SearchBar';

const onSearch = jest.fn();
beforeEach(() => {
  jest.useFakeTimers();
  onSearch.mockClear();
});

const wait = (time: number) => act(async () => jest.advanceTimersByTime(time));

const typeThree = async () => {
  const screen = await openScreen(() => <SearchBar onSearch={onSearch} />);
  await act(async () => screen.find('searchList')?.focus());
  for (const text of ['m', 'mi', 'mil']) {
    await screen.type('searchList', text);
    await wait(999);
  }
  expect(onSearch).not.toHaveBeenCalled();
  return screen;
};

test.each<[string, string, (screen: Awaited<ReturnType<typeof typeThree>>) => Promise<unknown>]>([
  ['after a pause', 'mil', () => wait(1)],
  ['when the box is left', 'mil', ({ find }) => act(async () => find('searchList')?.blur())],
  ['without the text when it is cleared', '', ({ press }) => press('clearText')],
])('searches once %s', async (_, text, end) => {
  await end(await typeThree());
  expect(onSearch.mock.calls).toEqual([[text]]);
  await wait(5000);
  expect(onSearch).toHaveBeenCalledTimes(1);
});

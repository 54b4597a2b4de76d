/*
 * Runs StorageUtils against an in-memory secure store whose functions are mocks, so that single
 * reads or writes can be made to fail. Values are written without waiting and read back through
 * getDataWithKey, which also shows what a failure leaves behind.
 */
import { getItem, setItems } from '@/platform/secureStore';
import { StorageUtils } from './storage';

jest.mock('@/platform/secureStore', () => jest.requireActual('@/platform/secureStore.memory'));

const { setDataWithKey, getDataWithKey, remove } = StorageUtils;

// null is saved as the text "null", so it comes back as null and not as undefined, which means
// missing.
test.each([['true'], [{}], [{ access_token: 'a' }], [null], ['']])(
  '%j is read back',
  async (value) => {
    expect(setDataWithKey('key', value)).toBeUndefined();
    expect(await getDataWithKey('key')).toEqual(value);
  },
);

test('unreadable values count as missing, and a failed read is repeated once', async () => {
  expect(await getDataWithKey('never written')).toBeUndefined();
  await setItems({ broken: '{not json', key: '"saved"' });
  expect(await getDataWithKey('broken')).toBeUndefined();
  const locked = new Error('locked');
  jest.mocked(getItem).mockRejectedValueOnce(locked);
  expect(await getDataWithKey('key')).toBe('saved');
  jest.mocked(getItem).mockRejectedValueOnce(locked).mockRejectedValueOnce(locked);
  expect(await getDataWithKey('key')).toBeUndefined();
});

test('removing writes nothing, because the disk may be full', async () => {
  setDataWithKey('key', 'old');
  remove('key');
  expect(setItems).toHaveBeenLastCalledWith({ key: null });
  expect(await getDataWithKey('key')).toBeUndefined();
});

test('a failed write keeps the old value, and is made up for with the last one', async () => {
  jest.useFakeTimers();
  setDataWithKey('key', 'old');
  const full = new Error('full');
  // Fails the writes of both 'new' and 'newer'. The first failure starts the 2000 ms timer and the
  // second finds it pending. When it fires, the key's latest text is written, so 'new' is never
  // stored.
  jest.mocked(setItems).mockRejectedValueOnce(full).mockRejectedValueOnce(full);
  setDataWithKey('key', 'new');
  expect(await getDataWithKey('key')).toBe('old');
  setDataWithKey('key', 'newer');
  expect(await getDataWithKey('key')).toBe('old');
  await jest.advanceTimersByTimeAsync(5000);
  expect(await getDataWithKey('key')).toBe('newer');
});

import { getItem, setItem } from '@/platform/secureStore';
import { StorageUtils } from './storage';

jest.mock('@/platform/secureStore', () => {
  const items = new Map<string, string>();
  return {
    getItem: jest.fn(async (key: string) => items.get(key) ?? null),
    setItem: jest.fn(async (key: string, text: string) => void items.set(key, text)),
  };
});

const { setDataWithKey, getDataWithKey } = StorageUtils;

test.each([['true'], [{}], [{ access_token: 'a' }], [null], ['']])(
  '%j is read back',
  async (value) => {
    expect(setDataWithKey('key', value)).toBeUndefined();
    expect(await getDataWithKey('key')).toEqual(value);
  },
);

test('whatever goes wrong reads as no value', async () => {
  expect(await getDataWithKey('never written')).toBeUndefined();
  await setItem('broken', '{not json');
  expect(await getDataWithKey('broken')).toBeUndefined();
  jest.mocked(getItem).mockRejectedValueOnce(new Error('locked'));
  expect(await getDataWithKey('key')).toBeUndefined();
});

test('a failed write keeps the old value', async () => {
  setDataWithKey('key', 'old');
  jest.mocked(setItem).mockRejectedValueOnce(new Error('full'));
  setDataWithKey('key', 'new');
  expect(await getDataWithKey('key')).toBe('old');
});

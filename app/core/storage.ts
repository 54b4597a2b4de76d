import { recordPageErrors } from '@/core/analytics';
import { getItem, setItems } from '@/platform/secureStore';

/** Where the session is kept on the phone. */
export const KEY_VALUE = {
  LOGIN_USER_DATA: 'LoginUserData',
  LOGIN_USER_ID: 'LoginUserID',
  LOGIN_USER_TYPE: 'LoginUserType',
  EMPLOYEE_DETAILS: 'EmployeeDetails',
} as const;

const RETRY_DELAY = 2000;

/** The last value of each key, as text. Removed keys have none. */
const texts = new Map<string, string>();
const failed = new Set<string>();

const write = (keys: string[]) => {
  const items = Object.fromEntries(keys.map((key) => [key, texts.get(key) ?? null]));
  setItems(items).catch((error) => {
    recordPageErrors(error);
    if (!failed.size) setTimeout(writeFailed, RETRY_DELAY);
    for (const key of keys) failed.add(key);
  });
};

/** Otherwise the next start would sign in whoever was signed in before the disk was full. */
const writeFailed = () => {
  const keys = [...failed];
  failed.clear();
  write(keys);
};

export const StorageUtils = {
  /**
   * Fire and forget: if the write fails, the key keeps its old value until a later attempt succeeds.
   */
  setDataWithKey: (key: string, value: unknown): void => StorageUtils.setData({ [key]: value }),

  /** The same for several keys: all are written, or none. */
  setData: (values: Record<string, unknown>): void => {
    const changed = Object.entries(values).filter(([, value]) => value !== undefined);
    for (const [key, value] of changed) texts.set(key, JSON.stringify(value));
    write(changed.map(([key]) => key));
  },

  /** Also works on a full disk, where nothing can be written. */
  remove: (...keys: string[]): void => {
    for (const key of keys) texts.delete(key);
    write(keys);
  },

  /** Undefined if the key is missing or can't be read. */
  getDataWithKey: async <T = unknown>(key: string): Promise<T | undefined> => {
    try {
      const text = await getItem(key).catch(() => getItem(key));
      return text == null ? undefined : JSON.parse(text);
    } catch (error) {
      recordPageErrors(error);
      return undefined;
    }
  },
};

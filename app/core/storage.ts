import { recordPageErrors } from '@/core/analytics';
import { getItem, setItems } from '@/platform/secureStore';

/** Where the session is kept on the phone. */
export const KEY_VALUE = {
  LOGIN_USER_DATA: 'LoginUserData',
  LOGIN_USER_ID: 'LoginUserID',
  LOGIN_USER_TYPE: 'LoginUserType',
  EMPLOYEE_DETAILS: 'EmployeeDetails',
} as const;

export const StorageUtils = {
  /** Fire and forget: if the write fails, the key keeps its old value. */
  setDataWithKey: (key: string, value: unknown): void => StorageUtils.setData({ [key]: value }),

  /** The same for several keys: all are written, or none. */
  setData: (values: Record<string, unknown>): void => {
    const texts = Object.entries(values).map(([key, value]) => [key, JSON.stringify(value)]);
    const items = Object.fromEntries(texts.filter(([, text]) => text !== undefined));
    setItems(items).catch(recordPageErrors);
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

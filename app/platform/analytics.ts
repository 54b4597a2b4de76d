import {
  getAnalytics,
  logEvent as sendEvent,
  setUserId as sendUserId,
  setUserProperty as sendUserProperty,
} from '@react-native-firebase/analytics';

export type EventParams = Record<string, string | number | boolean | null | undefined>;

/** The service accepts only word characters and a limited length. */
const accepted = (name: string) => name.replace(/\W/g, '_').slice(0, 40);

export const logEvent = async (name: string, params: EventParams = {}): Promise<void> => {
  const given = Object.entries(params).filter(([, value]) => value != null);
  sendEvent(getAnalytics(), accepted(name), Object.fromEntries(given));
};

export const setUserProperty = async (name: string, value: string): Promise<void> =>
  sendUserProperty(getAnalytics(), name, value);

export const setUserId = async (id: string): Promise<void> => sendUserId(getAnalytics(), id);

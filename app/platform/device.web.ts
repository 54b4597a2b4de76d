import Constants from 'expo-constants';

export const appVersion = Constants.expoConfig?.version ?? '';

/** The servers know only two systems. */
export const deviceOS: 'android' | 'ios' = 'android';

export const hasMouse =
  globalThis.matchMedia?.('(hover: hover) and (pointer: fine)').matches ?? false;

export const getUniqueId = async (): Promise<string> => {
  const saved = localStorage.getItem('tavir.device.id');
  if (saved) return saved;
  const id = Array.from(crypto.getRandomValues(new Uint8Array(8)), (byte) =>
    byte.toString(16).padStart(2, '0'),
  ).join('');
  localStorage.setItem('tavir.device.id', id);
  return id;
};

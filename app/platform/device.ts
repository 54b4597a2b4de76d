import * as Application from 'expo-application';
import { randomUUID } from 'expo-crypto';
import * as SecureStore from 'expo-secure-store';
import { Platform } from 'react-native';

export const appVersion = Application.nativeApplicationVersion ?? '';

export const deviceOS: 'android' | 'ios' = Platform.OS === 'ios' ? 'ios' : 'android';

/** With a mouse, horizontal lists need a scroll bar. */
export const hasMouse = false;

/**
 * An id that stays until the phone is reset. iOS has none, so a generated one is stored in the
 * keychain.
 */
export const getUniqueId = async (): Promise<string> => {
  if (Platform.OS === 'android') return Application.getAndroidId();
  const saved = await SecureStore.getItemAsync('tavir.device.id');
  if (saved) return saved;
  const id = randomUUID();
  await SecureStore.setItemAsync('tavir.device.id', id);
  return id;
};

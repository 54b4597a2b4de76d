import * as Application from 'expo-application';
import { randomUUID } from 'expo-crypto';
import * as SecureStore from 'expo-secure-store';
import { Platform } from 'react-native';

export const appVersion = Application.nativeApplicationVersion ?? '';

export const deviceOS: 'android' | 'ios' = Platform.OS === 'ios' ? 'ios' : 'android';

/** A mouse doesn't swipe: rows that scroll sideways need a bar then. */
export const hasMouse = false;

/** The same for as long as the phone isn't reset; iOS has no such id, so the keychain keeps ours. */
export const getUniqueId = async (): Promise<string> => {
  if (Platform.OS === 'android') return Application.getAndroidId();
  const saved = await SecureStore.getItemAsync('tavir.device.id');
  if (saved) return saved;
  const id = randomUUID();
  await SecureStore.setItemAsync('tavir.device.id', id);
  return id;
};

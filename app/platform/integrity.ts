import * as Device from 'expo-device';

/** True on a rooted or jailbroken phone. */
export const isCompromised = async (): Promise<boolean> => {
  try {
    return await Device.isRootedExperimentalAsync();
  } catch {
    return false;
  }
};

import { BackHandler } from 'react-native';

/** Calls the handler at the phone's back button; it gives true when it has dealt with it. */
export const onHardwareBack = (handler: () => boolean): (() => void) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
};

export const exitApp = () => BackHandler.exitApp();

import { BackHandler } from 'react-native';
import { noteKey } from './touch';

/** Handles the phone's back button. The handler returns true if nothing else should happen. */
export const onHardwareBack = (handler: () => boolean): (() => void) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    noteKey();
    return handler();
  });
  return () => subscription.remove();
};

export const exitApp = () => BackHandler.exitApp();

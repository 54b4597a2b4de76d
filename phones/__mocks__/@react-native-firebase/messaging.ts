import { DeviceEventEmitter } from 'react-native';
import { phone } from '../../phone';

export const getMessaging = () => ({});
export const registerDeviceForRemoteMessages = async () => {};
export const getToken = async () => 'phone-token';
export const onTokenRefresh = () => {};
export const setBackgroundMessageHandler = () => {};
/** For messages while the app is in the foreground. */
export const onMessage = (_: object, listener: (message: object) => void) =>
  DeviceEventEmitter.addListener('message', listener);
export const getInitialNotification = async () => phone.opening ?? null;

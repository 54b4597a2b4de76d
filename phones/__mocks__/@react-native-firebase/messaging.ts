import { DeviceEventEmitter } from 'react-native';
import { phone } from '../../phone';

export const getMessaging = () => ({});
export const registerDeviceForRemoteMessages = async () => {};
export const getToken = async () => 'phone-token';
export const onTokenRefresh = () => {};
export const setBackgroundMessageHandler = () => {};
/** Of messages that come while the app is in front. */
export const onMessage = (_: object, listener: (message: object) => void) =>
  DeviceEventEmitter.addListener('message', listener);
export const getInitialNotification = async () => phone.opening ?? null;

export const getMessaging = () => ({});
export const getInitialNotification = async () => null;
export const getToken = async () => 'phone-token';
export const onMessage = () => {};
export const onTokenRefresh = () => {};
export const registerDeviceForRemoteMessages = async () => {};
export const setBackgroundMessageHandler = () => {};

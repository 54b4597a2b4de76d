import NetInfo from '@react-native-community/netinfo';

/** Reports at once, and after each change, whether the phone is online. */
export const onReachability = (listener: (isConnected: boolean) => void): (() => void) =>
  NetInfo.addEventListener(({ isConnected }) => {
    if (isConnected !== null) listener(isConnected);
  });

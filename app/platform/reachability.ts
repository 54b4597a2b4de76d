import NetInfo from '@react-native-community/netinfo';

/** Reports whether the phone is reachable: at once, then at each change. */
export const onReachability = (listener: (isConnected: boolean) => void): (() => void) =>
  NetInfo.addEventListener(({ isConnected }) => {
    if (isConnected !== null) listener(isConnected);
  });

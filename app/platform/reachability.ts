import NetInfo from '@react-native-community/netinfo';

// Otherwise iPhones ask a server of Google each minute, and each five seconds where it is blocked.
NetInfo.configure({ reachabilityShouldRun: () => false });

/** Reports at once, and after each change, whether the phone is online. */
export const onReachability = (listener: (isConnected: boolean) => void): (() => void) =>
  NetInfo.addEventListener(({ isConnected }) => {
    if (isConnected !== null) listener(isConnected);
  });

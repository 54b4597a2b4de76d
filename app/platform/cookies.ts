import { Networking } from 'react-native';

declare module 'react-native' {
  // Missing in the package's types.
  const Networking: { clearCookies: (tell: (isDone: boolean) => void) => void };
}

/** Phones keep the servers' cookies, also over a restart, and send them with every request. */
export const clearCookies = () => Networking.clearCookies(() => {});

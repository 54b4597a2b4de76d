import { defineSlice } from './slice';

interface ConnectivityState {
  /** The last known network state. */
  isConnected: boolean;
  /** When the phone came back online; null while it is offline, 0 if it has never been offline. */
  returnedAt: number | null;
  /** When the screens were last renewed, such as after a return to the app. */
  renewedAt: number;
}

declare module '@/core/store' {
  interface AppState {
    connectivityReducer: ConnectivityState;
  }
}

export const SET_NETWORK_STATUS = 'SET_NETWORK_STATUS';

export const setNetworkStatus = (isConnected: boolean) => ({
  type: SET_NETWORK_STATUS,
  payload: isConnected,
});

export const connectivity = defineSlice<ConnectivityState>({
  name: 'connectivityReducer',
  initial: { isConnected: false, returnedAt: 0, renewedAt: 0 },
  on: {
    [SET_NETWORK_STATUS]: ({ returnedAt }, { payload }) => ({
      isConnected: payload,
      returnedAt: payload ? (returnedAt ?? Date.now()) : null,
    }),
    SCREENS_RENEWED: () => ({ renewedAt: Date.now() }),
  },
  forNextEmployee: (state) => state,
});

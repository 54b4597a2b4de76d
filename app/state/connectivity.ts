import { defineSlice } from './slice';

interface ConnectivityState {
  /** The last known network state. */
  isConnected: boolean;
  /**
   * When the phone came back online, or people last returned to the app: null while it is offline, 0 if
   * neither has happened.
   */
  returnedAt: number | null;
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
  initial: { isConnected: false, returnedAt: 0 },
  on: {
    [SET_NETWORK_STATUS]: ({ returnedAt }, { payload }) => ({
      isConnected: payload,
      returnedAt: payload ? (returnedAt ?? Date.now()) : null,
    }),
    // The network may need some seconds to wake up.
    SCREENS_RENEWED: ({ returnedAt }) => ({ returnedAt: returnedAt === null ? null : Date.now() }),
  },
  forNextEmployee: (state) => state,
});

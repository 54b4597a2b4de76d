import { defineSlice } from './slice';

interface ConnectivityState {
  /** The last known network state. */
  isConnected: boolean;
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
  initial: { isConnected: false },
  on: { [SET_NETWORK_STATUS]: (_, { payload }) => ({ isConnected: payload }) },
  forNextEmployee: (state) => state,
});

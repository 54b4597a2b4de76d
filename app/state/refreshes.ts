import { defineSlice } from './slice';

interface RefreshState {
  /** How often the screen on top was refreshed, by a pull or a return to the app. */
  refreshes: number;
}

declare module '@/core/store' {
  interface AppState {
    refreshState: RefreshState;
  }
}

/** Lets the screen on top ask anew for all that it asks for whenever it comes there. */
export const refreshScreen = () => ({ type: 'SCREEN_REFRESHED' });

export const refreshes = defineSlice<RefreshState>({
  name: 'refreshState',
  initial: { refreshes: 0 },
  transient: ['refreshes'],
  on: { SCREEN_REFRESHED: (state) => ({ refreshes: state.refreshes + 1 }) },
});

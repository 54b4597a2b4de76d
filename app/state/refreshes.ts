import { defineSlice } from './slice';

interface RefreshState {
  /** How often the screen on top was refreshed, such as by a pull. */
  refreshes: number;
  /** How often the app came back to the foreground, or was open for another half hour. */
  returns: number;
}

declare module '@/core/store' {
  interface AppState {
    refreshState: RefreshState;
  }
}

/** Makes the screen on top fetch its data again. */
export const refreshScreen = () => ({ type: 'SCREEN_REFRESHED' });

/**
 * The app has come back or was open for long: screens redraw, and the one on top refreshes old data
 * without a loader.
 */
export const renewScreens = () => ({ type: 'SCREENS_RENEWED' });

export const refreshes = defineSlice<RefreshState>({
  name: 'refreshState',
  initial: { refreshes: 0, returns: 0 },
  transient: ['refreshes', 'returns'],
  on: {
    SCREEN_REFRESHED: (state) => ({ refreshes: state.refreshes + 1 }),
    SCREENS_RENEWED: (state) => ({ returns: state.returns + 1 }),
  },
});

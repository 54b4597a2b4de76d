import { defineSlice } from './slice';

interface RefreshState {
  /** How often the screen on top was refreshed, such as by a pull. */
  refreshes: number;
  /** How often the app came back to the foreground, or another day began while it was open. */
  returns: number;
}

declare module '@/core/store' {
  interface AppState {
    refreshState: RefreshState;
  }
}

/** Lets the screen on top ask anew for all that it asks for whenever it comes there. */
export const refreshScreen = () => ({ type: 'SCREEN_REFRESHED' });

/**
 * What shows may be old, and about yesterday: screens draw anew, and the one on top asks quietly for
 * what has changed.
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

import type { AppState } from '@/core/store';

/**
 * With the text of `storeBeat` before a screen of another feature opens for the visited store; with
 * null the others show their own store again.
 */
export const setStoreBeatScreen = (payload: string | null) => ({
  type: 'SET_BEAT_SCREEN',
  payload,
});

/** The store that screens of other features show in place of their own, if they opened for a visit. */
export const getVisitedStore = ({ storeBeatState }: AppState): string | undefined =>
  (storeBeatState.setBeatScreen && storeBeatState.selectedStoreBeatStore) || undefined;

import type { AppState } from '@/core/store';
import { setter } from '@/state/setter';

/**
 * With the text of `storeBeat` before a screen of another feature opens for the visited store; with
 * null the others show their own store again.
 */
export const setStoreBeatScreen = setter<string | null>('SET_BEAT_SCREEN');

/** The store that screens of other features show in place of their own, if they opened for a visit. */
export const getVisitedStore = ({ storeBeatState }: AppState): string | undefined =>
  (storeBeatState.setBeatScreen && storeBeatState.selectedStoreBeatStore) || undefined;

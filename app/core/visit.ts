import { getText } from '@/core/texts';
import type { AppState } from './store';

/** What this file reads of the state; the slice belongs to the store visits. */
interface VisitState {
  storeBeatState?: {
    /** "Store Beat" while a screen of another feature is open on behalf of the running visit. */
    setBeatScreen?: string | null;
    /** The store's id, or its record while it is being chosen. */
    selectedStoreBeatStore?: string | { storeId?: string };
  };
}

/** The store that a line manager is visiting, while they look at it on the screens of other features. */
export const getVisitedStore = (state: AppState): string | null => {
  const visit = (state as VisitState).storeBeatState;
  if (!visit || visit.setBeatScreen !== getText('storeBeat')) return null;
  const store = visit.selectedStoreBeatStore;
  return (typeof store === 'string' ? store : store?.storeId) || null;
};

/** Marks the next screens as opened from the visit; without a mark they no longer are. */
export const setStoreBeatScreen = (payload: string | null = null) => ({
  type: 'SET_BEAT_SCREEN',
  payload,
});

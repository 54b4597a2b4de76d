import type { Feature } from '@/core/feature';
import { openVisit } from './doors';
import { OwnStore } from './OwnStore';
import { screens } from './screens';
import { setStoreBeatScreen, storeBeat } from './state';

export const storeVisits: Feature = {
  slices: [storeBeat],
  screens,
  homeDoors: { StartStoreVisit: openVisit },
  homeWork: OwnStore,
  whenStoreIsChosen: () => [setStoreBeatScreen(null)],
};

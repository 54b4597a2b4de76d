import type { Feature } from '@/core/feature';
import { openVisit } from './doors';
import { screens } from './screens';
import { storeBeat } from './state';

export const storeVisits: Feature = {
  slices: [storeBeat],
  screens,
  homeDoors: { StartStoreVisit: openVisit },
};

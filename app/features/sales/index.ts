import type { Feature } from '@/core/feature';
import { NAVIGATION, navigate } from '@/core/navigation';
import { screens } from './screens';
import { homeFigures, salesFilter, sectionFigures, setByStoreSelected } from './state';

export const sales: Feature = {
  slices: [homeFigures, salesFilter, ...sectionFigures],
  screens,
  homeDoors: { Daily: () => navigate(NAVIGATION.SALESDETAILS) },
  // The home's store comes before what was applied in the filters.
  whenStoreIsChosen: () => [setByStoreSelected(false)],
};

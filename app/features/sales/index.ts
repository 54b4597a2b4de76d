import type { Feature } from '@/core/feature';
import { NAVIGATION, navigate } from '@/core/navigation';
import { lazyViews } from '@/core/views';
import { screens } from './screens';
import { dropOldDay, homeFigures, salesFilter, sectionFigures, setByStoreSelected } from './state';

const views = lazyViews(() => import('./home/views'));

export const sales: Feature = {
  slices: [homeFigures, salesFilter, ...sectionFigures],
  screens,
  homeWidgets: { performance: views.KpiHomeWidget, sales: views.SalesSelection },
  homeDoors: { Daily: () => navigate(NAVIGATION.SALESDETAILS) },
  // Choosing a store on the home screen overrides the dashboard's filters.
  whenStoreIsChosen: () => [setByStoreSelected(false)],
  atStart: dropOldDay,
  atReturn: dropOldDay,
  whileOpen: dropOldDay,
};

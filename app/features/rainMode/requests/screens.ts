import type { Screens } from '@/core/feature';
import { lazyViews } from '@/core/views';

const views = lazyViews(() => import('./views'));

export const requestScreens: Screens = {
  RAINMODEREPORTLISTING: { component: views.RainModeRequestListingScreen },
  VIEWREQUEST: { component: views.ViewRequestDetails, as: 'sheet' },
};

import type { Screens } from '@/core/feature';
import { lazyViews } from '@/core/views';

const views = lazyViews(() => import('./views'));

export const reportScreens: Screens = {
  InventoryViewReport: { component: views.InventoryViewReport, as: 'sheet' },
  InventoryFilter: { component: views.InventoryFilter, as: 'sheet' },
  InventoryCalendar: { component: views.InventoryCalendar, as: 'sheet' },
};

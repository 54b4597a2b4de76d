import type { Screens } from '@/core/feature';
import { lazyViews } from '@/core/views';

const views = lazyViews(() => import('./views'));

export const newRequestScreens: Screens = {
  InventoryDurationSelection: { component: views.InventoryDurationSelection, as: 'sheet' },
  InventoryReasonSelection: { component: views.InventoryReasonSelection, as: 'sheet' },
  SelectTurnedOffProducts: { component: views.SelectTurnedOffProducts, as: 'sheet' },
};

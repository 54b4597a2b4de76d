/*
 * Connects the names of the routes with the views of a new request, all of them opened as sheets.
 */
import type { Screens } from '@/core/feature';
import { lazyViews } from '@/core/views';

/**
 * Each view used below must be exported by this module under the same name.
 */
const views = lazyViews(() => import('./views'));

export const newRequestScreens: Screens = {
  InventoryLanding: { component: views.LandingScreen, as: 'sheet' },
  NewRequestInventory: { component: views.NewRequestInventory, as: 'sheet' },
  InventoryDurationSelection: { component: views.InventoryDurationSelection, as: 'sheet' },
  InventoryReasonSelection: { component: views.InventoryReasonSelection, as: 'sheet' },
  SelectTurnedOffProducts: { component: views.SelectTurnedOffProducts, as: 'sheet' },
  InventoryReviewRequest: { component: views.InventoryReviewRequest, as: 'sheet' },
};

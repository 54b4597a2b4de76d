import type { Screens } from '@/core/feature';
import { lazyViews } from '@/core/views';

const views = lazyViews(() => import('./views'));

export const reportScreens: Screens = {
  InventoryViewReport: { component: views.InventoryViewReport, as: 'sheet' },
  NewRequestForDM: { component: views.NewRequestForDM, as: 'sheet' },
  InventoryFilter: { component: views.InventoryFilter, as: 'sheet' },
  InventoryCalendar: { component: views.InventoryCalendar, as: 'sheet' },
  InventoryViewMore: { component: views.InventoryViewMore, as: 'sheet' },
  InventoryRequestDetails: { component: views.InventoryRequestDetails, as: 'sheet' },
  ResumeTurnedoffInventory: { component: views.ResumeInventory, as: 'sheet' },
  ExtendTurnedoffInventory: { component: views.ExtendInventory, as: 'sheet' },
  RetryRequest: { component: views.RetryRequest, as: 'sheet' },
  ReSubmitRequest: { component: views.ReSubmitRequest, as: 'sheet' },
};

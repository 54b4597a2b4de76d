import { AppConstants } from '@/core/constants';
import type { Feature } from '@/core/feature';
import { NAVIGATION, navigate } from '@/core/navigation';
import { openReportLater, openWholeReport, startRequest } from './doors';
import { screens, views } from './screens';
import { clearInventoryFilter, inventoryOffSlice, inventoryReportSlice } from './state';

export const inventory: Feature = {
  slices: [inventoryOffSlice, inventoryReportSlice],
  screens,
  homeRequests: { inventory: views.InventoryRequests },
  homeWidgets: {
    inventory: views.InventoryHomeDetailsCard,
    inventoryStatus: views.InventoryHomeStatus,
    inventoryInsights: views.InventoryInsightWidget,
  },
  homeDoors: { Inventory: openWholeReport, TurnOffInventory: startRequest },
  whenSheetCloses: () => [clearInventoryFilter()],
  whenReportCloses: () => [clearInventoryFilter()],
  push: {
    byTitle: {
      'Inventory Off request': openReportLater('PENDING'),
      'Inventory Off extend request': openReportLater('PENDING'),
      'Inventory Off request approved': openReportLater('APPROVED'),
      'Inventory Off extend request approved': openReportLater('APPROVED'),
      'Inventory Off request rejected': openReportLater('REJECT'),
      'Inventory Off extend request rejected': openReportLater('REJECT'),
      'Failure to disable requested products': openReportLater('FAILED'),
    },
    byTarget: {
      inventory: ({ requestId }) =>
        navigate(NAVIGATION.INVENTORYDETAILS, {
          id: Number(requestId ?? 0),
          selectedTab: AppConstants.REQ_PENDING,
        }),
    },
  },
};

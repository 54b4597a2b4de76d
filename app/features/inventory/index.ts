import type { Feature } from '@/core/feature';
import { NAVIGATION } from '@/core/navigation';
import { getStore } from '@/core/store';
import { setNavigationScreenOnNotification } from '@/features/home/state';
import { openWholeReport, startRequest } from './doors';
import type { ReportTab } from './report';
import { screens, views } from './screens';
import {
  clearInventoryFilter,
  inventoryInitialTabAction,
  inventoryOffSlice,
  inventoryReportSlice,
  SelectedInventoryStoreAction,
} from './state';
import { inventoryWrites } from './workflows';

/** The home opens the report as soon as it is known who is signed in. */
const openLater = (tab: ReportTab) => () => {
  const { dispatch } = getStore();
  dispatch(inventoryInitialTabAction(tab));
  dispatch(setNavigationScreenOnNotification(NAVIGATION.INVENTORY_VIEW_REPORT));
};

export const inventory: Feature = {
  slices: [inventoryOffSlice, inventoryReportSlice],
  watchers: [inventoryWrites],
  screens,
  homeRequests: { inventory: views.InventoryRequests },
  homeWidgets: { inventory: views.InventoryHomeDetailsCard },
  homeDoors: { Inventory: openWholeReport, TurnOffInventory: startRequest },
  whenStoreIsChosen: ({ storeId }) => [SelectedInventoryStoreAction(storeId)],
  whenSheetCloses: () => [clearInventoryFilter()],
  push: {
    byTitle: {
      'Inventory Off request': openLater('PENDING'),
      'Inventory Off extend request': openLater('PENDING'),
      'Inventory Off request approved': openLater('APPROVED'),
      'Inventory Off extend request approved': openLater('APPROVED'),
      'Inventory Off request rejected': openLater('REJECT'),
      'Inventory Off extend request rejected': openLater('REJECT'),
      'Failure to disable requested products': openLater('FAILED'),
    },
  },
};

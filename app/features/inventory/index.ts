import type { Feature } from '@/core/feature';
import { screens } from './screens';
import {
  clearInventoryFilter,
  inventoryOffSlice,
  inventoryReportSlice,
  SelectedInventoryStoreAction,
} from './state';
import { inventoryWrites } from './workflows';

export const inventory: Feature = {
  slices: [inventoryOffSlice, inventoryReportSlice],
  watchers: [inventoryWrites],
  screens,
  whenStoreIsChosen: ({ storeId }) => [SelectedInventoryStoreAction(storeId)],
  whenSheetCloses: () => [clearInventoryFilter()],
};

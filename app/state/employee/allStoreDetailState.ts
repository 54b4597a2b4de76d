import { SHOW_ERROR_MESSAGE } from '@/core/constants/shared';
import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import { showCount } from '@/core/utils';
import type { ServerError } from '@/network/apiClient';
import { requestAction } from '@/network/request';
import { setter } from '@/state/setter';
import { defineSlice } from '@/state/slice';
import { ofEmployee } from './ofEmployee';

interface StoreEntry {
  storeId: string;
  storeCode?: string;
  address?: string;
  [field: string]: unknown;
}

/** The store and tab that the inventory report opens on. */
interface ReportOrigin {
  locationCode: string;
  selectedTab: string;
  isDM: boolean;
}

interface AllStoreDetailState {
  oloOffRequest: StoreEntry[];
  oloOffRequestLoader: boolean;
  oloOffRequestError: ServerError;
  inventoryStoresByStatus: StoreEntry[];
  inventoryStoresLoader: boolean;
  inventoryStoresByStatusError: ServerError;
  selectedOne: Partial<StoreEntry>;
  /** Counts of at least two digits. */
  invAllStoreWidget: { offlineStores: string; newInventoryOffRequests: string };
  invAllStoreWidgetError: ServerError;
  showErrorMessage: { show: boolean; message: string };
  storeDataOfDM: ReportOrigin | null;
}

declare module '@/core/store' {
  interface AppState {
    allStoreDetailState: AllStoreDetailState;
  }
}

const noCounts = { offlineStores: '-', newInventoryOffRequests: '-' };

const allStores: AllStoreDetailState = {
  oloOffRequest: [],
  oloOffRequestLoader: true,
  oloOffRequestError: {},
  inventoryStoresByStatus: [],
  inventoryStoresLoader: true,
  inventoryStoresByStatusError: {},
  selectedOne: {},
  invAllStoreWidget: noCounts,
  invAllStoreWidgetError: {},
  showErrorMessage: { show: false, message: '' },
  storeDataOfDM: null,
};

export const allStoreDetailSlice = defineSlice<AllStoreDetailState>({
  name: 'allStoreDetailState',
  initial: allStores,
  requests: [
    {
      type: 'FETCH_OLO_OFF_REQUEST',
      data: 'oloOffRequest',
      empty: [],
      pick: ({ storeInfoList }) => storeInfoList ?? [],
    },
    {
      type: 'FETCH_INVENTORY_STORES_BY_STATUS',
      data: 'inventoryStoresByStatus',
      loader: 'inventoryStoresLoader',
      empty: [],
      fresh: true,
    },
    {
      type: 'FETCH_INVENTORY_TURNED_OFF_STORES',
      data: 'invAllStoreWidget',
      loader: null,
      empty: noCounts,
      pick: ({ offlineStores, newInventoryOffRequests }) => ({
        offlineStores: String(showCount(offlineStores)),
        newInventoryOffRequests: String(showCount(newInventoryOffRequests)),
      }),
    },
  ],
  on: {
    SET_SELECTED_STORE_ENTRY: (_, { payload }) => ({ selectedOne: payload }),
    SET_STORE_DATA_FOR_DM: (_, { payload }) => ({ storeDataOfDM: payload }),
    [SHOW_ERROR_MESSAGE]: (_, { errorMessage }) => ({ showErrorMessage: errorMessage }),
    [LOGOUT_ACTION_SUCCESS]: () => allStores,
  },
});

export const fetchAllStoreDetailAction = ofEmployee('FETCH_OLO_OFF_REQUEST');
export const fetchInventoryTurnedOffDetailsFor = ofEmployee(
  'FETCH_INVENTORY_TURNED_OFF_STORES',
  'empCode',
);
export const fetchInventoryAllStoreDetailAction = (
  employeeId: string,
  inventoryRequestStatus: 'PENDING' | 'APPROVED',
) =>
  requestAction('FETCH_INVENTORY_STORES_BY_STATUS', {
    variables: { employeeId, inventoryRequestStatus },
  });
export const fetchSelectedStore = setter<StoreEntry>('SET_SELECTED_STORE_ENTRY');
export const storeDataFromPendingRequest = setter<ReportOrigin | null>('SET_STORE_DATA_FOR_DM');

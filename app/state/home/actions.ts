import { AppConstants } from '@/core/constants';
import { type AppAction, getStore } from '@/core/store';
import { requestAction } from '@/network/request';
import { ofEmployee } from './ofEmployee';
import type { Period } from './records';

const { ALLSTORES } = AppConstants;

export const fetchEmployeeDetailsAction = ofEmployee('FETCH_EMPLOYEE_DETAILS_ACTION');
export const getStoreListingAction = ofEmployee('FETCH_STORE_LISTING_ACTION', 'empCode');
export const fetchOfflineStoreList = ofEmployee('FETCH_OFFLINE_STORE_LIST');
export const getChecklistAccessAction = ofEmployee('FETCH_CHECKLIST_ACCESS_ACTION');
export const getStorePerformanceAccessAction = ofEmployee('FETCH_STORE_PERFORMANCE_ACCESS_ACTION');
export const fetchOLOAccessDetailsByRole = ofEmployee(
  'FETCH_OLO_ACCESS_DETAILS_BY_ROLE',
  'employeeId',
  'OLO_ACCESS',
);
export const fetchInventoryAccessDetailsByRole = ofEmployee(
  'FETCH_INVENTORY_ACCESS_DETAILS_BY_ROLE',
  'employeeId',
  'INVENTORY_ACCESS',
);

export const getStoreStatusAction = (storeId: string) =>
  requestAction('GET_STORE_STATUS_ACTION', { variables: { storeId }, fields: { storeId } });
export const fetchChannelList = (storeId: string) =>
  requestAction('FETCH_CHANNEL_LIST_HOME', {
    route: 'FETCH_CHANNEL_LIST_ACTION',
    variables: { storeId },
    fields: { storeId },
  });
/** Sent when a switch-off has expired: the channels may have to be switched on again. */
export const autoResumeAction = (storeId: string) => ({ type: 'AUTO_RESUME_ACTION', storeId });

export const fetchOLOInsightAction = (
  empDetail: string,
  fromDate: number,
  toDate: number,
  target: Period,
) =>
  requestAction('FETCH_OLO_INSIGHT_ACTION', {
    variables: { empDetail, fromDate, toDate },
    fields: { target },
  });
export const fetchInventoryInsightDetails = (
  empDetail: string,
  fromDate: number,
  toDate: number,
  selectedTab: number,
  target: Period,
) =>
  requestAction('FET_INVENTORY_INSIGHT_ACTION', {
    variables: { empDetail, fromDate, toDate },
    fields: { selectedTab, target },
  });

export const selectStore = (data: string) => ({ type: 'STORE_DETAIL', data });
export const setSelectedStoreData = (data = '') => ({ type: 'SELECTED_STORE_DATA', data });
export const setDefaultSelectedStoreData = (data = '') => ({
  type: 'SELECTED_DEFAULT_STORE_DATA',
  data,
});
export const setAggregateSelectedStoreData = (data = '') => ({
  type: 'SELECTED_AGGREGATE_STORE_DATA',
  data,
});
/** Selects a store for the home and both dashboards. */
export const chooseStore = (storeId: string) => [
  setSelectedStoreData(storeId),
  setDefaultSelectedStoreData(storeId),
  setAggregateSelectedStoreData(storeId),
];
export const setStoreSelectionRestorePoint = (store: string | null) => ({
  type: 'SET_SELECTED_STORE_RESTORE_POINT',
  payload: { store },
});
/**
 * Selects all stores for a push message, which may be about any of them. The dashboards follow when
 * people return to the home, so that both show the same stores.
 */
export const showAllStores = (): AppAction[] => {
  const { selectedStore, homeStoreSelectedPrev } = getStore().getState().homeState;
  if (selectedStore === ALLSTORES) return [];
  return [
    setStoreSelectionRestorePoint(homeStoreSelectedPrev ?? ALLSTORES),
    setSelectedStoreData(ALLSTORES),
  ];
};
export const setNavigationScreenOnNotification = (navigationScreen: string) => ({
  type: 'NOTIFICATION_REDIRECTION',
  navigationScreen,
});
export const fetchStoreListAction = () => ({ type: 'FETCH_STORE_LIST' });

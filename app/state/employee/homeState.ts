import { AppConstants } from '@/core/constants';
import { ACCESS_LEVELS } from '@/core/constants/shared';
import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import type { AppAction } from '@/core/store';
import {
  getAppRole,
  type InventoryAccessRecord,
  isEmpty,
  type OloAccessRecord,
} from '@/core/utils';
import type { ServerError } from '@/network/apiClient';
import { callServer } from '@/network/restService';
import { tellNothing } from '@/state/arrivals';
import { initially } from '@/state/initially';
import { IGNORE, NO_REQUESTS } from '@/state/requests';
import { defineSlice } from '@/state/slice';
import type { ChannelStatus, Employee, Period, StoreStatus } from './records';
import { getStopped, getSwitchOffEnd, withEnds } from './switchOff';

const { ALLSTORES, GDM, DYDM, DM, CORPORATE } = AppConstants;
const { ACCESS_NONE } = ACCESS_LEVELS;

type Insights = Record<Period, object>;
const noInsights: Insights = { thisWeek: {}, thisMonth: {}, lastMonth: {} };

export interface HomeState {
  checklistAccessType: string;
  checklistSummaryAccessType: string;
  storePerformanceAccessType: string;
  /** Until it is known who the employee is. */
  homeScreenLoader: boolean;
  /** The store of somebody who works in one. */
  storeId: string;
  /** How many stores of the area have a problem, and how many wait for a decision. */
  allStoreWidget: { offlineStores?: number; newOloOffRequests?: number };
  allStoreWidgetLoader: boolean;
  storeList: { id: number; title: string }[];
  totalStoreListCount: number;
  /** The role, reduced to the four groups that the home distinguishes. */
  userType: string;
  /** The store picked on the home screen, or "All Stores". */
  selectedStore: string;
  /** The stores that the daily and the aggregated dashboards open with. */
  defaultStore: string;
  aggregateStoreId: string;
  isAggregateStoreSelect: boolean;
  offlineStoreList: object[];
  offlineStoreListLoader: boolean;
  offlineStoreListError: ServerError;
  employeeDetails: Employee | null;
  /**
   * The screen that a tapped push message leads to. The home opens it once the employee is known.
   */
  navigationScreenOnNotification: string;
  /** The current store's channels that are off, and the request that switched them off. */
  getStoreStatus: ChannelStatus[];
  storeStatusLoader: boolean;
  /** When the last of them may take orders again, by the phone's clock. */
  switchOffEnd: number | null;
  oloOffRequestId: string | null;
  requestStatus: string | null;
  oloEnabled: boolean;
  mainChannelList: object[];
  accessLevel: OloAccessRecord;
  inventoryAccessLevel: InventoryAccessRecord;
  /** Why the server refuses the employee. */
  errorData: ServerError | '';
  oloInsightData: Insights;
  oloInsightLoader: boolean;
  oloInsightError: ServerError;
  inventoryInsightData: Insights;
  inventoryInsightLoader: boolean;
  inventoryInsightError: ServerError;
  insightSelectedTab: number;
  /** The home's own store, while a store picked in another feature is shown. */
  homeStoreSelectedPrev: string | null;
}

declare module '@/core/store' {
  interface AppState {
    homeState: HomeState;
  }
}

// For the old store pickers. The current one lists the employee's stores.
const STORE_LIST = [
  { id: 1, title: ALLSTORES },
  ...Array.from({ length: 10 }, (_, index) => ({ id: index + 2, title: `KRV${66101 + index}` })),
];

const initial: HomeState = {
  checklistAccessType: ACCESS_NONE,
  checklistSummaryAccessType: ACCESS_NONE,
  storePerformanceAccessType: ACCESS_NONE,
  homeScreenLoader: true,
  storeId: '',
  allStoreWidget: {},
  allStoreWidgetLoader: false,
  storeList: [],
  totalStoreListCount: 0,
  userType: GDM,
  selectedStore: '',
  defaultStore: '',
  aggregateStoreId: ALLSTORES,
  isAggregateStoreSelect: false,
  offlineStoreList: [],
  offlineStoreListLoader: false,
  offlineStoreListError: {},
  employeeDetails: null,
  navigationScreenOnNotification: '',
  getStoreStatus: [],
  storeStatusLoader: false,
  switchOffEnd: null,
  oloOffRequestId: null,
  requestStatus: null,
  oloEnabled: true,
  mainChannelList: [],
  accessLevel: {},
  inventoryAccessLevel: {},
  errorData: '',
  oloInsightData: noInsights,
  oloInsightLoader: false,
  oloInsightError: {},
  inventoryInsightData: noInsights,
  inventoryInsightLoader: true,
  inventoryInsightError: {},
  insightSelectedTab: 0,
  homeStoreSelectedPrev: null,
};

type Current = Pick<HomeState, 'userType' | 'storeId' | 'selectedStore'>;

/** The store that the home is about: one's own, or the one picked. */
const storeOf = ({ userType, storeId, selectedStore }: Current) =>
  userType === GDM ? storeId : selectedStore;

/** True for a line manager who has all stores selected. */
export const checkShowAllWidget = ({ userType, selectedStore }: Current) =>
  (userType === DM || userType === CORPORATE) && selectedStore === ALLSTORES;

/** Clears the channels when the store changes. */
const withStore = (state: HomeState, change: Partial<HomeState>): Partial<HomeState> =>
  storeOf({ ...state, ...change }) === storeOf(state)
    ? change
    : {
        ...change,
        ...initially(
          initial,
          'getStoreStatus',
          'switchOffEnd',
          'oloOffRequestId',
          'requestStatus',
          'oloEnabled',
          'mainChannelList',
        ),
      };

/**
 * The employee's role decides which store the home shows first. Somebody with a single store may
 * have its id in place of a list.
 */
const employeeFound = (state: HomeState, { payload }: { payload?: Employee }) => {
  const employee = payload as Employee;
  // They are asked for again and again. An answer that doesn't name the stores takes none away.
  const known = state.employeeDetails;
  const storeId = [employee.storeId ?? known?.storeId ?? []].flat();
  const stores = employee.stores ?? known?.stores ?? [];
  const userType = getAppRole(employee.appRole);
  const worksInStore = userType === GDM || userType === DYDM;
  // A late answer must not replace the store that was picked meanwhile.
  const keepsPick = userType !== GDM && storeId.includes(state.selectedStore);
  const store = (keepsPick ? state.selectedStore : worksInStore && storeId[0]) || ALLSTORES;
  return withStore(state, {
    employeeDetails: { ...employee, storeId, stores, storesWithName: stores },
    userType,
    storeId: worksInStore || store === ALLSTORES ? store : '',
    selectedStore: store,
    totalStoreListCount: storeId.length,
    homeScreenLoader: false,
    errorData: '',
  });
};

const isOfCurrentStore = (state: HomeState, { storeId }: AppAction) => storeId === storeOf(state);

/** An empty answer to a renewal tells nothing: the known levels stay. */
const askForAccess = async (action: AppAction) => {
  const answer = await callServer(action);
  return action.isSilent && isEmpty(answer) ? tellNothing() : answer;
};

export const homeSlice = defineSlice<HomeState>({
  name: 'homeState',
  initial,
  chosenStores: ['defaultStore', 'aggregateStoreId', 'homeStoreSelectedPrev'],
  transient: ['navigationScreenOnNotification'],
  requests: [
    {
      type: 'GET_STORE_STATUS_ACTION',
      results: 'GET_STORE_STATUS',
      data: 'getStoreStatus',
      loader: 'storeStatusLoader',
      error: null,
      failed: 'keep',
      pick: (status: StoreStatus, action, state) =>
        status.storeId === action.storeId && isOfCurrentStore(state, action) ? status : IGNORE,
    },
    {
      type: 'FETCH_CHANNEL_LIST_HOME',
      data: 'mainChannelList',
      loader: null,
      error: null,
      failed: 'keep',
      pick: ({ channelList }, action, state) =>
        channelList && isOfCurrentStore(state, action) ? channelList : IGNORE,
    },
    {
      type: 'FETCH_STORE_LISTING_ACTION',
      results: 'FETCH_STORE_LISTING',
      data: 'allStoreWidget',
      error: null,
      failed: 'keep',
      pick: (counts) => ('offlineStores' in counts ? counts : IGNORE),
    },
    {
      type: 'FETCH_OFFLINE_STORE_LIST',
      data: 'offlineStoreList',
      empty: [],
      pick: ({ storeInfoList }) => storeInfoList ?? [],
    },
    {
      type: 'FETCH_CHECKLIST_ACCESS_ACTION',
      results: 'FETCH_CHECKLIST_ACCESS',
      data: 'checklistAccessType',
      loader: null,
      error: null,
      failed: 'keep',
    },
    {
      type: 'FETCH_STORE_PERFORMANCE_ACCESS_ACTION',
      results: 'FETCH_STORE_PERFORMANCE_ACCESS',
      data: 'storePerformanceAccessType',
      loader: null,
      error: null,
      failed: 'keep',
      pick: ({ view_store_performance = ACCESS_NONE }) => view_store_performance,
    },
    {
      type: 'FETCH_OLO_ACCESS_DETAILS_BY_ROLE',
      results: 'FETCH_OLO_ACCESS_DETAILS',
      failure: 'FAILURE',
      data: 'accessLevel',
      loader: null,
      error: null,
      empty: {},
      ask: askForAccess,
    },
    {
      type: 'FETCH_INVENTORY_ACCESS_DETAILS_BY_ROLE',
      results: 'FETCH_INVENTORY_ACCESS_DETAILS',
      failure: 'FAILURE',
      data: 'inventoryAccessLevel',
      loader: null,
      error: null,
      empty: {},
      ask: askForAccess,
    },
    {
      type: 'FETCH_OLO_INSIGHT_ACTION',
      data: 'oloInsightData',
      failed: 'keep',
      pick: (insights, { target }, state) => ({ ...state.oloInsightData, [target]: insights }),
    },
    {
      type: 'FET_INVENTORY_INSIGHT_ACTION',
      data: 'inventoryInsightData',
      failed: 'keep',
      pick: (insights, { target }, state) => ({
        ...state.inventoryInsightData,
        [target]: insights,
      }),
    },
  ],
  on: {
    FETCH_EMPLOYEE_DETAILS_SUCCESS: employeeFound,
    EMPLOYEE_DETAILS_ERROR_MESSAGE: (_, { payload }) => ({
      errorData: payload,
      homeScreenLoader: false,
    }),
    GET_STORE_STATUS_SUCCESS: (_, { payload }: { payload?: StoreStatus }) => ({
      getStoreStatus: withEnds(getStopped(payload)),
      switchOffEnd: getSwitchOffEnd(getStopped(payload)),
      oloOffRequestId: payload?.requestId ?? null,
      requestStatus: payload?.requestStatus ?? null,
      oloEnabled: payload?.oloEnabled ?? true,
      storeStatusLoader: false,
    }),
    FETCH_CHECKLIST_ACCESS_SUCCESS: (_, { payload }) => ({
      checklistAccessType: payload.view_checklist ?? ACCESS_NONE,
      checklistSummaryAccessType: payload.view_checklist_summary ?? ACCESS_NONE,
    }),
    STORE_DETAIL: (state, { data }) => withStore(state, { storeId: data, selectedStore: data }),
    SELECTED_STORE_DATA: (state, { data }) => withStore(state, { selectedStore: data }),
    SELECTED_DEFAULT_STORE_DATA: (_, { data }) => ({ defaultStore: data }),
    SELECTED_AGGREGATE_STORE_DATA: (_, { data }) => ({
      aggregateStoreId: data,
      isAggregateStoreSelect: true,
    }),
    SET_SELECTED_STORE_RESTORE_POINT: (_, { payload }) => ({
      homeStoreSelectedPrev: payload.store,
    }),
    FETCH_STORE_LIST: () => ({ storeList: STORE_LIST }),
    NOTIFICATION_REDIRECTION: (_, { navigationScreen }) => ({
      navigationScreenOnNotification: navigationScreen,
    }),
    FET_INVENTORY_INSIGHT_ACTION: (_, { selectedTab }) => ({ insightSelectedTab: selectedTab }),
    // A push message may be tapped before signing in.
    [LOGOUT_ACTION_SUCCESS]: ({ navigationScreenOnNotification }) => ({
      ...initial,
      ...NO_REQUESTS,
      navigationScreenOnNotification,
    }),
  },
});

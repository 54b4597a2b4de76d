import dayjs from 'dayjs';
import { AppConstants } from '@/core/constants';
import { getStoreID, getUserType } from '@/core/session';
import type { AppState } from '@/core/store';
import type { ServerError } from '@/network/apiClient';
import { requestAction } from '@/network/request';
import type { RequestLog } from '@/state/requests';
import { setter } from '@/state/setter';
import { defineSlice } from '@/state/slice';
import type { Manager, Performance, CategorySummary as Summary } from './records';

interface StorePerformanceState {
  /** A store or "All Stores". Null means the home's store. */
  selectedStore: string | null;
  /** The store by which a manager's figures are filtered; null for all. */
  managerSelectedStoreId: string | null;

  storePerformanceDetails: Performance;
  storePerformanceDetailsLoader: boolean;
  storePerformanceDetailsError: ServerError;
  categorySummary: Summary;
  isCategorySummaryLoading: boolean;
  categorySummaryError: ServerError;
  /** The employee's team. */
  storePerformanceManagerList: Manager[];
  storePerformanceManagerListLoader: boolean;
  storePerformanceManagerListError: ServerError;

  /** A manager's figures. Separate, so that the screen below keeps its own. */
  managerPerformance: Performance;
  managerPerformanceLoader: boolean;
  managerPerformanceError: ServerError;
  managerSummary: Summary;
  managerSummaryLoader: boolean;
  managerSummaryError: ServerError;
}

declare module '@/core/store' {
  interface AppState {
    StorePerformance: StorePerformanceState & RequestLog;
  }
}

export const performanceSlice = defineSlice<StorePerformanceState>({
  name: 'StorePerformance',
  initial: {
    selectedStore: null,
    managerSelectedStoreId: null,
    storePerformanceDetails: {},
    storePerformanceDetailsLoader: false,
    storePerformanceDetailsError: {},
    categorySummary: {},
    isCategorySummaryLoading: false,
    categorySummaryError: {},
    storePerformanceManagerList: [],
    storePerformanceManagerListLoader: false,
    storePerformanceManagerListError: {},
    managerPerformance: {},
    managerPerformanceLoader: false,
    managerPerformanceError: {},
    managerSummary: {},
    managerSummaryLoader: false,
    managerSummaryError: {},
  },
  requests: [
    { type: 'FETCH_STORE_PERFORMANCE_DETAILS', data: 'storePerformanceDetails', empty: {} },
    {
      type: 'FETCH_CATEGORY_SUMMARY_DETAILS',
      results: {
        loader: 'FETCH_CATEGORY_SUMMARY_REQUEST',
        success: 'FETCH_CATEGORY_SUMMARY_SUCCESS',
        failed: 'FETCH_CATEGORY_SUMMARY_FAIL',
      },
      data: 'categorySummary',
      loader: 'isCategorySummaryLoading',
      empty: {},
    },
    {
      type: 'FETCH_STORE_PERFORMANCE_MANAGER_LIST',
      data: 'storePerformanceManagerList',
      empty: [],
      pick: ({ list }) => list ?? [],
    },
    { type: 'FETCH_MANAGER_PERFORMANCE', data: 'managerPerformance', empty: {} },
    { type: 'FETCH_MANAGER_SUMMARY', data: 'managerSummary', empty: {} },
  ],
  transient: ['managerSelectedStoreId'],
  chosenStores: ['selectedStore'],
  on: {
    FETCH_SELECTED_STORE: (_, { payload }) => ({ selectedStore: payload }),
    SET_MANAGER_SELECTED_STOREID: (_, { payload }) => ({ managerSelectedStoreId: payload }),
  },
});

const isOfOneStore = () => getUserType() === AppConstants.GDM;

/** The dashboard's store. Store managers always see their own. */
export const getPerformanceStore = ({ StorePerformance: { selectedStore } }: AppState) =>
  (!isOfOneStore() && selectedStore) || getStoreID();

export const StoreSelection = (storeId: string | null) => ({
  type: 'FETCH_SELECTED_STORE',
  payload: isOfOneStore() ? getStoreID() : storeId,
});
export const saveSelectedManagerStoreId = setter<string | null>('SET_MANAGER_SELECTED_STOREID');

/** The person whose figures are loaded. */
type Person = Pick<Manager, 'employeeCode'> & { role?: string | null };

/** Requests today's figures of stores. */
const askForStores =
  (type: string) =>
  (storeIds: readonly string[], { employeeCode, role }: Person) =>
    requestAction(type, {
      route: 'FETCH_STORE_PERFORMANCE_DETAILS',
      data: { storeIds, date: dayjs().format('DD-MM-YYYY'), employeeCode, role },
    });
const askForPerson =
  (type: string, route = type) =>
  ({ employeeCode, role }: Person) =>
    requestAction(type, { route, variables: { employeeCode, role } });

export const fetchStorePerformanceDetails = askForStores('FETCH_STORE_PERFORMANCE_DETAILS');
export const fetchManagerPerformance = askForStores('FETCH_MANAGER_PERFORMANCE');
export const fetchStorePerformanceManagersListAction = askForPerson(
  'FETCH_STORE_PERFORMANCE_MANAGER_LIST',
);
export const CategorySummary = askForPerson(
  'FETCH_CATEGORY_SUMMARY_DETAILS',
  'FETCH_CATEGORY_SUMMARY',
);
export const fetchManagerSummary = askForPerson('FETCH_MANAGER_SUMMARY', 'FETCH_CATEGORY_SUMMARY');

import type { DateRange } from '@/components/dates/DateSheet';
import { earlierOf } from '@/components/requests/earlier';
import {
  DEFAULT_CHANNEL_FILTER_SELECTED,
  getSelectedChannelList,
} from '@/components/requests/filter';
import type { DurationRange } from '@/core/constants/shared';
import { getLoggedInEmpId } from '@/core/session';
import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import { asList } from '@/core/utils/asList';
import { requestAction } from '@/network/request';
import { getServerTime } from '@/network/serverClock';
import { IGNORE, type RequestFields, requestFields } from '@/state/requests';
import { defineSlice } from '@/state/slice';
import type * as Inventory from '../records';
import {
  getEndDateTime,
  getFromDateTime,
  getTab,
  type ReportLists,
  type ReportTab,
  unfilteredReport,
} from '../rules';

interface Answers {
  filteredInventoryRequestList: ReportLists;
  /** Requests from before the days of the report. */
  earlierInventoryRequestList: ReportLists;
  /** "All" is the last entry. */
  categoryList: string[];
  requestDetails: Inventory.StoredRequest | null;
  /** The requested extension of a running request. */
  requestedExtension: Inventory.StoredRequest | null;
  inventoryProductsOffByRequestId: Inventory.RequestProducts | null;
}

interface InventoryReportState extends RequestFields<Answers> {
  /** The filters. Without dates the report covers today. */
  selectedChannelList: string[];
  selectedDurationList: DurationRange | null;
  calendarSelectedDates: DateRange;
  /** Set by push messages, because they may be about any store. */
  isOfAllStores: boolean;

  /** The initial tab. A new object for each push message, so that an open report notices it. */
  inventoryInitialTab: { value: ReportTab };
}

declare module '@/core/store' {
  interface AppState {
    InventoryReportState: InventoryReportState;
  }
}

const noChoice = {
  selectedChannelList: [DEFAULT_CHANNEL_FILTER_SELECTED],
  selectedDurationList: null,
};
const noFilter = {
  ...noChoice,
  calendarSelectedDates: { startDate: null, endDate: null },
  isOfAllStores: false,
};

const initial: InventoryReportState = {
  ...requestFields<Answers>({
    filteredInventoryRequestList: unfilteredReport({}),
    earlierInventoryRequestList: unfilteredReport({}),
    categoryList: [],
    requestDetails: null,
    requestedExtension: null,
    inventoryProductsOffByRequestId: null,
  }),
  ...noFilter,
  inventoryInitialTab: { value: 'PENDING' },
};

export const inventoryReportSlice = defineSlice<InventoryReportState>({
  name: 'InventoryReportState',
  initial,
  omitsNulls: true,
  requests: [
    {
      type: 'FETCH_INVENTORY_REPORT',
      data: 'filteredInventoryRequestList',
      pick: unfilteredReport,
      failed: 'keep',
    },
    earlierOf('earlierInventoryRequestList', (found: Inventory.Report[][]) =>
      unfilteredReport({
        inventoryRequests: found.flat().flatMap((one) => asList(one.inventoryRequests)),
      }),
    ),
    {
      type: 'FETCH_INVENTORY_CATEGORIES',
      data: 'categoryList',
      pick: (answer) =>
        Array.isArray(answer) ? [...answer, DEFAULT_CHANNEL_FILTER_SELECTED] : IGNORE,
    },
    { type: 'FETCH_INV_REQUEST_BY_ID', data: 'requestDetails', fresh: true },
    {
      type: 'FETCH_INVENTORY_EXTENSION',
      data: 'requestedExtension',
      fresh: true,
      pick: (report: Inventory.Report, { requestId }) =>
        unfilteredReport(report).PENDING.find((request) => request.requestId === requestId) ?? null,
    },
    {
      type: 'FETCH_INVENTORY_OFF_PRODUCTS_BY_REQUEST_ID',
      data: 'inventoryProductsOffByRequestId',
      fresh: true,
    },
  ],
  on: {
    FILTER_INVENTORY_REPORT: (_, { selectedCategory, selectedDuration }) => ({
      selectedChannelList: selectedCategory,
      selectedDurationList: selectedDuration,
    }),
    FILTER_INVENTORY_REPORT_BYDATE: (_, { startDate, endDate }) => ({
      calendarSelectedDates: { startDate, endDate },
    }),
    CLEAR_INVENTORY_FILTER: () => noFilter,
    INVENTORY_REQUEST_MOVED: (
      { filteredInventoryRequestList, earlierInventoryRequestList },
      { request },
    ) => {
      const tab = getTab(request) ?? 'PENDING';
      const without = (lists: ReportLists) => ({
        ...lists,
        [tab]: lists[tab].filter(({ requestId }) => requestId !== request.requestId),
      });
      return {
        filteredInventoryRequestList: without(filteredInventoryRequestList),
        earlierInventoryRequestList: without(earlierInventoryRequestList),
      };
    },
    INVENTORY_REPORT_STORE_CHOSEN: () => ({ isOfAllStores: false }),
    INVENTORY_INITIAL_TAB_ACTION: (_, { payload, isOfAllStores }) => ({
      ...(isOfAllStores && noFilter),
      inventoryInitialTab: { value: payload },
      isOfAllStores,
    }),
    [LOGOUT_ACTION_SUCCESS]: () => initial,
  },
  // After a restart the report isn't opened again.
  transient: [
    'selectedChannelList',
    'selectedDurationList',
    'calendarSelectedDates',
    'isOfAllStores',
  ],
});

interface ReportFilter {
  storeIds: string[];
  categories: string[];
  duration: DurationRange | null;
  dates: DateRange;
  /** Empty for all tabs. */
  statuses: ReportTab[];
}

const queryOf = ({
  storeIds,
  categories,
  duration,
  dates: { startDate, endDate },
  statuses,
}: ReportFilter): Inventory.ReportQuery => ({
  employeeId: getLoggedInEmpId() ?? '',
  storeIds,
  categories: getSelectedChannelList(categories),
  fromDuration: duration?.lower ?? null,
  toDuration: duration?.upper ?? null,
  fromDate: getFromDateTime(startDate),
  toDate: getEndDateTime(startDate, endDate),
  statuses,
});

export const fetchInventoryReportAction = (filter: ReportFilter) =>
  requestAction('FETCH_INVENTORY_REPORT', { data: queryOf(filter) });

/** Requesting the id gives the running request. Its extension is only in the report. */
export const fetchExtensionAction = (running: Inventory.StoredRequest) => {
  const { requestId, locationCode, storeId = locationCode ?? '', submissionTimeStamp } = running;
  const submitted = (submissionTimeStamp ?? 0) * 1000;
  return requestAction('FETCH_INVENTORY_EXTENSION', {
    route: 'FETCH_INVENTORY_REPORT',
    fields: { requestId },
    data: queryOf({
      storeIds: [storeId],
      categories: noChoice.selectedChannelList,
      duration: null,
      dates: { startDate: new Date(submitted), endDate: new Date(getServerTime(submitted)) },
      statuses: ['PENDING'],
    }),
  });
};

/** The categories for the filter. */
export const fetchCategoryList = () =>
  requestAction('FETCH_INVENTORY_CATEGORIES', {
    route: 'FETCH_CATEGORY_LIST_ACTION',
    variables: { empId: getLoggedInEmpId() },
  });

const ofRequest = (type: string) => (requestId: number) =>
  requestAction(type, { variables: { requestId } });

export const fetchInvRequestAction = ofRequest('FETCH_INV_REQUEST_BY_ID');
/** For requests that were opened from a notification. */
export const fetchInventoryByRequestId = (requestId: number) =>
  requestAction('FETCH_INV_REQUEST_BY_ID', {
    route: 'FETCH_INVENTORY_DETAILS',
    variables: { requestId },
  });
export const fetchInventoryOffProductsByReqIdAction = ofRequest(
  'FETCH_INVENTORY_OFF_PRODUCTS_BY_REQUEST_ID',
);

export const setFilterAction = (
  selectedCategory: string[],
  selectedDuration: DurationRange | null,
) => ({
  type: 'FILTER_INVENTORY_REPORT',
  selectedCategory: selectedCategory.length ? selectedCategory : noChoice.selectedChannelList,
  selectedDuration,
});
export const setInventoryReportDate = ({ startDate, endDate }: DateRange) => ({
  type: 'FILTER_INVENTORY_REPORT_BYDATE',
  startDate,
  endDate,
});
export const clearInventoryFilter = () => ({ type: 'CLEAR_INVENTORY_FILTER' });
/** Shows the chosen store again, after a push message has led to all stores. */
export const followChosenStore = () => ({ type: 'INVENTORY_REPORT_STORE_CHOSEN' });
export const inventoryInitialTabAction = (payload: ReportTab, isOfAllStores = false) => ({
  type: 'INVENTORY_INITIAL_TAB_ACTION',
  payload,
  isOfAllStores,
});

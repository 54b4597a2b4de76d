import type { DateRange } from '@/components/dates/DateSheet';
import { addMissing, earlierOf } from '@/components/requests/earlier';
import { DEFAULT_CHANNEL_FILTER_SELECTED } from '@/components/requests/filter';
import { AppConstants } from '@/core/constants';
import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import { getText } from '@/core/texts';
import { asList } from '@/core/utils/asList';
import type { ServerError } from '@/network/apiClient';
import { requestAction } from '@/network/request';
import { IGNORE, type RequestFields, requestFields } from '@/state/requests';
import { defineSlice } from '@/state/slice';
import type * as Olo from '../records';
import { getFromDuration, getToDuration, getValidDate, isCurrent } from '../rules';

const { REQ_PENDING, REQ_APPROVED, REQ_REJECT, REQ_REJECTED, REQ_COMPLETED } = AppConstants;

/** The tabs of the report. "REJECT" contains the requests with the status "REJECTED". */
export type ReportTab = typeof REQ_PENDING | typeof REQ_APPROVED | typeof REQ_REJECT;

interface Answers {
  /** The names of the channels. "All" is the last entry. */
  channelList: string[];
  durationList: string[];
  /** Requests from before the days of the report. */
  earlierOLORequestList: ReportLists;
}

type ReportLists = Record<ReportTab, Olo.OloRequest[]>;

interface OLOReportsState extends RequestFields<Answers> {
  filteredOLORequestList: ReportLists;
  oloReportLoader: boolean;
  oloReportError: ServerError;

  /** The filters. Without dates the report covers today. */
  selectedChannelList: string[];
  selectedDurationList: string | null;
  selectedDates: DateRange;
  /** Set by push messages, because they may be about any store. */
  isOfAllStores: boolean;

  /** The initial tab. A new object for each push message, so that an open list notices it. */
  initialRoute: { title: string };

  extendDetails: Olo.OloRequest | null;
  extendLoader: boolean;
  extendError: ServerError;
}

declare module '@/core/store' {
  interface AppState {
    OLOReportsState: OLOReportsState;
  }
}

const noFilter = {
  selectedChannelList: [DEFAULT_CHANNEL_FILTER_SELECTED],
  selectedDurationList: null,
  selectedDates: { startDate: null, endDate: null },
  isOfAllStores: false,
};

const NO_REQUESTS: ReportLists = { [REQ_PENDING]: [], [REQ_APPROVED]: [], [REQ_REJECT]: [] };

const initial: OLOReportsState = {
  ...requestFields<Answers>({
    channelList: [],
    durationList: [],
    earlierOLORequestList: NO_REQUESTS,
  }),
  ...noFilter,
  filteredOLORequestList: NO_REQUESTS,
  oloReportLoader: false,
  oloReportError: {},
  initialRoute: { title: getText('pendingTab') },
  extendDetails: null,
  extendLoader: false,
  extendError: {},
};

const STATUSES: Record<ReportTab, string[]> = {
  [REQ_PENDING]: [REQ_PENDING],
  [REQ_APPROVED]: [REQ_APPROVED, REQ_COMPLETED],
  [REQ_REJECT]: [REQ_REJECTED],
};

/** Adds earlier requests that are still running or pending. */
export const withEarlier = (lists: ReportLists, earlier = NO_REQUESTS): ReportLists => {
  const of = (tab: ReportTab) =>
    addMissing(lists[tab], earlier[tab].filter(isCurrent), ({ requestId }) => requestId);
  return {
    [REQ_PENDING]: of(REQ_PENDING),
    [REQ_APPROVED]: of(REQ_APPROVED),
    [REQ_REJECT]: of(REQ_REJECT),
  };
};

const sortByTab = ({ requestsList }: Olo.RequestList) => {
  if (!requestsList) return IGNORE;
  const tabs = Object.entries(STATUSES).map(([tab, statuses]) => [
    tab,
    requestsList.filter(({ requestStatus }) => statuses.includes(requestStatus)),
  ]);
  return Object.fromEntries(tabs);
};

export const reportsSlice = defineSlice<OLOReportsState>({
  name: 'OLOReportsState',
  initial,
  omitsNulls: true,
  requests: [
    {
      type: 'FETCH_OLO_REPORT',
      results: { loader: 'OLO_REPORT_LOADER', success: 'FILTER_OLO_REPORT_SUCCESS' },
      data: 'filteredOLORequestList',
      stem: 'oloReport',
      pick: sortByTab,
      failed: 'keep',
    },
    earlierOf('earlierOLORequestList', (found: Olo.RequestList[][]) =>
      sortByTab({ requestsList: found.flat().flatMap((one) => asList(one.requestsList)) }),
    ),
    {
      type: 'FETCH_ALL_CHANNEL_LIST_ACTION',
      results: 'FETCH_ALL_CHANNEL_LIST',
      data: 'channelList',
      pick: (names: string[]) => [...names, DEFAULT_CHANNEL_FILTER_SELECTED],
    },
    {
      type: 'FETCH_DURATION_LIST_ACTION',
      results: { success: 'FETCH_DURATION_LIST_SUCCESS_FILTER' },
      data: 'durationList',
    },
    {
      type: 'FETCH_EXTEND_REQUEST',
      results: { loader: 'EXTEND_LOADER' },
      data: 'extendDetails',
      stem: 'extend',
      fresh: true,
    },
  ],
  on: {
    FILTER_OLO_REPORT: (_, { selectedChannels, selectedDuration }) => ({
      selectedChannelList: selectedChannels,
      selectedDurationList: selectedDuration,
    }),
    FILTER_OLO_REPORT_BYDATE: (_, { startDate, endDate }) => ({
      selectedDates: { startDate, endDate },
    }),
    CLEAR_OLO_REPORT_FILTER: () => noFilter,
    OLO_REQUEST_DECIDED: ({ filteredOLORequestList, earlierOLORequestList }, decided) => {
      const without = (lists: ReportLists) => ({
        ...lists,
        [REQ_PENDING]: lists[REQ_PENDING].filter(
          ({ requestId }) => requestId !== decided.requestId,
        ),
      });
      return {
        filteredOLORequestList: without(filteredOLORequestList),
        earlierOLORequestList: without(earlierOLORequestList),
      };
    },
    OLO_REPORT_STORE_CHOSEN: () => ({ isOfAllStores: false }),
    INITIAL_ROUTE_ACTION: (_, { data }) => ({
      ...noFilter,
      initialRoute: { title: data },
      isOfAllStores: true,
    }),
    [LOGOUT_ACTION_SUCCESS]: () => initial,
  },
  // After a restart the report isn't opened again.
  transient: ['selectedChannelList', 'selectedDurationList', 'selectedDates', 'isOfAllStores'],
});

export const fetchOLOReportAction = (
  storeIdList: string[],
  { startDate, endDate }: DateRange,
  duration: string | null,
  channelNames: string[],
) =>
  requestAction('FETCH_OLO_REPORT', {
    data: {
      storeIdList,
      startDate: getValidDate(startDate),
      endDate: getValidDate(endDate),
      fromDuration: getFromDuration(duration),
      toDuration: getToDuration(duration),
      channelNames,
    } satisfies Olo.ReportQuery,
  });

export const setFilterAction = (selectedChannels: string[], selectedDuration: string | null) => ({
  type: 'FILTER_OLO_REPORT',
  selectedChannels,
  selectedDuration,
});
export const setFilterByDateAction = ({ startDate, endDate }: DateRange) => ({
  type: 'FILTER_OLO_REPORT_BYDATE',
  startDate,
  endDate,
});
export const clearOloReportFilter = () => ({ type: 'CLEAR_OLO_REPORT_FILTER' });
/** Shows the chosen store again, after a push message has led to all stores. */
export const followChosenStore = () => ({ type: 'OLO_REPORT_STORE_CHOSEN' });

/** The channels for the filter. */
export const fetchChannelsToFilter = (storeIds: string[]) =>
  requestAction('FETCH_ALL_CHANNEL_LIST_ACTION', { data: { storeIds } });
export const fetchDurationsToFilter = () => requestAction('FETCH_DURATION_LIST_ACTION');

/** For push messages. */
export const initialRouteAction = (data: string) => ({ type: 'INITIAL_ROUTE_ACTION', data });

export const fetchExtendRequestAction = (requestId: string) =>
  requestAction('FETCH_EXTEND_REQUEST', {
    route: 'FETCH_REQUEST_DETAILS',
    variables: { requestId },
  });

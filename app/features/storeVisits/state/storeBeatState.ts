import type { AppAction } from '@/core/store';
import type { Seen } from '@/core/utils/merge';
import { askGateway } from '@/network/request';
import { callServer } from '@/network/restService';
import { lookFor } from '@/network/tryFor';
import { initially } from '@/state/initially';
import { type RequestFields, type RequestKind, requestFields } from '@/state/requests';
import { setter } from '@/state/setter';
import { defineSlice } from '@/state/slice';
import type * as Visits from '../records';
import { getOpenVisit, receiveStatus, renew } from './openVisit';
import { writes } from './writes';

interface Answers {
  nearestStoreData: Partial<Visits.VisitedStore>;
  startVisitData: Visits.Visit;
  saveVisitSuccessData: object;
  abandonVisitSuccessData: object;
  endVisitSuccessData: Visits.Visit;

  onGoingStatusData: Visits.OngoingStatus;
  onGoingStatusDataForCbhAndAbove: Partial<{ storesCoveredPercentage: string }>;
  visitedTaskData: Visits.VisitTask;

  visitsDashboardData: Visits.VisitsDashboard;
  myVisitReportsData: Visits.Page<Visits.Visit>;
  visitInfoStoreData: Visits.VisitFigures;
  reporteesAnalyticsData: Visits.ReporteeFigures;
  visitedManagersData: Partial<{ managerDetails: Visits.VisitedManager[] }>;
  visitedStoresData: Visits.Page<Visits.StoreWithVisits>;
  analyticsInfoData: Visits.VisitFigures;
  visitsListByIdData: Visits.Page<Visits.Visit>;

  visitByIdData: Visits.Visit;
  lastVisitByStoreData: Visits.Visit;
  lastVisitInfoData: Visits.Visit;
  oloInsightDataStoreBeat: Visits.OloInsight;
}

export interface StoreBeatState extends RequestFields<Answers> {
  /** The entries of all loaded pages. */
  visitedStoreList: Visits.StoreWithVisits[];
  isStoreListLoadMore: boolean;
  visitsListByIdListing: Visits.Visit[];
  isVisitsListsLoadMoreLoading: boolean;

  /** What the server had of the open visit, see `keepSaved`. */
  seenVisit: Seen;

  /** Tasks that were created during the visit. The next save sends them to the server. */
  storeVisitTaskData: Visits.CreatedTask[];
  storeVisitTicketData: Visits.LinkedTicket[];

  /** The store of the visit; "" if there is none. */
  selectedStoreBeatStore: string;
  /** The phone's position when the store was looked up. */
  userCoordinate: Visits.Coordinates;
  /** If set, other features show the visited store instead of their own. */
  setBeatScreen: string | null;
  /** The period of the managers' views; empty until one is selected. */
  selectedDurationData: Visits.VisitPeriod;
}

/** Tasks and tickets that were created during a visit. */
export type Created = Pick<StoreBeatState, 'storeVisitTaskData' | 'storeVisitTicketData'>;

declare module '@/core/store' {
  interface AppState {
    storeBeatState: StoreBeatState;
  }
}

type Name = keyof StoreBeatState & string;

const initial: StoreBeatState = {
  ...requestFields<Answers>({
    nearestStoreData: {},
    startVisitData: {},
    saveVisitSuccessData: {},
    abandonVisitSuccessData: {},
    endVisitSuccessData: {},
    onGoingStatusData: {},
    onGoingStatusDataForCbhAndAbove: {},
    visitedTaskData: {},
    visitsDashboardData: {},
    myVisitReportsData: {},
    visitInfoStoreData: {},
    reporteesAnalyticsData: {},
    visitedManagersData: {},
    visitedStoresData: {},
    analyticsInfoData: {},
    visitsListByIdData: {},
    visitByIdData: {},
    lastVisitByStoreData: {},
    lastVisitInfoData: {},
    oloInsightDataStoreBeat: {},
  }),
  visitedStoreList: [],
  isStoreListLoadMore: false,
  visitsListByIdListing: [],
  isVisitsListsLoadMoreLoading: false,
  seenVisit: {},
  storeVisitTaskData: [],
  storeVisitTicketData: [],
  selectedStoreBeatStore: '',
  userCoordinate: {},
  setBeatScreen: null,
  selectedDurationData: {},
};

const look = (type: string, data: Name): RequestKind<StoreBeatState> => ({ type, data, empty: {} });

/** Only one is shown at a time, so the data of the last one is cleared first. */
const lookAnew = (type: string, data: Name) => ({ ...look(type, data), fresh: true });

const pause = (time: number) => new Promise<void>((resolve) => setTimeout(resolve, time));

/** People wait for this look at the server before a save. */
const RENEWAL_MS = 3000;

/** The server updates its figures with a delay. */
const COUNTING_MS = 2000;

/**
 * Other features create tasks and tickets. `of` names their visit (see `getVisitAtHand`), so that a
 * late answer isn't added to the next one.
 */
const collect =
  (field: 'storeVisitTaskData' | 'storeVisitTicketData') =>
  (state: StoreBeatState, { payload, of }: AppAction) => {
    const { visitId, storeId = state.selectedStoreBeatStore } = getOpenVisit(state);
    const isOurs = of === undefined || of === visitId || of === storeId;
    return isOurs ? { [field]: [...state[field], payload] } : {};
  };

const set =
  (field: Name) =>
  (_: StoreBeatState, { payload }: AppAction) => ({ [field]: payload });

export const storeBeat = defineSlice<StoreBeatState>({
  name: 'storeBeatState',
  initial,
  omitsNulls: true,
  requests: [
    lookAnew('GET_NEAREST_STORE', 'nearestStoreData'),
    ...writes,

    // After a failure an open visit stays visible.
    { ...look('ON_GOING_STATUS', 'onGoingStatusData'), failed: 'keep', pick: receiveStatus },
    {
      type: 'RENEW_VISIT',
      loader: null,
      error: null,
      // Without an answer in time the visit is saved as this phone knows it.
      ask: (action) => lookFor(RENEWAL_MS, action),
      pick: renew,
    },
    look('ON_GOING_STATUS_CBH_ABOVE', 'onGoingStatusDataForCbhAndAbove'),
    lookAnew('GET_TASK_DETAILS', 'visitedTaskData'),

    look('GET_VISITS_DASHBOARD_DATA', 'visitsDashboardData'),
    look('GET_MY_VISIT_REPORT', 'myVisitReportsData'),
    look('GET_VISIT_INFO_STORE', 'visitInfoStoreData'),
    look('REPORTEES_ANALYTICS', 'reporteesAnalyticsData'),
    look('GET_VISITED_MANAGERS_LIST', 'visitedManagersData'),
    {
      ...look('GET_VISITED_STORES_LIST', 'visitedStoresData'),
      pages: {
        list: 'visitedStoreList',
        more: 'isStoreListLoadMore',
        entries: 'content',
        id: 'storeId',
      },
    },
    look('ANALYTICS_BY_ID', 'analyticsInfoData'),
    {
      ...look('VISITS_LIST_BY_ID', 'visitsListByIdData'),
      pages: {
        list: 'visitsListByIdListing',
        more: 'isVisitsListsLoadMoreLoading',
        entries: 'content',
        id: 'visitId',
      },
    },

    lookAnew('GET_VISIT_BY_ID', 'visitByIdData'),
    lookAnew('LAST_VISIT_BY_STORE', 'lastVisitByStoreData'),
    lookAnew('GET_LAST_VISIT_INFO', 'lastVisitInfoData'),
    {
      ...lookAnew('FETCH_OLO_INSIGHT_STORE_BEAT', 'oloInsightDataStoreBeat'),
      ask: async (action) => {
        await pause(COUNTING_MS);
        return callServer(action);
      },
    },
  ],
  on: {
    GET_STORE_BEAT_TASKS_SUCCESS: collect('storeVisitTaskData'),
    GET_STORE_BEAT_TICKET_SUCCESS: collect('storeVisitTicketData'),
    SET_CREATED_FOR_VISIT: (_, { payload }) => payload,
    SET_SELECTED_BEAT_STORE: set('selectedStoreBeatStore'),
    SET_SELECTED_DURATION: set('selectedDurationData'),
    SET_USER_COORDINATES: set('userCoordinate'),
    SET_BEAT_SCREEN: set('setBeatScreen'),
    SET_SEEN_VISIT: set('seenVisit'),
    SET_OPEN_VISIT: ({ onGoingStatusData }, { payload }) => ({
      startVisitData: payload,
      onGoingStatusData: {
        ...onGoingStatusData,
        onGoingVisitStatus: true,
        storeVisitResponse: payload,
      },
    }),
    RESET_STORE_BEAT_STATE: ({ onGoingStatusData: { storesCovered } }) => ({
      ...initially(
        initial,
        'nearestStoreData',
        'startVisitData',
        'seenVisit',
        'storeVisitTaskData',
        'storeVisitTicketData',
        'selectedStoreBeatStore',
        'userCoordinate',
        'setBeatScreen',
      ),
      // Keeps the number of visited stores for the home.
      onGoingStatusData: storesCovered === undefined ? {} : { storesCovered },
    }),
  },
});

export const setSelectedStore = setter<string>('SET_SELECTED_BEAT_STORE');
export const setSelectedVisitDuration = setter<Visits.VisitPeriod>('SET_SELECTED_DURATION');
export const setUsersCoordinates = setter<Visits.Coordinates>('SET_USER_COORDINATES');
/** Restores tasks and tickets from the visit's draft. */
export const setCreated = setter<Created>('SET_CREATED_FOR_VISIT');

// Requests

/** The common parameters of the managers' requests. */
interface Question {
  empId: string;
  recordPeriod: string;
}
interface OfStores extends Question {
  stores: object[];
}
interface OfReportees extends OfStores {
  role: string;
}
/** For a single store or manager. */
type OfOne = Partial<Question & { storeId: string; role: string }>;
type OfLast = Partial<Question> & { storeId: string };

/** Offline it fails without a message, because people can select the store themselves. */
export const getNearestStore = (data: Visits.Coordinates & { empId: string; stores: object[] }) =>
  askGateway('GET_NEAREST_STORE', { data, worksOffline: true });

export const getVisitOngoingStatus = () => askGateway('ON_GOING_STATUS');
/** The same after a refusal. Offline it fails without a message. */
export const lookForVisit = () => ({ ...getVisitOngoingStatus(), worksOffline: true });
/** Needed before a save, because the server replaces the whole visit. */
export const renewVisit = (visitId?: string) =>
  askGateway('RENEW_VISIT', { route: 'ON_GOING_STATUS', fields: { visitId }, worksOffline: true });
export const getVisitOngoingStatusForCbhAndAbove = (data: OfReportees) =>
  askGateway('ON_GOING_STATUS_CBH_ABOVE', { data });
export const getVisitTaskDetails = (taskId: string) =>
  askGateway('GET_TASK_DETAILS', { variables: { taskId } });
export const fetchOLORevampInsightAction = (data: { storeId: string; start: string }) =>
  askGateway('FETCH_OLO_INSIGHT_STORE_BEAT', { data });

export const getDataForVisitsDashboard = (data: OfReportees) =>
  askGateway('GET_VISITS_DASHBOARD_DATA', { data });
export const getMyVisitReports = (data: Question) => askGateway('GET_MY_VISIT_REPORT', { data });
export const getVisitInfoStoreData = (data: OfStores) =>
  askGateway('GET_VISIT_INFO_STORE', { data });
export const getReporteesAnalytics = (data: OfReportees) =>
  askGateway('REPORTEES_ANALYTICS', { data });
export const getVisitedManagersList = (data: OfReportees) =>
  askGateway('GET_VISITED_MANAGERS_LIST', { data });
export const getVisitedStoresList = (data: OfStores, page: number, searchText: string) =>
  askGateway('GET_VISITED_STORES_LIST', { data, variables: { page, size: 10, searchText } });
export const getAnalyticsInfoById = (data: OfOne, byStore: boolean) =>
  askGateway('ANALYTICS_BY_ID', {
    route: byStore ? 'ANALYTICS_BY_STORE_ID' : 'ANALYTICS_BY_VISITOR_ID',
    data,
  });
export const getAvailableVisitsListByStoreOrManagerId = (
  data: OfOne,
  pageNo: number,
  byStore: boolean,
) =>
  askGateway('VISITS_LIST_BY_ID', {
    route: byStore ? 'VISITS_LIST_BY_STORE_ID' : 'VISITS_LIST_BY_VISITOR_ID',
    variables: { pageNo, pageSize: 20 },
    data,
  });

export const getVisitById = (visitId: string) =>
  askGateway('GET_VISIT_BY_ID', { variables: { visitId } });
export const getLastVisitByStore = (data: OfLast) => askGateway('LAST_VISIT_BY_STORE', { data });
export const getLastVisitInfo = (data: OfLast) => askGateway('GET_LAST_VISIT_INFO', { data });

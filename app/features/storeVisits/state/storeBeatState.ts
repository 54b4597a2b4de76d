import type { Attachment } from '@/components/files/addedFiles';
import { type AppAction, getStore } from '@/core/store';
import { findChanges, noteSaved, noteSeen, type Seen, type Texts } from '@/core/utils/merge';
import { isLost } from '@/network/refusals';
import { askGateway } from '@/network/request';
import { callServer, isSessionOver } from '@/network/restService';
import { lookFor } from '@/network/tryFor';
import { discardDraft, openDraft } from '@/state/drafts';
import { initially } from '@/state/initially';
import {
  IGNORE,
  type RequestFields,
  type RequestKind,
  requestFields,
  writesOf,
} from '@/state/requests';
import { setter } from '@/state/setter';
import { defineSlice } from '@/state/slice';
import type * as Visits from '../records';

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

const write = writesOf<StoreBeatState>({
  empty: {},
  // After a failure the status tells whether it has arrived.
  isRepeatable: true,
  outdates: [
    'onGoingStatusData',
    'onGoingStatusDataForCbhAndAbove',
    'visitsDashboardData',
    'myVisitReportsData',
    'visitInfoStoreData',
    'visitedStoresData',
    'analyticsInfoData',
    'visitsListByIdData',
  ],
});

/**
 * The visit that was begun on this phone, until the server has it. A draft waits for its employee; the
 * start sends it, which discards it.
 */
export const openBegun = () => openDraft<{ visit?: Visits.BegunVisit }>('visit start', {});
export const findBegun = () => openBegun().get('visit');
const forgetBegun = () => getStore().dispatch(discardDraft(openBegun().id));

/** What the server refuses isn't begun. What got lost is. */
const start = async (action: AppAction) => {
  try {
    return await callServer(action);
  } catch (error) {
    if (!isLost(error) && !isSessionOver(error)) forgetBegun();
    throw error;
  }
};

/** Without its store the visit couldn't be opened again. */
const withStore = (visit: Visits.Visit, { requestParams: { data } }: AppAction) => ({
  storeId: data.storeId,
  storeAddress: data.storeAddress,
  ...visit,
});

/** After the end of a visit. A late answer must not affect the next one. */
const leave = (answer: unknown, { visitId }: AppAction, state: StoreBeatState) => {
  if (getOpenVisit(state).visitId === visitId) getStore().dispatch(resetState());
  return answer;
};

/** What people change in a visit: notes and lists. */
const CHANGED = [
  'brightSpots',
  'setbacksAndChallenges',
  'growthIdeas',
  'privateNotes',
  'attachments',
  'associatedTasks',
  'associatedTickets',
] as const;

const idsOf = (list: (Attachment & Visits.LinkedAction)[]) =>
  list.map(({ url, taskId, ticketId }) => url ?? taskId ?? ticketId).join();

/** An answer may lack some fields. */
const textsOf = (visit: Visits.Visit): Texts =>
  Object.fromEntries(
    CHANGED.flatMap((field) => {
      const value = visit[field];
      if (value === undefined) return [];
      return [[field, Array.isArray(value) ? idsOf(value) : String(value)]];
    }),
  );

/** What the server has had of the open visit, as far as this phone knows. */
const getSeen = (state: StoreBeatState): Seen => ({
  ...noteSeen({}, textsOf(getOpenVisit(state))),
  ...state.seenVisit,
});

/** The server's copy of the open visit. It may lag behind the last save of this phone, which stays. */
const keepSaved = (copy: Visits.Visit, state: StoreBeatState): Visits.Visit => {
  const held = getOpenVisit(state);
  if (held.visitId !== copy.visitId) return copy;
  const seen = getSeen(state);
  const there = textsOf(copy);
  const changes = findChanges(seen, textsOf(held), there);
  getStore().dispatch(setSeenVisit(noteSeen(seen, there, changes)));
  const own = Object.entries(held).filter(([field]) => changes[field] === 'here');
  return { ...copy, ...Object.fromEntries(own) };
};

const receiveStatus = (status: Visits.OngoingStatus, _: AppAction, state: StoreBeatState) => {
  const { storeVisitResponse: copy } = status;
  if (copy?.visitId && copy.storeId === findBegun()?.storeId) forgetBegun();
  return copy ? { ...status, storeVisitResponse: keepSaved(copy, state) } : status;
};

/** After a save: the phone's copy matches the server's. */
const takeOver = (answer: unknown, { requestParams }: AppAction, state: StoreBeatState) => {
  const { data } = requestParams;
  const visit = getOpenVisit(state);
  if (visit.visitId === data.visitId) {
    getStore().dispatch(setSeenVisit(noteSaved(getSeen(state), textsOf(data))));
    getStore().dispatch(setOpenVisit({ ...visit, ...data }));
  }
  return answer;
};

const pause = (time: number) => new Promise<void>((resolve) => setTimeout(resolve, time));

/** People wait for this look at the server before a save. */
const RENEWAL_MS = 3000;

/** Takes over what another phone has saved in the same visit. */
const renew = (
  { storeVisitResponse: saved }: Visits.OngoingStatus,
  { visitId }: AppAction,
  state: StoreBeatState,
) => {
  const visit = getOpenVisit(state);
  const isSame = saved && saved.visitId === visitId && visit.visitId === visitId;
  if (isSame) getStore().dispatch(setOpenVisit({ ...visit, ...keepSaved(saved, state) }));
  return IGNORE;
};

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
    // Saved for a restart, because it has the visit's id until the status is loaded.
    write('START_STORE_VISIT', 'startVisitData', {
      ask: start,
      pick: withStore,
      fresh: false,
      failed: 'keep',
    }),
    write('SAVE_VISIT', 'saveVisitSuccessData', { pick: takeOver }),
    write('ABANDON_VISIT', 'abandonVisitSuccessData', { pick: leave }),
    write('END_VISIT', 'endVisitSuccessData', { pick: leave }),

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
const setSeenVisit = setter<Seen>('SET_SEEN_VISIT');
/** Sets the visit on this phone until the server's status has loaded. */
export const setOpenVisit = setter<Visits.Visit>('SET_OPEN_VISIT');
/** Restores tasks and tickets from the visit's draft. */
export const setCreated = setter<Created>('SET_CREATED_FOR_VISIT');
/** Clears the visit before a new one and after its end. */
export const resetState = () => ({ type: 'RESET_STORE_BEAT_STATE' });

/** The open visit: the server's record, or the answer to its start. */
export const getOpenVisit = ({
  onGoingStatusData: { onGoingVisitStatus, storeVisitResponse },
  startVisitData,
}: Pick<StoreBeatState, 'onGoingStatusData' | 'startVisitData'>): Visits.Visit =>
  (onGoingVisitStatus && storeVisitResponse) || startVisitData;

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

// `form` is the id of the draft that is locked meanwhile.
export const startStoreVisit = (data: Visits.StartBody, form?: string) =>
  askGateway('START_STORE_VISIT', { data, form });
export const saveStoreVisit = (data: Visits.VisitBody, form?: string) =>
  askGateway('SAVE_VISIT', { data, form });
export const endStoreVisit = (data: Visits.VisitBody, form?: string) =>
  askGateway('END_VISIT', { data, form, fields: { visitId: data.visitId } });
export const abandonStoreVisit = (visitId: string, form?: string) =>
  askGateway('ABANDON_VISIT', { variables: { visitId }, form, fields: { visitId } });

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

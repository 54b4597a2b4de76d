import { AppConstants } from '@/core/constants';
import type { Position } from '@/core/location';
import { getLoggedInEmpId, getStoreID, getUserType } from '@/core/session';
import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import { type AppAction, type AppState, getStore } from '@/core/store';
import { isEmptyObject } from '@/core/utils/empty';
import { requestAction } from '@/network/request';
import { callServer } from '@/network/restService';
import { useAppState } from '@/state/hooks';
import {
  IGNORE,
  NO_REQUESTS,
  type RequestFields,
  type RequestLog,
  requestFields,
} from '@/state/requests';
import { setter } from '@/state/setter';
import { defineSlice } from '@/state/slice';
import { getAnswers, receiveDocument, withAllAnswers } from './document';
import { convertBase64ImagesInChecklist } from './photos';
import {
  mark,
  type Queue,
  type QueueEntry,
  recover,
  remove,
  UPDATE_CHECK_LIST_ACTION,
  UPDATE_PARTIAL_CHECK_LIST_ACTION,
} from './queue';
import type * as Checklists from './records';
import { getChecklistSummaryUserType, getChecklistUserType, getToday } from './rules';

type Document = Checklists.ChecklistDocument;

interface Answers {
  checklistData: Checklists.ToDoList;
  /** The open checklist as the server knows it, see `useFilling`. */
  checklistDetail: Document | null;
  widgetSummary: Checklists.ChecklistSummary;
  reportList: Checklists.ReportList;
  /** The stores that still have to fill a checklist. */
  storeList: Checklists.StoresToFill;
  reportListDetails: Checklists.Trend;
  /** The same for a single store of a manager. */
  reportListDMDetails: Checklists.Trend;
  filledchecklistData: Document | null;
  allStoreData: Checklists.StoresWithScores;
  geoLocation: Checklists.StoreLocation;
  /** The result of the last position check. */
  geofenceDetails: Checklists.GeofenceVerdict;
}

interface ChecklistState extends RequestFields<Answers>, RequestLog {
  /** The last of the six days in the reports, and the selected one. */
  reportListDate: number;
  weekDate: number;
  /** Each entry is saved separately. */
  offlineSyncRequestQueue: Queue;
  /** True while the queue is being sent. */
  isSyncing: boolean;
  /** Since when the server leaves the queue without an answer. */
  silentSince: number | null;
  /** The drafts that people have submitted, but that aren't in the queue yet. */
  submitting: string[];
}

declare module '@/core/store' {
  interface AppState {
    ChecklistState: ChecklistState;
  }
}

const today = Date.now();

const initial: ChecklistState = {
  ...NO_REQUESTS,
  ...requestFields<Answers>({
    checklistData: {},
    checklistDetail: null,
    widgetSummary: {},
    reportList: {},
    storeList: {},
    reportListDetails: {},
    reportListDMDetails: {},
    filledchecklistData: null,
    allStoreData: {},
    geoLocation: {},
    geofenceDetails: {},
  }),
  reportListDate: today,
  weekDate: today,
  offlineSyncRequestQueue: {},
  isSyncing: false,
  silentSince: null,
  submitting: [],
};

/** The queue waits for the employee who filled the checklists. */
const keepQueue = ({ offlineSyncRequestQueue }: ChecklistState): ChecklistState => ({
  ...initial,
  offlineSyncRequestQueue: recover(offlineSyncRequestQueue),
});

const receiveToFill = async (answer: Document, action: AppAction) => {
  const document = await convertBase64ImagesInChecklist(
    receiveDocument(answer, action.checklistName),
  );
  // Another checklist was opened meanwhile. Its form must not change.
  const { askedFor } = getStore().getState().ChecklistState;
  return askedFor.checklistDetail === action.of ? document : IGNORE;
};

/** A record that doesn't say so means that the phone isn't near, unlike an empty body. */
const askWhetherNear = async (action: AppAction) => {
  const answer = await callServer(action);
  return isEmptyObject(answer) ? { radiusSatisfied: false } : answer;
};

/** The subject of the request: which checklist for which store. */
const nameForm = (checklistName: string, storeId: string) =>
  JSON.stringify([checklistName, storeId]);

const queue =
  (change: (queue: Queue, entry: QueueEntry, action: AppAction) => Queue) =>
  ({ offlineSyncRequestQueue }: ChecklistState, action: AppAction) => ({
    offlineSyncRequestQueue: change(offlineSyncRequestQueue, action.item, action),
  });

export const checklistState = defineSlice<ChecklistState>({
  name: 'ChecklistState',
  initial,
  entries: ['offlineSyncRequestQueue'],
  transient: ['isSyncing', 'silentSince', 'submitting'],
  forNextEmployee: keepQueue,
  requests: [
    { type: 'FETCH_CHECK_LIST_ACTION', data: 'checklistData', empty: {} },
    {
      type: 'FETCH_CHECK_LIST_DETAIL_ACTION',
      data: 'checklistDetail',
      fresh: true,
      pick: receiveToFill,
    },
    { type: 'FETCH_CHECKLIST_SUMMARY', data: 'widgetSummary', empty: {}, failed: 'keep' },
    { type: 'FETCH_REPORTLIST', data: 'reportList', empty: {} },
    { type: 'FETCH_STORE_LIST_DATA', data: 'storeList', empty: {} },
    { type: 'FETCH_REPORTLIST_DETAILS', data: 'reportListDetails', empty: {} },
    { type: 'FETCH_REPORTLIST_DM_DETAILS', data: 'reportListDMDetails', empty: {} },
    {
      type: 'FETCH_FILLED_CHECKLIST_DATA',
      data: 'filledchecklistData',
      fresh: true,
      pick: (answer: Document) => receiveDocument(answer),
    },
    { type: 'FETCH_ALL_STORE_DATA', data: 'allStoreData', empty: {} },
    { type: 'FETCH_STORE_LOCATION_ACTION', data: 'geoLocation', empty: {} },
    {
      type: ['SAVE_LOCATION_DETAILS_FOR_CHECKLIST', 'UPDATE_LOCATION_DETAILS_FOR_CHECKLIST'],
      results: 'SET_GEOFENCE_DETAILS_CHECKLIST',
      data: 'geofenceDetails',
      ask: askWhetherNear,
      failed: 'keep',
    },
  ],
  on: {
    RESET_CHECKLIST_STORE: ({ askedFor }) => ({
      checklistDetail: null,
      askedFor: { ...askedFor, checklistDetail: undefined },
    }),
    FETCH_REPORTLIST_DATE: (_, { payload }) => ({ reportListDate: payload, weekDate: payload }),
    SET_WEEK_DATE: (_, { payload }) => ({ weekDate: payload }),
    SET_SYNC_STATUS: (_, { isSyncing }) => ({ isSyncing }),
    SUBMISSION_BEGUN: ({ submitting }, { payload }) => ({ submitting: [...submitting, payload] }),
    SUBMISSION_ENDED: ({ submitting }, { payload }) => ({
      submitting: submitting.filter((draft) => draft !== payload),
    }),
    SYNC_HAS_ENDED: ({ silentSince }, { isSilent, now }) => ({
      silentSince: isSilent ? (silentSince ?? now) : null,
    }),
    STORE_CHECKLIST_ITEM_REQUEST: queue((all, entry) => ({ ...all, [entry.id]: entry })),
    SET_SYNC_FLAG: queue((all, entry, { marks }) => mark(all, entry, marks)),
    REMOVE_CHECKLIST_ITEM_REQUEST: queue(remove),
    RECOVER_SYNC_REQUEST_QUEUE: queue(recover),
    CHECKLIST_RENEWED: (_, { document }) => ({ checklistDetail: document }),
    CHECKLIST_REOPENED: ({ askedFor }, { document, of }) => ({
      checklistDetail: document,
      checklistLoader: false,
      askedFor: { ...askedFor, checklistDetail: of },
    }),
    CHECKLIST_HANDED_OVER: ({ checklistDetail, askedFor }, { data }) => {
      // Another store's form may be open now.
      const { ChecklistName } = data.checklistBody.Header;
      const isOpen = askedFor.checklistDetail === nameForm(ChecklistName, data.storeId);
      if (!checklistDetail || !isOpen) return {};
      const answers = getAnswers(data.checklistBody);
      return { checklistDetail: withAllAnswers(checklistDetail, answers) };
    },
    [LOGOUT_ACTION_SUCCESS]: keepQueue,
  },
});

/** Whether the server still lacks something that this employee has submitted or saved. */
export const hasUnsent = ({ ChecklistState, signUpState }: AppState) =>
  ChecklistState.submitting.length > 0 ||
  Object.values(ChecklistState.offlineSyncRequestQueue).some(
    ({ owner }) => owner === signUpState.loggedInEmpId,
  );

// What the requests are about

const { ALLSTORES } = AppConstants;

/** The current store, all stores of a manager, or the store of a visit. */
export const getStoreIds = (visited?: string | null): string[] => {
  const store = visited || getStoreID();
  if (store !== ALLSTORES) return store ? [store] : [];
  return getStore().getState().homeState.employeeDetails?.storeId ?? [];
};

export const useStoreIds = (visited?: string | null) => useAppState(() => getStoreIds(visited));

const getRole = () => getChecklistUserType(getUserType());

interface Checklist {
  checklistName: string;
  /** "DD-MM-YYYY" */
  date: string;
}

interface OfStores extends Checklist {
  storeIds: string[];
  checklistType?: string | null;
}

export const fetchChecklistAction = (date: string, storeIds: string[]) =>
  requestAction('FETCH_CHECK_LIST_ACTION', { data: { storeIds, role: getRole(), date } });

interface ToFill extends Checklist {
  storeId: string;
  /** Set to continue the partially filled copy of a checklist with this frequency. */
  resumes?: { frequency?: string | null };
}

export const fetchChecklistDetailAction = ({ checklistName, date, storeId, resumes }: ToFill) =>
  requestAction('FETCH_CHECK_LIST_DETAIL_ACTION', {
    route: resumes && 'FETCH_PARTIAL_CHECK_LIST_DETAIL_ACTION',
    variables: { role: getRole(), checklistName, storeId, date, ...resumes },
    of: nameForm(checklistName, storeId),
    fields: { checklistName },
  });

export const fetchChecklistSummary = (date: string, storeIds: string[]) =>
  requestAction('FETCH_CHECKLIST_SUMMARY', {
    data: { storeIds, role: getChecklistSummaryUserType(getUserType()), date },
  });

export const fetchReportlist = (date: string, storeIds: string[]) =>
  requestAction('FETCH_REPORTLIST', { data: { storeIds, role: getRole(), date } });

export const fetchDetailedReportData = (data: OfStores) =>
  requestAction('FETCH_REPORTLIST_DETAILS', { data });

/** The same for a single store, in a separate field. */
export const fetchDetailedReportDataOfStore = (data: OfStores) =>
  requestAction('FETCH_REPORTLIST_DM_DETAILS', { route: 'FETCH_REPORTLIST_DETAILS', data });

export const fetchFilledChecklistData = (
  variables: Checklist & { storeId: string; checklistType?: string | null },
) => requestAction('FETCH_FILLED_CHECKLIST_DATA', { variables: { ...variables, role: getRole() } });

export const fetchAllStoresData = (data: OfStores) =>
  requestAction('FETCH_ALL_STORE_DATA', { data });

export const fetchStoreList = (checklistName: string, date: string, storeIds: string[]) =>
  requestAction('FETCH_STORE_LIST_DATA', {
    data: { checklistName, date, role: getRole(), storeIds },
  });

export const fetchLatLong = (storeId: string) =>
  requestAction('FETCH_STORE_LOCATION_ACTION', { variables: { role: getRole(), storeId } });

/** The position of the employee who fills a checklist. */
export const createLocationRecord = (
  storeId: string,
  checklistName: string,
  { latitude, longitude }: Position,
): Checklists.LocationRecord => ({
  storeId,
  empId: getLoggedInEmpId() ?? '',
  checklistName,
  role: getUserType() ?? '',
  date: getToday(),
  taskLocationLatitude: latitude,
  taskLocationLongitude: longitude,
});
export const saveLocationDetailsForChecklist = (data: Checklists.LocationRecord) =>
  requestAction('SAVE_LOCATION_DETAILS_FOR_CHECKLIST', { data });
export const updateLocationDetailsForChecklist = (data: Checklists.LocationRecord) =>
  requestAction('UPDATE_LOCATION_DETAILS_FOR_CHECKLIST', { data });

/** Updates the open form. */
export const renewChecklistDetail = (document: Document) => ({
  type: 'CHECKLIST_RENEWED',
  document,
});
/** Shows a submitted checklist in a form again. */
export const reopenChecklistDetail = (document: Document, storeId: string) => ({
  type: 'CHECKLIST_REOPENED',
  document,
  of: nameForm(document.Header.ChecklistName, storeId),
});
export const beginSubmission = setter<string>('SUBMISSION_BEGUN');
export const endSubmission = setter<string>('SUBMISSION_ENDED');
/** The queue has the answers now. Their form goes on showing them. */
export const handOver = (data: Checklists.Submission) => ({ type: 'CHECKLIST_HANDED_OVER', data });
export const resetCheckListDetail = () => ({ type: 'RESET_CHECKLIST_STORE' });
export const ReportListDate = setter<number>('FETCH_REPORTLIST_DATE');
export const setWeekDate = setter<number>('SET_WEEK_DATE');

// Sending

type Marks = Partial<Pick<QueueEntry, 'seen' | 'frequency' | 'isRepeated' | 'at'>>;

/**
 * Sends a complete checklist. `form` is the id of its draft. `isKnown`: it has the colleagues'
 * answers. Otherwise it is queued, and they are looked up later.
 */
export const updateChecklistAction = (
  data: Checklists.Submission,
  form: string,
  marks: Marks = {},
  isKnown = true,
) => ({
  type: UPDATE_CHECK_LIST_ACTION,
  data,
  form,
  marks,
  isKnown,
  worksOffline: true,
  owner: getLoggedInEmpId(),
});

/** Saves one section. */
export const updatePartialCheckListData = (data: Checklists.Submission, marks: Marks = {}) => ({
  type: UPDATE_PARTIAL_CHECK_LIST_ACTION,
  data,
  marks,
  owner: getLoggedInEmpId(),
});

export const BACKGROUND_SYNC_ITEMS = 'BACKGROUND_SYNC_ITEMS';
export const backgroundSyncItems = () => ({ type: BACKGROUND_SYNC_ITEMS });

export const storeChecklistItemRequest = (item: QueueEntry) => ({
  type: 'STORE_CHECKLIST_ITEM_REQUEST',
  item,
});
export const removeChecklistItemRequest = (item: QueueEntry) => ({
  type: 'REMOVE_CHECKLIST_ITEM_REQUEST',
  item,
});
export const setSyncFlag = (item: QueueEntry, marks: Partial<QueueEntry>) => ({
  type: 'SET_SYNC_FLAG',
  item,
  marks,
});
export const setSyncStatus = (isSyncing: boolean) => ({ type: 'SET_SYNC_STATUS', isSyncing });
/** `isSilent`: some entries are left without an answer. */
export const endSync = (isSilent: boolean) => ({
  type: 'SYNC_HAS_ENDED',
  isSilent,
  now: Date.now(),
});
export const recoverQueue = () => ({ type: 'RECOVER_SYNC_REQUEST_QUEUE' });

import { AppConstants, MODULES } from '@/core/constants';
import { getLoggedInEmpId } from '@/core/session';
import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import { type AppAction, getStore } from '@/core/store';
import { isEmpty } from '@/core/utils';
import type { ServerError } from '@/network/apiClient';
import { toRefusal } from '@/network/refusals';
import { requestAction, type Sent } from '@/network/request';
import { callServer } from '@/network/restService';
import { initially } from '@/state/initially';
import { IGNORE, type RequestFields, type RequestKind, requestFields } from '@/state/requests';
import { defineSlice } from '@/state/slice';
import type * as Olo from './records';

/** What the server has answered, kind by kind. */
interface Answers {
  oloStopReasonList: Olo.StopReason[];
  createStopRequestResult: Olo.StopRequestReply;
  modifyStopRequestResult: Olo.StopRequestReply;
  oloRequestApprovedData: Olo.StopRequestReply;
  oloRequestRejectData: object;
  oloResumeAllData: { resumedChannels?: Olo.Channel[] };
  oloResumeSingleData: object;
  fetchStoreStatusResult: Olo.StoreStatus;
  fetchStoresSummaryCountResult: Olo.SummaryCount;
  yourStoresCountData: Olo.YourStoresCount;
  oloYourStoresData: Olo.YourStore[];
  OloLiveStatusData: Olo.LiveStatus;
  ololiveStatusBulkList: Olo.StoreRow[];
  oloStoreStatusData: Olo.StoreStatus;
  oloInsightDurationData: Olo.ClosureInsight;
  oloInsightStoreData: Olo.ClosureInsight;
  /** The last page of the user's requests, and of one store's. */
  oloRequestListData: Olo.Page;
  oloStoreRequestData: Olo.Page;
  oloReqDetailsResult: Olo.RequestDetails;
}

interface OloRevampState extends RequestFields<Answers> {
  /** What the stop-request screens have chosen so far. */
  oloStopReasonDetail: string | null;
  oloStopSubReason: string | null;
  oloStopOtherOption: boolean;
  oloStopOtherReason: string | null;
  oloStopDurationInMins: number;

  /** The store whose channels the screens show. */
  selectedOLOStore: string | null;
  /** Title of the tab that the consolidated screen opens on; the first one if null. */
  oloConsolidatedScreenTab: string | null;
  yourStoreSelectedTab: string | null;

  /** The requests of all pages loaded so far. */
  oloRequestList: Olo.RequestEntry[];
  isOloRequestListLoadMore: boolean;
  oloStoreRequestList: Olo.RequestEntry[];
  isOloStoreRequestLoadMore: boolean;
  ololiveStatusBulkListLoadMore: boolean;

  /** Null until the server has answered. */
  oloStoreOngoingReqResp: Sent<{ oloRequestId: string }> | null;
  oloStoreOngoingReqLoader: boolean;
  oloStoreOngoingReqError: ServerError;
}

declare module '@/core/store' {
  interface AppState {
    oloRevampState: OloRevampState;
  }
}

const initial: OloRevampState = {
  ...requestFields<Answers>({
    oloStopReasonList: [],
    createStopRequestResult: {},
    modifyStopRequestResult: {},
    oloRequestApprovedData: {},
    oloRequestRejectData: {},
    oloResumeAllData: {},
    oloResumeSingleData: {},
    fetchStoreStatusResult: {},
    fetchStoresSummaryCountResult: {},
    yourStoresCountData: {},
    oloYourStoresData: [],
    OloLiveStatusData: {},
    ololiveStatusBulkList: [],
    oloStoreStatusData: {},
    oloInsightDurationData: {},
    oloInsightStoreData: {},
    oloRequestListData: {},
    oloStoreRequestData: {},
    oloReqDetailsResult: {},
  }),
  oloStopReasonDetail: null,
  oloStopSubReason: null,
  oloStopOtherOption: false,
  oloStopOtherReason: null,
  oloStopDurationInMins: AppConstants.OLO_CREATE_REQ_MIN_DURATION,
  selectedOLOStore: null,
  oloConsolidatedScreenTab: null,
  yourStoreSelectedTab: null,
  oloRequestList: [],
  isOloRequestListLoadMore: false,
  oloStoreRequestList: [],
  isOloStoreRequestLoadMore: false,
  ololiveStatusBulkListLoadMore: false,
  oloStoreOngoingReqResp: null,
  oloStoreOngoingReqLoader: false,
  oloStoreOngoingReqError: {},
};

type Name = keyof OloRevampState & string;

const CHOICES: Name[] = [
  'oloStopReasonDetail',
  'oloStopSubReason',
  'oloStopOtherOption',
  'oloStopOtherReason',
  'oloStopDurationInMins',
];

/** Whatever is decided about channels may change all that is shown of them. */
const SHOWN: Name[] = [
  'OloLiveStatusData',
  'fetchStoreStatusResult',
  'fetchStoresSummaryCountResult',
  'yourStoresCountData',
  'oloYourStoresData',
  'ololiveStatusBulkList',
  'oloStoreStatusData',
  'oloInsightDurationData',
  'oloInsightStoreData',
  'oloRequestListData',
  'oloStoreRequestData',
  'oloReqDetailsResult',
];

/** The server tells what it has taken: an empty answer is no yes. */
const askForYes = async (action: AppAction) => {
  const answer = await callServer(action);
  if (isEmpty(answer)) throw toRefusal(answer);
  return answer;
};

/** A write: its result is for the screen that sent it. */
const write = (type: string, data: Name): RequestKind<OloRevampState> => ({
  type,
  data,
  fresh: true,
  ask: askForYes,
  outdates: SHOWN,
});

const set =
  (field: Name) =>
  (_: OloRevampState, { payload }: { payload?: unknown }) => ({
    [field]: payload,
  });
const reset =
  (...fields: Name[]) =>
  () =>
    initially(initial, ...fields);

/** Only what belongs to the store that was asked for. */
const ofStore = (answer: Olo.LiveStatus | Olo.StoreStatus, { storeId }: AppAction) =>
  (answer.storeId ?? storeId) === storeId ? answer : IGNORE;

export const oloRevamp = defineSlice<OloRevampState>({
  name: 'oloRevampState',
  chosenStores: ['selectedOLOStore'],
  initial,
  requests: [
    { type: 'FETCH_NEW_OLO_STOP_REASON_LIST', data: 'oloStopReasonList', empty: [] },
    write('CREATE_NEW_OLO_STOP_REQUEST', 'createStopRequestResult'),
    write('MODIFY_OLO_STOP_REQUEST', 'modifyStopRequestResult'),
    write('OLO_REQUEST_APPROVED', 'oloRequestApprovedData'),
    write('OLO_REQUEST_REJECT', 'oloRequestRejectData'),
    write('OLO_RESUME_ALL_CHANNELS', 'oloResumeAllData'),
    write('OLO_RESUME_SINGLE_CHANNEL', 'oloResumeSingleData'),
    {
      type: 'FETCH_NEW_OLO_STORE_STATUS',
      data: 'fetchStoreStatusResult',
      empty: {},
      pick: ofStore,
    },
    {
      type: 'FETCH_NEW_OLO_STORES_SUMMARY_COUNT',
      data: 'fetchStoresSummaryCountResult',
      empty: {},
    },
    { type: 'GET_YOUR_STORES_COUNT', data: 'yourStoresCountData' },
    { type: 'GET_OLO_YOUR_STORES', data: 'oloYourStoresData', empty: [] },
    { type: 'GET_OLO_LIVE_STATUS', data: 'OloLiveStatusData', pick: ofStore, failed: 'keep' },
    { type: 'GET_OLO_STORE_STATUS', data: 'oloStoreStatusData' },
    {
      type: 'GET_OLO_INSIGHT_DURATION',
      results: 'GET_OLO_DURATION',
      failure: 'FAILURE',
      data: 'oloInsightDurationData',
    },
    { type: 'GET_OLO_INSIGHT_STORE', data: 'oloInsightStoreData' },
    {
      type: 'GET_OLO_STOP_REQ_DETAILS',
      data: 'oloReqDetailsResult',
      empty: {},
      failed: 'keep',
    },
    {
      type: 'GET_STORE_ONGOING_REQ_STATUS',
      data: 'oloStoreOngoingReqResp',
      stem: 'oloStoreOngoingReq',
      empty: {},
      fresh: true,
    },
    {
      type: 'GET_OLO_REQUEST_LIST',
      failure: 'FAILURE',
      data: 'oloRequestListData',
      pages: {
        list: 'oloRequestList',
        more: 'isOloRequestListLoadMore',
        entries: 'content',
        id: 'requestId',
      },
    },
    {
      type: 'GET_OLO_STORE_REQUEST_DATA',
      data: 'oloStoreRequestData',
      pages: {
        list: 'oloStoreRequestList',
        more: 'isOloStoreRequestLoadMore',
        entries: 'content',
        id: 'requestId',
      },
    },
    {
      type: 'FETCH_OLO_NEW_BULK_LIVE_STATUS',
      data: 'ololiveStatusBulkList',
      empty: [],
      pages: {
        list: 'ololiveStatusBulkList',
        more: 'ololiveStatusBulkListLoadMore',
        id: 'storeId',
      },
    },
  ],
  on: {
    SET_NEW_OLO_STOP_REASON_DETAIL: set('oloStopReasonDetail'),
    SET_NEW_OLO_STOP_SUB_REASON: set('oloStopSubReason'),
    SET_NEW_OLO_STOP_OTHER_OPTION: set('oloStopOtherOption'),
    SET_NEW_OLO_STOP_OTHER_REASON: set('oloStopOtherReason'),
    SET_NEW_OLO_STOP_DURATION_IN_MINS: set('oloStopDurationInMins'),
    SET_CONSOLIDATED_SCREEN_TAB: set('oloConsolidatedScreenTab'),
    SET_OLO_STORE: set('selectedOLOStore'),
    SET_YOUR_STORE_TAB: set('yourStoreSelectedTab'),
    RESET_NEW_OLO_STOP_SUB_REASON: reset('oloStopSubReason'),
    RESET_NEW_OLO_STOP_OTHER_OPTION: reset('oloStopOtherOption'),
    RESET_NEW_OLO_STOP_OTHER_REASON: reset('oloStopOtherReason'),
    RESET_NEW_OLO_STOP_REQUEST_DATA: reset(...CHOICES),
    // The next one on this phone may have no store of their own to replace it.
    [LOGOUT_ACTION_SUCCESS]: reset('selectedOLOStore'),
  },
});

export const getOloStore = () => getStore().getState().oloRevampState.selectedOLOStore;

const creator = (type: string) => () => ({ type });
const setter =
  <Payload>(type: string) =>
  (payload: Payload) => ({ type, payload });

export const setNewOloStopReasonDetail = setter<string>('SET_NEW_OLO_STOP_REASON_DETAIL');
export const setNewOloStopSubReason = setter<string>('SET_NEW_OLO_STOP_SUB_REASON');
export const setNewOloStopOtherOption = setter<boolean>('SET_NEW_OLO_STOP_OTHER_OPTION');
export const setNewOloStopOtherReason = setter<string>('SET_NEW_OLO_STOP_OTHER_REASON');
export const setNewOloStopDurationInMins = setter<number>('SET_NEW_OLO_STOP_DURATION_IN_MINS');
export const setConsolidatedScreenTab = setter<string | null>('SET_CONSOLIDATED_SCREEN_TAB');
export const setStoreForOLO = setter<string | null>('SET_OLO_STORE');
export const setYourStoreTab = setter<string | null>('SET_YOUR_STORE_TAB');

export const resetNewOloStopSubReason = creator('RESET_NEW_OLO_STOP_SUB_REASON');
export const resetNewOloStopOtherOption = creator('RESET_NEW_OLO_STOP_OTHER_OPTION');
export const resetNewOloStopOtherReason = creator('RESET_NEW_OLO_STOP_OTHER_REASON');
export const resetNewOloStopRequestData = creator('RESET_NEW_OLO_STOP_REQUEST_DATA');

/** All calls go through the gateway. */
const ask = (type: string, options: Parameters<typeof requestAction>[1] = {}) =>
  requestAction(type, { moduleType: MODULES.ANNOUNCEMENT, ...options });

const me = () => ({ userId: getLoggedInEmpId() });

/** What the request lists are narrowed to. */
interface ListFilter {
  start: string;
  statuses?: string[];
}

export const fetchNewOloStopReasonList = () => ask('FETCH_NEW_OLO_STOP_REASON_LIST');
export const createNewOloStopRequest = (data: Olo.StopRequest) =>
  ask('CREATE_NEW_OLO_STOP_REQUEST', { data });
export const modifyOloStopRequest = (data: Olo.StopRequest) =>
  ask('MODIFY_OLO_STOP_REQUEST', { variables: { requestId: data.oloRequestId }, data });
export const getOLORequestApproved = (requestId: string) =>
  ask('OLO_REQUEST_APPROVED', { variables: { ...me(), requestId } });
export const getOLORequestReject = (requestId: string) =>
  ask('OLO_REQUEST_REJECT', { variables: { ...me(), requestId } });
export const oloResumeAllChannels = (requestId: string) =>
  ask('OLO_RESUME_ALL_CHANNELS', { variables: { ...me(), requestId } });
export const oloResumeSingleChannels = (data: Olo.StopRequest, requestId: string) =>
  ask('OLO_RESUME_SINGLE_CHANNEL', { variables: { requestId }, data });

export const fetchNewOloStoreStatus = (storeId: string) =>
  ask('FETCH_NEW_OLO_STORE_STATUS', { variables: { storeId }, storeId });
export const fetchNewOloStoreSummaryCount = () =>
  ask('FETCH_NEW_OLO_STORES_SUMMARY_COUNT', { variables: me() });
export const getYourStoresCount = () => ask('GET_YOUR_STORES_COUNT', { variables: me() });
export const getYourStores = (filter: string) =>
  ask('GET_OLO_YOUR_STORES', { variables: { ...me(), filter } });
export const fetchOloLiveStatus = (storeId: string) =>
  ask('GET_OLO_LIVE_STATUS', { variables: { storeId }, storeId });
export const fetchOloNewBulkLiveStatus = (pageNo: number, pageSize: number) =>
  ask('FETCH_OLO_NEW_BULK_LIVE_STATUS', { variables: { ...me(), pageNo, pageSize } });
export const getOloStoreStatus = (storeId: string) =>
  ask('GET_OLO_STORE_STATUS', { variables: { storeId } });

export const fetchOloInsightDuration = (data: ListFilter & Olo.Person) =>
  ask('GET_OLO_INSIGHT_DURATION', { data });
export const fetchOloInsightStore = (data: ListFilter & { storeId: string }) =>
  ask('GET_OLO_INSIGHT_STORE', { data });
export const fetchOLORequestList = (
  pageNo: number,
  pageSize: number,
  data: ListFilter & Olo.Person,
) => ask('GET_OLO_REQUEST_LIST', { variables: { pageNo, pageSize }, data });
export const fetchOLOStoreRequestList = (
  pageNo: number,
  pageSize: number,
  data: ListFilter & { storeId: string },
) => ask('GET_OLO_STORE_REQUEST_DATA', { variables: { pageNo, pageSize }, data });

export const getOloReqDetails = (requestId: string) =>
  ask('GET_OLO_STOP_REQ_DETAILS', { variables: { requestId } });
export const getOloStoreOngoingReqStatus = (storeId: string) =>
  ask('GET_STORE_ONGOING_REQ_STATUS', { variables: { storeId } });

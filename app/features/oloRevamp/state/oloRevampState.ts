import { addEarlier, earlierOf } from '@/components/requests/earlier';
import { OLOSTATUS } from '@/core/constants';
import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import { type AppAction, getStore } from '@/core/store';
import { asList } from '@/core/utils/asList';
import type { ServerError } from '@/network/apiClient';
import type { Sent } from '@/network/request';
import { lookFor } from '@/network/tryFor';
import { initially } from '@/state/initially';
import { IGNORE, type RequestFields, requestFields } from '@/state/requests';
import { setter } from '@/state/setter';
import { defineSlice } from '@/state/slice';
import type * as Olo from '../records';
import { isOver } from '../requests/requestActions';
import { getOloReqDetails } from './reads';
import { RENEWAL_MS, writes } from './writes';

/** The server's answers, one field for each kind of request. */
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
  /** Requests from before the period of the list. */
  earlierChannelRequests: Olo.RequestEntry[];
  /** The last page of the user's requests, and of one store's. */
  oloRequestListData: Olo.Page;
  oloStoreRequestData: Olo.Page;
  oloReqDetailsResult: Olo.RequestDetails;
}

type OngoingRequest = Sent<{ oloRequestId: string }>;

interface OloRevampState extends RequestFields<Answers> {
  /** The store whose channels the screens show. */
  selectedOLOStore: string | null;
  /** The title of the tab that the consolidated screen opens with; null for the first one. */
  oloConsolidatedScreenTab: string | null;
  yourStoreSelectedTab: string | null;

  /** The requests of all loaded pages. */
  oloRequestList: Olo.RequestEntry[];
  isOloRequestListLoadMore: boolean;
  oloStoreRequestList: Olo.RequestEntry[];
  isOloStoreRequestLoadMore: boolean;
  ololiveStatusBulkListLoadMore: boolean;

  /** Null until the server has answered. */
  oloStoreOngoingReqResp: OngoingRequest | null;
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
    earlierChannelRequests: [],
    oloRequestListData: {},
    oloStoreRequestData: {},
    oloReqDetailsResult: {},
  }),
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

const { PENDING, MODIFICATIONAPPROVALPENDING } = OLOSTATUS;
const set =
  (field: Name) =>
  (_: OloRevampState, { payload }: { payload?: unknown }) => ({
    [field]: payload,
  });
const reset =
  (...fields: Name[]) =>
  () =>
    initially(initial, ...fields);

/**
 * Lists don't say which change of a request is asked for. With the action's `isToDecide` it is looked
 * up, because people decide on it there.
 */
const withHistory = (entries: Olo.RequestEntry[], { isToDecide }: AppAction) =>
  Promise.all(
    entries.map(async (entry) => {
      if (!isToDecide || entry.currentStatus !== MODIFICATIONAPPROVALPENDING) return entry;
      const ask = getOloReqDetails(entry.requestId);
      const details = await lookFor<Olo.RequestDetails>(RENEWAL_MS, ask);
      return { ...entry, oloHistory: details?.oloHistory };
    }),
  );

const pickPage = async (page: Olo.Page, action: AppAction) =>
  Array.isArray(page.content)
    ? { ...page, content: await withHistory(asList(page.content), action) }
    : page;

const EARLIER = {
  getId: ({ requestId }: Olo.RequestEntry) => requestId,
  getCreated: ({ createdTimestamp }: Olo.RequestEntry) => createdTimestamp,
  isOver,
};

export const withEarlier = (list: Olo.RequestEntry[], earlier?: Olo.RequestEntry[]) =>
  addEarlier(list, earlier, EARLIER);

/** Ignores an answer about another store. */
const ofStore = (answer: Olo.LiveStatus | Olo.StoreStatus, { storeId }: AppAction) =>
  (answer.storeId ?? storeId) === storeId ? answer : IGNORE;

export const oloRevamp = defineSlice<OloRevampState>({
  name: 'oloRevampState',
  chosenStores: ['selectedOLOStore'],
  initial,
  requests: [
    { type: 'FETCH_NEW_OLO_STOP_REASON_LIST', data: 'oloStopReasonList', empty: [] },
    ...writes,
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
      empty: {},
      pick: pickPage,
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
      empty: {},
      pick: pickPage,
      pages: {
        list: 'oloStoreRequestList',
        more: 'isOloStoreRequestLoadMore',
        entries: 'content',
        id: 'requestId',
      },
    },
    earlierOf('earlierChannelRequests', (found: Olo.Page[][], action) =>
      withHistory(
        found.flat().flatMap((page) => asList(page.content)),
        action,
      ),
    ),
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
    SET_CONSOLIDATED_SCREEN_TAB: set('oloConsolidatedScreenTab'),
    SET_OLO_STORE: set('selectedOLOStore'),
    SET_YOUR_STORE_TAB: set('yourStoreSelectedTab'),
    CHANNEL_REQUEST_SETTLED: ({ earlierChannelRequests }, settled) => ({
      earlierChannelRequests: earlierChannelRequests.flatMap((one) => {
        if (one.requestId !== settled.requestId) return one;
        if (settled.isEnd || one.currentStatus === PENDING) return [];
        // If only its change was decided, the channels stay off. A newer copy tells that already.
        const isOlder = one.currentStatus === MODIFICATIONAPPROVALPENDING;
        return isOlder ? { ...one, currentStatus: OLOSTATUS.ACTIVATED } : one;
      }),
    }),
    // The next employee may have no store that would replace it.
    [LOGOUT_ACTION_SUCCESS]: reset('selectedOLOStore'),
  },
});

export const getOloStore = () => getStore().getState().oloRevampState.selectedOLOStore;

export const setConsolidatedScreenTab = setter<string | null>('SET_CONSOLIDATED_SCREEN_TAB');
export const setStoreForOLO = setter<string | null>('SET_OLO_STORE');
export const setYourStoreTab = setter<string | null>('SET_YOUR_STORE_TAB');

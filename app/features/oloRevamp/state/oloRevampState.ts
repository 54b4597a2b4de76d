import dayjs from 'dayjs';
import { addEarlier, earlierOf } from '@/components/requests/earlier';
import { OVER, sendAsSeen } from '@/components/requests/sendAsSeen';
import {
  OLO_CHANNEL_NAMES,
  OLO_CHANNEL_TYPE,
  OLO_HISTORY_STATUS,
  OLOSTATUS,
} from '@/core/constants';
import { getLoggedInEmpId } from '@/core/session';
import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import { type AppAction, getStore } from '@/core/store';
import type { TextKey } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { asList } from '@/core/utils/asList';
import { durationFormat } from '@/core/utils/durations';
import type { ServerError } from '@/network/apiClient';
import { requestAction, type Sent } from '@/network/request';
import { callServer } from '@/network/restService';
import { getServerTime } from '@/network/serverClock';
import { lookFor } from '@/network/tryFor';
import { Alike, findMade, getTimeSince, isMe, listed } from '@/state/arrivals';
import { getFormId } from '@/state/drafts';
import type { SentWrite } from '@/state/formActions';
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
import type * as Olo from '../records';
import { canResumeAll, getAskedChange, isOver } from '../requests/requestActions';
import { ALL } from '../requests/statusFilters';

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
const {
  EXTENSION_REQUEST_PLACED,
  REQUEST_APPROVED,
  REQUEST_REJECTED,
  EXTENSION_REQUEST_APPROVED,
  EXTENSION_REQUEST_REJECTED,
  REQUEST_PREMATURE_CLOSURE_PLACED,
} = OLO_HISTORY_STATUS;

const readDetails = async (requestId: string) =>
  (await callServer<Olo.RequestDetails>(getOloReqDetails(requestId))) ?? {};

/** What has happened to a request since a write was sent. */
const eventsSince = ({ oloHistory }: Olo.RequestDetails, write: SentWrite, ...types: string[]) =>
  listed(oloHistory).filter(
    ({ oloHistoryEventType, time }) =>
      types.includes(oloHistoryEventType) && getTimeSince(time, write) !== undefined,
  );

const holdsAll = (held: Olo.Channel[] | null | undefined, wanted: Olo.Channel[] = []) =>
  wanted.every(({ channelType }) => held?.some((one) => one.channelType === channelType));

/** People wait for this look at the request before they change it. */
const RENEWAL_MS = 3000;

/**
 * A change names the channels that the request holds already. Colleagues may have resumed some since
 * the form was opened, and those must not go off again.
 */
const askForChange = async (action: AppAction) => {
  const { requestParams } = action;
  const { channels = [], oloRequestId = '' } = requestParams.data as Olo.StopRequest;
  const latest = channels.length
    ? await lookFor<Olo.RequestDetails>(RENEWAL_MS, getOloReqDetails(oloRequestId))
    : undefined;
  if (!Array.isArray(latest?.channels)) return callServer(action);
  const held = asList(latest.channels);
  const added = channels.filter(({ channelStatus }) => !channelStatus);
  const named = Object.values(OLO_CHANNEL_TYPE).flatMap((channelType) => {
    const isThis = (one: Olo.Channel) => one.channelType === channelType;
    const channelStatus = held.find(isThis)?.channelStatus || undefined;
    return channelStatus || added.some(isThis) ? { channelType, channelStatus } : [];
  });
  const data = { ...requestParams.data, channels: named };
  return callServer({ ...action, requestParams: { ...requestParams, data } });
};

const listTypes = (channels: Olo.Channel[] | null | undefined) =>
  asList(channels)
    .map(({ channelType }) => channelType)
    .sort()
    .join();

const MOST_ALIKE = 20;

/** Looks for a request among those of the store, also if it is over. */
const findStop = async (write: SentWrite) => {
  const { storeId, channels, duration, reason } = write.requestParams.data as Olo.StopRequest;
  const isThisMonth = dayjs(write.sentAt).isSame(getServerTime(), 'month');
  const wanted = {
    storeId,
    start: isThisMonth ? 'THIS_MONTH' : 'LAST_MONTH',
    statuses: ALL.statuses,
  };
  const page = await callServer<Olo.Page | null>(fetchOLOStoreRequestList(0, MOST_ALIKE, wanted));
  const alike = listed(page?.content).filter(
    (one) =>
      listTypes(one.channels) === listTypes(channels) &&
      one.reason?.reasonDetails === reason.reasonDetails,
  );
  return findMade(
    alike.map((record) => ({
      record,
      id: record.requestId,
      madeAt: record.createdTimestamp,
      isCertain:
        isMe(record.requester) && record.duration?.durationInMins === duration?.durationInMins,
      words: `${record.requester?.name ?? ''}, ${durationFormat(record.duration?.durationInMins)}`,
    })),
    write,
  );
};

/** The history doesn't tell who has asked for a change. */
const findChange = async (write: SentWrite) => {
  const { oloRequestId = '', duration } = write.requestParams.data as Olo.StopRequest;
  const details = await readDetails(oloRequestId);
  const minutes = duration?.durationInMins;
  const event = eventsSince(details, write, EXTENSION_REQUEST_PLACED).findLast(
    (one) => one.duration?.durationInMins === minutes,
  );
  if (!event) return undefined;
  const names = asList(event.channels).map(({ channelType }) => OLO_CHANNEL_NAMES[channelType]);
  return new Alike({ ...details, duration }, [...names, durationFormat(minutes)].join(', '));
};

const findDecision =
  (...decisions: string[]) =>
  async (write: SentWrite) => {
    const details = await readDetails(write.requestId);
    return !isPending(details) && eventsSince(details, write, ...decisions).length
      ? details
      : undefined;
  };

export type SeenRequest = Pick<Olo.RequestDetails, 'requestId' | 'currentStatus' | 'oloHistory'>;

const isPending = ({ currentStatus }: SeenRequest) =>
  [PENDING, MODIFICATIONAPPROVALPENDING].some((one) => one === currentStatus);

const getWish = (request: SeenRequest) => {
  const { channels, duration, reason } = getAskedChange(request) ?? {};
  const types = asList(channels).map(({ channelType }) => channelType);
  return [request.currentStatus, ...types.sort(), duration?.durationInMins, reason].join();
};

const decide = sendAsSeen<SeenRequest>(
  async ({ requestId }, read) => {
    const details = requestId ? await read<Olo.RequestDetails>(getOloReqDetails(requestId)) : null;
    if (!details?.currentStatus) return undefined;
    return isPending(details) ? details : OVER;
  },
  (seen, now) => getWish(seen) !== getWish(now),
);

/** Looks for the resumption of one channel, or of all channels of the request. */
const findResumption = async (write: SentWrite) => {
  const wanted = (write.requestParams.data as Olo.StopRequest | null)?.channels;
  const details = await readDetails(write.requestId);
  if (!wanted && canResumeAll(details)) return undefined;
  const resumed = eventsSince(details, write, REQUEST_PREMATURE_CLOSURE_PLACED).findLast(
    ({ channels }) => holdsAll(channels, wanted),
  );
  return resumed && { resumedChannels: resumed.channels };
};

const change = writesOf<OloRevampState>({
  isTaken: (answer) => !isEmpty(answer),
  tells: 'whenChannelsSwitch',
});
const write = (
  type: string,
  data: Name,
  called: TextKey,
  findArrived: RequestKind<OloRevampState>['findArrived'],
) => change(type, data, { called, findArrived });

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
    {
      ...write('CREATE_NEW_OLO_STOP_REQUEST', 'createStopRequestResult', 'oloOffReq', findStop),
      recordId: 'requestId',
    },
    {
      ...write(
        'MODIFY_OLO_STOP_REQUEST',
        'modifyStopRequestResult',
        'extendOrAddChannel',
        findChange,
      ),
      ask: askForChange,
    },
    {
      ...write(
        'OLO_REQUEST_APPROVED',
        'oloRequestApprovedData',
        'approve',
        findDecision(REQUEST_APPROVED, EXTENSION_REQUEST_APPROVED),
      ),
      ask: decide,
    },
    {
      ...write(
        'OLO_REQUEST_REJECT',
        'oloRequestRejectData',
        'reject',
        findDecision(REQUEST_REJECTED, EXTENSION_REQUEST_REJECTED),
      ),
      ask: decide,
    },
    write('OLO_RESUME_ALL_CHANNELS', 'oloResumeAllData', 'resumeOlo', findResumption),
    write('OLO_RESUME_SINGLE_CHANNEL', 'oloResumeSingleData', 'resumeOlo', findResumption),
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

const me = () => ({ userId: getLoggedInEmpId() });

/** For what decides on a request or ends it: the older copy must not come back into the list. */
const settles = (requestId: string, isEnd = false) => ({
  requestId,
  afterwards: { type: 'CHANNEL_REQUEST_SETTLED', requestId, isEnd },
});

/** The filters of the request lists. */
interface ListFilter {
  start: string;
  statuses?: string[];
}

export const fetchNewOloStopReasonList = () => requestAction('FETCH_NEW_OLO_STOP_REASON_LIST');

// `form` is the id of the draft. If the answer is lost, it identifies the write for the look-up.
export const createNewOloStopRequest = (data: Olo.StopRequest, form?: string) =>
  requestAction('CREATE_NEW_OLO_STOP_REQUEST', { data, form });
export const modifyOloStopRequest = (data: Olo.StopRequest, form?: string) =>
  requestAction('MODIFY_OLO_STOP_REQUEST', {
    variables: { requestId: data.oloRequestId },
    data,
    form,
  });

// `request` is what people see of it.
export const getOLORequestApproved = (requestId: string, request: SeenRequest) =>
  requestAction('OLO_REQUEST_APPROVED', {
    variables: { ...me(), requestId },
    fields: { ...settles(requestId), request },
    form: getFormId(`approval of channels ${requestId}`),
  });
export const getOLORequestReject = (requestId: string, request: SeenRequest) =>
  requestAction('OLO_REQUEST_REJECT', {
    variables: { ...me(), requestId },
    fields: { ...settles(requestId), request },
    form: getFormId(`rejection of channels ${requestId}`),
  });
export const oloResumeAllChannels = (requestId: string) =>
  requestAction('OLO_RESUME_ALL_CHANNELS', {
    variables: { ...me(), requestId },
    fields: settles(requestId, true),
    form: getFormId(`resumption of channels ${requestId}`),
  });
export const oloResumeSingleChannels = (data: Olo.StopRequest, requestId: string) =>
  requestAction('OLO_RESUME_SINGLE_CHANNEL', {
    variables: { requestId },
    data,
    fields: { requestId },
    form: getFormId(`resumption of ${data.channels?.[0]?.channelType} ${requestId}`),
  });

export const fetchNewOloStoreStatus = (storeId: string) =>
  requestAction('FETCH_NEW_OLO_STORE_STATUS', { variables: { storeId }, fields: { storeId } });
export const fetchNewOloStoreSummaryCount = () =>
  requestAction('FETCH_NEW_OLO_STORES_SUMMARY_COUNT', { variables: me() });
export const getYourStoresCount = () => requestAction('GET_YOUR_STORES_COUNT', { variables: me() });
export const getYourStores = (filter: string) =>
  requestAction('GET_OLO_YOUR_STORES', { variables: { ...me(), filter } });
export const fetchOloLiveStatus = (storeId: string) =>
  requestAction('GET_OLO_LIVE_STATUS', { variables: { storeId }, fields: { storeId } });
export const fetchOloNewBulkLiveStatus = (pageNo: number, pageSize: number) =>
  requestAction('FETCH_OLO_NEW_BULK_LIVE_STATUS', { variables: { ...me(), pageNo, pageSize } });
export const getOloStoreStatus = (storeId: string) =>
  requestAction('GET_OLO_STORE_STATUS', { variables: { storeId } });

export const fetchOloInsightDuration = (data: ListFilter & Olo.Person) =>
  requestAction('GET_OLO_INSIGHT_DURATION', { data });
export const fetchOloInsightStore = (data: ListFilter & { storeId: string }) =>
  requestAction('GET_OLO_INSIGHT_STORE', { data });
export const fetchOLORequestList = (
  pageNo: number,
  pageSize: number,
  data: ListFilter & Olo.Person,
) => requestAction('GET_OLO_REQUEST_LIST', { variables: { pageNo, pageSize }, data });
export const fetchOLOStoreRequestList = (
  pageNo: number,
  pageSize: number,
  data: ListFilter & { storeId: string },
) => requestAction('GET_OLO_STORE_REQUEST_DATA', { variables: { pageNo, pageSize }, data });

export const getOloReqDetails = (requestId: string) =>
  requestAction('GET_OLO_STOP_REQ_DETAILS', { variables: { requestId } });
export const getOloStoreOngoingReqStatus = (storeId: string) =>
  requestAction('GET_STORE_ONGOING_REQ_STATUS', { variables: { storeId } });

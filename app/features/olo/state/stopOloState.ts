import { STOPOLO_CHANNEL_TYPE } from '@/core/constants/shared';
import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import { isEmpty } from '@/core/utils';
import type { ServerError } from '@/network/apiClient';
import { requestAction } from '@/network/request';
import { type RequestFields, type RequestKind, requestFields } from '@/state/requests';
import { defineSlice } from '@/state/slice';
import type * as Olo from '../records';

/** A reason as chosen for a channel; `subReason` is the full text, "Maintenance- Oven". */
export interface ChosenReason extends Olo.ReasonEntry {
  subReason?: string;
}

/** A channel of a store with what is chosen for it. The first row, of type "ALL", stands for all. */
export interface ChannelRow {
  id: number;
  title: string;
  type: string;
  reason: ChosenReason;
  duration: Olo.DurationEntry;
}

/** What a request that is about to be sent wants of a channel. */
export interface ReviewRow {
  channelName: string;
  type: string;
  /** Minutes. */
  duration: number;
  reason: string;
}

interface Answers {
  reasonList: Olo.ReasonEntry[];
  /** Of the reason that was asked for last. */
  subReasonsList: Olo.SubReasonEntry[];
  durationList: Olo.DurationEntry[];
  approvedList: Olo.OloRequest[];
}

interface StopOloState extends RequestFields<Answers> {
  /** What the store has asked for before. */
  prevReqList: Olo.OloRequest[];
  /** By store. */
  channelList: Record<string, ChannelRow[]>;
  newRequestLoader: boolean;
  newRequestError: ServerError;
  /** The newest first. */
  pendingRequestsList: Olo.OloRequest[];
  pendingRequestLoader: boolean;
  pendingRequestError: ServerError;

  selectedChannelForNewRequest: ChannelRow[];
  selectedRequest: ReviewRow[] | null;
  /** As last confirmed: what a cancelled edit returns to. */
  previousNewRequest: ReviewRow[] | null;

  oloStopLoader: boolean;
  /** An approval, or the retry of a failed inventory request. */
  approvedRequestLoader: boolean;
  rejectRequestLoader: boolean;
}

declare module '@/core/store' {
  interface AppState {
    stopOloState: StopOloState;
  }
}

const initial: StopOloState = {
  ...requestFields<Answers>({
    reasonList: [],
    subReasonsList: [],
    durationList: [],
    approvedList: [],
  }),
  prevReqList: [],
  channelList: {},
  newRequestLoader: false,
  newRequestError: {},
  pendingRequestsList: [],
  pendingRequestLoader: false,
  pendingRequestError: {},
  selectedChannelForNewRequest: [],
  selectedRequest: null,
  previousNewRequest: null,
  oloStopLoader: false,
  approvedRequestLoader: false,
  rejectRequestLoader: false,
};

type Chosen = [reason?: ChosenReason, duration?: Olo.DurationEntry];

/** The rows of a store's channels, all with the same reason and duration. */
export const updateChannelListData = (
  answer: { channelList?: Olo.ChannelEntry[] | null } | null | undefined,
  ...[reason, duration]: Chosen
): ChannelRow[] => {
  if (!answer?.channelList?.length || isEmpty(reason) || isEmpty(duration)) return [];
  const chosen = { reason, duration } as Pick<ChannelRow, 'reason' | 'duration'>;
  return [
    { id: 0, title: 'All Channel', type: STOPOLO_CHANNEL_TYPE.ALL, ...chosen },
    ...answer.channelList.map(({ id, channel, type }) => ({ id, title: channel, type, ...chosen })),
  ];
};

export const resetChannelListData = (rows: ChannelRow[], ...[reason, duration]: Chosen) =>
  isEmpty(reason) || isEmpty(duration)
    ? []
    : rows.map((row) => ({ ...row, reason, duration }) as ChannelRow);

const CHOICE = { failure: 'FAILURE', empty: [] } as const;
/** What is known of a store's requests stays until there is news; no news is that there are none. */
const OF_STORE = { failed: 'keep', empty: [] } as const;

const requests: RequestKind<StopOloState>[] = [
  {
    type: 'FETCH_CHANNEL_LIST',
    results: { loader: 'NEW_REQUEST_LOADER' },
    data: 'channelList',
    stem: 'newRequest',
    pick: (answer, { storeId, reasonObj, durationObj }, { channelList }) => ({
      ...channelList,
      [storeId]: updateChannelListData(answer, reasonObj, durationObj),
    }),
    failed: 'keep',
    key: ({ storeId }) => storeId,
  },
  {
    type: 'FETCH_REASON_LIST',
    data: 'reasonList',
    pick: ({ reasonList }) => reasonList ?? [],
    ...CHOICE,
  },
  {
    type: 'FETCH_SUB_REASON_LIST',
    data: 'subReasonsList',
    pick: ({ subReasonList }) => subReasonList ?? [],
    ...CHOICE,
  },
  {
    type: 'FETCH_DURATION_LIST',
    data: 'durationList',
    pick: ({ durationList }) => durationList ?? [],
    ...CHOICE,
  },
  {
    type: 'FETCH_APPROVED_LIST',
    data: 'approvedList',
    pick: ({ requestsList }, { storeId }) => requestsOf(requestsList, storeId),
    ...OF_STORE,
  },
  {
    type: 'FETCH_PENDING_LIST',
    data: 'pendingRequestsList',
    stem: 'pendingRequest',
    pick: ({ requestsList }, { storeId }) => requestsOf(requestsList, storeId).reverse(),
    ...OF_STORE,
  },
];

/** Nobody may decide on one store's request while another is on the screen. */
const requestsOf = (list: Olo.OloRequest[] | null | undefined, storeId: string) =>
  list?.filter((request) => request.storeId === storeId) ?? [];

type Field = keyof StopOloState & string;

const set =
  (field: Field) =>
  (_: StopOloState, { payload }: { payload?: unknown }) => ({ [field]: payload });

export const stopOloSlice = defineSlice<StopOloState>({
  name: 'stopOloState',
  initial,
  requests,
  on: {
    FETCH_PREV_REQ_SUCCESS: set('prevReqList'),
    RESET_CHANNEL_LIST: ({ channelList }, { storeId, payload }) => ({
      channelList: { ...channelList, [storeId]: payload },
    }),
    SELECTED_CHANNEL_FOR_NEW_REQUEST: set('selectedChannelForNewRequest'),
    SET_SELECTED_REQUEST: set('selectedRequest'),
    PREVIOUS_NEW_REQUEST_ACTION: set('previousNewRequest'),
    STOP_OLO_LOADER: set('oloStopLoader'),
    APPROVED_REQUEST_LOADER: set('approvedRequestLoader'),
    REJECT_REQUEST_LOADER: set('rejectRequestLoader'),
    [LOGOUT_ACTION_SUCCESS]: () => initial,
  },
  transient: ['oloStopLoader', 'approvedRequestLoader', 'rejectRequestLoader'],
  answers: ['prevReqList'],
});

const setter =
  <Payload>(type: string) =>
  (payload: Payload) => ({ type, payload });

export const setSelectedChannelForNewRequest = setter<ChannelRow[]>(
  'SELECTED_CHANNEL_FOR_NEW_REQUEST',
);
export const setSelectedRequest = setter<ReviewRow[]>('SET_SELECTED_REQUEST');
export const previousNewRequestAction = setter<ReviewRow[] | null>('PREVIOUS_NEW_REQUEST_ACTION');
export const resetChannelListAction = (storeId: string, rows: ChannelRow[], ...chosen: Chosen) => ({
  type: 'RESET_CHANNEL_LIST',
  storeId,
  payload: resetChannelListData(rows, ...chosen),
});

const ofStore = (type: string) => (storeId: string) =>
  requestAction(type, { variables: { storeId }, storeId });

/** Leads to the first screen of a stop request, too: see the workflows. */
export const fetchPrevReqAction = ofStore('FETCH_PREV_REQ');
export const fetchApprovedListAction = ofStore('FETCH_APPROVED_LIST');
export const fetchPendingListAction = ofStore('FETCH_PENDING_LIST');

export const fetchChannelListAction = (
  storeId: string,
  reasonObj: ChosenReason,
  durationObj: Olo.DurationEntry,
) =>
  requestAction('FETCH_CHANNEL_LIST', {
    route: 'FETCH_CHANNEL_LIST_ACTION',
    variables: { storeId },
    storeId,
    reasonObj,
    durationObj,
  });
export const fetchReasonListAction = () =>
  requestAction('FETCH_REASON_LIST', { route: 'REASON_LIST' });
export const fetchSubReasonsListAction = (reason: string) =>
  requestAction('FETCH_SUB_REASON_LIST', { route: 'SUB_REASON_LIST', variables: { reason } });
export const fetchDurationListAction = () =>
  requestAction('FETCH_DURATION_LIST', { route: 'DURATION_LIST' });

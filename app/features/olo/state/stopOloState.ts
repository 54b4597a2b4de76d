import { AppConstants } from '@/core/constants';
import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import { asList } from '@/core/utils/asList';
import type { ServerError } from '@/network/apiClient';
import { requestAction, type Sent } from '@/network/request';
import { type RequestFields, type RequestKind, requestFields } from '@/state/requests';
import { defineSlice } from '@/state/slice';
import type * as Olo from '../records';
import { writes } from './writes';

const { REQ_PENDING, REQ_APPROVED } = AppConstants;

interface Answers {
  /** The choices of the form. */
  channelList: Olo.ChannelEntry[];
  reasonList: Olo.ReasonEntry[];
  /** For the selected reason. */
  subReasonsList: Olo.SubReasonEntry[];
  durationList: Olo.DurationEntry[];
  approvedList: Olo.OloRequest[];
}

interface StopOloState extends RequestFields<Answers> {
  /** The store's earlier requests. */
  prevReqList: Olo.OloRequest[];
  /** Newest first. */
  pendingRequestsList: Olo.OloRequest[];
  pendingRequestLoader: boolean;
  pendingRequestError: ServerError;
}

declare module '@/core/store' {
  interface AppState {
    stopOloState: StopOloState;
  }
}

const initial: StopOloState = {
  ...requestFields<Answers>({
    channelList: [],
    reasonList: [],
    subReasonsList: [],
    durationList: [],
    approvedList: [],
  }),
  prevReqList: [],
  pendingRequestsList: [],
  pendingRequestLoader: false,
  pendingRequestError: {},
};

/** A failure keeps the old data, while an empty answer means that there is none. */
const LISTED = { failed: 'keep', empty: [] } as const;

/** Skips entries that people couldn't read. */
const choices =
  (list: string, text: string) => (answer: Record<string, Record<string, unknown>[]>) =>
    asList(answer[list]).filter((entry) => entry[text]);

const requests: RequestKind<StopOloState>[] = [
  {
    type: 'FETCH_CHANNEL_LIST',
    data: 'channelList',
    pick: (answer) =>
      choices('channelList', 'type')(answer).map((entry) => ({ channel: entry.type, ...entry })),
    ...LISTED,
  },
  {
    type: 'FETCH_REASON_LIST',
    data: 'reasonList',
    pick: choices('reasonList', 'reason'),
    ...LISTED,
  },
  {
    type: 'FETCH_SUB_REASON_LIST',
    data: 'subReasonsList',
    pick: choices('subReasonList', 'subReason'),
    ...LISTED,
  },
  {
    type: 'FETCH_DURATION_LIST',
    data: 'durationList',
    pick: choices('durationList', 'duration'),
    ...LISTED,
  },
  {
    type: 'FETCH_APPROVED_LIST',
    data: 'approvedList',
    pick: ({ requestsList }, { storeId }) => requestsOf(requestsList, storeId, REQ_APPROVED),
    ...LISTED,
  },
  {
    type: 'FETCH_PENDING_LIST',
    data: 'pendingRequestsList',
    stem: 'pendingRequest',
    pick: ({ requestsList }, { storeId }) =>
      requestsOf(requestsList, storeId, REQ_PENDING).reverse(),
    ...LISTED,
  },
  ...writes,
];

/**
 * Drops answers about another store: its request must not be decided by mistake. What was asked for
 * replaces a missing store or status.
 */
const requestsOf = (
  list: Sent<Olo.OloRequest>[] | null | undefined,
  storeId: string,
  requestStatus: Olo.OloRequest['requestStatus'],
) =>
  asList(list)
    .map((request) => ({
      ...request,
      storeId: request.storeId ?? storeId,
      requestStatus: request.requestStatus ?? requestStatus,
    }))
    .filter((request) => request.storeId === storeId);

export const stopOloSlice = defineSlice<StopOloState>({
  name: 'stopOloState',
  initial,
  omitsNulls: true,
  requests,
  on: {
    FETCH_PREV_REQ_SUCCESS: (_, { payload }) => ({ prevReqList: payload }),
    [LOGOUT_ACTION_SUCCESS]: () => initial,
  },
  answers: ['prevReqList'],
});

const ofStore = (type: string) => (storeId: string) =>
  requestAction(type, { variables: { storeId }, fields: { storeId } });

/** Also opens the first screen of a stop request, see the workflows. */
export const fetchPrevReqAction = ofStore('FETCH_PREV_REQ');
export const fetchApprovedListAction = ofStore('FETCH_APPROVED_LIST');
export const fetchPendingListAction = ofStore('FETCH_PENDING_LIST');

export const fetchChannelListAction = (storeId: string) =>
  requestAction('FETCH_CHANNEL_LIST', {
    route: 'FETCH_CHANNEL_LIST_ACTION',
    variables: { storeId },
  });
export const fetchReasonListAction = () =>
  requestAction('FETCH_REASON_LIST', { route: 'REASON_LIST' });
export const fetchSubReasonsListAction = (reason: string) =>
  requestAction('FETCH_SUB_REASON_LIST', { route: 'SUB_REASON_LIST', variables: { reason } });
export const fetchDurationListAction = () =>
  requestAction('FETCH_DURATION_LIST', { route: 'DURATION_LIST' });

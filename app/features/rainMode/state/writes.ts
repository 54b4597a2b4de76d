/*
 * Builds the actions that create, decide on, extend and end requests, and defines how each is
 * handled. If an answer is lost, the `findArrived` function of the write looks at the server's
 * present data to learn whether the change took effect. These lookups read the `fields` and `data`
 * that the action was built with, so both sides must change together. A decision is also checked
 * against the current request before it's sent.
 */
import dayjs from 'dayjs';
import { OVER, sendAsSeen } from '@/components/requests/sendAsSeen';
import { RAINMODE } from '@/core/constants';
import type { AppState } from '@/core/store';
import { asList } from '@/core/utils/asList';
import { durationFormat } from '@/core/utils/durations';
import { askGateway } from '@/network/request';
import { callServer } from '@/network/restService';
import { getServerTime } from '@/network/serverClock';
import { Alike, findMade, getTimeSince, isMe, listed, tellNothing } from '@/state/arrivals';
import { getFormId } from '@/state/drafts';
import type { SentWrite } from '@/state/formActions';
import { type RequestKind, type RequestLog, writesOf } from '@/state/requests';
import type { NewRequest, RainModeRequest, RequestPage, Restriction } from '../records';
import {
  getApprovals,
  getAskedMinutes,
  getExtensionDetails,
  isExtending,
  isRequestClosed,
} from '../rules';
import {
  fetchRainModeRequestDetailById,
  fetchRainModeRequestListingByStoreId,
  toDay,
} from './reads';

// The draft that `form` names ends when the server agrees.

export const submitNewRainModeRequest = (data: NewRequest, form: string) =>
  askGateway('SUBMIT_NEW_RAIN_MODE_REQUEST', { data, form });
/** For what decides on a request or ends it: the older copy must not come back into the list. */
const settles = (requestId: string | null, isEnd = false) => ({
  requestId,
  afterwards: { type: 'RESTRICTIONS_SETTLED', requestId, isEnd },
});
/** Decides on a request or on its extension. `request` is what people see of it. */
export const approveRejectNewRainModeRequest = (
  requestId: string,
  status: 'APPROVED' | 'REJECTED',
  request?: RainModeRequest,
) =>
  askGateway('APPROVE_REJECT_RAIN_MODE_REQUEST', {
    variables: { requestId, status },
    fields: { ...settles(requestId), status, request },
    form: getFormId(`${status} restrictions ${requestId}`),
  });
/**
 * `store` goes into the fields only, so that a lost change can be told by its store; the server
 * gets just the id.
 */
export const endRainModeRequest = (
  { rdmRequestId: requestId = '', store }: RainModeRequest,
  form: string,
) =>
  askGateway('END_REQUEST_FOR_RAIN_MODE', {
    variables: { requestId },
    fields: { ...settles(requestId, true), store },
    form,
  });
/**
 * The server's names are `id` and `duration`, while findExtension looks for `requestId` and
 * `minutes`. There is no RESTRICTIONS_SETTLED here, because an extension that was asked for
 * settles nothing yet.
 */
export const extendRainModeRequest = (
  { rdmRequestId: requestId = '', store }: RainModeRequest,
  minutes: number,
  form: string,
) =>
  askGateway('EXTEND_REQUEST_FOR_RAIN_MODE', {
    variables: { id: requestId, duration: minutes },
    fields: { requestId, minutes, store },
    form,
  });

/**
 * Leaves out the fields of the request log, so that a write can name only fields of this feature
 * as its loader or as outdated.
 */
type RainModeState = Omit<AppState['rainModeState'], keyof RequestLog>;
type Name = keyof RainModeState & string;

/** The fields that are stale after any write. */
const SHOWN: Name[] = [
  'rainModeRequestsDetails',
  'requestsCountDetails',
  'earlierRestrictions',
  'earlierCounts',
  'rainModeRequestDetail',
  'rainModeStatusForStore',
];

/** The result types of a request kind. */
export const resultsOf = (stem: string, loader = `${stem}_REQUEST`) => ({
  loader,
  success: `${stem}_SUCCESS`,
  failed: `${stem}_FAILED`,
});

const change = writesOf<RainModeState>({
  called: 'deliveryRestrictions',
  error: null,
  outdates: SHOWN,
});
/**
 * All writes put their answer into `rainModeReply`, so it holds only the latest. What `own`
 * contains is spread last and can replace the loader.
 */
const write = (type: string, loader: Name | null, own?: Partial<RequestKind<RainModeState>>) =>
  change(type, 'rainModeReply', { loader, ...own });

/**
 * One page of this size is searched and no further page is fetched, so a request beyond it isn't
 * found.
 */
const MOST_OF_DAYS = 50;

/**
 * Sorted, because the order of restrictions depends on how people ticked them: "B, A" and "A, B"
 * are the same choice. The sort works on the new array from map, not on the request.
 */
const typesOf = (restrictions?: Restriction[] | null) =>
  asList(restrictions)
    .map(({ restrictionType }) => restrictionType)
    .sort()
    .join();

/** Looks for a new request in the store's list, also if it is over. */
const findRequest = async (sent: SentWrite) => {
  const { store, restrictions, reason, duration } = sent.requestParams.data as NewRequest;
  // Begins a day early because `sentAt` may come from a phone whose clock is ahead. If it says
  // 00:05 on 5 March while the server has 23:55 on the 4th, the 4th is still included.
  const days = {
    startDate: toDay(dayjs(sent.sentAt).subtract(1, 'day')),
    endDate: toDay(getServerTime(sent.sentAt)),
  };
  const wanted = { ...days, storeId: store, status: 'ALL', pageSize: MOST_OF_DAYS };
  const page = await callServer<RequestPage>(fetchRainModeRequestListingByStoreId(wanted));
  // The duration is not compared here. A request that differs only in that remains a candidate,
  // but `isCertain` is false for it, as it is for another sender.
  const alike = listed(page?.content).filter(
    (one) =>
      one.reason?.reason === reason.reason &&
      (one.reason.other ?? '') === reason.other &&
      typesOf(one.restrictions) === typesOf(restrictions),
  );
  return findMade(
    alike.map((record) => ({
      record,
      id: record.rdmRequestId,
      madeAt: record.createdDateTime,
      isCertain: isMe(record.sender) && record.duration?.durationInMins === duration.durationInMins,
      words: `${record.sender?.name ?? ''}, ${durationFormat(record.duration?.durationInMins)}`,
    })),
    sent,
  );
};

const fetchNow = async ({ requestId }: SentWrite) => {
  const ask = fetchRainModeRequestDetailById(requestId);
  const request = await callServer<RainModeRequest | null>(ask);
  // An answer without a status proves neither that the change arrived nor that it was lost, so it
  // must not pass as a request.
  return request?.requestStatus?.generalStatus ? request : tellNothing();
};

/** The steps of a request don't tell who has asked for more time. */
const findExtension = async (sent: SentWrite) => {
  const request = await fetchNow(sent);
  // The minutes alone aren't enough: an older extension may have been just as long. The step must
  // also fit the time of sending.
  const step = asList(request.requestStatus?.stages).find(
    ({ stageType, durationInMins, createdDateTime }) =>
      stageType === 'EXTENSION' &&
      durationInMins === sent.minutes &&
      getTimeSince(createdDateTime, sent) !== undefined,
  );
  // Returns an Alike instead of the plain request, since a colleague may have asked for the same
  // minutes.
  return step && new Alike(request, durationFormat(step.durationInMins));
};

const isWaiting = (request: RainModeRequest) =>
  request.requestStatus?.statusDetail === RAINMODE.STATUSDETAILS.AWAITING || isExtending(request);

/** Looks up a decision on a request or on its extension. */
const findDecision = async (sent: SentWrite) => {
  const request = await fetchNow(sent);
  // While the request or its extension still waits, no decision has arrived.
  if (isWaiting(request)) return undefined;
  const approvals = [...getApprovals(request), ...getExtensionDetails(request)];
  // Only approvals that fit the time of sending count. An extended request also has its first
  // approval, which says nothing about the new decision.
  const isApproved = approvals.some(
    ({ createdDateTime }) => getTimeSince(createdDateTime, sent) !== undefined,
  );
  // A rejection is recognised by the lack of such an approval. After "REJECTED" with none found,
  // false equals false and the request is returned; after "APPROVED" with none found, the result
  // is undefined.
  return isApproved === (sent.status === 'APPROVED') ? request : undefined;
};

/**
 * Reads the request again before a decision goes out, and gives OVER if it no longer waits. The
 * second function compares the minutes asked for: if people saw 30 and it's now 60, they would
 * approve something they haven't seen.
 */
const decide = sendAsSeen<RainModeRequest>(
  async ({ rdmRequestId }, read) => {
    const request = await read<RainModeRequest>(fetchRainModeRequestDetailById(rdmRequestId ?? ''));
    if (!request?.requestStatus) return undefined;
    return isWaiting(request) ? request : OVER;
  },
  (seen, now) => getAskedMinutes(seen) !== getAskedMinutes(now),
);

/**
 * Being closed is enough, whoever ended the request: the wanted state is reached.
 */
const findEnd = async (sent: SentWrite) => {
  const request = await fetchNow(sent);
  return isRequestClosed(request) ? request : undefined;
};

export const writes = [
  write('SUBMIT_NEW_RAIN_MODE_REQUEST', 'isNewRainModeRequestLoading', {
    results: resultsOf('SUBMIT_NEW_REQUEST', 'SUBMIT_NEW_REQUEST'),
    findArrived: findRequest,
    recordId: 'rdmRequestId',
  }),
  // Successful decisions and endings have an empty answer.
  write('APPROVE_REJECT_RAIN_MODE_REQUEST', null, {
    ask: decide,
    // Without this, an empty answer could not be told from one that failed to confirm the change.
    isTaken: () => true,
    findArrived: findDecision,
  }),
  write('END_REQUEST_FOR_RAIN_MODE', 'isEndRainModeRequestLoading', {
    results: resultsOf('END_RAIN_MODE'),
    isTaken: () => true,
    findArrived: findEnd,
  }),
  write('EXTEND_REQUEST_FOR_RAIN_MODE', 'isExtendRainModeRequestLoading', {
    results: resultsOf('EXTEND_RAIN_MODE_REQUEST', 'EXTEND_RAIN_MODE_REQUEST'),
    findArrived: findExtension,
  }),
];

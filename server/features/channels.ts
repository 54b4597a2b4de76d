import { refuseWith } from '../core/answer';
import { clock } from '../core/clock';
import { state } from '../core/state';
import { employeeBy } from '../organisation';
import { channelFixtures } from './channelFixtures';
import {
  type ChannelRequest,
  ENDED,
  type Order,
  place,
  type RequestStatus,
  reasonText,
  resumable,
  resume,
  settle,
} from './channelRequest';

/** The online-ordering channels that stores sell through. */
export const CHANNELS = [
  { id: 1, channel: 'Zomato', type: 'ZOMATO' },
  { id: 2, channel: 'Swiggy', type: 'SWIGGY' },
  { id: 3, channel: 'Delivery', type: 'OADELIVERY' },
  { id: 4, channel: 'Dine In, Takeaway', type: 'OADITA' },
];

/** Delivers only: it has no tables and no counter. */
const STORE_WITHOUT_DITA = 'KRV91025';

/** All switch-off requests, oldest first. Every channel's state follows from them. */
const requests = state((now) => ({ all: channelFixtures(now) }));

export const allRequests = () => {
  const now = clock.now().getTime();
  for (const request of requests.all) settle(request, now);
  return requests.all;
};

export const requestBy = (requestId: unknown): ChannelRequest =>
  allRequests().find((one) => String(one.requestId) === String(requestId)) ??
  refuseWith(404, 404, `No request ${requestId}`);

export const openRequestsOf = (storeId: string) =>
  allRequests().filter((one) => one.storeId === storeId && !ENDED.includes(one.status));

export const placeRequest = (order: Omit<Order, 'requestId'>, now: Date) => {
  const requestId = Math.max(...requests.all.map((one) => one.requestId)) + 1;
  const request = place({ ...order, requestId }, now.getTime());
  requests.all.push(request);
  return request;
};

/** Each channel of a store with the request that acts on it, and whether that keeps it off. */
export const channelsAt = (storeId: string) => {
  const held = openRequestsOf(storeId).flatMap((request) =>
    request.channels
      .filter((one) => one.state !== 'RESUMED')
      .map((requested) => ({ request, requested })),
  );
  return CHANNELS.filter(({ type }) => storeId !== STORE_WITHOUT_DITA || type !== 'OADITA').map(
    (channel) => {
      const hold = held.findLast(({ requested }) => requested.type === channel.type);
      const isOff = hold?.requested.state === 'STOPPING' || hold?.requested.state === 'OFF';
      return { ...channel, hold, isOff };
    },
  );
};

// What follows tells the same in the words of the adapter service.

const personOf = (employeeCode: string) => {
  const { employeeName, appRole, emailId, contactDetails } = employeeBy(employeeCode);
  return {
    employeeId: employeeCode,
    name: employeeName,
    role: appRole,
    email: emailId,
    mobile: contactDetails,
  };
};

type AdapterStatus = 'PENDING' | 'APPROVED' | 'COMPLETED' | 'REJECTED';

const adapterStatus = (status: RequestStatus): AdapterStatus => {
  if (status === 'PENDING' || status === 'REJECTED') return status;
  return status === 'CLOSURE_PROCESSING' || ENDED.includes(status) ? 'COMPLETED' : 'APPROVED';
};

const adapterRecord = (request: ChannelRequest) => {
  const { requestId, storeId, status, requester, approver, placedAt, decidedAt } = request;
  const isRejected = status === 'REJECTED';
  return {
    requestId,
    storeId,
    requestStatus: adapterStatus(status),
    actionByUser: personOf(requester),
    approverDetails: personOf(approver),
    submissionTimeStamp: placedAt,
    approvalTimeStamp: isRejected ? null : decidedAt,
    rejectionTimeStamp: isRejected ? decidedAt : null,
    rejectedByUserEmployeeCode: isRejected ? approver : null,
    approverComments: null,
    actions: request.channels
      .filter(({ state }) => state !== 'RESUMED' || ENDED.includes(status))
      .map(({ type, since, stopFor, reason }) => ({
        type,
        channel: CHANNELS.find((one) => one.type === type)?.channel ?? type,
        action: 'STOP',
        actionTimeStamp: since,
        stopFor,
        reason: reasonText(reason),
      })),
  };
};

type AdapterRecord = ReturnType<typeof adapterRecord>;

export const requestsOf = (storeId: string, status: AdapterStatus) =>
  allRequests()
    .filter((one) => one.storeId === storeId && adapterStatus(one.status) === status)
    .map(adapterRecord);

export const longestStop = ({ actions }: AdapterRecord) =>
  Math.max(0, ...actions.map(({ stopFor }) => stopFor));

/** Each channel with what keeps it off. */
export const channelsOf = (storeId: string) =>
  channelsAt(storeId).map(({ id, channel, type, hold, isOff }) => {
    if (!hold || !isOff) return { id, channel, type };
    const { since: actionTimeStamp, stopFor, reason } = hold.requested;
    return {
      id,
      channel,
      type,
      stop: { action: { actionTimeStamp, stopFor, reason: reasonText(reason) } },
    };
  });

export const resumeRequest = (requestId: unknown, now: Date) => {
  const request = requestBy(requestId);
  const types = resumable(request);
  if (types.length === 0) refuseWith(409, 1205, 'The request is not running');
  resume(request, types, now.getTime());
  return adapterRecord(request);
};

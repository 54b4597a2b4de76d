/*
 * Keeps the switch-off requests and derives from them which channels of a store are off. Readers
 * get the shared list through `allRequests`, which settles each request to the present first; only
 * `requestStop` also touches it directly. `requestStop` and `requestChange` make their checks
 * before they alter a request, approve it at once if no approval is needed, and spend the
 * employee's access last. A refusal by these checks therefore leaves neither a changed request nor
 * a spent access behind.
 */
import type { Reason, StopReason } from '../../app/features/oloRevamp/records';
import { refuseWith } from '../core/answer';
import { clock } from '../core/clock';
import type { Call } from '../core/router';
import { state } from '../core/state';
import type { Employee } from '../organisation';
import { approverOf, checkDecision, needsApproval, spendAccess, storeFor } from './access';
import { channelFixtures } from './channelFixtures';
import {
  approve,
  askForChange,
  type Change,
  type ChannelRequest,
  canChange,
  ENDED,
  isUndecided,
  type Order,
  place,
  reasonText,
  settle,
} from './channelRequest';

/** The online-ordering channels that stores sell through. */
export const CHANNELS = [
  { id: 1, channel: 'Zomato', type: 'ZOMATO' },
  { id: 2, channel: 'Swiggy', type: 'SWIGGY' },
  { id: 3, channel: 'Delivery', type: 'OADELIVERY' },
  { id: 4, channel: 'Dine-In', type: 'OADITA' },
];

/** Only offers delivery. */
const STORE_WITHOUT_DITA = 'KRV91025';

export const MAINTENANCE_ISSUE = 'Maintenance Issue';
export const OTHERS = 'Others';

const reason = (reasonId: number, text: string, subReasons: StopReason[] = []) => ({
  reasonId,
  reason: text,
  subReasons,
});

/** The reasons for switching channels off. */
export const REASONS = [
  reason(1, 'Rider Shortage'),
  // These two need no approval if they are short.
  reason(2, 'Rain'),
  reason(3, 'Power Cut'),
  reason(4, MAINTENANCE_ISSUE, [
    reason(41, 'Oven'),
    reason(42, 'Make Line'),
    reason(43, 'Water Supply'),
  ]),
  reason(5, OTHERS),
];

/** All switch-off requests. The state of every channel follows from them, for both services. */
const requests = state((now) => ({ all: channelFixtures(now) }));

/**
 * Hands out the live array, not a copy, so what one caller changes in a request is seen by the
 * next.
 */
export const allRequests = () => {
  const now = clock.now().getTime();
  for (const request of requests.all) settle(request, now);
  return requests.all;
};

const openRequestsOf = (storeId: string) =>
  allRequests().filter((one) => one.storeId === storeId && !ENDED.includes(one.status));

/** The running request of a store. */
export const openRequestOf = (storeId: string): ChannelRequest | undefined =>
  openRequestsOf(storeId)[0];

/** Each channel of a store with its request, and whether that keeps it off. */
export const channelsAt = (storeId: string) => {
  // Resumed channels are left out, so a request can release some of its channels while it still
  // holds the others.
  const held = openRequestsOf(storeId).flatMap((request) =>
    request.channels
      .filter((one) => one.state !== 'RESUMED')
      .map((requested) => ({ request, requested })),
  );
  return CHANNELS.filter(({ type }) => storeId !== STORE_WITHOUT_DITA || type !== 'OADITA').map(
    (channel) => {
      // If several open requests name the same channel, the one latest in the list wins.
      const hold = held.findLast(({ requested }) => requested.type === channel.type);
      // A channel can have a `hold` and still be on: states other than these two don't count as
      // off.
      const isOff = hold?.requested.state === 'STOPPING' || hold?.requested.state === 'OFF';
      return { ...channel, hold, isOff };
    },
  );
};

/** The milliseconds that channels of the stores were off. Each request counts once. */
export const closedTime = (storeIds: string[], from: number, until: number) => {
  const now = clock.now().getTime();
  let closed = 0;
  for (const request of allRequests()) {
    if (request.startedAt === null || !storeIds.includes(request.storeId)) continue;
    // A request that is still running counts up to the present.
    const end = request.closedAt ?? now;
    // Clips the request to the window: one that ran from 10:00 to 11:00 adds 30 minutes to a
    // window from 10:30 to 12:00. The outer `Math.max` keeps a request outside the window from
    // subtracting time.
    closed += Math.max(0, Math.min(end, until) - Math.max(request.startedAt, from));
  }
  return closed;
};

/**
 * Ids are compared as strings, so 7 and '7' find the same request. An unknown id is refused before
 * `storeFor` is asked about the store.
 */
export const requestFor = (employee: Employee, requestId: unknown): ChannelRequest => {
  const request =
    allRequests().find((one) => String(one.requestId) === String(requestId)) ??
    refuseWith(404, 404, `No request ${requestId}`);
  storeFor(employee, request.storeId);
  return request;
};

/** Returns the request if it is undecided and the employee may decide on it. */
export const requestToDecide = (employee: Employee, requestId: unknown, approves: boolean) => {
  // Comes before the lookup, so an employee refused here doesn't learn whether the request exists.
  checkDecision(employee, approves);
  const request = requestFor(employee, requestId);
  if (!isUndecided(request)) refuseWith(409, 1211, 'The request has been decided already');
  return request;
};

/**
 * A channel that is off at present passes too, because `channelsAt` still lists it. A reason
 * without details is refused like a missing one.
 */
export const checkChannel = (storeId: string, type: string, reason?: Reason) => {
  const isSold = channelsAt(storeId).some((one) => one.type === type);
  if (!isSold) refuseWith(400, 1207, `The store has no channel ${type}`);
  if (!reason?.reasonDetails) refuseWith(400, 1208, 'Please choose a reason');
};

export const checkDuration = (minutes: unknown) => {
  // `Number.isInteger` is false for the string '30', so only real numbers pass; 15 and 1440
  // themselves are allowed.
  if (!Number.isInteger(minutes) || Number(minutes) < 15 || Number(minutes) > 1440) {
    refuseWith(400, 1206, 'Please choose a duration from 15 minutes to 24 hours');
  }
};

/** Creates a switch-off. Without need for approval it begins at once. */
export const requestStop = (
  { employee, now }: Call,
  order: Pick<Order, 'storeId' | 'channels' | 'overtime'>,
  takes?: number,
) => {
  const { storeId, channels } = order;
  storeFor(employee, storeId);
  if (channels.length === 0) refuseWith(400, 1207, 'Please choose a channel');
  for (const { type, stopFor, reason } of channels) {
    checkChannel(storeId, type, reason);
    checkDuration(stopFor);
  }
  const choices = channels.map(({ stopFor, reason }) => ({
    duration: stopFor,
    reason: reasonText(reason),
  }));
  const waits = needsApproval(employee, 'stop_olo', choices);
  if (openRequestOf(storeId))
    refuseWith(409, 1209, 'A request for this store is already under way');

  // One above the highest id, so ids 3 and 7 are followed by 8. The list must not be empty, as
  // `Math.max` without arguments gives -Infinity.
  const requestId = Math.max(...requests.all.map((one) => one.requestId)) + 1;
  const { employeeCode: requester } = employee;
  const approver = approverOf(employee);
  const request = place({ ...order, requestId, requester, approver }, now.getTime());
  requests.all.push(request);
  // The requester is then recorded as the one who approves.
  if (!waits) approve(request, requester, now.getTime(), takes);
  spendAccess(employee, 'stop_olo');
  return request;
};

/** Requests a change of a running request. `choices` decide whether it needs approval. */
export const requestChange = (
  { employee, now }: Call,
  request: ChannelRequest,
  change: Omit<Change, 'by'>,
  choices: Parameters<typeof needsApproval>[2],
  takes?: number,
) => {
  if (!canChange(request)) refuseWith(409, 1210, 'The request cannot be modified now');
  const waits = needsApproval(employee, 'extend_olo', choices);
  askForChange(request, { ...change, by: employee.employeeCode }, now.getTime());
  // The approver follows from the employee who asks for the change, who may be another than the
  // first requester.
  request.approver = approverOf(employee);
  if (!waits) approve(request, employee.employeeCode, now.getTime(), takes);
  spendAccess(employee, 'extend_olo');
};

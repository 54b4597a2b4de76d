import type { StopReason } from '../../app/features/oloRevamp/records';
import { refuseWith } from '../core/answer';
import { controls } from '../core/control';
import { type Call, type Fields, type Handler, type Route, route } from '../core/router';
import { type Employee, storeBy } from '../organisation';
import { approverOf, needsApproval, spendAccess } from './access';
import {
  approve,
  askForChange,
  type ChannelRequest,
  canChange,
  ENDED,
  heldChannels,
  isUndecided,
  processing,
  type RequestStatus,
  reasonText,
  reject,
  resumable,
  resume,
} from './channelRequest';
import { allRequests, channelsAt, openRequestsOf, placeRequest, requestBy } from './channels';
import {
  liveChannels,
  offlineStore,
  requestDetails,
  requestEntry,
  stopReply,
  storeStatusOf,
} from './oloRecords';

/** How long switching a channel off or on takes, until the next reset. */
controls['POST /control/olo'] = ({ processingMs }) => {
  if (!(processingMs >= 0)) throw new Error(`No time in milliseconds: ${processingMs}`);
  processing.milliseconds = Number(processingMs);
};

const reason = (reasonId: number, text: string, subReasons: StopReason[] = []) => ({
  reasonId,
  reason: text,
  subReasons,
});

const REASONS = [
  reason(1, 'Rider Shortage'),
  // These two need no approval when they are short.
  reason(2, 'Rain'),
  reason(3, 'Power Cut'),
  reason(4, 'Maintenance Issue', [
    reason(41, 'Oven'),
    reason(42, 'Make Line'),
    reason(43, 'Water Supply'),
  ]),
  reason(5, 'Others'),
];

const denied = () => refuseWith(403, 1065, 'Access is denied');

/** The store, if it is one of the employee's. */
const storeFor = (employee: Employee, storeId: string) => {
  const store = storeBy(storeId);
  return employee.storeId.includes(storeId) ? store : denied();
};

const requestFor = (employee: Employee, requestId: string) => {
  const request = requestBy(requestId);
  storeFor(employee, request.storeId);
  return request;
};

/** For calls that name who calls. */
const asSelf =
  (handler: Handler): Handler =>
  (call) => {
    const userId = call.params.userId ?? call.query.userId ?? call.body.userId;
    return String(userId) === call.employee.employeeCode ? handler(call) : denied();
  };

const checkDuration = (minutes: unknown) => {
  if (!Number.isInteger(minutes) || Number(minutes) < 15 || Number(minutes) > 1440) {
    refuseWith(400, 1206, 'Please choose a duration from 15 minutes to 24 hours');
  }
};

/** The channels that a body names and that are not off already. */
const wantedChannels = ({ storeId, channels = [] }: Fields, held: string[] = []) => {
  const types: string[] = channels.map(({ channelType }: Fields) => channelType);
  const sold = channelsAt(storeId).map(({ type }) => type);
  const unknown = types.find((type) => !sold.includes(type));
  if (unknown) refuseWith(400, 1207, `The store has no channel ${unknown}`);
  return [...new Set(types)].filter((type) => !held.includes(type));
};

const checkReason = ({ reason }: Fields) => {
  if (!reason?.reasonDetails) refuseWith(400, 1208, 'Please choose a reason');
};

const create = ({ employee, body, now }: Call) => {
  const { storeId, reason, duration } = body;
  storeFor(employee, storeId);
  const types = wantedChannels(body);
  if (types.length === 0) refuseWith(400, 1207, 'Please choose a channel');
  checkReason(body);
  const stopFor = duration?.durationInMins;
  checkDuration(stopFor);
  const choices = types.map(() => ({ duration: stopFor, reason: reasonText(reason) }));
  const waits = needsApproval(employee, 'stop_olo', choices);
  if (openRequestsOf(storeId).length > 0) {
    refuseWith(409, 1209, 'A request for this store is already under way');
  }

  const { employeeCode: requester } = employee;
  const channels = types.map((type) => ({ type, stopFor, reason }));
  const request = placeRequest(
    { storeId, requester, approver: approverOf(employee), channels },
    now,
  );
  if (!waits) approve(request, requester, now.getTime());
  spendAccess(employee, 'stop_olo');
  return stopReply(request);
};

const extend = ({ employee, params, body, now }: Call) => {
  const request = requestFor(employee, params.requestId);
  const held = heldChannels(request).map(({ type }) => type);
  const types = wantedChannels({ ...body, storeId: request.storeId }, held);
  checkReason(body);
  const stopFor = body.duration?.durationInMins;
  if (stopFor !== undefined) checkDuration(stopFor);
  if (!canChange(request)) refuseWith(409, 1210, 'The request cannot be modified now');
  const choices = (types.length > 0 ? types : held).map(() => ({
    duration: stopFor,
    reason: reasonText(body.reason),
  }));
  const waits = needsApproval(employee, 'extend_olo', choices);

  askForChange(request, { types, stopFor, reason: body.reason }, now.getTime());
  request.approver = approverOf(employee);
  const reply = stopReply(request);
  if (!waits) approve(request, employee.employeeCode, now.getTime());
  spendAccess(employee, 'extend_olo');
  return reply;
};

const NO_APPROVERS = ['GDM', 'Shift Manager', 'DYDM'];

const decide = (how: typeof approve) =>
  asSelf(({ employee, params, now }) => {
    if (NO_APPROVERS.includes(employee.appRole)) denied();
    const request = requestFor(employee, params.requestId);
    if (!isUndecided(request)) refuseWith(409, 1211, 'The request has been decided already');
    const reply = stopReply(request);
    how(request, employee.employeeCode, now.getTime());
    return { ...reply, currentStatus: request.status };
  });

const resumeSome = (request: ChannelRequest, types: string[], now: Date) => {
  const possible = resumable(request);
  if (types.length === 0 || !types.every((type) => possible.includes(type))) {
    refuseWith(409, 1212, 'There is no channel to resume now');
  }
  resume(request, types, now.getTime());
  const resumedChannels = types.map((channelType) => ({ channelType }));
  return { requestId: String(request.requestId), resumedChannels };
};

type Period = { from: number; until: number };

const periodOf = (start: unknown, now: Date): Period => {
  const [year, month, day] = [now.getFullYear(), now.getMonth(), now.getDate()];
  const monthStart = new Date(year, month, 1).getTime();
  const periods: Record<string, Period> = {
    // Weeks begin on Monday.
    THIS_WEEK: {
      from: new Date(year, month, day - ((now.getDay() + 6) % 7)).getTime(),
      until: Infinity,
    },
    THIS_MONTH: { from: monthStart, until: Infinity },
    LAST_MONTH: { from: new Date(year, month - 1, 1).getTime(), until: monthStart },
  };
  return periods[String(start)] ?? refuseWith(400, 400, `No period ${start}`);
};

/** Hours for which channels of the stores were off, counting a request once. */
const closedHours = (storeIds: string[], { start }: Fields, now: Date) => {
  const { from, until } = periodOf(start, now);
  let closed = 0;
  for (const request of allRequests()) {
    if (request.startedAt === null || !storeIds.includes(request.storeId)) continue;
    const end = request.closedAt ?? now.getTime();
    closed += Math.max(0, Math.min(end, until) - Math.max(request.startedAt, from));
  }
  return { closedDurationInHours: Math.round(closed / 360_000) / 10 };
};

/** The statuses behind the words that lists are filtered by. */
const FILTERS: Record<string, RequestStatus[]> = {
  PENDING: ['PENDING'],
  PROCESSING: ['PROCESSING'],
  ACTIVATED: ['ACTIVATED', 'PARTIALLY_ACTIVATED', 'MODIFICATION_FAILED', 'CLOSURE_PROCESSING'],
  MODIFICATION_PENDING: ['MODIFICATION_APPROVAL_PENDING'],
  MODIFICATION_PROCESSING: ['MODIFICATION_APPROVED_AND_PROCESSING'],
  CLOSED: ENDED,
};

const history = (storeIds: string[], { body, query, now }: Call) => {
  const { from, until } = periodOf(body.start, now);
  const statuses = (body.statuses ?? []).flatMap((word: string) => FILTERS[word] ?? []);
  const found = allRequests()
    .filter(
      ({ storeId, placedAt, status }) =>
        storeIds.includes(storeId) &&
        placedAt >= from &&
        placedAt < until &&
        statuses.includes(status),
    )
    .sort((a, b) => b.placedAt - a.placedAt);
  const { number, size, content } = pageOf(found, query);
  return {
    content: content.map(requestEntry),
    number,
    size,
    totalPages: Math.ceil(found.length / size),
    totalElements: found.length,
  };
};

const pageOf = <T>(all: T[], query: Record<string, string>) => {
  const number = Number(query.pageNo ?? 0);
  const size = Number(query.pageSize ?? 10);
  if (!(number >= 0 && size > 0)) refuseWith(400, 400, 'No such page');
  return { number, size, content: all.slice(number * size, (number + 1) * size) };
};

const storesWith = ({ storeId }: Employee, ...statuses: string[]) =>
  storeId.filter((id) => statuses.includes(storeStatusOf(id)));

const summary = (employee: Employee) => {
  const undecided = allRequests().filter(
    (request) => isUndecided(request) && employee.storeId.includes(request.storeId),
  );
  const off = employee.storeId.flatMap((id) => channelsAt(id).filter(({ isOff }) => isOff));
  const count = (channel: string) => off.filter(({ type }) => type === channel).length;
  return {
    requests: {
      fullyOffline: storesWith(employee, 'FULLY_OFFLINE').length,
      partiallyOffline: storesWith(employee, 'PARTIALLY_OFFLINE').length,
      pendingRequest: undecided.length,
    },
    channels: {
      zomato: count('ZOMATO'),
      swiggy: count('SWIGGY'),
      oaDita: count('OADITA'),
      oaDel: count('OADELIVERY'),
    },
  };
};

const OFFLINE = ['FULLY_OFFLINE', 'PARTIALLY_OFFLINE'];

const clusterRow = (storeId: string) => ({
  storeId,
  storeAddress: storeBy(storeId).storeAddress,
  channels: channelsAt(storeId).map(({ type, isOff }) => ({
    channelType: type,
    channelStatus: isOff ? 'INACTIVE' : 'ACTIVE',
  })),
});

const get = (path: string, handler: Handler) =>
  route('gateway', 'GET', `/olo-service/v1/olo/${path}`, handler);
const post = (path: string, handler: Handler) =>
  route('gateway', 'POST', `/olo-service/v1/olo/${path}`, handler);

const requestRoutes: Route[] = [
  get('stop/reasons', () => REASONS),
  post('stop', create),
  post('{requestId}/extend', extend),
  post('approval/{userId}/{requestId}/APPROVED', decide(approve)),
  post('approval/{userId}/{requestId}/REJECTED', decide(reject)),
  post('resume/requestId/{requestId}', ({ employee, params, body, now }) => {
    const types = (body.channels ?? []).map(({ channelType }: Fields) => channelType);
    return resumeSome(requestFor(employee, params.requestId), types, now);
  }),
  get(
    'user/{userId}/requestId/{requestId}/manual/closure',
    asSelf(({ employee, params, now }) => {
      const request = requestFor(employee, params.requestId);
      return resumeSome(request, resumable(request), now);
    }),
  ),
  get('request/{requestId}', ({ employee, params }) =>
    requestDetails(requestFor(employee, params.requestId)),
  ),
  post(
    'requestHistory',
    asSelf((call) => history(call.employee.storeId, call)),
  ),
  post('requestHistory/store', (call) =>
    history([storeFor(call.employee, call.body.storeId).storeId], call),
  ),
  post(
    'closureInsights',
    asSelf(({ employee, body, now }) => closedHours(employee.storeId, body, now)),
  ),
  post('closureInsights/store', ({ employee, body, now }) =>
    closedHours([storeFor(employee, body.storeId).storeId], body, now),
  ),
];

const storeRoutes: Route[] = [
  get('{storeId}/live/status', ({ employee, params }) => {
    const { storeId } = storeFor(employee, params.storeId);
    return { storeId, channelStatus: liveChannels(storeId) };
  }),
  get('store/{storeId}/status', ({ employee, params }) => {
    const { storeId } = storeFor(employee, params.storeId);
    return { storeId, storeCurrentStatus: storeStatusOf(storeId) };
  }),
  get('{storeId}/olo/request/status', ({ employee, params }) => {
    const { storeId } = storeFor(employee, params.storeId);
    const [open] = openRequestsOf(storeId);
    // An answer without any field would say that a request is under way.
    return { storeId, ...(open && { oloRequestId: String(open.requestId) }) };
  }),
  get(
    'store/bulk/status',
    asSelf(({ employee, query }) => pageOf(employee.storeId, query).content.map(clusterRow)),
  ),
  post(
    'stores/summary',
    asSelf(({ employee }) => summary(employee)),
  ),
  post(
    'stores/summary/requests/count',
    asSelf(({ employee }) => ({
      all: storesWith(employee, ...OFFLINE).length,
      fullyOffline: storesWith(employee, 'FULLY_OFFLINE').length,
      partiallyOffline: storesWith(employee, 'PARTIALLY_OFFLINE').length,
    })),
  ),
  post(
    'stores/summary/requests',
    asSelf(({ employee, query: { storeSummaryStatus } }) => {
      const statuses = storeSummaryStatus === 'ALL' ? OFFLINE : [storeSummaryStatus];
      return storesWith(employee, ...statuses).map(offlineStore);
    }),
  ),
];

export const oloRoutes: Route[] = [...requestRoutes, ...storeRoutes];

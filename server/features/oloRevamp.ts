import { refuseWith } from '../core/answer';
import { controls } from '../core/control';
import { pageOf } from '../core/paging';
import { type Call, type Fields, type Route, routesUnder } from '../core/router';
import { type Employee, storeBy } from '../organisation';
import { asSelf, checkRight, storeFor } from './access';
import {
  approve,
  type ChannelRequest,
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
import {
  allRequests,
  channelsAt,
  checkChannel,
  checkDuration,
  closedTime,
  openRequestOf,
  REASONS,
  requestChange,
  requestFor,
  requestStop,
  requestToDecide,
} from './channels';
import {
  liveChannels,
  offlineStore,
  requestDetails,
  requestEntry,
  stopReply,
  storeStatusOf,
} from './oloRevampRecords';

/** Sets the time that switching takes, until the next reset. */
controls['POST /control/olo'] = ({ processingMs }) => {
  if (!(processingMs >= 0)) throw new Error(`No time in milliseconds: ${processingMs}`);
  processing.milliseconds = Number(processingMs);
};

/** The channels that a body names. */
const namedTypes = ({ channels = [] }: Fields): string[] => [
  ...new Set<string>(channels.map(({ channelType }: Fields) => channelType)),
];

const create = (call: Call) => {
  const { storeId, reason, duration } = call.body;
  const stopFor = duration?.durationInMins;
  const channels = namedTypes(call.body).map((type) => ({ type, stopFor, reason }));
  return stopReply(requestStop(call, { storeId, channels }));
};

const extend = (call: Call) => {
  const { reason, duration } = call.body;
  const request = requestFor(call.employee, call.params.requestId);
  const held = heldChannels(request).map(({ type }) => type);
  const types = namedTypes(call.body).filter((type) => !held.includes(type));
  const concerned = types.length > 0 ? types : held;
  for (const type of concerned) checkChannel(request.storeId, type, reason);
  const stopFor = duration?.durationInMins;
  if (stopFor !== undefined) checkDuration(stopFor);
  const choices = concerned.map(() => ({ duration: stopFor, reason: reasonText(reason) }));
  requestChange(call, request, { types, stopFor, reason }, choices);
  return stopReply(request);
};

const decide = (how: typeof approve | typeof reject) =>
  asSelf(({ employee, params, now }) => {
    const request = requestToDecide(employee, params.requestId, how === approve);
    const reply = stopReply(request);
    how(request, employee.employeeCode, now.getTime());
    return { ...reply, currentStatus: request.status };
  });

const resumeSome = ({ employee, now }: Call, request: ChannelRequest, types: string[]) => {
  checkRight(employee, 'resume');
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

const closedHours = (storeIds: string[], { start }: Fields, now: Date) => {
  const { from, until } = periodOf(start, now);
  return { closedDurationInHours: Math.round(closedTime(storeIds, from, until) / 360_000) / 10 };
};

/** The states behind each filter. */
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
  return pageOf(found.map(requestEntry), query);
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

const { get, post } = routesUnder('gateway', '/olo-service/v1/olo');

const requestRoutes: Route[] = [
  get('stop/reasons', () => REASONS),
  post('stop', create),
  post('{requestId}/extend', extend),
  post('approval/{userId}/{requestId}/APPROVED', decide(approve)),
  post('approval/{userId}/{requestId}/REJECTED', decide(reject)),
  post('resume/requestId/{requestId}', (call) => {
    const types = (call.body.channels ?? []).map(({ channelType }: Fields) => channelType);
    return resumeSome(call, requestFor(call.employee, call.params.requestId), types);
  }),
  get(
    'user/{userId}/requestId/{requestId}/manual/closure',
    asSelf((call) => {
      const request = requestFor(call.employee, call.params.requestId);
      return resumeSome(call, request, resumable(request));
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
    const open = openRequestOf(storeId);
    // The request's id must be missing: an empty one would mean that a request is running.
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

export const oloRevampRoutes: Route[] = [...requestRoutes, ...storeRoutes];

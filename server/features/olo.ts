import type {
  ChannelAction,
  Insights,
  OloRequest,
  ReportQuery,
  RequestList,
  StoreWithRequest,
} from '../../app/features/olo/records';
import { refuseWith } from '../core/answer';
import { type Call, type Handler, type Route, routesUnder } from '../core/router';
import { type Employee, storeBy } from '../organisation';
import { asSelf, checkRight, storeFor } from './access';
import { approve, heldChannels, reject, resumable, resume } from './channelRequest';
import {
  CHANNELS,
  channelsAt,
  checkDuration,
  closedTime,
  REASONS,
  requestChange,
  requestFor,
  requestStop,
  requestToDecide,
} from './channels';
import {
  codeOf,
  durationOf,
  reasonName,
  reasonOf,
  recordsAt,
  recordsOf,
  typeOf,
} from './oloRecords';

/** In this service switching takes no time. */
const AT_ONCE = 0;

/** After the end the open app resumes the channels, otherwise the server does a minute later. */
const OVERTIME = 1;

const DURATIONS = [30, 45, 60, 90, 120];
const DURATION_FILTERS = ['Less than 30 mins', '30-45 mins', '46-60 mins', 'More than 1hr'];

const MOST_PREVIOUS = 5;

const recordFor = (employee: Employee, requestId: unknown) =>
  recordsOf(requestFor(employee, requestId))[0];

const stop = (call: Call) => {
  const { storeId, actions = [] } = call.body;
  const channels = actions.map(({ type, stopFor, reason }: ChannelAction) => ({
    type: typeOf(type),
    stopFor,
    reason: reasonOf(reason),
  }));
  const { requestId } = requestStop(call, { storeId, channels, overtime: OVERTIME }, AT_ONCE);
  return recordFor(call.employee, requestId);
};

const extend = (call: Call) => {
  const { requestId } = call.body;
  const actions: ChannelAction[] = call.body.actions ?? [];
  const request = requestFor(call.employee, requestId);
  const held = heldChannels(request).map(({ type }) => codeOf(type));
  if (actions.length === 0 || !actions.every(({ type }) => held.includes(type))) {
    refuseWith(400, 1207, 'Please choose a channel that is off');
  }
  for (const { stopFor } of actions) checkDuration(stopFor);
  const more = Object.fromEntries(actions.map(({ type, stopFor }) => [typeOf(type), stopFor]));
  const choices = actions.map(({ stopFor, reason }) => ({ duration: stopFor, reason }));
  requestChange(call, request, { types: [], more }, choices, AT_ONCE);
  return recordFor(call.employee, requestId);
};

const resumeAll = ({ employee, body, now }: Call) => {
  checkRight(employee, 'resume');
  const request = requestFor(employee, body.requestId);
  const types = resumable(request);
  if (types.length === 0) refuseWith(409, 1205, 'The request is not running');
  resume(request, types, now.getTime(), AT_ONCE);
  return { ...recordFor(employee, body.requestId), actions: body.actions ?? [] };
};

const listOf = (requestsList: OloRequest[]): RequestList => ({ requestsList });

/** "YYYY-MM-DD" in local time. */
const dayOf = (time: number) => {
  const date = new Date(time);
  const [month, day] = [date.getMonth() + 1, date.getDate()].map((part) =>
    String(part).padStart(2, '0'),
  );
  return `${date.getFullYear()}-${month}-${day}`;
};

/** The newest come first. */
const report = ({ employee, body }: Call) => {
  const { storeIdList = [], fromDuration, toDuration, channelNames, ...days } = body as ReportQuery;
  for (const storeId of storeIdList) storeFor(employee, storeId);
  // The first day may be the later one.
  const [first, last] = [days.startDate, days.endDate].sort();
  const isWanted = (request: OloRequest) => {
    const day = dayOf(request.submissionTimeStamp);
    const duration = durationOf(request);
    const names = request.actions?.map(({ channel }) => channel) ?? [];
    return (
      day >= first &&
      day <= last &&
      duration >= (fromDuration ?? 0) &&
      duration <= (toDuration ?? Infinity) &&
      (!channelNames?.length || names.some((name) => channelNames.includes(String(name))))
    );
  };
  return listOf(recordsAt(storeIdList).filter(isWanted).reverse());
};

/** The stores with requests to decide on, each with its latest one. */
const storesToDecide = ({ storeId }: Employee): StoreWithRequest[] =>
  storeId.flatMap((id) => {
    const request = recordsAt([id], 'PENDING').at(-1);
    if (!request) return [];
    const { storeCode, address } = storeBy(id);
    const channels = request.actions?.map(({ channel }) => channel).join(', ');
    return { storeId: id, storeCode, address, channels, duration: durationOf(request) };
  });

const insights = ({ employee, query }: Call): Insights => {
  const [from, until] = [Number(query.fromDateTime), Number(query.toDateTime)];
  if (!(from <= until)) refuseWith(400, 400, 'No such time');
  const minutes = Math.round(closedTime(employee.storeId, from, until) / 60_000);
  const placed = recordsAt(employee.storeId).filter(
    ({ submissionTimeStamp: time }) => time >= from && time <= until,
  );
  return {
    allStoresInsight: {
      totalOffDuration: `${Math.floor(minutes / 60)}:${minutes % 60}`,
      totalOffRequests: new Set(placed.map(({ requestId }) => requestId)).size,
    },
  };
};

const { get, post } = routesUnder('adapter', '/v1/olo');

const ofStore =
  (find: (storeId: string) => unknown): Handler =>
  ({ employee, query }) =>
    find(storeFor(employee, query.storeId).storeId);

const ALL_STORES = 'All Stores';

const choiceRoutes: Route[] = [
  get(
    'channels',
    ofStore((storeId) => ({
      channelList: channelsAt(storeId).map(({ id, channel, type }) => ({
        id,
        channel,
        type: codeOf(type),
      })),
    })),
  ),
  get('reasons', () => ({
    reasonList: REASONS.map(({ reasonId: id, reason }) => ({
      id,
      reason: reasonName(reason),
    })),
  })),
  get('subReasons', ({ query }) => {
    const found = REASONS.find(({ reason }) => reasonName(reason) === query.reason);
    const subReasons = found?.subReasons ?? [];
    return {
      subReasonList: subReasons.map(({ reasonId: id, reason }) => ({ id, subReason: reason })),
    };
  }),
  get('durations', () => ({
    durationList: DURATIONS.map((duration, index) => ({ id: index + 1, duration })),
  })),
  get('filterDurations', () => DURATION_FILTERS),
  post('getUniqueChannels', ({ employee, body }) => {
    const storeIds: string[] = (body.storeIds ?? []).filter((id: string) => id !== ALL_STORES);
    const sold = storeIds.flatMap((id) => channelsAt(storeFor(employee, id).storeId));
    return CHANNELS.filter(({ id }) => sold.some((one) => one.id === id)).map(
      ({ channel }) => channel,
    );
  }),
];

export const oloRoutes: Route[] = [
  ...choiceRoutes,
  get(
    'previousRequests',
    ofStore((storeId) =>
      listOf(recordsAt([storeId], 'COMPLETED').reverse().slice(0, MOST_PREVIOUS)),
    ),
  ),
  get(
    'pendingRequestsList',
    ofStore((storeId) => listOf(recordsAt([storeId], 'PENDING'))),
  ),
  get(
    'approvedRequestsList',
    ofStore((storeId) => listOf(recordsAt([storeId], 'APPROVED'))),
  ),
  get('oloRequest', ({ employee, query }) => {
    const request = recordFor(employee, query.requestId);
    // None of its channels can be resumed or extended any more.
    return request.requestStatus === 'COMPLETED' ? { ...request, actions: [] } : request;
  }),
  get(
    'pendingOloOffRequests',
    asSelf(({ employee }) => ({ storeInfoList: storesToDecide(employee) }), 'employeeId'),
  ),
  get('insights', asSelf(insights, 'employeeId')),
  post('reporting', report),
  post('stop', asSelf(stop, 'actionByUserEmployeeCode')),
  post('extend', asSelf(extend, 'actionByUserEmployeeCode')),
  post('resume', resumeAll),
  post(
    'approve',
    asSelf(({ employee, body, now }) => {
      const request = requestToDecide(employee, body.requestId, true);
      approve(request, employee.employeeCode, now.getTime(), AT_ONCE);
    }, 'approverEmployeeCode'),
  ),
  post(
    'reject',
    asSelf(({ employee, body, now }) => {
      const request = requestToDecide(employee, body.requestId, false);
      reject(request, employee.employeeCode, now.getTime(), body.approverRemarks);
    }, 'rejectedByUserEmployeeCode'),
  ),
];

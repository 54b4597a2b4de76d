/*
 * Takes requests to restrict a store's deliveries for a while and lets them be decided, extended,
 * ended, listed and counted. The handlers that change a request check the role, fetch it through
 * requestFor, test its status and then change the stored object in place. Readings go through
 * allRequests, which first brings every request up to the present time. Notices for approvers are
 * kept in the same state as the requests.
 */
import type {
  NewRequest,
  RainModeRequest,
  RequestCounts,
  RequestPage,
} from '../../app/features/rainMode/records';
import { refuseWith } from '../core/answer';
import { clock } from '../core/clock';
import { pageOf } from '../core/paging';
import { type Call, type Handler, type Route, route } from '../core/router';
import { state } from '../core/state';
import { type Employee, employeeBy, organisation } from '../organisation';
import { asSelf, denied, storeFor } from './access';
import type { Event } from './notifications';
import { REASONS, rainModeFixtures } from './rainModeFixtures';
import {
  approve,
  canExtend,
  end,
  extend,
  isUndecided,
  place,
  RESTRICTIONS,
  record,
  reject,
  type StoredRequest,
  settle,
} from './rainModeRequest';

/**
 * Requests and notices are made together, so a fresh state has the fixtures and no notices.
 */
const requests = state((now) => ({ all: rainModeFixtures(now), notices: [] as Event[] }));

/** Notifications for approvers. */
export const rainModeNotices = () => requests.notices;

/** The newest come first. */
const allRequests = () => {
  const now = clock.now().getTime();
  // No timer runs here: what time has changed is applied when requests are read. Code that looks
  // at requests.all directly may see a status that is out of date.
  for (const request of requests.all) settle(request, now);
  // Sorts a copy, so the stored order stays as it is. Of two requests placed at the same moment,
  // the one with the higher id comes first.
  return [...requests.all].sort((a, b) => b.placedAt - a.placedAt || b.id - a.id);
};

/**
 * Requests from these roles wait for the line manager. Those from others are approved as they are
 * placed.
 */
const ASKS_FIRST = ['GDM', 'Shift Manager', 'DYDM', 'Corp User'];
/**
 * An SM is the case in between: their own requests hold at once, but they can't decide those of
 * others.
 */
const DECIDES_NOTHING = [...ASKS_FIRST, 'SM'];

/** The employee code of the store's line manager. */
const managerOf = (storeId: string) =>
  organisation.people.find(
    ({ appRole, ...one }) => appRole === 'DM' && one.storeId.includes(storeId),
  )?.employeeCode ?? refuseWith(409, 1209, 'The store has no line manager');

const requestFor = (employee: Employee, id: string) => {
  // Ids are numbers in the state and text in a path, so they are compared as text.
  const request =
    allRequests().find((one) => String(one.id) === id) ?? refuseWith(404, 404, `No request ${id}`);
  // Called for its refusal only. The store is known only from the request, so this check has to
  // follow the search.
  storeFor(employee, request.storeId);
  return request;
};

/**
 * Accepts 30, 60, 90 and so on up to 600. Text from a path is converted, so "90" gives 90, while a
 * missing value becomes NaN, fails the comparisons and is refused with 400.
 */
const minutesOf = (minutes: unknown) => {
  const number = Number(minutes);
  const isOffered = number >= 30 && number <= 600 && number % 30 === 0;
  return isOffered ? number : refuseWith(400, 1206, 'Please choose a duration');
};

/**
 * Goes to the approver stored in the request, which must be set before. The time in the id tells
 * the notice of an extension from that of the request, and a kind has to end with a space to fit
 * into the title.
 */
const notify = (
  { id, storeId, requester, approver }: StoredRequest,
  at: number,
  time: string,
  kind = '',
) =>
  requests.notices.push({
    id: `SYS-RDM-${id}-${at}`,
    to: approver,
    at,
    title: `Rain mode ${kind}request`,
    text: `${employeeBy(requester).employeeName} asks to restrict the delivery of ${storeId} for ${time}.`,
    about: { redirectionTarget: 'RAINMODE', requestId: id, storeId },
  });

const create = ({ employee, body, now }: Call): RainModeRequest => {
  const { store, restrictions = [], duration, reason } = body as NewRequest;
  const { storeId } = storeFor(employee, store);
  // Filters the known restrictions instead of taking those of the body. Unknown types drop out,
  // repeated ones count once, and everything but the type comes from the own list.
  const chosen = RESTRICTIONS.filter(({ restrictionType }) =>
    restrictions.some((one) => one.restrictionType === restrictionType),
  );
  if (chosen.length === 0) refuseWith(400, 1207, 'Please choose a restriction');
  if (!reason?.reason) refuseWith(400, 1208, 'Please choose a reason');
  const { employeeCode } = employee;
  // Decides three things below: who the approver is, whether the request is approved right away
  // and whether a notice is sent.
  const isAtOnce = !ASKS_FIRST.includes(employee.appRole);
  // The line manager and the duration are worked out before anything is stored, so a refusal there
  // leaves no request behind. The id is the highest so far plus one, which needs at least one
  // stored request.
  const request = place(
    {
      id: Math.max(...requests.all.map(({ id }) => id)) + 1,
      storeId,
      requester: employeeCode,
      approver: isAtOnce ? employeeCode : managerOf(storeId),
      minutes: minutesOf(duration?.durationInMins),
      restrictions: chosen,
      reason,
    },
    now.getTime(),
  );
  requests.all.push(request);
  // The requester is their own approver here, so nobody has to be notified.
  if (isAtOnce) approve(request, employeeCode, now.getTime());
  else notify(request, now.getTime(), `${request.minutes} minutes`);
  return record(request);
};

const decide = ({ employee, params, now }: Call) => {
  // Goes by role and store, not by the approver named in the request, so another employee with the
  // right role and access can decide too.
  if (DECIDES_NOTHING.includes(employee.appRole)) denied();
  const request = requestFor(employee, params.requestId);
  // Also lets an extension through that still waits, since it is decided by the same route.
  if (!isUndecided(request)) refuseWith(409, 1211, 'The request has been decided already');
  if (params.status === 'APPROVED') approve(request, employee.employeeCode, now.getTime());
  else reject(request, employee.employeeCode);
};

const endNow = ({ employee, params }: Call) => {
  if (employee.appRole === 'Corp User') denied();
  const request = requestFor(employee, params.requestId);
  // A request that still waits can't be ended, nor one that has run out, because requestFor has
  // settled it by now.
  if (request.status !== 'ACTIVE') refuseWith(409, 1205, 'There are no restrictions to end');
  end(request);
};

const extendBy = ({ employee, params, now }: Call): RainModeRequest => {
  if (employee.appRole === 'Corp User') denied();
  const request = requestFor(employee, params.id);
  // Refuses, among others, a request whose last extension hasn't been decided yet.
  if (!canExtend(request)) refuseWith(409, 1210, 'The request cannot be extended now');
  const minutes = minutesOf(params.duration);
  extend(request, minutes, now.getTime());
  // The approver may so far be the requester, if the request was approved at once. An extension
  // goes to the line manager instead, and this has to be set before notify reads it.
  request.approver = managerOf(request.storeId);
  notify(request, now.getTime(), `${minutes} more minutes`, 'extension ');
  return record(request);
};

/** The start of a day, or of one after it. */
const startOf = (text = '', daysLater = 0) => {
  // A missing or unreadable part becomes NaN or undefined, which makes the date invalid and leads
  // to the 400 below.
  const [year, month, day] = text.split('-').map(Number);
  // Months count from 0 here. A day past the end of the month rolls over, so 2031-03-31 and one
  // day later give 1 April. Midnight is that of the server's time zone.
  const time = new Date(year, month - 1, day + daysLater).getTime();
  return Number.isNaN(time) ? refuseWith(400, 400, `No day ${text}`) : time;
};

const inPeriod = (storeIds: string[], call: Call) => {
  // The end is the start of the day after endDate and is itself excluded, so the whole last day
  // counts.
  const [from, until] = [startOf(call.query.startDate), startOf(call.query.endDate, 1)];
  // What matters is when a request was placed, not when its restrictions held.
  return allRequests().filter(
    ({ storeId, placedAt }) => storeIds.includes(storeId) && placedAt >= from && placedAt < until,
  );
};

const page = (storeIds: string[], call: Call): RequestPage => {
  const { status = 'ALL' } = call.query;
  // Filtered before paging, so the totals are those of the chosen status.
  const found = inPeriod(storeIds, call).filter((one) => status === 'ALL' || one.status === status);
  return pageOf(found.map(record), call.query);
};

const count = (storeIds: string[], call: Call): RequestCounts => {
  // All four numbers come from this one list, so they belong to the same moment.
  const found = inPeriod(storeIds, call);
  const having = (status: string) => found.filter((one) => one.status === status).length;
  return {
    all: found.length,
    pending: having('PENDING'),
    active: having('ACTIVE'),
    closed: having('CLOSED'),
  };
};

/**
 * Wraps the single store in a list after the access check, so that page and count serve one store
 * and many alike.
 */
const ofOne = ({ employee, params }: Call) => [storeFor(employee, params.storeId).storeId];

const on = (method: string, path: string, handler: Handler) =>
  route('gateway', method, `/rdm-service/v1/rdm/${path}`, handler);
/**
 * Needs a path with {empId}, the name that asSelf is given to look for.
 */
const own = (method: string, path: string, handler: Handler) =>
  on(method, path, asSelf(handler, 'empId'));

/**
 * The route that places a request calls the employee senderId, so it uses asSelf directly instead
 * of own.
 */
export const rainModeRoutes: Route[] = [
  on('GET', 'reasons', () => REASONS),
  on('GET', 'restrictions', () => RESTRICTIONS),
  on('POST', 'user/{senderId}', asSelf(create, 'senderId')),
  own('GET', 'user/{empId}/rdmRequests', (call) => page(call.employee.storeId, call)),
  own('GET', 'user/{empId}/store/{storeId}/rdmRequests', (call) => page(ofOne(call), call)),
  own('GET', 'user/{empId}/rdmRequests/count', (call) => count(call.employee.storeId, call)),
  on('GET', 'store/{storeId}/rdmRequests/count', (call) => count(ofOne(call), call)),
  on('GET', 'store/{storeId}/rdmRequest', (call) => {
    const [storeId] = ofOne(call);
    // Finds the newest request that isn't closed, thanks to the order of allRequests. If there is
    // none, undefined is returned, which reaches the caller as an empty body.
    const open = allRequests().find((one) => one.storeId === storeId && one.status !== 'CLOSED');
    return open && record(open);
  }),
  own('GET', 'user/{empId}/rdmRequest/{id}', ({ employee, params }) =>
    record(requestFor(employee, params.id)),
  ),
  own('PUT', '{requestId}/user/{empId}/status/{status}', decide),
  own('PUT', 'user/{empId}/rdmRequest/{requestId}/close', endNow),
  own('PUT', 'rdmRequest/{id}/user/{empId}/extend/duration/{duration}', extendBy),
];

import type {
  ManagerPerformance,
  OngoingStatus,
  ReporteeFigures,
  StoreWithVisits,
  Visit,
  VisitBody,
  VisitedManager,
  VisitFigures,
  VisitsDashboard,
} from '../../app/features/storeVisits/records';
import { refuseWith } from '../core/answer';
import { pageOf } from '../core/paging';
import {
  type Call,
  type Fields,
  type Handler,
  type Route,
  route,
  routesUnder,
} from '../core/router';
import { state } from '../core/state';
import { type Employee, organisation, storeBy } from '../organisation';
import { asSelf, denied } from './access';
import { distance } from './checklists';
import { type Manager, storeClock, visitFixtures } from './storeVisitFixtures';

export const visits = state(visitFixtures);

/** In metres: the range in which stores are found, and the one that counts as present. */
const NEAR = 5000;
const THERE = 150;

const isOpen = ({ endTime }: Visit) => !endTime;

const openVisitOf = ({ employeeCode }: Employee) =>
  visits.all.find((visit) => isOpen(visit) && visit.visitorId === employeeCode);

// The visit at hand

const nearestStore: Handler = ({ body }) => {
  const [nearest] = (body.stores as { storeId: string }[])
    .map(({ storeId }) => storeBy(storeId))
    .map((store) => ({ store, metres: distance(store, body.latitude, body.longitude) }))
    .filter(({ metres }) => metres <= NEAR)
    .sort((a, b) => a.metres - b.metres);
  return nearest?.store ?? refuseWith(404, 404, 'None of your stores is near');
};

const start: Handler = ({ employee, body }) => {
  const open = openVisitOf(employee);
  if (open) refuseWith(400, 400, `Your visit to ${open.storeId} has not ended yet`);
  const { latitude, longitude } = body;
  const store = storeBy(body.storeId);
  const visit: Visit = {
    ...body,
    visitId: String(visits.nextId++),
    endTime: '',
    geoFencingData: latitude != null && distance(store, latitude, longitude) <= THERE,
  };
  visits.all.push(visit);
  return visit;
};

const ownVisit = (employee: Employee, visitId: string | undefined) => {
  const visit = visits.all.find((one) => one.visitId === visitId);
  if (!visit) return refuseWith(400, 400, 'This visit is not known');
  return visit.visitorId === employee.employeeCode ? visit : denied();
};

const update = ({ employee, body }: Call) => {
  const visit = ownVisit(employee, body.visitId);
  if (!isOpen(visit)) refuseWith(400, 400, 'This visit has ended');
  const { brightSpots, setbacksAndChallenges, growthIdeas, privateNotes } = body as VisitBody;
  const { attachments, associatedTasks, associatedTickets } = body as VisitBody;
  return Object.assign(visit, {
    brightSpots,
    setbacksAndChallenges,
    growthIdeas,
    privateNotes,
    attachments,
    associatedTasks,
    associatedTickets,
  });
};

const end: Handler = (call) => {
  if (!call.body.endTime) refuseWith(400, 400, 'A visit ends at some time');
  const visit = Object.assign(update(call), { endTime: call.body.endTime });
  const gdms = organisation.people.filter(
    ({ appRole, storeId }) => appRole === 'GDM' && storeId.includes(visit.storeId ?? ''),
  );
  for (const { employeeCode: to } of gdms) visits.told.push({ to, at: call.now.getTime(), visit });
  return visit;
};

const abandon: Handler = ({ employee, params }) => {
  const visit = ownVisit(employee, params.visitId);
  if (!isOpen(visit)) refuseWith(400, 400, 'This visit has ended');
  visits.all = visits.all.filter((one) => one !== visit);
  return { message: 'The visit is deleted' };
};

// What managers see

const count = <Entry>(entries: Entry[], field: keyof Entry) =>
  new Set(entries.map((entry) => entry[field])).size;

const endedSince = (from: string, until = '9') =>
  visits.all
    .filter(({ endTime = '' }) => endTime && endTime >= from && endTime < until)
    .sort((a, b) => (b.endTime ?? '').localeCompare(a.endTime ?? ''));

/** Newest first. */
const endedIn = (period: string, now: Date) => {
  const today = storeClock(now).startOf('day');
  const monday = today.subtract((today.day() + 6) % 7, 'day');
  const month = today.startOf('month');
  const bounds = {
    THIS_WEEK: [monday, monday.add(1, 'week')],
    LAST_WEEK: [monday.subtract(1, 'week'), monday],
    THIS_MONTH: [month, month.add(1, 'month')],
    LAST_MONTH: [month.subtract(1, 'month'), month],
    THIS_YEAR: [today.startOf('year'), today.startOf('year').add(1, 'year')],
  }[period];
  if (!bounds) return refuseWith(400, 400, `No such period: ${period}`);
  const [from, until] = bounds.map((day) => day.format());
  return endedSince(from, until);
};

/** The visits of the period to the requested stores. */
const toStores = ({ body, now }: Call, ended = endedIn(body.recordPeriod, now)) => {
  const asked = new Set((body.stores as Fields[]).map(({ storeId }) => storeId));
  return ended.filter(({ storeId }) => asked.has(storeId));
};

const ongoing = ({ employee, now }: Call): OngoingStatus => {
  const open = openVisitOf(employee);
  const recent = endedSince(storeClock(now).subtract(7, 'day').format()).filter(
    ({ visitorId }) => visitorId === employee.employeeCode,
  );
  return {
    onGoingVisitStatus: open !== undefined,
    storesCovered: count(recent, 'storeId'),
    ...(open && { storeVisitResponse: open }),
  };
};

/** Of the last 30 days, as the home says, whatever period it asks for. */
const percentage: Handler = (call) => {
  const total = call.body.stores.length;
  const recent = endedSince(storeClock(call.now).subtract(30, 'day').format());
  const share = total ? count(toStores(call, recent), 'storeId') / total : 0;
  return { storesCoveredPercentage: `${Math.round(100 * share)}%` };
};

const reporteesOf = ({ appRole }: Employee) => {
  const levels = { CH: ['CM'], RM: ['CM', 'CBH'], 'Corp User': ['CM', 'CBH'] }[appRole] ?? [];
  return visits.managers.filter(({ role }) => levels.includes(role));
};

const madeBy = ({ empId }: Pick<Manager, 'empId'>, made: Visit[]) =>
  made.filter(({ visitorId }) => visitorId === empId);

const minutesOf = ({ startTime = '', endTime = '' }: Visit) =>
  (Date.parse(endTime) - Date.parse(startTime)) / 60_000;

const averageTime = (made: Visit[]) => {
  const total = made.reduce((sum, visit) => sum + minutesOf(visit), 0);
  return `${made.length ? Math.round(total / made.length) : 0} min`;
};

const dashboard = ({ employee, body, now }: Call): VisitsDashboard => {
  const ended = endedIn(body.recordPeriod, now);
  const reportees = reporteesOf(employee);
  const level = (wanted: Manager['role']) => {
    const managers = reportees.filter(({ role }) => role === wanted);
    const made = managers.flatMap((manager) => madeBy(manager, ended));
    const performanceList = managers
      .map((manager): ManagerPerformance & { visits: number } => {
        const own = madeBy(manager, ended);
        const { empId, name, area, role } = manager;
        return {
          id: empId,
          empId,
          name,
          area,
          role,
          visits: own.length,
          averageTime: averageTime(own),
          storesCovered: count(own, 'storeId'),
        };
      })
      .sort((a, b) => a.visits - b.visits)
      .slice(0, 10);
    return {
      visitsMade: made.length,
      storesCovered: count(made, 'storeId'),
      avgVisitTime: averageTime(made),
      performanceList,
    };
  };
  return {
    numberOfStores: body.stores.length,
    numberOfReportees: reportees.length,
    cm: level('CM'),
    ...(employee.appRole !== 'CH' && { cbh: level('CBH') }),
  };
};

const reporteeFigures = (call: Call): ReporteeFigures => {
  const reportees = reporteesOf(call.employee);
  const ended = endedIn(call.body.recordPeriod, call.now);
  const made = reportees.flatMap((manager) => madeBy(manager, ended));
  return {
    numberOfReportees: reportees.filter((manager) => madeBy(manager, ended).length).length,
    visitsMade: made.length,
    storesCovered: count(made, 'storeId'),
    totalStores: call.body.stores.length,
  };
};

const reporteeList = ({ employee, body, now }: Call): VisitedManager[] => {
  const ended = endedIn(body.recordPeriod, now);
  return reporteesOf(employee).flatMap((manager) => {
    const [last, ...others] = madeBy(manager, ended);
    if (!last) return [];
    const { name, role, area, empId } = manager;
    const made = [last, ...others];
    return {
      name,
      role,
      area,
      empId,
      storeId: last.storeId,
      visitsMade: made.length,
      storesCovered: count(made, 'storeId'),
    };
  });
};

const figures = (made: Visit[]): VisitFigures => ({
  numberOfVisitsMade: made.length,
  numberOfDifferentVisitors: count(made, 'visitorId'),
  storesCovered: count(made, 'storeId'),
});

const managerFigures = ({ body, now }: Call): VisitFigures => {
  const manager = visits.managers.find(({ empId }) => empId === body.empId);
  return {
    ...figures(madeBy({ empId: body.empId }, endedIn(body.recordPeriod, now))),
    totalStores: manager?.stores.length,
    role: manager?.role,
    area: manager?.area,
  };
};

const visitedStores: Handler = (call) => {
  const words = (call.query.search ?? '').trim().toLowerCase();
  const made = toStores(call);
  const rows = [...new Set(made.map(({ storeId }) => storeId))]
    .map((storeId): StoreWithVisits => {
      const own = made.filter((visit) => visit.storeId === storeId);
      return {
        storeId,
        storeAddress: own[0].storeAddress,
        visitsMade: own.length,
        managersVisited: count(own, 'visitorId'),
      };
    })
    .filter(({ storeId, storeAddress }) =>
      [storeId, storeAddress].some((text) => text?.toLowerCase().includes(words)),
    );
  return pageOf(rows, call.query);
};

const ofStore = ({ body, now }: Call) =>
  endedIn(body.recordPeriod, now).filter(({ storeId }) => storeId === body.storeId);
const ofManager = ({ body, now }: Call) => madeBy(body as Manager, endedIn(body.recordPeriod, now));

const HOURS: Record<string, number> = { THIS_WEEK: 1, THIS_MONTH: 5, LAST_MONTH: 9 };

/** The figures depend on store and period. */
const oloInsight: Handler = ({ body }) => {
  const hours = HOURS[body.start];
  if (!hours) return refuseWith(400, 400, `No such period: ${body.start}`);
  const offRequests = hours + (Number(storeBy(body.storeId).storeId.slice(3)) % 7);
  return { closedDurationInHours: 2 * offRequests + hours, offRequests };
};

const { get, post } = routesUnder('gateway', '/api/v1/store/visit');
const asked = (path: string, handler: Handler) => post(path, asSelf(handler, 'empId'));
const visited = (path: string, handler: Handler) => post(path, asSelf(handler, 'visitorId'));

export const storeVisitRoutes: Route[] = [
  route('gateway', 'POST', '/api/v1/geofencing/find/nearest/store', asSelf(nearestStore, 'empId')),
  visited('start', start),
  visited('update', update),
  visited('end', end),
  route('gateway', 'DELETE', '/api/v1/store/visit/abandon/{visitId}', abandon),
  get('ongoing/status/visitor/{empId}', asSelf(ongoing, 'empId')),
  asked('stores/covered/percentage', percentage),

  asked('summary/managers', dashboard),
  asked('reportees/analytics', reporteeFigures),
  asked('reportees/details', (call) => ({ managerDetails: reporteeList(call) })),
  asked('multiple/analytics', (call) => figures(toStores(call))),
  asked('multiple/analytics/store-visits', visitedStores),
  post('storeid/analytics', (call) => figures(ofStore(call))),
  post('visitorid/analytics', managerFigures),
  post('storeid', (call) => pageOf(ofStore(call), call.query)),
  post('visitorid', (call) => pageOf(ofManager(call), call.query)),

  get(
    'get/{visitId}',
    ({ params }) =>
      visits.all.find(({ visitId }) => visitId === params.visitId) ??
      refuseWith(404, 404, 'This visit no longer exists'),
  ),
  post('last/record', (call) => ofStore(call)[0]),
  post('last/record/visitorId', (call) =>
    ofManager(call).find(({ storeId }) => storeId === call.body.storeId),
  ),
  route('gateway', 'POST', '/olo-service/v1/olo/storeVisit/store/closureInsights', oloInsight),
];

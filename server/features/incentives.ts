import type {
  Designation,
  Incentive,
  Kpi,
  KpiMonth,
  Quarter,
  Reportee,
  ReporteePage,
  Slab,
} from '../../app/features/incentives/records';
import { FileAnswer, refuseWith } from '../core/answer';
import { type Call, type Fields, type Route, route } from '../core/router';
import { state } from '../core/state';
import type { Employee } from '../organisation';
import { asSelf, denied } from './access';
import { documents } from './documents';
import { dayText, storeTime } from './salesFigures';

/** The employees who have accepted the disclaimer. */
const visitors = state((): Record<string, boolean> => ({}));

const visited = (employeeCode: string) => ({ visited: visitors[employeeCode] === true });

// Quarters

const today = (now: Date) => dayText(storeTime(now));

/** Newest first. Each shows a different case. */
const quarters = (now: Date, count = 4): Quarter[] =>
  Array.from({ length: count }, (_, index) => {
    const [year, month] = today(now).split('-').map(Number);
    const first = new Date(Date.UTC(year, 3 * (Math.ceil(month / 3) - 1 - index), 1));
    const name = `Q${first.getUTCMonth() / 3 + 1} ${first.getUTCFullYear()}`;
    return { id: name.split(' ').reverse().join('-'), name };
  });

/** How many quarters ago it was. */
const quarterOf = ({ body, now }: Call) => {
  const index = quarters(now).findIndex(({ id }) => id === body.quarterId);
  return index < 0 ? refuseWith(400, 400, `No quarter ${body.quarterId}`) : index;
};

const PAYOUTS = [72.5, 140, 0, 96];
const isFinal = (quarter: number) => quarter > 0;
const statusOf = (quarter: number) => (isFinal(quarter) ? 'Finalized' : 'Estimated');

// People: each manager has a team of their own

type Member = Reportee & { role: string; slab: string; Cluster: string };

const FIRST = ['Asha', 'Bhavin', 'Chitra', 'Dinesh', 'Esha', 'Feroz', 'Gita', 'Hemant', 'Indu'];
const LAST = ['Arora', 'Bose', 'Chawla', 'Dutta', 'Gill', 'Iyer', 'Joshi'];
const PLACES = [
  ['North', 'Delhi NCR', 'Delhi West', 'KRV66120'],
  ['North', 'Delhi NCR', 'Noida', 'KRV65008'],
  ['North', 'Punjab', 'Chandigarh', 'KRV67015'],
  ['South', 'Karnataka', 'Bengaluru East', 'KRV71004'],
  ['South', 'Tamil Nadu', 'Chennai Central', 'KRV72011'],
];

const NO_TEAM = ['GDM', 'DYDM', 'Shift Manager', 'SM'];

const teamOf = ({ employeeCode, appRole }: Employee): Member[] => {
  if (NO_TEAM.includes(appRole)) return [];
  const code = Number(employeeCode);
  return Array.from({ length: 32 }, (_, index) => {
    const [Region, Circle, Cluster, StoreId] = PLACES[index % PLACES.length];
    const isManager = index < 25;
    const isHigh = index >= 29;
    return {
      role: isManager ? 'Store Manager' : 'Shift Manager',
      slab: isHigh ? '50-100' : '0-50',
      EmployeeId: code * 100 + index,
      EmployeeName: `${FIRST[(index + code) % FIRST.length]} ${LAST[(index + code) % LAST.length]}`,
      StoreId,
      Region,
      Circle,
      Cluster,
      OverallPayoutIncentive: (isHigh ? 60 : 7.5) + index,
    };
  });
};

const FILTERS: [asked: string, held: keyof Member][] = [
  ['reporteeRole', 'role'],
  ['slab', 'slab'],
  ['region', 'Region'],
  ['circle', 'Circle'],
  ['cluster', 'Cluster'],
];

const narrowed = ({ employee, body }: Call) =>
  teamOf(employee).filter(
    (one) =>
      FILTERS.every(([asked, held]) => !body[asked] || body[asked] === one[held]) &&
      one.EmployeeName?.toLowerCase().includes(String(body.employeeName ?? '').toLowerCase()),
  );

/** The distinct values with the number of people. */
const count = (team: Member[], field: keyof Member) =>
  [...new Set(team.map((one) => String(one[field])))].map((name) => ({
    name,
    count: team.filter((one) => one[field] === name).length,
  }));

const reportees = (call: Call): ReporteePage => {
  const { pageNo = 1, pageSize = 10 } = call.body;
  const quarter = quarterOf(call);
  const team = narrowed(call);
  return {
    tvrEmployees: team
      .slice((pageNo - 1) * pageSize, pageNo * pageSize)
      .map(({ role: _, slab, Cluster, ...one }) => one),
    employeeCount: team.length,
    status: statusOf(quarter),
  };
};

const places = (field: 'Region' | 'Circle' | 'Cluster', name: string) => (call: Call) =>
  count(narrowed(call), field).map((one): Fields => ({ [name]: one.name }));

// What somebody earns

const monthsOf = (quarter: number, now: Date, target: number): KpiMonth[] =>
  [0, 1, 2].map((index) => {
    const month = new Date(
      Date.UTC(now.getUTCFullYear(), 3 * Math.floor(now.getUTCMonth() / 3 - quarter) + index, 1),
    ).toLocaleString('en', { month: 'short', timeZone: 'UTC' });
    return {
      month,
      target: Math.round(target / 3),
      actual: index === 2 ? null : Math.round(target / 3.2),
      achievement: index === 2 ? '-' : 93.8,
      incentive: index === 2 ? null : 24,
    };
  });

/** Each employee has their own sales target. */
const kpisOf = (employeeId: number, quarter: number, now: Date): Kpi[] => {
  const lastUpdatedOn = today(now);
  const target = 1_240_000 + (employeeId % 10_000);
  return [
    {
      kpiName: 'Sales',
      calculate: true,
      lastUpdatedOn,
      target,
      actual: Math.round(target * 0.855),
      achievement: 85.5,
      incentive: 48,
      monthlyDetails: monthsOf(quarter, now, target),
    },
    {
      kpiName: 'Customer Satisfaction',
      calculate: true,
      lastUpdatedOn,
      target: '4.5',
      actual: '4.2',
      achievement: '-',
      incentive: 24.5,
      monthlyDetails: [],
    },
    {
      kpiName: 'Mystery Audit',
      calculate: false,
      lastUpdatedOn,
      target: 90,
      actual: null,
      achievement: null,
      incentive: '-',
      monthlyDetails: null,
    },
  ];
};

/** Returns a member of the manager's team, or undefined for the manager. Refuses all others. */
const memberBy = (employee: Employee, employeeId: string) => {
  const member = teamOf(employee).find(({ EmployeeId }) => String(EmployeeId) === employeeId);
  return member ?? (employeeId === employee.employeeCode ? undefined : denied());
};

const incentive = (call: Call): Incentive => {
  const { employee, body, now } = call;
  const quarter = quarterOf(call);
  const member = memberBy(employee, String(body.employeeId));
  return {
    status: statusOf(quarter),
    overallPayoutIncentive: member ? member.OverallPayoutIncentive : PAYOUTS[quarter],
    lastUpdatedOn: today(now),
    disclaimerText: isFinal(quarter) ? '' : 'Figures are updated every Monday.',
    transferCase: quarter === 3,
    kpis: quarter === 2 ? [] : kpisOf(Number(body.employeeId), quarter, now),
  };
};

const policy = ({ employee, query, now }: Call) => {
  memberBy(employee, query.employeeId);
  const { bytes, type } = documents['samples/incentive policy.pdf'];
  const isKnown = quarters(now).some(({ id }) => id === query.quarterId);
  return isKnown ? new FileAnswer(bytes, type) : refuseWith(404, 404, 'Document not found');
};

const PATH = '/csat-service/v1/incentives';

const asked = (path: string, answer: (call: Call) => unknown) =>
  route('gateway', 'POST', `${PATH}/${path}`, asSelf(answer, 'employeeId'));

export const incentiveRoutes: Route[] = [
  route(
    'gateway',
    'GET',
    `${PATH}/check-visit-status`,
    asSelf(({ employee }) => visited(employee.employeeCode), 'employeeId'),
  ),
  asked('mark-visit', ({ employee: { employeeCode } }) => {
    visitors[employeeCode] = true;
    return visited(employeeCode);
  }),
  route('gateway', 'GET', `${PATH}/quarters/last`, ({ query, now }) =>
    quarters(now, Number(query.count)),
  ),
  route('gateway', 'POST', `${PATH}/kpi-details`, incentive),
  asked('my-reportees/details', reportees),
  asked('details/slabs', (call): Slab[] => count(narrowed(call), 'slab')),
  asked('employee-details', ({ employee }) => ({
    designationResponses: count(teamOf(employee), 'role').map(
      (one): Designation => ({ designations_name: one.name, employee_count: one.count }),
    ),
  })),
  asked('regions', places('Region', 'regionName')),
  asked('circles', places('Circle', 'circleName')),
  asked('clusters', places('Cluster', 'clusterName')),
  route('gateway', 'GET', `${PATH}/download-policy-doc`, policy),
];

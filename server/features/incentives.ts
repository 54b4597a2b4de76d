/*
 * Works out incentive figures for employees and for the teams of managers, and serves them by
 * quarter. The quarter id of a request becomes an index, 0 for the newest, which selects the
 * status, the months and the manager's payout. Teams are derived from the manager's code on each
 * call, so lists, counts and member details agree without being stored. KPI figures come from the
 * sales and C-SAT data of the stores, while the payout is split so that its parts add up. Only the
 * accepted disclaimers are kept between requests.
 */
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
import { ofOrder } from './csat';
import { documents } from './documents';
import { DAY, dayOf, dayText, type Period, storeTime } from './orders';
import { inRupees, perOrder, salesOf } from './salesFigures';

/** The employees who have accepted the disclaimer. */
const visitors = state((): Record<string, boolean> => ({}));

const visited = (employeeCode: string) => ({ visited: visitors[employeeCode] === true });

// Quarters

/** The last day with figures. */
const yesterday = (now: Date) => storeTime(now) - DAY;

/** The first month of a quarter, counted from 1970. */
const firstMonth = (quarter: number, now: Date) => {
  // Going by yesterday keeps the old quarter the newest on the first day of a new one, which has
  // no figures yet. For a day in November 2026 this gives 12 × 56 + 3 × 3 = 681, October 2026;
  // each earlier quarter takes off 3.
  const day = new Date(yesterday(now));
  return 12 * (day.getUTCFullYear() - 1970) + 3 * (Math.floor(day.getUTCMonth() / 3) - quarter);
};

/** Newest first. Each shows a different case. */
const quarters = (now: Date, count = 4): Quarter[] =>
  Array.from({ length: count }, (_, quarter) => {
    const month = firstMonth(quarter, now);
    // Month 681 gives the year 1970 + 56 = 2026 and the number 1 + 9 / 3 = 4, so `2026-Q4`. The
    // month is the first of a quarter, so the division leaves no fraction.
    const [year, number] = [1970 + Math.floor(month / 12), 1 + (month % 12) / 3];
    return { id: `${year}-Q${number}`, name: `Q${number} ${year}` };
  });

/** How many quarters ago it was. */
const quarterOf = ({ body, now }: Call) => {
  // Only the four quarters of the default count are searched. An older id is refused, even if
  // `quarters/last` listed it for a larger count.
  const index = quarters(now).findIndex(({ id }) => id === body.quarterId);
  return index < 0 ? refuseWith(400, 400, `No quarter ${body.quarterId}`) : index;
};

/**
 * The manager's own payouts by quarter index, one for each of the four quarters that `quarterOf`
 * accepts. The 0 leads to an answer without KPIs.
 */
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

/**
 * These roles have an empty team, so `memberBy` lets them ask only about themselves.
 */
const NO_TEAM = ['GDM', 'DYDM', 'Shift Manager', 'SM'];

const teamOf = ({ employeeCode, appRole }: Employee): Member[] => {
  if (NO_TEAM.includes(appRole)) return [];
  const code = Number(employeeCode);
  // Indices 0 to 24 are store managers and 25 to 31 shift managers. Only 29 to 31 are in the
  // higher slab. Payouts run from 7.5 to 35.5 and from 89 to 91, so they stay within the slab
  // given; a change to either formula must keep that.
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

/**
 * Pairs of the field in the request and the field of a member that it is compared with.
 */
const FILTERS: [asked: string, held: keyof Member][] = [
  ['reporteeRole', 'role'],
  ['slab', 'slab'],
  ['region', 'Region'],
  ['circle', 'Circle'],
  ['cluster', 'Cluster'],
];

/**
 * A filter left out of the request lets everybody through, and those given must all match exactly.
 * The name only has to contain the text, in upper or lower case.
 */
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

/**
 * The count is that of the whole filtered team, not of the page. Page 2 of size 10 takes the slice
 * from 10 to 20. `role`, `slab` and `Cluster` serve the filters and are left out of the rows.
 */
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

/**
 * The other filters apply here too, so the choices narrow each other: circles asked for with the
 * region `North` are `Delhi NCR` and `Punjab`.
 */
const places = (field: 'Region' | 'Circle' | 'Cluster', name: string) => (call: Call) =>
  count(narrowed(call), field).map((one): Fields => ({ [name]: one.name }));

// What somebody earns

const round = (figure: number) => Math.round(10 * figure) / 10;

/**
 * The achievement is a whole percentage taken from the figures before `inRupees`: 210 against a
 * target of 200 gives 105.
 */
const figuresOf = (target: number, actual: number, incentive: number) => ({
  target: inRupees(target),
  actual: inRupees(actual),
  achievement: Math.round((100 * actual) / target),
  incentive,
});

/** The incentives of the months add up to that of their KPI, and those of the KPIs to the payout. */
const kpisOf = (stores: string[], quarter: number, payout: number, now: Date): Kpi[] => {
  const lastUpdatedOn = dayText(yesterday(now));
  const start = firstMonth(quarter, now);
  // Months count from January 1970, and `Date.UTC` carries numbers above 11 into later years. The
  // end is capped at the current store day, so a month that has not begun gets an end that is not
  // after its start.
  const span = (month: number, count: number): Period => ({
    stores,
    from: Date.UTC(1970, month, 1),
    until: Math.min(Date.UTC(1970, month + count, 1), dayOf(storeTime(now))),
  });
  /** Five percent more than a year ago. */
  const targetOf = (month: number, count: number) => 1.05 * salesOf()(span(month - 12, count));
  const months = [start, start + 1, start + 2];
  // Counts the months that have figures: on 20 November that is October and November, so 2. It is
  // at least 1, because the quarter is the one that yesterday falls in or an earlier one. The
  // division for `share` depends on that.
  const begun = months.filter((month) => span(month, 1).from < span(month, 1).until).length;
  // A payout of 72.5 gives 48.3 for sales. C-SAT gets the rest by subtraction, 24.2, so rounding
  // cannot make the two miss the payout.
  const forSales = round((payout * 2) / 3);
  const share = round(forSales / begun);
  // The C-SAT target is 4, which makes 25 × stars the percentage: 4.2 stars give 105.
  const stars = perOrder(ofOrder)(span(start, 3));
  return [
    {
      kpiName: 'Sales',
      calculate: true,
      lastUpdatedOn,
      ...figuresOf(targetOf(start, 3), salesOf()(span(start, 3)), forSales),
      monthlyDetails: months.map((number, index): KpiMonth => {
        // The 15th is far enough from both ends of the month for its name to be the same in any
        // local time zone.
        const month = new Date(Date.UTC(1970, number, 15)).toLocaleString('en', { month: 'short' });
        const target = targetOf(number, 1);
        if (index >= begun) {
          return {
            month,
            target: inRupees(target),
            actual: null,
            achievement: '-',
            incentive: null,
          };
        }
        // The last month with results takes what rounding leaves. With 64 over three months the
        // share is 21.3, and the last gets 64 - 42.6 = 21.4.
        const part = index === begun - 1 ? round(forSales - share * index) : share;
        return { month, ...figuresOf(target, salesOf()(span(number, 1)), part) };
      }),
    },
    {
      kpiName: 'C-SAT',
      calculate: true,
      lastUpdatedOn,
      target: 4,
      actual: round(stars),
      achievement: Math.round(25 * stars),
      incentive: round(payout - forSales),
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
  // Ids are numbers in the team but text in requests, so they are compared as text.
  const member = teamOf(employee).find(({ EmployeeId }) => String(EmployeeId) === employeeId);
  return member ?? (employeeId === employee.employeeCode ? undefined : denied());
};

const incentive = (call: Call): Incentive => {
  const { employee, body, now } = call;
  const quarter = quarterOf(call);
  const member = memberBy(employee, String(body.employeeId));
  // A member has the same payout in every quarter, and KPIs of their one store; the manager's
  // payout depends on the quarter, and their KPIs cover all their stores.
  const payout = member ? Number(member.OverallPayoutIncentive) : PAYOUTS[quarter];
  const stores = member ? [String(member.StoreId)] : employee.storeId;
  return {
    status: statusOf(quarter),
    overallPayoutIncentive: payout,
    lastUpdatedOn: dayText(yesterday(now)),
    disclaimerText: isFinal(quarter) ? '' : 'Figures are updated every day.',
    transferCase: quarter === 3,
    kpis: payout ? kpisOf(stores, quarter, payout, now) : [],
  };
};

const policy = ({ employee, query, now }: Call) => {
  // Called for its refusal alone; the member found is not needed.
  memberBy(employee, query.employeeId);
  const { bytes, type } = documents['samples/incentive policy.pdf'];
  const isKnown = quarters(now).some(({ id }) => id === query.quarterId);
  return isKnown ? new FileAnswer(bytes, type) : refuseWith(404, 404, 'Document not found');
};

const PATH = '/csat-service/v1/incentives';

/**
 * For requests that employees make about themselves. `kpi-details` is registered without this,
 * because managers may also ask about their team; `memberBy` checks the id there.
 */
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

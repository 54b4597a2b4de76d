/*
 * Answers three routes with figures that are summed from the orders on request. A figure is a
 * function of a period, so the same one gives today's value and the earlier value that it is
 * compared with. Access is settled before anything is summed: the store ids of a body go through
 * storeFor, and an employee code goes through personFor. The numbers become text only at the end,
 * since the variance needs them unwritten.
 */
import type {
  CategoryCell,
  CategorySummary,
  CategoryTotal,
  Manager,
  MetricSection,
  Performance,
  ScoreCard,
  Variance,
} from '../../app/features/performance/records';
import { refuseWith } from '../core/answer';
import { type Call, type Route, route } from '../core/router';
import { type Employee, findEmployee, organisation } from '../organisation';
import { denied, storeFor } from './access';
import { chance, dayOf, only, type Period, SOURCES, sold, where } from './orders';
import { cancelled, deliveries, onTime, ridersOn, SLOTS } from './salesCards';
import {
  businessDay,
  change,
  inPercent,
  inRupees,
  inShort,
  monthAndYear,
  ordersOf,
  perOrder,
  salesOf,
  shareOf,
  type Value,
  weekBefore,
} from './salesFigures';

/**
 * The value stays a function of the period until a section or card is built, so it can be asked
 * for two periods. The writer only turns the result into text.
 */
type Metric = [label: string, value: Value, write: (value: number) => string];

/** "NA" if there is nothing to compare with. */
const varianceOf = (value: Value, period: Period, earlier = weekBefore(period)) => {
  // Zero counts as nothing to compare with, so change is never given a base of 0.
  const before = value(earlier);
  return before ? change(value(period), before).points : 'NA';
};

/**
 * Works out each metric for the period and, through varianceOf, for the week before. Only the
 * metrics at even places get a description: of four, the first and third have one and the others
 * have null.
 */
const section = (
  title: string,
  metrics: Metric[],
  period: Period,
  relatedMatrics?: MetricSection[],
): MetricSection => ({
  title,
  data: metrics.map(([label, value, write], index) => ({
    label,
    value: write(value(period)),
    variance: varianceOf(value, period),
    description: index % 2 ? null : `${label} of today, beside the same day of last week.`,
  })),
  relatedMatrics,
});

/** The last digit of a store decides its kind. */
const KINDS = ['Express', 'Dine In', 'Mall'];
/**
 * KRV71004 ends in 4, and 4 % 3 = 1 gives "Dine In". The id must end in a digit, as a letter would
 * give NaN and so no kind.
 */
const kindOf = (store: string) => KINDS[Number(store.at(-1)) % KINDS.length];

/**
 * Built once when the module loads. That works because the entries hold functions and no sums.
 */
const bySource = SOURCES.map((name): Metric => [name, salesOf(where('source', name)), inRupees]);
/**
 * A slot is its name followed by two hours, which the rest pattern gathers into the pair that a
 * period takes. They replace any hours of the period passed in, so the week before is cut to the
 * same slot.
 */
const byTime = SLOTS.map(
  ([name, ...hours]): Metric => [name, (period) => sold({ ...period, hours }).sales, inRupees],
);

const performance = ({ employee, body, now }: Call): Performance => {
  // A body without ids counts as no stores, and the store type is then left empty.
  const stores: string[] = body.storeIds ?? [];
  // The result isn't used: the call is there to refuse a store that the employee may not see,
  // before any figure is made.
  for (const id of stores) storeFor(employee, id);
  // One period serves all sections, so their figures cover the same stretch of time.
  const today = businessDay(stores, now);
  return {
    data: {
      storeType: stores.length === 1 ? kindOf(stores[0]) : '',
      items: [
        section(
          'Sales',
          [
            ['Net Sales', salesOf(), inRupees],
            ['Orders', ordersOf(), inShort],
            ['Average Bill', perOrder(), inRupees],
            ['Completed Orders', ordersOf(only((order) => !cancelled.amountOf(order))), inShort],
          ],
          today,
          [section('Sales by source', bySource, today), section('Sales by time', byTime, today)],
        ),
        section(
          'Delivery',
          [
            ['Delivery Sales', salesOf(deliveries), inRupees],
            ['Deliveries On Time', ordersOf(only(onTime, deliveries)), inShort],
            ['Riders', ({ from }) => ridersOn(stores, dayOf(from)), String],
          ],
          today,
        ),
      ],
    },
  };
};

const CATEGORIES = ['A', 'B', 'C'];
/**
 * Rounding gives B the middle half: 0.1 becomes 0.2 and A, 0.4 becomes 0.8 and B, 0.8 becomes 1.6
 * and C. A store keeps its category, since chance depends on its id alone.
 */
const categoryOf = (store: string) => CATEGORIES[Math.round(2 * chance(store))];

/**
 * Gives a cell for each category in the order of the list, also for one without stores, whose cell
 * is then made from an empty list.
 */
const byCategory = (stores: string[], cell: (held: string[]) => CategoryCell): CategoryCell[] =>
  CATEGORIES.map((category) => ({
    category,
    ...cell(stores.filter((store) => categoryOf(store) === category)),
  }));

const salesIn = (period: Period): CategoryTotal => {
  // Replaces the stores but keeps the time, so the total and the categories cover the same period.
  // An empty list of stores sums to 0.
  const salesAt = (stores: readonly string[]) => inRupees(sold({ ...period, stores }).sales);
  return {
    totalVal: salesAt(period.stores),
    data: byCategory([...period.stores], (held) => ({ value: salesAt(held) })),
  };
};

/** The employee or a member of their team. */
const personFor = ({ employee, query }: Call): Employee => {
  // An unknown code ends here with 404, so the check below has a person to look at.
  const person = findEmployee(query.employeeCode) ?? refuseWith(404, 404, 'Employee not found');
  // Reaches one level down: someone who reports to a member of the team is denied.
  return [person.employeeCode, person.reportsTo].includes(employee.employeeCode)
    ? person
    : denied();
};

const summary = (call: Call): CategorySummary => {
  // The stores are those of the person asked about, who needn't be the one who is signed in.
  const { storeId: stores } = personFor(call);
  return {
    storeSummary: {
      totalVal: stores.length,
      varianceVal: 'NA',
      data: byCategory(stores, (storeIds) => ({ storeIds })),
    },
    salesFilter: [
      { title: 'Today', categories: [salesIn(businessDay(stores, call.now))] },
      { title: 'This Month', categories: [salesIn(monthAndYear(stores, call.now).MTD)] },
    ],
  };
};

/**
 * Under 20 and over 45 are both strict, so a delivery of exactly 20 or 45 minutes is in neither
 * share.
 */
const fast = shareOf(({ minutes }) => minutes < 20, deliveries);
const extreme = shareOf(({ minutes }) => minutes > 45, deliveries);
/**
 * An order without a concern yields undefined here and isn't counted.
 */
const critical = ordersOf(only(({ concern }) => concern?.category === 'Food'));

/** The app draws every increase in green, so what should be rare comes without its change. */
const scoreCard = (title: string, period: Period, earlier?: Period): ScoreCard => {
  // Without an earlier period, undefined is passed on and varianceOf falls back to the week
  // before. The card of the month therefore has to bring its own.
  const scores: [name: string, value: string, variance: Variance][] = [
    ['Net Sales', inRupees(salesOf()(period)), varianceOf(salesOf(), period, earlier)],
    ['Extreme Deliveries', inPercent(extreme(period), 1), 'NA'],
    ['Delivery < 20 mins', inPercent(fast(period), 1), varianceOf(fast, period, earlier)],
    ['Critical Concerns', String(critical(period)), 'NA'],
  ];
  return {
    title,
    scoreCardCategoryDetailsList: scores.map(([name, value, variance]) => ({
      title: name,
      data: [{ value, variance }],
    })),
  };
};

const managerRecord = (
  { employeeCode, employeeName, appRole, storeId }: Employee,
  now: Date,
): Manager => {
  // The stores are those handed in, which hierarchy has already narrowed, so the figures leave out
  // the rest of the manager's stores.
  const today = businessDay(storeId, now);
  const { MTD, LMTD } = monthAndYear(storeId, now);
  return {
    id: employeeCode,
    name: employeeName,
    role: appRole,
    employeeCode,
    storeIds: storeId,
    metricsDetails: [
      { label: 'Sales', variance: varianceOf(salesOf(), today) },
      { label: 'Orders', variance: varianceOf(ordersOf(), today) },
    ],
    scoreCardDetails: [scoreCard('Today', today), scoreCard('This Month', MTD, LMTD)],
  };
};

const hierarchy = (call: Call): { list: Manager[] } => {
  // Lists direct reports only. Each is copied with just the stores that the person holds too,
  // which leaves the organisation itself unchanged, and whoever has no store left is dropped
  // afterwards.
  const { employeeCode, storeId: stores } = personFor(call);
  return {
    list: organisation.people
      .filter(({ reportsTo }) => reportsTo === employeeCode)
      .map((one) => ({ ...one, storeId: one.storeId.filter((id) => stores.includes(id)) }))
      .filter(({ storeId }) => storeId.length > 0)
      .map((one) => managerRecord(one, call.now)),
  };
};

export const performanceRoutes: Route[] = [
  route('adapter', 'POST', '/v1/performance/list', performance),
  route('adapter', 'GET', '/v1/performance/categorySummary', summary),
  route('adapter', 'GET', '/v1/performance/employeeHierarchy', hierarchy),
];

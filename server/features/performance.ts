import type {
  CategoryCell,
  CategorySummary,
  CategoryTotal,
  Manager,
  MetricSection,
  Performance,
  ScoreCard,
} from '../../app/features/performance/records';
import { refuseWith } from '../core/answer';
import { type Call, type Route, route } from '../core/router';
import { type Employee, findEmployee, organisation } from '../organisation';
import { denied, storeFor } from './access';
import { chance, inRupees, inShort, type Sold, soldSince, soldToday } from './salesFigures';

const VARIANCES = [12.5, 0, -3.2, 'NA'];

/** From 0 to `most`; always the same for the same text. */
const figure = (about: string, most: number) => Math.round(chance(about) * most);

/** Figures add up over stores. */
const sum = (stores: string[], name: string, most: number) =>
  stores.reduce((total, store) => total + most / 2 + figure(`${name} ${store}`, most / 2), 0);

const section = (
  title: string,
  labels: string[],
  stores: string[],
  relatedMatrics?: MetricSection[],
): MetricSection => ({
  title,
  data: labels.map((label, index) => ({
    label,
    value: index === 0 ? inRupees(sum(stores, label, 90_000)) : sum(stores, label, 60),
    variance: VARIANCES[index % VARIANCES.length],
    description: index % 2 ? null : `${label} of today, beside the same day of last week.`,
  })),
  relatedMatrics,
});

/** The last digit of a store decides its kind. */
const KINDS = ['Express', 'Dine In', 'Mall'];
const kindOf = (store: string) => KINDS[Number(store.at(-1)) % KINDS.length];

/** The same sales as on the sales dashboards. */
const headlines = ({ title, data, ...section }: MetricSection, { sales, orders }: Sold) => {
  const values = [inRupees(sales), inShort(orders), inRupees(orders ? sales / orders : 0)];
  return {
    ...section,
    title,
    data: data?.map((metric, index) => ({ ...metric, value: values[index] ?? metric.value })),
  };
};

const performance = ({ employee, body, now }: Call): Performance => {
  const stores: string[] = body.storeIds ?? [];
  for (const id of stores) storeFor(employee, id);
  const sources = section('Sales by source', ['App', 'Web', 'Counter'], stores);
  const slots = section('Sales by time', ['Lunch', 'Dinner'], stores);
  return {
    data: {
      storeType: stores.length === 1 ? kindOf(stores[0]) : '',
      items: [
        headlines(
          section('Sales', ['Net Sales', 'Orders', 'Average Bill', 'Discounted'], stores, [
            sources,
            slots,
          ]),
          soldToday(stores, now),
        ),
        section('Delivery', ['Delivery Sales', 'Late Deliveries', 'Riders'], stores),
      ],
    },
  };
};

const CATEGORIES = ['A', 'B', 'C'];
const categoryOf = (store: string) => CATEGORIES[figure(store, 2)];

const byCategory = (stores: string[], cell: (held: string[]) => CategoryCell): CategoryCell[] =>
  CATEGORIES.map((category) => ({
    category,
    ...cell(stores.filter((store) => categoryOf(store) === category)),
  }));

const salesOf = (stores: string[], soldBy: (held: string[]) => Sold): CategoryTotal => {
  const sold = (held: string[]) => inRupees(soldBy(held).sales);
  return {
    totalVal: sold(stores),
    data: byCategory(stores, (held) => ({ value: sold(held) })),
  };
};

/** The employee or a member of their team. */
const personFor = ({ employee, query }: Call): Employee => {
  const person = findEmployee(query.employeeCode) ?? refuseWith(404, 404, 'Employee not found');
  return [person.employeeCode, person.reportsTo].includes(employee.employeeCode)
    ? person
    : denied();
};

const summary = (call: Call): CategorySummary => {
  const { storeId: stores } = personFor(call);
  return {
    storeSummary: {
      totalVal: stores.length,
      varianceVal: stores.length > 5 ? 12.5 : 'NA',
      data: byCategory(stores, (storeIds) => ({ storeIds })),
    },
    salesFilter: [
      { title: 'Today', categories: [salesOf(stores, (held) => soldToday(held, call.now))] },
      {
        title: 'This Month',
        categories: [salesOf(stores, (held) => soldSince('MTD', held, call.now))],
      },
    ],
  };
};

const SCORES = ['Net Sales', 'Extreme Deliveries', 'Delivery < 20 mins', 'Critical Concerns'];

const scoreCard = (title: string, code: string, sold: Sold): ScoreCard => ({
  title,
  scoreCardCategoryDetailsList: SCORES.map((name, index) => ({
    title: name,
    data: [
      {
        value: index ? `${figure(`${title} ${name} ${code}`, 40)}%` : inRupees(sold.sales),
        variance: [12.5, 0, -3.2][(index + Number(code)) % 3],
      },
    ],
  })),
});

const managerRecord = (
  { employeeCode, employeeName, appRole, storeId }: Employee,
  now: Date,
): Manager => ({
  id: employeeCode,
  name: employeeName,
  role: appRole,
  employeeCode,
  storeIds: storeId,
  metricsDetails: ['Sales', 'Orders', 'Concerns']
    .slice(0, storeId.length + 1)
    .map((label, index) => ({ label, variance: [4.5, -2, 0][index] })),
  scoreCardDetails: [
    scoreCard('Today', employeeCode, soldToday(storeId, now)),
    scoreCard('This Month', employeeCode, soldSince('MTD', storeId, now)),
  ],
});

const hierarchy = (call: Call): { list: Manager[] } => {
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

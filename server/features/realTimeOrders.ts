import type { Concern, OrderComment, Page } from '../../app/features/realTimeOrders/records';
import { pageOf } from '../core/paging';
import { type Call, type Route, route } from '../core/router';
import { asSelf, storeFor } from './access';
import { chance } from './salesFigures';

/** The days in local time. */
const dayOf = (now: Date, daysAgo: number) => {
  const day = new Date(now);
  day.setDate(day.getDate() - daysAgo);
  return day;
};

/** The last day with data: until 10:00 the day before. */
const FIRST_HOUR = 10;
const lastDay = (now: Date) => dayOf(now, now.getHours() < FIRST_HOUR ? 1 : 0);

/** "DD-MM-YYYY" */
const read = (day: string) => {
  const [date, month, year] = day.split('-').map(Number);
  return new Date(year, month - 1, date);
};

const sameDay = (one: Date, other: Date) => one.toDateString() === other.toDateString();

/** The days from last to first, without future ones. */
const daysBetween = (first: Date, last: Date, now: Date) => {
  const days: Date[] = [];
  for (let ago = 0; ago < 400; ago += 1) {
    const day = dayOf(lastDay(now), ago);
    day.setHours(23, 0, 0, 0);
    if (day < first) break;
    if (day <= last || sameDay(day, last)) days.push(day);
  }
  return days;
};

const lastDays = (count: number, now: Date) =>
  Array.from({ length: count }, (_, ago) => dayOf(lastDay(now), ago));

interface About {
  /** Unique for each entry. */
  key: string;
  /** Later entries have higher numbers. */
  number: string;
  at: Date;
}

/** The entries of each day, newest first. Earlier days have fewer. */
const entriesOf =
  (today: number) =>
  (storeId: string, days: Date[], now: Date): About[] =>
    days.flatMap((day) => {
      const isLast = sameDay(day, lastDay(now));
      const key = `${storeId} ${day.toDateString()}`;
      const count = isLast ? today : 3 + Math.floor(chance(key) * 6);
      const latest = new Date(day);
      if (!sameDay(day, now)) latest.setHours(22, 40);
      const dayNumber = String(Math.floor(latest.getTime() / 86_400_000) % 1000).padStart(3, '0');
      return Array.from({ length: count }, (_, index) => ({
        key: `${key} ${index}`,
        number: `${storeId.slice(3)}${dayNumber}${String(count - index).padStart(2, '0')}`,
        at: new Date(latest.getTime() - index * 7 * 60_000),
      }));
    });

const pick = <T>(list: readonly T[], key: string) => list[Math.floor(chance(key) * list.length)];

const TYPES = ['Delivery', 'Takeaway', 'Dine In'];
const STARS = [5, 4.2, 3, 1.5, 'NA'];
const COMMENTS = [
  'Hot, quick and friendly. Thank you!',
  'The crust was soggy and one dip was missing.',
  'The rider could not find the gate and called four times. When the food came it was cold, and nobody at the store picked up the phone.',
  '',
  'Great taste.',
];

const comment = ({ key, number, at }: About): OrderComment => ({
  id: `c${number}`,
  orderId: number,
  orderType: pick(TYPES, `type ${key}`),
  orderDate: at.toISOString(),
  csatRating: pick(STARS, `stars ${key}`),
  serviceRating: pick(STARS, `service ${key}`),
  comment: pick(COMMENTS, `text ${key}`),
});

const ISSUES = [
  ['Delivery', 'Late by more than 20 minutes'],
  ['Food', 'Wrong item'],
  ['Food', 'Served cold'],
  ['Payment', 'Refund not received'],
];
const CONCERNS = [
  'Ordered at seven, came at half past eight.',
  'I got a chicken burger although I am a vegetarian. Please call me back.',
  '',
];
const CARERS = ['Store Manager', 'Customer Care', 'Area Manager'];

const concern = ({ key, number, at }: About, index: number): Concern => {
  const [issueCategory, issue] = pick(ISSUES, `issue ${key}`);
  const ordered = new Date(at.getTime() - 50 * 60_000).toISOString();
  return {
    id: `f${number}`,
    feedbackId: `8${number}`,
    issueCategory,
    issue,
    orderId: number,
    orderDate: index === 1 ? null : ordered,
    receivedDate: at.toISOString(),
    assignedTo: pick(CARERS, `carer ${key}`),
    concern: pick(CONCERNS, `text ${key}`),
  };
};

const page = <Entry>(entries: Entry[], { query }: Call): Page<Entry> =>
  pageOf(entries, { pageNo: query.page, pageSize: query.size });

const COUNTS: Record<string, number> = { TODAY: 1, Last_2: 2, Last_7: 7 };

const comments = (call: Call) => {
  const { employee, params, query, now } = call;
  const { storeId } = storeFor(employee, params.storeId);
  const days = query.filterBy
    ? lastDays(COUNTS[query.filterBy], now)
    : daysBetween(read(query.fromDate), read(query.toDate), now);
  return page(entriesOf(23)(storeId, days, now).map(comment), call);
};

/** The filter's name is sent as the first date. */
const concerns = (call: Call) => {
  const { employee, params, query, now } = call;
  const { storeId } = storeFor(employee, params.storeId);
  const days = query.fromDate
    ? lastDays(COUNTS[query.fromDate], now)
    : daysBetween(read(query.date), read(query.date), now);
  return page(entriesOf(12)(storeId, days, now).map(concern), call);
};

const PATH = '/csat-service/v1/feedback/user/{userId}/store/{storeId}';

export const realTimeOrderRoutes: Route[] = [
  route('gateway', 'GET', `${PATH}/comments`, asSelf(comments)),
  route('gateway', 'GET', `${PATH}/concerns`, asSelf(concerns)),
];

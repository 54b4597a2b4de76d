import type { Concern, OrderComment, Page } from '../../app/features/realTimeOrders/records';
import { pageOf } from '../core/paging';
import { type Call, type Route, route } from '../core/router';
import { asSelf, storeFor } from './access';
import { serviceOf } from './csat';
import { DAY, dayOf, type Order, ordersOn, pick } from './orders';

/** The time on the phone's clock, which also dates these lists. */
const localTime = (now: Date) => now.getTime() - now.getTimezoneOffset() * 60_000;

/** The last day with data: until 10:00 the day before. */
const lastDay = (now: Date) => dayOf(localTime(now)) - (now.getHours() < 10 ? DAY : 0);

/** "DD-MM-YYYY" */
const read = (day = '') => Date.parse(day.split('-').reverse().join('-'));

interface Entry {
  /** Later orders have higher numbers. */
  number: string;
  at: Date;
  order: Order;
}

/**
 * A store's orders between two days, newest first. Like the ratings, all of today's are there from the
 * morning on: their times are squeezed into the hours until now.
 */
const entriesOf = (storeId: string, first: number, last: number, now: Date) => {
  const entries: Entry[] = [];
  for (let day = Math.max(first, last - 400 * DAY); day <= last; day += DAY) {
    const dayNumber = String((day / DAY) % 1000).padStart(3, '0');
    const passed = Math.min(1, (localTime(now) - day) / DAY);
    if (passed < 0) break;
    ordersOn(storeId, day).forEach((order, index) => {
      const number = `${storeId.slice(3)}${dayNumber}${String(index).padStart(3, '0')}`;
      // Without its "Z", the text is read as local time.
      const at = new Date(new Date(day + passed * order.at).toISOString().slice(0, -1));
      entries.push({ number, at, order });
    });
  }
  return entries.reverse();
};

const PRAISE = ['Hot, quick and friendly. Thank you!', 'Great taste.', ''];
const BLAME = ['The crust was soggy and one dip was missing.', 'Too salty for me.', ''];
const OF_RIDERS = [
  'The rider could not find the gate and called four times. When the food came it was cold, and nobody at the store picked up the phone.',
  ...BLAME,
];

const comment = ({ number, at, order: { channel, rating } }: Entry): OrderComment[] =>
  rating
    ? [
        {
          id: `c${number}`,
          orderId: number,
          orderType: channel,
          orderDate: at.toISOString(),
          csatRating: rating.order,
          serviceRating: Math.round(10 * serviceOf(rating)) / 10,
          comment: pick(
            rating.order >= 4 ? PRAISE : channel === 'Delivery' ? OF_RIDERS : BLAME,
            rating.remark,
          ),
        },
      ]
    : [];

const CONCERNS: Record<string, string> = {
  'Late Delivery': 'Ordered at seven, came at half past eight.',
  'Missing Item': 'I paid for two dips and got none. Please call me back.',
  'Rider Behaviour': 'He left the bag in the rain and drove off.',
  'Foreign Object': 'There was a piece of plastic in the box.',
};

const CARERS = ['Store Manager', 'Customer Care', 'Area Manager'];

const concern = ({ number, at, order }: Entry): Concern[] =>
  order.concern
    ? [
        {
          id: `f${number}`,
          feedbackId: `8${number}`,
          issueCategory: order.concern.category,
          issue: order.concern.name,
          orderId: number,
          orderDate: new Date(at.getTime() - 50 * 60_000).toISOString(),
          receivedDate: at.toISOString(),
          assignedTo: CARERS[order.sales % CARERS.length],
          concern: CONCERNS[order.concern.name] ?? '',
        },
      ]
    : [];

const COUNTS: Record<string, number> = { TODAY: 1, Last_2: 2, Last_7: 7 };

const answer =
  <Listed>(list: (entry: Entry) => Listed[]) =>
  ({ employee, params, query, now }: Call): Page<Listed> => {
    const { storeId } = storeFor(employee, params.storeId);
    const { fromDate, toDate, date = fromDate, filterBy = fromDate, page, size } = query;
    const count = COUNTS[filterBy];
    const last = count ? lastDay(now) : read(toDate ?? date);
    const first = count ? last - (count - 1) * DAY : read(date);
    return pageOf(entriesOf(storeId, first, last, now).flatMap(list), {
      pageNo: page,
      pageSize: size,
    });
  };

const PATH = '/csat-service/v1/feedback/user/{userId}/store/{storeId}';

export const realTimeOrderRoutes: Route[] = [
  route('gateway', 'GET', `${PATH}/comments`, asSelf(answer(comment))),
  route('gateway', 'GET', `${PATH}/concerns`, asSelf(answer(concern))),
];

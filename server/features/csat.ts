/*
 * Answers the dashboard's questions about customer ratings, computed from the orders. Every route
 * goes through answers, which has read check the stores and dates and turn the request into an
 * Asked; the handler then receives nothing else. Handlers describe what to count as a Figure,
 * narrow it by channel or product, and leave the summing to the order and sales helpers. The tag
 * categories sent to the app come back as codes in a later request, so both sides use codeOf.
 */
import type {
  DailyTrend,
  ProductGroups,
  RatedTable,
  Ratings,
  TagCategories,
  Tags,
  WeeklyTrend,
} from '../../app/features/csat/records';
import { refuseWith } from '../core/answer';
import { type Call, type Route, route } from '../core/router';
import { storeFor } from './access';
import {
  DAY,
  dayOf,
  dayText,
  type Figure,
  HOUR,
  type Order,
  only,
  type Period,
  PRODUCTS,
  pick,
  type Rating,
  sold,
  where,
} from './orders';
import { averageOf, perOrder, shareOf } from './salesFigures';

/** The stores, days and hours that are asked for. Some requests have further filters. */
interface Asked extends Period {
  /** Returns the filter with this name. */
  filter: (name?: string) => string;
}

/** Headers allow only ASCII, so other characters are encoded. */
const decode = (text: string) => {
  // A stray percent sign, as in '50%', makes decodeURIComponent throw; the text is then used as it
  // came.
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
};

/** Today's ratings are all there from the morning on, so that the demo is never without any. */
const read = ({ employee, body, headers }: Call): Asked => {
  // A missing store becomes an empty id, which the employee does not have, so it is refused below.
  const stores = String(body.storeId ?? '').split(',');
  for (const id of stores) {
    if (!employee.storeId.includes(id)) refuseWith(403, 1044, `No ratings for store ${id}`);
  }
  // '2026-12-21 19:00:00.000' becomes '2026-12-21T19:00:00.000Z'. The Z keeps the time zone of the
  // server out of it.
  const [from, until] = ['csatstartdatetime', 'csatenddatetime'].map((name) =>
    Date.parse(`${headers[name]?.replace(' ', 'T')}Z`),
  );
  // Written as a negation because a missing or broken date gives NaN: each comparison with it is
  // false, so the request is refused.
  if (!(from <= until && until - from < 62 * DAY)) {
    return refuseWith(400, 400, 'Dates and times are needed');
  }
  // For 19:00 to 22:59:59 this gives 19 and 22, and hours becomes [19, 23], with the end one past
  // the last hour. An opening hour of 0 means no limit.
  const [open, close] = [from, until].map((time) => Math.floor((time % DAY) / HOUR));
  return {
    stores: stores.map((id) => storeFor(employee, id).storeId),
    from: dayOf(from),
    until: dayOf(until) + DAY,
    hours: open ? [open, close + 1] : undefined,
    filter: (name = 'filter') => decode(headers[name]?.trim() ?? ''),
  };
};

/** Ratings are summed up like sales: each adds its stars. */
const starsOf = (of: (rating: Rating) => number): Figure => ({
  amountOf: ({ rating }) => (rating ? of(rating) : 0),
});

export const ofOrder = starsOf(({ order }) => order);
const ofProduct = starsOf(({ product }) => product);
/**
 * The mean of all aspects that a rating has: 5, 4 and 3 stars give 4.
 */
export const serviceOf = ({ service }: Rating) => {
  const all = Object.values(service);
  return all.reduce((sum, stars) => sum + stars, 0) / all.length;
};
const ofService = starsOf(serviceOf);

const rated = (period: Period, stars: Figure) => {
  const sum = sold(period, stars);
  // Rounds to one decimal: 4.26 becomes 4.3. An average of 0 or NaN becomes 'NA', which cannot be
  // sorted as a number, so table removes rows without ratings before it sorts.
  return { count: sum.orders, stars: Math.round(10 * averageOf(sum)) / 10 || 'NA' };
};

const ratings = (period: Period, all: Figure, parts: Record<string, Figure>): Ratings => {
  const { stars, count } = rated(period, all);
  return {
    overallCardResponse: { totalstars: stars, rating: count },
    otherCardsResponse: Object.entries(parts).map(([key, figure], index) => {
      // Cards keep the order in which the parts were written, and their ids count from 1.
      const part = rated(period, figure);
      return { id: index + 1, key, totalStars: part.stars, rating: part.count };
    }),
  };
};

const CHANNELS: Record<string, string> = { D: 'Delivery', I: 'Dine-In', C: 'Takeaway' };

/**
 * Takes the stars first and returns the handler, so one function serves both the order and the
 * product ratings.
 */
const byOrderType = (stars: Figure) => (asked: Asked) =>
  ratings(asked, stars, {
    delivery: where('channel', 'Delivery', stars),
    'dine in': where('channel', 'Dine-In', stars),
    takeaway: where('channel', 'Takeaway', stars),
  });

/** Of the order type in the filter, or of all. */
const ofType = ({ filter }: Asked, stars = ofService) =>
  filter() ? where('channel', CHANNELS[filter()], stars) : stars;

const service = (asked: Asked) => {
  // These names are the keys under which a rating holds its stars, so they have to match exactly.
  const aspects = ['order accuracy', 'packaging', 'staff behaviour'];
  if (asked.filter() === 'D') aspects.push('rider behaviour');
  // The overall figure serves twice: for the main card and as the first of the others.
  const parts: Record<string, Figure> = { overall: ofType(asked) };
  for (const name of aspects)
    parts[name] = ofType(
      asked,
      starsOf((one) => one.service[name]),
    );
  return ratings(asked, parts.overall, parts);
};

/** The worst first. */
const table = (
  field: 'product' | 'storeName',
  names: readonly string[],
  ratedFor: (name: string) => ReturnType<typeof rated>,
): RatedTable => ({
  tableData: names
    .map((name) => ({ name, ...ratedFor(name) }))
    .filter(({ count }) => count > 0)
    .sort((one, other) => Number(one.stars) - Number(other.stars))
    .slice(0, 9)
    .map(({ name, count, stars }) => ({ [field]: name, orders: count, rating: stars })),
});

/** The products of the groups in the filter, or all. */
const productsOf = ({ filter }: Asked) =>
  (filter() ? filter().split(',') : Object.keys(PRODUCTS)).flatMap((name) => PRODUCTS[name] ?? []);

/**
 * Groups unknown to PRODUCTS add no rows, and an empty filter means all groups.
 */
const products = (asked: Asked) =>
  table('product', productsOf(asked), (name) => rated(asked, where('product', name, ofProduct)));

/**
 * Each row narrows the request to one store while days, hours and order type stay the same.
 */
const stores = (asked: Asked) =>
  table('storeName', asked.stores, (id) => rated({ ...asked, stores: [id] }, ofType(asked)));

// What customers tick: good things first, then as many bad ones

const PRODUCT_TAGS = ['Tasty', 'Fresh', 'Hot', 'Cold Food', 'Undercooked', 'Too Salty'];

/**
 * Good tags fill the first half of each list and bad ones the second, so a list needs an even
 * length. Each type needs an Overall entry for requests without a category.
 */
const SERVICE_TAGS: Record<string, Record<string, string[]>> = {
  D: {
    Overall: ['On Time', 'Polite', 'Late', 'Rude'],
    'Delivery Time': ['Fast', 'Slow'],
    Rider: ['Friendly', 'Careful', 'Got Lost', 'Unfriendly'],
  },
  I: {
    Overall: ['Quick', 'Clean', 'Crowded', 'Noisy'],
    Ambience: ['Cosy', 'Too Cold'],
  },
  C: {
    Overall: ['Ready On Time', 'Had To Wait'],
    Packaging: ['Tidy', 'Sealed', 'Leaked', 'Torn'],
  },
};

const codeOf = (category: string) => category.toUpperCase().replaceAll(' ', '_');

/** The share of the ratings that have each tag. Every customer ticks one. */
const tags = (asked: Asked, names: string[], stars: Figure): Tags => {
  const half = names.length / 2;
  // Four stars or more pick from the good half, fewer from the bad one. The remark stored with the
  // order decides which, so the same order has the same tag in each request.
  const tagOf = (order: Order) =>
    pick(
      stars.amountOf(order) >= 4 ? names.slice(0, half) : names.slice(half),
      order.rating?.remark ?? 0,
    );
  return {
    response: names
      .filter((_, index) => asked.filter(index < half ? 'promoter' : 'detractor') === 'true')
      .map((key) => {
        // Turns a fraction into percent with one decimal: 0.1234 becomes 12.3.
        const share = shareOf((order) => tagOf(order) === key, stars)(asked);
        return { key, rating: Math.round(1000 * share) / 10 };
      }),
  };
};

const productTags = (asked: Asked) => {
  // The filter narrows the orders counted; the tags offered stay the same.
  const wanted = productsOf(asked);
  return tags(
    asked,
    PRODUCT_TAGS,
    only(({ product }) => wanted.includes(product), ofProduct),
  );
};

const serviceTags = (asked: Asked) => {
  const byCategory = SERVICE_TAGS[asked.filter()] ?? {};
  const wanted = asked.filter('graphfilter');
  const category = Object.keys(byCategory).find((name) => codeOf(name) === wanted);
  // No category asked for means Overall. A code that the order type lacks gives no tags, for
  // example RIDER with Dine-In.
  const names = category || !wanted ? (byCategory[category ?? 'Overall'] ?? []) : [];
  return tags(asked, names, ofType(asked));
};

const categories = ({ filter }: Asked): TagCategories => ({
  response: Object.keys(SERVICE_TAGS[filter()] ?? {}).map((name) => ({ [name]: codeOf(name) })),
});

// Trends

const ratingIn = (asked: Asked, from: number, days: number, stars: Figure) => {
  // Stops at the end of the request, so a week still under way has no later days in it.
  const until = Math.min(from + days * DAY, asked.until);
  return Number(perOrder(stars)({ ...asked, from, until }).toFixed(3));
};

const delivered = where('channel', 'Delivery', ofOrder);
/**
 * The counterpart of delivered: together they cover all orders, split by the flags D and ND.
 */
const others = only(({ channel }) => channel !== 'Delivery', ofOrder);

const daily = (asked: Asked): DailyTrend => {
  // Any other flag, or none, counts all orders.
  const stars = { D: delivered, ND: others }[asked.filter('deliveryflag')] ?? ofOrder;
  return {
    response: Array.from({ length: (asked.until - asked.from) / DAY }, (_, index) => {
      // The end lies one day past the last, so Monday to Sunday gives seven entries. Each is
      // paired with the same weekday a week before.
      const day = asked.from + index * DAY;
      return {
        businessDate: dayText(day),
        rating: ratingIn(asked, day, 1, stars),
        lastWeek: { rating: ratingIn(asked, day - 7 * DAY, 1, stars) },
      };
    }),
  };
};

const weekly = (asked: Asked): WeeklyTrend => {
  const end = asked.until - DAY;
  // Sunday is 0 in getUTCDay and has to go back six days: (0 + 6) % 7 is 6. For a Wednesday, (3 +
  // 6) % 7 is 2.
  const monday = end - ((new Date(end).getUTCDay() + 6) % 7) * DAY;
  // The latest week comes first and becomes week1. There are four weeks however short the asked
  // period is.
  const weeks = [0, 1, 2, 3].map((back) => monday - 7 * back * DAY);
  // Serves as key in the series and as value in weekRange, which is how the two are matched. It
  // names the full week even if that is cut short.
  const nameOf = (week: number) => `${dayText(week)} to ${dayText(week + 6 * DAY)}`;
  const series = (key: string, stars: Figure) => ({
    key,
    ...Object.fromEntries(weeks.map((week) => [nameOf(week), ratingIn(asked, week, 7, stars)])),
  });
  return {
    response: [
      series('delivery', delivered),
      { weekRange: weeks.map((week, index) => ({ [`week${index + 1}`]: nameOf(week) })) },
      series('overall', ofOrder),
    ],
  };
};

const groups = (): ProductGroups => ({
  response: Object.keys(PRODUCTS).map((filterName) => ({ filterName })),
});

/**
 * Runs read before each handler, so even the product groups, which use no filter, need valid
 * stores and dates.
 */
const answers = (path: string, answer: (asked: Asked) => unknown) =>
  route('gateway', 'POST', `/csat-service/v1/csat/proxy/api/dashboard/${path}`, (call) =>
    answer(read(call)),
  );

export const csatRoutes: Route[] = [
  answers('c-sat/overall', byOrderType(ofOrder)),
  answers('c-sat/overall/daily-trends', daily),
  answers('c-sat/overall/weekly-trends', weekly),
  answers('csat/products-and-delivery/product-experience', byOrderType(ofProduct)),
  answers('csat/products-and-delivery/product-performance', products),
  answers('csat/products-and-delivery/product-filter', groups),
  answers('csat/products-and-delivery/product-tags', productTags),
  answers('csat/service-delivery/rating-cards', service),
  answers('csat/service-delivery/tags-filter', categories),
  answers('csat/service-and-delivery/bottom-performance', stores),
  answers('csat/service-and-delivery/tags', serviceTags),
];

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
import { chance, DAY, dayText } from './salesFigures';

/** The stores, days and hours that are asked for. Some requests have further filters. */
interface Asked {
  stores: string[];
  days: number[];
  /** The share of the day's ratings. */
  share: number;
  /** The whole request as text. Each text gives different ratings. */
  about: string;
  /** Returns the filter with this name. */
  filter: (name?: string) => string;
}

const SHARES: Record<string, number> = { '00': 1, 11: 0.35, 19: 0.45 };

/** Headers allow only ASCII, so other characters are encoded. */
const decode = (text: string) => {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
};

const read = ({ employee, body, headers }: Call): Asked => {
  const stores = String(body.storeId ?? '').split(',');
  for (const id of stores) {
    if (!employee.storeId.includes(id)) refuseWith(403, 1044, `No ratings for store ${id}`);
  }
  const [first, last] = ['csatstartdate', 'csatenddate'].map((name) => Date.parse(headers[name]));
  const hour = headers.csatstartdatetime?.slice(11, 13);
  if (!(first <= last && last - first < 62 * DAY) || !SHARES[hour]) {
    return refuseWith(400, 400, 'Dates and times are needed');
  }
  return {
    stores: stores.map((id) => storeFor(employee, id).storeId),
    days: Array.from(
      { length: 1 + Math.round((last - first) / DAY) },
      (_, day) => first + day * DAY,
    ),
    share: SHARES[hour],
    about: `${stores} ${headers.csatstartdate} ${headers.csatenddate} ${hour}`,
    filter: (name = 'filter') => decode(headers[name]?.trim() ?? ''),
  };
};

const countOf = ({ stores, days, share }: Asked, what: string) => {
  const ofDay = (store: string, day: number) => 4 + 24 * chance(`${what} ${store} ${day}`);
  const all = stores.flatMap((store) => days.map((day) => ofDay(store, day)));
  return Math.round(share * all.reduce((sum, count) => sum + count, 0));
};

/** From 1 to 5, with one decimal. */
const starsOf = ({ about }: Asked, what: string, least = 2.6) =>
  Math.round(10 * (least + (4.9 - least) * chance(`${what} ${about}`))) / 10;

const ORDER_TYPES: Record<string, string> = { D: 'delivery', I: 'dine in', C: 'takeaway' };

/** Each kind has a card without an average, and one at each end of the scale. */
const ratings = (asked: Asked, what: string, keys: string[]): Ratings => {
  const stars = (key: string, index: number) =>
    [starsOf(asked, `${what} ${key}`), 5, 4.2, 1.5, 'NA'][index];
  return {
    overallCardResponse: { totalstars: starsOf(asked, what), rating: countOf(asked, what) },
    otherCardsResponse: keys.map((key, index) => ({
      id: index + 1,
      key,
      totalStars: stars(key, index),
      ...(index < 4 && { rating: Math.round(countOf(asked, `${what} ${key}`) / keys.length) }),
    })),
  };
};

const byOrderType = (what: string) => (asked: Asked) =>
  ratings(asked, what, ['delivery', 'dine in', 'takeaway', 'drive in', 'pre-order']);

const service = (asked: Asked) => {
  const type = ORDER_TYPES[asked.filter()] ?? 'service';
  const parts = ['order accuracy', 'overall', 'packaging', 'staff behaviour'];
  return ratings(asked, type, type === 'delivery' ? [...parts, 'rider behaviour'] : parts);
};

const PRODUCTS: Record<string, string[]> = {
  Pizza: ['Farmhouse Pizza', 'Paneer Makhani Pizza', 'Double Cheese Margherita'],
  'Sides – Veg': ['Garlic Breadsticks', 'Jalapeño Poppers', 'Potato Wedges'],
  Desserts: ['Choco Lava Cake', 'Crème Brûlée', 'Butterscotch Mousse'],
};

const table = (asked: Asked, names: string[], field: 'product' | 'storeName'): RatedTable => ({
  tableData: names
    .map((name, index) => ({
      [field]: name,
      orders: Math.round(countOf(asked, name + asked.filter()) / 6),
      rating: index ? starsOf(asked, name + asked.filter(), 1) : 1.5,
    }))
    .sort((one, other) => one.rating - other.rating),
});

const products = (asked: Asked) => {
  const groups = asked.filter() ? asked.filter().split(',') : Object.keys(PRODUCTS);
  return table(
    asked,
    groups.flatMap((group) => PRODUCTS[group] ?? []),
    'product',
  );
};

const stores = (asked: Asked) => table(asked, asked.stores.slice(0, 5), 'storeName');

// What customers tick: good things first, then as many bad ones

const PRODUCT_TAGS = ['Tasty', 'Fresh', 'Hot', 'Cold Food', 'Undercooked', 'Too Salty'];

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

const tags = (asked: Asked, names: string[], narrowedTo: string): Tags => {
  const isAsked = (index: number) =>
    asked.filter(index < names.length / 2 ? 'promoter' : 'detractor') === 'true';
  return {
    response: names
      .map((key, index) => ({
        key,
        rating: index === 1 && !narrowedTo ? 12.345 : starsOf(asked, key + narrowedTo) * 7,
      }))
      .map(({ key, rating }) => ({ key, rating: Number(rating.toFixed(3)) }))
      .filter((_, index) => isAsked(index)),
  };
};

const serviceTags = (asked: Asked) => {
  const byCategory = SERVICE_TAGS[asked.filter()] ?? {};
  const wanted = asked.filter('graphfilter');
  const category = Object.keys(byCategory).find((name) => codeOf(name) === wanted);
  const names = category || !wanted ? (byCategory[category ?? 'Overall'] ?? []) : [];
  return tags(asked, names, wanted);
};

const categories = ({ filter }: Asked): TagCategories => ({
  response: Object.keys(SERVICE_TAGS[filter()] ?? {}).map((name) => ({ [name]: codeOf(name) })),
});

// Trends

const ratingOn = ({ stores, share }: Asked, what: string, day: number) =>
  Number((3 + 2 * chance(`${what} ${stores} ${share} ${day}`)).toFixed(3));

const KINDS: Record<string, string> = { D: 'delivery', ND: 'others' };

const daily = (asked: Asked): DailyTrend => {
  const kind = KINDS[asked.filter('deliveryflag')] ?? 'overall';
  return {
    response: asked.days.map((day) => ({
      businessDate: dayText(day),
      rating: ratingOn(asked, kind, day),
      lastWeek: { rating: ratingOn(asked, kind, day - 7 * DAY) },
    })),
  };
};

const weekly = (asked: Asked): WeeklyTrend => {
  const end = asked.days[asked.days.length - 1];
  const monday = end - ((new Date(end).getUTCDay() + 6) % 7) * DAY;
  const weeks = [0, 1, 2, 3].map((back) => monday - 7 * back * DAY);
  const nameOf = (week: number) => `${dayText(week)} to ${dayText(week + 6 * DAY)}`;
  const series = (key: string) => ({
    key,
    ...Object.fromEntries(weeks.map((week) => [nameOf(week), ratingOn(asked, key, week)])),
  });
  return {
    response: [
      series('delivery'),
      { weekRange: weeks.map((week, index) => ({ [`week${index + 1}`]: nameOf(week) })) },
      series('overall'),
      series('takeaway'),
    ],
  };
};

const groups = (): ProductGroups => ({
  response: Object.keys(PRODUCTS).map((filterName) => ({ filterName })),
});

const answers = (path: string, answer: (asked: Asked) => unknown) =>
  route('gateway', 'POST', `/csat-service/v1/csat/proxy/api/dashboard/${path}`, (call) =>
    answer(read(call)),
  );

export const csatRoutes: Route[] = [
  answers('c-sat/overall', byOrderType('orders')),
  answers('c-sat/overall/daily-trends', daily),
  answers('c-sat/overall/weekly-trends', weekly),
  answers('csat/products-and-delivery/product-experience', byOrderType('products')),
  answers('csat/products-and-delivery/product-performance', products),
  answers('csat/products-and-delivery/product-filter', groups),
  answers('csat/products-and-delivery/product-tags', (asked) =>
    tags(asked, PRODUCT_TAGS, asked.filter()),
  ),
  answers('csat/service-delivery/rating-cards', service),
  answers('csat/service-delivery/tags-filter', categories),
  answers('csat/service-and-delivery/bottom-performance', stores),
  answers('csat/service-and-delivery/tags', serviceTags),
];

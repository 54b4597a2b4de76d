/** An order of the demo. The figures of all dashboards are sums over such orders. */
export type Order = {
  /** In milliseconds since midnight. */
  at: number;
  sales: number;
  /** What was let off in advance. */
  discount: number;
  channel: string;
  source: string;
  product: string;
  isNewCustomer: boolean;
  isBulk: boolean;
  /** From the order until it was served. */
  minutes: number;
  cancelled?: (typeof CANCEL_REASONS)[number];
  concern?: (typeof CONCERNS)[number];
  rating?: Rating;
};

/** From 1 to 5 stars. */
export type Rating = {
  order: number;
  product: number;
  service: Record<string, number>;
  /** Selects what the customer has ticked and written. */
  remark: number;
};

export const CHANNELS = ['Delivery', 'Takeaway', 'Dine-In'];
export const SOURCES = ['App', 'Zomato', 'Swiggy', 'Counter'];
export const PRODUCTS: Record<string, string[]> = {
  Pizza: ['Farmhouse Pizza', 'Paneer Makhani Pizza', 'Double Cheese Margherita'],
  'Sides – Veg': ['Garlic Breadsticks', 'Jalapeño Poppers', 'Potato Wedges'],
  Desserts: ['Choco Lava Cake', 'Crème Brûlée', 'Butterscotch Mousse'],
};

/** With their shares of all orders. The last one occurs in no store. */
export const CANCEL_REASONS = [
  { name: 'Late Delivery', share: 0.018, by: 'By Customer' },
  { name: 'Customer Not Reachable', share: 0.013, by: 'By Store' },
  { name: 'Item Not Available', share: 0.01, by: 'By Store' },
  { name: 'Wrong Address', share: 0.007, by: 'By Customer' },
  { name: 'No Rider', share: 0.005, by: 'By Aggregator' },
  { name: 'Payment Failed', share: 0.004, by: 'By Aggregator' },
  { name: 'Duplicate Order', share: 0.003, by: 'By Customer' },
  { name: 'Store Closed', share: 0, by: 'By Store' },
];

export const CONCERNS = [
  { name: 'Late Delivery', share: 0.017, category: 'Delivery' },
  { name: 'Cold Food', share: 0.011, category: 'Delivery' },
  { name: 'Missing Item', share: 0.009, category: 'Order' },
  { name: 'Rider Behaviour', share: 0.005, category: 'Delivery' },
  { name: 'Undercooked', share: 0.007, category: 'Food' },
  { name: 'Stale Food', share: 0.004, category: 'Food' },
  { name: 'Foreign Object', share: 0.002, category: 'Food' },
];

export const HOUR = 3_600_000;
export const DAY = 24 * HOUR;
const INDIA = 5.5 * HOUR;

/** The stores' local time. */
export const storeTime = (now: Date) => now.getTime() + INDIA;

export const dayOf = (time: number) => Math.floor(time / DAY) * DAY;

/** "YYYY-MM-DD" */
export const dayText = (time: number) => new Date(time).toISOString().slice(0, 10);

/** Numbers from 0 to 1 that are always the same for a text. */
const numbersFor = (text: string) => {
  let hash = 0x811c9dc5;
  for (const letter of text) hash = Math.imul(hash ^ letter.charCodeAt(0), 0x01000193);
  return () => {
    hash = (Math.imul(hash ^ (hash >>> 15), 0x2c1b3c6d) + 0x6d2b79f5) | 0;
    return ((hash ^ (hash >>> 13)) >>> 0) / 2 ** 32;
  };
};

export const chance = (text: string) => numbersFor(text)();

/** Undefined for what is left of the shares. */
const draw = <T extends { share: number }>(list: readonly T[], at: number) => {
  let sum = 0;
  return list.find(({ share }) => {
    sum += share;
    return at < sum;
  });
};

export const pick = <T>(list: readonly T[], at: number) => list[Math.floor(at * list.length)];

// A store has 30 kinds of days, which repeat. So a year is added up as fast as a month.
const KINDS = 10;

/** The orders of an average store by hour. */
const RUSH = [3, 2, 1, 0, 0, 0, 0, 0, 0, 1, 3, 5, 8, 9, 6, 4, 5, 6, 8, 11, 13, 12, 9, 6];

const ALL_PRODUCTS = Object.values(PRODUCTS).flat();
const ONLINE = SOURCES.slice(0, 3);
const AT_THE_STORE = ['App', 'Counter', 'Counter'];
const ASPECTS = ['order accuracy', 'packaging', 'staff behaviour', 'rider behaviour'];

const createDay = (store: string, kind: number): Order[] => {
  const next = numbersFor(`${store} ${kind}`);
  const size = (0.6 + chance(store)) * (0.85 + 0.15 * Math.floor(kind / KINDS));

  /** What the store is good at. */
  const skills: Record<string, number> = {};
  for (const what of [...CHANNELS, ...ALL_PRODUCTS, ...ASPECTS])
    skills[what] = chance(what + store);

  const rate = (channel: string, product: string): Rating => {
    const mood = Math.sqrt(next());
    const stars = (what: string) =>
      1 + Math.floor(5 * (0.55 * mood + 0.15 * next() + 0.3 * skills[what]));
    const service: Rating['service'] = {};
    for (const aspect of ASPECTS) {
      if (channel === 'Delivery' || aspect !== 'rider behaviour') service[aspect] = stars(aspect);
    }
    return { order: stars(channel), product: stars(product), service, remark: next() };
  };

  const create = (at: number): Order => {
    const channel = next() < 0.62 ? 'Delivery' : pick(CHANNELS.slice(1), next());
    const isDelivery = channel === 'Delivery';
    const isBulk = isDelivery && next() < 0.03;
    const sales = Math.round((180 + 360 * next()) * (isBulk ? 5 : 1));
    const product = pick(ALL_PRODUCTS, next());
    const cancelled = draw(CANCEL_REASONS, next());
    return {
      at,
      sales,
      discount: next() < 0.2 ? Math.round(0.15 * sales) : 0,
      channel,
      source: pick(isDelivery ? ONLINE : AT_THE_STORE, next()),
      product,
      isNewCustomer: next() < 0.2,
      isBulk,
      minutes: Math.round(8 + RUSH[Math.floor(at / HOUR)] / 2 + 38 * next() ** 3),
      cancelled,
      concern: draw(CONCERNS, next()),
      rating: cancelled || next() > 0.25 ? undefined : rate(channel, product),
    };
  };

  return RUSH.flatMap((usual, hour) => {
    const count = Math.floor(usual * size * (0.8 + 0.4 * next()) + next());
    return Array.from({ length: count }, (_, place) =>
      create((hour + (place + next()) / count) * HOUR),
    );
  });
};

const created: Record<string, Order[]> = {};

/** Some months are better than others. Days that are close to each other differ. */
const kindOf = (store: string, day: number) =>
  KINDS * Math.floor(3 * chance(`${store} ${dayText(day).slice(0, 7)}`)) + ((day / DAY) % KINDS);

const ordersOfKind = (store: string, kind: number) => {
  const key = `${store} ${kind}`;
  created[key] ??= createDay(store, kind);
  return created[key];
};

/** A store's orders of a day, from the first to the last. */
export const ordersOn = (store: string, day: number) => ordersOfKind(store, kindOf(store, day));

// Sums

/** The first hour, and the one after the last. */
export type Hours = [from: number, until: number];

/** Stores and a time, in milliseconds of the stores' local time. */
export type Period = {
  stores: readonly string[];
  from: number;
  until: number;
  /** Only these hours of each day. */
  hours?: Hours;
};

/** Passes each different order once, with the number of days that had it. */
export const eachOrder = (
  { stores, from, until, hours: [open, close] = [0, 24] }: Period,
  visit: (order: Order, days: number) => void,
) => {
  for (const store of stores) {
    const parts: Record<string, { kind: number; start: number; end: number; days: number }> = {};
    for (let day = dayOf(from); day < until; day += DAY) {
      const kind = kindOf(store, day);
      const start = Math.max(from - day, open * HOUR);
      const end = Math.min(until - day, close * HOUR);
      const key = `${kind} ${start} ${end}`;
      parts[key] ??= { kind, start, end, days: 0 };
      parts[key].days += 1;
    }
    for (const { kind, start, end, days } of Object.values(parts)) {
      for (const order of ordersOfKind(store, kind)) {
        if (order.at >= start && order.at < end) visit(order, days);
      }
    }
  }
};

export type Sold = { sales: number; orders: number };

export type Figure = {
  /** What an order adds. Orders that add nothing aren't counted. */
  amountOf: (order: Order) => number;
  /** For example of cancellations. */
  isLessBetter?: boolean;
};

export const sales: Figure = { amountOf: (order) => order.sales };

/** The part of a figure that certain orders have. */
export const only = (fits: (order: Order) => unknown, figure = sales): Figure => ({
  ...figure,
  amountOf: (order) => (fits(order) ? figure.amountOf(order) : 0),
});

export const where = (field: 'channel' | 'source' | 'product', name: string, figure?: Figure) =>
  only((order) => order[field] === name, figure);

/** For what should happen rarely. */
export const bad = (figure: Figure): Figure => ({ ...figure, isLessBetter: true });

export const sold = (period: Period, { amountOf } = sales): Sold => {
  const sum = { sales: 0, orders: 0 };
  eachOrder(period, (order, days) => {
    const amount = amountOf(order);
    sum.sales += days * amount;
    if (amount) sum.orders += days;
  });
  return sum;
};

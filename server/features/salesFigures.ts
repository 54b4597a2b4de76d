/** Sales figures. They add up over stores, hours and parts. */
export type Sold = { sales: number; orders: number };

/** Stores and a time range, in milliseconds of the stores' local time. */
export type Period = { stores: string[]; from: number; until: number };

/** A figure and the same of a week ago. */
export type Compared = { now: Sold; before: Sold };

export const HOUR = 3_600_000;
export const DAY = 24 * HOUR;
const INDIA = 5.5 * HOUR;

/** The stores' local time. */
export const storeTime = (now: Date) => now.getTime() + INDIA;

/** "YYYY-MM-DD" */
export const dayText = (time: number) => new Date(time).toISOString().slice(0, 10);

const weekBefore = ({ stores, from, until }: Period): Period => ({
  stores,
  from: from - 7 * DAY,
  until: until - 7 * DAY,
});

/** A number from 0 to 1 that is always the same for a text. */
export const chance = (text: string) => {
  let hash = 0x811c9dc5;
  for (const letter of text) hash = Math.imul(hash ^ letter.charCodeAt(0), 0x01000193);
  hash = Math.imul(hash ^ (hash >>> 15), 0x2c1b3c6d);
  return ((hash ^ (hash >>> 13)) >>> 0) / 2 ** 32;
};

/** The orders of an average store by hour. */
const RUSH = [3, 2, 1, 0, 0, 0, 0, 0, 0, 1, 3, 5, 8, 9, 6, 4, 5, 6, 8, 11, 13, 12, 9, 6];

const sizeOf = (store: string) => 0.6 + chance(store);

const soldAt = (store: string, hour: number): Sold => {
  const orders = RUSH[hour % 24] * sizeOf(store) * (0.7 + 0.6 * chance(`${store} ${hour}`));
  return { orders, sales: orders * (340 + 160 * chance(`${store} day ${Math.floor(hour / 24)}`)) };
};

const NOTHING: Sold = { sales: 0, orders: 0 };
export const plus = (a: Sold, b: Sold): Sold => ({
  sales: a.sales + b.sales,
  orders: a.orders + b.orders,
});
export const times = ({ sales, orders }: Sold, factor: number): Sold => ({
  sales: sales * factor,
  orders: orders * factor,
});

/** The sales of many days, close to the sum of their hours. */
export const soldOn = (days: number, stores: readonly string[]) =>
  stores.reduce((sum, store) => {
    const orders = days * sizeOf(store) * RUSH.reduce((all, hour) => all + hour, 0);
    return plus(sum, { orders, sales: orders * (412 + 16 * chance(`${store} bill`)) });
  }, NOTHING);

/** Both periods end yesterday. The financial year begins in April. */
const daysIn = (period: 'MTD' | 'YTD', now: Date) => {
  const last = new Date(storeTime(now) - DAY);
  if (period === 'MTD') return last.getUTCDate();
  const year = last.getUTCFullYear() - (last.getUTCMonth() < 3 ? 1 : 0);
  return Math.floor((last.getTime() - Date.UTC(year, 3, 1)) / DAY) + 1;
};
export const soldSince = (period: 'MTD' | 'YTD', stores: readonly string[], now: Date) =>
  soldOn(daysIn(period, now), stores);

const soldIn = ({ stores, from, until }: Period): Sold => {
  let sum = NOTHING;
  if (until <= from) return sum;
  for (let hour = Math.floor(from / HOUR); hour * HOUR < until; hour += 1) {
    const share = (Math.min(until, (hour + 1) * HOUR) - Math.max(from, hour * HOUR)) / HOUR;
    for (const store of stores) sum = plus(sum, times(soldAt(store, hour), share));
  }
  return sum;
};

export const compare = (period: Period): Compared => ({
  now: soldIn(period),
  before: soldIn(weekBefore(period)),
});

/** Rounds amounts so that they still add up. */
export const inWholes = (amounts: readonly number[]) => {
  let sum = 0;
  return amounts.map((amount) => {
    const before = Math.round(sum);
    sum += amount;
    return Math.round(sum) - before;
  });
};

/**
 * The business day until now. Before the stores open it is the previous one, except for the first
 * hours after midnight.
 */
export const soldToday = (stores: string[], now: Date) => {
  const time = storeTime(now);
  const hour = (time % DAY) / HOUR;
  const from = Math.floor(time / DAY) * DAY - (hour > 3.5 && hour < 10 ? DAY : 0);
  return soldIn({ stores, from, until: Math.min(time, from + DAY) });
};

/** Splits figures into parts, such as sources. The shares vary a little from day to day. */
export const divide = (
  period: Period,
  parts: readonly string[],
  { now, before } = compare(period),
): Compared[] => {
  const sharesOf = ({ stores, from }: Period) => {
    const weights = parts.map(
      (part) =>
        (0.4 + chance(`${part} ${stores[0]}`)) *
        (0.9 + 0.2 * chance(`${part} ${Math.floor(from / DAY)}`)),
    );
    const sum = weights.reduce((a, b) => a + b, 0);
    return weights.map((weight) => weight / sum);
  };
  const earlier = sharesOf(weekBefore(period));
  return sharesOf(period).map((share, index) => ({
    now: times(now, share),
    before: times(before, earlier[index]),
  }));
};

// As the app shows them

const units: [number, string][] = [
  [1e7, 'Cr'],
  [1e5, 'L'],
  [1e3, 'K'],
];

/** "845" or "1.2K". */
export const inShort = (figure: number) => {
  const [size, unit] = units.find(([least]) => figure >= least) ?? [1, ''];
  return unit ? `${(figure / size).toFixed(1)}${unit}` : String(Math.round(figure));
};

export const inRupees = (amount: number) => `₹${inShort(amount)}`;

export const inPercent = (share: number) => `${(share * 100).toFixed(1)}%`;

export const GREEN = '#06C96B';
export const RED = '#FF6D88';

export const change = (now: number, before: number, isGood = now >= before) => {
  const share = before ? now / before - 1 : 0;
  return { text: `${share > 0 ? '+' : ''}${inPercent(share)}`, color: isGood ? GREEN : RED };
};

/** For figures like cancellations an increase is bad. */
export const changesOf = ({ now, before }: Compared, isBad = false) => {
  const changed = (field: keyof Sold) =>
    change(now[field], before[field], isBad === now[field] < before[field]);
  const sales = changed('sales');
  const orders = changed('orders');
  return {
    salesToday: inRupees(now.sales),
    salesVariation: sales.text,
    salesVarianceColor: sales.color,
    ordersToday: inShort(now.orders),
    ordersVariation: orders.text,
    ordersVarianceColor: orders.color,
  };
};

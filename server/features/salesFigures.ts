import {
  DAY,
  dayOf,
  type Figure,
  HOUR,
  type Order,
  only,
  type Period,
  type Sold,
  sales,
  sold,
  storeTime,
} from './orders';

/** A figure and the same of an earlier time. */
export type Compared = { now: Sold; before: Sold } & Pick<Figure, 'isLessBetter'>;

export const weekBefore = (period: Period): Period => ({
  ...period,
  from: period.from - 7 * DAY,
  until: period.until - 7 * DAY,
});

export const compare = (
  period: Period,
  figure = sales,
  earlier = weekBefore(period),
): Compared => ({
  now: sold(period, figure),
  before: sold(earlier, figure),
  isLessBetter: figure.isLessBetter,
});

export const averageOf = ({ sales, orders }: Sold) => (orders ? sales / orders : 0);

/** A sum or an average. */
export type Value = (period: Period) => number;

export const salesOf =
  (figure?: Figure): Value =>
  (period) =>
    sold(period, figure).sales;

export const ordersOf =
  (figure?: Figure): Value =>
  (period) =>
    sold(period, figure).orders;

/** The average of its orders; the bill, if nothing else is said. */
export const perOrder =
  (figure?: Figure): Value =>
  (period) =>
    averageOf(sold(period, figure));

/** The share of a figure's orders, from 0 to 1. */
export const shareOf =
  (fits: (order: Order) => unknown, whole?: Figure): Value =>
  (period) =>
    ordersOf(only(fits, whole))(period) / (ordersOf(whole)(period) || 1);

/** Stores report every ten minutes. So cards that load one after the other agree. */
export const lastReport = (now: Date) => storeTime(now) - (storeTime(now) % (HOUR / 6));

/**
 * The business day until now. Before the stores open it is the previous one, except for the first
 * hours after midnight.
 */
export const businessDay = (stores: readonly string[], now: Date): Period => {
  const time = storeTime(now);
  const hour = (time % DAY) / HOUR;
  const from = dayOf(time) - (hour > 3.5 && hour < 10 ? DAY : 0);
  return { stores, from, until: Math.min(lastReport(now), from + DAY) };
};

/**
 * The month and the financial year until yesterday, and what they are compared with: the same days
 * of the last month and of the last year. The financial year begins in April.
 */
export const monthAndYear = (stores: readonly string[], now: Date) => {
  const yesterday = new Date(dayOf(storeTime(now)) - DAY);
  const [year, month, date] = [
    yesterday.getUTCFullYear(),
    yesterday.getUTCMonth(),
    yesterday.getUTCDate(),
  ];
  const span = (from: number, inYear: number, inMonth: number): Period => ({
    stores,
    from,
    until: Math.min(Date.UTC(inYear, inMonth, date + 1), Date.UTC(inYear, inMonth + 1, 1)),
  });
  const april = (inYear: number) => Date.UTC(inYear - (month < 3 ? 1 : 0), 3, 1);
  return {
    MTD: span(Date.UTC(year, month, 1), year, month),
    LMTD: span(Date.UTC(year, month - 1, 1), year, month - 1),
    LYSM: span(Date.UTC(year - 1, month, 1), year - 1, month),
    YTD: span(april(year), year, month),
    LYTD: span(april(year - 1), year - 1, month),
  };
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

export const inPercent = (part: number, whole: number) =>
  `${(whole ? (100 * part) / whole : 0).toFixed(1)}%`;

export const GREEN = '#06C96B';
export const RED = '#FF6D88';

/** Of some figures, such as cancellations, less is better. */
export const change = (now: number, before: number, isLessBetter = false) => {
  if (!before) return { points: 0, text: 'N/A', color: '#6D6D6D' };
  const points = Math.round(1000 * (now / before - 1)) / 10;
  return {
    points,
    text: `${points > 0 ? '+' : ''}${points.toFixed(1)}%`,
    color: (isLessBetter ? points <= 0 : points >= 0) ? GREEN : RED,
  };
};

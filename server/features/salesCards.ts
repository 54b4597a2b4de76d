import type {
  BpoRow,
  Headline,
  KpiItem,
  KpiTile,
  TrendGroup,
} from '../../app/components/dashboards/records';
import {
  bad,
  chance,
  DAY,
  dayOf,
  eachOrder,
  type Figure,
  HOUR,
  type Order,
  only,
  type Period,
  type Sold,
  sales,
  sold,
  where,
} from './orders';
import {
  averageOf,
  type Compared,
  change,
  compare,
  inPercent,
  inRupees,
  inShort,
  weekBefore,
} from './salesFigures';

export const deliveries = where('channel', 'Delivery');
export const others = only(({ channel }) => channel !== 'Delivery');
export const cancelled = bad(only((order) => order.cancelled));

export const onTime = ({ minutes }: Order) => minutes < 30;
export const late = (figure: Figure) => bad(only((order) => !onTime(order), figure));

export const deliveryTime = where('channel', 'Delivery', {
  amountOf: ({ minutes }) => minutes,
  isLessBetter: true,
});

export const ridersOn = (stores: readonly string[], day: number) =>
  stores.reduce((sum, id) => sum + 2 + Math.round(9 * chance(`riders ${id} ${day}`)), 0);

const changesOf = ({ now, before, isLessBetter }: Compared) => {
  const ofSales = change(now.sales, before.sales, isLessBetter);
  const ofOrders = change(now.orders, before.orders, isLessBetter);
  return {
    salesToday: inRupees(now.sales),
    salesVariation: ofSales.text,
    salesVarianceColor: ofSales.color,
    ordersToday: inShort(now.orders),
    ordersVariation: ofOrders.text,
    ordersVarianceColor: ofOrders.color,
  };
};

/** The ring shows the share of the whole or, without one, the progress to the target. */
export const headline = (
  key: string,
  figures: Compared,
  whole = 1.08 * figures.before.sales,
): Headline => ({
  key,
  ...changesOf(figures),
  targetSales: inRupees(whole),
  targetPercentage: inPercent(figures.now.sales, whole),
});

// Hour by hour

/** All hours in which stores sell. */
export const SLOTS: [label: string, from: number, until: number][] = [
  ['Night', 0, 4],
  ['Breakfast', 7, 11],
  ['Lunch', 11, 15],
  ['Snacks', 15, 19],
  ['Dinner', 19, 24],
];

const slotsIn = ({ from, until }: Period) =>
  SLOTS.filter(([, start, end]) => {
    const day = dayOf(from);
    return until - from >= DAY || (day + start * HOUR < until && day + end * HOUR > from);
  });

const hourText = (hour: number) => `${hour % 12 || 12}${hour % 24 < 12 ? 'AM' : 'PM'}`;

/** The slots that the period touches, with their hours. */
export const hoursIn = (period: Period) =>
  slotsIn(period).map(([, from, until]) => ({
    timeRange: `${hourText(from)}-${hourText(until)}`,
    hours: Array.from({ length: until - from }, (_, index) => ({
      hour: from + index,
      time: hourText(from + index),
    })),
  }));

/** The sums for each hour of the day. */
export const byHour = (period: Period, { amountOf }: Figure) => {
  const sums = Array.from({ length: 24 }, (): Sold => ({ sales: 0, orders: 0 }));
  eachOrder(period, (order, days) => {
    const amount = amountOf(order);
    const sum = sums[Math.floor(order.at / HOUR)];
    sum.sales += days * amount;
    if (amount) sum.orders += days;
  });
  return sums;
};

export const trend = (title: string, period: Period, figure = sales): TrendGroup => {
  const now = byHour(period, figure);
  const before = byHour(weekBefore(period), figure);
  return {
    title,
    hoursTrendData: hoursIn(period).map(({ timeRange, hours }) => {
      const series = (header: string, field: keyof Sold) => {
        const write = field === 'sales' ? inRupees : inShort;
        const bars = hours.map(({ hour, time }) => ({
          time,
          current: now[hour][field],
          last: before[hour][field],
        }));
        const sum = (when: 'current' | 'last') => bars.reduce((all, bar) => all + bar[when], 0);
        const variance = change(sum('current'), sum('last'), figure.isLessBetter);
        const largest = Math.max(1, ...bars.flatMap(({ current, last }) => [current, last]));
        return {
          header,
          totalValue: write(sum('current')),
          totalVariance: variance.text,
          totalVarianceColor: variance.color,
          chartData: bars.map(({ time, current, last }) => ({
            time,
            currentScore: (current / largest).toFixed(2),
            currentValue: write(current),
            currentScoreColor: '#006491',
            lwScore: last / largest,
            lwValue: write(last),
            lwScoreColor: '#FF6D1B',
          })),
        };
      };
      return {
        timeRange,
        unitsValue: '(by the hour)',
        salesData: [series('Sales', 'sales'), series('Orders', 'orders')],
      };
    }),
  };
};

// Parts of the whole

export const items = (
  field: 'channel' | 'source',
  names: readonly string[],
  period: Period,
  figure = sales,
  earlier?: Period,
): KpiItem[] => {
  const whole = sold(period, figure).sales;
  return names.map((label) => {
    const part = where(field, label, figure);
    const figures = compare(period, part, earlier);
    return {
      label,
      ...changesOf(figures),
      contributionPercentage: inPercent(figures.now.sales, whole),
      relatedData: trend(label, period, part),
    };
  });
};

export const tile = (
  label: string,
  now: number,
  before: number,
  isLessBetter?: boolean,
  write = inShort,
): KpiTile => {
  const { text, color } = change(now, before, isLessBetter);
  return { label, salesToday: write(now), salesVariation: text, salesVarianceColor: color };
};

/** Tiles with the number of orders of each part. */
export const tiles = (parts: Record<string, Figure>, period: Period) =>
  Object.entries(parts).map(([label, figure]) => {
    const { now, before, isLessBetter } = compare(period, figure);
    return tile(label, now.orders, before.orders, isLessBetter);
  });

/** The average bill, and that of each part. */
export const bpoTile = (period: Period): KpiTile => {
  const { now, before } = compare(period);
  const row = (title: string, figure = sales): BpoRow => ({
    title,
    score: Math.round(averageOf(sold(period, figure))),
  });
  const online = ['App', 'Zomato', 'Swiggy'].map((name) =>
    row(name, where('source', name, deliveries)),
  );
  const atTheStore = ['Takeaway', 'Dine-In'].map((name) => row(name, where('channel', name)));
  return {
    ...tile('BPO', averageOf(now), averageOf(before), false, inRupees),
    relatedData: [
      row('Overall'),
      { ...row('Delivery', deliveries), sectionData: online },
      { ...row('Non-Delivery', others), sectionData: atTheStore },
    ],
  };
};

import type {
  BpoRow,
  Headline,
  KpiItem,
  KpiTile,
  TrendGroup,
  TrendSeries,
} from '../../app/components/dashboards/records';
import {
  type Compared,
  change,
  changesOf,
  compare,
  DAY,
  divide,
  HOUR,
  inPercent,
  inRupees,
  inShort,
  type Period,
  type Sold,
} from './salesFigures';

export const headline = (key: string, figures: Compared, isBad = false): Headline => {
  const target = figures.before.sales * 1.08;
  return {
    key,
    ...changesOf(figures, isBad),
    targetSales: inRupees(target),
    targetPercentage: inPercent(target ? figures.now.sales / target : 0),
  };
};

// Hour by hour

/** The first and last hour of a tab. */
export type Hours = [from: number, until: number];

export const hourText = (hour: number) => `${hour % 12 || 12}${hour % 24 < 12 ? 'AM' : 'PM'}`;
export const rangeText = ([from, until]: Hours) => `${hourText(from)}-${hourText(until)}`;

export const eachHour = ([from, until]: Hours) =>
  Array.from({ length: until - from }, (_, index) => from + index);

const hourOf = ({ stores, from, until }: Period, hour: number): Period => {
  const start = Math.floor(from / DAY) * DAY + hour * HOUR;
  return { stores, from: Math.max(start, from), until: Math.min(start + HOUR, until) };
};

const series = (header: string, field: keyof Sold, hours: Hours, period: Period, share: number) => {
  const write = field === 'sales' ? inRupees : inShort;
  const bars = eachHour(hours).map((hour) => ({
    time: hourText(hour),
    ...compare(hourOf(period, hour)),
  }));
  const largest = Math.max(1, ...bars.flatMap(({ now, before }) => [now[field], before[field]]));
  const sum = (when: 'now' | 'before') => bars.reduce((all, bar) => all + bar[when][field], 0);
  const variance = change(sum('now'), sum('before'));
  const result: TrendSeries = {
    header,
    totalValue: write(sum('now') * share),
    totalVariance: variance.text,
    totalVarianceColor: variance.color,
    chartData: bars.map(({ time, now, before }) => ({
      time,
      currentScore: (now[field] / largest).toFixed(2),
      currentValue: write(now[field] * share),
      currentScoreColor: '#006491',
      lwScore: before[field] / largest,
      lwValue: write(before[field] * share),
      lwScoreColor: '#FF6D1B',
    })),
  };
  return result;
};

export const trend = (title: string, tabs: Hours[], period: Period, share = 1): TrendGroup => ({
  title,
  // A time slot leaves out the tabs before it.
  hoursTrendData: tabs
    .filter(([, until]) => until * HOUR > period.from % DAY)
    .map((hours) => ({
      timeRange: rangeText(hours),
      unitsValue: '(by the hour)',
      salesData: [
        series('Sales', 'sales', hours, period, share),
        series('Orders', 'orders', hours, period, share),
      ],
    })),
});

export const FIVE_TABS: Hours[] = [
  [7, 11],
  [11, 14],
  [14, 17],
  [17, 20],
  [20, 24],
];
export const THREE_TABS: Hours[] = [
  [11, 15],
  [15, 19],
  [19, 23],
];

// Parts of the whole

export const SOURCES = ['App', 'Website', 'Aggregators', 'Call Centre'];
export const CHANNELS = ['Delivery', 'Takeaway', 'Dine-In'];

/** The last one has neither a share nor hourly figures. */
export const items = (
  parts: string[],
  period: Period,
  all = compare(period),
  isBad = false,
): KpiItem[] => {
  const sold = compare(period).now.sales;
  return divide(period, parts, all).map((figures, index) => {
    const part = figures.now.sales;
    const isLast = index === parts.length - 1;
    return {
      label: parts[index],
      ...changesOf(figures, isBad),
      contributionPercentage: isLast ? 'N/A' : inPercent(part ? part / all.now.sales : 0),
      ...(!isLast && {
        relatedData: trend(parts[index], THREE_TABS, period, sold ? part / sold : 0),
      }),
    };
  });
};

export const tile = (label: string, now: number, before: number, write = inShort): KpiTile => {
  const { text, color } = change(now, before);
  return { label, salesToday: write(now), salesVariation: text, salesVarianceColor: color };
};

const billOf = ({ sales, orders }: Sold) => (orders ? sales / orders : 0);

/** Tiles with the number of orders of each part. */
export const tiles = (parts: string[], period: Period, all = compare(period)) =>
  divide(period, parts, all).map(({ now, before }, index) =>
    tile(parts[index], now.orders, before.orders),
  );

const bpoRows = (period: Period): BpoRow[] => {
  const bill = billOf(compare(period).now);
  const row = (title: string, factor: number): BpoRow => ({
    title,
    score: Math.round(bill * factor),
  });
  return [
    row('Overall', 1),
    {
      ...row('Delivery', 1.12),
      sectionData: [
        row('App', 1.2),
        { ...row('Aggregators', 1.05), sectionData: [row('New Customers', 0.98)] },
      ],
    },
    { ...row('Non-Delivery', 0.84), sectionData: [row('Takeaway', 0.81), row('Dine-In', 0)] },
  ];
};

export const bpoTile = (period: Period): KpiTile => {
  const { now, before } = compare(period);
  return {
    ...tile('BPO', billOf(now), billOf(before), inRupees),
    relatedData: bpoRows(period),
  };
};

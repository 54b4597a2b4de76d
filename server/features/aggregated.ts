import type { KpiItem } from '../../app/components/dashboards/records';
import type { ChartItem } from '../../app/core/utils/charts';
import type * as Aggregated from '../../app/features/aggregated/records';
import type * as Year from '../../app/state/year/records';
import { refuseWith } from '../core/answer';
import { type Call, type Route, route } from '../core/router';
import { asSelf, storeFor } from './access';
import { THREE_TABS, trend } from './salesCards';
import {
  chance,
  DAY,
  GREEN,
  inPercent,
  inRupees,
  inShort,
  inWholes,
  RED,
  soldOn,
  soldSince,
  storeTime,
} from './salesFigures';

/** The subject of an answer: a store, or all stores of an employee. */
interface Asked {
  stores: string[];
  /** As the app's texts name it. */
  place: string;
  now: Date;
  /** The sum over all stores. */
  amount: (what: string, most: number) => number;
  /** With a sign, two decimals and a colour. */
  variance: (what: string) => { text: string; color: string };
}

const BLUE = '#006491';
const PALE = '#8FC1D6';

/** Some figures are missing for this store. */
const SPARSE = 'KRV66300';

const asked = (stores: string[], place: string, now: Date): Asked => ({
  stores,
  place,
  now,
  amount: (what, most) =>
    stores.reduce((sum, id) => sum + most * (0.3 + 0.7 * chance(`${what} ${id}`)), 0),
  variance: (what) => {
    const points = 30 * chance(`${what} ${place}`) - 12;
    return {
      text: `${points > 0 ? '+' : ''}${points.toFixed(2)}%`,
      color: points > 0 ? GREEN : RED,
    };
  },
});

const ofStore = ({ employee, body, now }: Call) => {
  const { storeId } = body;
  if (!storeId || !employee.storeId.includes(storeId)) {
    return refuseWith(403, 1044, `No figures for store ${storeId || 'without a number'}`);
  }
  return asked([storeFor(employee, storeId).storeId], storeId, now);
};

const ofEmployee = ({ employee: { storeId, employeeName }, now }: Call) =>
  asked(
    storeId,
    storeId.length > 1 ? `${employeeName}, ${storeId.length} stores` : employeeName,
    now,
  );

/** For figures that are averages over the stores, not sums. */
const onAverage = (about: Asked): Asked => ({
  ...about,
  amount: (what, most) => about.amount(what, most) / about.stores.length,
});

/** The routes for a store and for an employee. */
const answers = (
  store: string,
  employee: string,
  answer: (about: Asked, call: Call) => unknown,
) => [
  route('adapter', 'POST', `/v1/aggregated/${store}`, (call) => answer(ofStore(call), call)),
  route(
    'adapter',
    'POST',
    `/v1/aggregated/${employee}`,
    asSelf((call) => answer(ofEmployee(call), call), 'empId'),
  ),
];

// Months and years

const dayBefore = (now: Date, options: Intl.DateTimeFormatOptions) =>
  new Date(storeTime(now) - DAY).toLocaleDateString('en-GB', { timeZone: 'UTC', ...options });

const refreshInfo = ({ place, now }: Asked) =>
  `Data till ${dayBefore(now, { day: 'numeric', month: 'short' })} for ${place}`;

const soldUntilNow = (period: 'MTD' | 'YTD', { stores, now }: Asked) =>
  soldSince(period, stores, now);
const billOf = (about: Asked) => {
  const { sales, orders } = soldUntilNow('MTD', about);
  return sales / orders;
};

const month = (about: Asked, what: string, amount: number): Year.PeriodFigures => {
  const last = about.variance(`${what} LMTD`);
  const year = about.variance(`${what} LYSM`);
  return {
    label: `MTD ${about.stores.includes(about.place) ? about.place : ''}`.trim(),
    salesMTD: inRupees(amount),
    varianceLMTD: last.text,
    varianceLMTDColor: last.color,
    ...(about.place !== SPARSE && { varianceLYSM: year.text, varianceLYSMColor: year.color }),
  };
};

const year = (about: Asked, what: string, amount: number): Year.PeriodFigures => {
  const { text, color } = about.variance(`${what} LYTD`);
  return {
    label: `YTD ${about.stores.includes(about.place) ? about.place : ''}`.trim(),
    salesYTD: inRupees(amount),
    ...(about.place !== SPARSE && { varianceLYTD: text, varianceLYTDColor: color }),
  };
};

const summary = (
  label: string,
  about: Asked,
  inMonth: number,
  inYear: number,
): Aggregated.Summary => ({
  label,
  refreshInfo: refreshInfo(about),
  mtdDetails: month(about, label, inMonth),
  ytdDetails: year(about, label, inYear),
});

// Parts

/** The hours of yesterday. */
const hoursOf = (part: string, share: number, { stores, now }: Asked) => {
  const until = Math.floor(storeTime(now) / DAY) * DAY;
  return trend(part, THREE_TABS, { stores, from: until - DAY, until }, share);
};

const SHARES = [0.236, 0.412, 0.301, 0.051];

/**
 * The first entry has two decimals, the second has hourly figures, and the last has neither a share
 * nor a change.
 */
const items = (parts: string[], about: Asked, period: string, all: number): KpiItem[] =>
  parts.map((label, index) => {
    const { text, color } = about.variance(`${label} ${period}`);
    const isKnown = index < parts.length - 1;
    return {
      label,
      contributionPercentage: isKnown ? inPercent(SHARES[index]) : 'N/A',
      salesToday: inRupees(all * SHARES[index]),
      salesVariation: index === 0 ? '+12.34%' : isKnown ? text : 'N/A',
      salesVarianceColor: index === 0 ? GREEN : isKnown ? color : '#6D6D6D',
      ...(index === 1 && { relatedData: hoursOf(label, SHARES[index], about) }),
    };
  });

const SOURCES = ['App', 'Zomato', 'Swiggy', 'Call Centre'];
const CHANNELS = ['Delivery', 'Zomato', 'Takeaway', 'Dine-In'];

const parts = (title: string, names: string[], about: Asked): Aggregated.Parts => ({
  title,
  cardsData: (['MTD', 'YTD'] as const).map((period) => ({
    relatedData: items(names, about, period, soldUntilNow(period, about).sales),
  })),
});

const bpoChannels = (about: Asked): Aggregated.BpoChannels => ({
  label: 'BPO by channel',
  stores: about.stores.length,
  mtdVsLmtdLabel: 'MTD vs LMTD',
  bpoChannelDetails: ['Overall', 'Delivery', 'Non-delivery', 'Zomato'].map((label, index) => {
    const last = about.variance(index ? `BPO ${label}` : 'BPO LMTD');
    const before = about.variance(`BPO ${label} LYSM`);
    return {
      label,
      mtdValue: index === 2 ? 'N/A' : `₹${(billOf(about) * [1, 1.08, 0, 0.97][index]).toFixed(2)}`,
      lmtdVariance: last.text,
      lmtdVarianceColor: last.color,
      lysmVariance: before.text,
      lysmVarianceColor: before.color,
      ...(label === 'Zomato' && { relatedData: hoursOf(label, SHARES[1], about) }),
    };
  }),
});

// Weeks

const WEEKS = ['Wk 1', 'Wk 2', 'Wk 3', 'Wk 4', 'Wk 5'];

/** The fourth week has no data. */
const weeksOf = (amountIn: (week: string) => number, write: (amount: number) => string) =>
  WEEKS.map((ylabel, index) => {
    const value = Number(amountIn(ylabel).toPrecision(3));
    const isKnown = index !== 3;
    return {
      ylabel,
      value: isKnown ? value : null,
      xlabel: isKnown ? write(value) : 'N/A',
      topColor: BLUE,
      bottomColor: PALE,
    } as ChartItem;
  });

const weeks = (what: string, about: Asked, most: number, write = inShort) =>
  weeksOf((week) => about.amount(`${what} ${week}`, most), write);

const weekly = (title: 'Sales' | 'BPO', about: Asked, usual: number): Aggregated.Trend => ({
  title,
  label: `Weekly trends, ${about.place}`,
  subLabel: '(₹ in K)',
  totalStore: about.stores.length,
  requestedData: weeksOf(
    (week) => (usual / 1000) * (0.9 + 0.2 * chance(`${title} ${week} ${about.place}`)),
    (value) => `${value}K`,
  ),
});

const DELIVERY = ['Delivery Time', 'Rider Wait', 'Late Orders', 'Load Time'];

/** Each week has a bar for all hours and one for the rush hours. The last one is missing. */
const deliveryTrends = (about: Asked): Aggregated.DeliveryTrends => ({
  details: {
    relatedData: DELIVERY.map((label, index) => ({
      label,
      labels: `Last weeks, ${about.place}`,
      valueSuffix: label === 'Late Orders' ? '%' : 'm',
      dataSet:
        about.place === SPARSE && index === 1
          ? []
          : WEEKS.slice(0, 4).flatMap((week, place) =>
              ['all', 'rush'].map((when) => {
                const value = Math.round(
                  8 + 24 * chance(`${label} ${week} ${when} ${about.place}`),
                );
                const isKnown = place < 3 || when === 'all';
                return {
                  value: isKnown ? value : 0,
                  label: when === 'all' ? week : '',
                  xlabel: isKnown ? String(value) : 'N/A',
                  frontColor: PALE,
                  gradientColor: when === 'all' ? BLUE : PALE,
                };
              }),
            ),
    })),
  },
});

// Discounts, concerns and cancellations

/** By kind, with its share of all discounts. */
const DISCOUNTS = { Overall: 1, SG: 0.7, TSG: 0.3 };

const discounts = (what: keyof typeof DISCOUNTS, about: Asked): Aggregated.Discounts => {
  const part = DISCOUNTS[what];
  const sales = about.variance(`${what} sales`);
  const orders = about.variance(`${what} orders`);
  return {
    salesToday: inRupees(part * about.amount('discounts', 6e4)),
    targetPercentage: `${(part * (4 + 6 * chance(`discounts ${about.place}`))).toFixed(1)}%`,
    salesVariance: sales.text,
    salesVarianceColor: sales.color,
    ordersToday: what === 'TSG' ? 0 : inShort(about.amount('discount orders', 400)),
    ordersVariance: orders.text,
    ordersVarianceColor: orders.color,
  };
};

const headings: Aggregated.Reasons = {
  reasonLabel: 'Reason',
  mtdLabel: 'MTD',
  lmtdLabel: 'LMTD',
  lysmLabel: 'LYSM',
};

/** The orders are split between the labels after the first, which is that of the sum. */
const reasons = (labels: string[], about: Asked, orders: number): Aggregated.Reason[] => {
  const weights = labels.map(
    (label, index) => index && labels.length - index - 0.5 * chance(`${label} ${about.place}`),
  );
  const sum = weights.reduce((a, b) => a + b, 0);
  const parts = inWholes(weights.map((weight) => (weight / sum) * orders));
  return labels.map((label, index) => {
    const last = about.variance(`${label} LMTD`);
    const before = about.variance(`${label} LYSM`);
    return {
      label,
      mtdValue: inShort(index ? parts[index] : orders),
      lmtdVariance: last.text,
      lmtdVarianceColor: last.color,
      lysmVariance: before.text,
      lysmVarianceColor: before.color,
    };
  });
};

const concernsOf = (about: Asked) => soldUntilNow('MTD', about).orders * 0.02;

const concerns = (about: Asked): Aggregated.Concerns => {
  const third = about.variance('CPTK');
  return {
    details: {
      productConcerns: {
        subLabel: `# of concerns, ${about.place}`,
        mtdValue: inShort(concernsOf(about)),
        mtdLabel: 'MTD',
        lmtdVarinace: '-3.84%',
        lmtdVarinaceColor: GREEN,
        lmtdLabel: 'LMTD',
        cptkVariance: inShort(about.amount('CPTK', 12)),
        cptkVarianceColor: third.color,
        cptkLabel: 'CPTK',
      },
      weeklyData: {
        title: 'Weekly trends',
        subLabel: 'Concerns per 1000 orders',
        valueSuffix: '',
        dataSet: weeks('concerns', about, 14),
      },
    },
  };
};

const FOOD = ['Overall', 'Foreign Object', 'Undercooked', 'Stale Food'];
const AFTER_ORDER = ['Overall', 'Late Delivery', 'Missing Item', 'Rider Behaviour', 'Cold Food'];
const CANCELLED = [
  'Late Delivery',
  'Customer Not Reachable',
  'Item Not Available',
  'Wrong Address',
  'Duplicate Order',
  'Payment Failed',
  'Store Closed',
  'No Rider',
  'Price Too High',
];

const cancelledOf = (about: Asked) => about.amount('cancelled', 300);

/** By who cancelled, with the share of all orders. */
const CANCELLED_BY = { 'By Customer': 12.6, 'By Store': 8.2, 'By Aggregator': 3.4 };

const cancellations = (about: Asked): Aggregated.Cancellations => {
  const { text, color } = about.variance('cancelled');
  return {
    details: {
      bookedSales: {
        label: 'Current Month',
        salesToday: inShort(cancelledOf(about)),
        salesVariation: text,
        salesVarianceColor: color,
        targetPercentage: '64%',
      },
      kpiCards: Object.entries(CANCELLED_BY).map(([label, share], index) => {
        const { text, color } = about.variance(label);
        return {
          label,
          percentageOfTotalOrders: `${share}%`,
          ordersToday: inShort((cancelledOf(about) * share) / 24.2),
          ordersVariance: index === 0 ? '-7.36%' : text,
          ordersVarianceColor: index === 0 ? GREEN : color,
        };
      }),
    },
  };
};

/** The totals row is added to the requested number of reasons. */
const cancelReasons = (about: Asked, { body }: Call): Aggregated.ReasonList => ({
  details: {
    ...headings,
    label: 'Top Reasons',
    subLabel: about.place,
    reasonDetails: reasons(['Overall', ...CANCELLED], about, cancelledOf(about))
      .map((row, index) =>
        index === 2 ? { ...row, cptkVariance: '+1.25%', cptkVarianceColor: RED } : row,
      )
      .slice(0, 1 + (Number(body.pageSize) || CANCELLED.length)),
  },
});

// The home's cards

const scoreCard = (about: Asked): Year.ScoreCard => ({
  label: 'Score Card',
  subLabel: 'vs LMTD',
  kpisDetails: Object.entries({
    BPO: inRupees(billOf(about)),
    'SG & TSG': String(discounts('Overall', about).salesToday),
    Sales: inRupees(soldUntilNow('MTD', about).sales),
    Concerns: inShort(concernsOf(about)),
  }).map(([name, value], index) => {
    const { text, color } = about.variance(`${name} LMTD`);
    return {
      name,
      value,
      variance: index === 3 ? 'N/A' : text,
      varianceColor: color,
    };
  }),
});

const totalSales = (about: Asked): Year.TotalSales => ({
  label: 'Sales',
  dataShownForLabel: `Showing data as of ${dayBefore(about.now, {
    day: 'numeric',
    month: 'short',
    year: 'numeric',
  })}`,
  details: ['Overall', 'Delivery', 'Non-delivery'].map((label, index) => {
    const what = index ? label : 'Sales';
    const share = [1, 0.62, 0.38][index];
    return {
      ...month(about, what, share * soldUntilNow('MTD', about).sales),
      ...year(about, what, share * soldUntilNow('YTD', about).sales),
      label,
    };
  }),
});

const keyFigures = (call: Call): Year.KeyFigures | undefined => {
  const { employee, body, now } = call;
  const { storeId } = body;
  if (storeId === null) return undefined;
  if (!Array.isArray(storeId)) return refuseWith(400, 400, 'A list of stores is needed');
  const stores = storeId.map((id) => storeFor(employee, id).storeId);
  const isAll = stores.length > 1 && stores.length === employee.storeId.length;
  const about = isAll ? ofEmployee(call) : asked(stores, stores.join(), now);
  return {
    label: 'Key Figures',
    details: [
      {
        label: 'Overall',
        details: ['BPO', 'AWO'].map((label) => {
          const { text, color } = about.variance(`${label} LMTD`);
          return {
            label,
            value: label === 'BPO' ? inRupees(billOf(about)) : text,
            variance: text,
            varianceColor: color,
            varianceVsLabel: 'vs LMTD',
          };
        }),
      },
    ],
  };
};

const l1 = (path: string, answer: (about: Asked, call: Call) => unknown) =>
  answers(`l1/${path}/store`, `l1/${path}/employee`, answer);

const sales = (level: string, path: string, answer: (about: Asked) => unknown) =>
  answers(`${level}/sales${path}`, `${level}/emp/sales${path}`, answer);

export const aggregatedRoutes: Route[] = [
  ...sales('l1', '', (about) =>
    summary('Sales', about, soldUntilNow('MTD', about).sales, soldUntilNow('YTD', about).sales),
  ),
  ...sales('l1', '/bpo', (about) => summary('BPO', about, billOf(about), 0.97 * billOf(about))),
  ...sales('l1', '/source', (about) => ({ bySource: parts('By Source', SOURCES, about) })),
  ...sales('l1', '/channel', (about) => ({ byChannels: parts('By Channel', CHANNELS, about) })),
  ...sales('l1', '/awo', (about) => ({
    title: 'AWO',
    requestedData: ['AWO', 'AWO at the rush'].map((label) => ({
      label,
      valueSuffix: '%',
      dataSet: weeks(label, onAverage(about), 40, (value) => `${value}%`),
    })),
  })),
  ...sales('l2', '/bpo/channel', bpoChannels),
  ...sales('l2', '/weekly/trend', (about) => weekly('Sales', about, soldOn(7, about.stores).sales)),
  ...sales('l2', '/bpo/weekly/trend', (about) => weekly('BPO', about, billOf(about))),

  ...l1('delivery/weekly', deliveryTrends),
  ...l1('sgTsg', (about) => ({
    details: {
      bookedSales: discounts('Overall', about),
      kpiCards: [discounts('SG', about), discounts('TSG', about)],
    },
  })),
  ...l1('sgTsg/weekly', (about) => ({
    weeklyData: {
      title: 'Discounts',
      requestedData: [
        { label: 'Overall', valueSuffix: 'K', dataSet: weeks('discounts', about, 14) },
      ],
    },
  })),

  ...l1('concerns', concerns),
  ...l1('concerns/food', (about) => ({
    details: {
      ...headings,
      label: 'Critical',
      reasonDetails: reasons(FOOD, about, 0.4 * concernsOf(about)),
    },
  })),
  ...l1('concerns/postOrder', (about) => ({
    details: {
      ...headings,
      label: 'By Category',
      subLabel: '# of concerns',
      reasonDetails:
        about.place === SPARSE ? [] : reasons(AFTER_ORDER, about, 0.6 * concernsOf(about)),
    },
  })),

  ...l1('cancellations', cancellations),
  ...l1('cancellations/bySource', (about) => ({
    bySource: {
      title: 'By Source',
      mtdVsLmtdLabel: 'MTD vs LMTD',
      cardsData: items(SOURCES, about, 'cancelled', 0.03 * soldUntilNow('MTD', about).sales),
    },
  })),
  ...l1('cancellations/weekly', (about) => ({ requestedData: weeks('cancelled', about, 90) })),
  ...l1('cancellations/byReason', cancelReasons),

  ...answers('l0/scorecard/store', 'l0/scorecard/employee', scoreCard),
  ...answers('totalSales', 'emp/totalSales', totalSales),
  route('adapter', 'POST', '/v1/aggregated/keyFigures', keyFigures),
  route('adapter', 'POST', '/v1/performance/managerSummary', () => ({ summary: [] })),
];

/*
 * Answers the app's requests for sales, delivery, refund, concern and cancellation figures. Each
 * call is first turned into an `Asked`, which holds the permitted stores, their caption and the
 * periods to compare. Builders combine it with a `Value`, which turns a period into a number, or a
 * `Figure`, which picks the orders that count, and write texts, variances and colours. Most
 * builders are registered twice through `answers`, for a store and for an employee. Nothing is
 * kept here between calls.
 */
import type { ChartItem } from '../../app/core/utils/charts';
import type * as Aggregated from '../../app/features/aggregated/records';
import type * as Year from '../../app/state/year/records';
import { refuseWith } from '../core/answer';
import { type Call, type Route, route } from '../core/router';
import { asSelf, storeFor } from './access';
import {
  bad,
  CANCEL_REASONS,
  CHANNELS,
  CONCERNS,
  DAY,
  dayOf,
  type Figure,
  type Hours,
  type Order,
  only,
  SOURCES,
  sold,
  storeTime,
} from './orders';
import { cancelled, deliveries, deliveryTime, items, onTime, others } from './salesCards';
import {
  change,
  inPercent,
  inRupees,
  inShort,
  monthAndYear,
  ordersOf,
  perOrder,
  salesOf,
  shareOf,
  type Value,
  weekBefore,
} from './salesFigures';

/** The subject of an answer: a store, or all stores of an employee. */
const asked = (stores: string[], place: string, now: Date) => ({
  stores,
  /** As the app's texts name it. */
  place,
  now,
  ...monthAndYear(stores, now),
});
/**
 * Besides stores, caption and time it has the periods from `monthAndYear`: `MTD` is compared with
 * `LMTD` and `LYSM`, and `YTD` with `LYTD`.
 */
type Asked = ReturnType<typeof asked>;

const BLUE = '#006491';
const PALE = '#8FC1D6';

/** Some figures are missing for this store. */
const SPARSE = 'KRV66300';

const ofStore = ({ employee, body, now }: Call) => {
  const { storeId } = body;
  // An employee's `storeId` is a list. Checking it here gives missing, empty and foreign stores
  // the code 1044, before `storeFor` could refuse with its own 1065.
  if (!storeId || !employee.storeId.includes(storeId)) {
    return refuseWith(403, 1044, `No figures for store ${storeId || 'without a number'}`);
  }
  return asked([storeFor(employee, storeId).storeId], storeId, now);
};

/**
 * One store gives just the name, three give the name followed by ", 3 stores". As this caption is
 * never a store number, `labelOf` can tell the two kinds of subject apart.
 */
const ofEmployee = ({ employee: { storeId, employeeName }, now }: Call) =>
  asked(
    storeId,
    storeId.length > 1 ? `${employeeName}, ${storeId.length} stores` : employeeName,
    now,
  );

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

// What is counted

const concerned = bad(only(({ concern }) => concern));

/** Money back for bad food (TSG) and late deliveries (SG). */
const badFood = bad(only(({ concern }) => concern?.category === 'Food'));
/**
 * Leaves out orders that count as bad food already, so that none is refunded twice: a delivery of
 * 45 minutes with a food concern belongs to `badFood` alone.
 */
const veryLate = bad(only((order) => order.minutes >= 40 && !badFood.amountOf(order), deliveries));
const refunded = bad(only((order) => badFood.amountOf(order) || veryLate.amountOf(order)));

/**
 * The share is a fraction, so 3 concerns in 200 orders are 0.015 and give 15.
 */
const concernsPerThousand: Value = (period) => 1000 * shareOf(({ concern }) => concern)(period);

// Months and years

const dayBefore = (now: Date, options: Intl.DateTimeFormatOptions) =>
  new Date(storeTime(now) - DAY).toLocaleDateString('en-GB', { timeZone: 'UTC', ...options });

/**
 * Names yesterday by the stores' clock: on 5 March it begins with "Data till 4 Mar". `dayBefore`
 * prints in UTC because `storeTime` has already moved the time to the stores' zone.
 */
const refreshInfo = ({ place, now }: Asked) =>
  `Data till ${dayBefore(now, { day: 'numeric', month: 'short' })} for ${place}`;

/**
 * Compares the current month with both earlier periods. Pass `isLessBetter` for figures that
 * should fall, such as concerns or cancellations, as `change` picks the colour by it.
 */
const versus = ({ MTD, LMTD, LYSM }: Asked, value: Value, isLessBetter?: boolean) => {
  const now = value(MTD);
  const last = change(now, value(LMTD), isLessBetter);
  const year = change(now, value(LYSM), isLessBetter);
  return {
    lmtdVariance: last.text,
    lmtdVarianceColor: last.color,
    lysmVariance: year.text,
    lysmVarianceColor: year.color,
  };
};

/**
 * A store gives "MTD KRV66120". An employee's caption is not among the stores, so only "MTD"
 * remains, and trimming removes the blank after it.
 */
const labelOf = (period: string, { stores, place }: Asked) =>
  `${period} ${stores.includes(place) ? place : ''}`.trim();

/**
 * `salesMTD` holds whatever `value` measures, for instance the amount per order in the BPO
 * summary. For the sparse store the `LYSM` fields are absent and not null, since spreading `false`
 * adds nothing.
 */
const month = (about: Asked, value: Value): Year.PeriodFigures => {
  const { lmtdVariance, lmtdVarianceColor, lysmVariance, lysmVarianceColor } = versus(about, value);
  return {
    label: labelOf('MTD', about),
    salesMTD: inRupees(value(about.MTD)),
    varianceLMTD: lmtdVariance,
    varianceLMTDColor: lmtdVarianceColor,
    ...(about.place !== SPARSE && {
      varianceLYSM: lysmVariance,
      varianceLYSMColor: lysmVarianceColor,
    }),
  };
};

/**
 * Has a single comparison, with `LYTD`, and the sparse store goes without it. Its amount stays, so
 * the card still has a figure to show.
 */
const year = (about: Asked, value: Value): Year.PeriodFigures => {
  const now = value(about.YTD);
  const { text, color } = change(now, value(about.LYTD));
  return {
    label: labelOf('YTD', about),
    salesYTD: inRupees(now),
    ...(about.place !== SPARSE && { varianceLYTD: text, varianceLYTDColor: color }),
  };
};

const summary = (label: string, about: Asked, value: Value): Aggregated.Summary => ({
  label,
  refreshInfo: refreshInfo(about),
  mtdDetails: month(about, value),
  ytdDetails: year(about, value),
});

/**
 * The cards are told apart only by position: the month comes first, then the year. The undefined
 * argument means that no figure narrows the orders.
 */
const parts = (
  title: string,
  field: 'channel' | 'source',
  names: string[],
  { MTD, LMTD, YTD, LYTD }: Asked,
): Aggregated.Parts => ({
  title,
  cardsData: [
    { relatedData: items(field, names, MTD, undefined, LMTD) },
    { relatedData: items(field, names, YTD, undefined, LYTD) },
  ],
});

/**
 * The undefined figure of "Overall" counts all orders. Amounts keep two decimals here, unlike
 * those written by `inRupees`.
 */
const bpoChannels = (about: Asked): Aggregated.BpoChannels => ({
  label: 'BPO by channel',
  stores: about.stores.length,
  mtdVsLmtdLabel: 'MTD vs LMTD',
  bpoChannelDetails: Object.entries({
    Overall: undefined,
    Delivery: deliveries,
    'Non-delivery': others,
  }).map(([label, figure]) => ({
    label,
    mtdValue: `₹${perOrder(figure)(about.MTD).toFixed(2)}`,
    ...versus(about, perOrder(figure)),
  })),
});

// Weeks

/** The last five weeks until yesterday, with the name of their first day. */
const weeksOf = ({ stores, now }: Asked, hours?: Hours) =>
  [4, 3, 2, 1, 0].map((back) => {
    // The start of today, moved back by whole weeks, so today's unfinished figures stay out. On 15
    // March the latest week runs from 8 March up to the start of 15 March.
    const until = dayOf(storeTime(now)) - 7 * back * DAY;
    const period = { stores, from: until - 7 * DAY, until, hours };
    // Goes back one day less than the week is long, because `dayBefore` takes off another. On 15
    // March the latest week gives 9 March, which is written as "8 Mar".
    const name = dayBefore(new Date(now.getTime() - (7 * back + 6) * DAY), {
      day: 'numeric',
      month: 'short',
    });
    return { name, period };
  });

/**
 * Weeks run from the oldest to the latest. The bar's height is the plain number, and `write` only
 * shapes the text on it.
 */
const weeks = (about: Asked, value: Value, write = inShort): ChartItem[] =>
  weeksOf(about).map(({ name, period }) => ({
    ylabel: name,
    value: value(period),
    xlabel: write(value(period)),
    topColor: BLUE,
    bottomColor: PALE,
  }));

/** The app writes the axis in thousands. */
const inThousands = (about: Asked, value: Value) =>
  weeks(about, value, inRupees).map((week) => ({ ...week, value: week.value / 1000 }));

/**
 * Bars are in thousands to match the sublabel, while their texts show the full amount: sales of
 * 250000 make a bar of 250.
 */
const weekly = (title: 'Sales' | 'BPO', about: Asked, value: Value): Aggregated.Trend => ({
  title,
  label: `Weekly trends, ${about.place}`,
  subLabel: '(₹ in K)',
  totalStore: about.stores.length,
  requestedData: inThousands(about, value),
});

const RUSH: Hours = [19, 23];

/** Each week has a bar for all hours and one for the rush hours. */
const deliveryTrends = (about: Asked): Aggregated.DeliveryTrends => {
  // Both lists come from the same `now`, so equal indexes mean the same week. Each week's first
  // bar carries its name, and the rush bar has an empty label.
  const [all, rush] = [weeksOf(about), weeksOf(about, RUSH)];
  const minutes = perOrder(deliveryTime);
  const series = (label: string, valueSuffix: string, value: Value) => ({
    label,
    labels: `Last weeks, ${about.place}`,
    valueSuffix,
    dataSet: all.flatMap(({ name, period }, index) =>
      [period, rush[index].period].map((one) => ({
        value: value(one),
        label: one === period ? name : '',
        xlabel: value(one).toFixed(1),
        frontColor: PALE,
        gradientColor: one === period ? BLUE : PALE,
      })),
    ),
  });
  // Not measured but derived: deliveries of 30 minutes on average give a wait of 6 and, with 0.3
  // below, a load time of 9. The sparse store keeps the series with no bars, so the order of the
  // series stays the same.
  const wait = series('Rider Wait', 'm', (period) => 0.2 * minutes(period));
  return {
    details: {
      relatedData: [
        series('Delivery Time', 'm', minutes),
        about.place === SPARSE ? { ...wait, dataSet: [] } : wait,
        series(
          'Late Orders',
          '%',
          (period) => 100 * shareOf((order) => !onTime(order), deliveries)(period),
        ),
        series('Load Time', 'm', (period) => 0.3 * minutes(period)),
      ],
    },
  };
};

// Discounts, concerns and cancellations

const discounts = (about: Asked, figure: Figure): Aggregated.Discounts => {
  // In spite of their names, `salesToday` and `ordersToday` hold the month so far. The percentage
  // compares the refunded orders with all sales: 2000 out of 50000 are 4 percent.
  const { sales, orders } = sold(about.MTD, figure);
  const before = sold(about.LMTD, figure);
  const ofSales = change(sales, before.sales, true);
  const ofOrders = change(orders, before.orders, true);
  return {
    salesToday: inRupees(sales),
    targetPercentage: inPercent(sales, sold(about.MTD).sales),
    salesVariance: ofSales.text,
    salesVarianceColor: ofSales.color,
    ordersToday: inShort(orders),
    ordersVariance: ofOrders.text,
    ordersVarianceColor: ofOrders.color,
  };
};

/**
 * Column captions shared by the three lists of reasons; each list adds its own label.
 */
const headings: Aggregated.Reasons = {
  reasonLabel: 'Reason',
  mtdLabel: 'MTD',
  lmtdLabel: 'LMTD',
  lysmLabel: 'LYSM',
};

/** The sum, and then the reasons from the most frequent one down. */
const reasons = (about: Asked, all: Figure, names: string[], nameOf: (order: Order) => unknown) =>
  [
    { label: 'Overall', figure: all },
    ...names
      .map((label) => ({ label, figure: only((order) => nameOf(order) === label, all) }))
      .sort((a, b) => ordersOf(b.figure)(about.MTD) - ordersOf(a.figure)(about.MTD)),
  ].map(
    ({ label, figure }): Aggregated.Reason => ({
      label,
      mtdValue: ordersOf(figure)(about.MTD),
      ...versus(about, ordersOf(figure), true),
    }),
  );

/**
 * Splits concerns into food and all other categories, so the two lists together cover every
 * concern once. The same test picks the orders and the names, which keeps the rows in line with
 * their sum.
 */
const concernsIn = (about: Asked, isFood: boolean) => {
  const isOfKind = ({ category }: { category: string }) => (category === 'Food') === isFood;
  return reasons(
    about,
    only(({ concern }) => concern && isOfKind(concern), concerned),
    CONCERNS.filter(isOfKind).map(({ name }) => name),
    ({ concern }) => concern?.name,
  );
};

/**
 * `cptkVariance` carries the rate itself and only its colour comes from a comparison. The spelling
 * `lmtdVarinace` belongs to the record's type and has to stay as long as the type has it.
 */
const concerns = (about: Asked): Aggregated.Concerns => {
  const count = versus(about, ordersOf(concerned), true);
  const rate = versus(about, concernsPerThousand, true);
  return {
    details: {
      productConcerns: {
        subLabel: `# of concerns, ${about.place}`,
        mtdValue: ordersOf(concerned)(about.MTD),
        mtdLabel: 'MTD',
        lmtdVarinace: count.lmtdVariance,
        lmtdVarinaceColor: count.lmtdVarianceColor,
        lmtdLabel: 'LMTD',
        cptkVariance: concernsPerThousand(about.MTD).toFixed(1),
        cptkVarianceColor: rate.lmtdVarianceColor,
        cptkLabel: 'CPTK',
      },
      weeklyData: {
        title: 'Weekly trends',
        subLabel: 'Concerns per 1000 orders',
        valueSuffix: '',
        dataSet: weeks(about, concernsPerThousand, (value) => value.toFixed(1)),
      },
    },
  };
};

const cancellations = (about: Asked): Aggregated.Cancellations => {
  // `salesToday` below shows the number of cancelled orders, not money, while the percentage is
  // their share of the sales.
  const { sales, orders } = sold(about.MTD, cancelled);
  const all = sold(about.MTD);
  const { lmtdVariance, lmtdVarianceColor } = versus(about, ordersOf(cancelled), true);
  return {
    details: {
      bookedSales: {
        label: 'Current Month',
        salesToday: inShort(orders),
        salesVariation: lmtdVariance,
        salesVarianceColor: lmtdVarianceColor,
        targetPercentage: inPercent(sales, all.sales),
      },
      kpiCards: [...new Set(CANCEL_REASONS.map(({ by }) => by))].map((label) => {
        // One card for each distinct `by` among the reasons, in the order of their first
        // appearance. Its percentage is based on the number of all orders, not of the cancelled
        // ones.
        const count = ordersOf(only((order) => order.cancelled?.by === label));
        const ofType = versus(about, count, true);
        return {
          label,
          percentageOfTotalOrders: inPercent(count(about.MTD), all.orders),
          ordersToday: inShort(count(about.MTD)),
          ordersVariance: ofType.lmtdVariance,
          ordersVarianceColor: ofType.lmtdVarianceColor,
        };
      }),
    },
  };
};

/** The sum is added to the requested number of reasons. */
const cancelReasons = (about: Asked, { body }: Call): Aggregated.ReasonList => ({
  details: {
    ...headings,
    label: 'Top Reasons',
    subLabel: about.place,
    reasonDetails: reasons(
      about,
      cancelled,
      CANCEL_REASONS.map(({ name }) => name),
      (order) => order.cancelled?.name,
    ).slice(0, 1 + (Number(body.pageSize) || CANCEL_REASONS.length)),
  },
});

// The home's cards

const scoreCard = (about: Asked): Year.ScoreCard => {
  // Uses only the `LMTD` half of `versus`, as the sublabel says. Amounts are written in rupees
  // unless another `write` is given, which the count of concerns needs.
  const score = (name: string, value: Value, write = inRupees, isLessBetter?: boolean) => {
    const { lmtdVariance, lmtdVarianceColor } = versus(about, value, isLessBetter);
    return {
      name,
      value: write(value(about.MTD)),
      variance: lmtdVariance,
      varianceColor: lmtdVarianceColor,
    };
  };
  return {
    label: 'Score Card',
    subLabel: 'vs LMTD',
    kpisDetails: [
      score('BPO', perOrder()),
      score('SG & TSG', salesOf(refunded), inRupees, true),
      score('Sales', salesOf()),
      score('Concerns', ordersOf(concerned), String, true),
    ],
  };
};

/**
 * The row's own label has to come after both spreads, because `month` and `year` bring labels such
 * as "MTD" that would replace it.
 */
const totalSales = (about: Asked): Year.TotalSales => ({
  label: 'Sales',
  dataShownForLabel: `Showing data as of ${dayBefore(about.now, {
    day: 'numeric',
    month: 'short',
    year: 'numeric',
  })}`,
  details: Object.entries({
    Overall: undefined,
    Delivery: deliveries,
    'Non-delivery': others,
  }).map(([label, figure]) => ({
    ...month(about, salesOf(figure)),
    ...year(about, salesOf(figure)),
    label,
  })),
});

/** Average weekly orders of a store. */
const awoOf: Value = (week) => ordersOf()(week) / week.stores.length;

/**
 * Registered by itself and not through `answers`, because the body holds a list of stores.
 * `storeFor` checks each one, so a single foreign store refuses the whole request.
 */
const keyFigures = ({ employee, body, now }: Call): Year.KeyFigures | undefined => {
  const { storeId } = body;
  // Null gets an answer without figures, whereas a missing or single store gets 400.
  if (storeId === null) return undefined;
  if (!Array.isArray(storeId)) return refuseWith(400, 400, 'A list of stores is needed');
  const about = asked(
    storeId.map((id) => storeFor(employee, id).storeId),
    '',
    now,
  );
  const bpo = versus(about, perOrder());
  const [{ period: week }] = weeksOf(about).slice(-1);
  // This compares the latest whole week with the one before, unlike the monthly BPO. With 4
  // stores, 1200 orders against 1000 are 300 against 250 per store.
  const awo = change(awoOf(week), awoOf(weekBefore(week)));
  return {
    label: 'Key Figures',
    details: [
      {
        label: 'Overall',
        details: [
          {
            label: 'BPO',
            value: inRupees(perOrder()(about.MTD)),
            variance: bpo.lmtdVariance,
            varianceColor: bpo.lmtdVarianceColor,
            varianceVsLabel: 'vs LMTD',
          },
          {
            label: 'AWO',
            value: inShort(awoOf(week)),
            variance: awo.text,
            varianceColor: awo.color,
            varianceVsLabel: 'vs LW',
          },
        ],
      },
    ],
  };
};

/**
 * Here the subject ends the path: "concerns" gives `l1/concerns/store` and `l1/concerns/employee`.
 */
const l1 = (path: string, answer: (about: Asked, call: Call) => unknown) =>
  answers(`l1/${path}/store`, `l1/${path}/employee`, answer);

/**
 * Sales mark only the employee's path, with "emp" in the middle. The `path` is empty or starts
 * with a slash: "/bpo" gives `l1/sales/bpo` and `l1/emp/sales/bpo`.
 */
const sales = (level: string, path: string, answer: (about: Asked) => unknown) =>
  answers(`${level}/sales${path}`, `${level}/emp/sales${path}`, answer);

/**
 * Builders that need only the subject ignore the call they are also given; `cancelReasons` reads
 * the page size from it. The manager summary is an empty list for everybody.
 */
export const aggregatedRoutes: Route[] = [
  ...sales('l1', '', (about) => summary('Sales', about, salesOf())),
  ...sales('l1', '/bpo', (about) => summary('BPO', about, perOrder())),
  ...sales('l1', '/source', (about) => ({
    bySource: parts('By Source', 'source', SOURCES, about),
  })),
  ...sales('l1', '/channel', (about) => ({
    byChannels: parts('By Channel', 'channel', CHANNELS, about),
  })),
  ...sales('l1', '/awo', (about) => ({
    title: 'AWO',
    requestedData: [{ label: 'AWO', valueSuffix: '', dataSet: weeks(about, awoOf) }],
  })),
  ...sales('l2', '/bpo/channel', bpoChannels),
  ...sales('l2', '/weekly/trend', (about) => weekly('Sales', about, salesOf())),
  ...sales('l2', '/bpo/weekly/trend', (about) => weekly('BPO', about, perOrder())),

  ...l1('delivery/weekly', deliveryTrends),
  ...l1('sgTsg', (about) => ({
    details: {
      bookedSales: discounts(about, refunded),
      kpiCards: [discounts(about, veryLate), discounts(about, badFood)],
    },
  })),
  ...l1('sgTsg/weekly', (about) => ({
    weeklyData: {
      title: 'Discounts',
      requestedData: [
        { label: 'Overall', valueSuffix: 'K', dataSet: inThousands(about, salesOf(refunded)) },
      ],
    },
  })),

  ...l1('concerns', concerns),
  ...l1('concerns/food', (about) => ({
    details: { ...headings, label: 'Critical', reasonDetails: concernsIn(about, true) },
  })),
  ...l1('concerns/postOrder', (about) => ({
    details: {
      ...headings,
      label: 'By Category',
      subLabel: '# of concerns',
      reasonDetails: about.place === SPARSE ? [] : concernsIn(about, false),
    },
  })),

  ...l1('cancellations', cancellations),
  ...l1('cancellations/bySource', (about) => ({
    bySource: {
      title: 'By Source',
      mtdVsLmtdLabel: 'MTD vs LMTD',
      cardsData: items('source', SOURCES, about.MTD, cancelled, about.LMTD),
    },
  })),
  ...l1('cancellations/weekly', (about) => ({ requestedData: weeks(about, ordersOf(cancelled)) })),
  ...l1('cancellations/byReason', cancelReasons),

  ...answers('l0/scorecard/store', 'l0/scorecard/employee', scoreCard),
  ...answers('totalSales', 'emp/totalSales', totalSales),
  route('adapter', 'POST', '/v1/aggregated/keyFigures', keyFigures),
  route('adapter', 'POST', '/v1/performance/managerSummary', () => ({ summary: [] })),
];

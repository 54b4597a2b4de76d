import type * as Sales from '../../app/features/sales/records';
import { refuseWith } from '../core/answer';
import { type Call, type Route, route } from '../core/router';
import { state } from '../core/state';
import { storeBy } from '../organisation';
import { asSelf, storeFor } from './access';
import {
  CANCEL_REASONS,
  CHANNELS,
  DAY,
  type Figure,
  only,
  type Period,
  SOURCES,
  sold,
  storeTime,
  where,
} from './orders';
import {
  bpoTile,
  byHour,
  cancelled,
  deliveries,
  deliveryTime,
  headline,
  hoursIn,
  items,
  late,
  onTime,
  others,
  ridersOn,
  tile,
  tiles,
  trend,
} from './salesCards';
import {
  type Compared,
  change,
  compare,
  GREEN,
  inPercent,
  inRupees,
  inShort,
  lastReport,
  ordersOf,
  perOrder,
  RED,
  salesOf,
  type Value,
  weekBefore,
} from './salesFigures';
import { salesFilterRoutes } from './salesFilters';

/** The subject of an answer. */
type Asked = Period & { now: Date };

/** The app writes the end of a day as 23:59. */
const timeOf = (text: string) =>
  Date.parse(`${text.replace(' ', 'T').replace(/T23:59.*/, 'T24:00')}Z`);

/** The requested stores without duplicates, and the part of the business day until now. */
const periodOf = ({ employee, body, now }: Call): Asked => {
  const { storeId, businessDate, startDateTime, endDateTime } = body;
  const day = Date.parse(businessDate);
  if (!Array.isArray(storeId) || Number.isNaN(day)) {
    return refuseWith(400, 400, 'Stores and a business date are needed');
  }
  const from = startDateTime ? timeOf(startDateTime) : day;
  const until = endDateTime ? timeOf(endDateTime) : day + DAY;
  return {
    stores: [...new Set<string>(storeId)].map((id) => storeFor(employee, id).storeId),
    from: Math.max(from, day),
    until: Math.min(until, day + DAY, lastReport(now)),
    now,
  };
};

const refreshes = state(() => ({ last: 0 }));

/** Changes every second. */
const refreshInfo = (now: Date) => {
  refreshes.last = Math.max(storeTime(now), refreshes.last + 1000);
  return `Updated at ${new Date(refreshes.last).toLocaleTimeString('en-US', { timeZone: 'UTC' })}`;
};

const coverOf = ({ stores, now }: Asked): Sales.Covered => ({
  totalStores: stores.length,
  refreshInfo: refreshInfo(now),
});

// What is counted

const online = only(({ source }) => source !== 'Counter');
const fromApp = where('source', 'App');
const fromNewCustomers = only(({ isNewCustomer }) => isNewCustomer);
const discounts: Figure = { amountOf: ({ discount }) => discount };
/** Customers of the app earn a point for every ten rupees. */
const points: Figure = { amountOf: (order) => Math.floor(fromApp.amountOf(order) / 10) };

const bulk = only(({ isBulk }) => isBulk);

/** Every delivery belongs to one of these. Bulk orders come last. */
const deliveredIn = (from: number, until: number) =>
  only(({ isBulk, minutes }) => !isBulk && minutes >= from && minutes < until, deliveries);
const DELIVERY_TIMES: Record<string, Figure> = {
  '< 20 mins': deliveredIn(0, 20),
  '20-30 mins': deliveredIn(20, 30),
  '30-40 mins': late(deliveredIn(30, 40)),
  '> 40 mins': late(deliveredIn(40, Number.POSITIVE_INFINITY)),
  'Bulk Orders': bulk,
};

/** The most frequent one first. */
const reasonsIn = (period: Period) =>
  CANCEL_REASONS.map(({ name }) => {
    const reason = only((order) => order.cancelled?.name === name);
    return { name, reason, ...sold(period, reason) };
  }).sort((a, b) => b.orders - a.orders);

const storesWith = (reason: Figure, period: Period) =>
  period.stores
    .map((storeId, index) => ({
      id: index + 1,
      storeId,
      storeAddress: storeBy(storeId).address,
      orders: sold({ ...period, stores: [storeId] }, reason).orders,
    }))
    .filter(({ orders }) => orders > 0);

/** For each hour, the share of the deliveries that took so long. */
const timesByHour = (period: Period): Sales.ShareSlot[] => {
  const all = byHour(period, deliveries);
  const parts = Object.entries(DELIVERY_TIMES).map(([header, figure]) => ({
    header,
    sums: byHour(period, figure),
    barColor: figure.isLessBetter ? RED : GREEN,
  }));
  return hoursIn(period).map(({ timeRange, hours }) => {
    const sum = (sums: typeof all) =>
      hours.reduce((total, { hour }) => total + sums[hour].orders, 0);
    return {
      timeRange,
      hourlyData: parts.map(({ header, sums, barColor }) => ({
        header,
        currentPercentage: inPercent(sum(sums), sum(all)),
        chartData: hours.map(({ hour, time }) => ({
          time,
          barColor,
          barPercentage: inPercent(sums[hour].orders, all[hour].orders),
        })),
      })),
    };
  });
};

// The home's cards

const compared = (
  label: string,
  { now, before }: Compared,
  write = inRupees,
): Sales.ComparedFigure => {
  const { text, color } = change(now.sales, before.sales);
  return {
    label,
    salesToday: write(now.sales),
    salesVariation: text,
    salesLW: inShort(before.sales),
    varianceColor: color,
  };
};

const totalSales = (period: Asked): Sales.TotalSales => {
  const all = compare(period);
  return {
    cardTitle: 'Total Sales',
    refreshInfo: refreshInfo(period.now),
    cardData: [
      headline('Overall', all),
      headline('Delivery', compare(period, deliveries), all.now.sales),
      headline('Non-Delivery', compare(period, others), all.now.sales),
      headline('Online', compare(period, online)),
    ],
  };
};

const cancellations = (period: Period): Sales.HomeCard<Sales.Cancelled> => {
  const all = sold(period);
  const { now, before } = compare(period, cancelled);
  const { text, color } = change(now.sales, before.sales, true);
  return {
    cardTitle: 'Cancellations',
    cardData: [
      {
        label: 'Cancelled Sales',
        cancelValuePercentage: inPercent(now.sales, all.sales),
        cancelledValueToday: inRupees(now.sales),
        cancelValueVariation: text,
        varianceColor: color,
        // The home shows the first entry as the top reason.
        cancelledSalesBySource: reasonsIn(period)
          .filter(({ orders }) => orders > 0)
          .map(({ name, orders }, index) => ({
            id: String(index + 1),
            source: name,
            cancelledPercentage: inPercent(orders, all.orders),
          })),
      },
    ],
  };
};

const delivered = (period: Period): Sales.HomeCard<Sales.Delivered> => {
  const all = sold(period, deliveries).orders;
  return {
    cardTitle: 'Delivery',
    cardData: Object.entries(DELIVERY_TIMES).map(([key, figure]) => {
      const { now, before, isLessBetter } = compare(period, figure);
      const { text, color } = change(now.orders, before.orders, isLessBetter);
      return {
        key,
        orders: inShort(now.orders),
        totalOrdersPercentage: inPercent(now.orders, all),
        orderVariation: text,
        varianceColor: color,
      };
    }),
  };
};

const changeOf = (value: Value, period: Period, isLessBetter?: boolean) =>
  change(value(period), value(weekBefore(period)), isLessBetter);

const deliveryCard = (period: Period) => {
  const all = ordersOf()(period);
  const minutes = perOrder(deliveryTime);
  const { text, color } = changeOf(minutes, period, true);
  return {
    ...headline('Delivery Orders', compare(period, deliveries)),
    ordersToday: minutes(period).toFixed(1),
    ordersVariation: text,
    ordersVarianceColor: color,
    targetSales: inShort(all),
    targetPercentage: inPercent(ordersOf(deliveries)(period), all),
  };
};

const discountCard = (period: Period) => {
  const { text, color } = changeOf(perOrder(discounts), period);
  return {
    ...headline('Pre-Order Discounts', compare(period, discounts), salesOf()(period)),
    dopAmount: perOrder(discounts)(period).toFixed(),
    dopVariation: text,
    dopVariationColor: color,
  };
};

// Routes

const answers = (path: string, answer: (period: Asked) => object) =>
  route(
    'adapter',
    'POST',
    `/v1/sales/${path}`,
    asSelf((call) => answer(periodOf(call)), 'employeeId'),
  );

export const salesRoutes: Route[] = [
  ...salesFilterRoutes,

  answers('total/sales', totalSales),
  answers('daily/keyfigures', (period) => ({
    cardTitle: 'Key Figures',
    cardData: [
      compared('App Sales', compare(period, fromApp)),
      compared('New Customer Sales', compare(period, fromNewCustomers)),
    ],
  })),
  answers('cancellation', cancellations),
  answers('delivery', delivered),
  answers('discounts', (period) => ({
    cardTitle: 'Pre-Order Discounts',
    cardData: [
      compared('Discounts', compare(period, discounts)),
      compared('Loyalty Points', compare(period, points), inShort),
    ],
  })),

  answers('sales/detail', (period) => ({
    ...coverOf(period),
    bookedSales: headline('Booked Sales', compare(period)),
    kpiCards: [
      bpoTile(period),
      ...tiles(
        {
          'New Customers': fromNewCustomers,
          'Repeat Customers': only(({ isNewCustomer }) => !isNewCustomer),
        },
        period,
      ),
    ],
  })),
  answers('hourlyTrend/details', (period) => ({
    hourlyTrendScore: {
      title: 'Hourly Trends',
      hourlyTrendData: [trend('All Orders', period), trend('Delivery', period, deliveries)],
    },
  })),
  answers('bySource/details', (period) => ({
    bySource: { title: 'By Source', cardsData: items('source', SOURCES, period) },
  })),
  answers('byChannel/details', (period) => ({
    byChannels: { title: 'By Channel', cardsData: items('channel', CHANNELS, period) },
  })),

  answers('cancellation/details', (period) => ({
    cancelDetails: {
      ...coverOf(period),
      cancelledSales: headline('Cancelled Sales', compare(period, cancelled), sold(period).sales),
    },
  })),
  answers('cancellation/bySource', (period) => ({
    bySourceData: { title: 'By Source', cardsData: items('source', SOURCES, period, cancelled) },
  })),
  answers('cancellation/reasons', (period) => ({
    title: 'Top Reasons',
    totalStores: period.stores.length,
    reasons: reasonsIn(period).map(({ name, reason, sales, orders }, index) => ({
      id: index + 1,
      reasonName: name,
      orders,
      cancelledValue: inRupees(sales),
      relatedData: storesWith(reason, period),
    })),
  })),

  answers('delivery/details', (period) => ({
    salesDetails: {
      ...coverOf(period),
      deliveryDetails: deliveryCard(period),
      kpiCards: [
        bpoTile(period),
        ...tiles({ 'On Time': only(onTime, deliveries), Late: late(deliveries) }, period),
      ],
    },
  })),
  answers('delivery/byDeliveryTime', (period) => ({
    deliveryHourlyData: {
      title: 'By Delivery Time',
      deliveryTimeCardsData: tiles(DELIVERY_TIMES, period),
      relatedData: timesByHour(period),
    },
  })),
  answers('delivery/otherDelivery', (period) => ({
    title: 'By Rider',
    otherDeliveryKpiData: tiles(
      {
        'Own Riders': where('source', 'App', deliveries),
        'Third Party': only(({ source }) => source !== 'App', deliveries),
      },
      period,
    ),
  })),
  answers('delivery/bulkOrders', (period) => ({
    title: 'Bulk Orders',
    bulkOrderKpiData: tiles(
      { Orders: bulk, 'On Time': only(onTime, bulk), Late: late(bulk) },
      period,
    ),
  })),

  answers('discount/details', (period) => ({ ...coverOf(period), details: discountCard(period) })),
  answers('discount/bySource/details', (period) => ({
    title: 'By Source',
    cardsData: items('source', SOURCES, period, discounts),
  })),
  answers('discount/loyalty/details', (period) => {
    const { now, before } = compare(period, points);
    return {
      title: 'Loyalty Points',
      requestedData: [
        tile('Points Earned', now.sales, before.sales),
        tile('Orders With Points', now.orders, before.orders),
      ],
    };
  }),

  route(
    'gateway',
    'POST',
    '/csat-service/v1/csat/proxy/api/dashboard/tavir/rider-report/rider-stats',
    ({ employee, body, headers }) => {
      const stores = String(body.storeId)
        .split(',')
        .map((id) => storeFor(employee, id).storeId);
      const day = Date.parse(headers.businessdate);
      const active = ridersOn(stores, day);
      return {
        response: {
          active_riders: String(active),
          variation_percentage: change(active, ridersOn(stores, day - 7 * DAY)).text,
        },
      };
    },
  ),
];

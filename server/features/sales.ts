import type * as Sales from '../../app/features/sales/records';
import { refuseWith } from '../core/answer';
import { type Call, type Route, route } from '../core/router';
import { state } from '../core/state';
import { storeBy } from '../organisation';
import { asSelf, storeFor } from './access';
import {
  bpoTile,
  CHANNELS,
  eachHour,
  FIVE_TABS,
  type Hours,
  headline,
  hourText,
  items,
  rangeText,
  SOURCES,
  THREE_TABS,
  tile,
  tiles,
  trend,
} from './salesCards';
import {
  type Compared,
  chance,
  change,
  compare,
  DAY,
  divide,
  inPercent,
  inRupees,
  inShort,
  inWholes,
  type Period,
  plus,
  storeTime,
  times,
} from './salesFigures';
import { salesFilterRoutes } from './salesFilters';

/** The subject of an answer. */
type Asked = Period & { now: Date };

const timeOf = (text: string) => Date.parse(`${text.replace(' ', 'T')}Z`);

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
    until: Math.min(until, day + DAY, storeTime(now)),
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

const share = ({ now, before }: Compared, of: number, earlier = of): Compared => ({
  now: times(now, of),
  before: times(before, earlier),
});

const together = (figures: readonly Compared[]) =>
  figures.reduce((a, b) => ({ now: plus(a.now, b.now), before: plus(a.before, b.before) }));

/** A varying share of each store's orders of the day, such as the cancelled ones. */
const partOf = (what: string, most: number, period: Period) =>
  together(
    period.stores.map((store) => {
      const at = (time: number) =>
        most * (0.4 + 0.6 * chance(`${what} ${store} ${Math.floor(time / DAY)}`));
      const all = compare({ ...period, stores: [store] });
      return share(all, at(period.from), at(period.from - 7 * DAY));
    }),
  );

const cancelledIn = (period: Period) => partOf('cancelled', 0.06, period);
const discountedIn = (period: Period) => partOf('discounted', 0.25, period);

/** The share of the cancelled orders that each reason has. The last one occurs in no store. */
const REASONS = {
  'Late Delivery': 0.32,
  'Customer Not Reachable': 0.24,
  'Item Not Available': 0.18,
  'Wrong Address': 0.12,
  'Duplicate Order': 0.08,
  'Payment Failed': 0.06,
  'Store Closed': 0,
};

const reasonsIn = (period: Period): Sales.CancelReason[] => {
  const all = cancelledIn(period).now;
  const ofStores = inWholes(
    period.stores.map((store) => cancelledIn({ ...period, stores: [store] }).now.orders),
  ).map((orders) => inWholes(Object.values(REASONS).map((part) => part * orders)));
  const reasons = Object.entries(REASONS).map(([reasonName, part], index) => {
    const relatedData = (part ? period.stores : []).map((storeId, place) => ({
      id: place + 1,
      storeId,
      storeAddress: storeBy(storeId).address,
      orders: ofStores[place][index],
    }));
    const orders = relatedData.reduce((sum, store) => sum + store.orders, 0);
    const cancelledValue = inRupees(orders ? (all.sales * orders) / all.orders : 0);
    return { reasonName, orders, cancelledValue, relatedData };
  });
  return reasons
    .sort((a, b) => b.orders - a.orders)
    .map((reason, index) => ({ id: index + 1, ...reason }));
};

const DELIVERY_TIMES = ['< 20 mins', '20-30 mins', '30-40 mins', '> 40 mins'];
const BULK = 'Bulk Orders';

const deliveredIn = (period: Period) => divide(period, CHANNELS)[0];

const deliveredPart = (period: Period) => {
  const all = compare(period).now.sales;
  return all ? deliveredIn(period).now.sales / all : 0;
};

/** By delivery time; bulk orders come last. */
const deliveriesIn = (period: Period) =>
  divide(period, [...DELIVERY_TIMES, BULK], deliveredIn(period));

/**
 * The share of orders in time for each hour. Some hours have no value for the height of their bar.
 */
const timesBetween = (hours: Hours, { stores, from }: Period): Sales.ShareChart[] =>
  DELIVERY_TIMES.map((header) => {
    const bars = eachHour(hours).map((hour) => ({
      time: hourText(hour),
      part: 0.9 * chance(`${header} ${stores[0]} ${from} ${hour}`),
    }));
    return {
      header,
      currentPercentage: inPercent(bars.reduce((sum, { part }) => sum + part, 0) / bars.length),
      chartData: bars.map(({ time, part }, index) => ({
        time,
        barColor: part > 0.3 ? '#06C96B' : '#FF6D88',
        barPercentage: inPercent(part),
        currentScore: index % 2 ? 0 : part.toFixed(3),
      })),
    };
  });

// The home's cards

const compared = (label: string, { now, before }: Compared): Sales.ComparedFigure => {
  const { text, color } = change(now.sales, before.sales);
  return {
    label,
    salesToday: inRupees(now.sales),
    salesVariation: text,
    salesLW: inShort(before.sales),
    varianceColor: color,
  };
};

const totalSales = (period: Asked): Sales.TotalSales => {
  const parts = ['Delivery', 'Non-Delivery', 'Online'];
  const all = compare(period);
  const [delivery, takeaway, dineIn] = divide(period, CHANNELS);
  const rest = [delivery, together([takeaway, dineIn]), share(all, 0.55, 0.53)];
  return {
    cardTitle: 'Total Sales',
    refreshInfo: refreshInfo(period.now),
    cardData: [
      headline('Overall', all),
      ...rest.map((figures, index) => ({
        ...headline(parts[index], figures),
        targetPercentage: inPercent(all.now.sales ? figures.now.sales / all.now.sales : 0),
      })),
    ],
  };
};

const cancelled = (period: Period): Sales.HomeCard<Sales.Cancelled> => {
  const part = cancelledIn(period);
  const { now, before } = part;
  const all = compare(period).now.sales;
  const { text, color } = change(now.sales, before.sales, now.sales <= before.sales);
  return {
    cardTitle: 'Cancellations',
    cardData: [
      {
        label: 'Cancelled Sales',
        cancelValuePercentage: inPercent(all ? now.sales / all : 0),
        cancelledValueToday: inRupees(now.sales),
        cancelValueVariation: text,
        varianceColor: color,
        cancelledSalesBySource: divide(period, SOURCES, part).map((source, index) => ({
          id: String(index + 1),
          source: SOURCES[index],
          cancelledPercentage: inPercent(all ? source.now.sales / all : 0),
        })),
      },
    ],
  };
};

const delivered = (period: Period): Sales.HomeCard<Sales.Delivered> => {
  const all = deliveredIn(period).now.orders;
  return {
    cardTitle: 'Delivery',
    cardData: deliveriesIn(period).map(({ now, before }, index) => {
      const { text, color } = change(now.orders, before.orders);
      return {
        key: DELIVERY_TIMES[index] ?? BULK,
        orders: inShort(now.orders),
        totalOrdersPercentage: inPercent(all ? now.orders / all : 0),
        orderVariation: text,
        varianceColor: color,
      };
    }),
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
      compared('App Sales', divide(period, SOURCES)[0]),
      compared('New Customer Sales', partOf('new', 0.2, period)),
    ],
  })),
  answers('cancellation', cancelled),
  answers('delivery', delivered),
  answers('discounts', (period) => ({
    cardTitle: 'Pre-Order Discounts',
    cardData: [
      compared('Discounts', discountedIn(period)),
      compared('Loyalty', partOf('loyalty', 0.1, period)),
    ],
  })),

  answers('sales/detail', (period) => ({
    ...coverOf(period),
    bookedSales: headline('Booked Sales', compare(period)),
    kpiCards: [bpoTile(period), ...tiles(['New Customers', 'Repeat Customers', 'Advance'], period)],
  })),
  answers('hourlyTrend/details', (period) => ({
    hourlyTrendScore: {
      title: 'Hourly Trends',
      hourlyTrendData: [
        trend('All Orders', FIVE_TABS, period),
        trend('Delivery', THREE_TABS, period, deliveredPart(period)),
      ],
    },
  })),
  answers('bySource/details', (period) => ({
    bySource: { title: 'By Source', cardsData: items(SOURCES, period) },
  })),
  answers('byChannel/details', (period) => ({
    byChannels: { title: 'By Channel', cardsData: items(CHANNELS, period) },
  })),

  answers('cancellation/details', (period) => ({
    cancelDetails: {
      ...coverOf(period),
      cancelledSales: headline('Cancelled Sales', cancelledIn(period), true),
    },
  })),
  answers('cancellation/bySource', (period) => ({
    bySourceData: {
      title: 'By Source',
      cardsData: items(SOURCES, period, cancelledIn(period), true),
    },
  })),
  answers('cancellation/reasons', (period) => ({
    title: 'Top Reasons',
    totalStores: period.stores.length,
    reasons: reasonsIn(period),
  })),

  answers('delivery/details', (period) => ({
    salesDetails: {
      ...coverOf(period),
      deliveryDetails: {
        ...headline('Delivery Orders', deliveredIn(period)),
        ordersToday: (22 + 9 * chance(`adt ${period.stores[0]} ${period.from}`)).toFixed(1),
      },
      kpiCards: [
        bpoTile(period),
        ...tiles(['On Time', 'Late', 'Returned'], period, deliveredIn(period)),
      ],
    },
  })),
  answers('delivery/byDeliveryTime', (period) => ({
    deliveryHourlyData: {
      title: 'By Delivery Time',
      deliveryTimeCardsData: DELIVERY_TIMES.map((time, index) => {
        const { now, before } = deliveriesIn(period)[index];
        return tile(time, now.orders, before.orders);
      }),
      relatedData: THREE_TABS.map((hours, index) => ({
        timeRange: rangeText(hours),
        [index % 2 ? 'hourlyDataList' : 'hourlyData']: timesBetween(hours, period),
      })),
    },
  })),
  answers('delivery/otherDelivery', (period) => ({
    title: 'Other Deliveries',
    otherDeliveryKpiData: tiles(
      ['Third Party', 'Train', 'Contactless'],
      period,
      share(deliveredIn(period), 0.3),
    ),
  })),
  answers('delivery/bulkOrders', (period) => {
    const bulk = deliveriesIn(period)[DELIVERY_TIMES.length];
    return {
      title: BULK,
      bulkOrderKpiData: [
        tile('Orders', bulk.now.orders, bulk.before.orders),
        ...tiles(['On Time', 'Late', 'Cancelled'], period, bulk),
      ],
    };
  }),

  answers('discount/details', (period) => ({
    ...coverOf(period),
    details: {
      ...headline('Pre-Order Discounts', discountedIn(period)),
      dopAmount: '95',
      dopVariation: '-2.4%',
      dopVariationColor: '#FF6D88',
    },
  })),
  answers('discount/bySource/details', (period) => ({
    title: 'By Source',
    cardsData: items(SOURCES, period, discountedIn(period)),
  })),
  answers('discount/loyalty/details', (period) => ({
    title: 'Loyalty Points',
    requestedData: [
      ...tiles(['Earned', 'Redeemed', 'Expired'], period, share(compare(period), 12)),
      tile('Members', 1240, 1190),
    ],
  })),

  route(
    'gateway',
    'POST',
    '/csat-service/v1/csat/proxy/api/dashboard/tavir/rider-report/rider-stats',
    ({ employee, body, headers }) => {
      const stores = String(body.storeId)
        .split(',')
        .map((id) => storeFor(employee, id).storeId);
      const ridersOn = (day: number) =>
        stores.reduce((sum, id) => sum + 2 + Math.round(9 * chance(`riders ${id} ${day}`)), 0);
      const day = Date.parse(headers.businessdate);
      const active = ridersOn(day);
      return {
        response: {
          active_riders: String(active),
          variation_percentage: change(active, ridersOn(day - 7 * DAY)).text,
        },
      };
    },
  ),
];

import assert from 'node:assert/strict';
import { test } from 'node:test';
import { employeeBy } from '../organisation';
import { call, serveTests, signIn } from '../testing';
import { SLOTS } from './salesCards';

serveTests();

const STORE_MANAGER = '10010';
/** Oversees 25 stores. */
const MANAGER = '10022';

// biome-ignore lint/suspicious/noExplicitAny: the answers of many routes
type Answer = any;

const UNITS: Record<string, number> = { K: 1e3, L: 1e5, Cr: 1e7 };

/** Reads "₹1.2L", with what rounding may have taken from it. */
const read = (text: unknown) => {
  const [, digits, unit] = /^₹?([\d.]+)(K|L|Cr|%)?$/.exec(String(text)) ?? [];
  assert.ok(digits, `No figure: ${text}`);
  const size = UNITS[unit] ?? 1;
  const step = digits.includes('.') ? 0.1 : 1;
  return { value: Number(digits) * size, error: 0.51 * step * size };
};

const addsUp = (parts: unknown[], whole: unknown, what: string) => {
  const all = [...parts, whole].map(read);
  const sum = all.slice(0, -1).reduce((total, { value }) => total + value, 0);
  const error = all.reduce((total, one) => total + one.error, 0);
  const { value } = read(whole);
  assert.ok(Math.abs(sum - value) <= error, `${what}: ${parts.join(' + ')} isn't ${whole}`);
};

for (const [when, now] of [
  ['on the 2nd of a month', '2026-12-02T08:30:00Z'],
  ['half an hour after midnight', '2026-12-15T19:00:00Z'],
  ['in the first hours of a year', '2026-12-31T20:00:00Z'],
]) {
  for (const employeeId of [STORE_MANAGER, MANAGER]) {
    const { storeId } = employeeBy(employeeId);
    test(`all sums come out ${when}, for ${storeId.length} stores`, async () => {
      await call('front', 'POST /control/reset', { body: { now } });
      const { access_token: token } = await signIn(employeeId);
      const post = async (path: string, body: object): Promise<Answer> =>
        (await call('adapter', `POST /v1/${path}`, { token, body })).body;
      const inIndia = new Date(Date.parse(now) + 5.5 * 3_600_000);
      const dayBefore = (days: number) =>
        new Date(inIndia.getTime() - days * 24 * 3_600_000).toISOString().slice(0, 10);
      const daily = (path: string, businessDate = dayBefore(0), rest: object = {}) =>
        post(`sales/${path}`, { employeeId, storeId, businessDate, ...rest });
      const yearly = (path: string) => post(`aggregated/${path}`, { empId: employeeId });
      const listOf = (rows: Answer[], field: string) => rows.map((row) => row[field]);

      // A day
      const { bookedSales } = await daily('sales/detail');
      const { salesToday, ordersToday } = bookedSales;
      const { cardData } = await daily('total/sales');
      assert.equal(cardData[0].salesToday, salesToday);
      addsUp(listOf(cardData.slice(1, 3), 'salesToday'), salesToday, 'deliveries and others');
      const { cardsData: channels } = (await daily('byChannel/details')).byChannels;
      const { cardsData: sources } = (await daily('bySource/details')).bySource;
      const { hourlyTrendData } = (await daily('hourlyTrend/details')).hourlyTrendScore;
      const cancelled = (await daily('cancellation/details')).cancelDetails.cancelledSales;
      for (const parts of [channels, sources]) {
        addsUp(listOf(parts, 'salesToday'), salesToday, 'sales');
        addsUp(listOf(parts, 'ordersToday'), ordersToday, 'orders');
        if (read(ordersToday).value) addsUp(listOf(parts, 'contributionPercentage'), '100%', '%');
      }
      for (const { relatedData, ...one } of [
        { ...bookedSales, relatedData: hourlyTrendData[0] },
        ...channels,
      ]) {
        const slots = relatedData.hoursTrendData.map(({ salesData }: Answer) => salesData[0]);
        addsUp(listOf(slots, 'totalValue'), one.salesToday, `hours of ${one.label ?? 'the day'}`);
      }
      const { reasons } = await daily('cancellation/reasons');
      addsUp(listOf(reasons, 'orders'), cancelled.ordersToday, 'reasons');
      for (const { reasonName, orders, relatedData } of reasons) {
        addsUp(listOf(relatedData, 'orders'), orders, `stores with ${reasonName}`);
      }
      const [{ cancelledSalesBySource }] = (await daily('cancellation')).cardData;
      if (reasons[0].orders) assert.equal(cancelledSalesBySource[0].source, reasons[0].reasonName);
      for (const [path, field] of [
        ['cancellation/details', 'cancelDetails.cancelledSales'],
        ['delivery/details', 'salesDetails.deliveryDetails'],
        ['discount/details', 'details'],
      ]) {
        const card = field.split('.').reduce((all, name) => all[name], await daily(path));
        assert.ok(read(card.targetPercentage).value <= 100, `${path}: ${card.targetPercentage}`);
      }
      const { cardData: times } = await daily('delivery');
      addsUp(listOf(times, 'orders'), channels[0].ordersToday, 'delivery times');
      const { relatedData } = (await daily('delivery/byDeliveryTime')).deliveryHourlyData;
      for (const { timeRange, hourlyData } of relatedData) {
        const shares = listOf(hourlyData, 'currentPercentage');
        if (shares.some((share) => read(share).value)) addsUp(shares, '100%', timeRange);
      }

      // Stores
      const each = await Promise.all(
        storeId.map((id) => daily('sales/detail', undefined, { storeId: [id] })),
      );
      addsUp(
        each.map((one) => one.bookedSales.ordersToday),
        ordersToday,
        'stores',
      );

      // The time slots of yesterday. The app writes midnight as 23:59.
      const yesterday = dayBefore(1);
      const at = (hour: number) =>
        `${yesterday} ${hour === 24 ? '23:59' : `${String(hour).padStart(2, '0')}:00`}:00.000`;
      const slots = await Promise.all(
        SLOTS.map(([, from, until]) =>
          daily('sales/detail', yesterday, { startDateTime: at(from), endDateTime: at(until) }),
        ),
      );
      const { bookedSales: ofYesterday } = await daily('sales/detail', yesterday);
      addsUp(
        slots.map((one) => one.bookedSales.ordersToday),
        ofYesterday.ordersToday,
        'time slots',
      );

      // Days and a month, until yesterday
      const days = Array.from({ length: Number(dayBefore(1).slice(8)) }, (_, day) =>
        dayBefore(day + 1),
      );
      const ofDays = await Promise.all(days.map((day) => daily('sales/detail', day)));
      const { mtdDetails, ytdDetails } = await yearly('l1/emp/sales');
      addsUp(
        ofDays.map((one) => one.bookedSales.salesToday),
        mtdDetails.salesMTD,
        'days of the month',
      );
      assert.ok(read(ytdDetails.salesYTD).value >= read(mtdDetails.salesMTD).value);
      for (const [path, name] of [
        ['source', 'bySource'],
        ['channel', 'byChannels'],
      ]) {
        const { cardsData } = (await yearly(`l1/emp/sales/${path}`))[name];
        addsUp(listOf(cardsData[0].relatedData, 'salesToday'), mtdDetails.salesMTD, `MTD ${path}`);
        addsUp(listOf(cardsData[1].relatedData, 'salesToday'), ytdDetails.salesYTD, `YTD ${path}`);
      }
      const { bookedSales: ofMonth, kpiCards } = (await yearly('l1/cancellations/employee'))
        .details;
      addsUp(listOf(kpiCards, 'ordersToday'), ofMonth.salesToday, 'who cancelled');
      const ofEachDay = await Promise.all(days.map((day) => daily('cancellation/details', day)));
      const cancelledOn = ofEachDay.map(
        ({ cancelDetails }) => cancelDetails.cancelledSales.ordersToday,
      );
      addsUp(cancelledOn, ofMonth.salesToday, 'cancelled on each day');
      const { productConcerns } = (await yearly('l1/concerns/employee')).details;
      const kinds = [
        await yearly('l1/concerns/food/employee'),
        await yearly('l1/concerns/postOrder/employee'),
      ];
      for (const { details } of kinds) {
        const [sum, ...parts] = listOf(details.reasonDetails, 'mtdValue');
        addsUp(parts, sum, 'kinds of concerns');
      }
      addsUp(
        kinds.map(({ details }) => details.reasonDetails[0].mtdValue),
        productConcerns.mtdValue,
        'concerns',
      );
    });
  }
}

import assert from 'node:assert/strict';
import { test } from 'node:test';
import { call, serveTests, signIn } from '../testing';

serveTests();

const DM = '10020';
const NOON = '2026-03-18T06:30:00.000Z';
const TODAY = '2026-03-18';

const as = async (employeeId: string) => {
  const { access_token: token } = await signIn(employeeId);
  const get = async (path: string) =>
    (await call('adapter', `GET /v1/sales/filter/${path}`, { token })).body;
  const ask = (path: string, storeId: string[], rest: object = {}) =>
    call('adapter', `POST /v1/sales/${path}`, {
      token,
      body: { employeeId, storeId, businessDate: TODAY, ...rest },
    });
  const sold = async (storeId: string[], rest?: object) =>
    (await ask('sales/detail', storeId, rest)).body;
  return { token, get, ask, sold };
};

const at = (now: string) => call('front', 'POST /control/reset', { body: { now } });

test('figures go by stores, day and time slot', async () => {
  await at(NOON);
  const { sold, ask } = await as(DM);
  const one = await sold(['KRV66120']);
  const slot = { startDateTime: `${TODAY} 07:00:00.000`, endDateTime: `${TODAY} 11:00:00.000` };
  const others = await Promise.all([
    sold(['KRV66300']),
    sold(['KRV66120', 'KRV66300']),
    sold(['KRV66120'], { businessDate: '2026-03-17' }),
    sold(['KRV66120'], slot),
  ]);
  const amounts = [one, ...others].map(({ bookedSales }) => bookedSales.salesToday);
  assert.equal(new Set(amounts).size, 5, String(amounts));
  assert.deepEqual([one.totalStores, others[1].totalStores], [1, 2]);

  const twice = await sold(['KRV66120', 'KRV66120']);
  assert.deepEqual({ ...twice, refreshInfo: '' }, { ...one, refreshInfo: '' });
  assert.notEqual(twice.refreshInfo, one.refreshInfo);

  // A past day ends at its own end, even if a later one is requested.
  const past = { businessDate: '2026-03-17', startDateTime: '2026-03-17 00:00:00.000' };
  const { bookedSales } = await sold(['KRV66120'], {
    ...past,
    endDateTime: `${TODAY} 12:00:00.000`,
  });
  assert.deepEqual(bookedSales, others[2].bookedSales);
  assert.equal((await ask('sales/detail', ['KRV71004'])).status, 403);
});

test('eight business days have slots, and only today one that goes on', async () => {
  const { get } = await as(DM);
  const daysAt = async (now: string) => {
    await at(now);
    return Object.entries<{ label: string }[]>((await get('timeslots')).timeSlots);
  };
  const days = await daysAt(NOON);
  const labels = days.map(([, slots]) => slots.map(({ label }) => label));
  assert.deepEqual([days.length, days[0][0], days[7][0]], [8, '18-03-2026', '11-03-2026']);
  assert.deepEqual(labels[0], ['Till Current', 'Night', 'Breakfast', 'Lunch']);
  assert.deepEqual(labels[1], ['Night', 'Breakfast', 'Lunch', 'Snacks', 'Dinner']);

  const [[earlyDay, slots]] = await daysAt('2026-03-18T02:30:00.000Z');
  assert.deepEqual([earlyDay, slots[0].label], ['17-03-2026', 'Night']);
});

test('places and managers are those of the employee', async () => {
  const office = await as('10050');
  const { regionDetailList } = await office.get('filterbyregion?employeeId=10050');
  assert.deepEqual(
    regionDetailList.map(({ region, circleDetailList }: Record<string, string>) => [
      region,
      circleDetailList?.length,
    ]),
    [
      ['North', 2],
      ['South', 2],
      ['East', 3],
      ['West', undefined],
    ],
  );
  const { get } = await as(DM);
  const { list } = await get(`filterbymanager?employeeCode=${DM}&role=DM`);
  const storesOf = (code: string) =>
    list.find((one: { employeeCode: string }) => one.employeeCode === code).stores;
  assert.deepEqual(storesOf('10010'), storesOf('10015'));
  assert.deepEqual(storesOf('10070'), []);
});

test('riders are counted by the day in the headers, and rules can hold for one store', async () => {
  const { token, ask } = await as(DM);
  const riders = async (businessdate: string) => {
    const path = 'csat-service/v1/csat/proxy/api/dashboard/tavir/rider-report/rider-stats';
    const body = { storeId: 'KRV66120,KRV66300' };
    const headers = { businessdate };
    return (await call('gateway', `POST /${path}`, { token, body, headers })).body.response;
  };
  const [one, other] = [await riders(TODAY), await riders('2026-03-17')];
  assert.notDeepEqual(one, other);
  assert.match(one.active_riders, /^\d+$/);

  const rule = { url: '/v1/sales/', holds: 'KRV66300', status: 500, times: 0 };
  await call('front', 'POST /control/rules', { body: rule });
  const statuses = ['KRV66120', 'KRV66300'].map(async (id) => (await ask('delivery', [id])).status);
  assert.deepEqual(await Promise.all(statuses), [200, 500]);
});

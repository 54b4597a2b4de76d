import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { ChannelAction, OloRequest, ReportQuery } from '../../app/features/olo/records';
import type { LiveChannel } from '../../app/features/oloRevamp/records';
import { clock, minutesFrom } from '../core/clock';
import { call, serveTests, signIn } from '../testing';

serveTests();

const STORE = 'KRV66120';
const STORE_MANAGER = '10015';
const LINE_MANAGER = '10020';
const SOUTH_MANAGER = '10021';

const as = async (employeeCode: string) => {
  const { access_token: token } = await signIn(employeeCode);
  const ask = (request: string, body?: unknown) => {
    const [method, path] = request.split(' ');
    return call('adapter', `${method} /v1/olo/${path}`, { token, body });
  };
  const list = async (name: string, storeId = STORE): Promise<OloRequest[]> =>
    (await ask(`GET ${name}?storeId=${storeId}`)).body.requestsList;
  return {
    ask,
    list,
    status: async (storeId = STORE) => (await ask(`GET storeStatus?storeId=${storeId}`)).body,
    submit: (what: 'stop' | 'extend' | 'resume', actions: object[], requestId?: number) =>
      ask(`POST ${what}`, {
        requestId,
        storeId: STORE,
        actionByUserEmployeeCode: employeeCode,
        actions,
        approverDetails: null,
      }),
    approve: (requestId: number) =>
      ask('POST approve', { requestId, status: 'APPROVED', approverEmployeeCode: employeeCode }),
    reject: (requestId: number, approverRemarks: string) =>
      ask('POST reject', { requestId, approverRemarks, rejectedByUserEmployeeCode: employeeCode }),
    live: async (): Promise<LiveChannel[]> =>
      (await call('gateway', `GET /olo-service/v1/olo/${STORE}/live/status`, { token })).body
        .channelStatus,
  };
};

const action = (type: string, stopFor: number, reason = 'Rider Shortage') => ({
  type,
  stopFor,
  reason,
  action: 'STOP',
  actionTimeStamp: clock.now().getTime(),
});

const pass = (minutes: number) => clock.set(minutesFrom(clock.now(), minutes));

const off = ({ channelStatus }: { channelStatus: (ChannelAction & { status: string })[] }) =>
  channelStatus
    .filter(({ status }) => status === 'OFF')
    .map(({ type, stopFor }) => [type, stopFor]);

test('a stop is approved, extended and resumed, and the other flow shows it', async () => {
  const gdm = await as(STORE_MANAGER);
  const dm = await as(LINE_MANAGER);
  const wanted = [action('D', 30, 'Maintenance/Oven'), action('ZOMATO', 60, 'Road closed')];
  const { body: asked } = await gdm.submit('stop', wanted);
  assert.equal(asked.requestStatus, 'PENDING');
  assert.equal(asked.approverDetails.employeeId, LINE_MANAGER);
  assert.deepEqual(
    asked.actions.map(({ channel, reason }: ChannelAction) => [channel, reason]),
    [
      ['Delivery', 'Maintenance/Oven'],
      ['Zomato', 'Road closed'],
    ],
  );
  assert.equal((await gdm.submit('stop', [action('SWIGGY', 30)])).status, 409);
  assert.equal((await gdm.approve(asked.requestId)).status, 403);
  assert.deepEqual(off(await gdm.status()), []);

  assert.equal((await dm.approve(asked.requestId)).body, '');
  assert.equal((await dm.approve(asked.requestId)).status, 409);
  const stopped = [
    ['ZOMATO', 60],
    ['D', 30],
  ];
  assert.deepEqual(off(await gdm.status()), stopped);
  const offline = (await gdm.live()).filter(({ status }) => !status);
  assert.deepEqual(
    offline.map(({ channelName }) => channelName),
    ['ZOMATO', 'Own App- Delivery'],
  );

  pass(10);
  const extension = await gdm.submit('extend', [action('D', 45)], asked.requestId);
  assert.equal(extension.body.actions.length, 2);
  assert.deepEqual(off(await gdm.status()), stopped);
  const [waiting] = await dm.list('pendingRequestsList');
  assert.deepEqual(
    [waiting.requestId, waiting.actions?.[0].action, waiting.actions?.[0].stopFor],
    [asked.requestId, 'EXTEND', 45],
  );
  await dm.approve(asked.requestId);
  assert.deepEqual(off(await gdm.status()), [stopped[0], ['D', 75]]);

  const [running] = await gdm.list('approvedRequestsList');
  const resumed = await gdm.submit('resume', running.actions ?? [], running.requestId);
  assert.equal(resumed.body.actions.length, 2);
  assert.deepEqual(off(await gdm.status()), []);
  assert.ok((await gdm.live()).every(({ status }) => status));
  const { body: details } = await gdm.ask(`GET oloRequest?requestId=${asked.requestId}`);
  assert.deepEqual([details.requestStatus, details.actions], ['COMPLETED', []]);
  assert.equal((await gdm.list('previousRequests'))[0].requestId, asked.requestId);
});

test('channels come back each at its time, the last a minute late', async () => {
  const dm = await as(LINE_MANAGER);
  // Needs no approval.
  const { body: started } = await dm.submit('stop', [action('DINEIN', 60), action('SWIGGY', 30)]);
  assert.deepEqual([started.requestStatus, started.approverDetails], ['APPROVED', null]);
  pass(31);
  assert.deepEqual(off(await dm.status()), [['DINEIN', 60]]);
  pass(29.5);
  assert.equal((await dm.status()).requestStatus, 'APPROVED');
  pass(1);
  assert.deepEqual(off(await dm.status()), []);
});

test('a refused extension leaves the stop running', async () => {
  const head = await as('10030');
  const south = await as(SOUTH_MANAGER);
  const [fixture] = await south.list('pendingRequestsList', 'KRV72011');
  assert.equal((await head.reject(fixture.requestId, 'Not mine')).status, 403);
  assert.equal((await south.reject(fixture.requestId, 'Rain is over')).body, '');
  const [running] = await south.list('approvedRequestsList', 'KRV72011');
  assert.equal(running.requestId, fixture.requestId);
  assert.deepEqual(await south.list('pendingRequestsList', 'KRV72011'), []);
});

test('the report holds what its filters want', async () => {
  await call('front', 'POST /control/reset', { body: { now: '2031-03-04T15:00:00' } });
  const dm = await as(SOUTH_MANAGER);
  const all = ['KRV71004', 'KRV71019', 'KRV71203', 'KRV72011', 'KRV72025'];
  const today = { startDate: '2031-03-04', endDate: '2031-03-04' };
  const find = async (fields: Partial<ReportQuery> = {}): Promise<Record<string, number>> => {
    const { body } = await dm.ask('POST reporting', { storeIdList: all, ...today, ...fields });
    const counts: Record<string, number> = {};
    for (const { requestStatus } of body.requestsList) {
      counts[requestStatus] = (counts[requestStatus] ?? 0) + 1;
    }
    return counts;
  };
  assert.deepEqual(await find(), { PENDING: 3, APPROVED: 3, COMPLETED: 3, REJECTED: 1 });
  assert.deepEqual(await find({ storeIdList: ['KRV71203'] }), { PENDING: 1 });
  assert.deepEqual(await find({ channelNames: ['Dine-In'], fromDuration: 61 }), {
    APPROVED: 2,
    COMPLETED: 1,
    REJECTED: 1,
  });
  assert.deepEqual(await find({ startDate: '2031-02-28', endDate: '2031-02-01' }), {
    COMPLETED: 1,
  });
  assert.equal((await dm.ask('POST reporting', { storeIdList: [STORE] })).status, 403);

  const { body: toDecide } = await dm.ask(`GET pendingOloOffRequests?employeeId=${SOUTH_MANAGER}`);
  assert.equal(toDecide.storeInfoList.length, 3);
  const month = [new Date('2031-02-01T00:00').getTime(), new Date('2031-02-28T23:59').getTime()];
  const query = `employeeId=${SOUTH_MANAGER}&fromDateTime=${month[0]}&toDateTime=${month[1]}`;
  assert.deepEqual((await dm.ask(`GET insights?${query}`)).body.allStoresInsight, {
    totalOffDuration: '2:0',
    totalOffRequests: 1,
  });
});

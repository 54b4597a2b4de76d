import assert from 'node:assert/strict';
import { test } from 'node:test';
import type {
  LiveChannel,
  RequestDetails,
  RequestEntry,
} from '../../app/features/oloRevamp/records';
import { clock, minutesFrom } from '../core/clock';
import { call, serveTests, signIn } from '../testing';

serveTests();

const STORE = 'KRV66120';
const STORE_MANAGER = '10015';
const LINE_MANAGER = '10020';
const EAST_MANAGER = '10022';

const as = async (userId: string) => {
  const { access_token: token } = await signIn(userId);
  const ask = async (request: string, body?: unknown) => {
    const [method, path] = request.split(' ');
    return call('gateway', `${method} /olo-service/v1/olo/${path}`, { token, body });
  };
  const adapter = async (path: string) =>
    (await call('adapter', `GET /v1/olo/${path}`, { token })).body;
  const live = async (storeId = STORE): Promise<LiveChannel[]> =>
    (await ask(`GET ${storeId}/live/status`)).body.channelStatus;
  const decide = (requestId: string, word: string) =>
    ask(`POST approval/${userId}/${requestId}/${word}`);
  return { userId, ask, adapter, live, decide };
};

type Caller = Awaited<ReturnType<typeof as>>;

const stop = ({ userId }: Caller, types: string[], fields: object = {}) => ({
  storeId: STORE,
  channels: types.map((channelType) => ({ channelType })),
  reason: { reasonDetails: 'Maintenance Issue', subReason: 'Oven' },
  duration: { durationInMins: 60 },
  requester: { userId },
  extendRequest: false,
  ...fields,
});

const pass = (minutes: number) => clock.set(minutesFrom(clock.now(), minutes));

/** "+" takes orders, "-" doesn't; then the state of the channel's request. */
const brief = (channels: LiveChannel[]) =>
  channels.map(
    ({ status, olorequest }) => `${status ? '+' : '-'}${olorequest?.currentStatus ?? ''}`,
  );

test('a stop goes from its request to its end, and both services tell the same', async () => {
  const gdm = await as(STORE_MANAGER);
  const dm = await as(LINE_MANAGER);
  assert.deepEqual(brief(await gdm.live()), ['+', '+', '+', '+']);
  assert.deepEqual((await dm.ask(`GET ${STORE}/olo/request/status`)).body, { storeId: STORE });

  const { body: created } = await gdm.ask('POST stop', stop(gdm, ['ZOMATO', 'OADITA']));
  const id = created.requestId;
  assert.equal(created.duration.durationInMins, 60);
  assert.deepEqual(brief(await dm.live()), ['+PENDING', '+', '+', '+PENDING']);
  assert.equal((await dm.adapter(`pendingRequestsList?storeId=${STORE}`)).requestsList.length, 1);
  const again = await gdm.ask('POST stop', stop(gdm, ['SWIGGY']));
  assert.equal(again.status, 409);
  assert.ok(again.body.error_description);
  assert.equal((await gdm.decide(id, 'APPROVED')).status, 403);
  const trainer = await as('10060');
  assert.equal((await trainer.decide(id, 'REJECTED')).status, 403);

  assert.equal((await dm.decide(id, 'APPROVED')).body.storeId, STORE);
  assert.deepEqual(brief(await gdm.live()), ['-PROCESSING', '+', '+', '-PROCESSING']);
  pass(1);
  const channels = await gdm.live();
  assert.deepEqual(brief(channels), ['-ACTIVATED', '+', '+', '-ACTIVATED']);
  assert.ok(channels[3].subChannels?.every(({ olorequest }) => olorequest?.reqId === id));
  const status = await gdm.adapter(`storeStatus?storeId=${STORE}`);
  assert.equal(status.requestStatus, 'APPROVED');
  assert.equal(
    status.channelStatus.filter((one: LiveChannel) => `${one.status}` === 'OFF').length,
    2,
  );
  assert.equal(
    (await gdm.ask(`GET store/${STORE}/status`)).body.storeCurrentStatus,
    'PARTIALLY_OFFLINE',
  );

  pass(61);
  assert.deepEqual(brief(await gdm.live()), ['+', '+', '+', '+']);
  const details: RequestDetails = (await gdm.ask(`GET request/${id}`)).body;
  assert.equal(details.currentStatus, 'CLOSED');
  assert.deepEqual(
    details.oloHistory?.map((event) => event.oloHistoryEventType),
    ['REQUEST_PLACED', 'REQUEST_APPROVED', 'REQUEST_SUCCESS', 'REQUEST_CLOSED'],
  );
  assert.equal((await gdm.adapter(`storeStatus?storeId=${STORE}`)).requestId, null);
});

test('a running stop is extended, or goes on as it was', async () => {
  const gdm = await as(STORE_MANAGER);
  const dm = await as(LINE_MANAGER);
  const { requestId: id } = (await gdm.ask('POST stop', stop(gdm, ['ZOMATO']))).body;
  await dm.decide(id, 'APPROVED');
  pass(1);
  const details = async (): Promise<RequestDetails> => (await gdm.ask(`GET request/${id}`)).body;
  const change = stop(gdm, [], {
    channels: [{ channelType: 'ZOMATO', channelStatus: 'INACTIVE' }, { channelType: 'SWIGGY' }],
    duration: { durationInMins: 120 },
    extendRequest: true,
    oloRequestId: id,
  });

  const { body: asked } = await gdm.ask(`POST ${id}/extend`, change);
  assert.deepEqual(asked.channels, [{ channelType: 'ZOMATO' }, { channelType: 'SWIGGY' }]);
  assert.equal((await details()).currentStatus, 'MODIFICATION_APPROVAL_PENDING');
  await dm.decide(id, 'REJECTED');
  assert.equal((await details()).currentStatus, 'MODIFICATION_FAILED');
  assert.deepEqual(brief(await gdm.live()).slice(0, 2), ['-MODIFICATION_FAILED', '+']);

  await gdm.ask(`POST ${id}/extend`, change);
  await dm.decide(id, 'APPROVED');
  assert.deepEqual(brief(await gdm.live()).slice(0, 2), [
    '-MODIFICATION_APPROVED_AND_PROCESSING',
    '-PROCESSING',
  ]);
  // After its original end.
  pass(90);
  assert.deepEqual(brief(await gdm.live()).slice(0, 2), ['-ACTIVATED', '-ACTIVATED']);
  assert.deepEqual((await details()).channels, [
    { channelType: 'ZOMATO', channelStatus: 'INACTIVE' },
    { channelType: 'SWIGGY', channelStatus: 'INACTIVE' },
  ]);
  // One more channel for a quarter of an hour doesn't end the others earlier.
  const { duration: _, ...added } = change;
  const channels = [...change.channels, { channelType: 'OADITA' }];
  await gdm.ask(`POST ${id}/extend`, { ...added, channels, duration: { durationInMins: 15 } });
  await dm.decide(id, 'APPROVED');
  pass(17);
  assert.deepEqual(brief(await gdm.live()), ['-ACTIVATED', '-ACTIVATED', '+', '+']);
  pass(14);
  assert.equal((await details()).currentStatus, 'CLOSED');
});

test('channels are resumed one by one or all at once', async () => {
  // Needs no approval.
  const dm = await as(LINE_MANAGER);
  const start = async () => {
    const types = ['ZOMATO', 'SWIGGY', 'OADITA'];
    const { requestId } = (await dm.ask('POST stop', stop(dm, types))).body;
    pass(1);
    return requestId;
  };
  const first = await start();
  const resumeOne = (channelType: string) =>
    dm.ask(`POST resume/requestId/${first}`, stop(dm, [channelType]));
  assert.ok((await resumeOne('OADITA')).body.requestId);
  assert.deepEqual(brief(await dm.live()), [
    '-ACTIVATED',
    '-ACTIVATED',
    '+',
    '+CLOSURE_PROCESSING',
  ]);
  assert.equal((await resumeOne('OADITA')).status, 409);
  pass(1);
  assert.deepEqual(brief(await dm.live()), ['-ACTIVATED', '-ACTIVATED', '+', '+']);
  await resumeOne('ZOMATO');
  await resumeOne('SWIGGY');
  pass(1);
  assert.equal((await dm.ask(`GET request/${first}`)).body.currentStatus, 'CLOSED');

  const second = await start();
  const all = await dm.ask(`GET user/${LINE_MANAGER}/requestId/${second}/manual/closure`);
  assert.equal(all.body.resumedChannels.length, 3);
  const details = async () => (await dm.ask(`GET request/${second}`)).body.currentStatus;
  assert.equal(await details(), 'CLOSURE_PROCESSING');
  pass(1);
  assert.equal(await details(), 'CLOSED');
  const offline = await dm.adapter(`offlineStores?employeeId=${LINE_MANAGER}`);
  assert.ok(!offline.storeInfoList.some(({ storeId }: { storeId: string }) => storeId === STORE));
});

test('a manager of 25 stores pages through requests and stores, and filters them', async () => {
  // In a month's first hours it has no requests yet.
  await call('front', 'POST /control/reset', { body: { now: '2031-03-04T15:00:00' } });
  const dm = await as(EAST_MANAGER);
  const page = async (pageNo: number, statuses: string[], start = 'THIS_MONTH') =>
    (
      await dm.ask(`POST requestHistory?pageNo=${pageNo}&pageSize=10`, {
        userId: EAST_MANAGER,
        start,
        statuses,
      })
    ).body;
  const everything = ['ACTIVATED', 'PENDING', 'CLOSED', 'PROCESSING'].concat(
    'MODIFICATION_PROCESSING',
    'MODIFICATION_PENDING',
  );
  const last = await page(2, everything);
  assert.deepEqual([last.totalElements, last.totalPages, last.content.length], [23, 3, 3]);
  const modified = await page(0, ['MODIFICATION_PENDING', 'MODIFICATION_PROCESSING']);
  assert.deepEqual(
    modified.content.map((entry: RequestEntry) => entry.currentStatus),
    ['MODIFICATION_APPROVAL_PENDING', 'MODIFICATION_APPROVED_AND_PROCESSING'],
  );
  assert.equal((await page(0, everything, 'LAST_MONTH')).totalElements, 4);

  const query = `userId=${EAST_MANAGER}`;
  const { body: rows } = await dm.ask(`GET store/bulk/status?${query}&pageNo=2&pageSize=10`);
  assert.deepEqual([rows.length, rows[4].channels.length], [5, 3]);
  const { body: counts } = await dm.ask(`POST stores/summary/requests/count?${query}`);
  for (const [filter, count] of [
    ['ALL', counts.all],
    ['FULLY_OFFLINE', counts.fullyOffline],
    ['PARTIALLY_OFFLINE', counts.partiallyOffline],
  ]) {
    const path = `stores/summary/requests?${query}&storeSummaryStatus=${filter}`;
    const { body: stores } = await dm.ask(`POST ${path}`);
    assert.ok(count > 0);
    assert.equal(stores.length, count);
  }
  const { requests } = (await dm.ask(`POST stores/summary?${query}`)).body;
  assert.deepEqual(requests, {
    fullyOffline: counts.fullyOffline,
    partiallyOffline: counts.partiallyOffline,
    pendingRequest: 3,
  });
});

test('stops within the free count need no approval', async () => {
  await call('front', 'POST /control/olo', { body: { processingMs: 0 } });
  const gdm = await as('10010');
  const statuses = [];
  for (let count = 0; count < 3; count += 1) {
    const { requestId } = (await gdm.ask('POST stop', stop(gdm, ['SWIGGY']))).body;
    statuses.push(brief(await gdm.live())[1]);
    await gdm.ask(`GET user/10010/requestId/${requestId}/manual/closure`);
  }
  assert.deepEqual(statuses, ['-ACTIVATED', '-ACTIVATED', '+PENDING']);
});

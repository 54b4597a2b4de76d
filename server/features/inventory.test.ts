/*
 * Follows requests to take inventory items off sale through the served app: stopping, extending
 * and resuming, decisions by a manager, filtered reports, retries and the counts managers see. A
 * helper signs an employee in and wraps the calls, filling in store and employee codes. Time
 * passes by moving the shared clock instead of waiting, so remaining times can be checked to the
 * minute. Steps within a test build on each other, mostly through the `requestId` of the first
 * reply.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type {
  InventoryStatus,
  OffItem,
  Report,
  ReportQuery,
  StoredRequest,
} from '../../app/features/inventory/records';
import { clock, minutesFrom } from '../core/clock';
import { call, serveTests, signIn } from '../testing';

serveTests();

/** This store has no requests at first. */
const STORE = 'KRV67118';
const NORTH_MANAGER = '10020';
const SOUTH_MANAGER = '10021';

const as = async (employeeCode: string) => {
  const { access_token: token } = await signIn(employeeCode);
  // Method and path come in one string with a single space between them; anything after a second
  // space would be lost.
  const ask = (request: string, body?: unknown) => {
    const [method, path] = request.split(' ');
    return call('adapter', `${method} /v1/inventory/${path}`, { token, body });
  };
  return {
    ask,
    status: async (storeId = STORE): Promise<InventoryStatus> =>
      (await ask(`GET getStoreStatus?storeId=${storeId}`)).body,
    // `fields` comes last, so a test can replace the store or the approver, or add the `requestId`
    // that extending and resuming refer to.
    send: (what: string, items: object[], fields: object = {}) =>
      ask(`POST ${what}`, {
        storeId: STORE,
        createdByUserEmployeeCode: employeeCode,
        approverEmployeeCode: null,
        items,
        ...fields,
      }),
    // The signed-in employee goes in under both names, so that one body serves approving and
    // rejecting.
    decide: (how: 'approve' | 'reject', requestId: number) =>
      ask(`POST ${how}`, {
        requestId,
        approverEmployeeCode: employeeCode,
        rejectedByUserEmployeeCode: employeeCode,
        approverComments: 'No',
      }),
    // Unless `fields` says otherwise, the report runs from 1970 to the present time of the clock.
    report: async (fields: Partial<ReportQuery>): Promise<Report> => {
      const day = { fromDate: 0, toDate: clock.now().getTime() };
      return (await ask('POST report', { employeeId: employeeCode, ...day, ...fields })).body;
    },
  };
};

const onion = {
  itemId: 'I1001',
  duration: '00:45',
  reason: 'Quality Issue',
  channel: 'ALL',
  turnOffProducts: [{ menuId: 'M101', menuName: '101-Farm Pizza' }],
};

/**
 * Moves on from the clock's own time, so calls add up: 15 and then 31 make 46 minutes.
 */
const pass = (minutes: number) => clock.set(minutesFrom(clock.now(), minutes));

/**
 * Pairs of item id and minutes left. The server gives seconds, and a begun minute counts as a
 * whole one: 5,395 seconds give 90.
 */
const timesLeft = ({ list = [] }: InventoryStatus) =>
  list.flatMap(({ items = [] }) =>
    items.map(({ id, remainingTime = 0 }: OffItem) => [id, Math.ceil(remainingTime / 60)]),
  );

test('items go off, stay off longer and come back', async () => {
  const dm = await as(NORTH_MANAGER);
  assert.equal((await dm.status()).inventoryStatus, 'ON');
  const { body: reply } = await dm.send('stop', [onion, { ...onion, itemId: 'I1301' }]);
  assert.equal(reply.storeId, STORE);
  const { requestId } = reply;
  // Right after the request the items are not off yet, even though a manager sent it. That shows
  // once time has passed.
  assert.equal((await dm.status()).list?.[0].status, 'APPROVAL_INITIATED');
  pass(15);
  const off = await dm.status();
  assert.deepEqual([off.inventoryStatus, off.inventoryItemCount], ['OFF', 2]);

  // Only the first item is extended. It has 30 of its 45 minutes left, and 60 more make 90, while
  // the other keeps its 30.
  await dm.send('extend', [{ ...onion, duration: '01:00' }], { requestId });
  assert.deepEqual(timesLeft(await dm.status()), [
    ['I1001', 90],
    ['I1301', 30],
  ]);
  // Now 46 minutes have passed, one more than the second item was off for, so only the extended
  // one remains.
  pass(31);
  assert.equal((await dm.status()).inventoryItemCount, 1);
  // No items are named here, and the whole request is resumed, as the empty list afterwards shows.
  assert.deepEqual((await dm.send('resume', [], { requestId })).body, {
    requestId,
    storeId: STORE,
  });
  assert.deepEqual((await dm.status()).list, []);
  pass(1);
  const { body: details } = await dm.ask(`GET inventoryDetailsByRequest?requestId=${requestId}`);
  assert.equal(details.inventoryRequestStatus, 'COMPLETED');
  const { body: earlier } = await dm.ask(`GET previousRequest?storeId=${STORE}`);
  // Both items are still listed, also the one whose time ran out by itself.
  assert.equal(earlier.Items.length, 2);
});

test('a manager decides on requests and extensions that need it', async () => {
  await call('front', 'POST /control/reset', { body: { now: '2031-03-04T15:00:00' } });
  const [sm, dm] = [await as('10015'), await as(NORTH_MANAGER)];
  const atStore = { storeId: 'KRV66120' };
  // Without an approver the request of this employee is refused; the same items with one are
  // accepted.
  assert.equal((await sm.send('stop', [onion], atStore)).status, 403);
  const approver = { ...atStore, approverEmployeeCode: NORTH_MANAGER };
  const { requestId } = (await sm.send('stop', [onion], approver)).body;
  // The sender cannot approve their own request. The approver can do so once, and a second
  // approval conflicts with the first.
  assert.equal((await sm.decide('approve', requestId)).status, 403);
  assert.equal((await dm.decide('approve', requestId)).body, '');
  assert.equal((await dm.decide('approve', requestId)).status, 409);
  pass(1);

  const find = async (status: string) => {
    const { inventoryRequests = [] } = await dm.report({
      storeIds: ['KRV66120'],
      statuses: [status],
    });
    return inventoryRequests.find((one: StoredRequest) => one.requestId === requestId);
  };
  const more = { ...approver, requestId };
  await sm.send('extend', [{ ...onion, duration: 'EOD' }], more);
  // While an extension waits, the report has the same `requestId` twice: as the approved request
  // and as the pending extension.
  assert.equal((await find('APPROVED'))?.inventoryRequestActiveStatus, 'EXTEND_APPROVAL_PENDING');
  assert.equal((await find('PENDING'))?.items?.[0].eodFlag, true);
  // Rejecting the extension leaves the approved request with its 45 minutes. The extension moves
  // to the rejected ones with its comment.
  await dm.decide('reject', requestId);
  assert.equal(await find('PENDING'), undefined);
  assert.equal((await find('APPROVED'))?.items?.[0].duration, 45);
  assert.equal((await find('REJECTED'))?.approverComments, 'No');
});

test('the report holds what its filters want, and a failed request can be tried again', async () => {
  await call('front', 'POST /control/reset', { body: { now: '2031-03-04T15:00:00' } });
  const dm = await as(SOUTH_MANAGER);
  // A date and time without a zone is read in the local zone of the process, so the day starts at
  // local midnight.
  const today = { storeIds: ['KRV71019'], fromDate: new Date('2031-03-04T00:00').getTime() };
  const count = async (fields: Partial<ReportQuery>) =>
    (await dm.report({ ...today, ...fields })).inventoryRequests?.length;
  assert.equal(await count({}), 9);
  assert.equal(await count({ statuses: ['APPROVED'] }), 5);
  assert.equal(await count({ categories: ['Pies'] }), 2);
  assert.equal(await count({ fromDuration: 361, toDuration: null }), 2);
  // A report that finds nothing leaves the field out instead of sending an empty list, which is
  // why other places default it to `[]`.
  assert.equal((await dm.report({ storeIds: [STORE] })).inventoryRequests, undefined);

  const { inventoryRequests = [] } = await dm.report({ ...today, statuses: ['FAILED'] });
  // Relies on the order of the report: the first failed request cannot be retried, the second can.
  // Afterwards only the first still counts as failed.
  const [hopeless, failed] = inventoryRequests;
  assert.equal((await dm.ask(`POST retry?requestId=${hopeless.requestId}`)).status, 409);
  assert.equal((await dm.ask(`POST retry?requestId=${failed.requestId}`)).body, '');
  assert.equal(await count({ statuses: ['FAILED'] }), 1);
});

test('managers see how many of their stores have items off or wait for them', async () => {
  const dm = await as(SOUTH_MANAGER);
  const { body: counts } = await dm.ask(`GET storeListing?employeeId=${SOUTH_MANAGER}`);
  assert.deepEqual(counts, { offlineStores: 3, newInventoryOffRequests: 3 });
  const query = `employeeId=${SOUTH_MANAGER}&inventoryRequestStatus=PENDING`;
  const { body: stores } = await dm.ask(`GET storeInfoByStatus?${query}`);
  // Comparing arrays checks the order of the stores as well as which ones are included.
  assert.deepEqual(
    stores.map(({ storeId }: { storeId: string }) => storeId),
    ['KRV71019', 'KRV71203', 'KRV72011'],
  );
});

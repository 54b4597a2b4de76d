import assert from 'node:assert/strict';
import { test } from 'node:test';
import { call, serveTests, signIn } from '../testing';

serveTests();

const SOUTH_MANAGER = '10021';

test('the stores with inventory requests follow the decisions on them', async () => {
  const { access_token: token } = await signIn(SOUTH_MANAGER);
  const ask = async (request: string, body?: unknown) => {
    const [method, path] = request.split(' ');
    return (await call('adapter', `${method} /v1/inventory/${path}`, { token, body })).body;
  };
  const counts = () => ask(`GET storeListing?employeeId=${SOUTH_MANAGER}`);
  assert.deepEqual(await counts(), { offlineStores: 1, newInventoryOffRequests: 1 });
  const query = `employeeId=${SOUTH_MANAGER}&inventoryRequestStatus=PENDING`;
  assert.deepEqual(
    (await ask(`GET storeInfoByStatus?${query}`)).map(
      ({ storeId }: { storeId: string }) => storeId,
    ),
    ['KRV71019'],
  );
  const approval = { requestId: 70105, approverEmployeeCode: SOUTH_MANAGER };
  assert.equal(await ask('POST approve', approval), '');
  assert.deepEqual(await counts(), { offlineStores: 2, newInventoryOffRequests: 0 });
});

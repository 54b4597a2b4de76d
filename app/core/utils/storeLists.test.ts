import { getStoreId, getStoreList, getStoreListWithName } from './storeLists';

const ids = ['KRV66120', 'KRV64030'];
const records = ids.map((storeId) => ({ storeId, address: `${storeId} road` }));
const employee = { storeId: ids, storesWithName: records, stores: records };

test.each([
  ['DM', false, ['All Stores', ...ids]],
  ['Corp User', false, ['All Stores', ...ids]],
  ['DM', true, ids],
  ['GDM', false, ids],
  ['DYDM', false, ids],
  [undefined, false, ids],
])('ids for %p, plain %p', (userType, plain, expected) => {
  expect(getStoreList(employee, userType, plain)).toEqual(expected);
});

test('an entry for all stores comes first', () => {
  const all = { storeId: 'All Stores', address: 'All Stores' };
  expect(getStoreListWithName(employee, 'Corp User')).toEqual([all, ...records]);
});

test.each([undefined, {}, { storeId: [] }])('no stores in %p', (details) => {
  expect(getStoreList(details, 'DM')).toEqual([]);
});

test('the label of a store, and of all stores', () => {
  expect(getStoreId(employee, { storeId: 'All Stores' })).toBe('All Stores (2)');
  expect(getStoreId(employee, records[0])).toBe('KRV66120');
  expect(getStoreId(employee, {})).toBe('');
  expect(getStoreId(employee, undefined)).toBe('');
});

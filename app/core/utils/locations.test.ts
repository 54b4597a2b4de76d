import { sortedRegion, sortedStores } from './locations';

const stores = (...names: (string | undefined)[]) => names.map((storeDesc) => ({ storeDesc }));

test('sorts without regard to case behind the entry for all', () => {
  const list = stores('All Stores', 'zeta', 'Alpha', '9 Lane', 'alpha');
  expect(sortedStores(list)).toEqual(stores('All Stores', '9 Lane', 'Alpha', 'alpha', 'zeta'));
  expect(list[1].storeDesc).toBe('zeta');
});

test('gives nothing for an empty list and for entries without a name', () => {
  expect(sortedRegion([])).toEqual([]);
  expect(sortedStores(stores('All Stores', 'zeta', undefined))).toEqual([]);
});

import { getAppRole, isOLORolledOutStore } from './roles';

test('server roles become app roles', () => {
  const roles = ['Shift Manager', 'GDM', 'DYDM', 'Corp User', 'Trainer', undefined];
  expect(roles.map(getAppRole)).toEqual(['GDM', 'GDM', 'DYDM', 'Corp User', 'DM', 'DM']);
});

const closed = { rolledOutForAllStores: false, locations: ['KRV64030'] };
const storeManager = { appRole: 'GDM', storeId: ['KRV66120'] };

test.each([
  ['a store manager of another store', closed, storeManager, false],
  ['a store manager of an open store', { ...closed, locations: ['KRV66120'] }, storeManager, true],
  ['open to all stores', { ...closed, rolledOutForAllStores: true }, storeManager, true],
  ['a shift manager', closed, { ...storeManager, appRole: 'Shift Manager' }, true],
  ['no store', closed, { ...storeManager, storeId: [] }, true],
  ['an empty roll-out record', {}, storeManager, true],
  ['no employee details', closed, undefined, true],
])('OLO for %s', (_, rollOut, employee, expected) => {
  expect(isOLORolledOutStore(rollOut, employee)).toBe(expected);
});

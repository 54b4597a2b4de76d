import { type AppStore, provideStore } from '@/core/store';
import { canDecide } from './requestActions';

const NONE = 'ACCESS_NONE';

test.each([
  ['DM', {}, true],
  ['DM', { approve_olo: NONE }, true],
  ['DM', { approve_olo: NONE, view_olo: NONE }, false],
  ['GDM', {}, false],
  ['Corp User', { approve_olo: NONE }, false],
  ['Corp User', {}, true],
])('a %s with %j decides on requests: %s', (appRole, oloAccess, expected) => {
  const homeState = {
    employeeDetails: { appRole },
    accessLevel: { oloAccess },
    inventoryAccessLevel: {},
  };
  provideStore(() => ({ getState: () => ({ homeState }) }) as unknown as AppStore);
  expect(canDecide({ currentStatus: 'PENDING' })).toBe(expected);
  expect(canDecide({ currentStatus: 'CLOSED' })).toBe(false);
});

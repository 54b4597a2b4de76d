/*
 * Checks what the session getters answer for a given state, without a real store. A test first
 * puts a plain object in place as the state, then calls the getters, which read it through
 * getStore. The cases cover a signed-out state, a state without its records, and employees whose
 * roles decide which type, store and rules apply.
 */
import type { AppStore } from '@/core/store';
import { provideStore } from '@/core/store';
import * as session from './session';

// Rejects on each call, so getDeviceID can only take its catch branch and answer ''.
jest.mock('@/platform/device', () => ({ getUniqueId: jest.fn().mockRejectedValue(new Error()) }));

const signedOut = {
  signUpState: { loggedInEmpId: null, loginUserData: {}, mobileNumber: '' },
  homeState: { userType: 'GDM', storeId: '', selectedStore: '', employeeDetails: null },
};

/**
 * provideStore also forgets the store created before, so the new state holds from the next getter
 * call on. Only getState is needed, hence the cast.
 */
const useState = (state: object) =>
  provideStore(() => ({ getState: () => state }) as unknown as AppStore);

/**
 * `home` is spread last, so a test can replace single homeState fields, such as userType.
 */
const useEmployee = (appRole: string, home: object = {}) =>
  useState({
    signUpState: {
      loggedInEmpId: 'E1',
      loginUserData: { access_token: 'token' },
      mobileNumber: '9876543210',
    },
    homeState: {
      userType: 'GDM',
      storeId: 'OWN',
      selectedStore: 'PICKED',
      employeeDetails: { appRole, stores: [{ storeId: 'A', city: 'x' }, { storeId: 'B' }] },
      ...home,
    },
  });

test('nobody is signed in', () => {
  useState(signedOut);
  expect(session.getLoggedInEmpId()).toBeNull();
  expect(session.getAccessToken()).toBe('');
  // employeeDetails is null here, so optional chaining gives undefined. Nothing throws, and the
  // getter's failure value null isn't used.
  expect(session.getUserType()).toBeUndefined();
  expect(session.getNewUserType()).toBeUndefined();
  expect(session.getNewRoleBasedIsGDMOrLower()).toBe(false);
  expect(session.getLoggedInUserStores()).toBeUndefined();
  expect(session.getStoreDetailsForGDM()).toBeNull();
});

test('missing records in the state give empty values', async () => {
  // Without signUpState and homeState the reads throw, and each getter returns its own failure
  // value: null for ids, '' for texts.
  useState({});
  expect(session.getLoggedInEmpId()).toBeNull();
  expect(session.getAccessToken()).toBe('');
  expect(session.getFormattedMobileNo()).toBe('');
  expect(session.getLoggedInUserStoreIds()).toBeNull();
  expect(await session.getDeviceID()).toBe('');
});

test("the session returns the employee's data", () => {
  useEmployee('AM');
  expect(session.getLoggedInEmpId()).toBe('E1');
  expect(session.getAccessToken()).toBe('token');
  expect(session.getFormattedMobileNo()).toBe('******3210');
  expect(session.getLoggedInUserStores()).toEqual(['A', 'B']);
  expect(session.getLoggedInUserStoreIds()).toEqual([{ storeId: 'A' }, { storeId: 'B' }]);
  expect(session.getStoreDetailsForGDM()).toEqual({ storeId: 'A', city: 'x' });
});

// The type is migrated from the upper-cased role, the role from the text as it is. So "Shift
// Manager" becomes SM as a role but stays SHIFT MANAGER as a type.
test.each([
  ['AM', 'CM', 'CM', true],
  ['CH', 'CBH', 'CBH', false],
  ['Shift Manager', 'SM', 'SHIFT MANAGER', true],
  ['Trainer', 'Trainer', 'TRAINER', false],
])('the role %s', (appRole, role, type, isGDMOrLower) => {
  useEmployee(appRole);
  expect(session.getUserType()).toBe(appRole);
  expect(session.getNewUserRole()).toBe(role);
  expect(session.getNewUserType()).toBe(type);
  expect(session.getNewRoleBasedIsGDMOrLower()).toBe(isGDMOrLower);
});

test.each([
  ['GDM', 'OWN'],
  ['DM', 'PICKED'],
  ['DYDM', 'PICKED'],
  ['Corp User', 'PICKED'],
  ['CM', null],
])('the store of a %s', (userType, store) => {
  // The role stays DM in all rows: getStoreID goes by homeState.userType, not by appRole.
  useEmployee('DM', { userType });
  expect(session.getStoreID()).toBe(store);
});

// hasRole compares exactly, so "rbh" fails isUserRBH and passes only isUserRbhOrCorp, which
// compares in upper case, and isUserCmAndAbove, which holds for whatever it doesn't exclude.
test.each([
  ['DM', 'isUserCM isUserCmAndAbove'],
  ['ZM', 'isUserCBH isUserCbhPlusUser isUserCmAndAbove'],
  ['RM', 'isUserRBH isUserRbhPlusUser isUserCbhPlusUser isUserRbhOrCorp isUserCmAndAbove'],
  [
    'Corp User',
    'isUserCorpUser isUserRbhPlusUser isUserCbhPlusUser isUserRbhOrCorp isUserCmAndAbove',
  ],
  ['rbh', 'isUserRbhOrCorp isUserCmAndAbove'],
  ['DYDM', 'isUserGdmOrStoreManager'],
  ['SM', ''],
])('what a %s is', (appRole, expected) => {
  useEmployee(appRole);
  const rules = [
    session.isUserGdmOrStoreManager,
    session.isUserCM,
    session.isUserCBH,
    session.isUserRBH,
    session.isUserCorpUser,
    session.isUserRbhPlusUser,
    session.isUserCbhPlusUser,
    session.isUserRbhOrCorp,
    session.isUserCmAndAbove,
  ];
  // Arrow functions take the name of their constant. The names are joined in the order of `rules`,
  // so the expected texts must keep that order.
  const held = rules.filter((rule) => rule()).map(({ name }) => name);
  expect(held.join(' ')).toBe(expected);
});

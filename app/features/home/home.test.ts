import { AppConfig } from '@/core/config';
import { type Feature, provideFeatures } from '@/core/feature';
import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import { KEY_VALUE, StorageUtils } from '@/core/storage';
import { getStore, provideStore } from '@/core/store';
import { setEmployeeIDAction, signUpSlice } from '@/features/signIn/state';
import { apiClient } from '@/network/apiClient';
import { setNetworkStatus } from '@/state/connectivity';
import {
  autoResumeAction,
  chooseStore,
  fetchEmployeeDetailsAction,
  getStoreStatusAction,
  setSelectedStoreData,
} from '@/state/home';
import { configureStore } from '@/state/store';
import { home } from '.';
import { getHomeColumn, getOlderHomeColumn } from './column';

jest.mock('@/network/apiClient', () => ({ apiClient: jest.fn() }));

const state = () => getStore().getState();
const ask = async (action: { type: string }, answer?: unknown) => {
  if (answer !== undefined) jest.mocked(apiClient).mockResolvedValueOnce(answer);
  getStore().dispatch(action);
  await new Promise((resolve) => setTimeout(resolve));
};
const employee = (appRole: string, ...storeId: string[]) => ({
  employeeCode: '7',
  appRole,
  storeId,
  stores: storeId.map((id) => ({ storeId: id })),
});
const arrive = (record: object) => ask(fetchEmployeeDetailsAction('7'), record);

const moved = jest.fn();
const other: Feature = {
  slices: [signUpSlice],
  whenStoreIsChosen: ({ storeId }) => {
    moved(storeId);
    return [];
  },
};

let stored: Record<string, unknown>;
beforeEach(() => {
  stored = {};
  jest
    .spyOn(StorageUtils, 'getDataWithKey')
    .mockImplementation(async (key) => stored[key] as never);
  jest.spyOn(StorageUtils, 'remove').mockImplementation((...keys) => {
    for (const key of keys) delete stored[key];
  });
  jest.spyOn(StorageUtils, 'setData').mockImplementation((values) => {
    Object.assign(stored, values);
  });
  jest.mocked(apiClient).mockReset().mockResolvedValue(null);
  moved.mockClear();
  provideFeatures([other, home]);
  provideStore(() => configureStore([other, home]).store);
  getStore().dispatch(setEmployeeIDAction('7'));
});

test.each([
  ['GDM', ['A'], '', 'GDM', 'A', 'A'],
  ['Shift Manager', ['A', 'B'], '', 'GDM', 'A', 'A'],
  ['GDM', [], '', 'GDM', 'All Stores', 'All Stores'],
  ['DYDM', ['A', 'B'], '', 'DYDM', 'A', 'A'],
  ['DYDM', ['A', 'B'], 'B', 'DYDM', 'B', 'B'],
  ['DYDM', ['A', 'B'], 'C', 'DYDM', 'A', 'A'],
  ['AM', ['A', 'B'], '', 'DM', 'All Stores', 'All Stores'],
  ['DM', ['A', 'B'], 'B', 'DM', '', 'B'],
  ['Corp User', ['A'], '', 'Corp User', 'All Stores', 'All Stores'],
])('a %s of %j who had picked "%s" works as %s', async (...row) => {
  const [role, stores, picked, userType, storeId, selectedStore] = row;
  getStore().dispatch(setSelectedStoreData(picked));
  await arrive(employee(role, ...stores));
  expect(state().homeState).toMatchObject({
    userType,
    storeId,
    selectedStore,
    totalStoreListCount: stores.length,
    homeScreenLoader: false,
  });
  // The other features are told once. Open forms keep their store.
  await arrive(employee(role, ...stores));
  expect(moved.mock.calls).toEqual([[selectedStore]]);
});

test('the id of a single store may come without a list', async () => {
  await arrive({ ...employee('DM'), storeId: 'A', stores: null });
  expect(state().homeState).toMatchObject({
    employeeDetails: { storeId: ['A'], stores: [] },
    totalStoreListCount: 1,
  });
});

const refusal = { error_code: 1044, error: 'No store', error_description: 'No store' };

test('a refusal of the employee is shown until a later look-up succeeds', async () => {
  await arrive(refusal);
  expect(state().homeState).toMatchObject({ errorData: refusal, homeScreenLoader: false });
  expect(stored).toEqual({});
  await arrive(employee('GDM', 'A'));
  expect(state().homeState.errorData).toBe('');
  await arrive(refusal);
  expect(state().homeState).toMatchObject({ errorData: refusal, storeId: 'A' });
});

test("another employee's record is never taken, and ends the session if there is no own one", async () => {
  stored[KEY_VALUE.EMPLOYEE_DETAILS] = employee('GDM', 'A');
  await arrive({ ...employee('GDM', 'B'), employeeCode: '8' });
  expect(state().homeState.storeId).toBe('A');
  stored[KEY_VALUE.EMPLOYEE_DETAILS] = { ...employee('GDM', 'C'), employeeCode: '8' };
  stored[KEY_VALUE.LOGIN_USER_DATA] = { access_token: 'a' };
  await arrive({ ...employee('GDM', 'B'), employeeCode: '8' });
  expect(stored).toEqual({ [KEY_VALUE.LOGIN_USER_TYPE]: 'GDM' });
});

test('the home looks up the employee until they are known or have signed out', async () => {
  stored[KEY_VALUE.LOGIN_USER_DATA] = { access_token: 'a' };
  jest.useFakeTimers();
  const server = jest.mocked(apiClient);
  server
    .mockReturnValueOnce(new Promise(() => {}))
    .mockRejectedValueOnce({ status: 200, statusText: '' })
    .mockRejectedValueOnce({ error: 'Down', error_code: 500 })
    .mockResolvedValueOnce('')
    .mockResolvedValueOnce({ message: 'We are back soon' })
    .mockResolvedValueOnce(employee('GDM', 'A'));
  getStore().dispatch(fetchEmployeeDetailsAction('7'));
  await jest.advanceTimersByTimeAsync(16_000);
  expect(state().homeState).toMatchObject({ homeScreenLoader: true, errorData: '' });
  await jest.advanceTimersByTimeAsync(60_000);
  expect(state().homeState).toMatchObject({ homeScreenLoader: false, storeId: 'A' });
  expect(server).toHaveBeenCalledTimes(6);
  expect(stored[KEY_VALUE.LOGIN_USER_DATA]).toBeDefined();

  getStore().dispatch({ type: LOGOUT_ACTION_SUCCESS });
  getStore().dispatch(setEmployeeIDAction('7'));
  getStore().dispatch(fetchEmployeeDetailsAction('7'));
  await jest.advanceTimersByTimeAsync(1000);
  getStore().dispatch({ type: LOGOUT_ACTION_SUCCESS });
  await jest.advanceTimersByTimeAsync(60_000);
  expect(server).toHaveBeenCalledTimes(7);
  jest.useRealTimers();
});

test('back online, the home reloads its store, and the rights that are unknown', async () => {
  await arrive(employee('GDM', 'A'));
  const asked = () => home.whenOnline?.() ?? [];
  const ofStore = ['GET_STORE_STATUS_ACTION', 'FETCH_CHANNEL_LIST_HOME'];
  const [first, ...others] = asked();
  await ask(first, { view_checklist: 'ACCESS_FULL' });
  expect(state().homeState.checklistAccessType).toBe('ACCESS_FULL');
  expect(asked()).toEqual(others);
  for (const action of others.slice(0, -2)) await ask(action, { oloAccess: {} });
  expect(asked().map(({ type }) => type)).toEqual(ofStore);
});

test('rights that are known stay if the server fails when the session is renewed', async () => {
  const rights = { oloAccess: { approve_olo: 'ACCESS_NONE' } };
  const renew = async (answer: Promise<unknown>) => {
    jest.mocked(apiClient).mockReturnValue(answer);
    for (const action of home.whenSignedIn?.('7') ?? []) await ask(action);
    return state().homeState.accessLevel;
  };
  expect(await renew(Promise.resolve(rights))).toEqual(rights);
  expect(await renew(Promise.reject({ error: 'Down' }))).toEqual(rights);
});

test('a store that was taken away leaves the home when the session is renewed', async () => {
  await arrive(employee('DM', 'A', 'B'));
  getStore().dispatch(setSelectedStoreData('A'));
  jest.mocked(apiClient).mockResolvedValueOnce(employee('DM', 'B', 'C'));
  for (const action of home.whenSignedIn?.('7') ?? []) await ask(action);
  expect(state().homeState).toMatchObject({ selectedStore: 'All Stores', totalStoreListCount: 2 });
});

test('a changed role is noticed once the phone is online', async () => {
  await arrive(employee('DM', 'A', 'B'));
  await ask(fetchEmployeeDetailsAction('7'));
  await ask(setNetworkStatus(true), employee('GDM', 'B'));
  expect(state().homeState).toMatchObject({ userType: 'GDM', storeId: 'B' });
});

const MINUTE = 60_000;
const off = (stopFor: number, begun: number, remainingTime?: number | null) => ({
  channelName: 'Swiggy',
  status: 'OFF' as const,
  stopFor,
  actionTimeStamp: Date.now() - begun,
  remainingTime,
});
const status = (storeId: string, requestStatus: string, ...stopped: object[]) => ({
  storeId,
  requestId: 3,
  requestStatus,
  channelStatus: [{ channelName: 'Zomato', status: 'ON' }, ...stopped],
});

test('channels are shown for their own store only', async () => {
  await arrive(employee('DM', 'A', 'B'));
  getStore().dispatch(setSelectedStoreData('A'));
  await ask(getStoreStatusAction('A'), status('A', 'APPROVED', off(15, 0)));
  expect(state().homeState).toMatchObject({
    getStoreStatus: [{ channelName: 'Swiggy' }],
    oloOffRequestId: 3,
    storeStatusLoader: false,
  });
  getStore().dispatch(setSelectedStoreData('B'));
  expect(state().homeState).toMatchObject({ getStoreStatus: [], oloOffRequestId: null });
  await ask(getStoreStatusAction('A'), status('A', 'APPROVED', off(15, 0)));
  await ask(getStoreStatusAction('B'), status('A', 'APPROVED', off(15, 0)));
  expect(state().homeState).toMatchObject({ getStoreStatus: [], storeStatusLoader: false });
});

test.each([
  ['is over', 'APPROVED', [off(15, 16 * MINUTE)], true],
  ['was extended', 'APPROVED', [off(15, 5 * MINUTE)], false],
  ['was ended by others', 'COMPLETED', [off(15, 16 * MINUTE)], false],
  [
    'is over for the longest, not the latest',
    'APPROVED',
    [off(60, 61 * MINUTE), off(15, 0)],
    false,
  ],
  ['runs on by the server', 'APPROVED', [off(15, 75 * MINUTE, 60)], false],
  ['is over by the server', 'APPROVED', [off(15, 0, 0)], true],
  ['nobody can tell the end of', 'APPROVED', [], false],
])('a switch-off that %s', async (_, requestStatus, stopped, isResumed) => {
  await arrive(employee('GDM', 'A'));
  jest.mocked(apiClient).mockClear();
  await ask(autoResumeAction('A'), status('A', requestStatus, ...stopped));
  const calls = jest.mocked(apiClient).mock.calls.map(([request]) => request);
  expect(calls.map(({ url }) => url)).toEqual([
    '/v1/olo/storeStatus?storeId=A',
    ...(isResumed ? ['/v1/olo/resume'] : []),
    '/v1/olo/storeStatus?storeId=A',
  ]);
  if (isResumed) {
    expect(calls[1].data).toMatchObject({
      storeId: 'A',
      requestId: 3,
      actions: [{ channelName: 'Swiggy', action: 'RESUME', stopFor: 0 }],
    });
  }
});

test('the end of a switch-off is looked up until there is an answer, and only for the shown store', async () => {
  await arrive(employee('DM', 'A', 'B'));
  getStore().dispatch(setSelectedStoreData('A'));
  const server = jest.mocked(apiClient).mockClear();
  jest.useFakeTimers();
  const noAnswer = { code: 'ERR_NETWORK' };
  server.mockRejectedValueOnce(noAnswer).mockRejectedValueOnce(noAnswer);
  getStore().dispatch(autoResumeAction('A'));
  await jest.advanceTimersByTimeAsync(10 * MINUTE);
  // The last one is for the home, as always.
  expect(server).toHaveBeenCalledTimes(4);

  server.mockRejectedValueOnce(noAnswer);
  getStore().dispatch(autoResumeAction('A'));
  await jest.advanceTimersByTimeAsync(1000);
  getStore().dispatch(setSelectedStoreData('B'));
  await jest.advanceTimersByTimeAsync(10 * MINUTE);
  expect(server).toHaveBeenCalledTimes(5);
  jest.useRealTimers();
});

test('a sign-out leaves nothing of the employee', async () => {
  const before = state().homeState;
  await arrive(employee('DM', 'A', 'B'));
  const chosen = home.storeOrigins?.other.choose({ storeId: 'B' }) ?? [];
  for (const action of chosen) getStore().dispatch(action);
  await ask({ type: LOGOUT_ACTION_SUCCESS });
  expect(state().homeState).toEqual(before);
});

const store = 'requests inventory checklists performance csat tasks announcements';
test.each([
  ['Brontal', 'GDM', 'A', store],
  ['Brontal', 'DYDM', 'A', store],
  ['Brontal', 'SM', 'A', 'requests approval inventory csat tasks announcements'],
  [
    'Brontal',
    'AM',
    'A',
    'requests approval inventory performance checklists visits csat announcements',
  ],
  ['Brontal', 'DM', 'All Stores', 'requests performance checklists visits csat announcements'],
  [
    'Brontal',
    'Corp User',
    'All Stores',
    'performance requests csat visits checklists announcements',
  ],
  ['Brontal', 'Trainer', 'All Stores', 'requests csat announcements'],
  ['TIRVANE', 'RM', 'All Stores', 'performance requests visits checklists announcements'],
  ['BRONTAL_SL', 'GDM', 'A', 'performance'],
  ['BRONTAL_SL', 'AM', 'A', 'performance visits'],
])('the home of %s shows a %s with %s: %s', async (brand, role, picked, expected) => {
  const replaced = jest.replaceProperty(AppConfig, 'brand', { brand_name: brand });
  getStore().dispatch(setSelectedStoreData(picked));
  await arrive(employee(role, 'A', 'B'));
  const column = getHomeColumn({ ...state().homeState, checklistSummaryAccessType: 'ACCESS_FULL' });
  replaced.restore();
  expect(column.join(' ')).toBe(expected);
});

const OF_STORE = 'inventoryStatus inventoryInsights';
test.each([
  [
    'Shift Manager',
    'A',
    `channels ${OF_STORE} csat checklistSummary deliveries truckTracker tasks latestAnnouncements sales`,
  ],
  ['DYDM', 'A', `channels ${OF_STORE} csat checklistSummary deliveries truckTracker tasks sales`],
  ['SM', 'A', `channels approval ${OF_STORE} checklistSummary tasks sales`],
  ['SM', 'All Stores', `channels channelCounts ${OF_STORE} checklistSummary tasks sales`],
  [
    'DM',
    'All Stores',
    `sales channels csat visits deliveries ${OF_STORE} tasks checklistSummary truckTracker latestAnnouncements`,
  ],
  [
    'Corp User',
    'A',
    'sales channels csat deliveries inventoryStatus tasks checklistSummary truckTracker latestAnnouncements',
  ],
])('the older home shows a %s with %s: %s', async (role, picked, expected) => {
  getStore().dispatch(setSelectedStoreData(picked));
  await arrive(employee(role, 'A', 'B'));
  const home = { ...state().homeState, checklistSummaryAccessType: 'ACCESS_FULL' };
  expect(getOlderHomeColumn(home).join(' ')).toBe(expected);
});

test('a selected store is reset if the employee no longer has it', async () => {
  for (const action of chooseStore('A')) getStore().dispatch(action);
  const chosen = () => {
    const { selectedStore, defaultStore, aggregateStoreId } = state().homeState;
    return [selectedStore, defaultStore, aggregateStoreId];
  };
  await arrive(employee('AM', 'A', 'B'));
  expect(chosen()).toEqual(['A', 'A', 'A']);
  await arrive(employee('AM', 'B', 'C'));
  expect(chosen()).toEqual(['All Stores', '', 'All Stores']);
});

/*
 * Checks the rain mode rules, texts, form helpers and write actions as plain functions, without
 * drawing a screen or sending a request. The functions find the user through the global store, so
 * a small store is provided once, and tests switch roles by assigning the shared `appRole` before
 * they ask. Requests are built from a status and its stages alone, with further fields spread in
 * where a test needs them. Tests about remaining time set both the phone's clock and the server's.
 */
import { countAsks } from '@/components/requests/useRunOut';
import { isUserCmAndAbove } from '@/core/session';
import { type AppStore, provideStore } from '@/core/store';
import { noteServerTime } from '@/network/serverClock';
import { createBody, EMPTY, getTicked, holdsAtOnce, toggle } from './creation/newRequest';
import type { RainModeRequest, Stage } from './records';
import { getEnds, isCorpUser, showBottomButtonsOnStatus } from './rules';
import { endRainModeRequest, extendRainModeRequest } from './state';
import {
  calculateRemainingMinutes,
  getApprovalTime,
  getApproverName,
  getReasonDetails,
  getRestrictionTypesAsString,
  getSysfailuresInfo,
  showRemainingTime,
  showTodayDate,
} from './texts';

/**
 * The store below reads this variable anew at each getState(), so an assignment takes effect with
 * the next call. It keeps its last value between tests; a test that depends on the role has to set
 * it first.
 */
let appRole = '';
const stores = [{ storeId: 'KRV66120', address: 'J Block Market' }];

// The cast is needed because the store has only the few fields listed here. If the tested code
// starts to read another part of the state, that part must be added.
beforeAll(() => {
  const getState = () => ({
    signUpState: { loggedInEmpId: '10010' },
    homeState: { employeeDetails: { appRole, stores } },
  });
  provideStore(() => ({ getState }) as unknown as AppStore);
});

/**
 * The other fields stay undefined, so the rules must cope with requests that have no duration,
 * reason or approver.
 */
const request = (generalStatus: string, statusDetail: string, stages: Stage[] = []) =>
  ({ requestStatus: { generalStatus, statusDetail, stages } }) as RainModeRequest;

const CORPORATE = 'Corp User';
const EXTENDING = 'Restrictions Active and Extension Under Processing';

// An empty text means that no button is offered. A new status detail needs a row with all three
// groups, because the groups often differ.
test.each([
  // status, detail, then what corporate users, managers and stores are offered
  ['PENDING', 'Awaiting Approval', '', 'approveReject', ''],
  ['PENDING', 'Approved & Processing', '', '', ''],
  ['ACTIVE', EXTENDING, '', 'approveReject', 'viewOnly'],
  ['ACTIVE', 'Partially Processed', 'viewOnly', 'endView', 'endView'],
  ['ACTIVE', 'Deactivation in Progress', '', '', ''],
  ['ACTIVE', 'Restrictions Active', '', 'extendEnd', 'extendEnd'],
  ['CLOSED', 'Ended Partially', 'viewOnly', 'viewOnly', 'viewOnly'],
  ['CLOSED', 'Denied', '', '', ''],
])('%s, %s', (status, detail, corporate, manager, store) => {
  // The order of the roles matches the expected list below: the first gets the corporate column,
  // the next two the manager column and the last three the store column.
  const offered = [CORPORATE, 'DM', '', 'SM', 'GDM', 'DYDM'].map((role) => {
    appRole = role;
    // Joins the names of all fields that are true. If two buttons were shown at once, the text
    // would be something like "approveReject,viewOnly" and match no column.
    const buttons = Object.entries(showBottomButtonsOnStatus(request(status, detail)));
    return buttons.flatMap(([name, isShown]) => (isShown ? name : [])).join();
  });
  expect(offered).toEqual([corporate, manager, manager, store, store, store]);
});

test('the role decides whether a request takes effect at once, and who may decide on requests', () => {
  // Each role becomes three digits: takes effect at once, may decide, is corporate. "011" shows
  // that a corporate user also passes isUserCmAndAbove, which is why the button rules must test
  // for corporate users first.
  const classes = ['GDM', 'Shift Manager', 'DYDM', 'SM', CORPORATE, 'CM'].map((role) => {
    appRole = role;
    return [holdsAtOnce({}), isUserCmAndAbove(), isCorpUser()].map(Number).join('');
  });
  expect(classes).toEqual(['000', '000', '000', '100', '011', '110']);
  // The role is still CM from the loop, which gave 1 for an empty request. So the status of an
  // existing request outweighs the role, and the GDM case below shows the same the other way
  // round.
  expect(holdsAtOnce(request('PENDING', 'Awaiting Approval'))).toBe(false);
  appRole = 'GDM';
  expect(holdsAtOnce(request('ACTIVE', 'Restrictions Active'))).toBe(true);
});

/**
 * Months count from 0, so this is 4 March, 21:05:00 local time. The end times below have no zone
 * and are meant as local too.
 */
const NOW = new Date(2031, 2, 4, 21, 5).getTime();

// Minutes are rounded to the nearest: 30 seconds left give 1, 29 give 0. Times that have passed,
// can't be read or are missing give 0, never a negative number or NaN.
test.each([
  ['2031-03-04 21:05:30.000000', 1],
  ['2031-03-04 21:05:29.000000', 0],
  ['2031-03-04 22:35:00.000000', 90],
  ['2031-03-04 20:00:00.000000', 0],
  ['soon', 0],
  [undefined, 0],
])('until %s: %i minutes, also on a phone whose clock is wrong', (endTime, minutes) => {
  // The phone is three hours ahead, at 00:05 of the next day. By that clock the end at 22:35 would
  // have passed; the expected 90 minutes come out only if the noted server time is used.
  jest.useFakeTimers({ now: NOW + 3 * 3_600_000 });
  noteServerTime(new Date(NOW).toUTCString());
  expect(calculateRemainingMinutes({ endTime })).toBe(minutes);
  const active = { ...request('ACTIVE', 'Restrictions Active'), duration: { endTime } };
  expect(showRemainingTime(active)).toBe(`Restrictions Active, ${minutes} minutes remaining`);
});

/**
 * Starts from a local hour and converts it to UTC text, so the expected "9.05 AM" holds in
 * whatever time zone the tests run.
 */
const at = (hour: number) => new Date(2031, 2, 4, hour, 5).toISOString();

test('for an approved extension, its approver and time are shown', () => {
  const approval: Stage = {
    stageType: 'APPROVAL',
    approvalStatus: 'APPROVED',
    createdDateTime: at(9),
  };
  const extension: Stage = {
    stageType: 'EXTENSION',
    isSuccess: true,
    extensionStatus: 'EXTENDED',
    createdDateTime: at(21),
    extensionApproval: { approver: { role: 'AM', name: 'Harleen' } },
  };
  const approver = { role: 'DM', name: 'Arvind' };
  // The same request with no stages, with its approval, and with an approved extension on top. The
  // approver's name comes from the request itself until an extension brings its own.
  const told = [[], [approval], [approval, extension]].map((stages) => {
    const one = { ...request('ACTIVE', 'Restrictions Active', stages), approver };
    return [getApproverName(one), getApprovalTime(one)];
  });
  expect(told).toEqual([
    ['DM - Arvind', 'No Data'],
    ['DM - Arvind', '9.05 AM'],
    ['AM - Harleen', '9.05 PM'],
  ]);
});

test('the systems that have failed are listed separately for starting and ending', () => {
  // `isProcessingForClosure` decides which of the two lists a failure belongs to. The label is the
  // part of the status before "_FAILED".
  const failed = (isProcessingForClosure: boolean, processingStatus: string): Stage => ({
    stageType: 'PROCESSING',
    isSuccess: false,
    isProcessingForClosure,
    processingStatus,
    info: 'No answer',
  });
  const stages = [
    failed(false, 'POS_FAILED'),
    { ...failed(false, 'OLO_FAILED'), isSuccess: true },
    failed(true, 'SDS_FAILED'),
  ];
  // OLO has a failed status text but `isSuccess: true`, and it's expected in neither list: the
  // flag counts, not the text.
  const one = request('ACTIVE', 'Partially Processed', stages);
  expect(getSysfailuresInfo(one, true)).toEqual([{ label: 'POS', status: 'No answer' }]);
  expect(getSysfailuresInfo(one, false)).toEqual([{ label: 'SDS', status: 'No answer' }]);
  expect(getSysfailuresInfo({}, true)).toEqual([]);
});

test('texts for reasons, restrictions and days', () => {
  expect(getReasonDetails({ reason: { reason: 'Others', other: 'Flood' } })).toBe('Flood');
  expect(getReasonDetails({ reason: { reason: 'Rain', other: '' } })).toBe('Rain');
  const restrictions = ['PRE_ORDER_RESTRICTION', 'DELIVERY_BOUNDARY_RESTRICTION'];
  expect(
    getRestrictionTypesAsString(restrictions.map((restrictionType) => ({ restrictionType }))),
  ).toBe('Pre-Order Discounts, Rain Polygon');
  const days = { startDate: '2031-03-01', endDate: '2031-03-04' };
  expect(showTodayDate(days)).toBe('01 Mar 31 - 04 Mar 31');
  expect(showTodayDate({ ...days, endDate: null })).not.toContain('-');
});

test('all restrictions are ticked at first, and the one ticked last is sent last', () => {
  const offered = ['A', 'B'].map((restrictionType) => ({ restrictionType, restrictionLabel: 'x' }));
  // `null` means that nobody has touched the boxes yet, and then all count as ticked. Tapping A
  // therefore removes it and leaves B; tapping it again appends it after B.
  const tap = (ticked: string[] | null) => toggle(getTicked(offered, { ticked }), offered[0]);
  expect(tap(null)).toEqual(['B']);
  expect(tap(['B'])).toEqual(['B', 'A']);
  // A ticked type that is no longer offered is dropped, so it can't be sent.
  expect(getTicked(offered, { ticked: ['B', 'Gone'] })).toEqual([offered[1]]);

  const form = { ...EMPTY, minutes: 90, reason: 'Others', otherReason: 'Flood' };
  expect(createBody('KRV66120', offered, form)).toEqual({
    store: 'KRV66120',
    storeAddress: 'J Block Market',
    sender: { senderId: '10010', senderType: 'APP_USER' },
    restrictions: offered,
    duration: { durationInMins: 90 },
    reason: { reason: 'Others', other: 'Flood' },
  });
  // A store that isn't among the user's has an empty address. The typed "Flood" is still in the
  // form but isn't sent, because the reason is no longer "Others".
  const listed = createBody('KRV1', offered, { ...form, reason: 'Rain' });
  expect([listed.storeAddress, listed.reason.other]).toEqual(['', '']);
});

// The first end is at 12:00:01 and counts from that very second. The asks get rarer, six within
// the hour, and the end at 13:00:00 starts the count again at 1.
test.each([
  ['2031-03-04 12:00:00', 0],
  ['2031-03-04 12:00:01', 1],
  ['2031-03-04 12:01:30', 2],
  ['2031-03-04 12:03:00', 2],
  ['2031-03-04 12:03:01', 3],
  ['2031-03-04 12:59:59', 6],
  ['2031-03-04 13:00:00', 1],
])('at %s the app has asked %i times about the last restriction that has run out', (now, times) => {
  const active = (endTime?: string): RainModeRequest => ({
    requestStatus: { generalStatus: 'ACTIVE' },
    duration: { endTime },
  });
  // The last request has no end time, so getEnds gives NaN for it. That must not disturb the count
  // for the others.
  const requests = [active('2031-03-04 12:00:01'), active('2031-03-04 13:00:00'), active()];
  expect(countAsks(getEnds(requests), new Date(now).getTime())).toBe(times);
});

test('a lost change of a restriction is told by its store', () => {
  // Only the id and the store are read from the request, so the cast leaves out the rest.
  const running = { rdmRequestId: '80212', store: 'KRV66120' } as RainModeRequest;
  const changes = [endRainModeRequest(running, ''), extendRainModeRequest(running, 30, '')];
  expect(changes.map(({ store }) => store)).toEqual(['KRV66120', 'KRV66120']);
});

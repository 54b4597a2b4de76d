/*
 * Checks who may decide on requests, and what approving, rejecting or resuming does to the copies
 * of requests from earlier days. Each case provides a minimal store first, because the code under
 * test reads the user from it.
 */
import { OLOSTATUS } from '@/core/constants';
import { type AppStore, provideStore } from '@/core/store';
import {
  getOLORequestApproved,
  getOLORequestReject,
  oloResumeAllChannels,
  oloRevamp,
} from '../state';
import { canDecide } from './requestActions';

const NONE = 'ACCESS_NONE';
const { MODIFICATIONAPPROVALPENDING: MODIFYING } = OLOSTATUS;

// An empty access object counts as allowed. A DM without approve_olo can still decide, as
// rejecting remains, while a Corp User needs that right.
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

// The last column is the status expected afterwards; undefined means that the copy is removed.
test.each([
  ['an approved request', getOLORequestApproved, 'PENDING', undefined],
  ['a rejected request', getOLORequestReject, 'PENDING', undefined],
  ['what was switched on again', oloResumeAllChannels, 'ACTIVATED', undefined],
  ['what was switched on while a change waits', oloResumeAllChannels, MODIFYING, undefined],
  ['channels whose extension was rejected', getOLORequestReject, MODIFYING, 'ACTIVATED'],
  ['what the list shows as approved by now', getOLORequestApproved, 'PROCESSING', 'PROCESSING'],
])('the copy from earlier days of %s', (_, settle, currentStatus, expected) => {
  provideStore(() => ({ getState: () => ({ signUpState: {} }) }) as unknown as AppStore);
  const earlierChannelRequests = [{ requestId: '1', currentStatus }, { requestId: '2' }];
  const state = { ...oloRevamp.initial, earlierChannelRequests };
  // The action in afterwards is reduced directly, so nothing is sent. Request 2 must survive
  // untouched in each case.
  const left = oloRevamp.reducer(state, settle('1', {}).afterwards).earlierChannelRequests;
  expect(left.map((one) => [one.requestId, one.currentStatus])).toEqual([
    ...(expected ? [['1', expected]] : []),
    ['2', undefined],
  ]);
});

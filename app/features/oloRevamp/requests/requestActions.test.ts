import { type AppStore, provideStore } from '@/core/store';
import {
  getOLORequestApproved,
  getOLORequestReject,
  oloResumeAllChannels,
  oloRevamp,
} from '../state';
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

test.each([getOLORequestApproved, getOLORequestReject, oloResumeAllChannels])(
  'what was decided or ended leaves the earlier requests, %#',
  (settle) => {
    provideStore(() => ({ getState: () => ({ signUpState: {} }) }) as unknown as AppStore);
    const earlierChannelRequests = [{ requestId: '1' }, { requestId: '2' }];
    const state = { ...oloRevamp.initial, earlierChannelRequests };
    expect(oloRevamp.reducer(state, settle('1', {}).afterwards).earlierChannelRequests).toEqual([
      { requestId: '2' },
    ]);
  },
);

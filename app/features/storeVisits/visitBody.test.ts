import { type AppStore, provideStore } from '@/core/store';
import type { Visit } from './records';
import { resetState, setUsersCoordinates, storeBeat } from './state';
import { getStartBody, getTaskDataArray, onEndVisitHandling, onSaveHandling } from './visitBody';

const store = { storeId: 'KRV64030', address: 'Saket' };
const form = {
  brightSpots: 'Clean',
  setbacksAndChallenges: 'Slow',
  growthIdeas: '',
  privateNotes: 'Hm',
  attachments: [{ url: 'a.jpg', fileType: 'JPG', address: 'attachments/1.jpg' }],
};
const task = (notificationId?: string) => ({
  type: 'GET_STORE_BEAT_TASKS_SUCCESS',
  payload: { notificationId, message: { title: 'Mop' }, recipients: [{ recipientId: '10010' }] },
});
const ticket = (ticketId: string, ticketType: string, of = '7') => ({
  type: 'GET_STORE_BEAT_TICKET_SUCCESS',
  of,
  payload: { ticketId, ticketType, title: 'Leak', ticketStatus: 'OPEN' },
});
const status = (visit: Visit) => ({
  type: 'ON_GOING_STATUS_SUCCESS',
  payload: { onGoingVisitStatus: true, storeVisitResponse: visit },
});

const employeeDetails = {
  employeeCode: '10020',
  employeeName: 'Arvind Kaushal',
  appRole: 'DM',
  stores: [store, store],
};

const holdState = (...actions: Parameters<typeof storeBeat.reducer>[1][]) => {
  const storeBeatState = actions.reduce(storeBeat.reducer, storeBeat.initial);
  const state = { homeState: { employeeDetails }, storeBeatState };
  provideStore(() => ({ getState: () => state }) as unknown as AppStore);
  return storeBeatState;
};

const NOW = new Date('2026-12-30T10:05:40Z');
const YESTERDAY = new Date('2026-12-29T18:40:00Z');

beforeEach(() => {
  jest.useFakeTimers({ now: NOW });
});
afterEach(() => {
  jest.useRealTimers();
});

test('a visit starts by the clock of the stores, where the phone is', () => {
  holdState(setUsersCoordinates({ latitude: '28.5', longitude: '77' }));
  expect(getStartBody(store)).toEqual({
    storeId: 'KRV64030',
    storeAddress: 'Saket',
    visitorId: '10020',
    visitorName: 'Arvind Kaushal',
    visitorRole: 'CM',
    startTime: '2026-12-30T15:35:40Z',
    totalStoresAssociated: 2,
    latitude: '28.5',
    longitude: '77',
  });
});

test('an open visit keeps its store and its start, whatever the day', () => {
  const visit = {
    visitId: '7',
    storeId: 'KRV66120',
    storeAddress: 'Rajouri',
    startTime: '2026-12-28T23:50:12Z',
    latitude: '1',
  };
  holdState(status(visit));
  expect(onEndVisitHandling(store, form, NOW)).toMatchObject({
    ...visit,
    startTime: '2026-12-28T23:50:00Z',
    endTime: '2026-12-30T15:35:00Z',
    attachments: [{ url: 'a.jpg', fileType: 'JPG' }],
    privateNotes: 'Hm',
  });
});

test('a visit that the server has not dated began when its screen opened', () => {
  holdState();
  const body = onSaveHandling(store, form, YESTERDAY);
  expect(body).toMatchObject({ startTime: '2026-12-30T00:10:00Z', storeId: 'KRV64030' });
  expect(body.visitId).toBeUndefined();
});

test('tasks and tickets of a visit are linked once, and to no other visit; those saved before come first', () => {
  const saved = {
    visitId: '7',
    associatedTasks: [{ taskId: 'T1', title: 'Saved' }],
    associatedTickets: [{ ticketId: 'Z1', title: 'Saved', ticketType: 'IT' }],
  };
  const created = [
    task('T1'),
    task('T2'),
    task(),
    ticket('Z1', 'IT'),
    ticket('M1', 'MAINTENANCE'),
    ticket('Z2', 'IT', '6'),
  ];
  const state = holdState(status(saved), ...created);
  expect(getTaskDataArray(state)).toEqual([
    { taskId: 'T1', title: 'Saved' },
    { taskId: 'T2', title: 'Mop', assignees: [{ recipientId: '10010' }] },
    { ticketId: 'Z1', title: 'Saved', ticketType: 'IT' },
    { ticketId: 'M1', title: 'Maintenance Ticket', ticketType: 'MAINTENANCE' },
  ]);
  expect(getTaskDataArray(storeBeat.reducer(state, resetState()))).toEqual([]);
});

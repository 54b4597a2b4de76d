import { getStore, provideStore } from '@/core/store';
import { signUpSlice } from '@/features/signIn/state';
import { apiClient } from '@/network/apiClient';
import { homeSlice } from '@/state/employee';
import { configureStore } from '@/state/store';
import type { OloRequest } from './records';
import { getTimeStamp, getValidDate, makeApprovedReportList, showTodayDate } from './rules';
import * as olo from './state';
import { oloWorkflows } from './workflows';

jest.mock('@/network/apiClient', () => ({ apiClient: jest.fn() }));

const state = () => getStore().getState();
const ask = async (action: { type: string }, answer: unknown) => {
  jest.mocked(apiClient).mockResolvedValueOnce(answer);
  getStore().dispatch(action);
  await new Promise((resolve) => setTimeout(resolve));
};

beforeEach(() => {
  provideStore(
    () =>
      configureStore([
        {
          slices: [signUpSlice, homeSlice, olo.stopOloSlice, olo.reportsSlice, olo.resumeSlice],
          watchers: [oloWorkflows],
        },
      ]).store,
  );
});

const request = (requestId: number, requestStatus: string, storeId = 'A') =>
  ({ requestId, storeId, requestStatus }) as OloRequest;

test('a store has its own pending requests, the newest first', async () => {
  const requestsList = [request(1, 'PENDING'), request(2, 'PENDING', 'B'), request(3, 'PENDING')];
  await ask(olo.fetchPendingListAction('A'), { requestsList });
  expect(state().stopOloState.pendingRequestsList.map(({ requestId }) => requestId)).toEqual([
    3, 1,
  ]);
  await ask(olo.fetchPendingListAction('A'), '');
  expect(state().stopOloState.pendingRequestsList).toEqual([]);
});

test('a dead network leaves the lists of choices as they were', async () => {
  const reasonList = [{ id: 1, reason: 'Rain' }];
  await ask(olo.fetchReasonListAction(), { reasonList });
  jest.mocked(apiClient).mockRejectedValueOnce({ error: 'Network Error' });
  getStore().dispatch(olo.fetchReasonListAction());
  await new Promise((resolve) => setTimeout(resolve));
  expect(state().stopOloState).toMatchObject({ reasonList, reasonListLoader: false });
});

test('the report is sorted by status', async () => {
  const statuses = ['PENDING', 'APPROVED', 'COMPLETED', 'REJECTED', 'FAILED'];
  const requestsList = statuses.map((status, index) => request(index, status));
  await ask(olo.fetchOLOReportAction(['A'], { startDate: null, endDate: null }, '30-45 mins', []), {
    requestsList,
  });
  const [sent] = jest.mocked(apiClient).mock.lastCall ?? [];
  const today = getValidDate(null);
  expect(sent?.data).toMatchObject({ startDate: today, fromDuration: 30, toDuration: 45 });
  expect(state().OLOReportsState.filteredOLORequestList).toEqual({
    PENDING: [requestsList[0]],
    APPROVED: [requestsList[1], requestsList[2]],
    REJECT: [requestsList[3]],
  });
});

test('an older answer brings no request back that has ended since', () => {
  const none = { PENDING: [], APPROVED: [], REJECT: [] };
  const ended = { ...none, APPROVED: [request(1, 'COMPLETED')] };
  const older = { ...none, APPROVED: [request(1, 'APPROVED')] };
  expect(olo.withEarlier(ended, older)).toEqual(ended);
});

const body = {} as never;
test.each([
  ['an approval without an answer', olo.approvedRequestAction(body, {}), '', true],
  ['an approval with an empty record', olo.approvedRequestAction(body, {}), {}, true],
  ['an approval with words', olo.approvedRequestAction(body, {}), { error: 'Too late' }, false],
  ['a rejection with a record', olo.rejectRequestAction(body, {}), { requestId: 1 }, false],
  ['a stop with its channels', olo.stopOloAction(body, 'GDM'), { actions: [] }, true],
  ['a stop without an answer', olo.stopOloAction(body, 'GDM'), '', false],
  ['an extension without channels', olo.extendOloAction(body, {}), { requestId: 1 }, false],
  ['a resumption with its channels', olo.resumeRequestAction(body, {}), { actions: null }, true],
])('%s', async (_, action, answer, isTaken) => {
  const [onDone, onRefused, onEnd] = [jest.fn(), jest.fn(), jest.fn()];
  await ask({ ...action, onDone, onRefused, onEnd } as never, answer);
  expect([onDone, onRefused, onEnd].map((step) => step.mock.calls.length)).toEqual([
    isTaken ? 1 : 0,
    isTaken ? 0 : 1,
    1,
  ]);
});

test.each([
  ["isn't added to one that a colleague has made meanwhile", { DINEIN: 60, ZOMATO: 30 }, 1],
  ['goes out although another channel has run out by itself', { DINEIN: 45 }, 0],
])('an extension %s', async (_, now, refusals) => {
  const off = (minutes: object) => {
    const actions = Object.entries(minutes).map(([type, stopFor]) => ({ type, stopFor }));
    return { ...request(1, 'APPROVED'), actions } as OloRequest;
  };
  const onRefused = jest.fn();
  const wanted = { actions: [{ type: 'DINEIN', stopFor: 30 }] } as never;
  const seen = off({ DINEIN: 45, ZOMATO: 30 });
  jest.mocked(apiClient).mockResolvedValueOnce(off(now));
  await ask({ ...olo.extendOloAction(wanted, {}, undefined, seen), onRefused } as never, seen);
  const error = expect.stringContaining('has changed meanwhile');
  expect(onRefused.mock.calls).toEqual(Array(refusals).fill([expect.objectContaining({ error })]));
});

test('days and times of the report', () => {
  const day = new Date(2026, 2, 5);
  expect(showTodayDate({ startDate: day, endDate: day.toISOString() })).toBe(
    '05-Mar-26 - 05-Mar-26',
  );
  expect(showTodayDate({ startDate: day, endDate: null })).toBe(showTodayDate({}));
  expect(getValidDate(day)).toBe('2026-03-05');
  expect(getValidDate('Invalid date')).toBe(getValidDate(new Date()));
  const times = { approvalTimeStamp: 5, actions: [{ actionTimeStamp: 3 }] };
  expect(
    ['COMPLETED', 'APPROVED', 'PENDING'].map((status) =>
      getTimeStamp({ ...request(1, status), ...times } as OloRequest),
    ),
  ).toEqual([null, 5, 3]);
  const list = [request(1, 'APPROVED'), request(2, 'COMPLETED'), request(3, 'APPROVED')];
  expect(makeApprovedReportList(list).map(({ data }) => data.length)).toEqual([2, 1]);
});

import { LOGOUT_ACTION_SUCCESS } from '@/core/sessionActions';
import { getStore, provideStore } from '@/core/store';
import { signUpSlice } from '@/features/signIn/state';
import { apiClient } from '@/network/apiClient';
import { noteServerTime } from '@/network/serverClock';
import { homeSlice } from '@/state/employee';
import { configureStore } from '@/state/store';
import * as entries from './entries';
import {
  createOffInventoryData,
  createRequestObject,
  createRequestObjectForResume,
} from './orders';
import type { StoredRequest } from './records';
import { getEndDateTime, getEnds, getExtendable, getFromDateTime, getRequestTime } from './rules';
import * as inventory from './state';

jest.mock('@/network/apiClient', () => ({ apiClient: jest.fn() }));

const state = () => getStore().getState();
const ask = async (action: { type: string }, answer: unknown) => {
  jest.mocked(apiClient).mockResolvedValueOnce(answer);
  getStore().dispatch(action);
  await new Promise((resolve) => setTimeout(resolve));
};

const { inventoryOffSlice, inventoryReportSlice } = inventory;
beforeEach(() => {
  const slices = [signUpSlice, homeSlice, inventoryOffSlice, inventoryReportSlice];
  provideStore(() => configureStore([{ slices }]).store);
});

const pizza = { id: 'M1', name: '101-Farm Pizza' };
const wrap = { id: 'M2', name: '201-Wrap' };
const spicyWrap = { id: 'M3', name: '202-Spicy Wrap' };
const onion = {
  id: 'I1',
  name: 'VEG_Onion',
  category: 'Food',
  duration: 90,
  reasons: 'No truck today',
  channels: ['OLO', 'POS'],
  impacted_products: [pizza, spicyWrap],
};
const listed = [{ id: 1, reason: 'Out of Stock' }];

test('the home keeps only items that are still off', async () => {
  const waiting = { id: 'a', remainingTime: 5, runningTimer: false };
  const isOfDay = { ...waiting, eodFlag: true };
  const over = { id: 'b', remainingTime: 0 };
  const list = [
    { id: 1, status: 'APPROVED', items: [over, waiting, isOfDay] },
    { id: 2, items: [over] },
    { id: 3 },
    { id: 4, status: 'APPROVAL_INITIATED', items: [waiting] },
  ];
  await ask(inventory.fetchInventoryHomeWidgetAction('A'), { list, inventoryStatus: 'OFF' });
  const end = expect.any(Number);
  const known = {
    list: [
      {
        ...list[0],
        items: [
          { ...waiting, runningTimer: true, end },
          { ...isOfDay, end },
        ],
      },
      { ...list[3], items: [{ ...waiting, end }] },
    ],
    inventoryStatus: 'OFF',
  };
  expect(state().inventoryOffState.homeInventoryState).toEqual(known);
  await ask(inventory.fetchInventoryHomeWidgetAction('A'), { error_code: 500 });
  expect(state().inventoryOffState.homeInventoryState).toEqual(known);
});

test('answers that are no lists are ignored, and several channels get an entry for all', async () => {
  await ask(inventory.fetchInvDurationsAction(), { error: 'No list' });
  await ask(inventory.fetchInvChannelsAction(), [
    { id: 1, name: 'OLO' },
    { id: 2, name: 'POS' },
  ]);
  expect(state().inventoryOffState).toMatchObject({
    durationList: [],
    channelList: [{ name: 'OLO' }, { name: 'POS' }, { id: 3, name: 'ALL' }],
  });
  // Signing out forgets them, and that they were asked for.
  getStore().dispatch({ type: LOGOUT_ACTION_SUCCESS });
  expect(state().inventoryOffState).toHaveProperty('channelList', []);
  expect(state().inventoryOffState).toHaveProperty('answeredFor', {});
});

test('the report is sorted by status, and outlives a failure', async () => {
  const statuses = ['PENDING', 'APPROVED', 'COMPLETED', 'RESUME_INITIATED', 'APPROVAL_INITIATED'];
  const inventoryRequests = [...statuses, 'REJECTED', 'FAILED', 'FAILURE', 'NEW'].map(
    (inventoryRequestStatus, requestId) => ({ requestId, inventoryRequestStatus }),
  );
  const filter = { storeIds: ['A'], categories: ['All'], duration: null, statuses: [] };
  const report = inventory.fetchInventoryReportAction({
    ...filter,
    dates: { startDate: null, endDate: null },
  });
  await ask(report, { inventoryRequests, itemsTurnedOffCount: null, productsTurnedOffCount: 4 });
  expect(jest.mocked(apiClient).mock.lastCall?.[0].data).toMatchObject({ categories: [] });
  const ids = () => {
    const { PENDING, APPROVED, REJECT, FAILED, ...totals } =
      state().InventoryReportState.filteredInventoryRequestList;
    const lists = [PENDING, APPROVED, REJECT, FAILED];
    return [...lists.map((list) => list.map(({ requestId }) => requestId)), totals];
  };
  const totals = { totalTurnOffItem: 0, totalTurnOffProduct: 4 };
  expect(ids()).toEqual([[0], [1, 2, 3, 4], [5], [6, 7], totals]);
  await ask(report, { error_code: 1028, error: 'No role' });
  expect(ids()).toEqual([[0], [1, 2, 3, 4], [5], [6, 7], totals]);
  expect(state().InventoryReportState.filteredInventoryRequestListError).not.toEqual({});

  // What was approved waits no longer, however long the next answer takes.
  const approval = inventory.inventoryApproveAction({}, { requestId: 0 });
  getStore().dispatch(approval.afterwards);
  expect(ids()).toEqual([[], [1, 2, 3, 4], [5], [6, 7], totals]);
});

test.each([
  ['a reply', { requestId: 1, storeId: 'A' }, true],
  ['no reply', '', false],
  ['a refusal', { error_description: 'Too late' }, false],
  ['a refusal by its code', { error_code: 1044 }, false],
])('a request with %s', async (_, answer, isTaken) => {
  const [onDone, onRefused] = [jest.fn(), jest.fn()];
  const action = inventory.createNewInventoryTurnOffRequest({
    items: [],
    approverEmployeeCode: null,
  });
  await ask({ ...action, onDone, onRefused } as never, answer);
  expect([onDone, onRefused].map((step) => step.mock.calls.length)).toEqual(
    isTaken ? [1, 0] : [0, 1],
  );
});

test('an item from an earlier request is complete with its earlier values', () => {
  const entry = entries.fromRequestedItem(onion, 2);
  expect(entry).toMatchObject({ positionId: 'I1_2', selectedChannel: 'ALL', duration: 90 });
  expect(entries.isComplete(entry)).toBe(true);
  expect([entries.getShownReason(entry, listed), entries.getCustomReason(entry)]).toEqual([
    'Others',
    'No truck today',
  ]);
  expect(createOffInventoryData('A', [entry])).toMatchObject({
    storeId: 'A',
    approverEmployeeCode: null,
    items: [
      {
        itemId: 'I1',
        duration: '01:30',
        channel: 'ALL',
        reason: 'No truck today',
        turnOffProducts: [{ menuId: 'M1' }, { menuId: 'M3' }],
      },
    ],
  });
});

test('an item keeps its key when the list comes in another order', () => {
  const [a, b] = [{ id: 'A' }, { id: 'B' }];
  const idsOf = (...items: { id: string }[]) =>
    entries.fromRequestedItems(items).map(({ positionId }) => positionId);
  expect(idsOf(a, b, a)).toEqual(['A_0', 'B_0', 'A_1']);
  expect(idsOf(b, a)).toEqual(['B_0', 'A_0']);
});

test('items in the format of stored requests are understood', () => {
  const entry = entries.fromRequestedItem(
    { itemId: 'I1', channels: [{ channel: 'OLO' }], products: [{ menuId: 'M1', menuName: 'Pie' }] },
    0,
  );
  expect(entry).toMatchObject({
    selectedChannel: 'OLO',
    disabledProducts: [{ id: 'M1', name: 'Pie' }],
    duration: '',
  });
});

test('an item is switched off as last time, if the server tells how', () => {
  const last = { selectedChannel: 'POS', disabledProducts: [pizza] };
  expect(entries.fromRequestedItem({ ...onion, ...last }, 0)).toMatchObject(last);
  // Without a list of the server, the products of last time are the ones to choose from.
  const only = { ...onion, ...last, impacted_products: [] };
  expect(entries.fromRequestedItem(only, 0).impacted_products).toMatchObject([pizza]);
  const usual = { selectedChannel: 'ALL', disabledProducts: [pizza, spicyWrap] };
  const unknown = { selectedChannel: '', disabledProducts: [] };
  expect(entries.fromRequestedItem({ ...onion, ...unknown }, 0)).toMatchObject(usual);
  // Neither a product that is gone nor the channel that goes with "until resumed" was chosen.
  const gone = { ...last, disabledProducts: [wrap], otrFlag: true };
  const entry = entries.fromRequestedItem({ ...onion, ...gone }, 0);
  expect(entries.chooseDuration(entry, 90)).toMatchObject(usual);
});

test('a new item is complete once all its values are selected', () => {
  const [{ items }] = entries.getCategories({
    Food: [{ productID: 'I1', impacted_products: [pizza] }],
  });
  const fresh = entries.fromListedItem(items[0]);
  const ready = {
    ...entries.chooseDuration(fresh, 30, 1),
    selectedChannel: 'OLO',
    reasons: 'Out of Stock',
    disabledProducts: [pizza],
  };
  expect(entries.isComplete(ready)).toBe(true);
  const missing: Partial<entries.RequestEntry>[] = [
    { duration: '' },
    { selectedChannel: '' },
    { disabledProducts: [] },
    { reasons: '' },
    { reasons: 'Others' },
    { reasons: 'Others', customReason: '  ' },
  ];
  for (const gap of missing) expect(entries.isComplete({ ...ready, ...gap })).toBe(false);
  expect(entries.getReason({ ...ready, reasons: 'Others', customReason: ' Rats ' })).toBe('Rats');
});

test('items that are off until resumed are off only on the POS', () => {
  const earlier = entries.fromRequestedItem(onion, 0);
  const [{ items }] = entries.getCategories({ Food: [{ productID: 'I1' }] });
  const listed = { ...entries.fromListedItem(items[0]), selectedChannel: 'OLO' };
  for (const entry of [earlier, listed]) {
    const resumed = entries.chooseDuration(entry, entries.readDuration('OTR'));
    expect(resumed).toMatchObject({ duration: 'OTR', selectedChannel: 'POS' });
    expect(
      entries.chooseDuration(entries.chooseDuration(resumed, 'OTR'), entries.readDuration('1:30')),
    ).toMatchObject({ duration: 90, selectedChannel: entry.selectedChannel });
  }
});

test('each product is listed once, compared by its full name', () => {
  const first = entries.fromRequestedItem(onion, 0);
  const second = { ...first, disabledProducts: [wrap, spicyWrap] };
  expect(entries.getProductLines([first, second, first])).toEqual([
    'Farm Pizza | Spicy Wrap',
    'Wrap',
  ]);
});

const running: StoredRequest = {
  requestId: 7,
  storeId: 'A',
  items: [
    {
      itemId: 'I1',
      duration: 60,
      reason: 'Stock',
      inventoryAllChannelStatuses: [{ channel: 'OLO' }, { channel: 'POS' }],
      products: [{ menuId: 'M1' }],
    },
    { itemId: 'I2', eodFlag: true, inventoryAllChannelStatuses: [{ channel: 'POS' }] },
  ],
};

test('an extension contains the ticked items with additional time', () => {
  const [one, two] = running.items ?? [];
  const extend = (...items: Parameters<typeof createRequestObject>[1]) =>
    createRequestObject(running, items).items.map(({ itemId, duration }) => [itemId, duration]);
  expect(
    extend(
      { ...one, isSelected: true, durationForExtend: 1500 },
      { ...two, durationForExtend: 30 },
    ),
  ).toEqual([['I1', '25:00']]);
  expect(
    extend(
      { ...one, isSelected: true, durationForExtend: 0 },
      { ...two, isSelected: true, durationForExtend: 'OTR' },
    ),
  ).toEqual([
    ['I1', '01:00'],
    ['I2', 'OTR'],
  ]);
  expect(extend({ ...one, isSelected: true })).toEqual([]);
});

test('only items with a running countdown can be extended', () => {
  const items = [{ duration: 60 }, { duration: 30 }, { duration: 90, otrFlag: true }].map(
    (item, index) => ({ ...item, itemId: String(index) }),
  );
  const request = { requestId: 1, approvalTimeStamp: 600, items };
  const left = (minutes: number) =>
    getExtendable(request, (10 + minutes) * 60_000).map(({ itemId }) => itemId);
  expect([left(29), left(30), left(60)]).toEqual([['0', '1'], ['0'], []]);
  expect(getExtendable({ ...request, inventoryRequestStatus: 'COMPLETED' }, 0)).toEqual([]);
});

test('a request ends with its longest item, unless an item has no fixed end', () => {
  const items = [30, 60].map((duration) => ({ itemId: String(duration), duration }));
  const request = { requestId: 1, approvalTimeStamp: 600, items };
  const approved = { ...request, inventoryRequestStatus: 'APPROVED' as const };
  const openEnded = { ...approved, items: [...items, { itemId: '1', eodFlag: true }] };
  expect(getEnds([request, approved, openEnded])).toEqual([(601 + 3600) * 1000]);
});

test('a resumption contains all items', () => {
  expect(createRequestObjectForResume(running).items).toMatchObject([
    { itemId: 'I1', duration: '00:00', reason: null, channel: 'ALL', turnOffProducts: [{}] },
    { itemId: 'I2', duration: '00:00', reason: null, channel: 'POS', turnOffProducts: [] },
  ]);
});

test("both formats of a request's items are understood", () => {
  const { items = [], ...request } = running;
  const inventoryOffItems = items.map(({ products, duration, ...item }) => ({
    ...item,
    duration: duration && (String(duration) as never),
    inventoryOffProducts: products,
  }));
  const [named, other] = [running, { ...request, inventoryOffItems }];
  expect(createRequestObjectForResume(other)).toEqual(createRequestObjectForResume(named));
  expect(getExtendable(other, 0)).toEqual(getExtendable(named, 0));
});

test("the report's range covers whole days, and today until now", () => {
  const [start, end] = [new Date(2026, 2, 5, 14), new Date(2026, 2, 6, 9).toISOString()];
  expect(getFromDateTime(start)).toBe(new Date(2026, 2, 5).getTime());
  expect(getEndDateTime(start, end)).toBe(new Date(2026, 2, 6, 23, 59).getTime());
  expect(getEndDateTime(start, null)).toBe(new Date(2026, 2, 5, 23, 59).getTime());
  expect(getEndDateTime(null, end)).toBeGreaterThan(Date.now() - 1000);
  // The phone's clock is slow.
  const now = new Date(Date.now() + 20 * 60_000);
  noteServerTime(now.toUTCString());
  expect(getEndDateTime(null, null)).toBeGreaterThan(now.getTime() - 1000);

  const rejected = { requestId: 1, submissionTimeStamp: 61, rejectionTimeStamp: null };
  expect(getRequestTime('ss', 'FAILED', rejected)).toBe('01');
  expect(getRequestTime('ss', 'REJECT', rejected)).toBe('');
});

import { act } from 'react';
import { openScreen } from '@/components/openScreen';
import { employeeStoresKnown } from '@/core/sessionActions';
import { getStore, provideStore } from '@/core/store';
import { NO_DATE_PICKED } from '@/core/utils/dates';
import { signUpSlice } from '@/features/signIn/state';
import { storeBeat } from '@/features/storeVisits/state';
import { apiClient } from '@/network/apiClient';
import * as reports from '@/platform/crashReports';
import { homeSlice, setDefaultSelectedStoreData } from '@/state/employee';
import { configureStore } from '@/state/store';
import { sales } from '.';
import * as state from './state';

jest.mock('@/network/apiClient', () => ({ apiClient: jest.fn() }));
jest.mock('@/platform/crashReports', () => ({
  recordError: jest.fn(),
  logLine: jest.fn(),
  setAttributes: jest.fn(async () => {}),
}));

const now = (time: string) =>
  jest.useFakeTimers({ now: new Date(time), doNotFake: ['setTimeout'] });
const settle = () => new Promise((resolve) => setTimeout(resolve));
const dispatch = (...actions: { type: string }[]) => {
  for (const action of actions) getStore().dispatch(action);
};
const filter = () => getStore().getState().SalesDetailsFilterState;

const STORES = ['KRV66120', 'KRV66300', 'KRV71004'];
const signedIn = (appRole = 'AM') => ({
  type: 'FETCH_EMPLOYEE_DETAILS_SUCCESS',
  payload: {
    employeeCode: '10030',
    appRole,
    storeId: STORES,
    stores: STORES.map((storeId) => ({ storeId })),
  },
});

beforeEach(() => {
  now('2026-03-18T12:00:00+05:30');
  jest.clearAllMocks();
  provideStore(
    () => configureStore([{ slices: [signUpSlice, homeSlice, storeBeat] }, sales]).store,
  );
  dispatch(signedIn());
});
afterEach(() => jest.useRealTimers());

test('a store that was selected on the home takes precedence over the filters', () => {
  const ask = () => state.getStoreIds(filter(), state.getChosenStore(getStore().getState()));
  expect(ask()).toEqual(STORES);
  dispatch(state.setStoresSelectedOption(['KRV66300']), state.setByStoreSelected(true));
  expect(ask()).toEqual(['KRV66300']);
  dispatch(state.setManagerSelectedOption([], ['10010']));
  expect(ask()).toEqual([]);
  dispatch(setDefaultSelectedStoreData('KRV71004'));
  expect(ask()).toEqual(['KRV71004']);
  dispatch(setDefaultSelectedStoreData('All Stores'));
  expect(ask()).toEqual(STORES);
});

test.each([
  ['today goes on', '12:00', NO_DATE_PICKED, {}, '18', '18 00:00', '18 12:00', '18 12:00'],
  ['before the stores open', '08:00', NO_DATE_PICKED, {}, '17', '17 00:00', '18 08:00', '18 08:00'],
  ['a past day', '12:00', '16-03-2026', {}, '16', '16 00:00', '18 12:00', '16 23:59'],
  [
    'a part of a past day',
    '12:00',
    '16-03-2026',
    { label: 'Lunch', startTime: '11:00 am', endTime: '03:00 pm' },
    '16',
    '16 11:00',
    '16 15:00',
    '16 15:00',
  ],
])('%s', (_, time, date, slot, day, from, until, hourly) => {
  now(`2026-03-18T${time}:00+05:30`);
  dispatch(state.setDateSelectedOption(date), state.setTimeSlotSelectedOption(slot));
  const query = state.getSalesQuery(filter(), STORES);
  expect(query).toMatchObject({
    businessDate: `2026-03-${day}`,
    startDateTime: `2026-03-${from}:00.000`,
    endDateTime: `2026-03-${until}:00.000`,
  });
  const sent = (action: { requestParams?: { data: { endDateTime: string } } }) =>
    action.requestParams?.data.endDateTime;
  expect(sent(state.fetchSalesDetailsCardData(query))).toBe(query.endDateTime);
  expect(sent(state.fetchCancelBySourceData(query))).toBe(`2026-03-${hourly}:00.000`);
});

test('the current business day is selected until people select another, and again after that day has ended', () => {
  const slots = [{ label: 'Lunch', startTime: '11:00 am', endTime: '03:00 pm' }];
  const dateList = { timeSlots: { '18-03-2026': slots } };
  const open = (known = {}) => {
    for (let left = 3; left; left--) {
      dispatch(...state.putBusinessDay({ ...filter(), dateList: known }));
    }
    const { defaultDate, dateFilter } = filter();
    return [defaultDate, dateFilter.selectedDate];
  };
  expect(open()).toEqual(['18-03-2026', NO_DATE_PICKED]);
  expect(open(dateList)).toEqual(['18-03-2026', '18-03-2026']);
  expect(filter().dateFilter.availableTimeSlots).toEqual(slots);

  now('2026-03-19T12:00:00+05:30');
  expect(open(dateList)).toEqual(['19-03-2026', NO_DATE_PICKED]);
  dispatch(state.setDateSelectedOption('16-03-2026'), state.setDefaultDate());
  expect(open(dateList)).toEqual(['', '16-03-2026']);
});

test.each(['03:45', '08:00', '12:00'])(
  'at %s the time slots are no reason to ask anew',
  async (time) => {
    now(`2026-03-18T${time}:00+05:30`);
    jest.mocked(apiClient).mockResolvedValue({});
    const put = (dateList = {}) => dispatch(...state.putBusinessDay({ ...filter(), dateList }));
    put();
    const { defaultDate } = filter();
    const Screen = () => {
      state.useFigures(
        'salesDetailsScreensState',
        'salesDetailsHourlyTrendData',
        state.fetchSalesDetailsHourlyTrendData,
      );
      return null;
    };
    await openScreen(Screen, { store: getStore() });
    await act(async () => put({ timeSlots: { [defaultDate]: [] } }));
    expect(filter().dateFilter.selectedDate).toBe(defaultDate);
    expect(apiClient).toHaveBeenCalledTimes(1);
    await act(async () =>
      dispatch(state.setDateSelectedOption(defaultDate), state.setDefaultDate()),
    );
    expect(apiClient).toHaveBeenCalledTimes(2);
    // Picked by hand, the day has the same hours.
    const [first, second] = jest.mocked(apiClient).mock.calls;
    expect(second).toEqual(first);
  },
);

test('selecting a day, even the same one again, resets the time slot', () => {
  const slots = [{ label: 'Lunch', startTime: '11:00 am', endTime: '03:00 pm' }];
  const pick = () => dispatch(state.setDateSelectedOption('16-03-2026', slots));
  pick();
  dispatch(state.setTimeSlotSelectedOption(slots[0]));
  expect(filter().SalesDetailsFilter.timeSlotApplied).toBe(true);
  pick();
  expect(filter().SalesDetailsFilter.timeSlotApplied).toBe(false);
  expect(filter().selectedTimeSlotOption).toEqual({});
});

test('if today is selected, the day changes with the business day, and a running slot ends now', () => {
  const slot = { label: 'Till Current', startTime: '12:00 am', endTime: '12:00 pm' };
  dispatch(...state.pickDay('18-03-2026', [slot]), state.setTimeSlotSelectedOption(slot));
  now('2026-03-18T14:30:00+05:30');
  expect(state.getSalesQuery(filter(), STORES).endDateTime).toBe('2026-03-18 14:30:00.000');
  expect(state.isDayPut(filter())).toBe(true);
  now('2026-03-19T12:00:00+05:30');
  expect(state.isDayPut(filter())).toBe(false);
  dispatch(...state.pickDay('16-03-2026'));
  expect(state.isDayPut(filter())).toBe(true);
});

test('a picked day lasts until the stores have closed', () => {
  now('2026-03-18T21:00:00+05:30');
  dispatch(...state.pickDay('17-03-2026'));
  now('2026-03-19T01:00:00+05:30');
  expect(state.dropOldDay()).toEqual([]);
  now('2026-03-19T11:00:00+05:30');
  dispatch(...state.dropOldDay());
  expect([filter().defaultDate, filter().dateFilter.selectedDate]).toEqual([
    '19-03-2026',
    NO_DATE_PICKED,
  ]);
  expect(state.dropOldDay()).toEqual([]);
});

test('the location filter opens with the applied places, not with unapplied ones', () => {
  const open = () => {
    dispatch(state.startPicking(getStore().getState()));
    return [filter().selectedRegion, filter().selectedStore];
  };
  dispatch(...state.choosePlace('Region', 'North'), state.setSelectedStoreForState(['KRV66300']));
  dispatch(state.setStoresSelectedOption(['KRV66300']), state.setByStoreSelected(true));
  dispatch(...state.choosePlace('Region', 'South'));
  expect(open()).toEqual(['North', ['KRV66300']]);
  dispatch(setDefaultSelectedStoreData('KRV71004'));
  expect(open()).toEqual([null, ['KRV71004']]);

  // After a transfer the selected store belongs to somebody else.
  dispatch(employeeStoresKnown(['KRV66120', 'KRV71004']));
  dispatch(setDefaultSelectedStoreData());
  expect(open()).toEqual([null, []]);
  expect(filter().SalesDetailsFilter.allStoreApplied).toBe(false);
});

test.each([
  ['Cancellations', 5, 'Cancellations'],
  ['Concerns', 4, 'Sales'],
  ['Delivery', 2, 'Delivery'],
])('%s of the year opens a section that the day has', (cardName, id, expected) => {
  expect(state.getDailySection({ id, cardName }).cardName).toBe(expected);
});

test('each level of the location filter lists the places within the level above', () => {
  const city = (name: string, ...ids: string[]) => ({
    city: name,
    storeDataList: ids.map((storeId) => ({ storeId })),
  });
  const regionData = [
    {
      region: 'North',
      circleDetailList: [{ circle: 'Delhi', cityDetailList: [city('Noida', 'A')] }],
    },
    { region: 'West' },
    {
      region: 'South',
      circleDetailList: [{ circle: 'Karnataka', cityDetailList: [city('Mysuru', 'B', 'C')] }],
    },
  ];
  const storesOf = () =>
    state.getPlaces({ ...filter(), regionData }).stores.map(({ storeId }) => storeId);
  expect(storesOf()).toEqual(['All Stores', 'A', 'B', 'C']);
  dispatch(...state.choosePlace('City', 'Mysuru'));
  expect(storesOf()).toEqual(['All Stores', 'B', 'C']);
  dispatch(...state.choosePlace('Region', 'North'));
  expect(storesOf()).toEqual(['All Stores', 'A']);
});

test('only the newest answer of a kind counts, and an empty one empties', async () => {
  const answers: ((answer: unknown) => void)[] = [];
  jest.mocked(apiClient).mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  const query = state.getSalesQuery(filter(), STORES);
  const figures = () => getStore().getState().deliveryDetailsScreensState;
  const ask = () => dispatch(state.fetchDeliveryDetailsCardData(query));
  ask();
  ask();
  answers[1]({ salesDetails: { totalStores: 2 } });
  await settle();
  answers[0]({ salesDetails: { totalStores: 1 } });
  await settle();
  expect(figures().deliveryDetailsCardData).toEqual({ totalStores: 2 });
  ask();
  answers[2]('');
  await settle();
  expect(figures()).toMatchObject({
    deliveryDetailsCardData: {},
    deliveryDetailsCardLoader: false,
  });
});

test.each([
  ['Corp User', 1],
  ['DM', 0],
])('a failure at the home of a "%s" is reported %i times', async (role, times) => {
  jest
    .mocked(apiClient)
    .mockRejectedValue({ error: 'Down', headers: { Authorization: 'Bearer x' } });
  dispatch(signedIn(role));
  const query = state.getHomeQuery();
  if (query) dispatch(state.fetchTotalSalesData(query));
  await settle();
  expect(getStore().getState().salesDetailsState.totalSalesError.error).toBe('Down');
  expect(reports.recordError).toHaveBeenCalledTimes(times);
  if (!times) return;
  const [error, name] = jest.mocked(reports.recordError).mock.calls[0];
  expect([error.message, name]).toEqual([
    '{"error":"Down","headers":{}}',
    'Daily_Sales_Exceptions_10030',
  ]);
  expect(reports.setAttributes).toHaveBeenCalledWith(
    expect.objectContaining({ role, eventType: 'bookedSales', url: '/v1/sales/total/sales' }),
  );
});

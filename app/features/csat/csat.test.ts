/*
 * Checks the date and time filters, the header encoding, the store slice and the chart bars. The
 * clock is set by `at` wherever a result depends on the current time, and the network client is a
 * mock, so the tests need no server. The state tests build a fresh store through `setUp`, dispatch
 * to it and read `cSatState` back.
 */
import { provideStore } from '@/core/store';
import { signUpSlice } from '@/features/signIn/state';
import { apiClient } from '@/network/apiClient';
import { homeSlice } from '@/state/employee';
import { configureStore } from '@/state/store';
import { csat } from '.';
import { getDailyBars, getTagBars, getWeeklyBars } from './charts';
import {
  type DateRange,
  getDateRanges,
  getSelectedDatesFilter,
  getSelectedStore,
  getSelectedTime,
  getStartAndEndDateForLabel,
  toHeader,
} from './filters';
import type { WeeklyTrend } from './records';
import * as state from './state';

// Jest lifts this call above the imports, so the modules under test receive the mock.
jest.mock('@/network/apiClient', () => ({ apiClient: jest.fn() }));

/**
 * Months count from 0 as in `Date`, so (2024, 6, 4, 14) is 4 July 2024 at 14:00.
 */
const at = (...time: [number, number, number, number?, number?, number?]) =>
  jest.useFakeTimers({ now: new Date(...time) });
// The state tests wait on a real `setTimeout`, which would hang if fake timers were left on.
afterEach(() => jest.useRealTimers());

/**
 * A choice without title or dates, which the filters resolve to the third range.
 */
const NOTHING: DateRange = { title: null, startDate: null, endDate: null, id: 2 };
const NO_TIME = { title: null, startTime: null, endTime: null, id: 1 };

// Each row holds a name, the current time and the labels of this week, last week and the range
// that starts on the latest 26th. At 9:00 and 9:30 the current day doesn't count yet: on Monday 1
// July the ranges end on 30 June, so this week is still the one from 24 June.
test.each([
  ['a Thursday', [2024, 6, 4, 14], ['1 Jul - 4 Jul', '24 Jun - 30 Jun', '26 Jun - 4 Jul']],
  ['its morning', [2024, 6, 4, 9, 30], ['1 Jul - 3 Jul', '24 Jun - 30 Jun', '26 Jun - 3 Jul']],
  ['a Sunday', [2024, 6, 7, 12], ['1 Jul - 7 Jul', '24 Jun - 30 Jun', '26 Jun - 7 Jul']],
  [
    'the morning of a Monday that begins a month',
    [2024, 6, 1, 9],
    ['24 Jun - 30 Jun', '24 Jun - 30 Jun', '26 Jun - 30 Jun'],
  ],
  [
    'the morning of New Year',
    [2025, 0, 1, 9],
    ['30 Dec - 31 Dec', '23 Dec - 29 Dec', '26 Dec - 31 Dec'],
  ],
  ['the 31st', [2024, 6, 31, 12], ['29 Jul - 31 Jul', '22 Jul - 28 Jul', '26 Jul - 31 Jul']],
] as const)('the ranges of %s', (_, now, labels) => {
  // `as const` makes the times readonly tuples of different lengths, hence the cast before
  // spreading.
  at(...(now as unknown as Parameters<typeof at>));
  expect(getDateRanges().map(({ dates }) => dates)).toEqual(labels);
});

test('a named range such as "Last Week" follows the current date', () => {
  at(2025, 0, 1, 9);
  expect(getSelectedDatesFilter(NOTHING)).toEqual({
    startDate: '2024-12-26',
    endDate: '2024-12-31',
  });
  expect(getStartAndEndDateForLabel()).toBe('26 Dec - 31 Dec');
  // Taken on 1 January, when last week was 23 to 29 December. Only the label is removed.
  const { dates: _, ...lastWeek } = getDateRanges()[1];
  // On Tuesday 7 January the same choice must give 30 December to 5 January, so the dates are
  // worked out anew from the clock.
  at(2025, 0, 7, 12);
  expect(getSelectedDatesFilter(lastWeek)).toEqual({
    startDate: '2024-12-30',
    endDate: '2025-01-05',
  });
});

test('a time range ends now if the day is today, otherwise at the end of the day', () => {
  at(2024, 6, 4, 14, 23, 5);
  const overall = { ...NO_TIME, title: 'Overall (24 hours)' };
  const lastWeek = { ...NOTHING, title: 'Last Week', id: 1 };
  expect(getSelectedTime(NO_TIME, NOTHING).startTime).toBe('19:00:00');
  // The default range ends today, 4 July, so the end time is the current second.
  expect(getSelectedTime(overall, NOTHING).endTime).toBe('14:23:05');
  // Last week ended on 30 June, so its last day counts in full.
  expect(getSelectedTime(overall, lastWeek).endTime).toBe('23:59:59');
  // At 9:00 the default range ends on 3 July, which is no longer today, so the end is 23:59:59
  // again.
  at(2024, 6, 4, 9);
  expect(getSelectedTime(overall, NOTHING).endTime).toBe('23:59:59');
});

test('characters that headers do not allow are encoded', () => {
  // Spaces and commas stay as they are, while the dash and the accented letter become UTF-8
  // percent codes.
  expect(toHeader('Sides – Veg,Crème')).toBe('Sides %E2%80%93 Veg,Cr%C3%A8me');
  // The line break is encoded, and the lone surrogate is dropped, as it has no UTF-8 form;
  // `encodeURIComponent` would throw on it.
  expect(toHeader('a\nb\ud800')).toBe('a%0Ab');
  expect([toHeader(false), toHeader(null), toHeader(2)]).toEqual(['false', '', '2']);
});

describe('state', () => {
  const setUp = () => {
    // A new store for each test keeps filters and answers from leaking into the next one.
    const { store } = configureStore([{ slices: [signUpSlice, homeSlice] }, csat]);
    provideStore(() => store);
    return store;
  };
  const DATES = { startDate: '2024-06-26', endDate: '2024-07-04' };
  const TIMES = { startTime: '19:00:00', endTime: '22:59:59' };

  test('filters are sent as headers, and answers for one order type do not change the card', async () => {
    const store = setUp();
    // A timer callback runs after the promise callbacks already queued, so the mocked answers have
    // reached the store by then.
    const settle = () => new Promise((resolve) => setTimeout(resolve));
    const service = (isSilent: boolean, code: string) =>
      state.fetchServiceKpiDetails(isSilent, code, { storeId: 'A,B' }, DATES, TIMES);
    const answer = (rating: number) => ({ overallCardResponse: { rating } });

    // The mock hands out its answers in the order of the calls, so the first dispatch gets rating
    // 1 and the second rating 2.
    jest.mocked(apiClient).mockResolvedValueOnce(answer(1)).mockResolvedValueOnce(answer(2));
    store.dispatch(service(true, ''));
    store.dispatch(service(false, 'D'));
    await settle();
    expect(store.getState().cSatState).toMatchObject({
      serviceKpiData: answer(1),
      serviceKpiDataForDelivery: answer(2),
    });
    // Index 1 is the delivery request. Its headers join each day with its time and add
    // milliseconds.
    expect(jest.mocked(apiClient).mock.calls[1][0]).toMatchObject({
      url: '/csat-service/v1/csat/proxy/api/dashboard/csat/service-delivery/rating-cards',
      data: { storeId: 'A,B' },
      headers: {
        filter: 'D',
        csatstartdatetime: '2024-06-26 19:00:00.000',
        csatenddatetime: '2024-07-04 22:59:59.000',
      },
    });

    // A refusal leaves the data alone.
    jest.mocked(apiClient).mockRejectedValueOnce({ error: 'Store not tagged', error_code: 1044 });
    store.dispatch(service(true, ''));
    await settle();
    const { serviceKpiData, serviceKpiError } = store.getState().cSatState;
    expect([serviceKpiData, serviceKpiError.error_code]).toEqual([{}, 1044]);
  });

  test('a new visit resets all filters, another store only those of the sections', () => {
    const store = setUp();
    const read = () => store.getState().cSatState;
    // The order matters: `resetSubFilters` comes last, so it has values to clear.
    for (const action of [
      state.setSelectedProductFilter(['Pizza']),
      state.setProductTagsFilter([{ filterName: 'Pizza' }]),
      state.setServiceTagsFilter('RIDER'),
      state.setDailyTrendsFilter('Delivery'),
      state.setSelectedTimeFilter({ id: 0, title: 'Overall (24 hours)' }),
      state.resetSubFilters(),
    ]) {
      store.dispatch(action);
    }
    // The product filter and the time range belong to the whole screen and survive; the filters of
    // the sections are emptied.
    expect(read()).toMatchObject({
      selectedProductFilter: ['Pizza'],
      productTagsFilter: [],
      serviceTagsFilter: null,
      dailyTrendsFilter: null,
      selectedTimeRange: { id: 0 },
    });
    store.dispatch(state.resetCsatFilters());
    expect(read()).toMatchObject({ selectedProductFilter: [], selectedTimeRange: NO_TIME });
    // Checked on its own because a full reset leaves undefined here, while `resetSubFilters`
    // leaves null.
    expect(read().serviceTagsFilter).toBeUndefined();
  });

  test('without stores no figures are requested', () => {
    setUp();
    expect(getSelectedStore('All Stores')).toBe('');
    expect(getSelectedStore('KRV66120')).toBe('KRV66120');
  });
});

test('charts draw what careless servers send, and zeros while nothing is known', () => {
  at(2024, 6, 4, 12);
  const days = getDailyBars({});
  // Seven days with two bars each make 14, so index 12 is the last day's own bar.
  expect([days.length, days[0].label, days[12].label]).toEqual([14, '28 Jun', '04 Jul']);
  // The days are out of order and one has no rating. After sorting, 1 July comes first with two
  // zeros, then 2 July with 4.13 and a zero for last week.
  const known = getDailyBars({
    response: [{ businessDate: '2024-07-02', rating: 4.126 }, { businessDate: '2024-07-01' }],
  });
  expect(known.map(({ text }) => text)).toEqual(['0.00', '0.00', '4.13', '0.00']);

  expect(getWeeklyBars({}, 'overall').map(({ label }) => label)).toEqual([
    'Jun 10-\nJun 16',
    'Jun 17-\nJun 23',
    'Jun 24-\nJun 30',
    'Jul 01-\nJul 07',
  ]);
  const [older, newer] = ['2024-06-24 to 2024-06-30', '2024-07-01 to 2024-07-07'];
  // The newer week comes first here, but its bar must come last.
  const response: WeeklyTrend['response'] = [
    { key: 'Overall', [newer]: 4, [older]: 3.123 },
    { weekRange: [{ week1: newer }, { week2: older }] },
  ];
  expect(getWeeklyBars({ response }, 'overall').map(({ text }) => text)).toEqual(['3.12', '4.00']);
  // There is a response but no delivery row, so the result is empty rather than four placeholder
  // weeks.
  expect(getWeeklyBars({ response }, 'delivery')).toEqual([]);

  expect(getTagBars(undefined, 2).map(({ label, text }) => [label, text])).toEqual([
    ['NA', 0],
    ['NA', 0],
  ]);
  // Tag values are passed on without rounding.
  expect(getTagBars([{ key: 'Hot', rating: 12.345 }])[0].text).toBe(12.345);
});

/*
 * Checks the dashboard's helpers for times, query ranges, tabs, lists, searches, stores and
 * ranking cards. The range tests set the system time with an explicit +05:30 offset, which makes
 * them independent of the zone they run in. The session module is mocked, so the current store ID
 * is whatever a test sets.
 */
import { getStoreID } from '@/core/session';
import * as dashboard from './dashboard';

jest.mock('@/core/session', () => ({ getStoreID: jest.fn() }));

// Twelve is the special case: 12 am is hour 0, while 12 pm stays 12. 11:59 pm keeps its minutes in
// the 24-hour form but is shown as 12AM.
test.each([
  ['12:15 am', '00:15', '12AM'],
  ['12:30 pm', '12:30', '12PM'],
  ['7:5 PM', '19:05', '7PM'],
  ['11:59 pm', '23:59', '12AM'],
  ['07:30 am', '07:30', '7AM'],
])('%s', (time, in24Hours, hour) => {
  expect(dashboard.convertTimeTo24HourFormat(time)).toBe(in24Hours);
  expect(dashboard.convertTimeToAMPM(time)).toBe(hour);
});

test('a time without am or pm is refused', () => {
  expect(dashboard.convertTimeTo24HourFormat('15:00')).toBe('Invalid input format');
});

describe('ranges of sales queries', () => {
  const at = (time: string) => jest.useFakeTimers().setSystemTime(new Date(time));

  test('today starts at midnight, and a day earlier before the stores open', () => {
    at('2023-09-08T05:00:00+05:30');
    expect(dashboard.checkCurrentTimeForToday()).toEqual({
      startTime: '2023-09-07 00:00:00.000',
      endTime: '2023-09-08 05:00:00.000',
    });
    // Hour 2 lies before the night window, so the range starts on the same date, unlike at 5:00.
    at('2023-09-08T02:00:00+05:30');
    expect(dashboard.checkCurrentTimeForToday()).toEqual({
      startTime: '2023-09-08 00:00:00.000',
      endTime: '2023-09-08 02:00:00.000',
    });
  });

  test('a time slot, the slot that is still running, and a whole past day', () => {
    at('2023-09-10T16:20:00+05:30');
    const slot = { label: 'Lunch', startTime: '11:00 am', endTime: '03:00 pm' };
    expect(dashboard.calculateDateRange('2023-09-08', slot, false)).toEqual({
      startDateTime: '2023-09-08 11:00:00.000',
      endDateTime: '2023-09-08 15:00:00.000',
      endDateTimeHourlyTrends: '2023-09-08 15:00:00.000',
    });
    // This label moves only the end to the present date; the time stays the slot's 15:00, although
    // the clock shows 16:20.
    const running = { ...slot, label: 'Till Current' };
    expect(dashboard.calculateDateRange('2023-09-08', running, false).endDateTime).toBe(
      '2023-09-10 15:00:00.000',
    );
    // Without a slot, the sales range runs on to the present time, while the hourly trends stop at
    // the end of the chosen day.
    expect(dashboard.calculateDateRange('2023-09-08', null, false)).toEqual({
      startDateTime: '2023-09-08 00:00:00.000',
      endDateTime: '2023-09-10 16:20:00.000',
      endDateTimeHourlyTrends: '2023-09-08 23:59:00.000',
    });
  });
});

test.each([
  ['GDM', ['Daily', '']],
  ['Shift Manager', ['Daily', '']],
  ['Training user', []],
  ['Corp User', ['Daily', 'Aggregated']],
])('the tabs of a %s', (userType, tabs) => {
  expect(dashboard.displayTabs(userType)).toEqual(tabs);
});

test('location lists are joined behind the entry for all', () => {
  const all = { id: 0, city: 'All Cities' };
  const circles = [{ cityDetailList: [{ city: 'a' }, { city: 'b' }] }, { circle: 'empty' }];
  expect(dashboard.getStoresCombinedArray('City', circles, all)).toEqual([
    all,
    { city: 'a' },
    { city: 'b' },
  ]);
  expect(dashboard.getStoresCombinedArray('Clusters', circles, all)).toBeUndefined();
});

// A kind without search fields leaves the list unfiltered, and entries lacking the searched field
// don't match.
test.each([
  ['stores', 'krv', ['KRV1']],
  ['stores', 'LAKE', ['KRV1']],
  ['Region', 'lake', []],
  ['unknown', 'x', ['KRV1', 'B2']],
])('searching %s for %s', (kind, query, found) => {
  const data = [{ storeId: 'KRV1', storeAddress: 'Lake Road' }, { storeId: 'B2' }];
  const ids = dashboard.HandleSearch(query, { data }, kind).map(({ storeId }) => storeId);
  expect(ids).toEqual(found);
});

test.each([
  ['DM', 'All Stores', ['A', 'B']],
  ['DM', 'B', ['B']],
  ['DM', '', []],
  ['GDM', 'B', ['HOME']],
])('a %s who chose "%s" sees the stores %j', (userType, chosen, stores) => {
  // Only the GDM row depends on this value, and its quotes must come off.
  jest.mocked(getStoreID).mockReturnValue("'HOME'");
  const employee = { storeId: ['A', 'B'] };
  expect(dashboard.getStoreIdForFetchingDetails(employee, chosen, userType)).toEqual(stores);
  expect(dashboard.getStoreIdForFetchingDetails({ storeId: [] }, chosen, userType)).toEqual([]);
});

test('the first card of a ranking is highlighted', () => {
  // Eight cards are cut to five, whose last index is 4; three cards give 2.
  const first = dashboard.getCardStyles(0, Array(8));
  expect(first.cardBackgroundColor?.backgroundColor).toBe('#FFEBEB');
  expect(first.dataLength).toBe(4);
  const third = dashboard.getCardStyles(2, Array(3));
  expect(third.cardBackgroundColor).toBeUndefined();
  expect(third.dataLength).toBe(2);
});

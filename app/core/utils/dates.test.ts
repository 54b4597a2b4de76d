/*
 * Checks countdowns, date texts, business days and period bounds. Dates built from parts, such as
 * new Date(2025, 7, 15), are local and count months from 0, so 7 is August. Business days instead
 * use instants with a +05:30 offset, as they follow the stores' clock. Tests that depend on the
 * present time set the clock first.
 */
import * as dates from './dates';

const setClock = (time: Date | string) => jest.useFakeTimers().setSystemTime(new Date(time));

// 3725 seconds are 1 hour, 2 minutes and 5 seconds; without an hours part the minutes run on to
// 62. NaN falls back to 00:00.
test.each([
  [3725, '01:02:05', '62:05'],
  [125, '02:05', '02:05'],
  [59, '00:59', '00:59'],
  [0, '00:00', '00:00'],
  [360000, '100:00:00', '6000:00'],
  [Number.NaN, '00:00', '00:00'],
])('%d seconds left', (seconds, withHours, withMinutes) => {
  expect(dates.clockiFy(seconds, 'inventory')).toBe(withHours);
  expect(dates.clockiFy(seconds, 'olo')).toBe(withMinutes);
});

test('the start of a countdown is read from all formats', () => {
  const start = new Date(2025, 7, 15, 9, 5, 7);
  const text = '08/15/2025 09:05:07';
  // The first two states carry seconds, hence the division; the same number read as milliseconds
  // would land in January 1970.
  expect(dates.getTime(start.getTime() / 1000, 'PENDING')).toBe(text);
  expect(dates.getTime(start.getTime() / 1000, 'OLO_OFF_REQUEST')).toBe(text);
  expect(dates.getTime(start.getTime(), 'APPROVED')).toBe(text);
  expect(dates.getTime(start.toISOString())).toBe(text);
  expect(dates.getTime('2025-08-15T09:05:07')).toBe(text);
  expect(dates.getTime('soon')).toBe('Invalid date');
  expect(dates.getCountDownTimerDateTime()).toBe('01/01/2000 00:00:00');
});

test('the longest duration of several channels', () => {
  // Two channels tie at 90, one of them as text; the first is the one returned.
  const channels = [{ stopFor: 30 }, { stopFor: '90', id: 1 }, { stopFor: 90, id: 2 }];
  expect(dates.getMaxDuration(channels)).toBe(90);
  expect(dates.getDurationObj(channels)).toBe(channels[1]);
  // A channel without stopFor is left out; its NaN would otherwise make the maximum NaN.
  expect(dates.getMaxDuration([...channels, {} as (typeof channels)[0]])).toBe(90);
  expect(dates.getMaxDuration(undefined)).toBe('');
  expect(dates.getDurationObj(undefined)).toBe('');
});

test('the remaining seconds until a time, negative after it', () => {
  // The extra half second shows the rounding toward zero: 59.5 becomes 59 and -60.5 becomes -60.
  setClock(new Date(2025, 7, 15, 14, 0, 0, 500));
  expect(dates.getRemainingSeconds('15-08-2025 02:01 PM')).toBe(59);
  expect(dates.getRemainingSeconds('15-08-2025 01:59 PM')).toBe(-60);
});

// 2025-02-31 fails because parsing is strict and doesn't roll over into March.
test.each([null, undefined, '', 'Store 5', '2025-02-31', Number.NaN])('%j is no date', (value) => {
  expect(dates.formattedDateTime(value, 'DD')).toBe('N/A');
});

test('dates as texts', () => {
  setClock(new Date(2025, 7, 15, 21, 5));
  expect(dates.formattedDateTime(Date.now(), 'DD-MMM-YY hh:mm A')).toBe('15-Aug-25 09:05 PM');
  expect(dates.dateFormat(new Date(2025, 7, 1), 'DD-MMM-YY')).toBe('01-Aug-25');
  expect(dates.dateFormat(undefined, 'hh:mm A')).toBe('09:05 PM');
  expect(dates.dateFormat('Store 5', 'hh:mm A')).toBe('MM/DD/YYYY 00:00:00');
  expect(dates.showCurrentTime()).toBe('9:05 PM');
  expect(dates.showTodayDateForSales()).toBe('2025-08-15 21:05:00');
  // Cutting off the Z leaves a UTC time without a zone, which must still come out as local time.
  expect(dates.formatDateTime(new Date(2025, 7, 15, 9, 5).toISOString().slice(0, -1))).toBe(
    '9:05 AM',
  );
  expect(dates.formatDateTime('2025-08-15', 'date')).toBe('Aug-15-2025');
  expect(dates.getFormattedDateValue('15-08-2025')).toBe('2025-08-15');
  expect(dates.getFormattedDateValue('15-08')).toBe('-08-15');
});

// Equal days are written once, and a missing or invalid bound gives today.
test.each([
  ['2025-08-01', '2025-08-03', '01-Aug-25 - 03-Aug-25'],
  ['2025-08-01', '2025-08-01', '01-Aug-25'],
  ['2025-08-01', 'Invalid date', '15-Aug-25'],
  [null, '2025-08-03', '15-Aug-25'],
])('the range from %s to %s', (start, end, text) => {
  setClock(new Date(2025, 7, 15, 12));
  expect(dates.getDateRangeText(start, end)).toBe(text);
});

test.each([
  [new Date(2025, 7, 15), ''],
  ['2025-08-15', ''],
  [new Date(2005, 7, 15), '2005-08-15'],
  ['15-08-2005', 'Invalid date'],
])('the date of birth %s', (date, text) => {
  setClock(new Date(2025, 7, 15, 12));
  expect(dates.checkIfSelectedDateValid(date)).toBe(text);
});

// The instants are those of the stores' clock, so the phone's zone can't matter.
test.each([
  ['03:30', '15-08-2025', '2025-08-15'],
  ['03:31', '15-08-2025', '2025-08-14'],
  ['03:59', '15-08-2025', '2025-08-14'],
  ['04:00', '14-08-2025', '2025-08-14'],
  ['09:59', '14-08-2025', '2025-08-14'],
  ['10:00', '15-08-2025', '2025-08-15'],
  ['23:59', '15-08-2025', '2025-08-15'],
  ['00:45', '15-08-2025', '2025-08-15'],
])('the business date at %s', (time, defaultDate, date) => {
  // From 03:31 to 03:59 the two dates differ: the default date switches by whole hours, at 04:00,
  // the sales date right after 03:30.
  setClock(`2025-08-15T${time}:00+05:30`);
  expect(dates.getDefaultDate()).toBe(defaultDate);
  expect(dates.getDateBasedOnTime()).toEqual({
    date,
    isNew: date === '2025-08-15',
    formattedDate: date === '2025-08-15' ? '15 Aug 2025' : '14 Aug 2025',
  });
  expect(dates.getBusinessDate({ selectedDate: 'Selected Date' })).toBe(date);
  expect(dates.getBusinessDate({ selectedDate: '01-08-2025' })).toBe('2025-08-01');
});

// Sunday is day 0, so (0 + 6) % 7 goes back 6 days, from the 17th to the 11th; Monday goes back 0.
test.each([
  ['a Sunday', new Date(2025, 7, 17, 12, 30), new Date(2025, 7, 11, 8)],
  ['a Monday', new Date(2025, 7, 11, 12, 30), new Date(2025, 7, 11, 8)],
])('the week on %s', (_, now, monday) => {
  setClock(now);
  expect(dates.getFirstDayWeek()).toBe(monday.getTime());
});

test('the first and last days of this month and the last one', () => {
  setClock(new Date(2024, 2, 1, 12));
  expect(dates.getFirstDayMonth()).toBe(new Date(2024, 2, 1).getTime());
  expect(dates.getFirstDayPreviousMonth()).toBe(new Date(2024, 1, 1).getTime());
  // 2024 is a leap year and the milliseconds are cleared, so the bound is 23:59:59.000 on 29
  // February.
  expect(dates.getLastDayPreviousMonth()).toBe(new Date(2024, 1, 29, 23, 59, 59).getTime());
});

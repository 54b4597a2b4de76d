/*
 * Checks the labels of the date filters and the text of an order's time, including the change of
 * the last day at 10:00 and a range across the end of a month.
 */
import { getDateRanges, getFilterText, writeTime } from './filters';
import { TODAY } from './state';

afterEach(() => {
  jest.useRealTimers();
});

test.each([
  ['2026-03-01T09:59:00', '28 Feb', '27 Feb - 28 Feb', '22 Feb - 28 Feb'],
  ['2026-03-01T10:00:00', '01 Mar', '28 Feb - 01 Mar', '23 Feb - 01 Mar'],
])('at %s the last day with opinions is %s', (now, today, twoDays, sevenDays) => {
  // Has to come before the ranges are built, because they depend on the current time.
  jest.useFakeTimers({ now: new Date(now) });
  const datesOf = (list: 'Concerns' | 'Comments') => getDateRanges(list).map(({ dates }) => dates);
  expect(datesOf('Concerns')).toEqual([today, twoDays, '']);
  expect(datesOf('Comments')).toEqual([today, sevenDays, '']);
  expect(getFilterText('Comments', TODAY)).toBe(`Today (${today})`);
});

test.each([
  ['2026-07-03T19:05:00', '7.05PM, 3 July'],
  [null, 'No Data'],
  ['soon', 'No Data'],
])('an order of %s is from %s', (time, text) => expect(writeTime(time)).toBe(text));

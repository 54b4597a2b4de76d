import dayjs from 'dayjs';
import { act } from 'react';
import { openScreen } from '@/components/openScreen';
import { getCurrentRouteName } from '@/core/navigation';
import { DateCalendar } from './DateCalendar';
import { DateRangeFilterCalendar, type DateRangeOrigin } from './DateRangeFilterCalendar';

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 4, 25, 9) }));

const write = (date: Date | null) => date && dayjs(date).format('YYYY-MM-DD');
const choose: DateRangeOrigin['choose'] = (...range) => [
  { type: 'CHOSEN', range: range.map(write) },
];
const dateRangeOrigins: Record<string, DateRangeOrigin> = {
  listing: { choose, firstDay: () => dayjs().subtract(2, 'month').toDate() },
  filter: { choose, lastDay: () => dayjs().subtract(1, 'day').toDate(), isFromSheet: true },
};
const open = (from: string) =>
  openScreen(DateRangeFilterCalendar, { params: { from }, features: [{ dateRangeOrigins }] });

const reset = 'Reset to Today';

test.each<[string, string[], (string | null)[]]>([
  ['a range', ['12', '20'], ['2026-05-12', '2026-05-20']],
  ['a range picked backwards', ['20', '12'], ['2026-05-12', '2026-05-20']],
  ['the newer of two ranges', ['12', '20', '15', '18'], ['2026-05-15', '2026-05-18']],
  ['a single day', ['20'], ['2026-05-20', '2026-05-20']],
  ['nothing after a second tap on the day', ['20', '20'], [null, null]],
  ['nothing without a tap', [], [null, null]],
  ['no day after today', ['31'], [null, null]],
  ['today after a reset', ['12', reset], ['2026-05-25', null]],
  ['a day picked after a reset', ['12', reset, '12'], ['2026-05-12', '2026-05-12']],
  ['a day of the month that a reset shows', ['2026', reset, '12'], ['2026-05-12', '2026-05-12']],
  ['no day before the first', ['May', 'March', '24'], [null, null]],
])('"Done" stores %s', async (_, taps, range) => {
  const { press, actions } = await open('listing');
  for (const tap of taps) await press(tap);
  await press('Done');
  expect(actions).toEqual([{ type: 'CHOSEN', range }]);
  expect(getCurrentRouteName()).toBe('Below');
});

test('days after the last available one cannot be selected, and Done also closes the sheet below', async () => {
  const { press, actions } = await open('filter');
  await press('25');
  await press('24');
  await press('Done');
  expect(actions).toEqual([{ type: 'CHOSEN', range: ['2026-05-24', '2026-05-24'] }]);
  expect(getCurrentRouteName()).toBe('Home2');
});

test('a sheet that is open at midnight offers the new day', async () => {
  jest.setSystemTime(new Date(2026, 4, 20, 23, 59, 59));
  const { press, actions } = await open('listing');
  await act(async () => jest.advanceTimersByTime(2000));
  await press('21');
  await press('Done');
  expect(actions).toEqual([{ type: 'CHOSEN', range: ['2026-05-21', '2026-05-21'] }]);
});

test('a reset selects the last available day if today is not available', async () => {
  const { press, actions } = await open('filter');
  await press(reset);
  await press('Done');
  expect(actions).toEqual([{ type: 'CHOSEN', range: ['2026-05-24', null] }]);
});

test.each([
  [true, ['START_DATE 20', 'END_DATE undefined', 'START_DATE 12', 'END_DATE 20']],
  [false, ['START_DATE 20', 'START_DATE 12']],
])('the calendar reports each day with its kind (ranges: %s)', async (allowRangeSelection, all) => {
  const reports: string[] = [];
  const { press } = await openScreen(() => (
    <DateCalendar
      allowRangeSelection={allowRangeSelection}
      onDateChangeHandler={(date, kind) => reports.push(`${kind} ${date?.getDate()}`)}
    />
  ));
  await press('20');
  await press('12');
  expect(reports).toEqual(all);
});

test('the calendar selects a day by year and month', async () => {
  const onPick = jest.fn();
  const { press } = await openScreen(() => (
    <DateCalendar
      allowRangeSelection={false}
      maxDate={new Date(2008, 11, 31)}
      onDateChangeHandler={(date) => onPick(write(date))}
    />
  ));
  for (const tap of ['2008', '2009', '2004', 'Feb', '29']) await press(tap);
  expect(onPick.mock.calls).toEqual([['2004-02-29']]);
});

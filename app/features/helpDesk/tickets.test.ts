/*
 * Checks the texts shown for ticket times and statuses: times count as UTC with or without a "Z",
 * and unusable input gives a fallback text.
 */
import dayjs from 'dayjs';
import { getDateText, getDateWithHHMM, getFormattedDate, showStatus } from './tickets';

test.each([
  ['2024-01-05T10:00:00', '2024-01-05T10:00:00Z'],
  ['2024-07-05T22:05:00Z', '2024-07-05T22:05:00Z'],
  ['2024-01-05 22:05:07.123456', '2024-01-05T22:05:07Z'],
])('%s is a UTC time, shown by the clock of the phone', (sent, instant) => {
  // Expected values come from the local getters of Date, so the test passes in any time zone.
  const time = new Date(instant);
  const [hour, minute] = [time.getHours(), String(time.getMinutes()).padStart(2, '0')];
  const month = time.toLocaleString('en', { month: 'long' });
  // `|| 12` is for midnight and noon, where `hour % 12` is 0: hour 0 gives 12.05AM, hour 22 gives
  // 10.05PM.
  expect(getDateText(sent)).toBe(
    `${hour % 12 || 12}.${minute}${hour < 12 ? 'AM' : 'PM'}, ${time.getDate()} ${month}`,
  );
  expect(getDateWithHHMM(sent)).toBe(dayjs(time).format('HH:mm A, DD MMM YYYY'));
});

test.each([null, undefined, 'Store 5'])('%s is no time', (sent) => {
  expect(getDateText(sent)).toBe('NA');
});

test('a status is shown in title case', () => {
  expect(showStatus('ON HOLD')).toBe('On Hold');
});

test.each([
  [getFormattedDate, '05-01-2024 22:05', '05 Jan 2024'],
  [getFormattedDate, 'yesterday', 'NA'],
  [getFormattedDate, undefined, 'NA'],
  [getDateWithHHMM, 'yesterday', 'N/A'],
  [getDateWithHHMM, undefined, 'NA'],
])('of a single ticket, by %p: %s is %s', (write, time, text) => {
  expect(write(time)).toBe(text);
});

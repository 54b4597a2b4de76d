import { getDateText, showStatus } from './tickets';

test.each([
  ['2024-01-05T10:00:00', '2024-01-05T10:00:00Z'],
  ['2024-07-05T22:05:00Z', '2024-07-05T22:05:00Z'],
])('%s is a UTC time, shown by the clock of the phone', (sent, instant) => {
  const time = new Date(instant);
  const [hour, minute] = [time.getHours(), String(time.getMinutes()).padStart(2, '0')];
  const month = time.toLocaleString('en', { month: 'long' });
  expect(getDateText(sent)).toBe(
    `${hour % 12 || 12}.${minute}${hour < 12 ? 'AM' : 'PM'}, ${time.getDate()} ${month}`,
  );
});

test.each([null, undefined, 'Store 5'])('%s is no time', (sent) => {
  expect(getDateText(sent)).toBe('NA');
});

test('a status reads as words do', () => {
  expect(showStatus('ON HOLD')).toBe('On Hold');
});

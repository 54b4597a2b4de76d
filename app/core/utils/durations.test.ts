import { converMinuteToSecond, durationFormat, prefixZero, setDuration } from './durations';

test.each([
  [5, '00:05', '5 min'],
  [60, '01:00', '1 hr 0 min'],
  [135, '02:15', '2 hr 15 min'],
  [1440, '24:00', '24 hr 0 min'],
  [undefined, '00:00', '00 min'],
])('%p minutes are %p and %p', (minutes, clock, words) => {
  expect(setDuration(minutes)).toBe(clock);
  expect(durationFormat(minutes)).toBe(words);
});

test('single digits get a zero, all else stays as it is', () => {
  expect([7, '7', 12, '12', undefined].map(prefixZero)).toEqual(['07', '07', 12, '12', '00']);
});

test('missing minutes are no seconds', () => {
  expect([15, undefined].map(converMinuteToSecond)).toEqual([900, 0]);
});

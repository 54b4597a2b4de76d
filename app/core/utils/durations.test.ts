import {
  converMinuteToSecond,
  convertMinsToTime,
  convertTime,
  convertTohrMinFormat,
  durationFormat,
  prefixZero,
  setDuration,
} from './durations';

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

test('durations of requests', () => {
  expect(['00:45', '1:05', '24:00', 90].map(convertTime)).toEqual([45, 65, 1440, 90]);
  expect([5, 90, 1440].map((minutes) => convertMinsToTime(minutes, 'EXTEND'))).toEqual([
    '00:05',
    '01:30',
    '24:00',
  ]);
  expect(convertMinsToTime(90)).toBe('1:30');
  expect([45, 60, 61, 120].map(convertTohrMinFormat)).toEqual([45, 60, '1 hr 01', '2 hr 00']);
});

import { step, withinLimits } from './duration';

const limits = { shortest: 15, longest: 1440, step: 15 };

test.each([
  [15, 15, 30],
  [20, 20, 35],
  [30, 15, 45],
  [1425, 1410, 1440],
  [1430, 1415, 1430],
  [1440, 1425, 1440],
])('from %i minutes the buttons lead to %i and %i', (minutes, less, more) => {
  expect([step(minutes, -1, limits), step(minutes, 1, limits)]).toEqual([less, more]);
});

test('the wheels stay within the limits', () => {
  expect([5, 95, 1470].map((minutes) => withinLimits(minutes, limits))).toEqual([15, 95, 1440]);
});

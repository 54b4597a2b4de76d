import { keepAsking } from './keepAsking';

test('each answer gets more time than the last one', () => {
  jest.useFakeTimers();
  const ask = jest.fn();
  const stop = keepAsking(ask, 5000);
  const counts = [5, 5, 5, 20, 40, 60].map((seconds) => {
    jest.advanceTimersByTime(seconds * 1000);
    return ask.mock.calls.length;
  });
  expect(counts).toEqual([1, 1, 2, 3, 4, 5]);
  stop();
  jest.advanceTimersByTime(600_000);
  expect(ask).toHaveBeenCalledTimes(5);
  jest.useRealTimers();
});

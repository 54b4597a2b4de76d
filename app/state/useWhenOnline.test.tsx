import { act, useState } from 'react';
import { AppRegistry } from 'react-native';
import { useAppState } from './hooks';
import { useWhenOnline } from './useWhenOnline';

jest.mock('./hooks', () => ({ useAppState: jest.fn() }));

test.each<[string, [isOnline: boolean, hasFailed: boolean, seconds?: number][], number]>([
  [
    'a failure while offline',
    [
      [false, true],
      [true, true],
    ],
    1,
  ],
  [
    'one that comes right after the return',
    [
      [false, false],
      [true, false],
      [true, true, 5],
    ],
    1,
  ],
  [
    'one that comes much later',
    [
      [false, false],
      [true, false],
      [true, true, 60],
    ],
    0,
  ],
  [
    'one without an outage',
    [
      [true, false],
      [true, true],
    ],
    0,
  ],
  [
    'one that fails again',
    [
      [false, true],
      [true, true],
      [true, false, 1],
      [true, true, 1],
    ],
    1,
  ],
])('only what an outage has caused is repeated, and only once: %s', (_, steps, expected) => {
  jest.useFakeTimers();
  jest.mocked(useAppState).mockReturnValue(true);
  const repeat = jest.fn();
  let draw = (_: { hasFailed: boolean }) => {};
  const Screen = () => {
    const [{ hasFailed }, setStep] = useState({ hasFailed: false });
    draw = setStep;
    useWhenOnline(hasFailed, repeat);
    return null;
  };
  AppRegistry.registerComponent('test', () => Screen);
  act(() => AppRegistry.runApplication('test', { rootTag: document.createElement('div') }));
  for (const [isOnline, hasFailed, seconds = 0] of steps) {
    jest.advanceTimersByTime(seconds * 1000);
    jest.mocked(useAppState).mockReturnValue(isOnline);
    act(() => draw({ hasFailed }));
  }
  jest.useRealTimers();
  expect(repeat).toHaveBeenCalledTimes(expected);
});

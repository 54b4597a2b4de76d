import { act, useState } from 'react';
import { AppRegistry } from 'react-native';
import type { AppAction } from '@/core/store';
import { connectivity, setNetworkStatus } from './connectivity';
import { useFields } from './hooks';
import { renewScreens } from './refreshes';
import { useWhenOnline } from './useWhenOnline';

jest.mock('./hooks', () => ({ useFields: jest.fn() }));

type Step = [
  second: number,
  state: {
    isOnline?: boolean;
    isBack?: boolean;
    hasFailed?: boolean;
    alsoAtReturn?: boolean;
    isGone?: boolean;
  },
];
const HOUR = 3600;

test.each<[string, Step[], number[]]>([
  [
    'again and again while the internet is missing',
    [
      [0, { isOnline: false }],
      [1, { hasFailed: true }],
      [60, { isOnline: true }],
    ],
    [60, 65, 70, 80, 100, 140, 220, 380, 700, 1340],
  ],
  [
    'until it succeeds',
    [
      [0, { isOnline: false, hasFailed: true }],
      [60, { isOnline: true }],
      [72, { hasFailed: false }],
    ],
    [60, 65, 70],
  ],
  [
    'if it fails after the return',
    [
      [0, { isOnline: false }],
      [60, { isOnline: true }],
      [63, { hasFailed: true }],
      [69, { hasFailed: false }],
      [90, { hasFailed: true }],
      [130, { isGone: true }],
    ],
    [68, 120],
  ],
  [
    'not if it fails long afterwards',
    [
      [0, { isOnline: false }],
      [60, { isOnline: true }],
      [HOUR, { hasFailed: true }],
    ],
    [],
  ],
  ['not without an outage', [[0, { hasFailed: true }]], []],
  [
    'also after a return to the app, if that is wanted',
    [
      [HOUR, { isBack: true }],
      [HOUR + 2, { hasFailed: true, alsoAtReturn: true }],
      [HOUR + 12, { hasFailed: false }],
    ],
    [HOUR + 7],
  ],
  [
    'otherwise not after a return',
    [
      [HOUR, { isBack: true }],
      [HOUR + 2, { hasFailed: true }],
    ],
    [],
  ],
  [
    'not while people return to the app offline',
    [
      [0, { isOnline: false, hasFailed: true }],
      [HOUR, { isBack: true }],
      [HOUR + 60, { isOnline: true }],
      [HOUR + 62, { hasFailed: false }],
    ],
    [HOUR + 60],
  ],
])('what has failed is repeated when the phone is back online: %s', (_, steps, expected) => {
  jest.useFakeTimers({ now: 0 });
  jest.setSystemTime(HOUR * 1000);
  let network = connectivity.initial;
  const report = (event: AppAction) => {
    network = connectivity.reducer(network, event);
    jest.mocked(useFields).mockReturnValue(network);
  };
  report(setNetworkStatus(true));
  const seconds = () => Math.round(Date.now() / 1000) - HOUR;
  const repeated: number[] = [];
  let draw = (_: Step[1]) => {};
  const Card = ({ hasFailed = false, alsoAtReturn = false }) => {
    useWhenOnline(hasFailed, () => repeated.push(seconds()), alsoAtReturn);
    return null;
  };
  const Screen = () => {
    const [{ isGone, ...card }, change] = useState<Step[1]>({});
    draw = (news) => change((state) => ({ ...state, ...news }));
    return isGone ? null : <Card {...card} />;
  };
  AppRegistry.registerComponent('test', () => Screen);
  act(() => AppRegistry.runApplication('test', { rootTag: document.createElement('div') }));
  for (const [second, { isOnline, isBack, ...state }] of steps) {
    jest.advanceTimersByTime((second - seconds()) * 1000);
    if (isOnline !== undefined) report(setNetworkStatus(isOnline));
    if (isBack) report(renewScreens());
    act(() => draw(state));
  }
  jest.advanceTimersByTime(2 * HOUR * 1000);
  jest.useRealTimers();
  expect(repeated).toEqual(expected);
});

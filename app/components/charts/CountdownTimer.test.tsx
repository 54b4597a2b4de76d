/*
 * Checks the text of CountdownTimer while a simulated clock runs. The tests render the timer with
 * the phone's clock at NOW, move the time on with pass where the count must continue, and read the
 * text again. The phone's clock is set through Jest and the server's through noteServerTime, so
 * the two can differ.
 */
import { act, type ComponentProps } from 'react';
import { openScreen } from '@/components/openScreen';
import { noteServerTime } from '@/network/serverClock';
import { CountdownTimer } from './CountdownTimer';

const NOW = new Date('2026-03-05T12:00:00').getTime();
const minutesAgo = (minutes: number) => NOW - minutes * 60_000;

// All countdowns share one clock, so it must start with fake timers.
beforeAll(() => {
  // These two stay real, so work queued as microtasks still finishes while the timers stand still.
  jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'nextTick'] });
});
beforeEach(() => {
  // The tests move the clock on, and minutesAgo counts from NOW, so each test has to begin there
  // again.
  jest.setSystemTime(NOW);
});
afterAll(() => {
  jest.useRealTimers();
});

type Props = ComponentProps<typeof CountdownTimer>;
const open = (props: Props) => openScreen(() => <CountdownTimer {...props} />);
const pass = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000));

// The columns are the name, the props, the text at first and the text two seconds later. In the
// first row 5 of 30 minutes have passed, which leaves 25:00. A negative minutesAgo lies in the
// future, so the second row has not begun and stands at 30:00.
test.each<[string, Props, string, string]>([
  ['running', { seconds: 1800, dateTime: minutesAgo(5) }, '25:00Remaining\nTime', '24:58'],
  ['not begun', { seconds: 1800, dateTime: minutesAgo(-10) }, '30:00Duration', '30:00'],
  ['over', { seconds: 1800, dateTime: minutesAgo(31) }, '00:00Remaining\nTime', '00:00'],
  ['without a start', { seconds: 1800 }, '00:00Remaining\nTime', '00:00'],
  ['counted elsewhere', { seconds: 1800, remainingTime: 65 }, '01:05Remaining\nTime', '01:03'],
  ['given a label', { remainingTime: 65, status: 'Due in' }, '01:05Due in', '01:03'],
  ['not running', { seconds: 2700, isInventory: true }, '45:00Duration', '45:00'],
  ['long', { seconds: 5400, dateTime: NOW }, '90:00Remaining\nTime', '89:58'],
  ['ending with the day', { seconds: 60, dateTime: NOW, isDurationEOD: true }, 'EOD', 'EOD'],
])('a time that is %s', async (_, props, shown, twoSecondsLater) => {
  const { text } = await open(props);
  expect(text()).toContain(shown);
  await pass(2);
  expect(text()).toContain(twoSecondsLater);
});

test('a phone whose clock is wrong counts like the others', async () => {
  // Puts the server 10 minutes ahead of the phone: by its clock, a countdown of 30 minutes that
  // starts at NOW has 20:00 left.
  noteServerTime(new Date(minutesAgo(-10)).toUTCString());
  const { text } = await open({ seconds: 1800, dateTime: NOW });
  noteServerTime(new Date(NOW).toUTCString());
  expect(text()).toContain('20:00');
});

test('the end is reported once, even if the phone was asleep', async () => {
  const updateParent = jest.fn();
  const { text } = await open({ seconds: 120, dateTime: NOW, updateParent });
  // Jumps ahead without running the timers in between; the next second then lands exactly on the
  // end at 120 seconds.
  jest.setSystemTime(NOW + 119_000);
  await pass(1);
  expect(text()).toContain('00:00');
  await pass(5);
  expect(updateParent).toHaveBeenCalledTimes(1);
});

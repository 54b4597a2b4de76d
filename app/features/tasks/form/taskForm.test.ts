/*
 * Checks the due date and time rules of the task form against a fixed clock. The table covers the
 * limit of one minute, midnight and noon, and an empty time; the last test covers the day on which
 * the date picker starts.
 */
import { TaskDatePicker } from '@/components/dates/TaskDatePicker';
import { openScreen } from '@/components/openScreen';
import { EMPTY, getDueDate, isInTime, writeDay } from './taskForm';

// The 40 seconds matter: 3:05 PM has begun but must still be accepted.
beforeAll(() => {
  jest.useFakeTimers({ now: new Date('2026-03-11T15:05:40') });
});
afterAll(() => {
  jest.useRealTimers();
});

test.each([
  ['', '3:05 PM', '11/03/26', true],
  ['', '3:04 PM', '11/03/26', false],
  ['', '12:30 AM', '11/03/26', false],
  ['', '12:30 PM', '11/03/26', false],
  ['12/03/26', '12:05 AM', '12/03/26', true],
  // Selected yesterday, before a restart.
  ['10/03/26', '4:00 PM', '10/03/26', false],
  ['', '', '11/03/26', false],
])('a task due on "%s" at "%s"', (dueDate, dueTime, day, isAllowed) => {
  const form = { ...EMPTY, dueDate, dueTime };
  expect([getDueDate(form), isInTime(form)]).toEqual([day, isAllowed]);
});

test('a due date that has passed meanwhile gives way to today', async () => {
  const onChange = jest.fn();
  // Months count from 0, so this is 10 March, the day before the fixed today.
  const params = { value: new Date(2026, 2, 10), onChange };
  const { press } = await openScreen(TaskDatePicker, { params });
  await press('Apply');
  expect(writeDay(onChange.mock.calls[0][0])).toBe('11/03/26');
});

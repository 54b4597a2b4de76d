import type { ToDoItem } from '../records';
import { getStatus, isCheckListPartiallySaved, isDisplayButton, showTimer } from './card';

const item: ToDoItem = {
  id: 1,
  checklistName: 'Opening',
  currentStatus: 'Not Complete',
  isMultiRecordsAllowed: 'NA',
  startDate: '05-03-2026 09:00 AM',
  startTime: '09:00 AM',
  cutOffDate: '05-03-2026 11:00 AM',
  cutOffTime: '11:00 AM',
  processPostCutOff: 'NA',
};
const always = { startDate: 'NA', startTime: 'NA', cutOffDate: 'NA', cutOffTime: 'NA' };
const done = { currentStatus: 'Completed' };
const repeated = { isMultiRecordsAllowed: 'Checked' };
const late = { processPostCutOff: 'Allow' };

const at = (time: string) => jest.useFakeTimers({ now: new Date(`2026-03-05T${time}`) });
afterEach(() => jest.useRealTimers());

test.each<[boolean, string, string, Partial<ToDoItem>]>([
  [false, '08:59:59', 'before the start', {}],
  [true, '09:00', 'from the start on', {}],
  [true, '11:00', 'up to the cut-off', {}],
  [false, '11:01', 'later', {}],
  [true, '11:01', 'later, if that is allowed', late],
  [false, '10:00', 'once it is done', done],
  [true, '10:00', 'when done in part', { currentStatus: 'Partial' }],
  [true, '10:00', 'several times', { ...done, ...repeated }],
  [false, '11:00', 'several times, up to the cut-off', repeated],
  [true, '11:00', 'several times, and late', { ...repeated, ...late, ...done }],
  [true, '08:00', 'at any time', always],
  [false, '08:00', 'at any time, but once', { ...always, ...done }],
  [true, '08:00', 'at any time, several times', { ...always, ...done, ...repeated }],
])('can be filled: %s at %s (%s)', (isDue, time, _, fields) => {
  at(time);
  expect(isDisplayButton({ ...item, ...fields })).toBe(isDue);
});

const start = { until: item.startDate, caption: 'To Start' };
const cutOff = { until: item.cutOffDate, caption: 'Remaining\nTime' };

test.each<[object | null, string, string, Partial<ToDoItem>]>([
  [start, '08:00', 'to the start', {}],
  [cutOff, '09:00', 'to the cut-off', {}],
  [cutOff, '10:59:30', 'in the last minute, too', {}],
  [null, '11:00', 'when it is over', {}],
  [null, '10:00', 'when it is done in part', { currentStatus: 'Partial' }],
  [cutOff, '10:00', 'when there may be another one', { ...done, ...repeated }],
  [null, '10:00', 'a day ahead', { cutOffDate: '06-03-2026 11:00 AM' }],
  [null, '10:00', 'without a cut-off', always],
])('counts down: %j at %s (%s)', (timer, time, _, fields) => {
  at(time);
  expect(showTimer({ ...item, ...fields })).toEqual(timer);
});

test('a partially filled checklist is resumed only in its own store, and never with all stores selected', () => {
  const partial = { ...item, partialStores: ['KRV1'] };
  expect(isCheckListPartiallySaved(partial, 'KRV1')).toBe(true);
  expect(isCheckListPartiallySaved(partial, 'KRV2')).toBe(false);
  const partly = { ...partial, currentStatus: 'Partial' };
  expect(isCheckListPartiallySaved(partly, 'KRV2')).toBe(true);
  expect(isCheckListPartiallySaved(partly, 'All Stores')).toBe(false);
});

test('a checklist without a status is not completed', () => {
  expect(getStatus({ ...item, currentStatus: '' }).text).toBe('Not Completed');
});

/*
 * Checks the rules for roles, deadlines and due texts, and the small helpers of the reports. The
 * clock stands still at 9:00 on 1 February 2026, so moments relative to it are exact.
 */
import dayjs from 'dayjs';
import type { ToDoItem } from './records';
import { formattedDate, ShowCount, searchStores } from './reportRules';
import {
  CheckListValidOrNot,
  checkListTimeCheck,
  checklistDueHours,
  getChecklistSummaryUserType,
  getChecklistUserType,
  getStartDate,
} from './rules';

beforeEach(() => {
  // Months count from 0 here, so 1 is February.
  jest.useFakeTimers({ now: new Date(2026, 1, 1, 9, 0) });
});

/**
 * Text in the format of the deadlines: 1 gives 01-02-2026 09:01 AM.
 */
const inMinutes = (minutes: number) => dayjs().add(minutes, 'minute').format('DD-MM-YYYY hh:mm A');

test.each([
  ['GDM', 'GDM', 'GDM'],
  ['AM', 'DM', 'DM'],
  ['ZM', 'DM', 'CH'],
  [null, 'GDM', 'GDM'],
])('%s fills checklists as %s and sees the summary of %s', (role, filler, viewer) => {
  expect([getChecklistUserType(role), getChecklistSummaryUserType(role)]).toEqual([filler, viewer]);
});

// The two results are not opposites. With 0 seconds left a checklist is closed but not yet over,
// and without a deadline the time left is NaN, which fails both comparisons, so it is open and not
// over.
test.each([
  ['a minute to go', 1, undefined, true, false],
  ['the very minute', 0, undefined, false, false],
  ['a minute late', -1, undefined, false, true],
  ['late, which is allowed', -1, 'Allow', true, false],
  ['no cut-off', null, undefined, true, false],
])('%s', (_, minutes, ProcessPostCutOff, isOpen, isOver) => {
  const CutOffDate = minutes === null ? 'NA' : inMinutes(minutes);
  const header = { ChecklistName: 'A', CutOffDate, ProcessPostCutOff };
  expect([checkListTimeCheck(header), CheckListValidOrNot(header)]).toEqual([isOpen, isOver]);
});

// Exactly 60 still reads as minutes; above that, hours are rounded down, so 150 minutes are 2
// hours.
test.each([
  [-5, ''],
  [60, 'Due in 60 min'],
  [61, 'Due in 1 hrs'],
  [150, 'Due in 2 hrs'],
])('a checklist that starts in %s minutes: "%s"', (minutes, text) => {
  expect(checklistDueHours({ startDate: inMinutes(minutes) } as ToDoItem)).toBe(text);
});

test('days, counts and searches in reports', () => {
  expect(['NA', '31-01-2026 09:00 PM', null].map(getStartDate)).toEqual([
    '01-02-2026',
    '31-01-2026',
    '',
  ]);
  expect(formattedDate('05-03-2026', 'DD MMM YYYY')).toBe('05 Mar 2026');
  expect([[], Array(7), Array(12)].map(ShowCount)).toEqual(['Total  0', 'Total  07', 'Total  12']);
  const rows = [{ id: 1, storeId: 'KRV1' }, { id: 2, storeAddress: 'Krvan Road' }, { id: 3 }];
  expect(searchStores('krv', rows)).toEqual(rows.slice(0, 2));
  // An empty search returns the same array, not a copy, hence toBe.
  expect(searchStores('', rows)).toBe(rows);
});

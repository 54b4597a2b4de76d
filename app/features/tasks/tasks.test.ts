/*
 * Checks the texts for due times and for the people of a task. The date functions get the current
 * time as an argument, so a fixed `NOW` replaces a mocked clock, and the people functions get
 * small tasks built by `task`.
 */
import {
  getDayDifference,
  getDayDifferenceOverDue,
  getTimeDifference,
  showDateTime,
} from './dates';
import { getStatus, showAssignerName, showTaskAssignedTo } from './people';
import type { Task } from './records';

/**
 * Has no zone and is therefore parsed as local time, as are the due times in the rows below.
 */
const NOW = new Date('2025-03-07T15:00:00').getTime();

// The rows hold the edge cases. 17:30 is 2.5 hours after `NOW` and is cut to "2 hours"; ten past
// midnight is "1 days" although it is only 9 hours and 10 minutes away.
test.each([
  [getTimeDifference, '2025-03-07T16:00:00', '1 hour'],
  [getTimeDifference, '2025-03-07T17:30:00', '2 hours'],
  [getTimeDifference, '2025-03-10T15:00:00', '72 hours'],
  [getTimeDifference, '2025-03-07T15:01:59', '1 minute'],
  [getTimeDifference, '2025-03-07T14:59:01', 'Overdue by 0 minutes'],
  [getTimeDifference, '2025-03-04T15:00:00', 'Overdue by 72 hours'],
  [getTimeDifference, undefined, ''],
  [getDayDifference, '2025-03-07T15:40:00', '40 mins'],
  [getDayDifference, '2025-03-07T13:00:00', '-2 hrs'],
  [getDayDifference, '2025-03-08T00:10:00', '1 days'],
  [getDayDifference, '2025-03-05T15:00:00', '0 days'],
  [getDayDifference, '08-03-2025', ''],
  [getDayDifferenceOverDue, '2025-03-07T14:59:57', '0 mins'],
  [getDayDifferenceOverDue, '2025-03-07T13:30:00', '-1 hrs'],
  [getDayDifferenceOverDue, '2025-03-06T13:00:00', '-2 days'],
])('%p of %s', (show, due, text) => {
  expect(show(due, NOW)).toBe(text);
});

test('due times are shown with their date', () => {
  expect(showDateTime('2025-03-07T15:05:00')).toBe('3.05PM, 7 Mar 2025');
});

/**
 * Recipient ids count up from 7, so the default sender "1" is not among them, while a sender "7"
 * is the first recipient.
 */
const task = (states: string[], senderId = '1'): Task => ({
  sender: { senderId, senderType: 'APP_USER', name: 'Asha', role: 'CM' },
  recipients: states.map((acknowledgement, index) => ({
    acknowledgement,
    recipientId: String(index + 7),
    name: `Ravi ${index + 1}`,
    role: 'GDM',
  })),
});

// After the states come the status for the recipient, the status for the creator, the creator, the
// recipients, and the recipients in the long form.
test.each([
  [['UNREAD'], 'Pending', 'Pending', 'Asha-CM', 'Ravi 1-GDM', 'Ravi 1 - GDM'],
  [['READ'], 'Completed', 'Completed', 'Asha-CM', 'Ravi 1-GDM', 'Ravi 1 - GDM'],
  [
    ['UNREAD', 'DONE', 'READ'],
    'Pending',
    '1 of 3 Completed',
    'Asha-CM',
    'Ravi 1 + 2',
    'Ravi 1 - GDM + 2 Others',
  ],
  [[], 'Completed', 'Completed', 'No recipient found', 'No recipient found', ''],
])('a task whose recipients are %p', (states, received, created, by, to, assigned) => {
  const it = task(states);
  expect([
    getStatus(it, true).text,
    getStatus(it, false).text,
    showAssignerName(it, false),
    showAssignerName(it, true),
    showTaskAssignedTo(it),
  ]).toEqual([received, created, by, to, assigned]);
});

test(`a task's creator is shown as "Self" among its recipients`, () => {
  expect(showAssignerName(task(['UNREAD'], '7'), false)).toBe('Self');
});

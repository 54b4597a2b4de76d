/*
 * Builds the sample announcements that the announcement routes start with. Ages are minutes
 * counted back from the `now` passed in, so the samples are equally old whenever they are built.
 * Everything goes through `add`, which looks people up by employee code and appends to one list,
 * so the order of the calls decides the ids.
 */
import type { Attachment } from '../../app/components/files/addedFiles';
import type { Announcement, Recipient } from '../../app/features/announcements/records';
import { minutesFrom } from '../core/clock';
import { type Employee, employeeBy } from '../organisation';
import { sampleAttachments } from './documents';

/**
 * In minutes, since ages go to `minutesFrom`.
 */
const HOUR = 60;
const DAY = 24 * HOUR;

const TOPICS = [
  ['New menu boards', 'They arrive on Monday. Keep the old ones.'],
  ['Fire drill', 'Thursday at four, before the evening shift.'],
  ['Price change', 'New prices hold from midnight.'],
  ['Uniforms', 'Order sizes for the season by Friday.'],
  ['Rider parking', 'Keep the first two places free.'],
];

type Content = {
  title: string;
  text?: string;
  isMandatory?: boolean;
  attachments?: Attachment[];
  /** Minutes ago. */
  age: number;
  /** The employee codes of those who have read it. */
  readBy?: string[];
  isDeleted?: boolean;
};

/**
 * Also used for newly created announcements, so a recipient starts as unread here and turns to
 * 'READ' separately.
 */
export const recipientOf = ({ employeeCode, employeeName, appRole }: Employee): Recipient => ({
  recipientId: employeeCode,
  name: employeeName,
  role: appRole,
  acknowledgement: 'DISPATCHED',
});

export const announcementFixtures = (now: Date) => {
  const all: Announcement[] = [];

  // Ids follow from the length of the list: the 22 and 12 announcements from `fill` take 6001 to
  // 6034, so the next one gets 6035. A code in `readBy` has an effect only if it is among
  // `recipients` too.
  const add = (sender: string, recipients: string[], content: Content) => {
    const { title, text = `${title}: please tell your team.`, age, readBy = [] } = content;
    const { employeeCode: senderId, employeeName: name, appRole: role } = employeeBy(sender);
    all.push({
      notificationId: 6001 + all.length,
      message: {
        title,
        messageDetail: text,
        isMandatory: content.isMandatory ?? false,
        attachments: content.attachments ?? [],
      },
      sender: { senderId, name, role },
      recipients: recipients.map((code) => ({
        ...recipientOf(employeeBy(code)),
        ...(readBy.includes(code) && { acknowledgement: 'READ' }),
      })),
      status: content.isDeleted ? 'DELETED' : 'SUBMITTED',
      createdDateTime: minutesFrom(now, -age).toISOString(),
    });
  };

  /** More than two pages for each recipient. Only the latest is unread. */
  const fill = (sender: string, recipients: string[], count: number) => {
    // Counts down so that the oldest gets the lowest id. With a count of 22 the first is "Price
    // change 22" (22 % 5 = 2), aged 2880 + 22 * 420 = 12120 minutes, and the last is "Fire drill
    // 1", aged 3300.
    for (let number = count; number > 0; number--) {
      const [title, text] = TOPICS[number % TOPICS.length];
      const age = 2 * DAY + number * 7 * HOUR;
      add(sender, recipients, { title: `${title} ${number}`, text, age, readBy: recipients });
    }
  };
  fill('10020', ['10010', '10011'], 22);
  fill('10021', ['10014', '10017'], 12);

  // The tests search for this one and need it unread by 10010 and 10015.
  add('10020', ['10010', '10012', '10015'], {
    title: 'Hygiene week',
    text: 'Hang up the guide and show the film in each shift.',
    attachments: sampleAttachments.slice(0, 4),
    age: 3 * HOUR,
    readBy: ['10012'],
  });
  add('10020', ['10010', '10011', '10014'], {
    title: 'Allergen list has changed',
    text: 'Replace the sheet at the counter today.',
    isMandatory: true,
    age: 50,
  });
  // Remains in the inbox of 10012, who has read it, but not in that of 10015.
  add('10020', ['10012', '10015'], {
    title: 'Festival hours',
    text: 'Wrong hours, a new message follows.',
    age: 5 * HOUR,
    readBy: ['10012'],
    isDeleted: true,
  });
  add('10021', ['10014', '10017', '10018'], { title: 'Rain plan', isMandatory: true, age: 70 });
  add('10030', ['10020'], { title: 'Quarterly review', age: 4 * HOUR, readBy: ['10020'] });
  add('10050', ['10010', '10014', '10020', '10021', '10022', '10030', '10040', '10041', '10060'], {
    title: 'A new head of operations',
    text: 'Naveen Kurup takes over on the first.',
    attachments: [sampleAttachments[2]],
    age: 25,
  });
  return { all };
};

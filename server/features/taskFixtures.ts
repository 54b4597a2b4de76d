import dayjs from 'dayjs';
import type { Attachment } from '../../app/components/files/addedFiles';
import type { Assignment, Submission, Task } from '../../app/features/tasks/records';
import { minutesFrom } from '../core/clock';
import { employeeBy } from '../organisation';
import { sampleAttachments } from './documents';

export const CATEGORIES = ['Food Safety', 'Maintenance', 'People', 'Marketing'];

type Content = {
  title: string;
  notes?: string;
  category?: string;
  isCritical?: boolean;
  attachments?: Attachment[];
  /** In minutes from now, or a fixed time. */
  due: number | string;
  /** Minutes ago; usually before the task was due. */
  age?: number;
};

const SOURCE_SYSTEM = { senderId: 'INVENTORY', senderType: 'SOURCE_SYSTEM', name: 'Inventory' };

export const taskFixtures = (now: Date) => {
  const tasks: Task[] = [];
  const submissions: Record<string, Submission> = {};
  const at = (minutes: number) => minutesFrom(now, minutes);
  const local = (time: Date) => dayjs(time).format('YYYY-MM-DDTHH:mm:ss');

  const add = (sender: string | null, recipients: string[], content: Content) => {
    const number = 4001 + tasks.length;
    const { title, notes = '', due } = content;
    const timeLeft = typeof due === 'number' ? Math.min(due, 0) : 0;
    const { age = 60 * tasks.length + 30 - timeLeft } = content;
    const creator = sender ? employeeBy(sender) : undefined;
    const task = {
      notificationId: `TSK${number}`,
      createdDateTime: at(-age).toISOString(),
      taskCategory: content.category ?? CATEGORIES[tasks.length % CATEGORIES.length],
      message: {
        title,
        messageDetail: notes || `${title}, and say in a few words how it went.`,
        isCritical: content.isCritical ?? false,
        attachments: content.attachments ?? [],
        dueDateTime: typeof due === 'string' ? due : local(at(due)),
      },
      sender: creator
        ? {
            senderId: creator.employeeCode,
            senderType: 'APP_USER',
            name: creator.employeeName,
            role: creator.appRole,
          }
        : SOURCE_SYSTEM,
      recipients: recipients.map((code, index): Assignment => {
        const { employeeCode, employeeName, appRole } = employeeBy(code);
        return {
          recipientId: employeeCode,
          name: employeeName,
          role: appRole,
          assignmentId: `ASG${number}${index + 1}`,
          acknowledgement: 'UNREAD',
        };
      }),
    } satisfies Task;
    tasks.push(task);
    return task;
  };

  const close = ({ recipients = [] }: Task, employeeCode: string, submission: Submission) => {
    const own = recipients?.find(({ recipientId }) => recipientId === employeeCode);
    if (!own?.assignmentId) return;
    own.acknowledgement = 'DONE';
    own.closedDateTime = at(-45).toISOString();
    submissions[own.assignmentId] = submission;
  };

  /** One task in each state that a recipient can see. */
  const assignAll = (manager: string, employee: string) => {
    add(manager, [employee], {
      title: 'Replace the broken freezer seal',
      due: -90,
      isCritical: true,
      category: 'Maintenance',
      attachments: sampleAttachments.slice(0, 2),
    });
    add(manager, [employee], { title: 'Send the signed rota for next week', due: -26 * 60 });
    add(manager, [employee], { title: 'Call back the guest of order 4471', due: 40 });
    add(manager, [employee], {
      title: 'Hang the new menu boards and send a photo of the counter from the front door',
      due: dayjs(now).add(1, 'day').format('YYYY-MM-DDT10:00:00'),
    });
    add(manager, [employee], { title: 'Book the pest control visit', due: 3 * 24 * 60 });
    close(
      add(manager, [employee], { title: 'Count the delivery bags', due: -20 * 60, age: 2 * 1440 }),
      employee,
      {
        messageDetail: '34 bags, 3 of them torn. New ones are ordered.',
        proofs: sampleAttachments.slice(0, 3),
      },
    );
    add(employee, [employee], { title: 'Prepare the talk with the new trainee', due: 5 * 60 });
    add(null, [employee], { title: 'Confirm the stock correction of cheese', due: 26 * 60 });
  };

  assignAll('10020', '10010');
  assignAll('10021', '10014');

  const training = add('10020', ['10010', '10011', '10015'], {
    title: 'Watch the hygiene video with your team',
    notes: 'Play it in both shifts. The guide is for the notice board.',
    due: 2 * 24 * 60,
    attachments: sampleAttachments.slice(0, 4),
  });
  close(training, '10011', {
    messageDetail: 'Both shifts have seen it.',
    proofs: sampleAttachments.slice(1, 2),
  });
  for (const [index, title] of [
    'Check the emergency lights',
    'Update the allergen list',
    'Clean the extraction hood',
    'Test the card terminals',
    'Tidy the storage room',
  ].entries()) {
    add('10020', ['10012'], { title, due: (index - 1) * 20 * 60 + 10 });
  }

  const plan = add('10030', ['10020'], { title: 'Hand in the quarterly plan', due: -30 * 60 });
  close(plan, '10020', { messageDetail: 'The plan is attached.', proofs: [sampleAttachments[2]] });
  add('10030', ['10020'], { title: 'Name a deputy for your holidays', due: 4 * 24 * 60 });
  add('10050', ['10020', '10021', '10022', '10030'], {
    title: 'Read the new discount policy',
    due: 6 * 24 * 60,
    isCritical: true,
    attachments: [sampleAttachments[2]],
  });

  return { all: tasks, submissions };
};

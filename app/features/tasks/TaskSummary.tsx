import { nameFirst } from '@/components/recipients/people';
import { Summary } from '@/components/sheets/Summary';
import { getText } from '@/core/texts';
import { showDateTime } from './dates';
import type { Task } from './records';

interface Props {
  task: Task;
  /** In place of the names of the task's own. */
  recipients?: string;
  /** How the month is written. */
  month?: 'MMM' | 'MMMM';
}

/** What a task was about, on the sheet that tells how something went with it. */
export const TaskSummary = ({ task, recipients = nameFirst(task.recipients), month }: Props) => {
  const { title, dueDateTime } = task.message ?? {};
  return (
    <Summary
      testID="taskSummary"
      lines={[
        [getText('taskLabel'), title, 'task'],
        [getText('dueFor'), dueDateTime ? showDateTime(dueDateTime, month) : '', 'dueDate'],
        [getText('recipients'), recipients, 'rec'],
      ]}
    />
  );
};

import { nameFirst } from '@/components/recipients/users';
import { Summary } from '@/components/sheets/Summary';
import { getText } from '@/core/texts';
import { showDateTime } from './dates';
import type { Task } from './records';

interface Props {
  task: Task;
  /** By default the names of the task's recipients. */
  recipients?: string;
  /** The format of the month. */
  month?: 'MMM' | 'MMMM';
}

/** A task's details on a result sheet. */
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

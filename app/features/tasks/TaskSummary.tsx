import { StyleSheet, View } from 'react-native';
import { LabelledValue } from '@/components/requests/LabelledValue';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { showDateTime } from './dates';
import type { Task } from './records';

const getRecipients = ({ recipients: [first, ...others] = [] }: Task) =>
  others.length ? `${first.name} and ${others.length} Others` : first?.name;

interface Props {
  task: Task;
  /** In place of the names of the task's own. */
  recipients?: string;
  /** How the month is written. */
  month?: 'MMM' | 'MMMM';
}

/** What a task was about, on the sheet that tells how something went with it. */
export const TaskSummary = ({ task, recipients = getRecipients(task), month }: Props) => {
  const { title, dueDateTime } = task.message ?? {};
  return (
    <View testID="taskSummary" style={styles.card}>
      <LabelledValue label={getText('taskLabel')} value={title} />
      <LabelledValue
        label={getText('dueFor')}
        value={dueDateTime ? showDateTime(dueDateTime, month) : ''}
      />
      <LabelledValue label={getText('recipients')} value={recipients} />
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    alignSelf: 'stretch',
    gap: 12,
    padding: 16,
    borderRadius: 8,
    backgroundColor: colors.aliceBlue,
  },
});

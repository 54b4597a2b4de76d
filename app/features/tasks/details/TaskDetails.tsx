import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { DocRow } from '@/components/files/DocRow';
import { LabelledValue } from '@/components/requests/LabelledValue';
import { Touchable } from '@/components/Touchable';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { looks } from '@/core/theme';
import { showDueDateFormat } from '../dates';
import { showTaskAssignedBy, showTaskAssignedTo } from '../people';
import type { Task } from '../records';
import { Section } from './Section';

const NO_DATA = getText('noData');

interface Props {
  task: Task;
  /** True for the recipient, false for the creator. */
  isReceived: boolean;
  /** Names the creator's role, too. */
  withRole?: boolean;
}

/** All details of a task. */
export const TaskDetails = ({ task, isReceived, withRole = false }: Props) => {
  const { notificationId, taskCategory, message = {}, recipients = [] } = task;
  const { title, dueDateTime, attachments, isCritical, messageDetail } = message;
  const openRecipients = () =>
    navigate(NAVIGATION.TASK_RECIPIENTS_LIST, { recipientsData: recipients });
  return (
    <Section title={getText('taskDetails')}>
      <LabelledValue label={getText('title')}>
        <CText look="subtitle" testID="taskTitle" textMessage={title || NO_DATA} />
      </LabelledValue>
      <LabelledValue label={getText('taskId')} value={notificationId || NO_DATA} />
      <View style={styles.row}>
        <LabelledValue
          label={getText('categoryText')}
          value={taskCategory || NO_DATA}
          style={styles.half}
        />
        <LabelledValue
          label={getText('dueOn')}
          value={showDueDateFormat(dueDateTime)}
          style={styles.half}
        />
      </View>
      {isReceived ? (
        <LabelledValue
          label={getText('assignBy')}
          value={showTaskAssignedBy(task, withRole) || NO_DATA}
        />
      ) : (
        <LabelledValue label={getText('assignTo')}>
          <Touchable testID="assignedTo" hitSlop={12} onPress={openRecipients}>
            <CText look="link" textMessage={showTaskAssignedTo(task)} style={styles.link} />
          </Touchable>
        </LabelledValue>
      )}
      {attachments?.length ? (
        <LabelledValue label={getText('attachment')}>
          <DocRow documents={attachments} />
        </LabelledValue>
      ) : null}
      <LabelledValue
        label={getText('type')}
        value={isCritical ? getText('critical') : getText('regular')}
      />
      <LabelledValue label={getText('notes')}>
        <CText look="value" testID="taskNotes" textMessage={messageDetail || NO_DATA} />
      </LabelledValue>
    </Section>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
  link: { fontSize: looks.value.fontSize, textDecorationLine: 'underline' },
});

import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Attachments } from '@/components/files/Attachments';
import { CountedField, MOST_CHARACTERS } from '@/components/inputs/CountedField';
import { CTextInput } from '@/components/inputs/CTextInput';
import { Field } from '@/components/inputs/Field';
import { SelectionField } from '@/components/inputs/SelectionField';
import { RecipientsField } from '@/components/recipients/RecipientsField';
import { FormSheet } from '@/components/sheets/FormSheet';
import { useAtTime } from '@/components/useClock';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { isUserGdmOrStoreManager } from '@/core/session';
import { getText } from '@/core/texts';
import { useCheck, useField } from '@/state/drafts';
import { CriticalBox } from './CriticalBox';
import {
  getDueDate,
  isComplete,
  isToday,
  readDay,
  showRecipients,
  showStaff,
  writeDay,
} from './taskForm';
import { useNewTask } from './useNewTask';

/** A new task: for the people of a store that is being visited, if the screen was opened for one. */
export const CreateTask = () => {
  const { storeId } = useParams('TaskCreate');
  const { draft, recipients, staff, submit, isSending } = useNewTask(storeId);
  const [category] = useField(draft, 'category');
  const [dueDate, setDueDate] = useField(draft, 'dueDate');
  const [dueTime, setDueTime] = useField(draft, 'dueTime');
  const [isCritical, setCritical] = useField(draft, 'isCritical');
  const isFilledIn = useCheck(draft, isComplete);
  // Changes at midnight, until a time is selected for it.
  const shownDate = useAtTime(() => getDueDate({ dueDate }));
  const isForSelf = isUserGdmOrStoreManager();

  const openRecipients = () => {
    if (storeId || recipients.people.length) navigate(NAVIGATION.TASK_BY_NAME, { storeId });
    else navigate(NAVIGATION.TASK_RECIPIENTS);
  };

  const discard = () => {
    const chosen = draft.get('recipients');
    draft.discard();
    draft.set('recipients', chosen);
  };

  const field = (name: string, value: string, action: () => void) => (
    <SelectionField componentTitle={name} value={value} action={action} />
  );

  return (
    <FormSheet
      title={getText('createTask')}
      isSending={isSending}
      discard={{ testID: 'discardTask', onPress: discard }}
      submit={{ testID: 'createTask', isDisable: !isFilledIn, onPress: submit }}
    >
      <View>
        <CText look="label" textMessage={getText('title')} style={styles.title} />
        <Field draft={draft} name="title">
          {(title, setTitle) => (
            <CTextInput
              testID="taskTitle"
              aria-label={getText('title')}
              value={title}
              onChangeText={setTitle}
              placeholder={getText('enterHere')}
              maxLength={MOST_CHARACTERS}
            />
          )}
        </Field>
      </View>
      {field(getText('categoryText'), category?.name ?? '', () =>
        navigate(NAVIGATION.TASK_CATEGORY, { storeId }),
      )}
      {field(getText('dueDate'), shownDate, () =>
        navigate(NAVIGATION.TASK_DATE_PICKER, {
          value: readDay(shownDate),
          onChange: (day) => setDueDate(writeDay(day)),
        }),
      )}
      {field(getText('dueTime'), dueTime, () =>
        navigate(NAVIGATION.TASK_TIME_PICKER, {
          isToday: isToday(shownDate),
          title: getText('selectDueTime'),
          value: dueTime,
          onChange: (time) => {
            setDueDate(shownDate);
            setDueTime(time);
          },
        }),
      )}
      <RecipientsField
        recipients={recipients}
        componentTitle={getText('assignedTo')}
        value={storeId ? showStaff(recipients, staff) : showRecipients(recipients)}
        action={openRecipients}
        disabled={isForSelf}
        isIconShow={!isForSelf}
      />
      <Field draft={draft} name="notes">
        {(notes, setNotes) => (
          <CountedField
            testID="taskNotes"
            title={getText('notes')}
            value={notes}
            onChange={setNotes}
          />
        )}
      </Field>
      <Attachments draft={draft} title={getText('addAttachments')} />
      <CriticalBox isTicked={isCritical} onPress={() => setCritical(!isCritical)} />
    </FormSheet>
  );
};

const styles = StyleSheet.create({
  title: { marginBottom: 8 },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextWithButton } from '@/components/buttons/TextWithButton';
import { CText } from '@/components/CText';
import { DocRow } from '@/components/files/DocRow';
import { showError } from '@/components/messages/showError';
import { CardButtons } from '@/components/requests/CardButtons';
import { LabelledValue } from '@/components/requests/LabelledValue';
import { HighSheet } from '@/components/sheets/HighSheet';
import { useWrite } from '@/components/useWrite';
import { NAVIGATION, navigate, navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { formattedDateTime } from '@/core/utils/dates';
import { showDateTime } from '../dates';
import { editTask } from '../state';
import { CriticalBox } from './CriticalBox';

const NO_DATA = 'No data';

/** A task that somebody has given to others: it can be raised to critical, or deleted. */
export const EditTask = () => {
  const { requestedData = {} } = useParams('EditTask');
  const { notificationId = '', taskCategory, message = {}, recipients = [] } = requestedData;
  const { title, dueDateTime, messageDetail, attachments = [], isCritical = false } = message;
  const [isTicked, setTicked] = useState(false);
  const [send, isSending] = useWrite();

  const finish = (answer: unknown) => {
    if (!isEmpty(answer)) navigate(NAVIGATION.TASK_SUCCESS, { requestedData });
  };
  const remove = () => navigate(NAVIGATION.TASK_DELETE_CONFIRMATION, { requestedData });

  return (
    <HighSheet
      title={getText('editTaskHeader')}
      aside={
        isSending ? null : (
          <TextWithButton
            testID="deleteTask"
            title={getText('deleteTitle')}
            imagePath={Images.announcements.redBin}
            onPress={remove}
          />
        )
      }
      footer={
        <CardButtons
          buttons={[
            {
              testID: 'cancelBtn',
              text: getText('Cancel'),
              isOutLined: true,
              isDisable: isSending,
              onPress: navigateBack,
            },
            {
              testID: 'submitBtn',
              text: getText('submitAndUpdate'),
              isDisable: isCritical || !isTicked,
              loading: isSending,
              onPress: () => send(editTask(notificationId), finish, showError),
            },
          ]}
        />
      }
    >
      <View style={styles.form}>
        <LabelledValue label={getText('title')} value={title || NO_DATA} />
        <LabelledValue label={getText('categoryText')} value={taskCategory || NO_DATA} />
        <LabelledValue
          label={getText('dueDate')}
          value={dueDateTime ? formattedDateTime(dueDateTime, 'DD/MM/YY') : NO_DATA}
        />
        <LabelledValue
          label={getText('dueTime')}
          value={dueDateTime ? showDateTime(dueDateTime) : NO_DATA}
        />
        <LabelledValue
          label={getText('assignTo')}
          value={recipients.flatMap(({ name }) => name ?? []).join(', ') || 'No Recipient'}
        />
        <LabelledValue label={getText('notes')}>
          <CText look="value" textMessage={messageDetail || NO_DATA} />
        </LabelledValue>
        {attachments.length ? (
          <LabelledValue label={getText('attachments')}>
            <DocRow documents={attachments} />
          </LabelledValue>
        ) : null}
        <CriticalBox
          isTicked={isCritical || isTicked}
          onPress={() => !isCritical && !isSending && setTicked(!isTicked)}
        />
      </View>
    </HighSheet>
  );
};

const styles = StyleSheet.create({
  form: { gap: 16, paddingTop: 8 },
});

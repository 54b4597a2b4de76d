import { CText } from '@/components/CText';
import { DocRow } from '@/components/files/DocRow';
import { LabelledValue } from '@/components/requests/LabelledValue';
import { EditSheet } from '@/components/sheets/EditSheet';
import { NAVIGATION, navigate, navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { formattedDateTime } from '@/core/utils/dates';
import { showDateTime } from '../dates';
import { editTask } from '../state';
import { CriticalBox } from './CriticalBox';

const NO_DATA = getText('noDataSmall');

/** Marks a created task as critical, or deletes it. */
export const EditTask = () => {
  const { requestedData = {} } = useParams('EditTask');
  const { notificationId = '', taskCategory, message = {}, recipients = [] } = requestedData;
  const { title, dueDateTime, messageDetail, attachments, isCritical = false } = message;

  return (
    <EditSheet
      // A push message may lead to another task while one is open.
      key={notificationId}
      title={getText('editTaskHeader')}
      isMarked={isCritical}
      deletion={{
        testID: 'deleteTask',
        onPress: () => navigate(NAVIGATION.TASK_DELETE_CONFIRMATION, { requestedData }),
      }}
      cancel={{ testID: 'cancelBtn', text: getText('Cancel'), onPress: navigateBack }}
      save={{
        testID: 'submitBtn',
        text: getText('submitAndUpdate'),
        action: () => editTask(notificationId),
        onDone: () => navigate(NAVIGATION.TASK_SUCCESS, { requestedData }),
      }}
    >
      {({ isTicked, toggle }) => (
        <>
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
            value={
              recipients.flatMap(({ name }) => name ?? []).join(', ') || getText('noRecipient')
            }
          />
          <LabelledValue label={getText('notes')}>
            <CText look="value" textMessage={messageDetail || NO_DATA} />
          </LabelledValue>
          {attachments?.length ? (
            <LabelledValue label={getText('attachments')}>
              <DocRow documents={attachments} />
            </LabelledValue>
          ) : null}
          <CriticalBox isTicked={isTicked} onPress={toggle} />
        </>
      )}
    </EditSheet>
  );
};

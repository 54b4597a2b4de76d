import { CButton } from '@/components/buttons/CButton';
import { Attachments, checkUploaded } from '@/components/files/Attachments';
import { type AddedFile, toAttachments } from '@/components/files/addedFiles';
import { CountedField } from '@/components/inputs/CountedField';
import { showError } from '@/components/messages/showError';
import { HighSheet } from '@/components/sheets/HighSheet';
import { useForm } from '@/components/useForm';
import { useWrite } from '@/components/useWrite';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { isEmptyString } from '@/core/utils';
import { useField, useIsSending } from '@/state/drafts';
import { submitTask } from '../state';
import { Section } from './Section';
import { TaskDetails } from './TaskDetails';

const EMPTY = { comments: '', attachments: [] as AddedFile[] };

/** Completes a task with a comment and files. */
export const TaskCompletion = () => {
  const { requestData = {} } = useParams('TaskCompletion');
  const { notificationId = '', message = {}, recipients = [] } = requestData;
  const { assignmentId = '' } = recipients[0] ?? {};
  const draft = useForm(`taskCompletion ${assignmentId}`, EMPTY, true);
  const [comments, setComments] = useField(draft, 'comments');
  const [send] = useWrite();
  const isSending = useIsSending(draft);

  const finish = () => navigate(NAVIGATION.TASK_COMPLETION_SUCCESS, { requestedData: requestData });
  const submit = () => {
    if (!checkUploaded(draft)) return;
    const body = {
      title: message.title ?? '',
      messageDetail: comments,
      messageType: 'SUBMISSION',
      assignmentId,
      proofs: toAttachments(draft.get('attachments')),
    } as const;
    send(
      submitTask(notificationId, body, draft.id),
      finish,
      showError,
      getText('taskCompletionDesc'),
    );
  };

  return (
    <HighSheet
      title={getText('completeTask')}
      footer={
        <CButton
          testID="submitAnnouncement"
          buttonText={getText('submitMarkAsDone')}
          isDisable={isEmptyString(comments)}
          loading={isSending}
          onButtonClick={submit}
        />
      }
    >
      <TaskDetails task={requestData} isReceived />
      <Section title={getText('yourSubmission')}>
        <CountedField
          testID="taskComments"
          title={getText('yourComments')}
          value={comments}
          onChange={setComments}
        />
        <Attachments draft={draft} title={getText('uploadProof')} />
      </Section>
    </HighSheet>
  );
};

import { CardButtons } from '@/components/buttons/CardButtons';
import { CText } from '@/components/CText';
import { DocRow } from '@/components/files/DocRow';
import { Answer } from '@/components/lists/Answer';
import { LabelledValue } from '@/components/requests/LabelledValue';
import { HighSheet } from '@/components/sheets/HighSheet';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useRequest } from '@/state/useRequest';
import { CLOSED } from '../lists/chips';
import { isDone } from '../people';
import type { Assignment } from '../records';
import { fetchSubmittedTask } from '../state';
import { getTaskButtons } from '../taskButtons';
import { Section } from './Section';
import { StatusBadge } from './StatusBadge';
import { TaskDetails } from './TaskDetails';

/** A recipient's comment and files. */
const Submission = ({ of, isOwn }: { of: Assignment; isOwn: boolean }) => {
  const { assignmentId = '', recipientId = '', name = recipientId } = of;
  const request = useRequest(
    'taskManagerState',
    'getTaskSubmissionData',
    () => fetchSubmittedTask(assignmentId),
    [assignmentId],
  );
  return (
    <Section title={isOwn ? getText('yourSubmission') : `${name}${getText('someonesSubmission')}`}>
      <Answer request={request}>
        {({ messageDetail, proofs = [] }) => (
          <>
            <LabelledValue label={getText('comments')}>
              <CText look="value" testID="submissionComments" textMessage={messageDetail} />
            </LabelledValue>
            {proofs.length ? (
              <LabelledValue label={getText('proofUpload')}>
                <DocRow documents={proofs} />
              </LabelledValue>
            ) : null}
          </>
        )}
      </Answer>
    </Section>
  );
};

/** A task with the submission of one recipient. */
export const ViewTask = () => {
  const { requestData = {}, isFromHome = false, selectedTab, recipient } = useParams('ViewTask');
  const isOpen = selectedTab !== CLOSED.id;

  return (
    <HighSheet
      title={getText('viewTask')}
      last={recipient?.assignmentId}
      aside={<StatusBadge requestData={requestData} isFromHome={isFromHome} />}
      footer={<CardButtons buttons={isOpen ? getTaskButtons(requestData, isFromHome) : []} />}
    >
      <TaskDetails task={requestData} isReceived={isFromHome} withRole />
      {recipient && isDone(recipient) ? <Submission of={recipient} isOwn={isFromHome} /> : null}
    </HighSheet>
  );
};

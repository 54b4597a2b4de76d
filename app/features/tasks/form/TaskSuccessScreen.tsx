/*
 * Confirms that a task was created, assigned or updated and shows a summary of it. The presence of
 * created decides between the texts for a new task and the one for an update. Closing leads home
 * instead of back to the form.
 */
import { OutcomeSheet } from '@/components/sheets/OutcomeSheet';
import { navigateHome, useParams } from '@/core/navigation';
import { isUserGdmOrStoreManager } from '@/core/session';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { TaskSummary } from '../TaskSummary';

export const TaskSuccessScreen = () => {
  const { created, requestedData = {} } = useParams('TaskSuccess');
  const isForSelf = isUserGdmOrStoreManager();
  // This title is used only if created is given; an update shows taskUpdated whatever the role.
  const title = isForSelf ? 'taskCreatedSuccess' : 'taskAssigned';
  return (
    <OutcomeSheet
      picture={Images.taskmanager.completionSuccess}
      title={getText(created ? title : 'taskUpdated')}
      text={getText('taskSuccessMesg')}
      testIDs={['sucessIcon', 'heading', 'subHeading']}
      onClose={navigateHome}
    >
      <TaskSummary
        task={created ?? requestedData}
        recipients={isForSelf ? getText('self') : undefined}
      />
    </OutcomeSheet>
  );
};

import { OutcomeSheet } from '@/components/sheets/OutcomeSheet';
import { navigateHome, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { TaskSummary } from '../TaskSummary';

export const CompletionSuccess = () => {
  const { requestedData = {} } = useParams('TaskCompletionSuccess');
  return (
    <OutcomeSheet
      picture={Images.taskmanager.completionSuccess}
      title={getText('goodJob')}
      text={getText('taskCompletionDesc')}
      testIDs={['sucessIcon', 'heading', 'subHeading']}
      onClose={navigateHome}
    >
      <TaskSummary task={requestedData} month="MMMM" />
    </OutcomeSheet>
  );
};

import { DeletionSheet } from '@/components/sheets/DeletionSheet';
import { OutcomeSheet } from '@/components/sheets/OutcomeSheet';
import { NAVIGATION, navigate, navigateHome, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { deleteTask } from '../state';

export const TaskDeleteConfiramtion = () => {
  const { requestedData = {} } = useParams('TaskDeleteConfirmation');
  return (
    <DeletionSheet
      question={getText('deleteMesgTask')}
      getRequest={() => deleteTask(requestedData)}
      onDeleted={() => navigate(NAVIGATION.TASK_DELETE_SUCCESS)}
      doneText={getText('taskDelMsg')}
    />
  );
};

export const TaskDeleteSuccess = () => (
  <OutcomeSheet
    picture={Images.announcements.delBin}
    title={getText('thatsAWrap')}
    text={getText('taskDelMsg')}
    flexValue={1.4}
    onClose={navigateHome}
  />
);

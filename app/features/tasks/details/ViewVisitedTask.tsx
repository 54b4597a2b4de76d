import { Answer } from '@/components/lists/Answer';
import { NO_DATA } from '@/components/lists/NoDataAvailable';
import { HighSheet } from '@/components/sheets/HighSheet';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { getVisitTaskDetails } from '@/features/storeVisits/state';
import { useAppState } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { StatusBadge } from './StatusBadge';
import { TaskDetails } from './TaskDetails';

/** A task that somebody gave during a visit to a store. */
export const ViewVisitedTask = () => {
  const { taskId } = useParams('VisitTaskView');
  const employee = useAppState((state) => state.signUpState.loggedInEmpId);
  const request = useRequest(
    'storeBeatState',
    'visitedTaskData',
    taskId && employee && (() => getVisitTaskDetails(taskId)),
    [taskId, employee],
  );
  const { data: task } = request;
  return (
    <HighSheet
      title={getText('viewTask')}
      backID="goToHome"
      flexValue={task.message?.attachments?.length ? 0.1 : 0.4}
      aside={!isEmpty(task) && <StatusBadge requestData={task} isFromHome={false} />}
    >
      <Answer request={request} errorText={NO_DATA}>
        {() => <TaskDetails task={task} isReceived />}
      </Answer>
    </HighSheet>
  );
};

import { RecipientList } from '@/components/recipients/RecipientList';
import { unread } from '@/core/constants/shared';
import { navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { isDone } from '../people';

const { clock, greenTick } = Images.taskmanager;

/** The recipients of a task and their status. A tap opens a submission. */
export const TaskRecipientsList = () => {
  const { recipientsData = [] } = useParams('TaskRecipientsList');
  return (
    <RecipientList
      title={`${getText('recipients')} (${recipientsData.length})`}
      recipients={recipientsData}
      getIcon={({ acknowledgement }) => (acknowledgement === unread ? clock : greenTick)}
      getAction={(one) => (isDone(one) ? () => navigateBack({ recipient: one }) : undefined)}
    />
  );
};

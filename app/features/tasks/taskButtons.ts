/*
 * Builds the buttons of an open task: edit for its creator, mark as done for its recipient, and
 * both for someone who assigned it to themselves. A button that does not apply stays in the array
 * as `false`, so callers must skip it.
 */
import type { CardButton } from '@/components/buttons/CardButtons';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { isSelfAssigned } from './people';
import type { Task } from './records';

/** The buttons of an open task for its recipient or its creator. */
export const getTaskButtons = (task: Task, isReceived: boolean): (CardButton | false)[] => [
  (!isReceived || isSelfAssigned(task)) && {
    testID: 'editBtn',
    text: getText('edit'),
    onPress: () => navigate(NAVIGATION.EDIT_TASK, { requestedData: task }),
    isOutLined: true,
  },
  isReceived && {
    testID: 'markDoneBtn',
    text: getText('markDone'),
    onPress: () => navigate(NAVIGATION.TASK_COMPLETION, { requestData: task }),
  },
];

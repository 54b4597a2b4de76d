import { checkUploaded } from '@/components/files/Attachments';
import { showError } from '@/components/messages/showError';
import { ShowToastMessage } from '@/components/messages/toast';
import { checkRecipients } from '@/components/recipients/checkRecipients';
import { useOffer, useRolesAndRegions } from '@/components/recipients/offer';
import { useForm } from '@/components/useForm';
import { useWrite } from '@/components/useWrite';
import { NAVIGATION, navigate, navigateBack } from '@/core/navigation';
import { isUserGdmOrStoreManager } from '@/core/session';
import { getText } from '@/core/texts';
import { useIsSending } from '@/state/drafts';
import type { Task } from '../records';
import { createTask, getStoreBeatTasks } from '../state';
import { createTaskBody, createVisitBody, EMPTY, getFormName, isInTime } from './taskForm';
import { useStaff } from './useStaff';

/** The form of a new task, and its sending. With a store it is for the people there. */
export const useNewTask = (storeId?: string[]) => {
  const [send] = useWrite();
  const draft = useForm(getFormName(storeId), EMPTY);
  const isSending = useIsSending(draft);
  const { roles, regions } = useRolesAndRegions();
  const offer = useOffer();
  const staff = useStaff(storeId);
  /** What tells who gets a task that names nobody. */
  const lookUps = storeId ? [roles, staff] : [regions];

  const submit = () => {
    const form = draft.read();
    if (!isInTime(form)) return ShowToastMessage(getText('taskTooLate'));
    if (!checkUploaded(draft)) return;
    const isForSelf = isUserGdmOrStoreManager();
    if (!isForSelf && !checkRecipients(form.recipients, lookUps, offer.regions)) return;
    const doneText = getText('taskCreatedSuccess');
    if (storeId) {
      const body = createVisitBody(form, staff.data);
      const action = getStoreBeatTasks(body, storeId[0], draft.id);
      return send(action, () => navigateBack(), showError, doneText);
    }
    const showSuccess = (created: Task) => navigate(NAVIGATION.TASK_SUCCESS, { created });
    send(createTask(createTaskBody(form, offer), draft.id), showSuccess, showError, doneText);
  };

  const isLookingUp = lookUps.some(({ isLoading }) => isLoading);
  return { draft, staff: isLookingUp ? undefined : staff.data, submit, isSending };
};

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
import { isEmpty } from '@/core/utils';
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
    const showMissed = () => ShowToastMessage(getText('taskCreatedSuccess'));
    const isForSelf = isUserGdmOrStoreManager();
    if (!isForSelf && !checkRecipients(form.recipients, lookUps, offer.regions)) return;
    if (storeId) {
      const goBack = (answer: unknown) => {
        if (!isEmpty(answer)) navigateBack();
      };
      const body = createVisitBody(form, staff.data);
      return send(getStoreBeatTasks(body, storeId[0], draft.id), goBack, showError, showMissed);
    }
    const showSuccess = (created: Task) => {
      if (!isEmpty(created)) navigate(NAVIGATION.TASK_SUCCESS, { created });
    };
    send(createTask(createTaskBody(form, offer), draft.id), showSuccess, showError, showMissed);
  };

  const isLookingUp = lookUps.some(({ isLoading }) => isLoading);
  return { draft, staff: isLookingUp ? undefined : staff.data, submit, isSending };
};

/*
 * Prepares a new task and sends it, either to people of a visited store or to those selected in
 * the general form. The draft holds what the user entered, while the recipients are derived at
 * each render and replace those of the draft on submitting. Submitting checks the time, the
 * uploads and the recipients in that order and stops at the first failure. A visit then returns to
 * the previous screen, and any other task leads to the success screen.
 */
import { checkUploaded } from '@/components/files/Attachments';
import { showError } from '@/components/messages/showError';
import { ShowToastMessage } from '@/components/messages/toast';
import { checkRecipients } from '@/components/recipients/checkRecipients';
import { EVERYBODY } from '@/components/recipients/choice';
import { useOffer, useRecipientLookUps, useSubordinates } from '@/components/recipients/offer';
import { getSelf, isSelf } from '@/components/recipients/users';
import { useForm } from '@/components/useForm';
import { useWrite } from '@/components/useWrite';
import { NAVIGATION, navigate, navigateBack } from '@/core/navigation';
import { isUserGdmOrStoreManager } from '@/core/session';
import { getText } from '@/core/texts';
import { type Draft, useField, useIsSending } from '@/state/drafts';
import type { Task } from '../records';
import { createTask, getStoreBeatTasks } from '../state';
import {
  createTaskBody,
  createVisitBody,
  EMPTY,
  getFormName,
  isInTime,
  type TaskForm,
} from './taskForm';
import { useStaff } from './useStaff';

/** The selected recipients, or the employee if there is nobody to select. */
const useTaskRecipients = (draft: Draft<TaskForm>, storeId?: string[]) => {
  const [recipients] = useField(draft, 'recipients');
  const isForSelf = !storeId && isUserGdmOrStoreManager();
  // Open means that the user has neither applied filters nor named people; only then does it
  // matter whether there are subordinates.
  const isOpen = !storeId && !recipients.isApplied && !recipients.people.length;
  const { answeredAt, data } = useSubordinates(isOpen && !isForSelf);
  // Data alone cannot tell "not answered yet" from "nobody", because every is true for an empty
  // list. Hence answeredAt must be set as well.
  const hasNobody = answeredAt !== undefined && data.every(isSelf);
  // Store staff can create tasks only for themselves, also after they had another role.
  if (isForSelf) return { ...EVERYBODY, people: [getSelf()] };
  // The draft itself is not changed, so the employee is only a substitute for as long as the
  // choice is open.
  return isOpen && hasNobody ? { ...recipients, people: [getSelf()] } : recipients;
};

/**
 * The draft of a new task and the function that sends it. With a store, the task is for people
 * there.
 */
export const useNewTask = (storeId?: string[]) => {
  const [send] = useWrite();
  const draft = useForm(getFormName(storeId), EMPTY);
  const isSending = useIsSending(draft);
  const { roles, places } = useRecipientLookUps(draft);
  const offer = useOffer();
  const staff = useStaff(storeId);
  const recipients = useTaskRecipients(draft, storeId);
  /** Requests that must have succeeded to know who gets the task. */
  const lookUps = storeId ? [roles, staff] : places;

  const submit = () => {
    // The draft is read at the moment of sending, and the derived recipients must come last to
    // override the stored ones.
    const form = { ...draft.read(), recipients };
    // Checked again here, because a time that was valid when selected may have passed while the
    // form was open.
    if (!isInTime(form)) return ShowToastMessage(getText('taskTooLate'));
    if (!checkUploaded(draft)) return;
    const isForSelf = isUserGdmOrStoreManager();
    // Whoever creates tasks for themselves has no recipients to check.
    if (!isForSelf && !checkRecipients(form.recipients, lookUps, offer)) return;
    const doneText = getText('taskCreatedSuccess');
    if (storeId) {
      const body = createVisitBody(form, staff.data);
      // The action takes a single store, the first of the list, although the staff is requested
      // for all of them.
      const action = getStoreBeatTasks(body, storeId[0], draft.id);
      return send(action, () => navigateBack(), showError, doneText);
    }
    // The success screen needs the created task from the answer to show the title for a new task.
    const showSuccess = (created: Task) => navigate(NAVIGATION.TASK_SUCCESS, { created });
    send(createTask(createTaskBody(form, offer), draft.id), showSuccess, showError, doneText);
  };

  // While a look-up is loading, staff is undefined rather than a possibly empty list. This lets
  // showStaff tell loading from a store without staff.
  const isLookingUp = lookUps.some(({ isLoading }) => isLoading);
  return { draft, recipients, staff: isLookingUp ? undefined : staff.data, submit, isSending };
};

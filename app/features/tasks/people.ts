/*
 * Turns a task's sender and recipients into display texts and status colours, without changing the
 * task. The same task reads differently by side: for a received task the first recipient alone
 * decides, for a created one the whole list counts. `isUntouched` and `isDone` are not opposites,
 * since an acknowledgement may be neither.
 */
import { AppConstants } from '@/core/constants';
import { done, unread } from '@/core/constants/shared';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import type { Assignment, Task } from './records';

/** In lists of received tasks the first recipient is the employee. */
export const isSelfAssigned = ({ sender, recipients = [] }: Task) =>
  recipients.length > 0 && recipients[0].recipientId === sender?.senderId;

const isUntouched = ({ acknowledgement }: Assignment) => acknowledgement === unread;
export const isDone = ({ acknowledgement }: Assignment) => acknowledgement === done;

/** How many recipients have completed the task. */
export const showCompletedStatus = ({ recipients }: Task) => {
  if (!recipients) return '';
  // From two recipients on, only `done` counts as completed, so UNREAD, DONE and READ give "1 of 3
  // Completed".
  if (recipients.length > 1) {
    return `${recipients.filter(isDone).length} ${getText('of')} ${recipients.length} ${getText('complete')}`;
  }
  return getText(recipients.some(isUntouched) ? 'pendingTab' : 'complete');
};

/** The status for a recipient or for the creator. */
export const getStatus = (task: Task, isReceived: boolean) => {
  const { recipients = [] } = task;
  // A created task is pending only while nobody has touched it: with UNREAD, DONE and READ,
  // `every` is false and the green colours apply.
  const isPending = isReceived
    ? recipients.slice(0, 1).some(isUntouched)
    : recipients.every(isUntouched);
  return {
    text: isReceived ? getText(isPending ? 'pendingTab' : 'complete') : showCompletedStatus(task),
    color: isPending ? colors.statusYellow : colors.varianceColorGreen,
    background: isPending ? colors.yellowishOrange : colors.greenWhite,
  };
};

/**
 * Without a role the separator is dropped too: "Asha" and "CM" give "Asha-CM", "Asha" alone stays
 * "Asha".
 */
const named = (name = '', role?: string, between = '-') =>
  role ? `${name}${between}${role}` : name;

/** The person who has created the task, or its recipients. */
export const showAssignerName = (task: Task, isForOthers: boolean) => {
  const { sender, recipients } = task;
  if (!recipients?.length) return getText('noRecipientFound');
  if (isForOthers) {
    // `name` falls back to the id, which works only because `recipientId` is bound before it in
    // the pattern.
    const [{ recipientId = '', name = recipientId, role }, ...others] = recipients;
    return others.length ? `${name} + ${others.length}` : named(name, role);
  }
  if (isSelfAssigned(task)) return getText('self');
  return sender?.senderType === AppConstants.SOURCESYSTEM
    ? (sender.name ?? '')
    : named(sender?.name, sender?.role);
};

/** The recipients with all names. */
export const showTaskAssignedTo = ({ recipients = [] }: Task) => {
  if (!recipients.length) return '';
  const [{ recipientId, name = recipientId, role }, ...others] = recipients;
  return `${named(name, role, ' - ')}${others.length ? ` + ${others.length} ${getText('others')}` : ''}`;
};

export const showTaskAssignedBy = (task: Task, withRole: boolean) =>
  isSelfAssigned(task)
    ? getText('self')
    : named(task.sender?.name, withRole ? task.sender?.role : undefined, ' - ');

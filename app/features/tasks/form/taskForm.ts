/*
 * Defines the fields of the task form, the rules for a complete and timely task, the texts for its
 * recipients and the bodies sent to the server. The fields live in a draft found by name, and
 * dates and times are kept there as display strings that are parsed only when needed. Both kinds
 * of body share createBody and differ in how the recipients are determined. The due time should
 * pass isInTime before a body is made, because an empty or unreadable one gives no valid date.
 */
import dayjs from 'dayjs';
import type { AddedFile } from '@/components/files/addedFiles';
import { toAttachments } from '@/components/files/addedFiles';
import {
  EVERYBODY,
  getCriteria,
  type Offer,
  type RecipientChoice,
} from '@/components/recipients/choice';
import type { User } from '@/components/recipients/records';
import { getSelf, idOf, isSelf, withPositions } from '@/components/recipients/users';
import { getNewUserRole, getUserType, isUserGdmOrStoreManager } from '@/core/session';
import { getText } from '@/core/texts';
import { isEmptyString } from '@/core/utils';
import { parseDate } from '@/core/utils/dates';
import { useDraft } from '@/state/drafts';
import type { Category, NewTask, StaffMember, VisitTask } from '../records';

export interface TaskForm {
  title: string;
  notes: string;
  category: Category | null;
  /** Such as "07/03/25"; empty for today, until a day or a time is selected. */
  dueDate: string;
  /** Such as "9:05 PM". */
  dueTime: string;
  isCritical: boolean;
  attachments: AddedFile[];
  recipients: RecipientChoice;
}

/**
 * Selecting people by name builds on the same EVERYBODY, so an untouched form has no named
 * recipients.
 */
export const EMPTY: TaskForm = {
  title: '',
  notes: '',
  category: null,
  dueDate: '',
  dueTime: '',
  isCritical: false,
  attachments: [],
  recipients: EVERYBODY,
};

/** Each visited store has a draft of its own. */
export const getFormName = (storeId?: string[]) => ['task', ...(storeId ?? [])].join(' ');

/**
 * Screens that pass the same storeId share a draft: ['12'] gives "task 12", and no store gives
 * "task".
 */
export const useTaskDraft = (storeId?: string[]) => useDraft(getFormName(storeId), EMPTY);

const DAY = 'DD/MM/YY';

export const writeDay = (day: Date) => dayjs(day).format(DAY);
export const readDay = (date: string) => parseDate(date, DAY).toDate();
export const isToday = (date: string) => date === writeDay(new Date());

/**
 * An empty date is resolved at each call, so a form left open over midnight moves on to the new
 * day, while a selected date stays as it is.
 */
export const getDueDate = ({ dueDate }: Pick<TaskForm, 'dueDate'>) =>
  dueDate || writeDay(new Date());

/**
 * Joins both strings before parsing, such as "11/03/26 3:05 PM". An empty time leaves the format
 * unmatched and gives an invalid date.
 */
const getDueTime = (form: TaskForm) =>
  parseDate(`${getDueDate(form)} ${form.dueTime}`, `${DAY} h:mm A`);

/** A task may be due in the current minute. */
export const isInTime = (form: TaskForm) => {
  const due = getDueTime(form);
  // Compares whole minutes: at 15:05:40, a task due at 3:05 PM passes and one due at 3:04 PM does
  // not. Validity is tested first, because an invalid date is not before anything and would pass.
  return due.isValid() && !due.isBefore(dayjs(), 'minute');
};

/**
 * The due date is not required, since empty means today. Whether the time has passed is a separate
 * question for isInTime.
 */
export const isComplete = ({ title, notes, category, dueTime }: TaskForm) =>
  !isEmptyString(title) && !isEmptyString(notes) && category !== null && dueTime !== '';

/** The recipients as the form shows them. */
export const showRecipients = ({ people: [first, ...others], chosen }: RecipientChoice) => {
  if (isUserGdmOrStoreManager()) return getText('self');
  // Without named people, the text comes from the chosen roles, or says that all are meant if no
  // roles are set.
  if (!first) return chosen.role?.join(', ') ?? getText('All');
  const name = isSelf(first) ? getText('self') : `${first.name} (${idOf(first)})`;
  // With three people, the first is named and the rest are counted, such as "Ann (12) + 2".
  return others.length ? `${name} + ${others.length}` : name;
};

/** The default recipient in a visited store. */
export const getFirstStaff = (staff: StaffMember[]) => {
  const people = withPositions(staff);
  // Prefers a GDM and otherwise takes the first person. The filter turns a missing person into an
  // empty list, so callers can test the length.
  return [people.find(({ role }) => role === 'GDM') ?? people[0]].filter(Boolean);
};

export const showStaff = ({ people }: RecipientChoice, staff: StaffMember[] | undefined) => {
  // A selection can be shown before the staff is known; only the default has to wait for it.
  if (!staff && !people.length) return getText('loading');
  const [first, ...others] = people.length ? people : getFirstStaff(staff ?? []);
  if (!first) return getText('noGdmFound');
  const name = isSelf(first) ? getText('self') : (first.name ?? '');
  return others.length ? `${name} + ${others.length}` : name;
};

/**
 * The assignees are a parameter because a visit may use a default that is not in the draft.
 */
const createBody = (form: TaskForm, assignees: User[]): VisitTask => {
  const self = getSelf();
  // The due time is written without a time zone, such as "2026-03-11T15:05:00".
  return {
    notificationType: getText('manualTask'),
    deliveryType: getText('deliveryType'),
    message: {
      messageDetail: form.notes,
      messageType: getText('messageType'),
      title: form.title,
      isCritical: form.isCritical,
      attachments: toAttachments(form.attachments),
      dueDateTime: getDueTime(form).format('YYYY-MM-DDTHH:mm:ss'),
    },
    taskCategory: form.category?.name ?? '',
    sender: {
      senderId: self.userId,
      senderType: getText('senderType'),
      name: self.name,
      role: (isUserGdmOrStoreManager() ? getUserType() : getNewUserRole()) ?? '',
    },
    assignees: assignees.map((one) => ({ ...one, recipientId: idOf(one) })),
    status: getText('submitStatus'),
  };
};

/**
 * The named people may be an empty list here; the criteria are sent in either case and describe a
 * choice made by role or place.
 */
export const createTaskBody = (
  form: TaskForm,
  offer: Pick<Offer, 'roles' | 'regions'>,
): NewTask => ({
  ...createBody(form, form.recipients.people),
  recipientCriteria: getCriteria(form.recipients, offer),
});

/**
 * Falls back on the same default that showStaff displays, so the task goes to the person the user
 * saw.
 */
export const createVisitBody = (form: TaskForm, staff: StaffMember[]): VisitTask =>
  createBody(form, form.recipients.people.length ? form.recipients.people : getFirstStaff(staff));

import dayjs from 'dayjs';
import { AppConstants } from '@/core/constants';
import { getText } from '@/core/texts';
import { getRemainingSeconds } from '@/core/utils/dates';
import type { ChecklistHeader, ToDoItem } from './records';

const { AM, DM, CH, RM, ZM, CORPORATE, GDM } = AppConstants;

export const DAY = 'DD-MM-YYYY';
const NONE = 'NA';

export const getToday = () => dayjs().format(DAY);

type Role = string | null | undefined;

const isAboveManagers = (role: Role) => [CH, RM, ZM, CORPORATE].some((one) => one === role);
const isManager = (role: Role) => role === AM || role === DM;

/** The role in the server's format. */
export const getChecklistUserType = (role: Role) =>
  isManager(role) || isAboveManagers(role) ? DM : GDM;

export const getChecklistSummaryUserType = (role: Role) => {
  if (isManager(role)) return DM;
  return isAboveManagers(role) ? CH : GDM;
};

/** False for people who fill no checklists. They see the reports instead. */
export const isShowCheckList = (role: Role) => !isAboveManagers(role);
export const showGDMSummaryView = isShowCheckList;

export const getSuccessText = (checklistName: string) =>
  `${getText('success_message_pre')}${checklistName}${getText('success_message_post')}`;

/** Whether it can be filled several times a day. */
export const isRepeatable = ({ isMultiRecordsAllowed }: ToDoItem) =>
  isMultiRecordsAllowed === 'Checked';

// Times

/** The day of a checklist. */
export const getStartDate = (startDate: string | null | undefined): string =>
  startDate === NONE ? getToday() : String(startDate ?? '').split(' ')[0];

/** A checklist is filled once in each period, maybe over several days. */
export const getPeriod = (date: string, frequency: string | null | undefined) => {
  const day = dayjs(date, DAY);
  const is = (pattern: RegExp) => pattern.test(frequency ?? '');
  if (is(/week|fortnight/i)) return day.subtract((day.day() + 6) % 7, 'day').format(DAY);
  if (is(/month/i)) return day.format('MM-YYYY');
  if (is(/quarter/i)) return `${Math.floor(day.month() / 3) + 1}/${day.year()}`;
  return is(/year|annual/i) ? day.format('YYYY') : date;
};

/** In seconds; undefined without a deadline. */
const getTimeLeft = ({ CutOffDate, ProcessPostCutOff }: ChecklistHeader) =>
  ProcessPostCutOff === 'Allow' || !CutOffDate || CutOffDate === NONE
    ? Number.NaN
    : getRemainingSeconds(CutOffDate);

/** Whether a checklist can be filled and submitted now. */
export const checkListTimeCheck = (header: ChecklistHeader) => !(getTimeLeft(header) <= 0);

/** Whether the deadline has passed. */
export const CheckListValidOrNot = (header: ChecklistHeader) => getTimeLeft(header) < 0;

/** In whole minutes; negative if the time has passed, 0 if there is none. */
const minutesUntil = (moment: string | null | undefined) =>
  Math.trunc(getRemainingSeconds(moment ?? NONE) / 60) || 0;

export const getRemainingMinutes = ({ cutOffDate }: ToDoItem) => minutesUntil(cutOffDate);

export const checklistDueHours = ({ startDate }: ToDoItem): string => {
  const minutes = startDate === NONE ? 0 : minutesUntil(startDate);
  if (minutes <= 0) return '';
  const [count, unit] =
    minutes > 60 ? [Math.floor(minutes / 60), getText('hrs')] : [minutes, getText('min')];
  return `${getText('Due_in')} ${count} ${unit}`;
};

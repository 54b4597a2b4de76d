import dayjs from 'dayjs';
import { AppConstants } from '@/core/constants';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import type { ToDoItem } from '../records';
import { DAY, getRemainingMinutes, isRepeatable } from '../rules';

const { ALLSTORES, START_TIME, REMAINING_TIME, CHECKLIST_STATUS } = AppConstants;
const { COMPLETED, PARTIAL, NOT_COMPLETED } = CHECKLIST_STATUS;

const NONE = 'NA';
const MINUTES_A_DAY = 1440;

const hasTime = (time: string | null | undefined) => (time ?? NONE) !== NONE;

/** Milliseconds until a time; negative if it has passed. */
const until = (moment: string | null | undefined) =>
  dayjs(moment ?? '', `${DAY} hh:mm A`).valueOf() - Date.now();

const isNotBegun = ({ currentStatus }: ToDoItem) => currentStatus === getText('notComplete');
const isOpen = (item: ToDoItem) => isNotBegun(item) || item.currentStatus === PARTIAL;

export const isChecklistFilledMultipleTimes = (item: ToDoItem) =>
  isRepeatable(item) ? getText('multipleKey') : '';

export const getStatus = ({ currentStatus }: ToDoItem) => {
  const text = currentStatus || NOT_COMPLETED;
  const isBegun = text.startsWith(COMPLETED) || text.includes(PARTIAL);
  return { text, color: isBegun ? colors.greenText : colors.checklist_red };
};

/** Whether the store has a partially filled copy. With all stores selected it isn't known yet. */
export const isCheckListPartiallySaved = (item: ToDoItem, store: string | null) =>
  store !== ALLSTORES &&
  ((store !== null && item.partialStores?.includes(store)) ||
    /partial/i.test(item.currentStatus ?? ''));

/** The end of a card's countdown and its label. */
interface CardTimer {
  until: string;
  caption: string;
}

/** On the last day, counts down to the start and then to the deadline. */
export const showTimer = (item: ToDoItem): CardTimer | null => {
  const { startTime, cutOffTime, startDate, cutOffDate, isMultiRecordsAllowed } = item;
  const isLastDay =
    hasTime(cutOffTime) && until(cutOffDate) > 0 && getRemainingMinutes(item) <= MINUTES_A_DAY;
  const isToDo = hasTime(isMultiRecordsAllowed) || isNotBegun(item);
  if (!isLastDay || !isToDo || !cutOffDate) return null;
  return hasTime(startTime) && startDate && until(startDate) > 0
    ? { until: startDate, caption: START_TIME }
    : { until: cutOffDate, caption: REMAINING_TIME };
};

/** Whether a checklist can be filled now. */
export const isDisplayButton = (item: ToDoItem): boolean => {
  const { startTime, cutOffTime, startDate, cutOffDate, processPostCutOff } = item;
  if (hasTime(startTime) && hasTime(cutOffTime)) {
    if (until(startDate) > 0) return false;
    const left = until(cutOffDate);
    const isLate = isRepeatable(item) ? left <= 0 : left < 0;
    return (!isLate || processPostCutOff === 'Allow') && (isRepeatable(item) || isOpen(item));
  }
  if (hasTime(startTime) || hasTime(cutOffTime)) return true;
  return hasTime(item.isMultiRecordsAllowed) || isOpen(item);
};

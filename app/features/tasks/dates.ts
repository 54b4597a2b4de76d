import dayjs from 'dayjs';
import { getText } from '@/core/texts';
import { formattedDateTime, readTime } from '@/core/utils/dates';

type Time = string | undefined;

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

export const OVERDUE_BY = getText('overdueBy');

export const showDateTime = (time: Time, month = 'MMM') =>
  formattedDateTime(time, `h.mmA, D ${month} YYYY`);

export const showDueDateFormat = (time: Time) => (time ? showDateTime(time) : getText('noData'));

/** A day, such as "7 Mar 2025", or "Today" unless the date is wanted in any case. */
export const convertISODate = (time: Time, isForced = false) =>
  !isForced && time && dayjs(time).isSame(dayjs(), 'day')
    ? getText('today')
    : formattedDateTime(time, 'D MMM YYYY');

/** The remaining or overdue time on a card. Long times stay in hours. */
export const getTimeDifference = (due: Time, now = Date.now()) => {
  const left = readTime(due) - now;
  if (Number.isNaN(left)) return '';
  const hours = Math.floor(Math.abs(left) / HOUR);
  const count = hours || Math.floor(Math.abs(left) / MINUTE);
  const unit = `${hours ? 'hour' : 'minute'}${count === 1 ? '' : 's'}`;
  return `${left < 0 ? `${OVERDUE_BY} ` : ''}${count} ${unit}`;
};

const inHours = (minutes: number) =>
  minutes < 60 ? `${minutes} mins` : `${Math.floor(minutes / 60)} hrs`;

/** The time of a new task on the home card. */
export const getDayDifference = (due: Time, now = Date.now()) => {
  const left = readTime(due) - now;
  if (Number.isNaN(left)) return '';
  if (!dayjs(due).isSame(now, 'day')) return `${left < 0 ? 0 : Math.ceil(left / DAY)} days`;
  return `${left < 0 ? '-' : ''}${inHours(Math.floor(Math.abs(left) / MINUTE))}`;
};

/** The time of an overdue task on the home card. */
export const getDayDifferenceOverDue = (due: Time, now = Date.now()) => {
  const over = now - readTime(due);
  if (Number.isNaN(over)) return '';
  // The server's clock may be ahead of the phone's.
  if (over < MINUTE) return '0 mins';
  return dayjs(due).isSame(now, 'day')
    ? `-${inHours(Math.floor(over / MINUTE))}`
    : `-${Math.ceil(over / DAY)} days`;
};

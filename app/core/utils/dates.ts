import dayjs, { type Dayjs } from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import utc from 'dayjs/plugin/utc';
import { AppConstants } from '@/core/constants';
import { OLO_CALENDER_DATE_FORMAT, SALES_DATE_FORMAT } from '@/core/constants/shared';
import { colors, fonts } from '@/core/theme';

dayjs.extend(customParseFormat);
dayjs.extend(utc);

export type DateValue = string | number | Date | Dayjs | null | undefined;

/** The value of a date filter without a selected date. */
export const NO_DATE_PICKED = 'Selected Date';

const SERVER_DATE = 'YYYY-MM-DD';
const PICKED_DATE = 'DD-MM-YYYY';
const COUNTDOWN_START = 'MM/DD/YYYY HH:mm:ss';
const INVALID_DATE = 'Invalid date';

const { BUSINESS_START_TIME, BUSINESS_END_TIME } = AppConstants;

const write = (date: Dayjs, pattern: string) =>
  date.isValid() ? date.format(pattern) : INVALID_DATE;

/** Only ISO 8601 strings: the library would also parse "Store 5" as a date. */
const read = (value: DateValue): Dayjs => {
  const isNoDate =
    typeof value === 'string' && !dayjs(value.slice(0, 10), SERVER_DATE, true).isValid();
  return dayjs(isNoDate ? null : (value ?? null));
};

/** In milliseconds; NaN without an ISO date. */
export const readTime = (value: DateValue): number => read(value).valueOf();

/**
 * Parses a text with a given pattern. Needs the plugin above: without it the library ignores the
 * pattern.
 */
export const parseDate = (text: string, pattern: string): Dayjs => dayjs(text, pattern, true);

// Countdowns

/** Where a countdown starts. Cards that wait for a decision carry seconds, all others a date-time. */
export const getTime = (value: DateValue, status?: string): string => {
  const inSeconds = status === AppConstants.REQ_PENDING || status === AppConstants.OLO_OFF_REQUEST;
  const start = inSeconds ? dayjs(Number(value ?? Number.NaN) * 1000) : read(value);
  return write(start, COUNTDOWN_START);
};

export const getCountDownTimerDateTime = (value?: DateValue): string =>
  value ? getTime(value, AppConstants.REQ_APPROVED) : '01/01/2000 00:00:00';

const clock = (...parts: number[]) =>
  parts.every(Number.isFinite)
    ? parts.map((part) => String(Math.floor(part)).padStart(2, '0')).join(':')
    : '';

export const getRemainingMinSec = (seconds: number): string => clock(seconds / 60, seconds % 60);

export const getRemainingHrMinSec = (seconds: number): string =>
  seconds >= 3600
    ? clock(seconds / 3600, (seconds / 60) % 60, seconds % 60)
    : getRemainingMinSec(seconds);

export const clockiFy = (seconds: number, kind?: string): string =>
  (kind === AppConstants.INVENTORY ? getRemainingHrMinSec : getRemainingMinSec)(seconds) || '00:00';

export const getSecond = (minutes: number): number => minutes * 60;

/** Seconds until a local time written "DD-MM-YYYY hh:mm A"; negative once it has passed. */
export const getRemainingSeconds = (time: string): number =>
  dayjs(time, `${PICKED_DATE} hh:mm A`).diff(dayjs(), 'second');

interface StoppedChannel {
  stopFor: number | string;
}

/** Of the channels whose duration is known. */
export const getMaxDuration = (channels?: readonly StoppedChannel[] | null): number | '' => {
  const known = (channels ?? []).map(({ stopFor }) => Number(stopFor)).filter(Number.isFinite);
  return known.length ? Math.max(...known) : '';
};

/** The channel that was switched off for the longest time. */
export const getDurationObj = <Channel extends StoppedChannel>(
  channels?: readonly Channel[] | null,
): Channel | '' => {
  const longest = getMaxDuration(channels);
  return channels?.find(({ stopFor }) => Number(stopFor) === longest) ?? '';
};

// Dates and times as texts

export const convertTimeToUtcTime = (): number => Date.now();

export const formattedDateTime = (value: DateValue, pattern: string): string => {
  const date = read(value);
  return date.isValid() ? date.format(pattern) : 'N/A';
};

/** Converts a server's UTC time, which mostly has no zone, to the phone's time. */
export const formattedUtcTime = (value: DateValue, pattern: string): string =>
  read(value).isValid() ? dayjs.utc(value).local().format(pattern) : 'NA';

/** Formats a timestamp with the hours that it holds, without converting time zones. */
export const formatStamp = (value: DateValue, pattern: string): string =>
  write(read(value).isValid() ? dayjs.utc(value) : read(null), pattern);

/** Without a date it gives the present time. */
export const dateFormat = (value: DateValue, pattern: string): string => {
  const date = value === undefined ? dayjs() : read(value);
  return date.isValid() ? date.format(pattern) : 'MM/DD/YYYY 00:00:00';
};

export const showTodayDate = (): string => dayjs().format(OLO_CALENDER_DATE_FORMAT);
export const showTodayDateForSales = (): string => dayjs().format(SALES_DATE_FORMAT);
export const showCurrentTime = (): string => dayjs().format('h:mm A');

export const isInvalidDate = (text: unknown): boolean => text === INVALID_DATE;

export const getDateRangeText = (start: DateValue, end: DateValue): string => {
  if (!start || !end || isInvalidDate(start) || isInvalidDate(end)) return showTodayDate();
  const days = [start, end].map((day) => write(read(day), OLO_CALENDER_DATE_FORMAT));
  return [...new Set(days)].join(' - ');
};

export const formatDateTime = (value: DateValue, kind = 'time'): string =>
  kind === 'date'
    ? write(read(value), 'MMM-DD-YYYY')
    : write(read(value).isValid() ? dayjs.utc(value).local() : read(null), 'h:mm A');

/** Turns "DD-MM-YYYY" into "YYYY-MM-DD" and back. */
export const getFormattedDateValue = (text: string): string => {
  if (!text) return '';
  const [first, second = '', third = ''] = text.split('-');
  return [third, second, first].join('-');
};

/** The calendar opens with today selected, so today counts as no selection. */
export const checkIfSelectedDateValid = (date: DateValue): string => {
  if (!date) return '';
  const picked = typeof date === 'string' ? dayjs(date, SERVER_DATE, true) : dayjs(date);
  return picked.isSame(dayjs(), 'day') ? '' : write(picked, SERVER_DATE);
};

export const customDayHeaderStylesCallback = ({ dayOfWeek }: { dayOfWeek: number }) =>
  dayOfWeek >= 1 && dayOfWeek <= 7
    ? {
        textStyle: {
          color: colors.light_grey,
          fontWeight: '700' as const,
          fontFamily: fonts.families.bold,
        },
      }
    : null;

// The business day. Stores keep Indian time, wherever the phone thinks it is.

/** A UTC date whose fields show Indian time (UTC+05:30). */
export const getStoreClock = (moment: DateValue = Date.now()): Dayjs =>
  dayjs.utc(moment).add(330, 'minute');

export const getDefaultDate = (): string => {
  const now = getStoreClock();
  const isNight = now.hour() > BUSINESS_END_TIME && now.hour() < BUSINESS_START_TIME;
  return now.subtract(isNight ? 1 : 0, 'day').format(PICKED_DATE);
};

/** The day that sales figures belong to: until 03:30 the new date, from then to 10:00 the last. */
export const getDateBasedOnTime = () => {
  const now = getStoreClock();
  const minutes = now.hour() * 60 + now.minute();
  const isNew = minutes <= BUSINESS_END_TIME * 60 + 30 || minutes >= BUSINESS_START_TIME * 60;
  const day = now.subtract(isNew ? 0 : 1, 'day');
  return { date: day.format(SERVER_DATE), isNew, formattedDate: day.format('DD MMM YYYY') };
};

export interface DateFilter {
  selectedDate: string;
}

/** The filter's date as the server takes it. */
export const getSelectedDate = ({ selectedDate }: DateFilter): string =>
  selectedDate === NO_DATE_PICKED
    ? getStoreClock().format(SERVER_DATE)
    : write(dayjs(selectedDate, PICKED_DATE, true), SERVER_DATE);

export const getBusinessDate = (filter: DateFilter): string =>
  filter.selectedDate === NO_DATE_PICKED ? getDateBasedOnTime().date : getSelectedDate(filter);

/** Customer ratings of a day are known from 10:00 on the next day. */
export const checkIfBefore10AM = (): boolean => dayjs().hour() < BUSINESS_START_TIME;

/** The last day whose customer ratings are known. */
export const getOpinionDay = (): Dayjs => dayjs().subtract(checkIfBefore10AM() ? 1 : 0, 'day');

/** Changes whenever the calendar day, the sales day or the rating day does. */
export const getDays = (): string =>
  [showTodayDate(), getDefaultDate(), getDateBasedOnTime().date, getOpinionDay().date()].join();

// Bounds of the period filters, in milliseconds

export const getFirstDayWeek = (): number => {
  const now = dayjs();
  const daysSinceMonday = (now.day() + 6) % 7;
  return now.subtract(daysSinceMonday, 'day').hour(8).minute(0).second(0).valueOf();
};

export const getFirstDayMonth = (): number => dayjs().startOf('month').valueOf();

export const getFirstDayPreviousMonth = (): number =>
  dayjs().startOf('month').subtract(1, 'month').valueOf();

export const getLastDayPreviousMonth = (): number =>
  dayjs().startOf('month').subtract(1, 'day').endOf('day').millisecond(0).valueOf();

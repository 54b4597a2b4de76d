import { AppConstants } from '@/core/constants';

type Minutes = number | null | undefined;

const twoDigits = (value: number) => String(value).padStart(2, '0');

const split = (minutes: number) => [Math.floor(minutes / 60), minutes % 60];

/** 75 minutes are "01:15". */
export const setDuration = (minutes: Minutes) =>
  Number.isFinite(minutes) ? split(Number(minutes)).map(twoDigits).join(':') : '00:00';

/** 90 minutes are "1 hr 30 min", 45 are "45 min". */
export const durationFormat = (duration: Minutes) => {
  if (!Number.isFinite(duration)) return '00 min';
  const [hours, minutes] = split(Number(duration));
  return hours >= 1 ? `${hours} hr ${minutes} min` : `${minutes} min`;
};

/** A count of two digits; a dash while it isn't known. */
export const showCount = (count: string | number | null | undefined) =>
  count == null ? '-' : prefixZero(count);

export const prefixZero = (value: string | number | null | undefined) => {
  if (value == null) return '00';
  return String(value).length === 1 ? `0${value}` : value;
};

export const converMinuteToSecond = (minutes: Minutes) => (minutes ?? 0) * 60;

// Durations as the OLO and inventory requests write them. "EOD" and "OTR" are no times.

/** "01:30" are 90 minutes; a number is one already. */
export const convertTime = (duration: string | number): number => {
  if (typeof duration === 'number') return duration;
  const [hours, minutes] = duration.split(':').map(Number);
  return hours * 60 + minutes;
};

/** 90 minutes are "01:30" where a request is extended, and "1:30" elsewhere. */
export const convertMinsToTime = (minutes: number, mode?: string): string => {
  const [hours, rest] = split(minutes);
  return `${mode === AppConstants.EXTEND ? twoDigits(hours) : hours}:${twoDigits(rest)}`;
};

/** 90 minutes are "1 hr 30". */
export const convertMinsToHrMinFormat = (minutes: number): string => {
  const [hours, rest] = split(minutes);
  return `${hours} hr ${twoDigits(rest)}`;
};

/** The text before " mins" in lists of durations. Up to an hour it is only the minutes. */
export const convertTohrMinFormat = (minutes: number): string | number =>
  minutes > 60 ? convertMinsToHrMinFormat(minutes) : minutes;

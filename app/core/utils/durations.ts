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

export const prefixZero = (value: string | number | null | undefined) => {
  if (value == null) return '00';
  return String(value).length === 1 ? `0${value}` : value;
};

export const converMinuteToSecond = (minutes: Minutes) => (minutes ?? 0) * 60;

import { AppConstants } from '@/core/constants';

const {
  OLO_CREATE_REQ_MIN_DURATION: SHORTEST,
  OLO_CREATE_REQ_MIN_MINS_TO_ADD: STEP,
  OLO_CREATE_REQ_MAX_DURATION: LONGEST,
} = AppConstants;

export { LONGEST, SHORTEST };

export const getHoursFromDuration = (minutes: number) => Math.floor(minutes / 60);
export const getMinsFromDuration = (minutes: number) => minutes % 60;

export const getFormattedTime = (minutes: number) =>
  `${getHoursFromDuration(minutes)} hr ${getMinsFromDuration(minutes)} min`;

/** The nearest duration that a request may have. */
export const withinLimits = (minutes: number) => Math.min(LONGEST, Math.max(SHORTEST, minutes));

/** A step up or down; a whole step that doesn't fit is none. */
export const step = (minutes: number, direction: 1 | -1) => {
  const next = minutes + direction * STEP;
  return next === withinLimits(next) ? next : minutes;
};

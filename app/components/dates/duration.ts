export interface DurationLimits {
  shortest: number;
  longest: number;
  step: number;
}

export const getHours = (minutes: number) => Math.floor(minutes / 60);
export const getMinutes = (minutes: number) => minutes % 60;

export const getFormattedTime = (minutes: number) =>
  `${getHours(minutes)} hr ${getMinutes(minutes)} min`;

export const withinLimits = (minutes: number, { shortest, longest }: DurationLimits) =>
  Math.min(longest, Math.max(shortest, minutes));

/** Adds or subtracts a step. If the result would exceed the limits, nothing changes. */
export const step = (minutes: number, direction: 1 | -1, limits: DurationLimits) => {
  const next = minutes + direction * limits.step;
  return next === withinLimits(next, limits) ? next : minutes;
};

import { TIME_PERIOD, tabStateKeys } from '@/core/constants/shared';
import {
  getFirstDayMonth,
  getFirstDayPreviousMonth,
  getFirstDayWeek,
  getLastDayPreviousMonth,
} from '@/core/utils/dates';

/** In milliseconds. */
type Window = [from: number, until: number];

const WINDOWS: (() => Window)[] = [
  () => {
    // A week begins on Monday at 8:00. Until then it is empty.
    const from = getFirstDayWeek();
    return [from, Math.max(from, Date.now())];
  },
  () => [getFirstDayMonth(), Date.now()],
  () => [getFirstDayPreviousMonth(), getLastDayPreviousMonth()],
];

/** The periods; `key` is the field of the state that holds a period's figures. */
export const PERIODS = TIME_PERIOD.map((label, index) => ({
  label,
  index,
  key: tabStateKeys[index],
  getWindow: WINDOWS[index],
}));

export type Period = (typeof PERIODS)[number];

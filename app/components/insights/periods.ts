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
  () => [getFirstDayWeek(), Date.now()],
  () => [getFirstDayMonth(), Date.now()],
  () => [getFirstDayPreviousMonth(), getLastDayPreviousMonth()],
];

/** What insights can be about; `key` is where the state keeps them. */
export const PERIODS = TIME_PERIOD.map((label, index) => ({
  label,
  index,
  key: tabStateKeys[index],
  getWindow: WINDOWS[index],
}));

export type Period = (typeof PERIODS)[number];

import dayjs from 'dayjs';
import { TIME_PERIOD_INV, tabStateKeys } from '@/core/constants/shared';
import {
  getFirstDayMonth,
  getFirstDayPreviousMonth,
  getFirstDayWeek,
  getLastDayPreviousMonth,
} from '@/core/utils/dates';
import type { ReportDates } from '../state';

const WINDOWS: (() => [from: number, until: number])[] = [
  () => [getFirstDayWeek(), Date.now()],
  () => [getFirstDayMonth(), Date.now()],
  () => [getFirstDayPreviousMonth(), getLastDayPreviousMonth()],
];

/** What insights can be about, each with its window in milliseconds. */
export const PERIODS = TIME_PERIOD_INV.map((label, index) => ({
  label,
  index,
  key: tabStateKeys[index],
  getWindow: WINDOWS[index],
}));

export type InsightPeriod = (typeof PERIODS)[number];

/** The same days for the report. */
export const getDateRange = ({ getWindow }: InsightPeriod): ReportDates => {
  const [startDate, endDate] = getWindow().map((time) => dayjs(time).toISOString());
  return { startDate, endDate };
};

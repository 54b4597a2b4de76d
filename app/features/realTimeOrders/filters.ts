import type { Dayjs } from 'dayjs';
import { getText } from '@/core/texts';
import { formattedDateTime, getOpinionDay } from '@/core/utils/dates';
import { LAST_DAYS, PICKED_DAYS, TODAY } from './state';

/** The list that a filter belongs to. */
export type Listed = 'Concerns' | 'Comments';

const LAST = {
  Concerns: { days: 2, word: 'Last_2' },
  Comments: { days: 7, word: 'Last_7' },
};

const writeDay = (day: Dayjs) => day.format('DD MMM');

const getLastDays = (list: Listed) => `${getText('last')} ${LAST[list].days} ${getText('days')}`;

/** The date ranges of a list. */
export const getDateRanges = (list: Listed) => {
  const last = getOpinionDay();
  const first = last.subtract(LAST[list].days - 1, 'day');
  return [
    { id: TODAY, title: getText('today'), dates: writeDay(last) },
    { id: LAST_DAYS, title: getLastDays(list), dates: `${writeDay(first)} - ${writeDay(last)}` },
    { id: PICKED_DAYS, title: getText('SelectDate'), dates: '' },
  ];
};

/** The label of a filter; undefined for selected days. */
export const getFilterText = (list: Listed, id: number) =>
  id === TODAY ? `${getText('today')} (${writeDay(getOpinionDay())})` : getLastDays(list);

/** The filter in the server's format. */
export const getFilterWord = (list: Listed, id: number) =>
  id === TODAY ? 'TODAY' : LAST[list].word;

export const writeTime = (time: string | null | undefined, pattern = 'h.mmA, D MMMM') => {
  const text = formattedDateTime(time, pattern);
  return text === 'N/A' ? getText('noData') : text;
};

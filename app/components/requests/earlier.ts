// Lists of requests are about today until people choose other days. What was asked for before that,
// and still holds or waits, belongs to today: the lists ask for it, too.
import dayjs from 'dayjs';
import type { DateRange } from '@/components/dates/DateSheet';
import type { AppAction } from '@/core/store';
import { callServer } from '@/network/restService';

export const hasDays = ({ startDate, endDate }: DateRange) => Boolean(startDate && endDate);

/** The days among which it is looked for; a year is for the few requests of a single store. */
export const getEarlierDays = (span: 'month' | 'year' = 'month'): DateRange => ({
  startDate: dayjs().subtract(1, span).toDate(),
  endDate: new Date(),
});

/** Also sends the actions that a request names as `earlier`, and joins their answers to its own. */
export const askWithEarlier =
  <Answer>(join: (answer: Answer | null, earlier: (Answer | null)[]) => unknown) =>
  async (action: AppAction) => {
    const { earlier = [] } = action;
    const answers = await Promise.all([...earlier, action].map((one) => callServer(one)));
    const answer = answers.pop();
    return answers.length > 0
      ? join(answer as Answer | null, answers as (Answer | null)[])
      : answer;
  };

/** The entries of both lists, each once. */
export const addMissing = <Entry>(
  list: readonly Entry[],
  more: readonly Entry[],
  getKey: (entry: Entry) => unknown,
) => {
  const known = new Set(list.map(getKey));
  return [...list, ...more.filter((entry) => !known.has(getKey(entry)))];
};

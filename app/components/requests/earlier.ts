// Lists of requests cover today until people select other days. Requests from earlier days that are
// still running or waiting must show, too, so the lists also load those.
import dayjs from 'dayjs';
import type { DateRange } from '@/components/dates/DateSheet';
import type { AppAction } from '@/core/store';
import { asList } from '@/core/utils/asList';
import type { DateValue } from '@/core/utils/dates';
import { callServer } from '@/network/restService';

export const hasDays = ({ startDate, endDate }: DateRange) => Boolean(startDate && endDate);

/**
 * The range in which earlier requests are looked for. For several stores, only the open ones of a
 * year are few enough.
 */
export const getEarlierDays = (span: 'month' | 'year'): DateRange => ({
  startDate: dayjs().subtract(1, span).toDate(),
  endDate: new Date(),
});

const NIGHT_ENDS = 4;

/** Whether people may still be working on yesterday's shift. */
export const isNight = () => dayjs().hour() < NIGHT_ENDS;

/**
 * The beginning of today, in milliseconds. Stores work past midnight, so yesterday still counts until
 * 4:00.
 */
export const getShiftDay = () => dayjs().subtract(NIGHT_ENDS, 'hour').startOf('day').valueOf();

/** Whether one of these times, in milliseconds, is from today or later. */
export const isOfToday = (...times: (number | null | undefined)[]) =>
  times.some((time) => (time ?? 0) >= getShiftDay());

/**
 * Also sends the actions in the request's `earlier` field, and adds their results to the answer.
 */
export const askWithEarlier =
  <Answer>(join: (answer: Answer | null, earlier: (Answer | null)[]) => unknown) =>
  async (action: AppAction) => {
    const { earlier = [] } = action;
    const { signal } = action.requestParams;
    const others = earlier.map((one: AppAction) => ({
      ...one,
      requestParams: { ...one.requestParams, signal },
    }));
    const answers = await Promise.all([...others, action].map((one) => callServer(one)));
    const answer = answers.pop();
    return answers.length > 0
      ? join(answer as Answer | null, answers as (Answer | null)[])
      : answer;
  };

/** Adds the entries whose keys haven't come before. */
export const addMissing = <Entry>(
  list: readonly Entry[],
  more: readonly Entry[],
  getKey: (entry: Entry) => unknown,
) => {
  const known = new Set(list.map(getKey));
  const isNew = (entry: Entry) => {
    const key = getKey(entry);
    // The server may leave out the id.
    return key == null || (!known.has(key) && known.add(key));
  };
  return [...list, ...more.filter(isNew)];
};

interface Kind<Entry> {
  getId: (request: Entry) => unknown;
  getCreated: (request: Entry) => DateValue;
  isOver: (request: Entry) => boolean;
}
type Page<Entry> = { content?: Entry[] | null } | null;

/** The requests that are over but were made in the last 24 hours: at night people still need them. */
export const getEvening = <Entry>(requests: Entry[], { isOver, getCreated }: Kind<Entry>) =>
  requests.filter((one) => isOver(one) && dayjs().diff(getCreated(one), 'hour', true) < 24);

/** Adds earlier requests to a page: open ones come first, and those of the evening last. */
export const withEarlierPages =
  <Entry>(kind: Kind<Entry>) =>
  (page: Page<Entry>, earlier: Page<Entry>[]) => {
    const found = earlier.flatMap((one) => asList(one?.content));
    const open = found.filter((one) => !kind.isOver(one));
    const all = [...open, ...asList(page?.content), ...getEvening(found, kind)];
    // A request may be on several pages.
    return { ...page, content: addMissing([], all, kind.getId) };
  };

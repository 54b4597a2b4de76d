/*
 * Turns the servers' ratings and tag counts into bars for the charts. Missing or unreadable
 * ratings become zero, and trends without a response get placeholder days or weeks, so that a
 * chart has its axis before data arrives. The daily and weekly bars run from old to new, whatever
 * order the server uses.
 */
import dayjs from 'dayjs';
import { getText } from '@/core/texts';
import { colors, readable } from '@/core/theme';
import { asList } from '@/core/utils/asList';
import type { ChartBar } from '@/core/utils/charts';
import { getOpinionDay } from '@/core/utils/dates';
import { mondayOf } from './filters';
import type { DailyTrend, Tags, WeeklyTrend } from './records';

export const CURRENT = '#92C4DB';
export const LAST_WEEK = '#F1DB9A';

/**
 * Text in this format sorts by date, which the sorting of the daily bars relies on.
 */
const DATE = 'YYYY-MM-DD';

/**
 * Undefined and NaN give '0.00', and 4.126 gives '4.13'.
 */
const withPlaces = (rating: number | undefined) => (Number(rating) || 0).toFixed(2);

/** The last seven days, shown while there is no data. */
const getLastDays = (): NonNullable<DailyTrend['response']> =>
  Array.from({ length: 7 }, (_, back) => ({
    businessDate: getOpinionDay().subtract(back, 'day').format(DATE),
  }));

/** Each day has two bars: its own and that of the same day last week. */
export const getDailyBars = (trend: DailyTrend): ChartBar[] =>
  (trend.response ? asList(trend.response) : getLastDays())
    .filter(({ businessDate = '' }) => dayjs(businessDate).isValid())
    .sort((one, other) => String(one.businessDate).localeCompare(String(other.businessDate)))
    .flatMap(({ businessDate, rating, lastWeek }) => [
      {
        label: dayjs(businessDate).format('DD MMM'),
        value: Number(withPlaces(rating)),
        text: withPlaces(rating),
        textColor: readable(colors.themeColor),
        color: CURRENT,
      },
      {
        spoken: getText('lastWeekSmall'),
        value: Number(withPlaces(lastWeek?.rating)),
        text: withPlaces(lastWeek?.rating),
        textColor: readable(colors.stringOrange),
        color: LAST_WEEK,
      },
    ]);

/**
 * Joins the two days of a week and splits them again for the label. The joined text is also the
 * property name of that week's rating.
 */
const SPAN = ' to ';

const getLastFourWeeks = () =>
  [3, 2, 1, 0].map((back) => {
    // On 4 July 2024 the Monday is 1 July, so `back` 3 gives 10 June and the first span ends on 16
    // June.
    const monday = mondayOf(dayjs()).subtract(back, 'week');
    return [monday, monday.add(6, 'day')].map((day) => day.format(DATE)).join(SPAN);
  });

/** One bar for each of the last four weeks, for the orders with this `key`. */
export const getWeeklyBars = ({ response }: WeeklyTrend, key: string): ChartBar[] => {
  const rows = asList(response);
  // Letter case is ignored, so 'overall' finds 'Overall'. Without a matching row the empty object
  // lets no week through the filter below.
  const series = rows.find((row) => row.key?.toLowerCase() === key.toLowerCase()) ?? {};
  // The names of the weeks are in a row of their own, apart from the ratings.
  const range = rows.find(({ weekRange }) => weekRange)?.weekRange;
  // The range lists the newest week first, so the first four are kept and then reversed. Weeks
  // that the series lacks are dropped, which can leave fewer than four bars.
  const weeks = response
    ? asList(range)
        .slice(0, 4)
        .reverse()
        .flatMap((week) => Object.values(week))
        .filter((week) => week in series)
    : getLastFourWeeks();
  return weeks.map((week) => {
    // A rating of 3.123 draws a bar of 3.1 with the text '3.12'.
    const rating = Number(series[week]) || 0;
    return {
      label: week
        .split(SPAN)
        .map((day) => dayjs(day).format('MMM DD'))
        .join('-\n'),
      value: Number(rating.toFixed(1)),
      text: withPlaces(rating),
      textColor: readable(colors.themeColor),
      color: CURRENT,
    };
  });
};

const TAG_COLORS = ['#31447F', '#96BFE0', '#EDCB63', '#E1AD79'];

/** Returns `placeholders` empty bars while there are no tags. */
export const getTagBars = (tags: Tags['response'], placeholders = 0): ChartBar[] => {
  // An empty list is not replaced: it gives no bars, even with `placeholders` set.
  const rows = tags ?? Array.from({ length: placeholders }, () => ({ key: 'NA', rating: 0 }));
  return asList(rows).map(({ key = '', rating = 0 }, index) => ({
    label: key,
    value: rating,
    text: rating,
    color: TAG_COLORS[index] ?? colors.black,
  }));
};

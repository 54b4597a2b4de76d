import dayjs, { type Dayjs } from 'dayjs';
import { AppConstants } from '@/core/constants';
import { CSAT } from '@/core/constants/shared';
import { getLoggedInUserStores } from '@/core/session';
import { getText } from '@/core/texts';
import { checkIfBefore10AM, getOpinionDay } from '@/core/utils/dates';

// All dates and times are those of the phone's clock.

export interface DateRange {
  title: string | null;
  startDate: string | null;
  endDate: string | null;
  id: number;
}

export interface TimeRange {
  title: string | null;
  startTime: string | null;
  endTime: string | null;
  id: number;
}

export type Dates = Record<'startDate' | 'endDate', string>;
export type Times = Record<'startTime' | 'endTime', string>;

const DATE = 'YYYY-MM-DD';

export const mondayOf = (day: Dayjs) => day.subtract((day.day() + 6) % 7, 'day');

/** Rating months begin on the 26th. */
const getThisMonth = () => {
  const end = getOpinionDay();
  const start = end.date() >= 26 ? end : end.startOf('month').subtract(1, 'month');
  return [start.date(26), end];
};

const getThisWeek = () => {
  const end = getOpinionDay();
  return [mondayOf(end), end];
};

const getLastWeek = () => {
  const start = mondayOf(dayjs()).subtract(7, 'day');
  return [start, start.add(6, 'day')];
};

const RANGES = [
  { title: getText('thisWeek'), getDays: getThisWeek },
  { title: getText('lastWeek'), getDays: getLastWeek },
  { title: getText('thisMonth'), getDays: getThisMonth },
];

const write = (days: Dayjs[], pattern: string) => days.map((day) => day.format(pattern));

const datesOf = (days: Dayjs[]): Dates => {
  const [startDate, endDate] = write(days, DATE);
  return { startDate, endDate };
};

/** The date ranges, computed for today. */
export const getDateRanges = () =>
  RANGES.map(({ title, getDays }, id) => {
    const days = getDays();
    return { id, title, dates: write(days, 'D MMM').join(' - '), ...datesOf(days) };
  });

export const CSATTimeRanges = [
  { id: 0, title: 'Overall (24 hours)' },
  { id: 1, title: 'Peak (7:00pm-11:00pm)' },
  { id: 2, title: 'Non-peak (11:00am-6:59pm)' },
];

/** The default is "This Month". */
export const getDateTitle = ({ title }: DateRange) => title || RANGES[2].title;

/** The default is the rush hours. */
export const getTimeTitle = ({ title }: TimeRange) => title || CSATTimeRanges[1].title;

/** Recomputes a named range, because it may have been selected on an earlier day. */
export const getSelectedDatesFilter = (range: DateRange): Dates => {
  const { startDate, endDate } = range;
  const named = RANGES.find(({ title }) => title === getDateTitle(range));
  if (named || !startDate || !endDate) return datesOf((named ?? RANGES[2]).getDays());
  return { startDate, endDate };
};

export const getStartAndEndDateForDashboardCsat = (): Dates => datesOf(getThisMonth());
export const getStartAndEndDateForLabel = () => write(getThisMonth(), 'DD MMM').join(' - ');

export const PEAK: Times = { startTime: '19:00:00', endTime: '22:59:59' };
const NON_PEAK: Times = { startTime: '11:00:00', endTime: '18:59:59' };

/** Ranges that include today end now. */
const getEndTime = (range: DateRange) =>
  getDateTitle(range) === RANGES[1].title || checkIfBefore10AM()
    ? '23:59:59'
    : dayjs().format('HH:mm:ss');

export const getSelectedTime = (time: TimeRange, date: DateRange): Times => {
  const title = getTimeTitle(time);
  if (title.startsWith('Overall')) return { startTime: '00:00:00', endTime: getEndTime(date) };
  return title.startsWith('Non-peak') ? NON_PEAK : PEAK;
};

/** The selected stores in the server's format. */
export const getSelectedStore = (store: string | null | undefined): string =>
  !store || store === AppConstants.ALLSTORES ? (getLoggedInUserStores() ?? []).join(',') : store;

/** The service takes its filters from the headers. */
export const getApiHeaders = (
  { startDate, endDate }: Dates,
  { startTime, endTime }: Times,
): Record<string, string> => {
  const today = dayjs().format(DATE);
  return {
    businessdate: today,
    'content-type': 'application/json',
    csatenddate: endDate,
    csatenddatetime: `${endDate} ${endTime}.000`,
    csatstartdate: startDate,
    csatstartdatetime: `${startDate} ${startTime}.000`,
    enddatetime: `${today} ${endTime}.000`,
    eventtype: 'bookedSales',
    sortby: 'asc',
    source: 'gdm',
    startdatetime: `${today} ${startTime}.000`,
    country: 'India',
    brand: 'Brontal',
  };
};

/** Headers allow only ASCII, but names may contain other characters. */
export const toHeader = (value: unknown) =>
  String(value ?? '').replace(/[^\x20-\x7e]/gu, (letter) =>
    // `encodeURIComponent` fails on half of a surrogate pair, so it is removed.
    /\p{Surrogate}/u.test(letter) ? '' : encodeURIComponent(letter),
  );

export const ORDER_TYPES = [
  { title: CSAT.Delivery, code: 'D' },
  { title: CSAT.DineIn, code: 'I' },
  { title: 'Takeaway', code: 'C' },
] as const;

export type OrderType = (typeof ORDER_TYPES)[number];

/** The body of the trend requests for a category. */
export const getOrderTrendsFilter = (category: string | null | undefined) => {
  if (!category || category === 'All') return 'All';
  return category === CSAT.Delivery ? 'D' : 'ND';
};

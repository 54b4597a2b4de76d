/*
 * Prepares what the dashboard queries and shows: time ranges, tab names, joined location lists,
 * search results, store IDs and card styles. Ranges are put together as text, from dates and from
 * slot times converted to 24 hours, and "today" follows the stores' clock, not the phone's. A
 * range without a slot goes through checkCurrentTimeForToday, which also decides whether the night
 * still counts from the day before. The clock is read anew on each call, so the same arguments can
 * give another range later.
 */
import { AppConstants } from '@/core/constants';
import { getStoreID } from '@/core/session';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { getStoreClock } from './dates';
import { fontScaling } from './sizes';

export { getDateBasedOnTime, getSelectedDate as formatSelectedDate } from './dates';

const { BUSINESS_START_TIME, BUSINESS_END_TIME, BUSINESS_START_TIME_FOR_SALES } = AppConstants;

// Time ranges of sales queries

export interface TimeSlot {
  label?: string;
  startTime?: string;
  endTime?: string;
}

const getToday = () => getStoreClock().format('YYYY-MM-DD');

/**
 * Compares text, so the date must be written YYYY-MM-DD with leading zeros.
 */
export const isTodayDate = (date: string): boolean => date === getToday();

/** "03:00 pm" is "15:00". */
export const convertTimeTo24HourFormat = (time: string): string => {
  // Needs exactly one space before am or pm; anything else yields the message below instead of
  // throwing.
  const parts = /^(\d+):(\d+) (am|pm)$/i.exec(time);
  if (!parts) return 'Invalid input format';
  const isMorning = parts[3].toLowerCase() === 'am';
  // Twelve counts as 0 before the half day is added: 12:15 am is 0 + 0 = 0, 12:30 pm is 0 + 12 =
  // 12 and 7:05 pm is 7 + 12 = 19.
  const hour = (Number(parts[1]) === 12 ? 0 : Number(parts[1])) + (isMorning ? 0 : 12);
  return [hour, Number(parts[2])].map((part) => String(part).padStart(2, '0')).join(':');
};

/** A slot that ends with the day ends at midnight. */
export const refactorTimeString = (time: string): string =>
  time === '11:59 pm' || time === '11:59 PM' ? '12:00 AM' : time;

/** "03:00 pm" is "3PM". */
export const convertTimeToAMPM = (time: string): string => {
  const [clock, mark] = refactorTimeString(time).split(' ');
  // parseInt drops the minutes and a leading zero, so "07:30 am" gives 7AM.
  return `${Number.parseInt(clock, 10)}${mark?.toLowerCase() === 'pm' ? 'PM' : 'AM'}`;
};

/** Before the stores open, the range still holds the day before. */
export const checkCurrentTimeForToday = () => {
  const now = getStoreClock();
  // Both bounds are exclusive, so the end hour itself still belongs to the new date. At 05:00 on 8
  // September the range starts on the 7th, at 02:00 on the 8th.
  const isNight = now.hour() > BUSINESS_END_TIME && now.hour() < BUSINESS_START_TIME;
  const firstDay = isNight ? now.subtract(1, 'day').format('YYYY-MM-DD') : getToday();
  return {
    startTime: `${firstDay} ${BUSINESS_START_TIME_FOR_SALES}:00:00.000`,
    endTime: `${getToday()} ${now.format('HH:mm')}:00.000`,
  };
};

export const calculateDateRange = (
  date: string,
  slot: TimeSlot | null | undefined,
  isToday: boolean,
) => {
  if (slot?.startTime) {
    // A slot that is still running ends today even if an earlier date is chosen; its clock time
    // still comes from the slot.
    const lastDay = slot.label === getText('tillCurrent') ? getToday() : date;
    const end = `${lastDay} ${convertTimeTo24HourFormat(slot.endTime ?? '')}:00.000`;
    return {
      startDateTime: `${date} ${convertTimeTo24HourFormat(slot.startTime)}:00.000`,
      endDateTime: end,
      endDateTimeHourlyTrends: end,
    };
  }
  const { startTime, endTime } = checkCurrentTimeForToday();
  // For a past day the sales range still ends at the present time; only the hourly trends are
  // bounded by 23:59 of that day.
  return {
    startDateTime: isToday ? startTime : `${date} 00:00:00.000`,
    endDateTime: endTime,
    endDateTimeHourlyTrends: isToday ? endTime : `${date} 23:59:00.000`,
  };
};

/** Red if there are fewer riders than last week. */
export const getRiderVariationColor = (variation?: string | number | null): string =>
  Number.parseFloat(String(variation)) < 0 ? colors.lightRedClr : colors.greenTextVal;

// Tabs, lists and stores

/** Pressing a blank tab does nothing. */
export const displayTabs = (userType: string): string[] => {
  const { GDM, DYDM, ShiftManager, TrainingUser } = AppConstants;
  if (userType === TrainingUser) return [];
  const isStoreUser = [GDM, DYDM, ShiftManager].some((type) => type === userType);
  // Store users still get two entries, the second one blank.
  return [getText('daily'), isStoreUser ? '' : getText('aggregate')];
};

// biome-ignore lint/suspicious/noExplicitAny: location records come as the server sends them
type ServerRecord = Record<string, any>;

/** Joins the lists of all parents, after an entry that stands for all. */
const combined =
  (childLists: Record<string, string | undefined>) =>
  (kind: string, parents: readonly ServerRecord[], all: ServerRecord) => {
    // An unknown kind gives undefined rather than an empty list, so callers must allow for it.
    const list = childLists[kind];
    return list
      ? [all, ...parents.flatMap((parent): ServerRecord[] => parent[list] ?? [])]
      : undefined;
  };

export const getStoresCombinedArray = combined({
  Circles: 'circleDetailList',
  City: 'cityDetailList',
  stores: 'storeDataList',
});
export const getRegionsCombinedArray = combined({ Circles: 'circles', Clusters: 'clusters' });

const SEARCHED_FIELDS: Record<string, string[] | undefined> = {
  Region: ['region'],
  Circles: ['circle'],
  City: ['city'],
  stores: ['storeId', 'storeAddress', 'storeDesc'],
  timeSlots: ['label', 'endTime', 'startTime'],
  ByManager: ['role', 'name'],
};

export const HandleSearch = <Entry extends object>(
  query: string,
  { data }: { data: readonly Entry[] },
  kind: string,
): Entry[] => {
  const wanted = query.toLowerCase();
  const fields = SEARCHED_FIELDS[kind];
  // A kind without listed fields isn't filtered at all. Missing fields are searched as blank text.
  return data.filter(
    (entry: ServerRecord) =>
      !fields ||
      fields.some((field) =>
        String(entry[field] ?? '')
          .toLowerCase()
          .includes(wanted),
      ),
  );
};

/** Takes the single quotes off a quoted text. */
export const removeQuotes = <T>(value: T): T | string =>
  typeof value === 'string' && /^'.*'$/s.test(value) ? value.slice(1, -1) : value;

/** The stores that a dashboard query covers. */
export const getStoreIdForFetchingDetails = (
  employee: { storeId?: string[] } | null | undefined,
  selectedStore: string | null | undefined,
  userType: string,
): string[] => {
  try {
    // This check comes first, so a GDM without assigned stores gets none, even if the session
    // holds a store.
    if (!employee?.storeId?.length) return [];
    if (userType === AppConstants.GDM) return [removeQuotes(getStoreID()) ?? ''].filter(Boolean);
    const isAll = selectedStore === AppConstants.ALLSTORES;
    // Both cases end as text that is split below, so a selection may also hold several IDs
    // separated by commas.
    const chosen = isAll ? employee.storeId.join(',') : (selectedStore ?? '');
    return chosen.split(',').filter(Boolean);
  } catch (error) {
    console.error('Error in getStore:', error);
    return [];
  }
};

// Rankings

/** The first card is highlighted. `dataLength` is the last card of the top five. */
export const getCardStyles = (index: number, list: readonly unknown[]) => {
  // Eight cards give 4, three give 2 and an empty list gives -1.
  const dataLength = Math.min(list.length, 5) - 1;
  if (index > 0) {
    return {
      cardBackgroundColor: undefined,
      orderColor: { color: colors.themeColor },
      indexColor: { color: colors.greyVariant },
      dataLength,
    };
  }
  const highlight = { color: colors.lightRedClr, opacity: 1 };
  return {
    cardBackgroundColor: { backgroundColor: colors.lightWarning, borderRadius: fontScaling(7) },
    orderColor: highlight,
    indexColor: highlight,
    dataLength,
  };
};

import dayjs, { type Dayjs } from 'dayjs';
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import {
  MONTH_LIST,
  REVAMP_MONTH_LIST,
  REVAMP_WEEK_DAYS,
  START_DATE,
  WEEK_DAYS,
} from '@/core/constants/shared';
import { colors, fonts } from '@/core/theme';
import { hp, wp } from '@/core/utils';
import type { DateValue } from '@/core/utils/dates';
import { CalendarHead, type CalendarView, HEADER_HEIGHT, YEARS_SHOWN } from './CalendarHead';

export type DateKind = typeof START_DATE | typeof END_DATE;

interface SelectedDates {
  startDate?: DateValue;
  endDate?: DateValue;
}

interface Props {
  /**
   * Gets the first day of a range, or a single day, as START_DATE and the last day as END_DATE. One
   * tap may report both: a range that was picked backwards, and a new one, which has no end yet.
   */
  onDateChangeHandler?: (date: Date | null, kind: DateKind) => void;
  /** The selected days. If unset, the calendar shows what was tapped. */
  selectedDates?: SelectedDates;
  allowRangeSelection?: boolean;
  /** The style of the newer screens. */
  isForRevamp?: boolean;
  minDate?: DateValue;
  maxDate?: DateValue;
  /** The month that shows first. */
  initialDate?: DateValue;
  testID?: string;
}

const END_DATE = 'END_DATE';

const toDay = (value: DateValue): Dayjs | undefined => {
  const day = value ? dayjs(value) : undefined;
  return day?.isValid() ? day.startOf('day') : undefined;
};

/** The weeks of a month, from Sunday. */
const getDays = (month: Dayjs) => {
  const first = month.startOf('month');
  const length = Math.ceil((first.day() + first.daysInMonth()) / 7) * 7;
  return Array.from({ length }, (_, index) => first.add(index - first.day(), 'day'));
};

/** Noon has the same date in every time zone and format that is used. */
const toNoon = (day: Dayjs) => day.hour(12).toDate();

const isSameDay = (day: Dayjs, other?: Dayjs) => !!other && day.isSame(other, 'day');

export const DateCalendar = memo(
  ({
    onDateChangeHandler,
    selectedDates,
    allowRangeSelection = true,
    isForRevamp = false,
    minDate,
    maxDate,
    initialDate,
    testID,
  }: Props) => {
    const [tapped, setTapped] = useState<SelectedDates>({});
    const selected = selectedDates ?? tapped;
    const start = toDay(selected.startDate);
    const end = allowRangeSelection ? toDay(selected.endDate) : undefined;
    const min = toDay(minDate);
    const max = toDay(maxDate);

    const isOut = (date: Dayjs, unit: 'day' | 'month' | 'year') =>
      (!!min && date.isBefore(min, unit)) || (!!max && date.isAfter(max, unit));
    const getMonth = (date: Dayjs) => {
      const month = date.startOf('month');
      if (max && month.isAfter(max, 'month')) return max.startOf('month');
      return min && month.isBefore(min, 'month') ? min.startOf('month') : month;
    };

    const [view, setView] = useState<CalendarView>('days');
    const [month, setMonth] = useState(() => getMonth(toDay(initialDate) ?? start ?? dayjs()));
    const days = getDays(month);

    // Scrolls to a start date that the screen has changed.
    const [lastStart, setLastStart] = useState(start);
    if (start?.valueOf() !== lastStart?.valueOf()) {
      setLastStart(start);
      if (start && !days.some((day) => isSameDay(day, start))) setMonth(getMonth(start));
    }

    const report = (date: Date | null, kind: DateKind) => {
      setTapped((dates) => ({ ...dates, [kind === START_DATE ? 'startDate' : 'endDate']: date }));
      onDateChangeHandler?.(date, kind);
    };

    const pick = (day: Dayjs) => {
      if (!allowRangeSelection) return report(toNoon(day), START_DATE);
      const open = end ? undefined : start;
      if (open && day.isAfter(open, 'day')) return report(toNoon(day), END_DATE);
      report(toNoon(day), START_DATE);
      report(open && day.isBefore(open, 'day') ? toNoon(open) : null, END_DATE);
    };

    const monthNames = isForRevamp ? REVAMP_MONTH_LIST : MONTH_LIST;
    const choose = (date: Dayjs) => {
      setMonth(getMonth(date));
      setView(view === 'years' ? 'months' : 'days');
    };

    return (
      <View testID={testID} style={styles.calendar}>
        <CalendarHead
          month={month}
          monthName={monthNames[month.month()]}
          view={view}
          isForRevamp={isForRevamp}
          getMonth={getMonth}
          onMonth={setMonth}
          onView={setView}
        />
        <View style={styles.body}>
          {view === 'days' ? (
            <>
              {(isForRevamp ? REVAMP_WEEK_DAYS : WEEK_DAYS).map((name, index) => (
                <CText key={index} look="caption" textMessage={name} style={styles.weekDay} />
              ))}
              {days.map((day) => (
                <Day
                  key={day.valueOf()}
                  day={day}
                  start={start}
                  end={end}
                  isRange={allowRangeSelection}
                  isNeighbour={!day.isSame(month, 'month')}
                  isUnavailable={isOut(day, 'day')}
                  isForRevamp={isForRevamp}
                  onPress={pick}
                />
              ))}
            </>
          ) : (
            <Choices
              month={month}
              unit={view === 'years' ? 'year' : 'month'}
              monthNames={monthNames}
              isOut={isOut}
              isForRevamp={isForRevamp}
              onPress={choose}
            />
          )}
        </View>
      </View>
    );
  },
);

interface ChoicesProps {
  month: Dayjs;
  unit: 'month' | 'year';
  monthNames: readonly string[];
  isOut: (date: Dayjs, unit: 'month' | 'year') => boolean;
  isForRevamp: boolean;
  onPress: (date: Dayjs) => void;
}

/** The months of a year, or several years. */
const Choices = ({ month, unit, monthNames, isOut, isForRevamp, onPress }: ChoicesProps) => {
  const firstYear = month.year() - (month.year() % YEARS_SHOWN);
  const years = Array.from({ length: YEARS_SHOWN }, (_, index) => firstYear + index);
  const choices =
    unit === 'month'
      ? monthNames.map((text, index) => ({ text, date: month.month(index) }))
      : years.map((text) => ({ text, date: month.year(text) }));
  return choices.map(({ text, date }) => {
    const isChosen = date.isSame(month, unit);
    const isUnavailable = isOut(date, unit);
    return (
      <Touchable
        key={text}
        aria-selected={isChosen}
        disabled={isUnavailable}
        onPress={() => onPress(date)}
        style={[styles.choice, isChosen && styles.chosen, isUnavailable && styles.unavailable]}
      >
        <CText
          textMessage={text}
          style={[styles.number, isForRevamp && styles.revampNumber, isChosen && styles.onColor]}
        />
      </Touchable>
    );
  });
};

interface DayProps {
  day: Dayjs;
  start?: Dayjs;
  end?: Dayjs;
  isRange: boolean;
  isNeighbour: boolean;
  isUnavailable: boolean;
  isForRevamp: boolean;
  onPress: (day: Dayjs) => void;
}

const Day = ({
  day,
  start,
  end,
  isRange,
  isNeighbour,
  isUnavailable,
  isForRevamp,
  onPress,
}: DayProps) => {
  const isStart = isSameDay(day, start);
  const isEnd = isSameDay(day, end);
  const isSelected = isStart || isEnd;
  const isBetween = !!end && day.isAfter(start, 'day') && day.isBefore(end, 'day');
  const isToday = isSameDay(day, dayjs()) && (isRange || isSelected);
  const isOnBand = isBetween || (isSelected && !!end && !isSameDay(end, start));
  return (
    <Touchable
      aria-label={day.format('D MMMM YYYY')}
      aria-selected={isSelected || isBetween}
      disabled={isUnavailable}
      onPress={() => onPress(day)}
      style={styles.day}
    >
      {isOnBand ? (
        <View style={[styles.range, isStart && styles.rangeStart, isEnd && styles.rangeEnd]} />
      ) : null}
      <View
        style={[
          isSelected && styles.selected,
          isSelected && isRange && styles.ring,
          isToday && styles.today,
        ]}
      >
        <CText
          textMessage={day.date()}
          style={[
            styles.number,
            isForRevamp && styles.revampNumber,
            isNeighbour && styles.neighbour,
            isUnavailable && styles.unavailableNumber,
            (isSelected || isBetween || isToday) && styles.onColor,
          ]}
        />
      </View>
    </Touchable>
  );
};

const WIDTH = wp('90%');
const DAY_HEIGHT = Math.max(wp('11%'), 40);
const WEEK_DAY_HEIGHT = 32;
/** The height of the longest month, so that the content below doesn't move. */
const BODY_HEIGHT = WEEK_DAY_HEIGHT + 6 * DAY_HEIGHT;
export const CALENDAR_HEIGHT = HEADER_HEIGHT + BODY_HEIGHT;
const RING = Math.max(wp('8%'), 30);
const TODAY = Math.max(hp('3%'), 24);

const styles = StyleSheet.create({
  calendar: { width: WIDTH, alignSelf: 'center' },
  unavailable: { opacity: 0.3 },
  body: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'flex-start',
    height: BODY_HEIGHT,
  },
  weekDay: {
    width: WIDTH / 7,
    lineHeight: WEEK_DAY_HEIGHT,
    textAlign: 'center',
  },
  day: { width: WIDTH / 7, height: DAY_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  number: {
    textAlign: 'center',
    color: colors.grayVariant,
    fontSize: fonts.sizes.small,
    fontFamily: fonts.families.interSemiBold,
  },
  revampNumber: { color: colors.themeColor },
  neighbour: { opacity: 0.6 },
  unavailableNumber: { color: colors.lightGrey, opacity: 1 },
  onColor: { color: colors.white, opacity: 1 },
  selected: {
    width: RING,
    height: RING,
    borderRadius: RING / 2,
    justifyContent: 'center',
    backgroundColor: colors.checkboxSelected,
  },
  ring: { borderWidth: 3, borderColor: colors.select_date_border },
  today: {
    minWidth: TODAY,
    minHeight: TODAY,
    borderRadius: RING / 2,
    justifyContent: 'center',
    backgroundColor: colors.themeColor,
  },
  range: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: RING,
    backgroundColor: colors.checkboxSelected,
  },
  rangeStart: { left: '50%' },
  rangeEnd: { right: '50%' },

  choice: {
    width: WIDTH / 3,
    height: 44,
    marginVertical: BODY_HEIGHT / 8 - 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
  },
  chosen: { backgroundColor: colors.checkboxSelected },
});

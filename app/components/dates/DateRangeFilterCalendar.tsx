import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { Touchable } from '@/components/Touchable';
import { useAtTime } from '@/components/useClock';
import { findDeclared } from '@/core/feature';
import { navigateBack, useParams } from '@/core/navigation';
import type { AppAction } from '@/core/store';
import { getText } from '@/core/texts';
import { colors, metrics } from '@/core/theme';
import { hp, wp } from '@/core/utils';
import { getDays } from '@/core/utils/dates';
import { useDispatch } from '@/state/hooks';
import { CALENDAR_HEIGHT, DateCalendar, type DateKind } from './DateCalendar';

/** A caller of the date range sheet: what it shows, and where it stores the result. */
export interface DateRangeOrigin {
  firstDay?: () => Date;
  /** The last day that can be selected; today if unset. */
  lastDay?: () => Date;
  /**
   * Stores the range. A single day is its start and its end; "Reset to Today" gives the last day
   * without an end; both are null if nothing was picked.
   */
  choose: (start: Date | null, end: Date | null) => AppAction[];
  /** Opened from another sheet, which closes at the same time. */
  isFromSheet?: true;
}

declare module '@/core/feature' {
  interface Feature {
    /** The callers by the `from` parameter of the sheet. */
    dateRangeOrigins?: Record<string, DateRangeOrigin>;
  }
}

interface Range {
  start: Date | null;
  end: Date | null;
}

const SHEET_HEIGHT = CALENDAR_HEIGHT + 120;

const NOTHING: Range = { start: null, end: null };

export const DateRangeFilterCalendar = () => {
  const { from = '' } = useParams('DateRangeFilterCalendar');
  const dispatch = useDispatch();
  const origin = findDeclared('dateRangeOrigins', from);
  const [{ start, end }, setRange] = useState(NOTHING);
  const [isReset, setIsReset] = useState(false);
  const [resets, setResets] = useState(0);
  // When the day changes, so does the last one that can be selected.
  useAtTime(getDays);
  const last = origin?.lastDay?.() ?? new Date();

  const onDateChange = (date: Date | null, kind: DateKind) => {
    setIsReset(false);
    setRange((range) => {
      if (kind !== 'START_DATE') return { ...range, end: date };
      const isSameAgain = !isReset && dayjs(date).isSame(range.start, 'day');
      return isSameAgain ? NOTHING : { ...range, start: date };
    });
  };

  const resetToToday = () => {
    setIsReset(true);
    setResets(resets + 1);
  };

  const onBackButtonHandler = () => {
    const actions = isReset ? origin?.choose(last, null) : origin?.choose(start, end ?? start);
    actions?.forEach(dispatch);
    navigateBack();
    if (origin?.isFromSheet) navigateBack();
  };

  return (
    <ScreenContainerHOC
      flexValue={metrics.window.height / SHEET_HEIGHT - 1}
      isControlledNavigation
      onClosePress={() => navigateBack()}
    >
      <View style={styles.content}>
        <DateCalendar
          // Resets the calendar to the current month and to the view of its days.
          key={resets}
          testID="calendar"
          isForRevamp
          onDateChangeHandler={onDateChange}
          selectedDates={
            isReset ? { startDate: last, endDate: last } : { startDate: start, endDate: end }
          }
          minDate={origin?.firstDay?.()}
          maxDate={last}
        />
        <View style={styles.buttons}>
          <Touchable onPress={resetToToday} style={[styles.button, styles.outlined]}>
            <CText look="strong" color={colors.themeColor} textMessage={getText('resetToToday')} />
          </Touchable>
          <Touchable onPress={onBackButtonHandler} style={styles.button}>
            <CText look="strong" color={colors.white} textMessage={getText('done')} />
          </Touchable>
        </View>
      </View>
    </ScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'space-between', paddingTop: 12, paddingBottom: 16 },
  buttons: { flexDirection: 'row', justifyContent: 'space-evenly' },
  button: {
    width: wp('45%'),
    height: Math.max(hp('5%'), 40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: colors.themeColor,
  },
  outlined: { borderWidth: 1, borderColor: colors.themeColor, backgroundColor: colors.white },
});

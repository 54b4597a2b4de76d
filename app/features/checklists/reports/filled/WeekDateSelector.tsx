/*
 * Draws six days in a row that end with reportListDate and marks the one that matches weekDate.
 * Both dates live in ChecklistState, and a press stores the new weekDate there for every reader of
 * that field.
 */
import dayjs from 'dayjs';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { colors } from '@/core/theme';
import { useDispatch, useFields } from '@/state/hooks';
import { setWeekDate } from '../../state';

const DAYS = 6;

/** Selects one of six days. All reports share the selection. */
export const WeekDateSelector = () => {
  const dispatch = useDispatch();
  const { reportListDate, weekDate } = useFields('ChecklistState', 'reportListDate', 'weekDate');
  // Oldest first: index 0 goes back 5 days and index 5 none, so a report date of 10 March gives 5
  // to 10 March.
  const days = Array.from({ length: DAYS }, (_, index) =>
    dayjs(reportListDate).subtract(DAYS - 1 - index, 'day'),
  );
  const isInStrip = days.some((day) => day.isSame(weekDate, 'day'));
  // If the report date moves and leaves the selected day outside the strip, the last day is
  // selected: with 10 March selected, a strip that ends on 20 March selects the 20th. That day is
  // in the strip, so the effect then rests.
  useEffect(() => {
    if (!isInStrip) dispatch(setWeekDate(reportListDate));
  }, [dispatch, isInStrip, reportListDate]);

  return (
    <View style={styles.strip}>
      {days.map((day, index) => {
        const isChosen = day.isSame(weekDate, 'day');
        const color = isChosen ? colors.white : undefined;
        return (
          <Touchable
            key={index}
            testID={`selectDate${index}`}
            aria-label={day.format('D MMMM')}
            aria-selected={isChosen}
            onPress={() => dispatch(setWeekDate(day.valueOf()))}
            style={[styles.day, isChosen && styles.chosen]}
          >
            <CText look="caption" color={color} textMessage={day.format('MMM')} />
            <CText look="strong" color={color} textMessage={day.format('DD')} />
          </Touchable>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', gap: 4, paddingVertical: 10, paddingHorizontal: 15 },
  day: { flex: 1, alignItems: 'center', gap: 2, paddingVertical: 8, borderRadius: 8 },
  chosen: { backgroundColor: colors.themeColor },
});

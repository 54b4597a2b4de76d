/*
 * Shows a calendar and hands the selected day to the caller's onChange when the button is pressed.
 * The from parameter decides the limits, and the limits decide the starting day. Until the button
 * is pressed, the selection lives only in local state, so closing the sheet discards it.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { DateCalendar } from '@/components/dates/DateCalendar';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { flatButton } from '@/components/styles';
import { navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';

/** The figures of a day are complete by the next morning. */
const COMPLETE_BY = 10;

const getLimits = (isForTask: boolean) => {
  const now = dayjs();
  // For a task, the range runs from the current moment to the last moment of the same year.
  if (isForTask) return { minDate: now.toDate(), maxDate: now.endOf('year').toDate() };
  return { maxDate: now.subtract(now.hour() < COMPLETE_BY ? 1 : 0, 'day').toDate() };
};

/** Picks one day: for a task one to come, for others one that is over. */
export const TaskDatePicker = () => {
  // Without a from parameter, the limits of a task apply.
  const { from = 'task', onChange } = useParams('TaskDatePicker');
  const limits = getLimits(from === 'task');
  // Starts on today for a task and on the latest allowed day otherwise, so there is a valid day to
  // apply even if the calendar is not touched. The initial value counts only at the first render,
  // although the limits are computed anew at each one.
  const [day, setDay] = useState(limits.minDate ?? limits.maxDate);

  // The day is reported before the screen closes; onChange is optional, and without it the screen
  // just closes.
  const apply = () => {
    onChange?.(day);
    navigateBack();
  };

  return (
    <ScreenContainerHOC flexValue={0.6} isControlledNavigation onClosePress={navigateBack}>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        <DateCalendar
          testID="calendar"
          isForRevamp
          allowRangeSelection={false}
          selectedDates={{ startDate: day }}
          onDateChangeHandler={(picked) => picked && setDay(picked)}
          {...limits}
        />
      </ScrollView>
      <View style={styles.foot}>
        <CButton
          testID="dateSubmit"
          isOfflineModeEnabled
          buttonText={getText('Apply')}
          onButtonClick={apply}
          buttonStyle={flatButton}
        />
      </View>
    </ScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { paddingVertical: 16 },
  foot: { marginTop: 'auto', paddingHorizontal: 20, paddingBottom: 16 },
});

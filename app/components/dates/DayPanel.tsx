import dayjs from 'dayjs';
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { getText } from '@/core/texts';
import { DateCalendar } from './DateCalendar';

interface Props {
  /** The day selected at first. */
  start?: Date;
  minDate?: Date;
  maxDate: Date;
  onApply: (day: Date) => void;
  /** Shown above the calendar. */
  children?: ReactNode;
}

/** The content of a sheet that selects a single day. */
export const DayPanel = ({ start = new Date(), minDate, maxDate, onApply, children }: Props) => {
  const [chosen, setDay] = useState(start);
  // A day that was allowed when it was chosen may have passed.
  const day = minDate && dayjs(chosen).isBefore(minDate, 'day') ? minDate : chosen;
  return (
    <>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        {children}
        <DateCalendar
          testID="calendar"
          isForRevamp
          allowRangeSelection={false}
          minDate={minDate}
          maxDate={maxDate}
          selectedDates={{ startDate: day }}
          onDateChangeHandler={(picked) => picked && setDay(picked)}
        />
      </ScrollView>
      <View style={styles.foot}>
        <CButton
          testID="dateSubmit"
          isOfflineModeEnabled
          buttonText={getText('Apply')}
          onButtonClick={() => onApply(day)}
        />
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { gap: 12, paddingVertical: 12 },
  foot: { marginTop: 'auto', paddingHorizontal: 20, paddingBottom: 20 },
});

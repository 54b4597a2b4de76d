import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { BackTitle } from '@/components/headers/BackTitle';
import { ScrollScreenContainerHOC } from '@/components/sheets/ScrollScreenContainerHOC';
import { useAtTime } from '@/components/useClock';
import { handleRecordUserInteractionForButtonClick, recordClick } from '@/core/analytics';
import { navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import { type DateValue, getDays } from '@/core/utils/dates';
import { DateCalendar, type DateKind } from './DateCalendar';

export interface DateRange {
  startDate: DateValue;
  endDate: DateValue;
}

interface Props {
  /** The current range. Nothing is selected unless it has both days. */
  dates: DateRange;
  /** Receives a single day as start and end, and nulls if nothing was selected. */
  onApply: (dates: DateRange) => void;
  /** For analytics. */
  feature: string;
}

const NOTHING: DateRange = { startDate: null, endDate: null };

/** Selects the days of a report, up to today. */
export const DateSheet = ({ dates, onApply, feature }: Props) => {
  const [{ startDate, endDate }, setDates] = useState(
    dates.startDate && dates.endDate ? dates : NOTHING,
  );

  // After midnight the new day can be selected, too.
  useAtTime(getDays);

  const pick = (date: Date | null, kind: DateKind) => {
    if (date) recordClick(`${kind} ${date.toDateString()}`, feature);
    setDates((range) => ({ ...range, [kind === 'START_DATE' ? 'startDate' : 'endDate']: date }));
  };

  const apply = () => {
    handleRecordUserInteractionForButtonClick(getText('SelectDate'), getText('Apply'), feature);
    onApply({ startDate, endDate: endDate ?? startDate });
    navigateBack();
  };

  return (
    <ScrollScreenContainerHOC>
      <View style={styles.sheet}>
        <BackTitle title={getText('SelectDate')} feature={feature} style={styles.inset} />
        <DateCalendar
          testID="calendar"
          isForRevamp
          onDateChangeHandler={pick}
          selectedDates={{ startDate, endDate }}
          maxDate={new Date()}
        />
        <View style={styles.inset}>
          <CButton testID="applyDatesBtn" buttonText={getText('Apply')} onButtonClick={apply} />
        </View>
      </View>
    </ScrollScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  sheet: { gap: 12, paddingVertical: 8, paddingBottom: 20 },
  inset: { paddingHorizontal: 20 },
});

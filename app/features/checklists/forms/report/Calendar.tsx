import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { DateCalendar } from '@/components/dates/DateCalendar';
import { BackTitle } from '@/components/headers/BackTitle';
import { SheetModal } from '@/components/sheets/Sheet';
import { flatButton } from '@/components/styles';
import { getText } from '@/core/texts';

interface Props {
  onClose: () => void;
  /** Gets the day that was tapped, or today. */
  onChange: (day: Date) => void;
  /** Today if unset. */
  maxDate?: Date;
  testID?: string;
  /** Further choices, above the days. */
  children?: ReactNode;
}

const Days = ({ onClose, onChange, maxDate = new Date(), children }: Props) => {
  const [day, setDay] = useState(() => new Date());
  return (
    <>
      <BackTitle
        title={getText(children ? 'Filter' : 'SelectDate')}
        onPress={onClose}
        style={styles.title}
      />
      <ScrollView style={styles.sheet} contentContainerStyle={styles.content}>
        {children}
        <DateCalendar
          isForRevamp
          allowRangeSelection={false}
          selectedDates={{ startDate: day }}
          maxDate={maxDate}
          onDateChangeHandler={(picked) => picked && setDay(picked)}
        />
      </ScrollView>
      <View style={styles.foot}>
        <CButton
          testID="dateSubmit"
          isOfflineModeEnabled
          buttonText={getText('Apply')}
          onButtonClick={() => onChange(day)}
          buttonStyle={flatButton}
        />
      </View>
    </>
  );
};

/** A sheet for a single day. Draw it only while it is open: it starts from today. */
export const Calendar = (props: Props) => (
  <SheetModal visible testID={props.testID} flexValue={1} onClose={props.onClose}>
    <Days {...props} />
  </SheetModal>
);

const styles = StyleSheet.create({
  sheet: { flexGrow: 0, flexShrink: 1 },
  title: { marginTop: 8, paddingHorizontal: 20 },
  content: { gap: 12, paddingVertical: 12 },
  foot: { marginTop: 'auto', paddingHorizontal: 20, paddingBottom: 20 },
});

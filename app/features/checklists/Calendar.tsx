import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { DayPanel } from '@/components/dates/DayPanel';
import { BackTitle } from '@/components/headers/BackTitle';
import { SheetModal } from '@/components/sheets/Sheet';
import { getText } from '@/core/texts';

interface Props {
  onClose: () => void;
  /** Receives the selected day. */
  onChange: (day: Date) => void;
  /** The day selected at first; today if unset. */
  start?: Date;
  /** Today if unset. */
  maxDate?: Date;
  testID?: string;
  /** Shown above the calendar. */
  children?: ReactNode;
}

/** A sheet to select a day. Render it only while it is open. */
export const Calendar = ({
  onClose,
  onChange,
  start,
  maxDate = new Date(),
  testID,
  children,
}: Props) => (
  <SheetModal visible testID={testID} closeID="closeButton" flexValue={1} onClose={onClose}>
    <BackTitle
      title={getText(children ? 'Filter' : 'SelectDate')}
      onPress={onClose}
      style={styles.title}
    />
    <DayPanel start={start} maxDate={maxDate} onApply={onChange}>
      {children}
    </DayPanel>
  </SheetModal>
);

const styles = StyleSheet.create({ title: { marginTop: 8, paddingHorizontal: 20 } });

import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { DurationSteps } from '@/components/dates/DurationSteps';
import { getText } from '@/core/texts';

export const HOURS = { shortest: 30, longest: 600, step: 30 };

interface Props {
  label?: string;
  minutes: number;
  onChange: (minutes: number) => void;
  disabled?: boolean;
}

/** Selects a duration in steps of half an hour. */
export const HoursPicker = ({ label = getText('selectDuration'), ...steps }: Props) => (
  <View style={styles.row}>
    <CText look="label" textMessage={label} style={styles.label} />
    <DurationSteps {...steps} limits={HOURS} testIDs={['minusButton', 'plusButton']}>
      <CText
        look="subtitle"
        testID="selectedDuration"
        textMessage={`${steps.minutes / 60} hr.`}
        style={styles.hours}
      />
    </DurationSteps>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flex: 1 },
  // Fixed width, so that the buttons don't move.
  hours: { minWidth: 64, textAlign: 'center' },
});

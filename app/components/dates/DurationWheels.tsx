import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { OloRequestHeader } from '@/components/headers/OloRequestHeader';
import { SheetModal } from '@/components/sheets/Sheet';
import { flatButton } from '@/components/styles';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { type DurationLimits, getHours, getMinutes, withinLimits } from './duration';
import { ROW_HEIGHT, WHEEL_HEIGHT, Wheel } from './Wheel';

interface Props {
  title: string;
  minutes: number;
  limits: DurationLimits;
  onClose: () => void;
  onConfirm: (minutes: number) => void;
}

const Wheels = ({ title, minutes, limits, onClose, onConfirm }: Props) => {
  const [duration, setDuration] = useState(minutes);
  // Not while a wheel turns: it would fight the finger.
  const correct = () => setDuration((held) => withinLimits(held, limits));

  return (
    <View style={styles.sheet}>
      <OloRequestHeader backNavOnLeftTitle leftTitle={title} onBackPress={onClose} />
      <View style={styles.wheels}>
        <View style={styles.band} />
        <Wheel
          label="hours"
          last={getHours(limits.longest)}
          value={getHours(duration)}
          onChange={(hours) => setDuration((held) => hours * 60 + getMinutes(held))}
          onRest={correct}
        />
        <CText look="heading" textMessage="hours" style={styles.unit} />
        <Wheel
          label="mins"
          last={59}
          value={getMinutes(duration)}
          onChange={(mins) => setDuration((held) => getHours(held) * 60 + mins)}
          onRest={correct}
        />
        <CText look="heading" textMessage="mins" style={styles.unit} />
      </View>
      <CButton
        testID="confirmBtn"
        buttonText={getText('Confirm')}
        isDisable={duration < limits.shortest}
        isOfflineModeEnabled
        onButtonClick={() => onConfirm(withinLimits(duration, limits))}
        buttonStyle={flatButton}
      />
    </View>
  );
};

/** Sets a duration to the minute. Each opening starts from the one that holds. */
export const DurationWheels = ({ visible, ...wheels }: Props & { visible: boolean }) => (
  <SheetModal visible={visible} flexValue={1} onClose={wheels.onClose}>
    <Wheels {...wheels} />
  </SheetModal>
);

const styles = StyleSheet.create({
  sheet: {
    flexGrow: 1,
    flexShrink: 1,
    justifyContent: 'space-between',
    paddingHorizontal: 20,
    paddingBottom: 20,
  },
  wheels: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    // Low phones show fewer rows.
    flexShrink: 1,
    height: WHEEL_HEIGHT,
    overflow: 'hidden',
  },
  band: {
    position: 'absolute',
    top: '50%',
    left: 0,
    right: 0,
    height: ROW_HEIGHT,
    marginTop: -ROW_HEIGHT / 2,
    borderTopWidth: 1.5,
    borderBottomWidth: 1.5,
    borderColor: colors.moonMist,
  },
  unit: { marginRight: 12 },
});

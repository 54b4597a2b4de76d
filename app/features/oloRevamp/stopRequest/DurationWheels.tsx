import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import {
  type DurationLimits,
  getHours,
  getMinutes,
  withinLimits,
} from '@/components/dates/duration';
import { Wheel } from '@/components/dates/Wheel';
import { WheelPanel } from '@/components/dates/WheelPanel';
import { SheetModal } from '@/components/sheets/Sheet';
import { getText } from '@/core/texts';

interface Props {
  title: string;
  minutes: number;
  limits: DurationLimits;
  onClose: () => void;
  onConfirm: (minutes: number) => void;
}

const Wheels = ({ title, minutes, limits, onClose, onConfirm }: Props) => {
  const [duration, setDuration] = useState(minutes);
  // Corrected once the wheels have stopped, to not interfere with the finger.
  const correct = () => setDuration((held) => withinLimits(held, limits));

  return (
    <WheelPanel
      title={title}
      confirmText={getText('Confirm')}
      isDisable={duration < limits.shortest}
      onClose={onClose}
      onConfirm={() => onConfirm(withinLimits(duration, limits))}
    >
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
    </WheelPanel>
  );
};

/** Sets a duration to the minute. Starts from the current value each time it opens. */
export const DurationWheels = ({ visible, ...wheels }: Props & { visible: boolean }) => (
  <SheetModal visible={visible} flexValue={1} onClose={wheels.onClose}>
    <Wheels {...wheels} />
  </SheetModal>
);

const styles = StyleSheet.create({ unit: { marginRight: 12 } });

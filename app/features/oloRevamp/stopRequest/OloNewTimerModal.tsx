import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { ROW_HEIGHT, WHEEL_HEIGHT, Wheel } from '@/components/dates/Wheel';
import { OloRequestHeader } from '@/components/headers/OloRequestHeader';
import { SheetModal } from '@/components/sheets/Sheet';
import { getText } from '@/core/texts';
import { colors, fonts } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import {
  getHoursFromDuration,
  getMinsFromDuration,
  LONGEST,
  SHORTEST,
  withinLimits,
} from './duration';

interface Props {
  onClose: () => void;
  durationInMins: number;
  onConfirm: (minutes: number) => void;
}

const Wheels = ({ onClose, durationInMins, onConfirm }: Props) => {
  const [duration, setDuration] = useState(durationInMins);
  // Not while a wheel turns: it would fight the finger.
  const correct = () => setDuration(withinLimits);

  return (
    <View style={styles.sheet}>
      <OloRequestHeader
        backNavOnLeftTitle
        leftTitle={getText('resumeChannelAfter')}
        onBackPress={onClose}
      />
      <View style={styles.wheels}>
        <View style={styles.band} />
        <Wheel
          label="hours"
          last={getHoursFromDuration(LONGEST)}
          value={getHoursFromDuration(duration)}
          onChange={(hours) => setDuration((held) => hours * 60 + getMinsFromDuration(held))}
          onRest={correct}
        />
        <CText textMessage="hours" style={styles.unit} />
        <Wheel
          label="mins"
          last={59}
          value={getMinsFromDuration(duration)}
          onChange={(mins) => setDuration((held) => getHoursFromDuration(held) * 60 + mins)}
          onRest={correct}
        />
        <CText textMessage="mins" style={styles.unit} />
      </View>
      <CButton
        testID="confirmBtn"
        buttonText={getText('Confirm')}
        isDisable={duration < SHORTEST}
        isOfflineModeEnabled
        onButtonClick={() => onConfirm(withinLimits(duration))}
        buttonStyle={styles.button}
      />
    </View>
  );
};

/** Sets a duration to the minute. Each opening starts from the one that holds. */
export const OloNewTimerModal = ({ visible, ...wheels }: Props & { visible: boolean }) => (
  <SheetModal visible={visible} flexValue={1} onClose={wheels.onClose}>
    <Wheels {...wheels} />
  </SheetModal>
);

const styles = StyleSheet.create({
  sheet: { flex: 1, justifyContent: 'space-between', paddingHorizontal: 20, paddingBottom: 20 },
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
  unit: {
    marginRight: 12,
    color: colors.black,
    fontSize: fontScaling(20),
    fontFamily: fonts.families2.medium,
  },
  button: { height: Math.max(fontScaling(48), 44), marginTop: 0, borderRadius: 8 },
});

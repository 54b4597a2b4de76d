import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { colors } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { DurationSteps } from './DurationSteps';
import { DurationWheels } from './DurationWheels';
import { type DurationLimits, getFormattedTime } from './duration';

interface Props {
  title: string;
  minutes: number;
  limits: DurationLimits;
  onChange: (minutes: number) => void;
}

/** Sets a duration in steps. A tap on the time opens wheels for single minutes. */
export const DurationPicker = ({ title, minutes, limits, onChange }: Props) => {
  const [areWheelsShown, showWheels] = useState(false);

  return (
    <View>
      <CText look="label" textMessage={title} numberOfLines={1} style={styles.title} />
      <DurationSteps minutes={minutes} limits={limits} onChange={onChange}>
        <Touchable testID="timerBtn" onPress={() => showWheels(true)} style={styles.time}>
          <CText
            look="title"
            testID="timerText"
            textMessage={getFormattedTime(minutes)}
            numberOfLines={1}
            style={styles.timeText}
          />
        </Touchable>
      </DurationSteps>
      <DurationWheels
        visible={areWheelsShown}
        title={title}
        minutes={minutes}
        limits={limits}
        onClose={() => showWheels(false)}
        onConfirm={(chosen) => {
          onChange(chosen);
          showWheels(false);
        }}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  title: { marginBottom: 4 },
  time: { justifyContent: 'center', minHeight: 44 },
  timeText: {
    // Fixed width, so that the buttons don't move.
    minWidth: fontScaling(116),
    textAlign: 'center',
    borderBottomWidth: 1.5,
    borderColor: colors.moonMist,
  },
});

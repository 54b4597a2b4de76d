import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { DurationWheels } from './DurationWheels';
import { type DurationLimits, getFormattedTime, step } from './duration';

interface Props {
  title: string;
  minutes: number;
  limits: DurationLimits;
  onChange: (minutes: number) => void;
}

/** A duration in steps, or to the minute by the wheels behind the time. */
export const DurationPicker = ({ title, minutes, limits, onChange }: Props) => {
  const [areWheelsShown, showWheels] = useState(false);

  const renderStep = (direction: 1 | -1) => {
    const name = direction > 0 ? 'timerPlus' : 'timerMinus';
    const next = step(minutes, direction, limits);
    return (
      <Touchable
        testID={`${name}Btn`}
        aria-label={direction > 0 ? '+' : '-'}
        disabled={next === minutes}
        onPress={() => onChange(next)}
        hitSlop={4}
        style={next === minutes && styles.atEnd}
      >
        <Image source={Images.olo_revamp[name]} style={styles.step} />
      </Touchable>
    );
  };

  return (
    <View>
      <CText look="label" textMessage={title} numberOfLines={1} style={styles.title} />
      <View style={styles.row}>
        {renderStep(-1)}
        <Touchable testID="timerBtn" onPress={() => showWheels(true)} style={styles.time}>
          <CText
            look="title"
            testID="timerText"
            textMessage={getFormattedTime(minutes)}
            numberOfLines={1}
            style={styles.timeText}
          />
        </Touchable>
        {renderStep(1)}
      </View>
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
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: fontScaling(50) },
  step: { width: 36, height: 36 },
  atEnd: { opacity: 0.4 },
  time: { justifyContent: 'center', minHeight: 44 },
  timeText: {
    // Wide enough for every time: the buttons stay under the thumb.
    minWidth: fontScaling(116),
    textAlign: 'center',
    borderBottomWidth: 1.5,
    borderColor: colors.moonMist,
  },
});

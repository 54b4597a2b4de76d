import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useIsLocked } from '@/components/FormFrame';
import { Touchable } from '@/components/Touchable';
import { Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { type DurationLimits, step } from './duration';

interface Props {
  minutes: number;
  limits: DurationLimits;
  onChange: (minutes: number) => void;
  disabled?: boolean;
  /** Test identifiers of the buttons. */
  testIDs?: [minus: string, plus: string];
  /** Shown between the buttons. */
  children: ReactNode;
}

/** Buttons that shorten and lengthen a duration. */
export const DurationSteps = ({
  minutes,
  limits,
  onChange,
  disabled = false,
  testIDs = ['timerMinusBtn', 'timerPlusBtn'],
  children,
}: Props) => {
  const isLocked = useIsLocked();
  const renderStep = (direction: 1 | -1) => {
    const next = step(minutes, direction, limits);
    const isAtEnd = next === minutes;
    return (
      <Touchable
        testID={testIDs[direction > 0 ? 1 : 0]}
        aria-label={direction > 0 ? '+' : '-'}
        disabled={isAtEnd || disabled || isLocked}
        onPress={() => onChange(next)}
        hitSlop={4}
        style={isAtEnd && styles.atEnd}
      >
        <Image
          source={Images.olo_revamp[direction > 0 ? 'timerPlus' : 'timerMinus']}
          style={styles.step}
        />
      </Touchable>
    );
  };
  return (
    <View style={styles.row}>
      {renderStep(-1)}
      {children}
      {renderStep(1)}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: fontScaling(50) },
  step: { width: 36, height: 36 },
  atEnd: { opacity: 0.4 },
});

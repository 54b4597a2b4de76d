import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { colors, Images } from '@/core/theme';

const { plus, minus } = Images.images.checkList;

/** The interval at which a held button repeats. */
const REPEAT_MS = 100;

interface Props {
  /** For screen readers. */
  label: string;
  value: string;
  /** Whether the value can be decreased or increased. */
  canStep: (direction: number) => boolean;
  onStep: (direction: number) => void;
  /** Called for a press on the value. */
  onPress?: () => void;
}

/** A number between a minus and a plus button. */
export const Stepper = ({ label, value, canStep, onStep, onPress }: Props) => {
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);
  const latest = useRef({ canStep, onStep });
  latest.current = { canStep, onStep };
  const letGo = () => clearInterval(timer.current);
  useEffect(() => letGo, []);

  const hold = (direction: number) => () => {
    letGo();
    timer.current = setInterval(() => {
      if (latest.current.canStep(direction)) latest.current.onStep(direction);
      else letGo();
    }, REPEAT_MS);
  };

  const button = (direction: number) => {
    const isAtEnd = !canStep(direction);
    return (
      <IconButton
        testID={direction > 0 ? 'timerPlusBtn' : 'timerMinusBtn'}
        name={`${label} ${direction > 0 ? '+' : '-'}`}
        icon={direction > 0 ? plus : minus}
        size={24}
        tint={colors.themeColor}
        disabled={isAtEnd}
        onPress={() => onStep(direction)}
        onLongPress={hold(direction)}
        onPressOut={letGo}
        style={[styles.button, isAtEnd && styles.atEnd]}
      />
    );
  };

  const text = <CText look="subtitle" testID="timerText" textMessage={value} />;
  return (
    <View style={styles.row}>
      {button(-1)}
      {onPress ? (
        <Touchable
          testID="timerBtn"
          aria-label={`${label} ${value}`}
          onPress={onPress}
          style={styles.value}
        >
          <View style={styles.underlined}>{text}</View>
        </Touchable>
      ) : (
        <View style={styles.value}>{text}</View>
      )}
      {button(1)}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  button: { borderRadius: 22, backgroundColor: colors.aliceBlue },
  atEnd: { opacity: 0.35 },
  value: { alignItems: 'center', justifyContent: 'center', minWidth: 56, minHeight: 44 },
  underlined: { borderBottomWidth: 1.5, borderColor: colors.moonMist },
});

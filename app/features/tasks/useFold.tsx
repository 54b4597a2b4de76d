/*
 * Supplies a section's open state together with the arrow button that changes it, for the caller
 * to place. A press starts turning the arrow at once, but `isOpen` follows only when the turn has
 * finished, so the content appears or goes half a second later.
 */
import { useRef, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Touchable } from '@/components/Touchable';
import { isAndroid, isIOS } from '@/core/constants/shared';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';

/** A section that opens and closes with an arrow. */
export const useFold = (isOpenAtFirst: boolean, label: string = getText('viewDetails')) => {
  const [isOpen, setOpen] = useState(isOpenAtFirst);
  const isTurned = useRef(isOpen);
  const [turn] = useState(() => new Animated.Value(Number(isOpen)));

  const toggle = () => {
    // The ref holds the state being aimed for, because `isOpen` is out of date during the turn. A
    // second press within the 500 ms reverses the arrow; the interrupted animation reports
    // `finished` as false and leaves `isOpen` alone.
    isTurned.current = !isTurned.current;
    const next = isTurned.current;
    Animated.timing(turn, {
      toValue: Number(next),
      duration: 500,
      useNativeDriver: isAndroid || isIOS,
    }).start(({ finished }) => finished && setOpen(next));
  };

  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '180deg'] });
  const arrow = (
    <Touchable
      testID="expandBtn"
      aria-label={label}
      aria-expanded={isOpen}
      onPress={toggle}
      style={styles.button}
    >
      <Animated.Image
        source={Images.taskmanager.grayArrow}
        resizeMode="contain"
        style={[styles.arrow, { transform: [{ rotate }] }]}
      />
    </Touchable>
  );
  return [isOpen, arrow] as const;
};

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  arrow: { width: fontScaling(16), height: fontScaling(16) },
});

import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { colors, Images } from '@/core/theme';
import type { Picture } from '@/core/theme/images';

/** Several quick presses count as one. */
const PAUSE = 300;

const { blueArrowBlue, rightArrowBlue } = Images.incentives;

export interface Locks {
  /** Disables the arrows while something loads. */
  isNavigationDisabled?: boolean;
  /** While a place filter is set, a press only asks to clear it. */
  isDisabled?: boolean;
  showRemoveFiltersNotification?: () => void;
}

interface Props extends Locks {
  /** The actions of the arrows; unset at the ends. */
  left?: () => void;
  right?: () => void;
  /** The labels of the arrows for screen readers. */
  names: readonly [left: string, right: string];
  label: string;
}

interface ArrowProps {
  testID: string;
  name: string;
  icon: Picture;
  isLocked: boolean;
  isDim: boolean;
  onPress: () => void;
}

const Arrow = ({ testID, name, icon, isLocked, isDim, onPress }: ArrowProps) => (
  <Touchable
    testID={testID}
    aria-label={name}
    disabled={isLocked}
    onPress={onPress}
    style={[styles.arrow, isDim && styles.dim]}
  >
    <Image source={icon} resizeMode="contain" style={styles.icon} />
  </Touchable>
);

/** Moves through a list with arrows to the left and right of the current entry. */
export const Stepper = ({
  left,
  right,
  names,
  label,
  isNavigationDisabled = false,
  isDisabled = false,
  showRemoveFiltersNotification,
}: Props) => {
  const [press, setPress] = useState<{ isLeft: boolean }>();
  const step = useEffectEvent((isLeft: boolean) => {
    const move = isLeft ? left : right;
    (isDisabled ? showRemoveFiltersNotification : move)?.();
  });
  useEffect(() => {
    if (!press) return;
    const timer = setTimeout(() => step(press.isLeft), PAUSE);
    return () => clearTimeout(timer);
  }, [press]);
  // Cancels a pending press if another screen has opened.
  useFocusEffect(useCallback(() => () => setPress(undefined), []));

  const arrow = (isLeft: boolean) => {
    const isEnd = !(isLeft ? left : right);
    return (
      <Arrow
        testID={isLeft ? 'leftArrow' : 'rightArrow'}
        name={names[isLeft ? 0 : 1]}
        icon={isLeft ? blueArrowBlue : rightArrowBlue}
        isLocked={isEnd || isNavigationDisabled}
        isDim={isEnd || isDisabled}
        onPress={() => setPress({ isLeft })}
      />
    );
  };
  return (
    <View style={styles.row}>
      {arrow(true)}
      <CText look="strong" textMessage={label} numberOfLines={3} style={styles.label} />
      {arrow(false)}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, maxWidth: '100%' },
  arrow: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  dim: { opacity: 0.5 },
  icon: { width: 14, height: 14, tintColor: colors.themeColor },
  label: { flexShrink: 1, textAlign: 'center' },
});

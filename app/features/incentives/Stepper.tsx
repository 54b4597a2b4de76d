import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { CText } from '@/components/CText';
import { colors, Images } from '@/core/theme';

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
      <IconButton
        testID={isLeft ? 'leftArrow' : 'rightArrow'}
        name={names[isLeft ? 0 : 1]}
        icon={isLeft ? blueArrowBlue : rightArrowBlue}
        size={14}
        tint={colors.themeColor}
        disabled={isEnd || isNavigationDisabled}
        onPress={() => setPress({ isLeft })}
        style={(isEnd || isDisabled) && styles.dim}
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
  dim: { opacity: 0.5 },
  label: { flexShrink: 1, textAlign: 'center' },
});

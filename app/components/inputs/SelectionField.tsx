import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { SelectionBar, type SelectionProps } from './SelectionBar';

interface Props extends SelectionProps {
  /** The bordered style of the task forms. */
  isTask?: boolean;
}

export const SelectionField = memo(
  ({ isTask = false, valueStyle, placeHolderStyle, ...rest }: Props) => (
    <SelectionBar
      {...rest}
      valueStyle={[rest.disabled && styles.faded, valueStyle]}
      placeHolderStyle={[rest.disabled ? styles.faded : styles.placeholder, placeHolderStyle]}
      barStyle={[styles.bar, isTask && styles.task, isTask && rest.disabled && styles.disabledTask]}
    />
  ),
);

const styles = StyleSheet.create({
  placeholder: { color: colors.grayVariant },
  faded: { color: `${colors.vampireGrey}70` },
  bar: {
    minHeight: fontScaling(50),
    paddingVertical: 8,
    borderRadius: 5,
    backgroundColor: colors.white,
  },
  task: { borderWidth: 1.5, borderColor: colors.moonMist },
  disabledTask: { backgroundColor: colors.greenWhiteGrey },
});

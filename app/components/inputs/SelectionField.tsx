import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { colors, fonts } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { SelectionBar, type SelectionProps } from './SelectionBar';

interface Props extends SelectionProps {
  /** The bordered look of the task forms. */
  isTask?: boolean;
}

export const SelectionField = memo(
  ({ isTask = false, titleStyle, valueStyle, placeHolderStyle, ...rest }: Props) => (
    <SelectionBar
      {...rest}
      titleStyle={[styles.title, titleStyle]}
      valueStyle={[styles.value, rest.disabled && styles.faded, valueStyle]}
      placeHolderStyle={[styles.value, styles.faded, placeHolderStyle]}
      barStyle={[styles.bar, isTask && styles.task, isTask && rest.disabled && styles.disabledTask]}
    />
  ),
);

const styles = StyleSheet.create({
  title: {
    marginBottom: 8,
    color: colors.suvaGrey,
    fontSize: fonts.sizes.small,
    fontFamily: fonts.families.interMedium,
  },
  value: {
    color: colors.vampireGrey,
    fontSize: fonts.sizes.normal,
    fontFamily: fonts.families.interMedium,
  },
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

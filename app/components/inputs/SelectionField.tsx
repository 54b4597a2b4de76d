import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { SelectionBar, type SelectionProps } from './SelectionBar';

/** A field of a form. A press opens the screen that selects its value. */
export const SelectionField = memo(
  ({
    testID = 'selectFunctionalityTestId',
    placeholderText = getText('select'),
    valueStyle,
    placeHolderStyle,
    ...rest
  }: SelectionProps) => (
    <SelectionBar
      {...rest}
      testID={testID}
      placeholderText={placeholderText}
      valueStyle={[rest.disabled && styles.faded, valueStyle]}
      placeHolderStyle={[rest.disabled ? styles.faded : styles.placeholder, placeHolderStyle]}
      barStyle={[styles.bar, rest.disabled && styles.disabled]}
    />
  ),
);

const styles = StyleSheet.create({
  placeholder: { color: colors.grayVariant },
  faded: { color: `${colors.vampireGrey}70` },
  bar: {
    minHeight: fontScaling(50),
    paddingVertical: 8,
    borderWidth: 1.5,
    borderRadius: 5,
    borderColor: colors.moonMist,
    backgroundColor: colors.white,
  },
  disabled: { backgroundColor: colors.greenWhiteGrey },
});

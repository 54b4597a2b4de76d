import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { colors, fonts } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { SelectionBar, type SelectionProps } from './SelectionBar';

export const SelectionPressBar = memo(
  ({ valueStyle, placeHolderStyle, ...rest }: SelectionProps) => (
    <SelectionBar
      {...rest}
      valueStyle={[styles.value, valueStyle]}
      placeHolderStyle={[styles.placeholder, placeHolderStyle]}
      barStyle={[styles.bar, rest.disabled && styles.disabled]}
      numberOfLines={1}
    />
  ),
);

const styles = StyleSheet.create({
  value: { color: colors.blackColor },
  placeholder: { fontFamily: fonts.families.interRegular },
  bar: {
    height: Math.max(fontScaling(48), 44),
    borderWidth: 1,
    borderRadius: 9,
    borderColor: colors.moonMist,
    backgroundColor: colors.white,
  },
  disabled: { backgroundColor: colors.darkborderColor },
});

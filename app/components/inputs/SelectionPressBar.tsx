import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { colors, fonts } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { SelectionBar, type SelectionProps } from './SelectionBar';

export const SelectionPressBar = memo(
  ({ titleStyle, valueStyle, placeHolderStyle, ...rest }: SelectionProps) => (
    <SelectionBar
      {...rest}
      titleStyle={[styles.title, titleStyle]}
      valueStyle={[styles.value, valueStyle]}
      placeHolderStyle={[styles.value, styles.placeholder, placeHolderStyle]}
      barStyle={[styles.bar, rest.disabled && styles.disabled]}
      numberOfLines={1}
    />
  ),
);

const styles = StyleSheet.create({
  title: {
    marginBottom: 8,
    color: colors.suvaGrey,
    fontSize: fonts.sizes.vsmall,
    fontFamily: fonts.families.interMedium,
  },
  value: {
    color: colors.blackColor,
    fontSize: fonts.sizes.normal,
    fontFamily: fonts.families.interMedium,
  },
  placeholder: { color: colors.vampireGrey, fontFamily: fonts.families.interRegular },
  bar: {
    height: Math.max(fontScaling(48), 44),
    borderWidth: 1,
    borderRadius: 9,
    borderColor: colors.moonMist,
    backgroundColor: colors.white,
  },
  disabled: { backgroundColor: colors.darkborderColor },
});

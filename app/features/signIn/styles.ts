import { StyleSheet } from 'react-native';
import { colors, readable } from '@/core/theme';
import { fontScaling } from '@/core/utils';

/** Styles of all sign-in forms. */
export const styles = StyleSheet.create({
  field: { marginTop: 20 },
  icon: { width: fontScaling(18), height: fontScaling(18) },
  help: { alignSelf: 'center', justifyContent: 'center', minHeight: 44, paddingHorizontal: 16 },
  link: { color: readable(colors.themeColor) },
  button: { marginTop: 28 },
  inactive: { backgroundColor: colors.darkGreyLogin },
});

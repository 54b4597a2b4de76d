import { Image, StyleSheet } from 'react-native';
import { colors, Images } from '@/core/theme';

/** Hangs below what is chosen, and points at what it shows. */
export const PointingArrow = () => (
  <Image source={Images.csat.downArrowLarge} tintColor={colors.themeColor} style={styles.arrow} />
);

const styles = StyleSheet.create({
  arrow: { position: 'absolute', bottom: -18, alignSelf: 'center', width: 24, height: 14 },
});

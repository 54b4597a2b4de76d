import { Image, StyleSheet } from 'react-native';
import { colors, Images } from '@/core/theme';

/** Connects the selected card to the details below it. */
export const PointingArrow = () => (
  <Image source={Images.csat.downArrowLarge} tintColor={colors.themeColor} style={styles.arrow} />
);

const styles = StyleSheet.create({
  arrow: { position: 'absolute', bottom: -18, alignSelf: 'center', width: 24, height: 14 },
});

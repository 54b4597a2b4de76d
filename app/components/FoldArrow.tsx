import { Image, StyleSheet } from 'react-native';
import { colors, Images } from '@/core/theme';

/** Shows whether a section is open. */
export const FoldArrow = ({ isOpen }: { isOpen: boolean }) => (
  <Image
    source={Images.images.inventory.downArrowColor}
    style={[styles.arrow, isOpen && styles.up]}
  />
);

const styles = StyleSheet.create({
  arrow: { width: 16, height: 16, resizeMode: 'contain', tintColor: colors.themeColor },
  up: { transform: [{ rotate: '180deg' }] },
});

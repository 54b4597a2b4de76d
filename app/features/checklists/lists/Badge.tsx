import { Image, StyleSheet, View } from 'react-native';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';

/** The icon before a checklist's name. */
export const Badge = () => (
  <View testID="checklistBadge" style={styles.badge}>
    <Image source={Images.images.requestCard.file} style={styles.icon} />
  </View>
);

const SIZE = fontScaling(36);

const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    alignSelf: 'flex-start',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    backgroundColor: colors.aliceBlue,
  },
  icon: { width: SIZE / 2, height: SIZE / 2, resizeMode: 'contain' },
});

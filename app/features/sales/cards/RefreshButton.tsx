import { Image, StyleSheet } from 'react-native';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';

/** Reloads figures. Placed beside the time of the last update. */
export const RefreshButton = ({ onPress }: { onPress: () => void }) => (
  <Touchable
    testID="refreshButtonTestId"
    aria-label={getText('refresh')}
    onPress={onPress}
    style={styles.button}
  >
    <Image source={Images.images.sales.refresh} tintColor={colors.themeColor} style={styles.icon} />
  </Touchable>
);

const styles = StyleSheet.create({
  button: {
    width: 44,
    height: 44,
    marginRight: -10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  icon: { width: 24, height: 24, resizeMode: 'contain' },
});

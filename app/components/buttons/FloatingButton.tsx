import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';

interface Props {
  onPress?: () => void;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

/** The create button in the lower right corner of a list. */
export const FloatingButton = ({ onPress, testID = 'floatingBtn', style }: Props) => (
  <View style={[styles.place, style]}>
    <Touchable
      testID={testID}
      aria-label={getText('createNew')}
      style={styles.button}
      onPress={onPress}
    >
      <Image source={Images.helpDesk.whitePlus} style={styles.plus} />
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  place: { position: 'absolute', right: 30, bottom: 30 },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: fontScaling(64),
    height: fontScaling(64),
    borderRadius: fontScaling(32),
    backgroundColor: colors.themeColor,
    shadowColor: colors.black,
    shadowOffset: { width: 0, height: 5 },
    shadowOpacity: 0.3,
    shadowRadius: 5,
    // Above cards: Android draws what has more of it later.
    elevation: 14,
  },
  plus: { width: 22, height: 22 },
});

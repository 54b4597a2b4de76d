import { Image, StyleSheet } from 'react-native';
import { Touchable } from '@/components/Touchable';
import { Images } from '@/core/theme';

interface Props {
  /** Of the card that it stands in. */
  name: string;
  onPress: () => void;
}

/** At the right of a card's title; opens what is behind the card. */
export const OpenArrow = ({ name, onPress }: Props) => (
  <Touchable
    testID="onRightArrowIconTestId"
    aria-label={name}
    onPress={onPress}
    style={styles.button}
  >
    <Image source={Images.images.sales.bgRightIcon} style={styles.icon} />
  </Touchable>
);

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  icon: { width: 28, height: 28, resizeMode: 'contain' },
});

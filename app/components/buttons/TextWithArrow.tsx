import { Image, StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { isAndroid } from '@/core/constants/shared';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';

interface Props {
  dynamicText?: string;
  handleNavigation?: () => void;
  /** Draws the text dark instead of in the brand's colour. */
  isOloInsight?: boolean;
  isForwardNavigation?: boolean;
}

export const TextWithArrow = ({
  dynamicText,
  handleNavigation,
  isOloInsight = false,
  isForwardNavigation = true,
}: Props) => (
  <Touchable
    testID="touchable-container"
    hitSlop={11}
    style={styles.row}
    onPress={handleNavigation}
  >
    <CText
      look="link"
      textMessage={dynamicText}
      style={[styles.text, isOloInsight && styles.darkText]}
    />
    {isForwardNavigation ? (
      <Image
        testID="arrow-image"
        source={isOloInsight ? Images.storeBeat.darkArrow : Images.images.arrow.rightArrowBlue}
        resizeMode="contain"
        style={styles.arrow}
      />
    ) : null}
  </Touchable>
);

const ARROW_SIZE = fontScaling(isAndroid ? 13 : 11);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  text: {
    flexShrink: 1,
    textDecorationLine: 'underline',
  },
  darkText: { color: colors.darkBlack },
  arrow: { width: ARROW_SIZE, height: ARROW_SIZE, marginLeft: 5, marginRight: 2 },
});

import { Image, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable, type TouchableProps } from '@/components/Touchable';
import { isIOS } from '@/core/constants/shared';
import { navigateBack } from '@/core/navigation';
import { colors, fonts, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';

interface Props extends Omit<TouchableProps, 'children' | 'onPress'> {
  title: string;
  titleStyle?: StyleProp<TextStyle>;
  subtitle?: string;
  /** In place of the step back. */
  onPress?: () => void;
}

/** A title with an arrow, which leads back. */
export const BackTitle = ({ title, titleStyle, subtitle, onPress, style, ...rest }: Props) => (
  <Touchable
    {...rest}
    style={[styles.row, style]}
    onPress={() => (onPress ? onPress() : navigateBack())}
  >
    <Image testID="backArrow" source={Images.images.arrow.backArrowGrey} style={styles.arrow} />
    <View style={styles.titles}>
      <CText
        textMessage={title}
        numberOfLines={subtitle ? 1 : 2}
        style={[styles.title, titleStyle]}
      />
      {subtitle ? <CText textMessage={subtitle} numberOfLines={1} style={styles.subtitle} /> : null}
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44, flexShrink: 1 },
  arrow: { width: fontScaling(20), height: fontScaling(20) },
  titles: { flexShrink: 1 },
  title: {
    color: colors.darkerBlue,
    fontFamily: fonts.families2.semiBold,
    fontSize: fontScaling(isIOS ? 15 : 16),
  },
  subtitle: {
    marginTop: 2,
    color: colors.grayVariant,
    fontFamily: fonts.families2.regular,
    fontSize: fontScaling(12),
  },
});

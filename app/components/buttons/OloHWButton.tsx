import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CText } from '@/components/CText';
import { FontFamily2 } from '@/components/styles';
import { Touchable } from '@/components/Touchable';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';

interface Props {
  label?: string;
  onPress?: () => void;
  displayIcon?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The link at the foot of a home widget. */
export const OloHWButton = ({
  label,
  onPress,
  displayIcon = false,
  style,
  testID = 'oloHWButton',
}: Props) => (
  <Touchable testID={testID} hitSlop={11} style={[styles.row, style]} onPress={onPress}>
    <View testID={`${testID}_Label`}>
      <CText textMessage={label} style={styles.label} />
    </View>
    {displayIcon ? (
      <Image
        testID={`${testID}_Icon`}
        source={Images.images.arrow.rightArrowBlue}
        resizeMode="contain"
        style={styles.icon}
      />
    ) : null}
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  label: {
    color: colors.themeColor,
    fontSize: fontScaling(10),
    lineHeight: 18,
    letterSpacing: 0.2,
    fontFamily: FontFamily2.semiBold,
  },
  icon: { width: fontScaling(10), height: fontScaling(14), marginLeft: fontScaling(5) },
});

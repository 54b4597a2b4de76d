import {
  Image,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { CText } from '@/components/CText';
import { FontFamily, FontFamily2 } from '@/components/styles';
import { colors, Images, metrics } from '@/core/theme';
import { fontScaling } from '@/core/utils';

interface Props {
  message: string;
  testID?: string;
  large?: boolean;
  customStyles?: StyleProp<ViewStyle>;
  textStyles?: StyleProp<TextStyle>;
}

/** Shown instead of an empty list. */
export const EmptyCheckListView = ({
  message,
  testID,
  large = false,
  customStyles,
  textStyles,
}: Props) => (
  <View testID={testID} style={[styles.block, customStyles]}>
    <Image
      source={Images.images.EmptyBox}
      resizeMode="contain"
      style={[styles.picture, large && styles.largePicture]}
    />
    <CText textMessage={message} style={[styles.text, large && styles.largeText, textStyles]} />
  </View>
);

const { width, height } = metrics.window;

const styles = StyleSheet.create({
  block: { flex: 1, alignItems: 'center', justifyContent: 'center', height: height - 400 },
  picture: { width: width / 3, height: width / 3, marginBottom: 10 },
  largePicture: { width: width / 2, height: width / 2 },
  text: {
    color: colors.lightBlackColor,
    fontSize: fontScaling(20),
    fontFamily: FontFamily.medium,
    textAlign: 'center',
  },
  largeText: { fontFamily: FontFamily2.medium },
});

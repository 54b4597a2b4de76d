import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { colors } from '@/core/theme';
import { fontScaling } from '@/core/utils';

interface Props {
  title?: string;
  onPress?: () => void;
  disabled?: boolean;
  displayLoader?: boolean;
  loaderColor?: string;
  buttonStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/** No screen uses it at present: they have a `CButton`. */
export const AnnouncementButton = ({
  title,
  onPress,
  disabled = false,
  displayLoader = false,
  loaderColor = colors.white,
  buttonStyle,
  titleStyle,
  testID = 'announcementButton',
}: Props) => (
  <Touchable
    testID={testID}
    aria-label={title}
    aria-busy={displayLoader}
    disabled={disabled || displayLoader}
    onPress={onPress}
    style={[styles.button, disabled && styles.disabled, buttonStyle]}
  >
    {displayLoader ? (
      <ActivityIndicator testID={`${testID}_loader`} size="small" color={loaderColor} />
    ) : (
      <CText
        look="subtitle"
        color={colors.white}
        testID={`${testID}_title`}
        textMessage={title}
        style={[styles.title, titleStyle]}
      />
    )}
  </Touchable>
);

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: '100%',
    padding: fontScaling(15),
    borderRadius: fontScaling(8),
    borderWidth: 1.5,
    borderColor: colors.themeColor,
    backgroundColor: colors.themeColor,
  },
  disabled: { opacity: 0.5 },
  title: {
    textAlign: 'center',
  },
});

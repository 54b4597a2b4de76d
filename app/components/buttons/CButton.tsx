import {
  ActivityIndicator,
  Image,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { CText } from '@/components/CText';
import { showNoConnection } from '@/components/messages/showNoConnection';
import { colors } from '@/core/theme';
import type { Picture } from '@/core/theme/images';
import { fontScaling } from '@/core/utils';
import { useAppState } from '@/state/hooks';

interface Props extends Omit<PressableProps, 'style' | 'children' | 'onPress' | 'disabled'> {
  buttonText?: string;
  onButtonClick?: () => void;
  loading?: boolean;
  isDisable?: boolean;
  isOutLined?: boolean;
  /** The colour of an outlined button's label and border. */
  tint?: string;
  /** Shown before the label. */
  icon?: Picture;
  /** Shown after the label. */
  endIcon?: Picture;
  /** Shows the label next to the loader. */
  displayLoaderWithText?: boolean;
  /** Enables the button while the phone is offline. */
  isOfflineModeEnabled?: boolean;
  buttonStyle?: StyleProp<ViewStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
}

/** The usual button. Offline it opens a sheet that says so, instead of acting. */
export const CButton = ({
  buttonText = '',
  onButtonClick,
  loading = false,
  isDisable = false,
  isOutLined = false,
  tint,
  icon,
  endIcon,
  displayLoaderWithText = false,
  isOfflineModeEnabled = false,
  buttonStyle,
  buttonTextStyle,
  ...rest
}: Props) => {
  const isConnected = useAppState((state) => state.connectivityReducer.isConnected);
  const color = isOutLined ? (tint ?? colors.primaryText) : colors.whiteColor;
  const showsText = !loading || displayLoaderWithText;

  return (
    <Pressable
      testID="buttonID"
      role="button"
      aria-label={buttonText}
      aria-busy={loading}
      {...rest}
      disabled={loading || isDisable}
      onPress={() => (isConnected || isOfflineModeEnabled ? onButtonClick?.() : showNoConnection())}
      style={[
        styles.button,
        isOutLined && styles.outlined,
        tint && { borderColor: tint },
        isDisable && styles.disabled,
        buttonStyle,
      ]}
    >
      {showsText && icon ? <Image source={icon} tintColor={color} style={styles.icon} /> : null}
      {showsText ? (
        <CText
          look="strong"
          color={color}
          testID={rest.testID && `${rest.testID}Label`}
          textMessage={buttonText}
          numberOfLines={1}
          style={[styles.label, buttonTextStyle]}
        />
      ) : null}
      {showsText && endIcon ? (
        <Image source={endIcon} tintColor={color} style={styles.endIcon} />
      ) : null}
      {loading ? (
        <ActivityIndicator size="small" color={color} style={showsText && styles.besideLabel} />
      ) : null}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: '100%',
    height: Math.max(fontScaling(48), 44),
    paddingHorizontal: 10,
    borderRadius: 8,
    backgroundColor: colors.themeColor,
  },
  outlined: {
    borderWidth: 2,
    borderColor: colors.lighterGrayBorder,
    backgroundColor: colors.whiteColor,
  },
  disabled: { opacity: 0.5 },
  icon: { width: 18, height: 18, marginRight: 6 },
  endIcon: { width: 14, height: 14, marginLeft: 6, resizeMode: 'contain' },
  label: {
    flexShrink: 1,
  },
  besideLabel: { paddingLeft: 5 },
});

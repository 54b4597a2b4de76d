import { type ReactNode, type Ref, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { colors, fonts } from '@/core/theme';
import { hp } from '@/core/utils';
import { TextBox } from './TextBox';

interface Props extends Omit<TextInputProps, 'style'> {
  ref?: Ref<TextInput>;
  title?: string;
  /** A link at the right, above the box. */
  rightTitle?: string;
  onRightTitle?: () => void;
  leftIcon?: ReactNode;
  rightIcon?: ReactNode;
  /** Whether the on-screen keyboard opens on focus. */
  showkeyboard?: boolean;
  shouldAutoFocus?: boolean;
  textInputWrapper?: StyleProp<ViewStyle>;
  inputStyleSubContainer?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  leftTitleStyle?: StyleProp<TextStyle>;
  rightTitleStyle?: StyleProp<TextStyle>;
}

/** A text input with a label. */
export const CTextInput = ({
  title = '',
  rightTitle = '',
  onRightTitle,
  leftIcon,
  rightIcon,
  value = '',
  multiline = false,
  showkeyboard = true,
  shouldAutoFocus = false,
  textInputWrapper,
  inputStyleSubContainer,
  inputStyle,
  leftTitleStyle,
  rightTitleStyle,
  onFocus,
  onBlur,
  ...rest
}: Props) => {
  const [isFocused, setIsFocused] = useState(false);

  return (
    <View style={textInputWrapper}>
      {title || rightTitle ? (
        <View style={[styles.titles, !!title && styles.aboveBox]}>
          <CText
            look="caption"
            textMessage={title}
            numberOfLines={2}
            style={[styles.leftTitle, leftTitleStyle]}
          />
          {rightTitle ? (
            <Touchable onPress={onRightTitle} hitSlop={14} pressedStyle={styles.pressed}>
              <CText
                look="link"
                textMessage={rightTitle}
                numberOfLines={1}
                style={rightTitleStyle}
              />
            </Touchable>
          ) : null}
        </View>
      ) : null}
      <View
        style={[
          styles.box,
          multiline && styles.highBox,
          isFocused && styles.focusedBox,
          inputStyleSubContainer,
        ]}
      >
        {leftIcon}
        <TextBox
          testID="textInput"
          aria-label={title || undefined}
          returnKeyType="next"
          placeholderTextColor={colors.lightGreyLogin}
          maxLength={50}
          {...rest}
          value={value}
          multiline={multiline}
          numberOfLines={multiline ? 3 : 1}
          autoFocus={shouldAutoFocus}
          showSoftInputOnFocus={showkeyboard}
          onFocus={(event) => {
            setIsFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setIsFocused(false);
            onBlur?.(event);
          }}
          style={[styles.text, multiline && styles.longText, inputStyle]}
        />
        {rightIcon}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  titles: { flexDirection: 'row', alignItems: 'flex-end', gap: 10 },
  aboveBox: { marginBottom: 10 },
  leftTitle: { flex: 1 },
  pressed: { opacity: 0.8 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    height: Math.max(hp('6%'), 44),
    paddingHorizontal: 12,
    gap: 8,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: colors.textInputBorder,
    backgroundColor: colors.white,
  },
  highBox: { height: Math.max(hp('10%'), 76), alignItems: 'flex-start' },
  focusedBox: { borderColor: colors.themeColor },
  text: {
    height: '100%',
    color: colors.headerTitle,
    fontSize: fonts.sizes.small,
    fontFamily: fonts.families.interSemiBold,
  },
  longText: { paddingVertical: 8, textAlignVertical: 'top' },
});

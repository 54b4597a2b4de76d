import { type Ref, useRef, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { useIsLocked } from '@/components/FormFrame';
import { isIOS } from '@/core/constants/shared';
import { colors } from '@/core/theme';

interface Props extends TextInputProps {
  ref?: Ref<TextInput>;
}

/** Longer than the keyboard takes to open. */
const KEYBOARD_OPENS_MS = 600;

/**
 * iPhones scroll a form until the focused input is above the keyboard, but not for an input that can
 * scroll itself. So long texts scroll only once the keyboard is open.
 */
const useScrolling = ({ editable, onFocus, onBlur }: TextInputProps): TextInputProps => {
  const [isScrolling, setScrolling] = useState(false);
  const opening = useRef<ReturnType<typeof setTimeout>>(undefined);
  return {
    scrollEnabled: isScrolling || !editable,
    onFocus: (event) => {
      opening.current = setTimeout(() => setScrolling(true), KEYBOARD_OPENS_MS);
      onFocus?.(event);
    },
    onBlur: (event) => {
      clearTimeout(opening.current);
      setScrolling(false);
      onBlur?.(event);
    },
  };
};

/**
 * The base of all text inputs. The return key keeps the focus, so that a form can move it to the
 * next field without closing the keyboard.
 */
export const TextBox = ({ multiline, editable: isOpen = true, style, ...rest }: Props) => {
  const editable = !useIsLocked() && isOpen;
  const scrolling = useScrolling({ ...rest, editable });
  return (
    <TextInput
      submitBehavior={multiline ? 'newline' : 'submit'}
      {...rest}
      {...(isIOS && multiline && scrolling)}
      editable={editable}
      multiline={multiline}
      allowFontScaling={false}
      selectionColor={colors.themeColor}
      style={[styles.box, style]}
    />
  );
};

const styles = StyleSheet.create({
  // The surrounding box shows the focus instead of the browser's outline.
  box: { flex: 1, minWidth: 0, paddingVertical: 0, outlineStyle: 'solid', outlineWidth: 0 },
});

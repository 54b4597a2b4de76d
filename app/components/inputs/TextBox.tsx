import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { useIsLocked } from '@/components/FormFrame';
import { colors } from '@/core/theme';

interface Props extends TextInputProps {
  ref?: Ref<TextInput>;
}

/**
 * The base of all text inputs. The return key keeps the focus, so that a form can move it to the
 * next field without closing the keyboard.
 */
export const TextBox = ({ multiline, editable = true, style, ...rest }: Props) => {
  const isLocked = useIsLocked();
  return (
    <TextInput
      submitBehavior={multiline ? 'newline' : 'submit'}
      {...rest}
      editable={editable && !isLocked}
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

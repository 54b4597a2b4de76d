import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { useIsLocked } from '@/components/FormFrame';
import { colors } from '@/core/theme';

interface Props extends TextInputProps {
  ref?: Ref<TextInput>;
}

/**
 * The platform's text box with what holds for all of them. The return key leaves the focus where it
 * is, so that a form can move it on without the keyboard closing in between.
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
  // The box around it shows the focus, not the browser's ring.
  box: { flex: 1, minWidth: 0, paddingVertical: 0, outlineStyle: 'solid', outlineWidth: 0 },
});

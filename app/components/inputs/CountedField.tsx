import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import { colors, readable } from '@/core/theme';
import { CTextInput } from './CTextInput';

/** The limit for the notes of a task. */
export const MOST_CHARACTERS = 150;

interface Props {
  title: string;
  /** Replaces the title above the box. */
  head?: ReactNode;
  value: string;
  onChange: (text: string) => void;
  maxLength?: number;
  multiline?: boolean;
  placeholder?: string;
  disabled?: boolean;
  /** Test identifier of the box. The counter's ends with "Count". */
  testID?: string;
  /** Something to know about the text. */
  remark?: string;
  boxStyle?: StyleProp<ViewStyle>;
}

/** A text input with a character count. */
export const CountedField = ({
  title,
  head = <CText look="label" textMessage={title} />,
  value,
  onChange,
  maxLength = MOST_CHARACTERS,
  multiline = true,
  placeholder = getText('typeHere'),
  disabled = false,
  testID = 'textInput',
  remark,
  boxStyle,
}: Props) => (
  <View>
    <View style={styles.head}>{head}</View>
    <CTextInput
      testID={testID}
      aria-label={title}
      value={value}
      onChangeText={onChange}
      placeholder={placeholder}
      maxLength={maxLength}
      editable={!disabled}
      multiline={multiline}
      inputStyleSubContainer={boxStyle}
    />
    {remark ? (
      <CText
        look="hint"
        role="alert"
        testID={`${testID}Remark`}
        color={readable(colors.orangeText)}
        textMessage={remark}
        style={styles.remark}
      />
    ) : null}
    <CText
      look="hint"
      testID={`${testID}Count`}
      textMessage={`${value.length}/${maxLength}`}
      style={styles.count}
    />
  </View>
);

const styles = StyleSheet.create({
  head: { marginBottom: 8 },
  remark: { marginTop: 6 },
  count: { marginTop: 4, textAlign: 'right' },
});

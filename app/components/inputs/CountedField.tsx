import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import { CTextInput } from './CTextInput';

/** As many as the notes of a task may have. */
export const MOST_CHARACTERS = 150;

interface Props {
  title: string;
  /** Drawn above the box in place of the title alone. */
  head?: ReactNode;
  value: string;
  onChange: (text: string) => void;
  maxLength?: number;
  multiline?: boolean;
  placeholder?: string;
  disabled?: boolean;
  /** Of the box; the count's ends with "Count". */
  testID?: string;
  boxStyle?: StyleProp<ViewStyle>;
}

/** A few words or sentences, with a count of their characters. */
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
  count: { marginTop: 4, textAlign: 'right' },
});

import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import { CTextInput } from './CTextInput';

/** As many as the notes of a task may have. */
export const MOST_CHARACTERS = 150;

interface Props {
  title: string;
  value: string;
  onChange: (text: string) => void;
  maxLength?: number;
  multiline?: boolean;
  placeholder?: string;
  disabled?: boolean;
  testID?: string;
}

/** A few words or sentences, with a count of their characters. */
export const CountedField = ({
  title,
  value,
  onChange,
  maxLength = MOST_CHARACTERS,
  multiline = true,
  placeholder = getText('typeHere'),
  disabled = false,
  testID,
}: Props) => (
  <View>
    <CText look="label" textMessage={title} style={styles.title} />
    <CTextInput
      testID={testID}
      aria-label={title}
      value={value}
      onChangeText={onChange}
      placeholder={placeholder}
      maxLength={maxLength}
      editable={!disabled}
      multiline={multiline}
    />
    <CText look="hint" textMessage={`${value.length}/${maxLength}`} style={styles.count} />
  </View>
);

const styles = StyleSheet.create({
  title: { marginBottom: 8 },
  count: { marginTop: 4, textAlign: 'right' },
});

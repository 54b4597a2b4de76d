import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { CTextInput } from '@/components/inputs/CTextInput';
import { getText } from '@/core/texts';

export const MOST_CHARACTERS = 150;

interface Props {
  title: string;
  value: string;
  onChange: (text: string) => void;
  disabled?: boolean;
  testID?: string;
}

/** A few sentences, with a count of their characters. */
export const NotesField = ({ title, value, onChange, disabled = false, testID }: Props) => (
  <View>
    <CText look="label" textMessage={title} style={styles.title} />
    <CTextInput
      testID={testID}
      aria-label={title}
      value={value}
      onChangeText={onChange}
      placeholder={getText('typeHere')}
      maxLength={MOST_CHARACTERS}
      editable={!disabled}
      multiline
    />
    <CText look="hint" textMessage={`${value.length}/${MOST_CHARACTERS}`} style={styles.count} />
  </View>
);

const styles = StyleSheet.create({
  title: { marginBottom: 8 },
  count: { marginTop: 4, textAlign: 'right' },
});

import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import type { Question } from '../records';
import { Choices } from './questions/SingleValueSelection';

interface Props {
  gate: Question;
  selectedValue: string;
  /** Unset in reports. */
  onOptionSelect?: (value: string) => void;
}

/** The question whether the sections need to be filled at all. */
export const ConditionalSelectOption = ({ gate, selectedValue, onOptionSelect }: Props) => (
  <View testID="mainContainer" style={styles.question}>
    <CText look="subtitle" textMessage={gate.label} />
    <Choices values={gate.values} chosen={selectedValue} onChoose={onOptionSelect} />
  </View>
);

const styles = StyleSheet.create({ question: { gap: 10, padding: 20 } });

import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import type { ChecklistDocument } from '../records';
import { Choices } from './questions/SingleValueSelection';

interface Props {
  data: ChecklistDocument;
  isFromReport?: boolean;
  selectedValue: string;
  onOptionSelect?: (value: string) => void;
}

/** The question whether the sections need to be filled at all. */
export const ConditionalSelectOption = ({
  data,
  isFromReport = false,
  selectedValue,
  onOptionSelect = () => {},
}: Props) => {
  const [gate] = data.ConditionalQuestions ?? [];
  return gate ? (
    <View testID="mainContainer" style={styles.question}>
      <CText look="subtitle" textMessage={gate.label} />
      <Choices
        values={gate.values}
        chosen={selectedValue}
        isFromReport={isFromReport}
        onChoose={onOptionSelect}
      />
    </View>
  ) : null;
};

const styles = StyleSheet.create({ question: { gap: 10, padding: 20 } });

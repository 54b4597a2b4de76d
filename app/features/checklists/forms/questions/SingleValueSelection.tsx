import { StyleSheet, View } from 'react-native';
import { textsIn, toText } from '../../values';
import { CheckListRadioButton } from './CheckListRadioButton';
import { type FieldProps, isMissed } from './props';
import { QuestionFrame } from './QuestionFrame';

interface ChoicesProps {
  values: unknown;
  chosen: unknown;
  isFromReport: boolean;
  onChoose: (value: string) => void;
}

export const Choices = ({ values, chosen, isFromReport, onChoose }: ChoicesProps) => (
  <View role="radiogroup" aria-label="checkListRadioBtn" style={styles.choices}>
    {textsIn(values).map((value) => (
      <CheckListRadioButton
        key={value}
        label={value}
        selected={value === toText(chosen)}
        isFromReport={isFromReport}
        onPress={() => onChoose(value)}
      />
    ))}
  </View>
);

/** A single choice. */
export const SingleValueSelection = (field: FieldProps) => {
  const { item, answer, isFromReport, isAuditType } = field;
  return (
    <QuestionFrame item={item} hasScore={isAuditType} isMissing={isMissed(field, !item.inputValue)}>
      <Choices
        values={item.values}
        chosen={item.inputValue}
        isFromReport={isFromReport}
        onChoose={(inputValue) => answer({ inputValue })}
      />
    </QuestionFrame>
  );
};

const styles = StyleSheet.create({
  choices: { flexDirection: 'row', flexWrap: 'wrap' },
});

import { StyleSheet, View } from 'react-native';
import { CRadioButton } from '@/components/inputs/CRadioButton';
import { textsIn, toText } from '../../values';
import { type FieldProps, isMissed } from './props';
import { QuestionFrame } from './QuestionFrame';

interface ChoicesProps {
  values: unknown;
  chosen: unknown;
  /** Unset in reports. */
  onChoose?: (value: string) => void;
}

export const Choices = ({ values, chosen, onChoose }: ChoicesProps) => (
  <View role="radiogroup" aria-label="checkListRadioBtn" style={styles.choices}>
    {textsIn(values).map((value) => {
      const isChosen = value === toText(chosen);
      return (
        <CRadioButton
          key={value}
          testID="radioButton"
          labelID="validateLabel"
          label={value}
          look={isChosen ? 'strong' : 'body'}
          numberOfLines={3}
          isCheck={isChosen}
          isDisabled={!onChoose}
          onRadioButtonPress={() => onChoose?.(value)}
          containerStyle={[styles.option, !onChoose && styles.reported]}
        />
      );
    })}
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
        onChoose={isFromReport ? undefined : (inputValue) => answer({ inputValue })}
      />
    </QuestionFrame>
  );
};

const styles = StyleSheet.create({
  choices: { flexDirection: 'row', flexWrap: 'wrap' },
  // Two options per row.
  option: { width: '50%', minHeight: 44, paddingVertical: 6 },
  reported: { opacity: 0.7 },
});

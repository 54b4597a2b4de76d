import { StyleSheet } from 'react-native';
import { CCheckbox } from '@/components/inputs/CCheckbox';
import { getChosen, textsIn, toggleChoice } from '../../values';
import { type FieldProps, isMissed } from './props';
import { QuestionFrame } from './QuestionFrame';

/** A multiple choice with check boxes. */
export const MultipleChoice = (field: FieldProps) => {
  const { item, answer, isFromReport } = field;
  const chosen = getChosen(item);
  return (
    <QuestionFrame item={item} isMissing={isMissed(field, chosen.length === 0)}>
      {textsIn(item.values).map((value, position) => (
        <CCheckbox
          key={value}
          testID={`multipleChoice${position}`}
          label={value}
          look="body"
          numberOfLines={3}
          isCheck={chosen.includes(value)}
          onCheckboxPress={isFromReport ? undefined : () => answer(toggleChoice(value))}
          containerStyle={[styles.option, isFromReport && styles.reported]}
        />
      ))}
    </QuestionFrame>
  );
};

const styles = StyleSheet.create({
  option: { minHeight: 44 },
  reported: { opacity: 0.7 },
});

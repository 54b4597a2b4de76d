import { StyleSheet, View } from 'react-native';
import { useJump } from '@/components/useJump';
import { colors } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { answerDetail } from '../../filling';
import { isMandatory } from '../../validation';
import { textsIn } from '../../values';
import type { FieldProps } from './props';
import { QuestionFrame } from './QuestionFrame';
import { SingleValueSelection } from './SingleValueSelection';

interface Props {
  field: FieldProps;
  list: 'detailsYes' | 'detailsNo' | 'details';
  showError: boolean;
}

/** Nested questions. */
const Details = ({ field, list, showError }: Props) => {
  const { item, answer, isFromReport, Nested } = field;
  const questions = item[list];
  if (!Array.isArray(questions)) return null;
  return (
    <View style={styles.details}>
      {questions.map((question, position) => (
        <Nested
          key={`${list}${position}`}
          isInsideRendering
          item={question}
          answer={answerDetail(answer, list, position)}
          isFromReport={isFromReport}
          showError={showError}
        />
      ))}
    </View>
  );
};

/** A heading with nested questions. */
export const SectionHeader = (field: FieldProps) => {
  const { item } = field;
  const showError = !isMandatory(item) || isEmpty(item.inputValue);
  return (
    <QuestionFrame item={item}>
      <Details field={field} list="details" showError={showError} />
    </QuestionFrame>
  );
};

/** A single choice. The first two values have nested questions. */
export const SingleValueSelectionWithDetails = (field: FieldProps) => {
  const { inputValue, values, detailsYes, detailsNo } = field.item;
  const lists = ['detailsYes', 'detailsNo'] as const;
  const open = inputValue ? lists[textsIn(values).indexOf(String(inputValue))] : undefined;
  useJump(open);
  return (
    <>
      <SingleValueSelection {...field} />
      {detailsYes && detailsNo && open ? <Details field={field} list={open} showError /> : null}
    </>
  );
};

const styles = StyleSheet.create({
  details: {
    marginTop: 10,
    paddingLeft: 14,
    borderLeftWidth: 2,
    borderColor: colors.dividerColor,
  },
});

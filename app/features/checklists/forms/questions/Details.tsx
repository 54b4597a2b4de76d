import { StyleSheet, View } from 'react-native';
import { colors } from '@/core/theme';
import { answerDetail } from '../../filling';
import type { FieldProps } from './props';

interface Props {
  field: FieldProps;
  list: 'detailsYes' | 'detailsNo' | 'details';
  showError: boolean;
}

/** Nested questions. */
export const Details = ({ field, list, showError }: Props) => {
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

const styles = StyleSheet.create({
  details: {
    marginTop: 10,
    paddingLeft: 14,
    borderLeftWidth: 2,
    borderColor: colors.dividerColor,
  },
});

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import type { Question } from '../../records';
import { ScoreLabel } from './ScoreLabel';
import { ValidateField } from './ValidateField';

interface Props {
  item: Question;
  /** Replaces the question's label. */
  label?: string | null;
  isMissing?: boolean;
  /** Shows the score of the answer in audits. */
  hasScore?: boolean;
  /** Shown to the right of the text. */
  beside?: ReactNode;
  testID?: string;
  children?: ReactNode;
}

/** A question's text with its field and an error if the answer is missing. */
export const QuestionFrame = ({
  item,
  label = item.label,
  isMissing = false,
  hasScore = false,
  beside,
  testID = 'mainContainer',
  children,
}: Props) => (
  <View testID={testID}>
    <View style={styles.head}>
      {label || beside ? (
        <CText look="body" testID="mainInnerContainer" textMessage={label} style={styles.label} />
      ) : null}
      {beside}
      <ScoreLabel isAuditType={hasScore} inputScore={item.inputScore} scoring={item.scoring} />
    </View>
    {children}
    <ValidateField showError={isMissing} errorMessage={getText('required_field')} />
  </View>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  label: { flex: 1 },
});

import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import type { Question } from '../../records';

interface Props {
  item: Question;
  /** Replaces the question's label. */
  label?: string | null;
  labelID?: string;
  isMissing?: boolean;
  /** Shows the score of the answer in audits, and the possible one. */
  hasScore?: boolean;
  /** Shown to the right of the text. */
  beside?: ReactNode;
  testID?: string;
  children?: ReactNode;
}

const writeScore = (score: string | null | undefined) => (Number(score) || 0).toFixed(1);

/** A question's text with its field and an error if the answer is missing. */
export const QuestionFrame = ({
  item,
  label = item.label,
  labelID = 'mainInnerContainer',
  isMissing = false,
  hasScore = false,
  beside,
  testID = 'mainContainer',
  children,
}: Props) => (
  <View testID={testID}>
    <View style={styles.head}>
      {label || beside ? (
        <CText look="body" testID={labelID} textMessage={label} style={styles.label} />
      ) : null}
      {beside}
      {hasScore ? (
        <CText look="label">
          <Text style={styles.score}>{writeScore(item.inputScore)}</Text>
          {` / ${writeScore(item.scoring)}`}
        </CText>
      ) : null}
    </View>
    {children}
    <View testID="textInputErrorTestId" aria-live="polite">
      {isMissing ? (
        <CText
          look="caption"
          color={colors.errorText}
          testID="errorTextId"
          textMessage={getText('required_field')}
          style={styles.error}
        />
      ) : null}
    </View>
  </View>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  label: { flex: 1 },
  score: { color: colors.themeColor },
  error: { marginTop: 4 },
});

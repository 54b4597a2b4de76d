import { StyleSheet, Text } from 'react-native';
import { CText } from '@/components/CText';
import { colors } from '@/core/theme';

interface Props {
  isAuditType?: boolean;
  inputScore?: string | number | null;
  scoring?: string | number | null;
}

const write = (score: Props['inputScore']) => (Number(score) || 0).toFixed(1);

/** The score of an audit question and its maximum. */
export const ScoreLabel = ({ isAuditType, inputScore, scoring }: Props) =>
  isAuditType ? (
    <CText look="label">
      <Text style={styles.score}>{write(inputScore)}</Text>
      {` / ${write(scoring)}`}
    </CText>
  ) : null;

const styles = StyleSheet.create({
  score: { color: colors.themeColor },
});

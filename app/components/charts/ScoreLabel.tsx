/*
 * Shows a score and its maximum with one decimal each, such as "7.5 / 10.0".
 */
import { StyleSheet, Text } from 'react-native';
import { CText } from '@/components/CText';
import { colors, fonts } from '@/core/theme';

interface Props {
  /**
   * Unless this is set, nothing is rendered.
   */
  isAuditType?: boolean;
  inputScore?: string | number | null;
  scoring?: string | number | null;
}

/**
 * Null, undefined and text that is no number become "0.0", so the label never shows NaN; 10
 * becomes "10.0".
 */
const write = (score: Props['inputScore']) => (Number(score) || 0).toFixed(1);

/** What an audit question scored, of how much. */
export const ScoreLabel = ({ isAuditType, inputScore, scoring }: Props) =>
  isAuditType ? (
    <CText style={styles.scoring}>
      <Text style={styles.score}>{write(inputScore)}</Text>
      {` / ${write(scoring)}`}
    </CText>
  ) : null;

const styles = StyleSheet.create({
  scoring: {
    color: colors.grayVariant,
    fontSize: fonts.sizes.small,
    fontFamily: fonts.families.interMedium,
  },
  score: { color: colors.themeColor },
});

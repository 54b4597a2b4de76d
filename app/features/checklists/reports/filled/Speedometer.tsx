/*
 * Shows a score against its total as a half gauge, a percentage with two decimals and the plain
 * figures. In the non-compliant form the missed points replace the earned ones throughout.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { HalfGauge } from '@/components/charts/HalfGauge';
import { getText } from '@/core/texts';
import { colors, metrics, readable } from '@/core/theme';
import type { ScoreDetails } from '../../records';
import { getPercentValue } from '../../reportRules';

interface Props {
  /**
   * Missing details count as 0 of 0. The memo compares this object by identity, so a new object
   * with equal scores is drawn again.
   */
  scoreDetails?: ScoreDetails | null;
  /** Shows the missed score. */
  isNonCompliant?: boolean;
}

/** The score of an audit. */
export const Speedometer = memo(({ scoreDetails, isNonCompliant = false }: Props) => {
  const total = scoreDetails?.totalScore ?? 0;
  const earned = scoreDetails?.overallScore ?? 0;
  // Without the rounding, 60 - 45.1 reads 14.899999999999999.
  const score = isNonCompliant ? Number((total - earned).toFixed(2)) : earned;
  // Taken from the score chosen above, so the gauge and both texts agree: 45.1 earned of 60 reads
  // 14.9 / 60 when the missed score is shown.
  const percent = getPercentValue(score, total);
  return (
    <Card style={styles.card}>
      <HalfGauge percent={percent} width={metrics.window.width - 100} />
      <CText
        look="figure"
        color={readable(colors.success)}
        textMessage={`${percent.toFixed(2)}%`}
      />
      <View style={styles.points}>
        <CText look="label" textMessage={getText('total_score')} />
        <CText look="strong" textMessage={`${score} / ${total}`} />
      </View>
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 6, marginHorizontal: '5%', marginBottom: 20 },
  points: { flexDirection: 'row', alignItems: 'center' },
});

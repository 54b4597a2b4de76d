/*
 * Shows for how many hours channels were off, as a card that stays in place while its number
 * loads. A spinner takes the place of the number during each load, even if an older answer exists.
 * Afterwards an answer with null hours reads "0 hrs", and no answer at all reads "NA".
 */
import { ActivityIndicator, Image, StyleSheet } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import type { Requested } from '@/state/useRequest';
import type { ClosureInsight } from '../records';

/** An answer without hours means 0; without an answer the duration is unknown. */
const write = ({ data, answeredAt }: Requested<ClosureInsight>) =>
  answeredAt === undefined ? 'NA' : `${data.closedDurationInHours ?? 0} hrs`;

/** How long channels were off. */
export const TurnOffDurationCard = ({ insight }: { insight: Requested<ClosureInsight> }) => (
  <Card style={styles.card}>
    <Image source={Images.olo_revamp.turnOffIcon} style={styles.icon} />
    <CText look="value" textMessage={getText('durationOffText')} style={styles.label} />
    {insight.isLoading ? (
      <ActivityIndicator color={colors.themeColor} />
    ) : (
      <CText look="heading" testID="closedHours" textMessage={write(insight)} />
    )}
  </Card>
);

/**
 * The label takes the spare width, which pushes the hours or the spinner to the right edge.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 74 },
  icon: { width: 50, height: 50 },
  label: { flex: 1 },
});

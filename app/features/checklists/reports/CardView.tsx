import { Image, StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { Badge } from '../lists/Badge';
import { CircularWidget } from './CircularWidget';

interface Props {
  title?: string | null;
  /** Texts below the title. Missing ones are skipped. */
  lines: (string | null | undefined | false)[];
  /** Shown in a ring. */
  percent?: number;
  /** The label of the ring, if the title doesn't explain it. */
  measure?: string;
  hasBadge?: boolean;
  /** Opens the details. Without a ring an arrow is shown. */
  onPress?: () => void;
}

/** The result of a checklist or a store. */
export const CardView = ({ title, lines, percent, measure, hasBadge, onPress }: Props) => (
  <Card testID="cardView" onPress={onPress} style={styles.card}>
    {hasBadge ? <Badge /> : null}
    <View style={styles.texts}>
      {title ? <CText look="subtitle" textMessage={title} numberOfLines={2} /> : null}
      {lines.map((line) =>
        line ? <CText key={line} look="hint" textMessage={line} numberOfLines={2} /> : null,
      )}
    </View>
    {percent !== undefined ? <CircularWidget label={measure} percent={percent} /> : null}
    {percent === undefined && onPress ? (
      <Image source={Images.images.arrow.rightArrowIcon} style={styles.arrow} />
    ) : null}
  </Card>
);

export const storeLine = (storeId: string | null | undefined) =>
  storeId ? `${getText('storeId')}${storeId}` : undefined;

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 76,
    marginTop: 14,
    padding: 14,
  },
  texts: { flex: 1, gap: 4 },
  arrow: { width: fontScaling(16), height: fontScaling(16), resizeMode: 'contain' },
});

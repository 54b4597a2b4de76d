/*
 * Draws one order comment as a card, with the order's number, type and day beside two ratings and
 * the comment's text below them. The card is memoised, so a parent that draws again with the same
 * item object doesn't cause it to be drawn again; changed data has to arrive as a new object.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import { getColorForValue, readable } from '@/core/theme';
import { EntryNumber } from './EntryNumber';
import { FeedbackCard } from './FeedbackCard';
import { writeTime } from './filters';
import type { OrderComment } from './records';

/**
 * Only a null or undefined rating becomes "NA"; a 0 is passed on as it is. Text and colour use the
 * same fallback, so they agree.
 */
const Rating = ({ name, stars }: { name: string; stars: OrderComment['csatRating'] }) => (
  <View style={styles.rating}>
    <CText
      look="subtitle"
      color={readable(getColorForValue(stars ?? 'NA'))}
      textMessage={stars ?? 'NA'}
    />
    <CText look="caption" textMessage={name} />
  </View>
);

export const CommentCard = memo(({ item }: { item: OrderComment }) => {
  const { orderId, orderType, orderDate, csatRating, serviceRating, comment } = item;
  // Empty parts are dropped before joining, so the divider stands only between two texts: without
  // an order type just the day is left.
  return (
    <Card testID="commentCard" style={styles.card}>
      <View style={styles.row}>
        <View style={styles.order}>
          <EntryNumber name={getText('orderId')} value={orderId} />
          <CText
            look="caption"
            textMessage={[orderType, writeTime(orderDate, 'DD MMM')].filter(Boolean).join(' | ')}
          />
        </View>
        <Rating name="C-SAT" stars={csatRating} />
        <Rating name="Service" stars={serviceRating} />
      </View>
      {comment ? <FeedbackCard message={comment} /> : null}
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { gap: 10 },
  row: { flexDirection: 'row', gap: 12 },
  order: { flex: 1, gap: 4 },
  rating: { alignItems: 'flex-end', gap: 2 },
});

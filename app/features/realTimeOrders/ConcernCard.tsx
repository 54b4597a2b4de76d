/*
 * Draws one concern as a card: its number and issue on the left, the time it was raised and who it
 * is assigned to on the right, then the order and the text. Like CommentCard it is memoised on the
 * item, so an item changed in place wouldn't be drawn anew.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { EntryNumber } from './EntryNumber';
import { FeedbackCard } from './FeedbackCard';
import { writeTime } from './filters';
import type { Concern } from './records';

export const ConcernCard = memo(({ item }: { item: Concern }) => {
  const { feedbackId, issueCategory, issue, orderId, orderDate } = item;
  const { receivedDate, assignedTo, concern } = item;
  // Category and issue are joined only as far as they are present, and the text box appears only
  // for a concern that isn't empty. The order line is drawn in any case, so a missing order id
  // leaves a bare "#".
  return (
    <Card testID="concernCard" style={styles.card}>
      <View style={styles.row}>
        <View style={styles.about}>
          <EntryNumber name={getText('feedbackId')} value={feedbackId} />
          <CText look="strong" textMessage={[issueCategory, issue].filter(Boolean).join(' | ')} />
        </View>
        <View style={styles.aside}>
          <CText look="caption" textMessage={getText('raised')} />
          <CText
            look="caption"
            color={colors.charcoal}
            textMessage={writeTime(receivedDate)}
            style={styles.right}
          />
          <CText look="strong" textMessage={assignedTo} style={styles.right} />
        </View>
      </View>
      <CText look="caption">
        {`${getText('order')} `}
        <CText look="strong" textMessage={`#${orderId ?? ''}`} numberOfLines={0} />
        {` | ${writeTime(orderDate)}`}
      </CText>
      {concern ? <FeedbackCard message={concern} /> : null}
    </Card>
  );
});

/**
 * The columns share the width left by the gap as 1.5 to 1.2: of 270 points, 150 go to the issue
 * and 120 to the times.
 */
const styles = StyleSheet.create({
  card: { gap: 8 },
  row: { flexDirection: 'row', gap: 12 },
  about: { flex: 1.5, gap: 4 },
  aside: { flex: 1.2, alignItems: 'flex-end', gap: 2 },
  right: { textAlign: 'right' },
});

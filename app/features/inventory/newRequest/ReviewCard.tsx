/*
 * Sums up a request in one card: the counts at the top, then the approver, the items with their
 * choices, and the products that are switched off. Everything is derived from the entries at each
 * render, and only the approver and the color of the channel come from outside.
 */
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { Detail } from '@/components/requests/Detail';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { formatInventoryItemName } from '@/core/utils';
import { getProductLines, getReason, getSummary, type RequestEntry } from '../entries';
import { ReviewHeader } from './ReviewHeader';

interface Props {
  /** The person who must approve it. */
  approver?: string;
  entries: RequestEntry[];
  /** The background of the channel, to highlight a failure. */
  channelColor?: string;
}

/**
 * Colors the channel within the summary. The summary has to begin with the channel, because the
 * rest is cut off by length: for "POS" the first 3 characters are dropped and the colored text
 * takes their place. An empty summary shows nothing.
 */
const Choices = ({ entry, channelColor }: { entry: RequestEntry; channelColor?: string }) => {
  const { selectedChannel: channel, duration } = entry;
  const summary = getSummary(channel, duration, getReason(entry));
  return summary ? (
    <CText look="body" numberOfLines={2}>
      <CText color={channelColor} textMessage={channel} numberOfLines={0} />
      {summary.slice(channel.length)}
    </CText>
  ) : null;
};

/** A summary of a request. */
export const ReviewCard = ({ approver, entries, channelColor }: Props) => {
  // Adds up the products per item, without removing duplicates. Two items with 2 and 3 products
  // give 5, even if they share one.
  const products = entries.flatMap(({ disabledProducts }) => disabledProducts).length;
  // A missing or empty approver appears as a dash. The product lines are their own keys, so they
  // have to differ from each other.
  return (
    <Card style={styles.card}>
      <ReviewHeader noItems={entries.length} products={products} />
      <View style={styles.details}>
        <Detail icon={Images.rainMode.userIcon} label={getText('approver')}>
          <CText look="body" testID="approverTestID" textMessage={approver || ' - '} />
        </Detail>
        <Detail
          testID="reqDataItemFoodID"
          icon={Images.images.inventory.foodItems}
          label={getText('ItemChannelDuration')}
        >
          {entries.map((entry) => (
            <View key={entry.positionId} style={styles.item}>
              <CText
                look="strong"
                testID="itemFoodTitle"
                textMessage={formatInventoryItemName(entry.name)}
              />
              <Choices entry={entry} channelColor={channelColor} />
            </View>
          ))}
        </Detail>
        <Detail
          testID="reqDataProductTurnOffId"
          labelID="productTurnOffLengthID"
          icon={Images.images.inventory.products}
          label={`${getText('ProductsTurnedOff')} (${products})`}
        >
          {getProductLines(entries).map((line) => (
            <CText key={line} look="body" textMessage={line} />
          ))}
        </Detail>
      </View>
    </Card>
  );
};

/**
 * The card has no padding, so that the header reaches its edges; the details bring their own.
 */
const styles = StyleSheet.create({
  card: { padding: 0 },
  details: { gap: 16, padding: 14 },
  item: { gap: 2, paddingTop: 4 },
});

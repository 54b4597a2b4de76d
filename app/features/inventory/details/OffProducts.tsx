/*
 * Draws a foldable list of products, each with one pill per channel status. The fold state belongs
 * to the caller: a press only reports the present label through `onToggle`, and the list changes
 * when `isOpen` comes back changed. `requestStatus` is handed down to the product cards, where it
 * decides whether the pills name a status.
 */
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { FoldArrow } from '@/components/FoldArrow';
import { Pill } from '@/components/Pill';
import { Touchable } from '@/components/Touchable';
import { AppConstants } from '@/core/constants';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { formatInventoryProductName } from '@/core/utils';
import type { ChannelStatus, StoredProduct } from '../records';
import { joinKnown } from '../rules';

const { IN_PROGRESS, INPROGRESS, REQ_PENDING, REQ_REJECTED } = AppConstants;

/**
 * Looked up by the raw `channelStatus`. For a status that isn't listed the lookup gives undefined,
 * and spreading that adds no props, so the pill keeps its own colors.
 */
const COLORS: Record<string, { color: string; background: string }> = {
  SUCCESS: { color: colors.greenText, background: colors.greenBckgrnd },
  FAILURE: { color: colors.redText, background: colors.redBckgrnd },
  IN_PROGRESS: { color: colors.orangeText, background: colors.orangeBckgrnd },
};

interface CardProps {
  product: StoredProduct;
  /** The status of the request. Channels have none until it is approved. */
  requestStatus?: string;
}

/** A product with its status on each channel. */
const ProductChannelStatusCard = ({ product, requestStatus = '' }: CardProps) => {
  // False without a `requestStatus`, so callers that leave it out, such as the sheets for
  // extending and resuming, show the channel statuses.
  const isOpen = requestStatus === REQ_PENDING || requestStatus === REQ_REJECTED;
  const getChannelText = ({ channel, channelStatus }: ChannelStatus) => {
    // Changes only the text for work in progress. The color is still found by the original value.
    const status = channelStatus === IN_PROGRESS ? INPROGRESS : channelStatus;
    // For a pending or rejected request the status is withheld, which leaves the channel.
    return joinKnown(channel, isOpen ? undefined : status);
  };
  return (
    <View testID="offProduct" style={styles.product}>
      <CText look="strong" textMessage={formatInventoryProductName(product.menuName ?? '')} />
      <CText look="caption" textMessage={product.menuCategory} />
      <View style={styles.channels}>
        {product.inventoryAllChannelStatuses?.map((status) => (
          <Pill
            key={status.channel}
            text={getChannelText(status)}
            {...COLORS[status.channelStatus ?? '']}
            style={styles.channel}
          />
        ))}
      </View>
    </View>
  );
};

interface Props extends Omit<CardProps, 'product'> {
  products: StoredProduct[];
  /** The labels of the button while the products are shown and hidden. */
  hide?: string;
  show?: string;
  isOpen: boolean;
  onToggle: (title: string) => void;
}

/** A list of the products that are switched off with an item, which can be opened. */
export const OffProducts = (props: Props) => {
  const { products, isOpen, onToggle, requestStatus } = props;
  const { hide = getText('hideDisabledProd'), show = getText('showDisabledProd') } = props;
  // The label names what the next press does, not the present state: an open list offers `hide`.
  const title = isOpen ? hide : show;
  // An empty list has no first product, so the formatter gets an empty name here instead of the
  // access failing.
  const first = formatInventoryProductName(products[0]?.menuName ?? '');
  // With 3 products and Fries as the formatted first name, a folded list shows the label followed
  // by (3) and, below it, "Fries..." as a preview. The preview goes away once the list is open.
  return (
    <View style={styles.products}>
      <Touchable
        testID="offProducts"
        aria-expanded={isOpen}
        onPress={() => onToggle(title)}
        style={styles.head}
      >
        <View style={styles.title}>
          <CText look="link" textMessage={`${title.trim()} (${products.length})`} />
          {first && !isOpen ? (
            <CText look="caption" textMessage={`${first}...`} numberOfLines={1} />
          ) : null}
        </View>
        <FoldArrow isOpen={isOpen} />
      </Touchable>
      {isOpen
        ? products.map((product) => (
            <ProductChannelStatusCard
              key={product.menuId}
              product={product}
              requestStatus={requestStatus}
            />
          ))
        : null}
    </View>
  );
};

const styles = StyleSheet.create({
  products: { gap: 8 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 44,
    paddingVertical: 6,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: colors.aliceBlue,
  },
  title: { flex: 1, gap: 2 },
  product: {
    gap: 2,
    padding: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.dividerColor,
  },
  channels: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 6 },
  channel: { paddingHorizontal: 10 },
});

/*
 * Lists the items of a request as cards that unfold to show the reason, the time and the products.
 * One card starts unfolded, and each card then keeps its own state, so several can be open at
 * once. The countdown's start is derived from the request's status and the item's channels, and is
 * passed on to OffTimeRing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { FoldArrow } from '@/components/FoldArrow';
import { Detail } from '@/components/requests/Detail';
import { Touchable } from '@/components/Touchable';
import { clickIdentifiers, feature, recordUserInteraction } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { formatInventoryItemName } from '@/core/utils';
import { getDuration, getDurationText } from '../entries';
import type { StoredItem, StoredRequest } from '../records';
import { getItems, joinKnown } from '../rules';
import { OffProducts } from './OffProducts';
import { OffTimeRing } from './OffTimeRing';

const { REQ_APPROVED, REQ_APPROVED_INITIATED, REQ_COMPLETED } = AppConstants;

const record = (what = '') =>
  recordUserInteraction('ViewMore', clickIdentifiers.dropdownItem, what, feature.inventory);

/** The start of the countdown; undefined if it isn't running. */
const getStart = (
  request: StoredRequest,
  { inventoryAllChannelStatuses: channels }: StoredItem,
) => {
  const { inventoryRequestStatus: status, approvalTimeStamp } = request;
  // One channel with SUCCESS is enough, even if two others lack it. Unknown channels count as off,
  // but an empty list doesn't, because some() is false for it.
  const isOff = channels?.some(({ channelStatus }) => channelStatus === 'SUCCESS') ?? true;
  // An approved request runs whatever its channels say; one whose approval is only initiated needs
  // a channel that is already off.
  const isRunning = status === REQ_APPROVED || (status === REQ_APPROVED_INITIATED && isOff);
  // In seconds, because OffTimeRing multiplies it by 1000. Both null and a missing time stamp make
  // the ring show the plain duration.
  return isRunning ? approvalTimeStamp : null;
};

interface ItemProps {
  request: StoredRequest;
  item: StoredItem;
  isOpenAtFirst: boolean;
}

const ItemCard = ({ request, item, isOpenAtFirst }: ItemProps) => {
  // Read only when the card mounts: a later change of isOpenAtFirst neither folds nor unfolds it.
  const [isOpen, setOpen] = useState(isOpenAtFirst);
  // Kept here rather than in OffProducts, which unmounts when the card folds, so the choice is
  // still there when the card unfolds again.
  const [showsProducts, setShowsProducts] = useState(isOpenAtFirst);
  const { itemId, name = '', category, reason, products } = item;
  const { inventoryRequestStatus: status } = request;
  // Looks at all items of the request, not just this one. If one item has three products and
  // another has an empty list, both get the products section; if no item has any, none does.
  const isSold = getItems(request).some((one) => one.products?.length);
  // Missing parts are left out, so an item without a category starts with its reason.
  const summary = [category, reason, getDurationText(getDuration(item))]
    .filter(Boolean)
    .join(' | ');
  const toggle = () => {
    // Runs for folding as well as unfolding.
    record(name);
    setOpen(!isOpen);
  };
  return (
    <Card testID="requestedItem" style={styles.card}>
      <Touchable testID="unfoldItem" aria-expanded={isOpen} onPress={toggle} style={styles.head}>
        <View style={styles.wide}>
          <CText look="strong" textMessage={joinKnown(itemId, formatInventoryItemName(name))} />
          <CText look="caption" textMessage={isOpen ? category : summary} numberOfLines={2} />
        </View>
        <FoldArrow isOpen={isOpen} />
      </Touchable>
      {isOpen ? (
        <>
          <View style={styles.row}>
            <View style={styles.wide}>
              <Detail
                icon={Images.images.requestCard.file}
                label={getText('Reasons')}
                value={reason}
              />
            </View>
            {status === REQ_COMPLETED ? null : (
              <OffTimeRing time={item} start={getStart(request, item)} />
            )}
          </View>
          {products && isSold ? (
            <OffProducts
              products={products}
              requestStatus={status}
              show={getText('showTurnedOffProducts')}
              hide={getText('hideTurnedoffpdcts')}
              isOpen={showsProducts}
              onToggle={() => {
                record(itemId);
                setShowsProducts(!showsProducts);
              }}
            />
          ) : null}
        </>
      ) : null}
    </Card>
  );
};

interface Props {
  request: StoredRequest;
  /** The item that is open at first; by default the first one. */
  productId?: string;
}

/** The items of a request. */
export const ViewMoreDetailCard = ({ request, productId }: Props) => {
  const items = getItems(request);
  // An empty productId also falls back to the first item. An id that matches no item leaves all
  // cards folded.
  const open = productId || items[0]?.itemId;
  return (
    <>
      <CText
        look="subtitle"
        role="heading"
        textMessage={getText('listOfItems')}
        style={styles.title}
      />
      {items.map((item) => (
        <ItemCard
          key={item.itemId}
          request={request}
          item={item}
          isOpenAtFirst={item.itemId === open}
        />
      ))}
    </>
  );
};

const styles = StyleSheet.create({
  title: { marginTop: 8 },
  card: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  wide: { flex: 1, gap: 2 },
});

/*
 * Shows the items of one request that can still be extended, and lets the user tick them and
 * choose an additional time for each. The request is loaded by its id, `getExtendable` picks the
 * items, and `useTicks` keeps ticks and durations in a draft named after the request. The duration
 * screen is given that draft name. Items, entries and rows run in parallel by index and are merged
 * again into `wanted`, which decides both whether the button works and what is sent.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { StopOLORequestHeader } from '@/components/headers/StopOLORequestHeader';
import { Answer } from '@/components/lists/Answer';
import { toSubmit } from '@/components/requests/access';
import { ExtendCard } from '@/components/requests/ExtendCard';
import { useSubmit } from '@/components/requests/useSubmit';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { useAtTime } from '@/components/useClock';
import {
  clickIdentifiers,
  feature,
  handleRecordUserInteractionForDropdownItem,
  recordUserInteraction,
} from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { NAVIGATION, navigate, navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { formatInventoryItemName } from '@/core/utils';
import { useAccess } from '@/state/employee';
import { useRequest } from '@/state/useRequest';
import { getConfirmObjectForExtension } from '../confirmations';
import { OffProducts } from '../details/OffProducts';
import {
  fromRequestedItem,
  getDuration,
  getDurationText,
  getSummary,
  type RequestEntry,
} from '../entries';
import { InventorySheetButtons } from '../InventorySheetButtons';
import { InventorySheetHeader } from '../InventorySheetHeader';
import { createRequestObject, enableExtendAction } from '../orders';
import type { StoredItem, StoredRequest } from '../records';
import { getExtendable, joinKnown } from '../rules';
import { extendInventoryAction, fetchInvRequestAction } from '../state';
import { useTicks } from './useTicks';

/**
 * Shown as the extension whenever `getDurationText` gives no text, so that the card has a value
 * there before a time is chosen.
 */
const NO_DURATION_PLACEHOLDER = '00 mins';

const screen = getText('extendDuration');

/** `duration` is the additional time, unset at first. */
const toEntry = (item: StoredItem): RequestEntry => ({
  ...fromRequestedItem(item, 0),
  positionId: item.itemId,
  duration: '',
});

interface ItemProps {
  request: StoredRequest;
  item: StoredItem;
  entry: RequestEntry;
  isTicked: boolean;
  onTick: () => void;
  onChooseDuration: () => void;
}

const ItemCard = ({ request, item, entry, isTicked, onTick, onChooseDuration }: ItemProps) => {
  // Each card holds its own fold state, so opening the products of one item leaves the other cards
  // as they are.
  const [showsProducts, setShowsProducts] = useState(false);
  const { itemId, name = '', category = '', reason = '', duration = 0, products = [] } = item;
  const toggle = (title: string) => {
    handleRecordUserInteractionForDropdownItem(screen, title, feature.inventory);
    setShowsProducts(!showsProducts);
  };
  // The time stamps are multiplied by 1000 for the card, so 1700000000 becomes 1700000000000. A
  // missing submission time stays undefined, while a missing approval time becomes 0. Folding
  // follows the tick: an unticked item is folded.
  return (
    <ExtendCard
      icon={Images.images.inventory.item}
      title={joinKnown(itemId, formatInventoryItemName(name))}
      subtitle={getSummary(category, getDuration(item), reason)}
      isSelected={isTicked}
      onSelect={onTick}
      isFolded={!isTicked}
      requestedAt={request.submissionTimeStamp && request.submissionTimeStamp * 1000}
      approvedAt={(request.approvalTimeStamp ?? 0) * 1000}
      minutes={duration}
      extension={getDurationText(entry.duration) || NO_DURATION_PLACEHOLDER}
      onChooseDuration={onChooseDuration}
    >
      <OffProducts products={products} isOpen={showsProducts} onToggle={toggle} />
    </ExtendCard>
  );
};

/** Extends the time that items are off. */
export const ExtendInventory = () => {
  const { requestID = 0 } = useParams('ExtendTurnedoffInventory');
  const details = useRequest(
    'InventoryReportState',
    'requestDetails',
    () => fetchInvRequestAction(requestID),
    [requestID],
  );
  const request = details.data;
  const form = `inventory extension ${requestID}`;
  // Redraws when an item's time runs out, which removes it from the list.
  useAtTime((now) => (request ? getExtendable(request, now).length : 0));
  const items = request ? getExtendable(request, Date.now()) : [];
  // Entries are identified by `itemId` instead of their place in the list. When the first of three
  // items expires, the other two move up but keep their ticks and durations.
  const entries = items.map(toEntry);
  // Only the first item starts ticked. With no items yet, `useTicks` waits until there is one.
  const { rows, toggle, id, isSending } = useTicks(form, entries, entries.slice(0, 1));
  const access = useAccess('inventoryAccessLevel');
  const [submit] = useSubmit(true, details.refresh);

  // Holds the unticked items too, with `isSelected` false, because `createRequestObject` and
  // `enableExtendAction` are given the full list. Reading `rows[index]` is right only while
  // `entries` is mapped one to one from `items`. A true result of `enableExtendAction` disables
  // the button below.
  const wanted = items.map((item, index) => ({
    ...item,
    isSelected: rows[index].isTicked,
    durationForExtend: rows[index].entry.duration,
  }));
  const isWaiting =
    request?.inventoryRequestActiveStatus === AppConstants.REQ_EXTEND_APPROVAL_PENDING;

  const send = () => {
    // The buttons are drawn outside `Answer`, so this function exists before the request has
    // loaded.
    if (!request) return;
    const data = createRequestObject(request, wanted);
    // The data has to be built first, since its `approverEmployeeCode` chooses the texts:
    // `sitBack` with an approver, `extensionSuccessful` without one.
    const confirmation = getConfirmObjectForExtension(request, data.approverEmployeeCode);
    submit(extendInventoryAction(data, confirmation, request, id));
  };
  const tick = (entry: RequestEntry) => {
    recordUserInteraction(screen, clickIdentifiers.checkbox, entry.name, feature.inventory);
    toggle(entry);
  };
  // Here `id` is the position id of the entry, not the draft's `id` from `useTicks`. The
  // interaction records the item's present duration, not the extension.
  const chooseDuration = ({ duration = 0 }: StoredItem, { positionId: id }: RequestEntry) => {
    handleRecordUserInteractionForDropdownItem(screen, String(duration), feature.inventory);
    navigate(NAVIGATION.Inventory_DurationSelection, { form, id, storeId: request?.storeId });
  };

  return (
    <ScreenContainerHOC flexValue={0.15}>
      <InventorySheetHeader title={screen} subtitle="" />
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        <Answer
          request={details}
          isNothing={() => items.length === 0}
          emptyText={getText('noInvDetailsFound')}
        >
          {(found) => (
            <>
              <StopOLORequestHeader requestId={found.requestId} storeId={found.storeId} />
              {items.map((item, index) => {
                const { entry, isTicked } = rows[index];
                return (
                  <ItemCard
                    key={item.itemId}
                    request={found}
                    item={item}
                    entry={entry}
                    isTicked={isTicked}
                    onTick={() => tick(entry)}
                    onChooseDuration={() => chooseDuration(item, entry)}
                  />
                );
              })}
            </>
          )}
        </Answer>
      </ScrollView>
      <InventorySheetButtons
        onBack={navigateBack}
        {...toSubmit(access, send)}
        isDisable={isWaiting || enableExtendAction(wanted)}
        loading={isSending || access.isLoading}
      />
    </ScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  // Keeps the height of the sheet when sections open.
  scroll: { flexBasis: 0, flexGrow: 1, backgroundColor: colors.lightWhite },
  content: { flexGrow: 1, gap: 12, padding: 16 },
});

/*
 * Shows the items that are off for one selected request, with a strip of request ids to switch
 * between them. The list comes from useInventoryStatus and is filtered by the clock on each
 * render, so items disappear when their time ends. The same moment triggers a refresh, because the
 * server has the final word on the status. With nothing left to show, or when folded, the card
 * renders nothing.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { OloHWButton } from '@/components/buttons/OloHWButton';
import { Card } from '@/components/Card';
import { WidgetHeader } from '@/components/headers/WidgetHeader';
import { ListFilters } from '@/components/lists/ListFilters';
import { useAtTime } from '@/components/useClock';
import { AppConstants } from '@/core/constants';
import type { HomeWidgetProps } from '@/core/homeParts';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useMay } from '@/state/employee';
import { openReport, recordHomeClick } from '../doors';
import type { OffItem, OffRequest } from '../records';
import { ItemOffDetailsCard } from './ItemOffDetailsCard';
import { useInventoryStatus } from './useInventoryStatus';

const { REQ_APPROVED } = AppConstants;

/**
 * Times are in milliseconds, and an item is over at the exact moment of its end. A missing end
 * counts as 0 and thus as over, unless the item is off until resumed or its timer is explicitly
 * not running; an undefined runningTimer counts as running.
 */
const hasRunOut = ({ end = 0, otrFlag, runningTimer }: OffItem, now: number) =>
  !otrFlag && runningTimer !== false && end <= now;

/** Only the server knows when a day ends, so those items stay until it reports otherwise. */
const isOver = (item: OffItem, now: number) => !item.eodFlag && hasRunOut(item, now);

/**
 * Requests that lose their last item are dropped too, so the ones that remain have at least one
 * item and need no check for a missing list.
 */
const withoutOver = (list: OffRequest[], now: number) =>
  list
    .map((request) => ({
      ...request,
      items: (request.items ?? []).filter((item) => !isOver(item, now)),
    }))
    .filter(({ items }) => items.length > 0);

const canResume = ({ status, disableCTA }: OffRequest) => status === REQ_APPROVED && !disableCTA;

interface Props extends Partial<HomeWidgetProps> {
  isFolded?: boolean;
}

/** The items that are off in the home's store, for one request at a time. */
export const InventoryHomeDetailsCard = ({ isFolded = false }: Props) => {
  const { data, refresh } = useInventoryStatus(true);
  const mayResume = useMay('resume_inventory');
  // Holds just the id, so the selection survives a refresh that replaces the request objects.
  const [selected, setSelected] = useState<number>();
  const strip = useRef<ScrollView>(null);

  const list = data.list ?? [];
  // Uses hasRunOut and not isOver, so items that end with the day count as well: they stay
  // visible, but their end still asks the server. With ends at 10:00 and 10:05, the count goes
  // from 0 to 1 to 2 and each step refreshes.
  const over = useAtTime(
    (now) => list.flatMap(({ items = [] }) => items).filter((item) => hasRunOut(item, now)).length,
  );
  // The store's status is known only to the server.
  useEffect(() => {
    // The effect also depends on refresh, which must keep its identity between renders; otherwise
    // each render with an item that is over would ask again.
    if (over > 0) refresh();
  }, [over, refresh]);

  const requests = withoutOver(list, Date.now());
  // Falls back to the first request when nothing is selected or the selected one has run out.
  const request = requests.find(({ id }) => id === selected) ?? requests[0];
  // Must stay below the hooks, which have to run in the same order on every render. A folded card
  // therefore still refreshes.
  if (!request || isFolded) return null;

  const select = (id: number) => {
    setSelected(id);
    // Without this, the strip would keep the last request's offset and could hide the first items
    // of the new one.
    strip.current?.scrollTo({ x: 0 });
  };
  const viewAll = () => {
    recordHomeClick('viewAll');
    openReport('APPROVED');
  };
  const resume = () => {
    recordHomeClick('resume');
    navigate(NAVIGATION.RESUME_INVENTORY, { requestID: request.id });
  };
  const viewStatus = (item: OffItem) => {
    recordHomeClick('viewStatus');
    navigate(NAVIGATION.INVENTORY_VIEW_MORE, {
      id: request.id,
      selectedTab: request.status ?? '',
      productId: item.id,
    });
  };

  // A request without an id is still listed, labelled "-".
  const filters = requests.map(({ id }) => ({ id, label: String(id ?? '-') }));
  return (
    <Card testID="inventoryHomeCard" style={styles.card}>
      <WidgetHeader title={getText('selectReqId')}>
        <OloHWButton testID="viewAll" label={getText('viewAll')} displayIcon onPress={viewAll} />
      </WidgetHeader>
      <ListFilters
        testID="renderIdsList"
        filters={filters}
        selected={filters.find(({ id }) => id === request.id) ?? filters[0]}
        onSelect={({ id }) => select(id)}
      />
      <ScrollView
        ref={strip}
        testID="timeCardsList"
        horizontal
        scrollEnabled={request.items.length > 1}
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={styles.items}
      >
        {request.items.map((item) => (
          <ItemOffDetailsCard key={item.id} item={item} onViewStatus={() => viewStatus(item)} />
        ))}
      </ScrollView>
      {canResume(request) && mayResume ? (
        <CButton
          testID="resumePress"
          isOutLined
          buttonText={getText('resume')}
          onButtonClick={resume}
        />
      ) : null}
    </Card>
  );
};

/**
 * The strip's negative margin cancels the card's padding of 20, so items scroll right up to the
 * card's edges, while the same padding inside lines up the first item with the header.
 */
const styles = StyleSheet.create({
  card: { gap: 14, marginHorizontal: 16, paddingVertical: 16, paddingHorizontal: 20 },
  strip: { marginHorizontal: -20 },
  items: { gap: 10, paddingHorizontal: 20 },
});

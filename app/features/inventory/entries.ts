import { AppConstants } from '@/core/constants';
import { convertTime, durationFormat, formatInventoryProductName } from '@/core/utils';
import { asList } from '@/core/utils/asList';
import type {
  ChannelStatus,
  EarlierItem,
  InventoryItem,
  Product,
  ReasonEntry,
  StoredItem,
  StoredProduct,
  StoreInventory,
} from './records';

const { EOD, OTR, INV_CHANNEL_ALL, INV_CHANNEL_POS, CUSTOM_REASON_TYPE } = AppConstants;

/** Minutes, "EOD" (end of the day) or "OTR" (until resumed). */
export type Duration = number | typeof EOD | typeof OTR;

/** An item of a request that is being written. It may come from different lists. */
export interface RequestEntry {
  /** Identifies the entry, because an item may be listed twice. */
  positionId: string;
  id: string;
  name: string;
  category: string;
  /** The products that need the item, and the selected ones that are switched off with it. */
  impacted_products: Product[];
  disabledProducts: Product[];
  /** "" if nothing is selected. */
  duration: Duration | '';
  durationId?: number;
  /** "" if nothing is selected; "Others" for a reason that people type. */
  reasons: string;
  /** The typed reason. */
  customReason?: string;
  /** The channels that sell the item, if known. */
  channels: (string | ChannelStatus)[];
  /** "" if nothing is selected. */
  selectedChannel: string;
  /** The selected channel before the item was switched off until resumed. */
  channelBefore?: string;
}

const positionOf = (id: string, index: number) => `${id}_${index}`;

/** Converts a product of any record to the format of the pickers. */
const toProduct = (product: Product & StoredProduct): Product => ({
  id: product.id ?? product.menuId,
  name: product.name ?? product.menuName,
  description: product.description,
  category: product.category ?? product.menuCategory,
  sizes: product.sizes,
});

/** The only channel's name, or the name for all channels. */
export const getDefaultChannelName = (
  channels: (string | ChannelStatus)[] = [],
  several: string = INV_CHANNEL_ALL,
) => {
  const [first = ''] = channels;
  if (channels.length > 1) return several;
  return typeof first === 'string' ? first : first.channel;
};

/** The duration of an item. */
export interface Timed {
  duration?: number;
  eodFlag?: boolean;
  otrFlag?: boolean;
}

export const getDuration = ({ duration, eodFlag, otrFlag }: Timed): Duration => {
  if (otrFlag) return OTR;
  return eodFlag ? EOD : Number(duration ?? 0);
};

/** Makes an entry with the values of an earlier request. */
export const fromRequestedItem = (item: EarlierItem & Partial<StoredItem>, index: number) => {
  const id = item.itemId || item.id || '';
  const channels = asList(item.inventoryAllChannelStatuses ?? item.channels);
  const named = asList<Product & StoredProduct>(
    item.impacted_products ?? item.products ?? item.inventoryOffProducts,
  ).map(toProduct);
  const last = asList<Product>(item.disabledProducts).map(toProduct);
  const products = named.length ? named : last;
  // The menu may have changed since then.
  const chosen = products.filter((product) => holdsProduct(last, product));
  const duration = getDuration(item);
  const entry: RequestEntry = {
    positionId: positionOf(id, index),
    id,
    name: item.name ?? '',
    category: item.category ?? '',
    impacted_products: products,
    disabledProducts: chosen.length ? chosen : products,
    duration: '',
    reasons: item.reasons || item.reason || '',
    channels,
    // Until resumed, items go off only for the POS: nobody has chosen that.
    selectedChannel: (!item.otrFlag && item.selectedChannel) || getDefaultChannelName(channels),
  };
  return duration ? chooseDuration(entry, duration, item.durationId) : entry;
};

/**
 * The entries of a list. They are numbered by item, not by place, so that they stay the same when the
 * list comes in another order.
 */
export const fromRequestedItems = (items: Parameters<typeof fromRequestedItem>[0][]) => {
  const counts = new Map<string, number>();
  return items.map((item) => {
    const { id } = fromRequestedItem(item, 0);
    const count = counts.get(id) ?? 0;
    counts.set(id, count + 1);
    return fromRequestedItem(item, count);
  });
};

/** An item of the store's inventory with its category. */
export interface ListedItem extends InventoryItem {
  positionId: string;
}

/** Makes an entry without any values. */
export const fromListedItem = ({
  positionId,
  productID,
  productName = '',
  category = '',
  impacted_products,
}: ListedItem): RequestEntry => ({
  positionId,
  id: productID,
  name: productName,
  category,
  impacted_products: asList(impacted_products).map(toProduct),
  disabledProducts: [],
  duration: '',
  reasons: '',
  channels: [],
  // An item without products is only relevant for the POS.
  selectedChannel: asList(impacted_products).length ? '' : INV_CHANNEL_POS,
});

export interface Category {
  title: string;
  items: ListedItem[];
}

/** The store's inventory in the server's order. An item in two categories is listed twice. */
export const getCategories = (inventory: StoreInventory['inventory']): Category[] =>
  Object.entries(inventory ?? {}).map(([title, items]) => ({
    title,
    items: asList(items).map((item, index) => ({
      ...item,
      category: item.category ?? title,
      // Includes the category, because the index alone isn't unique.
      positionId: `${title}_${positionOf(item.productID, index)}`,
    })),
  }));

// What people choose for an entry

/** "Until resumed" is only possible for the POS. Another duration restores the selected channel. */
export const chooseDuration = (
  entry: RequestEntry,
  duration: Duration,
  durationId?: number,
): RequestEntry => {
  const { selectedChannel, channelBefore } = entry;
  const changed = { ...entry, duration, durationId };
  if (entry.duration === OTR) {
    return duration === OTR
      ? changed
      : { ...changed, selectedChannel: channelBefore || selectedChannel };
  }
  return duration === OTR
    ? { ...changed, selectedChannel: INV_CHANNEL_POS, channelBefore: selectedChannel }
    : changed;
};

/** Parses the server's durations: "1:30", "EOD" or "OTR". */
export const readDuration = (duration: string): Duration =>
  duration === EOD || duration === OTR ? duration : convertTime(duration);

export const chooseReason = (entry: RequestEntry, reasons: string): RequestEntry => ({
  ...entry,
  reasons,
  customReason: undefined,
});

/** The reason as the field shows it: "Others" for typed reasons. */
export const getShownReason = ({ reasons }: RequestEntry, listed: ReasonEntry[]) =>
  !reasons || listed.some(({ reason }) => reason === reasons) ? reasons : CUSTOM_REASON_TYPE;

/** The text of the input for "Others". */
export const getCustomReason = ({ reasons, customReason }: RequestEntry) =>
  customReason ?? (reasons === CUSTOM_REASON_TYPE ? '' : reasons);

/** The reason that is sent. */
export const getReason = ({ reasons, customReason }: RequestEntry) =>
  customReason === undefined ? reasons : customReason.trim();

/** An item with products needs at least one of them selected. */
export const hasProducts = ({ impacted_products, disabledProducts }: RequestEntry) =>
  impacted_products.length === 0 || disabledProducts.length > 0;

/** Whether all values of the entry are selected. */
export const isComplete = (entry: RequestEntry) =>
  hasProducts(entry) &&
  entry.duration !== '' &&
  entry.selectedChannel !== '' &&
  !['', CUSTOM_REASON_TYPE].includes(getReason(entry));

const keyOf = ({ id, name }: Product) => id ?? name;

export const holdsProduct = (list: Product[], product: Product) =>
  list.some((one) => keyOf(one) === keyOf(product));

export const withoutProduct = (list: Product[], product: Product) =>
  list.filter((one) => keyOf(one) !== keyOf(product));

// Texts

export const getDurationText = (duration: Duration | '') => {
  if (duration === '') return '';
  return duration === EOD || duration === OTR ? duration : durationFormat(duration);
};

/** "Food | 1 hr 30 min | Out of Stock", or "" if a part is missing. */
export const getSummary = (first: string, duration: Duration | '', reason: string) => {
  const parts = [first, getDurationText(duration), reason];
  return parts.every(Boolean) ? parts.join(' | ') : '';
};

/** One line per item with its products. Products that an earlier line lists are skipped. */
export const getProductLines = (entries: RequestEntry[]): string[] => {
  const seen = new Set<string>();
  return entries.flatMap(({ disabledProducts }) => {
    const names = disabledProducts
      .map(({ name = '' }) => name)
      .filter((name) => name && !seen.has(name));
    for (const name of names) seen.add(name);
    return names.length ? [names.map(formatInventoryProductName).join(' | ')] : [];
  });
};

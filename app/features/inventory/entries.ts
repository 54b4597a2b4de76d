import { AppConstants } from '@/core/constants';
import { convertTime, durationFormat, formatInventoryProductName } from '@/core/utils';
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

/** Minutes, or "EOD" (till the end of the day) or "OTR" (till resumed). */
export type Duration = number | typeof EOD | typeof OTR;

/** An item on its way into a request, whatever list it was chosen from. */
export interface RequestEntry {
  /** Tells entries apart: an item may stand in a list twice. */
  positionId: string;
  id: string;
  name: string;
  category: string;
  /** The products that need the item, and those of them that go off with it. */
  impacted_products: Product[];
  disabledProducts: Product[];
  /** "" until chosen. */
  duration: Duration | '';
  durationId?: number;
  /** "" until chosen; "Others" for a reason in the user's own words. */
  reasons: string;
  /** These words, once something was typed. */
  customReason?: string;
  /** Where the item is sold, as far as that is known. */
  channels: (string | ChannelStatus)[];
  /** "" until chosen. */
  selectedChannel: string;
}

const positionOf = (id: string, index: number) => `${id}_${index}`;

/** A product as the pickers take it, whichever record it comes from. */
const toProduct = (product: Product & StoredProduct): Product => ({
  id: product.id ?? product.menuId,
  name: product.name ?? product.menuName,
  description: product.description,
  category: product.category ?? product.menuCategory,
  sizes: product.sizes,
});

/** The channel's own name; for several channels "ALL", or another word for that. */
export const getDefaultChannelName = (
  channels: (string | ChannelStatus)[] = [],
  several: string = INV_CHANNEL_ALL,
) => {
  const [first = ''] = channels;
  if (channels.length > 1) return several;
  return typeof first === 'string' ? first : first.channel;
};

/** For how long an item is off. */
export interface Timed {
  duration?: number;
  eodFlag?: boolean;
  otrFlag?: boolean;
}

export const getDuration = ({ duration, eodFlag, otrFlag }: Timed): Duration => {
  if (otrFlag) return OTR;
  return eodFlag ? EOD : Number(duration ?? 0);
};

/** An item of an earlier request, ready to be sent again as it was. */
export const fromRequestedItem = (item: EarlierItem & Partial<StoredItem>, index: number) => {
  const id = item.itemId || item.id || '';
  const channels = item.inventoryAllChannelStatuses ?? item.channels ?? [];
  const products = (item.impacted_products ?? item.products ?? item.inventoryOffProducts ?? []).map(
    toProduct,
  );
  const duration = getDuration(item);
  const entry: RequestEntry = {
    positionId: positionOf(id, index),
    id,
    name: item.name ?? '',
    category: item.category ?? '',
    impacted_products: products,
    disabledProducts: products,
    duration: '',
    reasons: item.reasons || item.reason || '',
    channels,
    selectedChannel: getDefaultChannelName(channels),
  };
  return duration ? chooseDuration(entry, duration) : entry;
};

/** An item of the store's inventory, with its place there. */
export interface ListedItem extends InventoryItem {
  positionId: string;
}

/** Everything is still to be chosen for it. */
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
  impacted_products: (impacted_products ?? []).map(toProduct),
  disabledProducts: [],
  duration: '',
  reasons: '',
  channels: [],
  // An item that nothing is sold with has no other.
  selectedChannel: impacted_products?.length ? '' : INV_CHANNEL_POS,
});

export interface Category {
  title: string;
  items: ListedItem[];
}

/** The store's inventory in the server's order. An item in two categories has two places. */
export const getCategories = (inventory: StoreInventory['inventory']): Category[] =>
  Object.entries(inventory ?? {}).map(([title, items]) => ({
    title,
    items: (Array.isArray(items) ? items : []).map((item, index) => ({
      ...item,
      // Two categories may hold the item at the same index.
      positionId: `${title}_${positionOf(item.productID, index)}`,
    })),
  }));

// What people choose for an entry

/** Till resumed is for the POS only. The channel comes back with another duration. */
export const chooseDuration = (
  entry: RequestEntry,
  duration: Duration,
  durationId?: number,
): RequestEntry => {
  const wasForPos = entry.duration === OTR && duration !== OTR;
  return {
    ...entry,
    duration,
    durationId,
    ...(duration === OTR && { selectedChannel: INV_CHANNEL_POS }),
    ...(wasForPos && {
      selectedChannel: getDefaultChannelName(entry.channels) || entry.selectedChannel,
    }),
  };
};

/** Of a duration as the server lists it: "1:30", "EOD" or "OTR". */
export const readDuration = (duration: string): Duration =>
  duration === EOD || duration === OTR ? duration : convertTime(duration);

export const chooseReason = (entry: RequestEntry, reasons: string): RequestEntry => ({
  ...entry,
  reasons,
  customReason: undefined,
});

/** What the reason's field shows: "Others" for everything that is not listed. */
export const getShownReason = ({ reasons }: RequestEntry, listed: ReasonEntry[]) =>
  !reasons || listed.some(({ reason }) => reason === reasons) ? reasons : CUSTOM_REASON_TYPE;

/** The words in the box below "Others". */
export const getCustomReason = ({ reasons, customReason }: RequestEntry) =>
  customReason ?? (reasons === CUSTOM_REASON_TYPE ? '' : reasons);

/** The reason that is sent. */
export const getReason = ({ reasons, customReason }: RequestEntry) =>
  customReason === undefined ? reasons : customReason.trim();

/** A sold item needs products that go off with it. */
export const hasProducts = ({ impacted_products, disabledProducts }: RequestEntry) =>
  impacted_products.length === 0 || disabledProducts.length > 0;

/** Whether a new request may be sent with it. */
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

/** "Food | 1 hr 30 min | Out of Stock"; nothing while a part of it is missing. */
export const getSummary = (first: string, duration: Duration | '', reason: string) => {
  const parts = [first, getDurationText(duration), reason];
  return parts.every(Boolean) ? parts.join(' | ') : '';
};

/** A line for each item with the products that no line before has named. */
export const getProductLines = (entries: RequestEntry[]): string[] => {
  const seen = new Set<string>();
  return entries.flatMap(({ disabledProducts }) => {
    const names = disabledProducts.map(({ name = '' }) => name).filter((name) => !seen.has(name));
    for (const name of names) seen.add(name);
    return names.length ? [names.map(formatInventoryProductName).join(' | ')] : [];
  });
};

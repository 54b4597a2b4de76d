import { getText } from '@/core/texts';
import { formatInventoryItemName } from './names';

interface StoreEntry {
  storeId: string;
  isSelected?: boolean;
}

export const getReducedValueFromArray = (stores: readonly StoreEntry[]): string[] =>
  stores.map(({ storeId }) => storeId);

export const getSelectedValuesFromArray = (stores: readonly StoreEntry[]): string[] =>
  getReducedValueFromArray(stores.filter(({ isSelected }) => isSelected));

/** "Lid-350ml , Cup and 3 more": the items of an inventory request in short. */
export const getItemName = (items: readonly { name: string }[]): string => {
  if (!Array.isArray(items)) return '';
  const names = items.slice(0, 2).map(({ name }) => formatInventoryItemName(name));
  const more =
    items.length > 2 ? ` ${getText('and')} ${items.length - 2} ${getText('moreSmall')}` : '';
  return names.join(' , ') + more;
};

/** With the entry at the end, or without it where it was there. */
export const toggled = <T>(list: readonly T[], entry: T): T[] =>
  list.includes(entry) ? list.filter((one) => one !== entry) : [...list, entry];

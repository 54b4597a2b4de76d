/*
 * Builds the bodies of the requests that switch items off, extend the time or resume them, and
 * finds out who must approve. New requests start from the entries of the form, while extensions
 * and resumptions start from stored items. The first two ask for an approver with the access level
 * from the store and send null if there is none; a resumption has no approver. Durations in
 * minutes are converted to text on the way out.
 */
import { AppConstants } from '@/core/constants';
import { INVENTORY_REQUEST_COUNTER_TYPE, INVENTORY_REQUEST_TYPES } from '@/core/constants/shared';
import { getLoggedInEmpId } from '@/core/session';
import { getStore } from '@/core/store';
import { convertMinsToTime, getInventoryApproverDetails } from '@/core/utils';
import {
  type Duration,
  getDefaultChannelName,
  getDuration,
  getReason,
  type RequestEntry,
} from './entries';
import type {
  Extension,
  ItemOrder,
  Resumption,
  StoredItem,
  StoredRequest,
  TurnOffRequest,
} from './records';
import { getItems } from './rules';

const { EXTEND } = AppConstants;

/**
 * The type and its counter belong together and are taken apart by position in approverFor, so
 * their order matters. The same holds for the pair below.
 */
const stop = [
  INVENTORY_REQUEST_TYPES.stop_inventory,
  INVENTORY_REQUEST_COUNTER_TYPE.stop_inventory_counter,
] as const;
const extension = [
  INVENTORY_REQUEST_TYPES.extend_inventory,
  INVENTORY_REQUEST_COUNTER_TYPE.extend_inventory_counter,
] as const;

/**
 * Follows the third parameter of the function, so the items passed here can't drift from what it
 * accepts.
 */
type Judged = Parameters<typeof getInventoryApproverDetails>[2];

/** Undefined if no approval is needed. */
const approverFor = ([type, counter]: typeof stop | typeof extension, items: Judged) => {
  // Reads the state at the time of the call and doesn't subscribe, so a component that shows the
  // approver isn't rendered again by a change of the level.
  const { inventoryAccessLevel } = getStore().getState().homeState;
  // Turns any falsy result into undefined, so that callers can use "?." and get null for the body.
  return getInventoryApproverDetails(type, inventoryAccessLevel, items, counter) || undefined;
};

/**
 * Only numbers are converted. Values such as "EOD" or "OTR" pass through as they are.
 */
const timeOf = (duration: Duration) =>
  typeof duration === 'number' ? convertMinsToTime(duration, EXTEND) : duration;

/** The person who must approve a new request; undefined if no approval is needed. */
export const getApprover = (entries: RequestEntry[]) =>
  approverFor(
    stop,
    entries.map((entry) => ({ duration: entry.duration, reason: getReason(entry) })),
  );

/** The body of a request that switches items off. */
export const createOffInventoryData = (
  storeId: string,
  entries: RequestEntry[],
): TurnOffRequest => ({
  storeId,
  createdByUserEmployeeCode: getLoggedInEmpId() ?? '',
  approverEmployeeCode: getApprover(entries)?.employeeId ?? null,
  items: entries.map((entry) => ({
    itemId: entry.id,
    name: entry.name,
    duration: timeOf(entry.duration || 0),
    reason: getReason(entry) || entry.reasons,
    category: entry.category,
    channel: entry.selectedChannel,
    turnOffProducts: entry.disabledProducts.map(({ id, name, category, sizes }) => ({
      menuName: name,
      menuId: id,
      sizes,
      menuCategory: category,
    })),
  })),
});

/** An item that is off, with its additional time. */
export interface ExtendItem extends StoredItem {
  isSelected?: boolean;
  /**
   * Undefined or empty while no additional time is chosen.
   */
  durationForExtend?: Duration | '';
}

/**
 * Excludes the two empty values by name instead of testing for a falsy one, so a selected item
 * with 0 counts as extended. In the body of the extension, 0 is then replaced by the item's own
 * duration.
 */
const isExtended = ({ isSelected, durationForExtend }: ExtendItem) =>
  Boolean(isSelected) && durationForExtend !== undefined && durationForExtend !== '';

/** Whether no item has an additional time yet. */
export const enableExtendAction = (items: ExtendItem[]) => !items.some(isExtended);

/**
 * The part that extensions and resumptions share. The duration is left out because each of them
 * sets its own. A resumption also replaces the reason with null, which works because it spreads
 * this object first. Items without products get an empty list, as the field is required.
 */
const orderOf = (item: StoredItem): Omit<ItemOrder, 'duration'> => ({
  itemId: item.itemId,
  name: item.name,
  reason: item.reason,
  category: item.category,
  channel: getDefaultChannelName(item.inventoryAllChannelStatuses),
  turnOffProducts: item.products ?? [],
});

/** The body of an extension. Whether it needs approval depends on all listed items. */
export const createRequestObject = (
  { requestId, storeId }: StoredRequest,
  items: ExtendItem[],
): Extension => ({
  requestId,
  storeId,
  createdByUserEmployeeCode: getLoggedInEmpId() ?? '',
  approverEmployeeCode: approverFor(extension, items)?.employeeId ?? null,
  items: items.filter(isExtended).map((item) => ({
    ...orderOf(item),
    duration: timeOf(item.durationForExtend || getDuration(item)),
  })),
});

/** The body that resumes all items of a request. */
export const createRequestObjectForResume = (request: StoredRequest): Resumption => ({
  requestId: request.requestId,
  storeId: request.storeId,
  createdByUserEmployeeCode: getLoggedInEmpId() || request.createdByUserEmployeeCode,
  items: getItems(request).map((item) => ({ ...orderOf(item), duration: '00:00', reason: null })),
});

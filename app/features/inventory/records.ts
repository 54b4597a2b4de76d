/**
 * What the adapter service sends and takes about switched-off inventory items. Any field of an
 * answer may be missing. Stamps are epoch seconds, the times of queries milliseconds, and durations
 * minutes.
 */

/** What a channel list holds besides "ALL", which stands for all of them. */
export type ChannelName = 'OLO' | 'POS';

export interface ChannelEntry {
  id: number;
  name: string;
}

export interface DurationEntry {
  id: number;
  /** "H:MM", or "EOD" (till the end of the day) or "OTR" (till resumed). */
  duration: string;
}

export interface ReasonEntry {
  id: number;
  reason: string;
}

/** A product of the menu, as the store's inventory and the pickers hold it. */
export interface Product {
  id?: string;
  /** "101-Farm Pizza": its code is not shown. */
  name?: string;
  description?: string;
  category?: string;
  sizes?: string[];
}

/** A product that goes off with an item, as requests hold it. */
export interface StoredProduct {
  menuId?: string;
  menuName?: string;
  menuCategory?: string;
  sizes?: string[];
  inventoryItemId?: string;
  inventoryAllChannelStatuses?: ChannelStatus[];
}

export interface ChannelStatus {
  channel: string;
  channelStatus?: 'SUCCESS' | 'FAILURE' | 'IN_PROGRESS';
}

export interface InventoryItem {
  productID: string;
  /** "VEG_Onion": its code is not shown. */
  productName?: string;
  category?: string;
  /** 0 while it is off. */
  status?: number;
  /** What the store cannot sell without it. */
  impacted_products?: Product[];
}

export interface StoreInventory {
  /** By category; missing for a store without inventory. */
  inventory?: Record<string, InventoryItem[]>;
}

/** An item that the store has switched off before. */
export interface EarlierItem {
  id?: string;
  itemId?: string;
  name?: string;
  category?: string;
  duration?: number;
  eodFlag?: boolean;
  otrFlag?: boolean;
  reasons?: string;
  channels?: (string | ChannelStatus)[];
  inventoryAllChannelStatuses?: ChannelStatus[];
  impacted_products?: Product[];
}

export interface StoredItem {
  itemId: string;
  name?: string;
  category?: string;
  reason?: string;
  duration?: number;
  eodFlag?: boolean;
  otrFlag?: boolean;
  inventoryAllChannelStatuses?: ChannelStatus[];
  /** Lists of requests come without them. */
  products?: StoredProduct[];
  inventoryOffProducts?: StoredProduct[];
}

export type RequestStatus =
  | 'PENDING'
  | 'APPROVAL_INITIATED'
  | 'APPROVED'
  | 'RESUME_INITIATED'
  | 'COMPLETED'
  | 'REJECTED'
  | 'FAILED'
  | 'FAILURE';

/**
 * A request to switch items of a store off. While an extension waits for approval, the report holds
 * two records of the same id: the running request and, as "PENDING", what is asked for.
 */
export interface StoredRequest {
  requestId: number;
  storeId?: string;
  locationCode?: string;
  storeAddress?: string;
  inventoryRequestStatus?: RequestStatus;
  /** What is under way, such as "EXTEND_APPROVAL_PENDING" or "RESUME_FAILURE". */
  inventoryRequestActiveStatus?: string | null;
  submissionTimeStamp?: number;
  approvalTimeStamp?: number | null;
  rejectionTimeStamp?: number | null;
  createdByUserEmployeeCode?: string;
  createdByUser?: string;
  createdByUserRole?: string;
  approverName?: string;
  approverRole?: string;
  approverMobileNo?: string;
  rejectedByUser?: string;
  rejectedByUserRole?: string;
  approverComments?: string | null;
  retryFlag?: boolean;
  items?: StoredItem[];
  inventoryOffItems?: StoredItem[];
}

export interface Report {
  itemsTurnedOffCount?: number | null;
  productsTurnedOffCount?: number | null;
  inventoryRequests?: StoredRequest[];
}

export interface ReportQuery {
  employeeId: string;
  storeIds: string[];
  /** Empty lists stand for all. */
  categories: string[];
  statuses: string[];
  fromDuration: number | null;
  toDuration: number | null;
  fromDate: number;
  toDate: number;
}

/** What one request switched off, by item. */
export interface RequestProducts {
  requestId: number;
  productsCount?: number;
  productsMap?: Record<string, StoredProduct[]>;
}

/** An item that is off now, or was until lately. */
export interface OffItem {
  id: string;
  name?: string;
  duration?: number;
  eodFlag?: boolean;
  otrFlag?: boolean;
  /** False until the server has switched it off. */
  runningTimer?: boolean;
  channels?: string[];
  impactedProduct?: StoredProduct[];
  /** Seconds; the item is off while there are any left. */
  remainingTime?: number;
  /** When they are over by the phone's clock: added when the answer comes. */
  end?: number;
}

export interface OffRequest {
  id: number;
  status?: RequestStatus;
  /** When the countdowns began, as an ISO date. */
  approvedOn?: string;
  /** It cannot be resumed now. */
  disableCTA?: boolean;
  items?: OffItem[];
}

export interface InventoryStatus {
  list?: OffRequest[];
  inventoryStatus?: 'ON' | 'OFF' | 'PENDING';
  inventoryItemCount?: number;
}

export interface InventoryInsights {
  allInventoryStoresInsight?: { totalOffProducts?: number; totalOffRequests?: number };
  /** The store with most products off comes first. */
  inventoryStoreInsights?: {
    id?: number;
    storeId?: string;
    storeAddress?: string;
    totalOffProducts?: number;
    totalOffItems?: number;
  }[];
}

/** An item as requests name it when they are sent. */
export interface ItemOrder {
  itemId?: string;
  name?: string;
  category?: string;
  /** "HH:MM", "EOD" or "OTR"; what is added, for an extension. */
  duration: string;
  reason?: string | null;
  /** "ALL" stands for all channels. */
  channel?: string;
  turnOffProducts: StoredProduct[];
}

export interface TurnOffRequest {
  storeId?: string;
  createdByUserEmployeeCode?: string;
  /** Null where no approval is needed. */
  approverEmployeeCode: string | null;
  items: ItemOrder[];
}

export interface Extension extends TurnOffRequest {
  requestId: number;
}

export interface Resumption extends Omit<TurnOffRequest, 'approverEmployeeCode'> {
  requestId: number;
}

/** The answer to all three. */
export interface TurnOffReply {
  requestId?: number;
  storeId?: string;
}

export interface StoreWithInventoryRequest {
  storeId: string;
  storeCode?: string;
  storeAddress?: string;
}

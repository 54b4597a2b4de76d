/**
 * What the adapter service sends and takes about switched-off inventory items. Any field of an
 * answer may be missing. Stamps are epoch seconds, the times of queries milliseconds, and durations
 * minutes.
 */

/** The channels besides "ALL". */
export type ChannelName = 'OLO' | 'POS';

export interface ChannelEntry {
  id: number;
  name: string;
}

export interface DurationEntry {
  id: number;
  /** "H:MM", "EOD" (end of the day) or "OTR" (until resumed). */
  duration: string;
}

export interface ReasonEntry {
  id: number;
  reason: string;
}

/** A product of the menu, in the format of the inventory. */
export interface Product {
  id?: string;
  /** Such as "101-Farm Pizza". The code is hidden. */
  name?: string;
  description?: string;
  category?: string;
  sizes?: string[];
}

/** A product in the format of requests. */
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
  /** Such as "VEG_Onion". The code is hidden. */
  productName?: string;
  category?: string;
  /** 0 if it is off. */
  status?: number;
  /** The products that need it. */
  impacted_products?: Product[];
}

export interface StoreInventory {
  /** By category. Missing for stores without inventory. */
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
  /** What was chosen last time, if the server knows it. */
  selectedChannel?: string;
  disabledProducts?: Product[];
  durationId?: number;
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
  /** Missing in lists of requests. */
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
  /** The current step, such as "EXTEND_APPROVAL_PENDING" or "RESUME_FAILURE". */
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
  /** An empty list means all. */
  categories: string[];
  statuses: string[];
  fromDuration: number | null;
  toDuration: number | null;
  fromDate: number;
  toDate: number;
}

/** The products of a request by item. */
export interface RequestProducts {
  requestId: number;
  productsCount?: number;
  productsMap?: Record<string, StoredProduct[]>;
}

/** An item that is off or was until recently. */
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
  /** In seconds. The item is off while this is above 0. */
  remainingTime?: number;
  /** The end by the phone's clock, added when the answer arrives. */
  end?: number;
}

export interface OffRequest {
  id: number;
  status?: RequestStatus;
  /** The start of the countdown as an ISO date. */
  approvedOn?: string;
  /** It can't be resumed now. */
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
  /** The most affected store comes first. */
  inventoryStoreInsights?: {
    id?: number;
    storeId?: string;
    storeAddress?: string;
    totalOffProducts?: number;
    totalOffItems?: number;
  }[];
}

/** An item in the body of a request. */
export interface ItemOrder {
  itemId?: string;
  name?: string;
  category?: string;
  /** "HH:MM", "EOD" or "OTR". For an extension the additional time. */
  duration: string;
  reason?: string | null;
  /** "ALL" for all channels. */
  channel?: string;
  turnOffProducts: StoredProduct[];
}

export interface TurnOffRequest {
  storeId?: string;
  createdByUserEmployeeCode?: string;
  /** Null if no approval is needed. */
  approverEmployeeCode: string | null;
  items: ItemOrder[];
}

export interface Extension extends TurnOffRequest {
  requestId: number;
}

export interface Resumption extends Omit<TurnOffRequest, 'approverEmployeeCode'> {
  requestId: number;
}

/** The answer to all three requests. */
export interface TurnOffReply {
  requestId?: number;
  storeId?: string;
}

export interface StoreWithInventoryRequest {
  storeId: string;
  storeCode?: string;
  storeAddress?: string;
}

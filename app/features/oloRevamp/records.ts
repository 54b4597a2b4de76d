/** What the online-ordering service sends. Any field may be missing. */

/** A time as the server sends it; screens only format it. */
export type Time = string | number;

export interface Channel {
  channelType: string;
  channelStatus?: string;
}

export interface Duration {
  durationInMins?: number;
  startTime?: Time;
  endTime?: Time;
}

export interface Person {
  role?: string;
  name?: string;
  userId?: string | null;
}

export interface Reason {
  reasonDetails?: string | null;
  subReason?: string | null;
  other?: boolean;
  otherReason?: string | null;
}

export interface StopReason {
  reasonId: number;
  reason: string;
  subReasons?: StopReason[];
}

/** Asks to switch channels off, to change such a request, or to resume one channel. */
export interface StopRequest {
  storeId: string;
  channels?: (Channel & { channelIsPreMatureRequested?: boolean })[];
  reason: Reason;
  duration?: Duration;
  requester: Person;
  extendRequest: boolean;
  oloRequestId?: string;
}

/** The answer to a stop request, a change of one and an approval. */
export interface StopRequestReply {
  storeId?: string;
  storeAddress?: string;
  channels?: Channel[];
  duration?: Duration;
}

export interface StoreStatus {
  storeCurrentStatus?: string;
}

export interface SummaryCount {
  requests?: { fullyOffline?: number; partiallyOffline?: number; pendingRequest?: number };
  channels?: { zomato?: number; swiggy?: number; oaDita?: number; oaDel?: number };
}

export interface ClosureInsight {
  closedDurationInHours?: number;
}

/** A stop request in the history. */
export interface RequestEntry {
  requestId: string;
  rdmRequestId?: string;
  storeId?: string;
  storeAddress?: string;
  currentStatus?: string;
  duration?: Duration;
  requester?: Person;
  createdTimestamp?: Time;
  channels?: Channel[];
  reason?: Reason;
}

export interface Page {
  content?: RequestEntry[];
  number?: number;
  totalPages?: number;
  totalElements?: number;
}

export interface YourStoresCount {
  all?: number;
  fullyOffline?: number;
  partiallyOffline?: number;
}

export interface YourStore {
  storeId: string;
  storeAddress?: string;
  storeRegion?: { city?: string; circle?: string; region?: string };
  duration?: Duration;
  channels?: Channel[];
  reason?: Reason;
}

/** The request that acts on a channel now. */
export interface RequestLink {
  reqId?: string;
  currentStatus?: string;
  masterStatus?: string;
  resumingAt?: Time;
}

export interface LiveChannel {
  channelName: string;
  /** True while the channel takes orders. */
  status?: boolean;
  /** Anything but null: nobody knows the channel's state. */
  error?: unknown;
  olorequest?: RequestLink | null;
  subChannels?: LiveChannel[];
}

export interface LiveStatus {
  storeId?: string;
  channelStatus?: LiveChannel[];
}

export interface StoreRow {
  storeId: string;
  storeAddress?: string;
  channels?: Channel[];
}

export interface HistoryEvent {
  oloHistoryEventType: string;
  time?: Time;
  channels?: Channel[];
  duration?: Duration;
  reason?: string;
  approvedBy?: Person;
}

export interface RequestDetails extends Omit<RequestEntry, 'requestId'> {
  requestId?: string;
  approvedBy?: Person;
  oloHistory?: HistoryEvent[];
}

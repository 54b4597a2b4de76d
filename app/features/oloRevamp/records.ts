// What the online-ordering service sends, and what it is sent.
import type { Sent } from '@/network/request';

/** A time as the server sends it; screens only format it. */
export type Time = string | number;

export interface Channel {
  channelType: string;
  channelStatus?: string | null;
}

export type Duration = Sent<{ durationInMins: number; startTime: Time; endTime: Time }>;

export type Person = Sent<{ role: string; name: string; userId: string }>;

export type Reason = Sent<{
  reasonDetails: string;
  subReason: string;
  other: boolean;
  otherReason: string;
}>;

export interface StopReason {
  reasonId: number;
  reason: string;
  subReasons?: StopReason[] | null;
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
export type StopRequestReply = Sent<{
  storeId: string;
  storeAddress: string;
  channels: Channel[];
  duration: Duration;
}>;

export type StoreStatus = Sent<{ storeId: string; storeCurrentStatus: string }>;

export type SummaryCount = Sent<{
  requests: Sent<{ fullyOffline: number; partiallyOffline: number; pendingRequest: number }>;
  channels: Sent<{ zomato: number; swiggy: number; oaDita: number; oaDel: number }>;
}>;

export type ClosureInsight = Sent<{ closedDurationInHours: number }>;

/** What all lists tell of a stop request. */
type RequestFacts = Sent<{
  rdmRequestId: string;
  storeId: string;
  storeAddress: string;
  currentStatus: string;
  duration: Duration;
  requester: Person;
  createdTimestamp: Time;
  channels: Channel[];
  reason: Reason;
}>;

/** A stop request in the history. */
export type RequestEntry = RequestFacts & { requestId: string };

export type RequestDetails = RequestFacts &
  Sent<{ requestId: string; approvedBy: Person; oloHistory: HistoryEvent[] }>;

export type HistoryEvent = { oloHistoryEventType: string } & Sent<{
  time: Time;
  channels: Channel[];
  duration: Duration;
  reason: string;
  approvedBy: Person;
}>;

export type Page = Sent<{
  content: RequestEntry[];
  number: number;
  totalPages: number;
  totalElements: number;
}>;

export type YourStoresCount = Sent<{
  all: number;
  fullyOffline: number;
  partiallyOffline: number;
}>;

export type YourStore = { storeId: string } & Sent<{
  storeAddress: string;
  storeRegion: Sent<{ city: string; circle: string; region: string }>;
  duration: Duration;
  channels: Channel[];
  reason: Reason;
}>;

/** The request that acts on a channel now. */
export type RequestLink = Sent<{
  reqId: string;
  currentStatus: string;
  masterStatus: string;
  resumingAt: Time;
}>;

export type LiveChannel = Sent<{
  channelName: string;
  /** True while the channel takes orders. */
  status: boolean;
  /** Anything but null: nobody knows the channel's state. */
  error: unknown;
  /** Null for none; a channel without this field is in no state that we know. */
  olorequest: RequestLink;
  subChannels: LiveChannel[];
}>;

export type LiveStatus = Sent<{ storeId: string; channelStatus: LiveChannel[] }>;

export type StoreRow = { storeId: string } & Sent<{ storeAddress: string; channels: Channel[] }>;

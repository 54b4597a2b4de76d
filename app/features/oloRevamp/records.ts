// The records of the online-ordering service
import type { Sent } from '@/network/request';

/** A timestamp, in the server's format. */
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

/** The body that stops channels, changes a request or resumes a channel. */
export interface StopRequest {
  storeId: string;
  channels?: (Channel & { channelIsPreMatureRequested?: boolean })[];
  reason: Reason;
  duration?: Duration;
  requester: Person;
  extendRequest: boolean;
  oloRequestId?: string;
}

/** The answer to a stop request, a change or an approval. */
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

/** The common fields of requests in all lists. */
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

/** A request in the history. The app adds its events if a change of it waits for a decision. */
export type RequestEntry = RequestFacts & { requestId: string } & Sent<{
    oloHistory: HistoryEvent[];
  }>;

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

/** The current request of a channel. */
export type RequestLink = Sent<{
  reqId: string;
  currentStatus: string;
  masterStatus: string;
  resumingAt: Time;
}>;

export type LiveChannel = Sent<{
  channelName: string;
  /** Whether the channel takes orders. */
  status: boolean;
  /** If this isn't null, the channel's status is unknown. */
  error: unknown;
  /** Null if there is none. If the field is missing, the status is unknown. */
  olorequest: RequestLink;
  subChannels: LiveChannel[];
}>;

export type LiveStatus = Sent<{ storeId: string; channelStatus: LiveChannel[] }>;

export type StoreRow = { storeId: string } & Sent<{ storeAddress: string; channels: Channel[] }>;

// What the service for delivery restrictions sends, and what it is sent.
import type { Sent } from '@/network/request';

export type GeneralStatus = 'PENDING' | 'ACTIVE' | 'CLOSED' | 'INAVLID';

export interface Restriction {
  restrictionType: string;
  restrictionLabel?: string | null;
}

export interface Reason {
  reason: string;
  /** What people typed; empty unless the reason is "Others". */
  other?: string | null;
}

/** A reason to choose from. */
export type ListedReason = Sent<{ reasonId: number | string; reason: string }>;

export type Person = Sent<{ role: string; name: string }>;

export type Duration = Sent<{
  durationInMins: number;
  /** Local time, "YYYY-MM-DD HH:mm:ss.SSSSSS". */
  endTime: string;
}>;

/** What has happened to a request: the oldest comes first. */
export type Stage = Sent<{
  stageType: 'SUBMISSION' | 'APPROVAL' | 'EXTENSION' | 'PROCESSING';
  isSuccess: boolean;
  createdDateTime: string;
  approvalStatus: string;
  /** "EXTENSION_INITIATED" or "EXTENDED". */
  extensionStatus: string;
  /** Of an extension. */
  durationInMins: number;
  extensionApproval: Sent<{ approver: Person }>;
  /** The system that failed, such as "POS_FAILED", and what to say of it. */
  processingStatus: string;
  info: string;
  /** True where the restrictions were lifted, false where they were switched on. */
  isProcessingForClosure: boolean;
}>;

/** A request to restrict the delivery of a store. */
export type RainModeRequest = Sent<{
  rdmRequestId: string;
  store: string;
  storeAddress: string;
  storeDetails: string;
  sender: Person;
  approver: Person;
  restrictions: Restriction[];
  duration: Duration;
  reason: Reason;
  requestStatus: Sent<{ generalStatus: GeneralStatus; statusDetail: string; stages: Stage[] }>;
  createdDateTime: string;
}>;

export type RequestPage = Sent<{
  content: RainModeRequest[];
  number: number;
  totalPages: number;
  totalElements: number;
}>;

export type RequestCounts = Sent<{ all: number; pending: number; active: number; closed: number }>;

export interface NewRequest {
  store: string;
  storeAddress: string;
  sender: { senderId: string | null; senderType: 'APP_USER' };
  restrictions: Restriction[];
  duration: { durationInMins: number };
  reason: Reason;
}

// The records of the service for delivery restrictions
import type { Sent } from '@/network/request';

export type GeneralStatus = 'PENDING' | 'ACTIVE' | 'CLOSED' | 'INAVLID';

export interface Restriction {
  restrictionType: string;
  restrictionLabel?: string | null;
}

export interface Reason {
  reason: string;
  /** A typed reason. Empty unless the reason is "Others". */
  other?: string | null;
}

/** A reason in the list. */
export type ListedReason = Sent<{ reasonId: number | string; reason: string }>;

export type Person = Sent<{ role: string; name: string }>;

export type Duration = Sent<{
  durationInMins: number;
  /** Local time, "YYYY-MM-DD HH:mm:ss.SSSSSS". */
  endTime: string;
}>;

/** A step of a request. The oldest comes first. */
export type Stage = Sent<{
  stageType: 'SUBMISSION' | 'APPROVAL' | 'EXTENSION' | 'PROCESSING';
  isSuccess: boolean;
  createdDateTime: string;
  approvalStatus: string;
  /** "EXTENSION_INITIATED" or "EXTENDED". */
  extensionStatus: string;
  /** For extensions. */
  durationInMins: number;
  extensionApproval: Sent<{ approver: Person }>;
  /** The failed system, such as "POS_FAILED", and its message. */
  processingStatus: string;
  info: string;
  /** True for ending restrictions, false for starting them. */
  isProcessingForClosure: boolean;
}>;

/** A request to restrict a store's delivery. */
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

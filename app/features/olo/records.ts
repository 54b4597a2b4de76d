/**
 * What the adapter service sends and takes about switched-off channels. Any field of an answer may
 * be missing. Times are epoch milliseconds, durations minutes.
 */

/** A channel that a store sells through. */
export interface ChannelEntry {
  id: number;
  channel: string;
  /** Its code: "D", "DINEIN", or one that the app has no logo for. */
  type: string;
}

export interface ReasonEntry {
  id: number;
  reason: string;
}

export interface SubReasonEntry {
  id: number;
  subReason: string;
}

export interface DurationEntry {
  id: number;
  duration: number;
}

export interface Person {
  employeeId?: string;
  name?: string;
  role?: string;
  email?: string;
  /** Without the country's code. */
  mobile?: string;
}

/** What a request wants of one channel. */
export interface ChannelAction {
  type: string;
  channel?: string;
  action: 'STOP' | 'EXTEND' | 'RESUME';
  actionTimeStamp: number;
  stopFor: number;
  reason: string;
}

/**
 * A request to switch channels of a store off. While an extension waits for approval, lists hold
 * two records of the same id: the running request and, with "EXTEND" actions, what is asked for.
 */
export interface OloRequest {
  requestId: number;
  storeId: string;
  /** Any other status belongs in no list. */
  requestStatus: 'PENDING' | 'APPROVED' | 'COMPLETED' | 'REJECTED' | 'FAILED';
  actionByUser?: Person;
  /** Missing where no approval was needed. */
  approverDetails?: Person | null;
  submissionTimeStamp: number;
  approvalTimeStamp?: number | null;
  rejectionTimeStamp?: number | null;
  rejectedByUserEmployeeCode?: string | null;
  approverComments?: string | null;
  actions?: ChannelAction[];
}

export interface RequestList {
  requestsList?: OloRequest[];
}

interface Submission {
  storeId: string;
  /** The e-mail address. */
  actionByUser?: string;
  actionByUserEmployeeCode: string;
  actions: ChannelAction[];
}

export interface StopRequest extends Submission {
  approverDetails: object | null;
}

/** `stopFor` of its actions is the time that is added. */
export interface Extension extends StopRequest {
  requestId: number;
}

export interface Resumption extends Submission {
  requestId: number;
}

export interface Approval {
  requestId: number;
  status: 'APPROVED';
  approverEmployeeCode: string;
  approvalTimeStamp: number;
  approverRemarks: string;
}

export interface Rejection {
  requestId: number;
  status: 'REJECTED';
  rejectedByUserEmployeeCode: string;
  rejectionTimeStamp: number;
  approverRemarks: string;
}

/** Days are "YYYY-MM-DD"; without channel names all channels count. */
export interface ReportQuery {
  storeIdList: string[];
  startDate: string;
  endDate: string;
  fromDuration: number | null;
  toDuration: number | null;
  channelNames?: string[];
}

/** A store with a request that waits for approval, or with channels off. */
export interface StoreWithRequest {
  storeId: string;
  storeCode: string;
  address?: string;
  /** The names of the channels that are to be switched off, or how many are off. */
  channels?: string | number;
  duration?: number;
  requestId?: number;
}

export interface Insights {
  /** The duration is "H:M". */
  allStoresInsight?: { totalOffDuration?: string; totalOffRequests?: number };
}

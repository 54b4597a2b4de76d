/**
 * What the adapter service sends and takes about switched-off channels. Any field of an answer may
 * be missing. Times are epoch milliseconds, durations minutes.
 */

/** A channel of a store. */
export interface ChannelEntry {
  id: number;
  channel: string;
  /** The code, such as "D" or "DINEIN". The app may have no logo for it. */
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
  /** Without the country code. */
  mobile?: string;
}

/** The part of a request for one channel. */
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
  /** Requests with other statuses are in no list. */
  requestStatus: 'PENDING' | 'APPROVED' | 'COMPLETED' | 'REJECTED' | 'FAILED';
  actionByUser?: Person;
  /** Missing if no approval was needed. */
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

/** `stopFor` in its actions is the additional time. */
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

/** Days are "YYYY-MM-DD". Without channel names it covers all channels. */
export interface ReportQuery {
  storeIdList: string[];
  startDate: string;
  endDate: string;
  fromDuration: number | null;
  toDuration: number | null;
  channelNames?: string[];
}

/** A store with a pending request or with channels that are off. */
export interface StoreWithRequest {
  storeId: string;
  storeCode: string;
  address?: string;
  /** The channels of the request, or the number of channels that are off. */
  channels?: string | number;
  duration?: number;
  requestId?: number;
}

export interface Insights {
  /** The duration is "H:M". */
  allStoresInsight?: { totalOffDuration?: string; totalOffRequests?: number };
}

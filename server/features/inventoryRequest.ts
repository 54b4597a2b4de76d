import type {
  ChannelName,
  RequestStatus,
  StoredProduct,
} from '../../app/features/inventory/records';
import { processing } from './channelRequest';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

/** A duration: in minutes, until the end of the day, or until somebody resumes it. */
export type Span = number | 'EOD' | 'OTR';

export type RequestedItem = {
  itemId: string;
  name: string;
  category: string;
  reason: string;
  channel: ChannelName | 'ALL';
  span: Span;
  products: StoredProduct[];
};

type Extension = { items: RequestedItem[]; by: string; at: number };

/** A request to switch items of a store off. All times are epoch milliseconds. */
export type InventoryRequest = {
  requestId: number;
  storeId: string;
  status: RequestStatus;
  /** The current step or the last failure of a running request. */
  activeStatus: string | null;
  /** Employee codes of the requester and of the approver. */
  requester: string;
  approver: string;
  placedAt: number;
  approvedAt: number | null;
  rejectedAt: number | null;
  comments: string | null;
  canRetry: boolean;
  items: RequestedItem[];
  /** The extension that waits for approval. */
  extension: Extension | null;
  /** The last extension that was rejected. */
  refusal: (Extension & { rejectedAt: number; comments: string }) | null;
  /** The time when switching will be finished. */
  switchedAt: number | null;
};

export type Order = Pick<
  InventoryRequest,
  'requestId' | 'storeId' | 'requester' | 'approver' | 'items'
>;

export const place = (order: Order, at: number): InventoryRequest => ({
  ...order,
  status: 'PENDING',
  activeStatus: null,
  placedAt: at,
  approvedAt: null,
  rejectedAt: null,
  comments: null,
  canRetry: false,
  extension: null,
  refusal: null,
  switchedAt: null,
});

const endOfDay = (time: number) => new Date(time).setHours(24, 0, 0, 0);

/** Without a fixed end it counts as a day. */
export const minutesOf = (span: Span, from: number) => {
  if (span === 'OTR') return DAY / MINUTE;
  return span === 'EOD' ? Math.ceil((endOfDay(from) - from) / MINUTE) : span;
};

const endOf = ({ span }: RequestedItem, from: number) => {
  if (span === 'OTR') return Infinity;
  return span === 'EOD' ? endOfDay(from) : from + span * MINUTE;
};

/** The remaining seconds of an item. */
export const secondsLeft = (request: InventoryRequest, item: RequestedItem, now: number) => {
  const isOff = request.status === 'APPROVED' || request.status === 'APPROVAL_INITIATED';
  if (!isOff || request.approvedAt === null) return 0;
  const left = Math.min(endOf(item, request.approvedAt) - now, DAY);
  return Math.max(0, Math.round(left / 1000));
};

export const isRunning = (request: InventoryRequest, now: number) =>
  request.items.some((item) => secondsLeft(request, item, now) > 0);

/** Runs all steps that have become due. */
export const settle = (request: InventoryRequest, now: number) => {
  if (request.switchedAt !== null && request.switchedAt <= now) {
    request.switchedAt = null;
    const isResumed = request.status === 'RESUME_INITIATED';
    request.status = isResumed ? 'COMPLETED' : 'APPROVED';
    request.activeStatus = isResumed ? 'RESUMED' : null;
  }
  if (request.status === 'APPROVED' && !isRunning(request, now)) {
    Object.assign(request, { status: 'COMPLETED', activeStatus: null, extension: null });
  }
};

export const isUndecided = ({ status, extension }: InventoryRequest) =>
  status === 'PENDING' || extension !== null;

const longer = (span: Span, more: Span): Span => {
  if (span === 'OTR' || more === 'OTR') return 'OTR';
  return span === 'EOD' || more === 'EOD' ? 'EOD' : span + more;
};

const lengthen = (request: InventoryRequest, items: RequestedItem[]) => {
  request.items = request.items.map((item) => {
    const more = items.find(({ itemId }) => itemId === item.itemId);
    return more ? { ...item, span: longer(item.span, more.span) } : item;
  });
};

/** Switches the items off or extends that. Also works for failed requests. */
export const approve = (request: InventoryRequest, by: string, at: number) => {
  request.approver = by;
  if (request.extension) {
    lengthen(request, request.extension.items);
    request.extension = null;
    return;
  }
  request.status = 'APPROVAL_INITIATED';
  request.activeStatus = 'APPROVAL_INITIATED';
  request.approvedAt = at;
  request.switchedAt = at + processing.milliseconds;
};

/** After a rejected extension the request continues. */
export const reject = (request: InventoryRequest, by: string, at: number, comments: string) => {
  request.approver = by;
  if (request.extension) {
    request.refusal = { ...request.extension, rejectedAt: at, comments };
    request.extension = null;
  } else Object.assign(request, { status: 'REJECTED', rejectedAt: at, comments });
};

export const extend = (
  request: InventoryRequest,
  items: RequestedItem[],
  by: string,
  at: number,
  waits: boolean,
) => {
  if (waits) request.extension = { items, by, at };
  else lengthen(request, items);
};

export const resume = (request: InventoryRequest, at: number) => {
  request.status = 'RESUME_INITIATED';
  request.activeStatus = 'RESUME_INITIATED';
  request.extension = null;
  request.switchedAt = at + processing.milliseconds;
};

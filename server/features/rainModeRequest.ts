import type {
  Duration,
  RainModeRequest,
  Reason,
  Restriction,
  Stage,
} from '../../app/features/rainMode/records';
import { nameAndRole, storeBy } from '../organisation';

const MINUTE = 60_000;

export const RESTRICTIONS: Restriction[] = [
  { restrictionType: 'PRE_ORDER_RESTRICTION', restrictionLabel: 'Pre-Order Discounts' },
  { restrictionType: 'POST_ORDER_RESTRICTION', restrictionLabel: 'Post-Order Discounts' },
  { restrictionType: 'DELIVERY_BOUNDARY_RESTRICTION', restrictionLabel: 'Rain Polygon' },
];

/** A request to restrict the delivery of a store. All times are epoch milliseconds. */
export type StoredRequest = {
  id: number;
  storeId: string;
  /** Employee codes of the requester and of the approver. */
  requester: string;
  approver: string;
  placedAt: number;
  status: 'PENDING' | 'ACTIVE' | 'CLOSED';
  detail: string;
  minutes: number;
  /** The end of the restrictions; null until they begin. */
  endsAt: number | null;
  restrictions: Restriction[];
  reason: Reason;
  stages: Stage[];
};

export type Order = Pick<
  StoredRequest,
  'id' | 'storeId' | 'requester' | 'approver' | 'minutes' | 'restrictions' | 'reason'
>;

const written = (time: number) => new Date(time).toISOString();

/** Local time without a zone. */
const writtenLocally = (time: number) => {
  const shifted = time - new Date(time).getTimezoneOffset() * MINUTE;
  return `${new Date(shifted).toISOString().slice(0, -1).replace('T', ' ')}000`;
};

const waiting = (at: number): Stage => ({
  stageType: 'APPROVAL',
  createdDateTime: written(at),
  approvalStatus: 'PENDING_APPROVAL',
});

export const place = (order: Order, at: number): StoredRequest => ({
  ...order,
  placedAt: at,
  status: 'PENDING',
  detail: 'Awaiting Approval',
  endsAt: null,
  stages: [{ stageType: 'SUBMISSION', isSuccess: true, createdDateTime: written(at) }, waiting(at)],
});

const extensionOf = ({ stages }: StoredRequest) =>
  stages.find(({ extensionStatus }) => extensionStatus === 'EXTENSION_INITIATED');

/** True if the request itself or its extension waits for a decision. */
export const isUndecided = (request: StoredRequest) =>
  request.detail === 'Awaiting Approval' || extensionOf(request) !== undefined;

export const approve = (request: StoredRequest, by: string, at: number) => {
  const extension = extensionOf(request);
  request.status = 'ACTIVE';
  request.detail = 'Restrictions Active';
  if (extension) {
    const more = extension.durationInMins ?? 0;
    request.minutes += more;
    request.endsAt = (request.endsAt ?? at) + more * MINUTE;
    Object.assign(extension, {
      isSuccess: true,
      extensionStatus: 'EXTENDED',
      createdDateTime: written(at),
      extensionApproval: { approver: nameAndRole(by) },
    });
    return;
  }
  request.approver = by;
  request.endsAt = at + request.minutes * MINUTE;
  const approval = { createdDateTime: written(at), approvalStatus: 'APPROVED' };
  Object.assign(request.stages[1], approval);
};

const close = (request: StoredRequest, detail: string) => {
  request.status = 'CLOSED';
  request.detail = detail;
  request.stages = request.stages.filter((stage) => stage !== extensionOf(request));
};

/** After a rejected extension the restrictions continue. */
export const reject = (request: StoredRequest, by: string) => {
  const extension = extensionOf(request);
  if (extension) {
    request.stages = request.stages.filter((stage) => stage !== extension);
    request.detail = 'Restrictions Active';
    return;
  }
  request.approver = by;
  close(request, 'Denied');
};

export const canExtend = ({ status, detail }: StoredRequest) =>
  status === 'ACTIVE' && detail === 'Restrictions Active';

export const extend = (request: StoredRequest, durationInMins: number, at: number) => {
  request.detail = 'Restrictions Active and Extension Under Processing';
  request.stages.push({
    stageType: 'EXTENSION',
    isSuccess: false,
    createdDateTime: written(at),
    extensionStatus: 'EXTENSION_INITIATED',
    durationInMins,
  });
};

export const end = (request: StoredRequest) => close(request, 'Restrictions Ended');

export const settle = (request: StoredRequest, now: number) => {
  const isOver = request.endsAt !== null && request.endsAt <= now;
  if (request.status === 'ACTIVE' && isOver) end(request);
};

export const record = (request: StoredRequest): RainModeRequest => {
  const { id, storeId, requester, approver, minutes, endsAt } = request;
  const { status: generalStatus, detail: statusDetail, stages } = request;
  const { address, storeDesc, city } = storeBy(storeId);
  const duration: Duration = { durationInMins: minutes };
  if (endsAt !== null) duration.endTime = writtenLocally(endsAt);
  return {
    rdmRequestId: String(id),
    store: storeId,
    storeAddress: address,
    storeDetails: `${storeDesc}, ${city}`,
    sender: nameAndRole(requester),
    approver: nameAndRole(approver),
    restrictions: request.restrictions,
    duration,
    reason: request.reason,
    requestStatus: { generalStatus, statusDetail, stages },
    createdDateTime: written(request.placedAt),
  };
};

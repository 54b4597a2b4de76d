/*
 * Converts requests from their internal form, with employee codes and milliseconds, into the
 * records that the app receives, with names, roles and seconds. Items, products and channel
 * statuses are derived from the request on each call, and nothing here changes it.
 */
import type { StoredItem, StoredRequest } from '../../app/features/inventory/records';
import { employeeBy, storeBy } from '../organisation';
import { INVENTORY_CHANNELS } from './inventoryCatalogue';
import { type InventoryRequest, minutesOf, type RequestedItem } from './inventoryRequest';

const seconds = (time: number | null) => (time === null ? null : Math.floor(time / 1000));

/**
 * For ALL this is the shared constant itself, so callers must not modify the result.
 */
export const channelsOf = ({ channel }: RequestedItem) =>
  channel === 'ALL' ? INVENTORY_CHANNELS : [channel];

const statusesOf = (request: InventoryRequest, item: RequestedItem) => {
  // Failure is tested first, because a request can have been approved and still have failed. The
  // approval time stays set while items are resumed and afterwards, so those states still show
  // SUCCESS.
  const hasFailed = request.status === 'FAILED' || request.status === 'FAILURE';
  const isSwitched = request.approvedAt !== null && request.status !== 'APPROVAL_INITIATED';
  const channelStatus = hasFailed ? 'FAILURE' : isSwitched ? 'SUCCESS' : 'IN_PROGRESS';
  return channelsOf(item).map((channel) => ({ channel, channelStatus }) as const);
};

export const productsOf = (request: InventoryRequest, item: RequestedItem) =>
  item.products.map((product) => ({
    ...product,
    inventoryItemId: item.itemId,
    inventoryAllChannelStatuses: statusesOf(request, item),
  }));

/**
 * EOD is counted from the approval, or from the placing until then: at 22:30 it gives 90 minutes.
 */
export const itemRecord = (request: InventoryRequest, item: RequestedItem): StoredItem => ({
  itemId: item.itemId,
  name: item.name,
  category: item.category,
  reason: item.reason,
  duration: minutesOf(item.span, request.approvedAt ?? request.placedAt),
  eodFlag: item.span === 'EOD',
  otrFlag: item.span === 'OTR',
  inventoryAllChannelStatuses: statusesOf(request, item),
});

export const record = (request: InventoryRequest): StoredRequest => {
  const { storeId, requester, approver, status } = request;
  const creator = employeeBy(requester);
  const manager = employeeBy(approver);
  // Rejecting stores whoever decided as the approver, so the same employee fills both groups of
  // fields.
  const isRejected = status === 'REJECTED';
  return {
    requestId: request.requestId,
    storeId,
    storeAddress: storeBy(storeId).storeAddress,
    inventoryRequestStatus: status,
    inventoryRequestActiveStatus: request.extension
      ? 'EXTEND_APPROVAL_PENDING'
      : request.activeStatus,
    submissionTimeStamp: seconds(request.placedAt) ?? undefined,
    approvalTimeStamp: seconds(request.approvedAt),
    rejectionTimeStamp: seconds(request.rejectedAt),
    createdByUserEmployeeCode: requester,
    createdByUser: creator.employeeName,
    createdByUserRole: creator.appRole,
    approverName: manager.employeeName,
    approverRole: manager.appRole,
    approverMobileNo: manager.contactDetails,
    rejectedByUser: isRejected ? manager.employeeName : undefined,
    rejectedByUserRole: isRejected ? manager.appRole : undefined,
    approverComments: request.comments,
    retryFlag: request.canRetry,
    items: request.items.map((item) => itemRecord(request, item)),
  };
};

/** The pending and the rejected extension in the format of the lists. */
export const extensionRecords = (request: InventoryRequest): StoredRequest[] => {
  // Both can exist at once, since a refusal remains when a new extension is placed.
  const { extension, refusal } = request;
  // Overrides the request's own times and items, so these fields must follow the spread. Without
  // an approval time the report doesn't count the extension as switched off.
  const recordOf = ({ at, items }: NonNullable<typeof extension>) => ({
    ...record(request),
    submissionTimeStamp: seconds(at) ?? undefined,
    approvalTimeStamp: null,
    items: items.map((item) => itemRecord(request, item)),
  });
  const waiting = extension && {
    ...recordOf(extension),
    inventoryRequestStatus: 'PENDING' as const,
  };
  const refused = refusal && {
    ...recordOf(refusal),
    inventoryRequestStatus: 'REJECTED' as const,
    inventoryRequestActiveStatus: 'EXTEND_REJECTED',
    rejectionTimeStamp: seconds(refusal.rejectedAt),
    approverComments: refusal.comments,
  };
  // A missing extension or refusal is null and is dropped, so the list may be empty.
  return [waiting, refused].filter((one) => one !== null);
};

import { sendAsSeen } from '@/components/requests/sendAsSeen';
import { byConfirmation, submission } from '@/components/requests/submissions';
import type { ConfirmParams } from '@/components/requests/useSubmit';
import {
  recordApprovedInvReq,
  recordApprovedOloReq,
  recordExtendInvReq,
  recordInvReq,
  recordRejectedInvReq,
  recordResumeInvReq,
  recordRetryInvReq,
} from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { getLoggedInEmpId } from '@/core/session';
import { formatInventoryItemName, isEmpty } from '@/core/utils';
import { asList } from '@/core/utils/asList';
import { convertTime, durationFormat } from '@/core/utils/durations';
import { ROUTE } from '@/network/endpoints';
import { requestAction } from '@/network/request';
import { callServer } from '@/network/restService';
import { Alike, findMade, listed, tellNothing } from '@/state/arrivals';
import { getFormId } from '@/state/drafts';
import type { SentWrite } from '@/state/formActions';
import type * as Inventory from '../records';
import { getItems, getTab, hasExtension, isExtension } from '../rules';
import { fetchExtensionAction, fetchInvRequestAction } from './inventoryReportState';

// The actions are sent with `useSubmit`. Their `form` identifies the write for the look-up after a
// lost answer. `request` is its current state.

/** The confirmation depends on the answer, see `confirmTurnOff`. */
export const createNewInventoryTurnOffRequest = (data: Inventory.TurnOffRequest, form?: string) =>
  requestAction('CREATE_NEWINVENTORY_TURNOFF_REQUEST', { data, form });
export const extendInventoryAction = (
  data: Inventory.Extension,
  confirmObj: ConfirmParams,
  request: Inventory.StoredRequest,
  form: string,
) => requestAction('INVENTORY_EXTEND', { data, fields: { confirmObj, request }, form });

const nameForm = (what: string, { requestId }: Inventory.StoredRequest) =>
  getFormId(`${what} of inventory request ${requestId}`);
/** The request leaves its tab of the report. */
const moves = (request: Inventory.StoredRequest) => ({
  afterwards: { type: 'INVENTORY_REQUEST_MOVED', request },
});
export const resumeInventoryAction = (
  data: Inventory.Resumption,
  confirmObj: ConfirmParams,
  request: Inventory.StoredRequest,
) =>
  requestAction('INVENTORY_RESUME', {
    data,
    fields: { confirmObj, request },
    form: nameForm('resumption', request),
  });
export const inventoryRetryAction = (confirmObj: ConfirmParams, request: Inventory.StoredRequest) =>
  requestAction('INVENTORY_RETRY', {
    variables: { requestId: request.requestId },
    fields: { confirmObj, request, ...moves(request) },
    form: nameForm('retry', request),
  });
export const inventoryApproveAction = (
  confirmObj: ConfirmParams,
  request: Inventory.StoredRequest,
) =>
  requestAction('INVENTORY_APPROVE_PENDING_REQUEST', {
    data: { requestId: request.requestId, approverEmployeeCode: getLoggedInEmpId() ?? '' },
    fields: { confirmObj, request, ...moves(request) },
    form: nameForm('approval', request),
  });
export const rejectInvRequestAction = (
  approverComments: string,
  confirmObj: ConfirmParams,
  request: Inventory.StoredRequest,
  form: string,
) =>
  requestAction('INV_REJECT_REQUEST_ACTION', {
    data: {
      requestId: request.requestId,
      rejectedByUserEmployeeCode: getLoggedInEmpId() ?? '',
      approverComments,
    },
    fields: { confirmObj, request, ...moves(request) },
    form,
  });

const DAY = 24 * 3600 * 1000;
const isSameTime = ({ duration }: Inventory.ItemOrder, held: Inventory.StoredItem) => {
  if (duration === 'EOD') return Boolean(held.eodFlag);
  return duration === 'OTR' ? Boolean(held.otrFlag) : held.duration === convertTime(duration);
};

const findNew = async (write: SentWrite) => {
  const { storeId = '', items } = write.requestParams.data as Inventory.TurnOffRequest;
  const employeeId = getLoggedInEmpId() ?? '';
  const report = await callServer<Inventory.Report | null>(
    requestAction('FETCH_INVENTORY_REPORT', {
      data: {
        employeeId,
        storeIds: [storeId],
        categories: [],
        // All of them: a request that needs no approval is being processed at first.
        statuses: [],
        fromDuration: null,
        toDuration: null,
        fromDate: write.sentAt - DAY,
        // A year ahead, because the phone's clock may be slow.
        toDate: write.sentAt + 365 * DAY,
      } satisfies Inventory.ReportQuery,
    }),
  );
  const alike = listed(report?.inventoryRequests).filter((request) => {
    const held = getItems(request);
    return (
      !hasExtension(request) &&
      held.length === items.length &&
      items.every((item) => held.some((one) => one.itemId === item.itemId && isSameTime(item, one)))
    );
  });
  return findMade(
    alike.map((record) => ({
      record,
      id: record.requestId,
      madeAt: (record.submissionTimeStamp ?? 0) * 1000,
      isCertain: record.createdByUserEmployeeCode === employeeId,
      words: record.createdByUser ?? '',
    })),
    write,
  );
};

/** Looks up whether a request has reached the state that a write asked for. */
const findChange =
  (isDone: (now: Inventory.StoredRequest, before: Inventory.StoredRequest) => boolean) =>
  async ({ request: before }: SentWrite) => {
    const now = await callServer<Inventory.StoredRequest | null>(
      fetchInvRequestAction(before.requestId),
    );
    if (!now?.inventoryRequestStatus) return tellNothing();
    return isDone(now, before) ? now : undefined;
  };

/** The server doesn't tell who has asked for more time. */
const findExtension = async (write: SentWrite) => {
  const { items } = write.requestParams.data as Inventory.Extension;
  const request = await findChange((now, before) => {
    const find = (held: Inventory.StoredRequest, id?: string) =>
      getItems(held).find(({ itemId }) => itemId === id);
    const isLonger = items.every(({ itemId, duration }) => {
      const { duration: minutes = 0, eodFlag, otrFlag } = find(now, itemId) ?? {};
      const more = minutes - (find(before, itemId)?.duration ?? 0);
      return eodFlag || otrFlag || more >= convertTime(duration);
    });
    return hasExtension(now) || isLonger;
  })(write);
  const words = items.map(({ name, duration }) => {
    const time = duration.includes(':') ? durationFormat(convertTime(duration)) : duration;
    return `${formatInventoryItemName(name)}: ${time}`;
  });
  return request && new Alike(request, words.join(', '));
};

const isWaiting = (request: Inventory.StoredRequest) =>
  hasExtension(request) || getTab(request) === AppConstants.REQ_PENDING;
const isRejected = (request: Inventory.StoredRequest) =>
  getTab(request) === AppConstants.REQ_REJECT;

const getTime = ({ itemId, duration, eodFlag, otrFlag }: Inventory.StoredItem) =>
  `${itemId} ${(eodFlag && 'EOD') || (otrFlag && 'OTR') || duration}`;

const extend = sendAsSeen<Inventory.StoredRequest>(
  ({ requestId }, read) => read(fetchInvRequestAction(requestId)),
  (seen, now, { requestParams }) => {
    const { items } = requestParams.data as Inventory.Extension;
    const asked = getItems(now).filter((one) => items.some(({ itemId }) => itemId === one.itemId));
    const known = getItems(seen).map(getTime);
    return asked.some((item) => !known.includes(getTime(item)));
  },
  true,
);

const getWish = (request: Inventory.StoredRequest) =>
  [isExtension(request), ...getItems(request).map(getTime).sort()].join();

const decide = sendAsSeen<Inventory.StoredRequest>(
  async (seen, read) => {
    const report = await read<Inventory.Report>(fetchExtensionAction(seen));
    return asList(report?.inventoryRequests).find(
      (one) => one.requestId === seen.requestId && getTab(one) === AppConstants.REQ_PENDING,
    );
  },
  (seen, now) => getWish(seen) !== getWish(now),
);

/** Successful requests return the request. */
const isReply = (answer: unknown) =>
  !isEmpty(answer) && isEmpty((answer as { error_description?: string }).error_description);

const routes = ROUTE.INVENTORY;

export const writes = [
  submission({
    type: 'CREATE_NEWINVENTORY_TURNOFF_REQUEST',
    called: 'totalInventoryOffRequest',
    path: routes.STOP_INVENTORY,
    isTaken: isReply,
    findArrived: findNew,
    recordId: 'requestId',
    recorders: [recordInvReq],
  }),
  submission({
    type: 'INVENTORY_EXTEND',
    called: 'extendDuration',
    path: routes.INVENTORY_EXTEND,
    ask: extend,
    isTaken: isReply,
    findArrived: findExtension,
    recorders: [recordExtendInvReq],
  }),
  submission({
    type: 'INVENTORY_RESUME',
    called: 'resumeinvt',
    path: routes.INVENTORY_RESUME,
    isTaken: isReply,
    findArrived: findChange(({ inventoryRequestStatus: status }) =>
      [AppConstants.REQ_RESUME_INITIATED, AppConstants.REQ_COMPLETED].some((one) => one === status),
    ),
    recorders: [byConfirmation(recordResumeInvReq)],
  }),
  // Successful decisions have an empty answer.
  submission({
    type: 'INVENTORY_APPROVE_PENDING_REQUEST',
    called: 'approve',
    path: ROUTE.OLO.APPROVE,
    ask: decide,
    isTaken: isEmpty,
    findArrived: findChange((now) => !isWaiting(now) && !isRejected(now)),
    recorders: [recordApprovedInvReq, byConfirmation(recordApprovedOloReq)],
  }),
  submission({
    type: 'INV_REJECT_REQUEST_ACTION',
    called: 'reject',
    path: ROUTE.OLO.REJECT,
    ask: decide,
    isTaken: isEmpty,
    findArrived: findChange((now, before) =>
      hasExtension(before) ? !isWaiting(now) : isRejected(now),
    ),
    recorders: [recordRejectedInvReq],
  }),
  submission({
    type: 'INVENTORY_RETRY',
    called: 'RetryFailedRequest',
    path: routes.INVENTORY_RETRY,
    isTaken: isEmpty,
    findArrived: findChange((now) => getTab(now) !== AppConstants.REQ_FAILED),
    recorders: [byConfirmation(recordRetryInvReq)],
  }),
];

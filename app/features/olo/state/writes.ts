import { sendAsSeen } from '@/components/requests/sendAsSeen';
import { byConfirmation, submission } from '@/components/requests/submissions';
import type { ConfirmParams } from '@/components/requests/useSubmit';
import {
  recordApprovedInvReq,
  recordApprovedOloReq,
  recordExtendOLOReq,
  recordOLOReq,
  recordRejectedInvReq,
  recordResumeOLOReq,
} from '@/core/analytics';
import { isEmpty } from '@/core/utils';
import { asList } from '@/core/utils/asList';
import { ROUTE } from '@/network/endpoints';
import { requestAction } from '@/network/request';
import { callServer } from '@/network/restService';
import { getFormId } from '@/state/drafts';
import type { SentWrite } from '@/state/formActions';
import { isSince } from '@/state/isSince';
import type * as Olo from '../records';
import { isExtension } from '../report';
import { fetchExtendRequestAction } from './reportsState';

// The actions are sent with `useSubmit`. Their `form` identifies the write for the look-up after a
// lost answer.

export const stopOloAction = (data: Olo.StopRequest, userType: string, form?: string) =>
  requestAction('STOP_OLO_ACTION', { data, fields: { userType }, form });
/** `request` is the running request. */
export const extendOloAction = (
  data: Olo.Extension,
  confirmObj: ConfirmParams,
  form?: string,
  request?: Olo.OloRequest,
) => requestAction('EXTEND_OLO_ACTION', { data, fields: { confirmObj, request }, form });
export const resumeRequestAction = (data: Olo.Resumption, confirmObj: ConfirmParams) =>
  requestAction('RESUME_REQUEST_ACTION', {
    data,
    fields: { confirmObj },
    form: getFormId(`resumption of request ${data.requestId}`),
  });

/** The request waits no longer. */
const decides = ({ requestId }: { requestId: number }) => ({
  afterwards: { type: 'OLO_REQUEST_DECIDED', requestId },
});

/** After a decision on an extension the request itself stays approved. */
const on = (request: Partial<Olo.OloRequest> = {}) => ({
  request,
  extendsRequest: isExtension(request),
});

/** `request` is the request or the extension as people see it. */
export const approvedRequestAction = (
  data: Olo.Approval,
  confirmObj: ConfirmParams,
  seen?: Partial<Olo.OloRequest>,
) =>
  requestAction('APPROVE_REQUEST_ACTION', {
    data,
    fields: { confirmObj, ...on(seen), ...decides(data) },
    form: getFormId(`approval of request ${data.requestId}`),
  });
export const rejectRequestAction = (
  data: Olo.Rejection,
  confirmObj: ConfirmParams,
  form?: string,
  seen?: Partial<Olo.OloRequest>,
) =>
  requestAction('REJECT_REQUEST_ACTION', {
    data,
    fields: { confirmObj, ...on(seen), ...decides(data) },
    form,
  });

const listOf = (type: string) => (storeId: string) =>
  requestAction(type, { variables: { storeId } });
const [askForPending, askForApproved] = ['FETCH_PENDING_LIST', 'FETCH_APPROVED_LIST'].map(listOf);

const readList = async (ask: typeof askForPending, storeId: string) =>
  asList((await callServer<Olo.RequestList | null>(ask(storeId)))?.requestsList);

const readRequest = (requestId: number) =>
  callServer<Olo.OloRequest | null>(fetchExtendRequestAction(String(requestId)));

const findStop = async (write: SentWrite) => {
  const { storeId, actions } = write.requestParams.data as Olo.StopRequest;
  const lists = await Promise.all(
    [askForPending, askForApproved].map((ask) => readList(ask, storeId)),
  );
  return lists
    .flat()
    .findLast(
      (request) =>
        !isExtension(request) &&
        isSince(request.submissionTimeStamp, write) &&
        actions.every(({ type }) => request.actions?.some((held) => held.type === type)),
    );
};

/**
 * A pending extension is a separate record. Without need for approval the running request has a
 * later end.
 */
const findExtension = async (write: SentWrite) => {
  const { storeId, requestId, actions } = write.requestParams.data as Olo.Extension;
  const before = write.request as Olo.OloRequest | undefined;
  const pending = await readList(askForPending, storeId);
  const waiting = pending.find(
    (one) =>
      one.requestId === requestId &&
      isExtension(one) &&
      actions.every(({ type, stopFor }) =>
        one.actions?.some((held) => held.type === type && held.stopFor === stopFor),
      ),
  );
  if (waiting) return waiting;
  const running = await readRequest(requestId);
  const timeOf = (request: Olo.OloRequest | null | undefined, type: string) =>
    request?.actions?.find((action) => action.type === type)?.stopFor ?? 0;
  return actions.some(({ type }) => timeOf(running, type) > timeOf(before, type))
    ? running
    : undefined;
};

const findResumption = async ({ requestParams }: SentWrite) => {
  const request = await readRequest((requestParams.data as Olo.Resumption).requestId);
  return request && !request.actions?.length ? request : undefined;
};

/** A request that was decided isn't pending any more. */
const findDecision = async ({ requestParams, confirmObj, extendsRequest }: SentWrite) => {
  const { requestId, status } = requestParams.data as Olo.Approval | Olo.Rejection;
  const pending = await readList(askForPending, confirmObj.storeID);
  if (pending.some((one) => one.requestId === requestId)) return undefined;
  if (extendsRequest) return {};
  const isRejected = (await readRequest(requestId))?.requestStatus === 'REJECTED';
  return isRejected === (status === 'REJECTED') ? {} : undefined;
};

const extend = sendAsSeen<Olo.OloRequest>(
  ({ requestId }, read) => read(fetchExtendRequestAction(String(requestId))),
  ({ actions }) =>
    asList(actions)
      .map(({ type, stopFor }) => `${type} ${stopFor};`)
      .join(''),
);

const decide = sendAsSeen<Partial<Olo.OloRequest>>(
  async ({ requestId, storeId }, read) => {
    const pending = storeId && (await read<Olo.RequestList>(askForPending(storeId)));
    return pending && asList(pending.requestsList).find((one) => one.requestId === requestId);
  },
  ({ submissionTimeStamp }) => String(submissionTimeStamp ?? ''),
);

/** Successful requests return the request. */
const isRequest = (answer: unknown) =>
  typeof answer === 'object' && answer !== null && 'actions' in answer;

const { STOP_OLO, EXTEND, RESUME, APPROVE, REJECT } = ROUTE.OLO;

const kinds = [
  submission({
    type: 'STOP_OLO_ACTION',
    path: STOP_OLO,
    isTaken: isRequest,
    findArrived: findStop,
    recordId: 'requestId',
    recorders: [recordOLOReq],
  }),
  submission({
    type: 'EXTEND_OLO_ACTION',
    path: EXTEND,
    ask: extend,
    isTaken: isRequest,
    findArrived: findExtension,
    recorders: [byConfirmation(recordExtendOLOReq)],
  }),
  submission({
    type: 'RESUME_REQUEST_ACTION',
    path: RESUME,
    isTaken: isRequest,
    findArrived: findResumption,
    recorders: [byConfirmation(recordResumeOLOReq)],
  }),
  // Successful decisions have an empty answer.
  submission({
    type: 'APPROVE_REQUEST_ACTION',
    path: APPROVE,
    ask: decide,
    isTaken: isEmpty,
    findArrived: findDecision,
    recorders: [recordApprovedInvReq, byConfirmation(recordApprovedOloReq)],
  }),
  submission({
    type: 'REJECT_REQUEST_ACTION',
    path: REJECT,
    ask: decide,
    isTaken: isEmpty,
    findArrived: findDecision,
    recorders: [recordRejectedInvReq],
  }),
];

export const writes = kinds.map((kind) => ({ ...kind, tells: 'whenChannelsSwitch' as const }));

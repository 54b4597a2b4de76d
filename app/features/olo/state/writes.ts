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
import { getLoggedInEmpId } from '@/core/session';
import { isEmpty } from '@/core/utils';
import { asList } from '@/core/utils/asList';
import { durationFormat } from '@/core/utils/durations';
import { ROUTE } from '@/network/endpoints';
import { requestAction } from '@/network/request';
import { callServer } from '@/network/restService';
import { Alike, findMade, getTimeSince, listed, tellNothing } from '@/state/arrivals';
import { getFormId } from '@/state/drafts';
import type { SentWrite } from '@/state/formActions';

import type * as Olo from '../records';
import { isExtension } from '../rules';
import { fetchExtendRequestAction, fetchOLOReportAction } from './reportsState';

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

/** `request` is the request or the extension as people see it. */
export const approvedRequestAction = (
  data: Olo.Approval,
  confirmObj: ConfirmParams,
  seen?: Partial<Olo.OloRequest>,
) =>
  requestAction('APPROVE_REQUEST_ACTION', {
    data,
    fields: { confirmObj, request: seen, ...decides(data) },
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
    fields: { confirmObj, request: seen, ...decides(data) },
    form,
  });

const listOf = (type: string) => (storeId: string) =>
  requestAction(type, { variables: { storeId } });
const askForPending = listOf('FETCH_PENDING_LIST');

const readRequest = async (requestId: number) => {
  const ask = fetchExtendRequestAction(String(requestId));
  const request = await callServer<Olo.OloRequest | null>(ask);
  return request?.requestStatus ? request : tellNothing();
};

const DAY = 24 * 3600 * 1000;

/** All requests of the store since yesterday, also those that are over. */
const readReport = async (storeId: string, { sentAt }: SentWrite) => {
  const days = { startDate: new Date(sentAt - DAY), endDate: new Date(sentAt + DAY) };
  const ask = fetchOLOReportAction([storeId], days, null, []);
  return listed((await callServer<Olo.RequestList | null>(ask))?.requestsList);
};

/** Looks for a request, or for an extension that waits for approval. */
const findRequest = async (write: SentWrite) => {
  const { storeId, actions } = write.requestParams.data as Olo.StopRequest | Olo.Extension;
  const isSame = (record: Olo.OloRequest) =>
    record.actions?.length === actions.length &&
    actions.every(({ type, action, stopFor }) =>
      record.actions?.some(
        (held) => held.type === type && held.action === action && held.stopFor === stopFor,
      ),
    );
  const alike = (await readReport(storeId, write)).filter(isSame).map((record) => ({
    record,
    // An extension has the id of its request.
    id: !isExtension(record) && record.requestId,
    madeAt: record.submissionTimeStamp,
    isCertain: record.actionByUser?.employeeId === getLoggedInEmpId(),
    words: record.actionByUser?.name ?? '',
  }));
  return findMade(alike, write);
};

/** Without need for approval the running request has a later end. Nobody knows who has changed it. */
const findExtension = async (write: SentWrite) => {
  const waiting = await findRequest(write);
  if (waiting) return waiting;
  const { requestId, actions } = write.requestParams.data as Olo.Extension;
  const before = write.request as Olo.OloRequest | undefined;
  const running = await readRequest(requestId);
  const timeOf = (request: Olo.OloRequest | undefined, type: string) =>
    request?.actions?.find((action) => action.type === type)?.stopFor ?? 0;
  const isLonger = actions.every(
    ({ type, stopFor }) => timeOf(running, type) >= timeOf(before, type) + stopFor,
  );
  const words = actions.map(({ type, stopFor }) => {
    const { channel = type } = asList(running.actions).find((one) => one.type === type) ?? {};
    return `${channel}: ${durationFormat(stopFor)}`;
  });
  return isLonger ? new Alike(running, words.join(', ')) : undefined;
};

const findResumption = async ({ requestParams }: SentWrite) => {
  const request = await readRequest((requestParams.data as Olo.Resumption).requestId);
  return request.actions?.length ? undefined : request;
};

/** An extension has a record of its own, with the id of its request. */
const findDecision = async (write: SentWrite) => {
  const { requestId, status } = write.requestParams.data as Olo.Approval | Olo.Rejection;
  const report = await readReport(write.confirmObj.storeID, write);
  const records = report.filter((one) => one.requestId === requestId);
  if (!records.length) return tellNothing();
  if (records.some(({ requestStatus }) => requestStatus === 'PENDING')) return undefined;
  const isRejected = records.some(
    (one) =>
      one.requestStatus === 'REJECTED' &&
      (!isExtension(one) || getTimeSince(one.rejectionTimeStamp, write) !== undefined),
  );
  return isRejected === (status === 'REJECTED') ? {} : undefined;
};

const extend = sendAsSeen<Olo.OloRequest>(
  ({ requestId }, read) => read(fetchExtendRequestAction(String(requestId))),
  (seen, now, { requestParams }) =>
    asList(now.actions).some(
      ({ type, stopFor }) =>
        (requestParams.data as Olo.Extension).actions.some((asked) => asked.type === type) &&
        seen.actions?.find((held) => held.type === type)?.stopFor !== stopFor,
    ),
  true,
);

const getWish = ({ actions }: Partial<Olo.OloRequest>) =>
  asList(actions)
    .map(({ action, type, stopFor }) => `${action} ${type} ${stopFor}`)
    .sort()
    .join();

const decide = sendAsSeen<Partial<Olo.OloRequest>>(
  async ({ requestId, storeId }, read) => {
    const pending = storeId && (await read<Olo.RequestList>(askForPending(storeId)));
    return pending && asList(pending.requestsList).find((one) => one.requestId === requestId);
  },
  (seen, now) => getWish(seen) !== getWish(now),
);

/** Successful requests return the request. */
const isRequest = (answer: unknown) =>
  typeof answer === 'object' && answer !== null && 'actions' in answer;

const { STOP_OLO, EXTEND, RESUME, APPROVE, REJECT } = ROUTE.OLO;

const kinds = [
  submission({
    type: 'STOP_OLO_ACTION',
    called: 'oloOffReq',
    path: STOP_OLO,
    isTaken: isRequest,
    findArrived: findRequest,
    recordId: 'requestId',
    recorders: [recordOLOReq],
  }),
  submission({
    type: 'EXTEND_OLO_ACTION',
    called: 'extendOlo',
    path: EXTEND,
    ask: extend,
    isTaken: isRequest,
    findArrived: findExtension,
    recorders: [byConfirmation(recordExtendOLOReq)],
  }),
  submission({
    type: 'RESUME_REQUEST_ACTION',
    called: 'resumeOlo',
    path: RESUME,
    isTaken: isRequest,
    findArrived: findResumption,
    recorders: [byConfirmation(recordResumeOLOReq)],
  }),
  // Successful decisions have an empty answer.
  submission({
    type: 'APPROVE_REQUEST_ACTION',
    called: 'approve',
    path: APPROVE,
    ask: decide,
    isTaken: isEmpty,
    findArrived: findDecision,
    recorders: [recordApprovedInvReq, byConfirmation(recordApprovedOloReq)],
  }),
  submission({
    type: 'REJECT_REQUEST_ACTION',
    called: 'reject',
    path: REJECT,
    ask: decide,
    isTaken: isEmpty,
    findArrived: findDecision,
    recorders: [recordRejectedInvReq],
  }),
];

export const writes = kinds.map((kind) => ({ ...kind, tells: 'whenChannelsSwitch' as const }));

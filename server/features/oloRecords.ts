import type { ChannelAction, OloRequest, Person } from '../../app/features/olo/records';
import type { Reason } from '../../app/features/oloRevamp/records';
import { employeeBy } from '../organisation';
import {
  type ChannelRequest,
  ENDED,
  endOfRequest,
  heldChannels,
  isUndecided,
  longestStop,
} from './channelRequest';
import { allRequests, CHANNELS, MAINTENANCE_ISSUE, OTHERS, REASONS } from './channels';

/** This service uses its own codes for the operator's channels. */
const CODES: Record<string, string> = { OADELIVERY: 'D', OADITA: 'DINEIN' };

export const codeOf = (type: string) => CODES[type] ?? type;

export const typeOf = (code: string) =>
  Object.keys(CODES).find((type) => CODES[type] === code) ?? code;

const MAINTENANCE = 'Maintenance';

/** This service uses a different name for one reason. */
export const reasonName = (reason: unknown) =>
  reason === MAINTENANCE_ISSUE ? MAINTENANCE : String(reason);

/** Reasons are plain text here: "Maintenance/Oven", or what was typed for "Others". */
export const textOf = ({ reasonDetails, subReason, otherReason }: Reason) =>
  otherReason || [reasonName(reasonDetails), subReason].filter(Boolean).join('/');

export const reasonOf = (text = ''): Reason => {
  const [reason, subReason] = text.split('/');
  if (reason === MAINTENANCE) return { reasonDetails: MAINTENANCE_ISSUE, subReason };
  const isKnown = !text || REASONS.some((one) => one.reason === text);
  return isKnown
    ? { reasonDetails: text }
    : { reasonDetails: OTHERS, otherReason: text, other: true };
};

const personOf = (employeeCode: string): Person => {
  const { employeeName, appRole, emailId, contactDetails } = employeeBy(employeeCode);
  return {
    employeeId: employeeCode,
    name: employeeName,
    role: appRole,
    email: emailId,
    mobile: contactDetails,
  };
};

const statusOf = ({ status, startedAt }: ChannelRequest): OloRequest['requestStatus'] => {
  if (status === 'PENDING' || status === 'REJECTED') return status;
  if (status !== 'CLOSURE_PROCESSING' && !ENDED.includes(status)) return 'APPROVED';
  return startedAt === null ? 'FAILED' : 'COMPLETED';
};

type Action = Pick<ChannelAction, 'action' | 'type' | 'stopFor'> & {
  since: number;
  reason: Reason;
};

const actionOf = ({ type, action, since, stopFor, reason }: Action): ChannelAction => ({
  type: codeOf(type),
  channel: CHANNELS.find((one) => one.type === type)?.channel ?? type,
  action,
  actionTimeStamp: since,
  stopFor,
  reason: textOf(reason),
});

const mainRecord = (request: ChannelRequest): OloRequest => {
  const { requester, approver } = request;
  const requestStatus = statusOf(request);
  const isRunning = requestStatus === 'APPROVED';
  const wasOff = isRunning || requestStatus === 'COMPLETED';
  return {
    requestId: request.requestId,
    storeId: request.storeId,
    requestStatus,
    actionByUser: personOf(requester),
    approverDetails: approver === requester ? null : personOf(approver),
    submissionTimeStamp: request.placedAt,
    // Screens count the longest duration from this time, which an extension may have changed.
    approvalTimeStamp: wasOff ? endOfRequest(request) - longestStop(request) * 60_000 : null,
    rejectionTimeStamp: null,
    rejectedByUserEmployeeCode: null,
    approverComments: null,
    actions: (isRunning ? heldChannels(request) : request.channels).map((channel) =>
      actionOf({ ...channel, action: 'STOP' }),
    ),
  };
};

/** A requested change, as a separate record with the same id. */
const changeRecord = (
  request: ChannelRequest,
  change: NonNullable<ChannelRequest['change']>,
): OloRequest => {
  const { types, stopFor, more, by, askedAt: since } = change;
  const extended = request.channels.flatMap((channel) => {
    const minutes = more?.[channel.type] ?? stopFor;
    if (!minutes || types.includes(channel.type)) return [];
    return { ...channel, action: 'EXTEND' as const, since, stopFor: minutes };
  });
  const added = types.map((type) => ({
    type,
    action: 'STOP' as const,
    since,
    stopFor: stopFor ?? longestStop(request),
    reason: change.reason ?? request.channels[0].reason,
  }));
  return {
    ...mainRecord(request),
    requestStatus: 'PENDING',
    actionByUser: personOf(by),
    submissionTimeStamp: since,
    approvalTimeStamp: null,
    actions: [...extended, ...added].map(actionOf),
  };
};

/** The request and its pending or refused changes. */
export const recordsOf = (request: ChannelRequest): OloRequest[] => {
  const { change, refusals } = request;
  const refused = refusals.map(
    (refusal): OloRequest => ({
      ...(refusal.change ? changeRecord(request, refusal.change) : mainRecord(request)),
      requestStatus: 'REJECTED',
      rejectionTimeStamp: refusal.at,
      rejectedByUserEmployeeCode: refusal.by,
      approverComments: refusal.remarks,
    }),
  );
  const waiting = change && isUndecided(request) ? [changeRecord(request, change)] : [];
  const main = request.status === 'REJECTED' ? [] : [mainRecord(request)];
  return [...main, ...waiting, ...refused];
};

/** The records of the stores, oldest first. */
export const recordsAt = (storeIds: string[], ...statuses: OloRequest['requestStatus'][]) =>
  allRequests()
    .filter(({ storeId }) => storeIds.includes(storeId))
    .flatMap(recordsOf)
    .filter(({ requestStatus }) => statuses.length === 0 || statuses.includes(requestStatus))
    .sort((a, b) => a.submissionTimeStamp - b.submissionTimeStamp);

export const durationOf = ({ actions = [] }: OloRequest) =>
  Math.max(0, ...actions.map(({ stopFor }) => stopFor));

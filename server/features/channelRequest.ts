import type { HistoryEvent, Reason } from '../../app/features/oloRevamp/records';
import { state } from '../core/state';
import { nameAndRole } from '../organisation';

const MINUTE = 60_000;

/** The time that switching a channel takes. Tests can shorten it until the next reset. */
export const processing = state(() => ({
  milliseconds: Number(process.env.OLO_PROCESSING_MS ?? 4000),
}));

export type RequestStatus =
  | 'PENDING'
  | 'PROCESSING'
  | 'ACTIVATED'
  | 'PARTIALLY_ACTIVATED'
  | 'MODIFICATION_APPROVAL_PENDING'
  | 'MODIFICATION_APPROVED_AND_PROCESSING'
  | 'MODIFICATION_FAILED'
  | 'CLOSURE_PROCESSING'
  | 'CLOSED'
  | 'REJECTED'
  | 'STALE'
  | 'PROCESSING_FAILED'
  | 'CLOSURE_PROCESSING_FAILED'
  | 'INAVLID';

export const ENDED: RequestStatus[] = [
  'CLOSED',
  'REJECTED',
  'STALE',
  'PROCESSING_FAILED',
  'CLOSURE_PROCESSING_FAILED',
  'INAVLID',
];

/** The states in which a running request can be changed. */
const RUNNING: RequestStatus[] = [
  'ACTIVATED',
  'PARTIALLY_ACTIVATED',
  'MODIFICATION_APPROVAL_PENDING',
  'MODIFICATION_FAILED',
];

export type RequestedChannel = {
  type: string;
  /** Takes no orders while "STOPPING" or "OFF". */
  state: 'ASKED' | 'STOPPING' | 'OFF' | 'RESUMING' | 'RESUMED';
  /** The start of the switch-off, in epoch milliseconds like all times here. */
  since: number;
  /** Minutes. */
  stopFor: number;
  reason: Reason;
};

/** A new duration for all channels, or additional minutes for some. */
export type Change = {
  /** Further channels to switch off. */
  types: string[];
  stopFor?: number;
  more?: Record<string, number>;
  reason?: Reason;
  /** The employee code of the requester. */
  by: string;
};

type AskedChange = Change & { askedAt: number };

/** A request to switch channels of a store off. */
export type ChannelRequest = {
  requestId: number;
  storeId: string;
  status: RequestStatus;
  /** Employee codes of the requester and of the approver. */
  requester: string;
  approver: string;
  placedAt: number;
  startedAt: number | null;
  closedAt: number | null;
  /** How many minutes the channels stay off after their end if nobody resumes them. */
  overtime: number;
  channels: RequestedChannel[];
  /** The requested change of a running request. */
  change: AskedChange | null;
  /** Refusals of the request itself or of a change. */
  refusals: { change: AskedChange | null; by: string; at: number; remarks: string | null }[];
  history: (HistoryEvent & { id: string })[];
  /** Future steps that happen by themselves, in order. */
  steps: { at: number; run: Step }[];
};

type Step = (request: ChannelRequest, at: number) => void;

export const reasonText = ({ reasonDetails, subReason, otherReason }: Reason) =>
  [reasonDetails, subReason ?? otherReason].filter(Boolean).join(' - ');

export const heldChannels = ({ channels }: ChannelRequest) =>
  channels.filter(({ state }) => state !== 'RESUMED');

export const endOf = ({ since, stopFor }: RequestedChannel) => since + stopFor * MINUTE;

/** When the last channel comes back. Those that are back already don't count. */
export const endOfRequest = (request: ChannelRequest) => {
  const held = heldChannels(request);
  return Math.max(...(held.length ? held : request.channels).map(endOf));
};

export const longestStop = ({ channels }: ChannelRequest) =>
  Math.max(...channels.map(({ stopFor }) => stopFor));

/** The longest requested duration; without a change the longest current one. */
export const longestAsked = ({ channels, change }: ChannelRequest) =>
  change?.stopFor ??
  Math.max(...channels.map(({ type, stopFor }) => stopFor + (change?.more?.[type] ?? 0)));

export const note = (
  request: ChannelRequest,
  at: number,
  oloHistoryEventType: string,
  fields: { types?: string[]; by?: string; duration?: number; reason?: Reason } = {},
) => {
  request.history.push({
    id: `${request.requestId}-${request.history.length + 1}`,
    oloHistoryEventType,
    time: new Date(at).toISOString(),
    channels: fields.types?.map((channelType) => ({ channelType })),
    duration: fields.duration === undefined ? undefined : { durationInMins: fields.duration },
    reason: fields.reason && reasonText(fields.reason),
    approvedBy: fields.by === undefined ? undefined : nameAndRole(fields.by),
  });
};

const later = (request: ChannelRequest, at: number, run: Step) => {
  request.steps.push({ at, run });
  request.steps.sort((a, b) => a.at - b.at);
};

/** Runs all steps that have become due. */
export const settle = (request: ChannelRequest, now: number) => {
  while (request.steps[0]?.at <= now) {
    const [{ at, run }] = request.steps.splice(0, 1);
    run(request, at);
  }
};

const close: Step = (request, at) => {
  for (const channel of request.channels) channel.state = 'RESUMED';
  request.status = 'CLOSED';
  request.closedAt = at;
  request.change = null;
  request.steps = [];
  note(request, at, 'REQUEST_CLOSED');
};

/**
 * Channels come back one by one; the request ends with the last. Their time may have been extended
 * meanwhile.
 */
const end: Step = (request, at) => {
  if (!RUNNING.includes(request.status)) return;
  const held = heldChannels(request);
  const last = Math.max(...held.map(endOf));
  if (last + request.overtime * MINUTE <= at) return close(request, at);
  const over = held.filter((channel) => endOf(channel) <= at && endOf(channel) < last);
  for (const channel of over) channel.state = 'RESUMED';
  const types = over.map(({ type }) => type);
  if (types.length > 0) note(request, at, 'REQUEST_CLOSURE_SUCCESS', { types });
};

const activate: Step = (request, at) => {
  const stopping = request.channels.filter(({ state }) => state === 'STOPPING');
  for (const channel of stopping) Object.assign(channel, { state: 'OFF', since: at });
  const { stopFor, more, reason } = request.change ?? {};
  for (const channel of heldChannels(request)) {
    // More time never ends anything earlier.
    if (stopFor && at + stopFor * MINUTE > endOf(channel)) {
      Object.assign(channel, { since: at, stopFor });
    }
    channel.stopFor += more?.[channel.type] ?? 0;
    if (reason) channel.reason = reason;
  }
  request.change = null;
  request.status = 'ACTIVATED';
  request.startedAt ??= at;
  if (stopping.length > 0) {
    note(request, at, 'REQUEST_SUCCESS', { types: stopping.map(({ type }) => type) });
  }
  const ends = heldChannels(request).map(endOf);
  for (const time of new Set(ends)) later(request, time, end);
  later(request, Math.max(...ends) + request.overtime * MINUTE, end);
};

export type Order = Pick<ChannelRequest, 'requestId' | 'storeId' | 'requester' | 'approver'> & {
  overtime?: number;
  channels: Pick<RequestedChannel, 'type' | 'stopFor' | 'reason'>[];
};

export const place = ({ overtime = 0, channels, ...order }: Order, at: number) => {
  const request: ChannelRequest = {
    ...order,
    status: 'PENDING',
    placedAt: at,
    startedAt: null,
    closedAt: null,
    overtime,
    channels: channels.map((channel) => ({ ...channel, state: 'ASKED', since: at })),
    change: null,
    refusals: [],
    history: [],
    steps: [],
  };
  note(request, at, 'REQUEST_PLACED', {
    types: channels.map(({ type }) => type),
    duration: longestStop(request),
    reason: channels[0].reason,
  });
  return request;
};

export const isUndecided = ({ status }: ChannelRequest) =>
  status === 'PENDING' || status === 'MODIFICATION_APPROVAL_PENDING';

/** Approves a request that `isUndecided`. Switching takes `takes` milliseconds. */
export const approve = (
  request: ChannelRequest,
  by: string,
  at: number,
  takes = processing.milliseconds,
) => {
  const { change } = request;
  request.approver = by;
  if (change) {
    const minutesLeft = Math.ceil((endOfRequest(request) - at) / MINUTE);
    const { types, stopFor = minutesLeft, reason = request.channels[0].reason } = change;
    request.status = 'MODIFICATION_APPROVED_AND_PROCESSING';
    request.channels = [
      ...request.channels.filter(({ type }) => !types.includes(type)),
      ...types.map((type) => ({ type, state: 'STOPPING' as const, since: at, stopFor, reason })),
    ];
  } else {
    request.status = 'PROCESSING';
    for (const channel of request.channels) {
      Object.assign(channel, { state: 'STOPPING', since: at });
    }
  }
  note(request, at, change ? 'EXTENSION_REQUEST_APPROVED' : 'REQUEST_APPROVED', { by });
  later(request, at + takes, activate);
};

/** Rejects a request that `isUndecided`. After a rejected change it continues. */
export const reject = (
  request: ChannelRequest,
  by: string,
  at: number,
  remarks: string | null = null,
) => {
  const { change } = request;
  request.refusals.push({ change, by, at, remarks });
  request.approver = by;
  request.change = null;
  request.status = change ? 'MODIFICATION_FAILED' : 'REJECTED';
  note(request, at, change ? 'EXTENSION_REQUEST_REJECTED' : 'REQUEST_REJECTED', { by });
};

export const canChange = ({ status }: ChannelRequest) =>
  RUNNING.includes(status) && status !== 'MODIFICATION_APPROVAL_PENDING';

/** Requests a change of a request that `canChange`. */
export const askForChange = (request: ChannelRequest, change: Change, at: number) => {
  request.change = { ...change, askedAt: at };
  request.status = 'MODIFICATION_APPROVAL_PENDING';
  const held = heldChannels(request).map(({ type }) => type);
  note(request, at, 'EXTENSION_REQUEST_PLACED', {
    types: [change.types, Object.keys(change.more ?? {})].find(({ length }) => length) ?? held,
    duration: longestAsked(request),
    reason: change.reason,
  });
};

/** The channels that can be resumed now. */
export const resumable = (request: ChannelRequest) =>
  RUNNING.includes(request.status)
    ? request.channels.filter(({ state }) => state === 'OFF').map(({ type }) => type)
    : [];

/** Resumes some of the `resumable` channels. The request ends with the last one. */
export const resume = (
  request: ChannelRequest,
  types: string[],
  at: number,
  takes = processing.milliseconds,
) => {
  const channels = request.channels.filter(({ type }) => types.includes(type));
  for (const channel of channels) channel.state = 'RESUMING';
  if (resumable(request).length === 0) {
    request.status = 'CLOSURE_PROCESSING';
    request.change = null;
  }
  note(request, at, 'REQUEST_PREMATURE_CLOSURE_PLACED', { types });
  note(request, at, 'REQUEST_CLOSURE_PLACED', { types });
  later(request, at + takes, (_request, done) => {
    for (const channel of channels) channel.state = 'RESUMED';
    note(request, done, 'REQUEST_CLOSURE_SUCCESS', { types });
    if (heldChannels(request).length === 0) close(request, done);
  });
};

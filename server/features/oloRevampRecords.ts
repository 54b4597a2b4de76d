import type {
  LiveChannel,
  RequestDetails,
  RequestEntry,
  RequestLink,
  StopRequestReply,
  YourStore,
} from '../../app/features/oloRevamp/records';
import { nameAndRole, storeBy } from '../organisation';
import {
  type ChannelRequest,
  endOf,
  endOfRequest,
  heldChannels,
  longestAsked,
  longestStop,
  type RequestedChannel,
} from './channelRequest';
import { channelsAt } from './channels';

/** Times go out as ISO texts. */
const text = (time: number) => new Date(time).toISOString();

const reference = ({ type }: { type: string }) => ({ channelType: type });

const durationOf = (request: ChannelRequest) => ({
  durationInMins: longestStop(request),
  ...(request.startedAt !== null && {
    startTime: text(request.startedAt),
    endTime: text(request.closedAt ?? endOfRequest(request)),
  }),
});

export const requestEntry = (request: ChannelRequest): RequestEntry => ({
  requestId: String(request.requestId),
  rdmRequestId: `RDM-${request.requestId}`,
  storeId: request.storeId,
  storeAddress: storeBy(request.storeId).storeAddress,
  currentStatus: request.status,
  duration: durationOf(request),
  requester: nameAndRole(request.requester),
  createdTimestamp: text(request.placedAt),
  channels: request.channels.map(reference),
  reason: request.channels[0].reason,
});

export const requestDetails = (request: ChannelRequest): RequestDetails => ({
  ...requestEntry(request),
  // Only these: the app couldn't add a channel to the request that is listed as "ACTIVE".
  channels: heldChannels(request).map((one) => ({ ...reference(one), channelStatus: 'INACTIVE' })),
  approvedBy: nameAndRole(request.approver),
  oloHistory: request.history,
});

/** The request with the requested or decided change. */
export const stopReply = (request: ChannelRequest): StopRequestReply => {
  const { change, storeId } = request;
  const types = new Set([
    ...heldChannels(request).map(({ type }) => type),
    ...(change?.types ?? []),
  ]);
  return {
    ...requestEntry(request),
    storeId,
    channels: [...types].map((type) => reference({ type })),
    duration: { durationInMins: longestAsked(request) },
  };
};

const LIVE_NAMES: Record<string, string> = {
  ZOMATO: 'ZOMATO',
  SWIGGY: 'SWIGGY',
  OADELIVERY: 'Own App- Delivery',
  OADITA: 'Own App- DITA',
};

const linkTo = (request: ChannelRequest, channel: RequestedChannel): RequestLink => {
  const { status } = request;
  const passing: Partial<Record<RequestedChannel['state'], string>> = {
    STOPPING: 'PROCESSING',
    RESUMING: 'CLOSURE_PROCESSING',
  };
  return {
    reqId: String(request.requestId),
    currentStatus: passing[channel.state] ?? status,
    masterStatus: ['PENDING', 'PROCESSING', 'CLOSURE_PROCESSING'].includes(status)
      ? status
      : 'ACTIVATED',
    resumingAt: text(endOf(channel)),
  };
};

export const liveChannels = (storeId: string): LiveChannel[] =>
  channelsAt(storeId).map(({ type, hold, isOff }) => {
    const state = {
      status: !isOff,
      error: null,
      olorequest: hold ? linkTo(hold.request, hold.requested) : null,
    };
    const row = { channelName: LIVE_NAMES[type], ...state };
    if (type !== 'OADITA') return row;
    const subChannels = ['Dine In', 'Takeaway'].map((channelName) => ({ channelName, ...state }));
    return { ...row, subChannels };
  });

const offChannels = (storeId: string) => channelsAt(storeId).filter(({ isOff }) => isOff);

export const storeStatusOf = (storeId: string) => {
  const off = offChannels(storeId).length;
  if (off === 0) return 'ONLINE';
  return off === channelsAt(storeId).length ? 'FULLY_OFFLINE' : 'PARTIALLY_OFFLINE';
};

/** A store with channels that are off. */
export const offlineStore = (storeId: string): YourStore => {
  const { storeAddress, city, circle, region } = storeBy(storeId);
  const off = offChannels(storeId);
  const holds = off.flatMap(({ hold }) => hold ?? []);
  return {
    storeId,
    storeAddress,
    storeRegion: { city, circle, region },
    duration: { endTime: text(Math.max(...holds.map(({ requested }) => endOf(requested)))) },
    channels: off.map(reference),
    reason: holds.at(-1)?.requested.reason,
  };
};

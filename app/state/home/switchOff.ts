import { AppConstants } from '@/core/constants';
import type { ChannelStatus, StoreStatus } from './homeState';

/** The channels of a store that take no orders. */
export const getStopped = (status: StoreStatus | null | undefined): ChannelStatus[] =>
  status?.channelStatus?.filter((channel) => channel.status === AppConstants.OFF) ?? [];

/** By the server's count where there is one: phone clocks may be wrong. */
const getEnd = ({ remainingTime, actionTimeStamp, stopFor }: ChannelStatus, now: number) =>
  remainingTime == null
    ? new Date(actionTimeStamp).getTime() + Number(stopFor) * 60_000
    : now + remainingTime * 1000;

/**
 * When the last of the channels may take orders again, by the phone's clock, for a status that came
 * now; null if that can't be told.
 */
export const getSwitchOffEnd = (stopped: ChannelStatus[], now = Date.now()): number | null => {
  const end = Math.max(...stopped.map((channel) => getEnd(channel, now)));
  return Number.isFinite(end) ? end : null;
};

/** The channels with their ends by the phone's clock, for a status that came now. */
export const withEnds = (stopped: ChannelStatus[], now = Date.now()): ChannelStatus[] =>
  stopped.map((channel) => ({ ...channel, end: getEnd(channel, now) }));

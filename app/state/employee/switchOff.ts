import { AppConstants } from '@/core/constants';
import type { ChannelStatus, StoreStatus } from './records';

/** The store's channels that are off. */
export const getStopped = (status: StoreStatus | null | undefined): ChannelStatus[] =>
  status?.channelStatus?.filter((channel) => channel.status === AppConstants.OFF) ?? [];

/** Uses the server's remaining time where given, because phone clocks may be wrong. */
const getEnd = ({ remainingTime, actionTimeStamp, stopFor }: ChannelStatus, now: number) =>
  remainingTime == null
    ? new Date(actionTimeStamp).getTime() + Number(stopFor) * 60_000
    : now + remainingTime * 1000;

/** When the last channel may take orders again, by the phone's clock. Null if unknown. */
export const getSwitchOffEnd = (stopped: ChannelStatus[], now = Date.now()): number | null => {
  const end = Math.max(...stopped.map((channel) => getEnd(channel, now)));
  return Number.isFinite(end) ? end : null;
};

/** Adds the end of each switch-off, by the phone's clock. */
export const withEnds = (stopped: ChannelStatus[], now = Date.now()): ChannelStatus[] =>
  stopped.map((channel) => ({ ...channel, end: getEnd(channel, now) }));

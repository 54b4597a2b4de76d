import { AppConstants } from '@/core/constants';
import { getDurationObj } from '@/core/utils/dates';
import type { ChannelStatus, StoreStatus } from './state';

/** The channels of a store that take no orders. */
export const getStopped = (status: StoreStatus | null | undefined): ChannelStatus[] =>
  status?.channelStatus?.filter((channel) => channel.status === AppConstants.OFF) ?? [];

/** When the last of the channels may take orders again; NaN if that can't be told. */
export const getSwitchOffEnd = (stopped: ChannelStatus[]): number => {
  const longest = getDurationObj(stopped);
  if (!longest) return Number.NaN;
  return new Date(longest.actionTimeStamp).getTime() + Number(longest.stopFor) * 60_000;
};

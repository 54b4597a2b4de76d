import { convertTimeToUtcTime } from '@/core/utils/dates';
import type { ChannelAction } from '../records';

/** What is chosen for a channel: how many minutes longer it is to stay off. */
export interface ExtendedChannel {
  isSelected?: boolean;
  newStopFor?: number;
}

/** By the channel's code. */
export type Extended = Record<string, ExtendedChannel | undefined>;

/** Somebody has ticked channels, and none of them lacks its time. */
export const enabledSubmitButton = (extended: Extended, actions: ChannelAction[]) => {
  const ticked = actions.filter(({ type }) => extended[type]?.isSelected);
  return ticked.length > 0 && ticked.every(({ type }) => extended[type]?.newStopFor);
};

export const getExtendActions = (extended: Extended, actions: ChannelAction[]): ChannelAction[] =>
  actions.flatMap(({ type, reason, stopFor }) => {
    const { isSelected, newStopFor = stopFor } = extended[type] ?? {};
    if (!isSelected) return [];
    const actionTimeStamp = convertTimeToUtcTime();
    return { action: 'EXTEND', actionTimeStamp, reason, type, stopFor: newStopFor };
  });

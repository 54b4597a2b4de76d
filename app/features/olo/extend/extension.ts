import { convertTimeToUtcTime } from '@/core/utils/dates';
import type { ChannelAction } from '../records';

/** A channel's selection and its additional minutes. */
export interface ExtendedChannel {
  isSelected?: boolean;
  newStopFor?: number;
}

/** By channel code. */
export type Extended = Record<string, ExtendedChannel | undefined>;

/** Whether channels are ticked and all of them have an additional time. */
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

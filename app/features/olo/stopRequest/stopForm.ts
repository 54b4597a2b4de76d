import { AppConstants } from '@/core/constants';
import { STOPOLO_CHANNEL_TYPE } from '@/core/constants/shared';
import { isEmptyString } from '@/core/utils';
import { convertTimeToUtcTime } from '@/core/utils/dates';
import type { ChannelAction, ChannelEntry } from '../records';

const { CUSTOM_REASON_TYPE, MAINTENANCE_REASON_TYPE } = AppConstants;
const { ALL } = STOPOLO_CHANNEL_TYPE;

/** What a request that is about to be sent wants of a channel. */
export type RequestedChannel = Pick<ChannelAction, 'type' | 'channel' | 'stopFor' | 'reason'>;

export interface ChosenReason {
  reason: string;
  /** Of "Maintenance". */
  subReason?: string;
  /** What people type for "Others". */
  details?: string;
}

/** A channel of the form, or all of them as one, with what is chosen for it. */
export type ChosenChannel = RequestedChannel & ChosenReason;

export const isAll = ({ type }: { type: string }) => type === ALL;

/** All channels are chosen alone, and then there is no other to choose. */
export const tapChannel = (chosen: ChosenChannel[], tapped: ChosenChannel) => {
  const others = chosen.filter(({ type }) => type !== tapped.type);
  if (others.length < chosen.length) return others;
  if (isAll(tapped)) return [tapped];
  return chosen.some(isAll) ? chosen : [...chosen, tapped];
};

export const isMaintenance = ({ reason }: ChosenReason) => reason === MAINTENANCE_REASON_TYPE;
export const isCustom = ({ reason }: ChosenReason) => reason === CUSTOM_REASON_TYPE;

/** False while a reason needs to be told more closely. */
export const isReasonComplete = (chosen: ChosenReason) => {
  if (isMaintenance(chosen)) return Boolean(chosen.subReason);
  return !isCustom(chosen) || !isEmptyString(chosen.details);
};

export const getReasonText = ({ reason, subReason }: ChosenReason) =>
  subReason ? `${reason}- ${subReason}` : reason;

/** As the server takes it. */
export const toRequest = ({ type, channel, stopFor, ...chosen }: ChosenChannel) => {
  const { subReason, details } = chosen;
  const reason = subReason ? `${chosen.reason}/${subReason}` : details || chosen.reason;
  return { type, channel, stopFor, reason: reason.trim() } satisfies RequestedChannel;
};

/** The channels to switch off, as the server takes them. */
export const getStopActions = (channels: RequestedChannel[], ofStore: ChannelEntry[]) => {
  const wanted = channels.some(isAll)
    ? ofStore.map(({ type }) => ({ ...channels[0], type }))
    : channels;
  return wanted.map(
    ({ type, stopFor, reason }): ChannelAction => ({
      type,
      action: 'STOP',
      actionTimeStamp: convertTimeToUtcTime(),
      stopFor,
      reason,
    }),
  );
};

/** One line of several values, cut after a number of characters. */
export const joinShortly = (values: (string | undefined)[], limit: number) => {
  const text = values.join(', ');
  return text.length > limit ? `${text.slice(0, limit)}...` : text;
};

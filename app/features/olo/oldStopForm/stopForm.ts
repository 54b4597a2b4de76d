import { AppConstants } from '@/core/constants';
import { STOPOLO_CHANNEL_TYPE } from '@/core/constants/shared';
import { isEmptyString } from '@/core/utils';
import { convertTimeToUtcTime } from '@/core/utils/dates';
import type { ChannelAction, ChannelEntry } from '../records';

const { CUSTOM_REASON_TYPE, MAINTENANCE_REASON_TYPE } = AppConstants;
const { ALL } = STOPOLO_CHANNEL_TYPE;

/** A channel of the request. */
export type RequestedChannel = Pick<ChannelAction, 'type' | 'channel' | 'stopFor' | 'reason'>;

export interface ChosenReason {
  reason: string;
  /** For "Maintenance". */
  subReason?: string;
  /** The typed text for "Others". */
  details?: string;
}

/** A ticked channel, or the entry for all channels, with its values. */
export type ChosenChannel = RequestedChannel & ChosenReason;

export const isAll = ({ type }: { type: string }) => type === ALL;

/** "All channels" excludes the single channels. */
export const tapChannel = (chosen: ChosenChannel[], tapped: ChosenChannel) => {
  const others = chosen.filter(({ type }) => type !== tapped.type);
  if (others.length < chosen.length) return others;
  if (isAll(tapped)) return [tapped];
  return chosen.some(isAll) ? chosen : [...chosen, tapped];
};

export const isMaintenance = ({ reason }: ChosenReason) => reason === MAINTENANCE_REASON_TYPE;
export const isCustom = ({ reason }: ChosenReason) => reason === CUSTOM_REASON_TYPE;

/** False while a sub-reason or a text is missing. */
export const isReasonComplete = (chosen: ChosenReason) => {
  if (isMaintenance(chosen)) return Boolean(chosen.subReason);
  return !isCustom(chosen) || !isEmptyString(chosen.details);
};

export const getReasonText = ({ reason, subReason }: ChosenReason) =>
  subReason ? `${reason}- ${subReason}` : reason;

/** Converts a channel to the format of the request. */
export const toRequest = ({ type, channel, stopFor, ...chosen }: ChosenChannel) => {
  const { subReason, details } = chosen;
  const reason = subReason ? `${chosen.reason}/${subReason}` : details || chosen.reason;
  return { type, channel, stopFor, reason: reason.trim() } satisfies RequestedChannel;
};

/** The body's list of channels to switch off. */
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

/** Joins the values and cuts the text after `limit` characters. */
export const joinShortly = (values: (string | undefined)[], limit: number) => {
  const text = values.join(', ');
  return text.length > limit ? `${text.slice(0, limit)}...` : text;
};

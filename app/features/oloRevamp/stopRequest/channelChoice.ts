import {
  OLO_CHANNEL_LABELS,
  OLO_CHANNEL_TYPE,
  OLO_LIVE_STATUS_CHANNEL_NAMES,
  OLO_STATUS_MESSAGE,
} from '@/core/constants';
import { oloRevamp } from '@/core/constants/shared';
import { getStatusValue } from '../channels';
import type { Channel, LiveChannel, RequestDetails } from '../records';

const { inactive, notApplicable } = oloRevamp.channelStatus;

/** A channel with a check box, which its status may lock. */
export interface ChannelEntry extends Channel {
  label: string;
}

const ENTRIES = Object.values(OLO_CHANNEL_TYPE).map((channelType) => ({
  channelType,
  label: OLO_CHANNEL_LABELS[channelType],
}));

export const isChannelInactive = ({ channelStatus }: Channel) => channelStatus === inactive;
export const isChannelUnavail = ({ channelStatus }: Channel) => channelStatus === notApplicable;
const isLocked = (channel: Channel) => isChannelInactive(channel) || isChannelUnavail(channel);

/** Channels without a known status can't be selected. Those that are off can. */
export const getChannelsToStop = (live?: LiveChannel[] | null): ChannelEntry[] =>
  (live ?? []).flatMap((channel) => {
    const entry = ENTRIES.find(
      ({ channelType }) => OLO_LIVE_STATUS_CHANNEL_NAMES[channelType] === channel.channelName,
    );
    if (!entry) return [];
    const status = getStatusValue(channel)?.status;
    const isOut = status === OLO_STATUS_MESSAGE.UNAVAILABLE || status === OLO_STATUS_MESSAGE.EMPTY;
    return [isOut ? { ...entry, channelStatus: notApplicable } : entry];
  });

/** All channels. Those of the request have their status, which locks them. */
export const getChannelsToAdd = ({ channels }: RequestDetails): ChannelEntry[] =>
  ENTRIES.map((entry) => {
    const held = channels?.find(({ channelType }) => channelType === entry.channelType);
    return held?.channelStatus ? { ...entry, channelStatus: held.channelStatus } : entry;
  });

export const isItemSelected = (selection: Channel[], { channelType }: Channel) =>
  selection.some((one) => one.channelType === channelType);

const { ZOMATO, SWIGGY, OADELIVERY } = OLO_CHANNEL_TYPE;
/**
 * Their orders are delivered by the own app's riders, so they are switched off together with it.
 */
const AGGREGATORS: string[] = [ZOMATO, SWIGGY];

interface Tapped {
  selection: ChannelEntry[];
  /** True if people have to be told that Zomato and Swiggy follow the own app's delivery. */
  isExplained: boolean;
}

export const tapChannel = (
  selection: ChannelEntry[],
  tapped: ChannelEntry,
  entries: ChannelEntry[],
): Tapped => {
  const isSelected = isItemSelected(selection, tapped);
  const without = (types: string[]) =>
    selection.filter(({ channelType }) => !types.includes(channelType));

  if (tapped.channelType === OADELIVERY) {
    if (isSelected) return { selection: without([OADELIVERY, ...AGGREGATORS]), isExplained: false };
    const followers = AGGREGATORS.flatMap(
      (type) => entries.find(({ channelType }) => channelType === type) ?? [],
    ).filter((entry) => !isItemSelected(selection, entry));
    return {
      selection: [...selection, tapped, ...followers],
      isExplained: followers.some((entry) => !isLocked(entry)),
    };
  }

  const isBound =
    AGGREGATORS.includes(tapped.channelType) &&
    [OADELIVERY, ...AGGREGATORS].every((channelType) => isItemSelected(selection, { channelType }));
  if (isBound) return { selection, isExplained: true };
  return {
    selection: isSelected ? without([tapped.channelType]) : [...selection, tapped],
    isExplained: false,
  };
};

import { OLOSTATUS } from '@/core/constants';
import { isDineInChannel } from '../channels';
import type { LiveChannel, LiveStatus } from '../records';

/** The possible actions for a store's channels. */
type LiveAction = 'turnOff' | 'waitForApproval' | 'waitForProcessing' | 'changeOrResume';

const PENDING: string[] = [OLOSTATUS.PENDING];
const PROCESSING: string[] = [
  OLOSTATUS.PROCESSING,
  OLOSTATUS.CLOSUREPROCESSING,
  OLOSTATUS.MODIFICATIONAPPROVEDANDPROCESSING,
];
const ACTIVE: string[] = [
  OLOSTATUS.ACTIVATED,
  OLOSTATUS.MODIFICATIONAPPROVALPENDING,
  OLOSTATUS.PARTIALLY_ACTIVATED,
  OLOSTATUS.MODIFICATIONFAILED,
];

const isIn = (statuses: string[]) => (channel?: LiveChannel) =>
  statuses.includes(channel?.olorequest?.currentStatus ?? '');

/** Whether a channel is off without a request while another one has an active request. */
const hasStray = (channels: LiveChannel[]) =>
  channels.some(({ olorequest }) => olorequest?.masterStatus === OLOSTATUS.ACTIVATED) &&
  channels
    .flatMap((channel) => [channel, ...(channel.subChannels ?? [])])
    .some(({ status, olorequest }) => status === false && olorequest === null);

export const getLiveAction = ({ channelStatus }: LiveStatus): LiveAction => {
  const channels = channelStatus ?? [];
  const dineIn = channels.find(isDineInChannel)?.subChannels ?? [];
  // The first other channel with a request decides for all.
  const other = channels.find((channel) => !isDineInChannel(channel) && channel.olorequest);
  const isSome = (statuses: string[]) => [other, ...dineIn].some(isIn(statuses));

  const isDineInPending = dineIn.length > 0 && dineIn.every(isIn(PENDING));
  if (isDineInPending || isIn(PENDING)(other)) return 'waitForApproval';
  if (channels.every(({ status, olorequest }) => status === true && olorequest === null)) {
    return 'turnOff';
  }
  if (isSome(PROCESSING)) return 'waitForProcessing';
  return isSome(ACTIVE) || hasStray(channels) ? 'changeOrResume' : 'turnOff';
};

/*
 * Turns a channel's live status into what the screens show: a text, two colours and a sign.
 * getStatusValue is the way in: it settles errors first, hands dine-in channels to rules of their
 * own and looks the others up in one of two tables, depending on whether the channel is on. Most
 * results are shared constants, so callers must not modify them. The other helpers find a
 * channel's request, type and picture.
 */
import {
  OLO_CHANNEL_TYPE,
  OLO_LIVE_STATUS_CHANNEL_NAMES,
  OLO_STATUS_MESSAGE,
  OLOSTATUS,
} from '@/core/constants';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import type { Picture } from '@/core/theme/images';
import { isEmpty } from '@/core/utils';
import { formattedDateTime } from '@/core/utils/dates';
import type { LiveChannel, LiveStatus, RequestLink } from './records';

const { zomatoIcon, swiggyIcon, brontalIcon, oloOnSwitch } = Images.olo_revamp;

/** How a channel's live status is displayed. */
export interface StatusValue {
  /** Empty if the channel is off without a request. */
  status: string;
  colorValue: string;
  borderColor: string;
  /** The colour of a pulsing dot, or the picture of the switch that resumes the channel. */
  imagePath?: 'green' | 'red' | Picture;
}

/**
 * Mind the order of the arguments: the border colour comes last, after the picture, although it
 * follows the text colour in the result.
 */
const shown = (
  status: string,
  colorValue: string,
  imagePath: StatusValue['imagePath'],
  borderColor: string,
): StatusValue => ({ status, colorValue, borderColor, imagePath });

const { red, statusYellow: yellow } = colors;
const { ONLINE, APPROVED_TURN_OFF, PENDING_APPROVAL, PROCESSING_TURN_ON, UNAVAILABLE, EMPTY } =
  OLO_STATUS_MESSAGE;

const UNKNOWN = shown(UNAVAILABLE, '#A2A2A2', undefined, 'transparent');
const ON = shown(ONLINE, '#808080', 'green', 'transparent');
/** The channel still takes orders although its request is active. */
const STILL_ON = shown(ONLINE, '#808080', oloOnSwitch, red);
const OFF = shown(EMPTY, red, 'red', red);
const WAITING = shown(PENDING_APPROVAL, yellow, 'green', yellow);
const TURNING_ON = shown(PROCESSING_TURN_ON, yellow, 'red', red);
/**
 * Used unchanged for a channel that is already off. The table for channels that are on replaces
 * the green dot with a red one.
 */
const TURNING_OFF = shown(APPROVED_TURN_OFF, yellow, 'green', yellow);

/**
 * A function instead of a constant, because the text contains the request's own time: 15:05
 * becomes "Resuming at 3.05PM".
 */
const resuming = ({ resumingAt }: RequestLink) =>
  shown(
    `${getText('resumingAt')} ${formattedDateTime(resumingAt, 'h.mmA')}`,
    red,
    oloOnSwitch,
    red,
  );

/**
 * Keyed by the current status of the request. A status without an entry gives undefined, and the
 * channel is then shown without text or sign.
 */
const WHILE_ON: Record<string, StatusValue> = {
  [OLOSTATUS.MODIFICATIONAPPROVEDANDPROCESSING]: TURNING_ON,
  [OLOSTATUS.CLOSUREPROCESSING]: TURNING_ON,
  [OLOSTATUS.PENDING]: WAITING,
  [OLOSTATUS.PROCESSING]: { ...TURNING_OFF, imagePath: 'red' },
  [OLOSTATUS.ACTIVATED]: STILL_ON,
};

/**
 * Holds finished values as well as the function above, which getStatusValue calls with the
 * request.
 */
const WHILE_OFF: Record<string, StatusValue | typeof resuming> = {
  [OLOSTATUS.ACTIVATED]: resuming,
  [OLOSTATUS.MODIFICATIONAPPROVEDANDPROCESSING]: resuming,
  [OLOSTATUS.PARTIALLY_ACTIVATED]: resuming,
  [OLOSTATUS.MODIFICATIONFAILED]: resuming,
  [OLOSTATUS.MODIFICATIONAPPROVALPENDING]: resuming,
  [OLOSTATUS.PROCESSING]: TURNING_OFF,
  [OLOSTATUS.CLOSUREPROCESSING]: TURNING_ON,
};

export const isDineInChannel = ({ channelName }: LiveChannel) =>
  channelName === OLO_LIVE_STATUS_CHANNEL_NAMES.OADITA;

/** The request of a channel. Dine-in and takeaway have it in their two parts. */
export const getChannelRequest = (channel: LiveChannel): RequestLink | undefined =>
  (isDineInChannel(channel)
    ? channel.subChannels?.find(({ olorequest }) => olorequest)?.olorequest
    : undefined) ??
  channel.olorequest ??
  undefined;

/** The first request that one of the store's channels refers to. */
export const findFirstOloRequestId = (live?: LiveStatus) =>
  live?.channelStatus
    ?.flatMap((channel) => [channel, ...(channel.subChannels ?? [])])
    .find(({ olorequest }) => olorequest?.reqId)?.olorequest?.reqId ?? null;

/** The type of a channel in the live status. */
export const channelMapper = ({ channelName }: LiveChannel) =>
  Object.values(OLO_CHANNEL_TYPE).find(
    (type) => OLO_LIVE_STATUS_CHANNEL_NAMES[type] === channelName,
  ) ?? OLO_CHANNEL_TYPE.OADELIVERY;

/**
 * The order of the checks decides. A pending part wins over everything else, then a channel that
 * is on is either closing its request or simply on. Only a channel that is not on gets further:
 * with one ACTIVATED part it passes the checks for off and processing and ends with its resuming
 * time.
 */
const dineInStatus = (channel: LiveChannel): StatusValue | undefined => {
  const { status, olorequest } = channel;
  const subChannels = channel.subChannels ?? [];
  // Skips parts without a request and gives false if there are no parts, so a channel that is on
  // with unknown parts is shown as on.
  const some = (test: (request: RequestLink) => boolean) =>
    subChannels.some((part) => part.olorequest && test(part.olorequest));
  // Accepts a match in either status of a request, while the check for closing below looks at the
  // current status alone.
  const has = (word: string) =>
    some(({ masterStatus, currentStatus }) => masterStatus === word || currentStatus === word);

  if (has(OLOSTATUS.PENDING)) return WAITING;
  if (status) {
    const isClosing = some(({ currentStatus }) => currentStatus === OLOSTATUS.CLOSUREPROCESSING);
    return isClosing ? TURNING_ON : ON;
  }
  const isOff = (part: LiveChannel) => part.status === false && part.olorequest === null;
  // One part that is off without a request is enough, even if another part has one. Null is
  // compared strictly, so an undefined request does not count as none.
  if (status === false && olorequest === null && subChannels.some(isOff)) return OFF;
  if (has(OLOSTATUS.PROCESSING)) return TURNING_OFF;
  const request = getChannelRequest(channel);
  return request && resuming(request);
};

/** The display of a channel's live status; undefined for unknown states. */
export const getStatusValue = (channel: LiveChannel): StatusValue | undefined => {
  const { status, error, olorequest } = channel;
  // Only an explicit null means that there is no error. An undefined error is shown as unavailable
  // too, whatever the other fields say.
  if (error !== null) return UNKNOWN;
  if (isDineInChannel(channel)) return dineInStatus(channel);
  // Null says that there is no request, so the switch state alone decides. An undefined or empty
  // request says nothing reliable and gives no display.
  if (olorequest === null) return status ? ON : OFF;
  if (!olorequest || isEmpty(olorequest)) return undefined;
  const found = (status ? WHILE_ON : WHILE_OFF)[olorequest.currentStatus ?? ''];
  return typeof found === 'function' ? found(olorequest) : found;
};

/**
 * Upper-casing makes the match independent of the case of the channel's name. Any other name, and
 * a missing one, gets brontalIcon.
 */
export const getChannelImage = ({ channelName }: LiveChannel): Picture => {
  const name = channelName?.toUpperCase();
  if (name === OLO_LIVE_STATUS_CHANNEL_NAMES.ZOMATO) return zomatoIcon;
  return name === OLO_LIVE_STATUS_CHANNEL_NAMES.SWIGGY ? swiggyIcon : brontalIcon;
};

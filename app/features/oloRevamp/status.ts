import type { IconLineProps } from '@/components/requests/IconLine';
import { formatDuration, getChannelNameList } from '@/components/sheets/AllReqSuccessDetails';
import {
  OLO_HISTORY_STATUS as EVENT,
  OLO_RESUME_CHANNEL_NAMES,
  OLO_VIEW_STATUS,
  OLOSTATUS,
} from '@/core/constants';
import { getText, type TextKey } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import type { Picture } from '@/core/theme/images';
import { isEmpty } from '@/core/utils';
import { formattedDateTime } from '@/core/utils/dates';
import type { Channel, Duration, HistoryEvent, RequestEntry, Time } from './records';

// The status of a request

type Request = Pick<RequestEntry, 'currentStatus' | 'duration'>;

interface Line {
  imagePath: Picture;
  textColor: string;
}

interface Badge {
  status: string;
  color: string;
  bgColor: string;
}

interface Shown {
  text: TextKey | ((duration: Duration) => string);
  line: Line;
  badge: Badge;
}

const { clockYellow, timerGreenIcon, timerRedIcon, timeBlackIcon } = Images.olo_revamp;

const WAITS: Line = { imagePath: clockYellow, textColor: colors.textYellow };
const WORKS: Line = { imagePath: timerGreenIcon, textColor: colors.green };
const FAILED: Line = { imagePath: timerRedIcon, textColor: colors.red };
const ENDED: Line = { imagePath: timeBlackIcon, textColor: '#595959' };

/** A text on a tint of its own colour. */
const badge = (status: string, color: string, alpha: string): Badge => ({
  status,
  color,
  bgColor: `${color}${alpha}`,
});
const PENDING = badge(OLO_VIEW_STATUS.PENDING, colors.textYellow, '35');
const ACTIVE = badge(OLO_VIEW_STATUS.ACTIVE, colors.green, '35');
const CLOSED = badge(OLO_VIEW_STATUS.CLOSED, colors.suvaGrey, '40');

const clock = (time?: Time | null) => formattedDateTime(time, 'hh:mm A');
const resumes = ({ endTime }: Duration) => `${getText('requestActiveUntil')} ${clock(endTime)}`;
const ended = ({ startTime, endTime }: Duration) =>
  `${getText('ended')} ${clock(startTime)} - ${clock(endTime)}, ${formattedDateTime(endTime, 'DD MMM YYYY')}`;

const STATUSES: Record<string, Shown> = {
  [OLOSTATUS.PENDING]: { text: 'awatingApproval', line: WAITS, badge: PENDING },
  [OLOSTATUS.PROCESSING]: { text: 'approvedTurnOff', line: WAITS, badge: PENDING },
  [OLOSTATUS.ACTIVATED]: { text: resumes, line: WORKS, badge: ACTIVE },
  [OLOSTATUS.PARTIALLY_ACTIVATED]: { text: resumes, line: WORKS, badge: ACTIVE },
  [OLOSTATUS.MODIFICATIONAPPROVALPENDING]: {
    text: 'awaitingModification',
    line: WAITS,
    badge: ACTIVE,
  },
  [OLOSTATUS.MODIFICATIONAPPROVEDANDPROCESSING]: {
    text: 'modicationApproved',
    line: WORKS,
    badge: ACTIVE,
  },
  [OLOSTATUS.MODIFICATIONFAILED]: { text: 'rejectModification', line: FAILED, badge: ACTIVE },
  [OLOSTATUS.CLOSUREPROCESSING]: { text: 'turnOnProcess', line: WORKS, badge: ACTIVE },
  [OLOSTATUS.CLOSUREPROCESSINGFAILED]: { text: 'turnOnFail', line: FAILED, badge: CLOSED },
  [OLOSTATUS.PROCESSINGFAILED]: { text: 'turnOffFail', line: FAILED, badge: CLOSED },
  [OLOSTATUS.REJECTED]: { text: 'requestReject', line: FAILED, badge: CLOSED },
  [OLOSTATUS.STALE]: { text: 'expired', line: FAILED, badge: CLOSED },
  [OLOSTATUS.CLOSED]: { text: ended, line: ENDED, badge: CLOSED },
};
const UNKNOWN: Shown = { text: 'awatingApproval', line: ENDED, badge: CLOSED };

const getShown = ({ currentStatus }: Request) => STATUSES[currentStatus ?? ''] ?? UNKNOWN;

export const getRequestStatusMessage = (request: Request): string => {
  const { text } = getShown(request);
  return typeof text === 'function' ? text(request.duration ?? {}) : getText(text);
};

export const getRequestStatusColorAndImage = (request: Request): Line => getShown(request).line;

export const getViewScreenBadgeStatus = (request: Request): Badge => getShown(request).badge;

/** The status of a request, as its card shows it. */
export const getStatusLine = (request: Request): IconLineProps => {
  const { imagePath, textColor } = getRequestStatusColorAndImage(request);
  return {
    icon: imagePath,
    text: getRequestStatusMessage(request),
    look: 'strong',
    color: textColor,
  };
};

// The history of a request

const joined = (separator: string, ...parts: (string | null | undefined)[]) =>
  parts.filter(Boolean).join(separator);

const placed = (title: string, { channels, duration, reason }: HistoryEvent) =>
  joined(
    '\n',
    title,
    getChannelNameList(channels),
    joined(', ', formatDuration(duration?.durationInMins), reason),
  );
const decided = (what: string, { approvedBy }: HistoryEvent) =>
  joined(` ${getText('bySmall')} `, what, joined(' - ', approvedBy?.role, approvedBy?.name));
const turned = (how: string, { channels }: HistoryEvent) =>
  `${getChannelNameList(channels)} ${how}`;

const EVENTS: Record<string, (event: HistoryEvent) => string> = {
  [EVENT.REQUEST_PLACED]: (event) => placed(getText('requestPlaced'), event),
  [EVENT.REQUEST_APPROVED]: (event) => decided(getText('requestIsApproved'), event),
  [EVENT.REQUEST_REJECTED]: (event) => decided(getText('requestReject'), event),
  [EVENT.REQUEST_FAILED]: (event) => turned(getText('failedToTurnOff'), event),
  [EVENT.REQUEST_SUCCESS]: (event) => turned(getText('turnedOff'), event),
  [EVENT.EXTENSION_REQUEST_PLACED]: (event) => placed(getText('awaitingModification'), event),
  [EVENT.EXTENSION_REQUEST_APPROVED]: (event) => decided(getText('modifiedRequestApproved'), event),
  [EVENT.EXTENSION_REQUEST_REJECTED]: (event) => decided(getText('modifiedRequestRejected'), event),
  [EVENT.EXTENSION_REQUEST_FAILED]: (event) => turned(getText('failedToTurnOff'), event),
  [EVENT.REQUEST_CLOSURE_PLACED]: ({ channels }) =>
    `${getText('processingToTurnOn')} ${getChannelNameList(channels)}`,
  [EVENT.REQUEST_CLOSED]: () => getText('requestEnded'),
  [EVENT.PROCESSING_FAILED]: () => getText('rejectedAtOlo'),
  [EVENT.REQUEST_CLOSURE_SUCCESS]: (event) => turned(getText('turnedOn'), event),
  [EVENT.REQUEST_CLOSURE_FAILED]: (event) => turned(getText('turnOnFail'), event),
};

export const getOloHistoryStatusText = (event: HistoryEvent): string =>
  EVENTS[event.oloHistoryEventType]?.(event) ?? event.oloHistoryEventType;

// Resumed channels and periods

export const getResumeChannelNames = (channels?: Channel[] | null): string =>
  channels?.map(({ channelType }) => OLO_RESUME_CHANNEL_NAMES[channelType]).join(', ') ?? 'NA';

export const getResumeDetailsMsg = (answer?: { resumedChannels?: Channel[] } | null): string => {
  if (!answer || isEmpty(answer)) return '';
  const { resumedChannels } = answer;
  const details = resumedChannels?.length === 1 ? 'channelResumeDetails' : 'channelsResumeDetails';
  return `${getResumeChannelNames(resumedChannels)} ${getText(details)}`;
};

/** The server's code for the label of a period. */
export const getSelectedDurationValue = (label: string): string => {
  if (label === getText('thisMonth')) return 'THIS_MONTH';
  return label === getText('lastMonth') ? 'LAST_MONTH' : 'THIS_WEEK';
};

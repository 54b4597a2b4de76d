// Texts for the details of requests.

import dayjs from 'dayjs';
import { RAINMODE } from '@/core/constants';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { isEmpty } from '@/core/utils';
import { type DateValue, formattedDateTime } from '@/core/utils/dates';
import { getServerTime } from '@/network/serverClock';
import type { Duration, Person, RainModeRequest, Restriction } from './records';
import {
  getApprovals,
  getAskedMinutes,
  getExtensionDetails,
  isRequestActive,
  retrieveInfoForActivate,
  retrieveInfoForDeactivate,
} from './rules';

const MINUTE = 60_000;
const NO_DATA = getText('noData');
export const NO_STATUS = getText('statusNotAvailable');

/** The full minutes until a restriction ends. */
export const calculateRemainingMinutes = (duration?: Duration | null) => {
  const left = dayjs(duration?.endTime ?? null).valueOf() - getServerTime();
  return Math.max(0, Math.round(left / MINUTE)) || 0;
};

/** The status with the remaining or the requested minutes. */
export const showRemainingTime = (request: RainModeRequest) => {
  const { duration, requestStatus } = request;
  if (!requestStatus) return NO_DATA;
  const minutes = isRequestActive(request)
    ? calculateRemainingMinutes(duration)
    : (duration?.durationInMins ?? 0);
  return `${requestStatus.statusDetail || NO_STATUS}, ${minutes} ${getText('minutesRemaining')}`;
};

/** What a waiting extension asks for; undefined if none waits. */
export const getAskedTime = (request: RainModeRequest) => {
  const minutes = getAskedMinutes(request);
  return minutes === undefined ? undefined : `${minutes ?? '-'} mins`;
};

/** A time of day, such as "9.05 PM". */
export const convertIsoToReadableTime = (time: DateValue) => {
  const text = formattedDateTime(time, 'h.mm A');
  return text === 'N/A' ? '' : text;
};

/** The approval time of the first extension, or else of the request. */
export const getApprovalTime = (request: RainModeRequest) => {
  const [stage] = [...getExtensionDetails(request), ...getApprovals(request)];
  return stage ? convertIsoToReadableTime(stage.createdDateTime) : NO_DATA;
};

export const getPersonText = (person?: Person | null) =>
  [person?.role, person?.name].filter(Boolean).join(' - ') || '-';

export const getApproverName = (request: RainModeRequest) => {
  const [extension] = getExtensionDetails(request);
  return getPersonText(extension ? extension.extensionApproval?.approver : request.approver);
};

/** The systems that have failed to switch the restrictions on or off. */
export const getSysfailuresInfo = (request: RainModeRequest, isActivate: boolean) =>
  (isActivate ? retrieveInfoForActivate : retrieveInfoForDeactivate)(request)
    .filter(({ isSuccess }) => isSuccess === false)
    .map(({ processingStatus, info }) => ({
      label: /^(OLO|POS|DMS|SDS)_FAILED$/.exec(processingStatus ?? '')?.[1] ?? '',
      status: info ?? '',
    }));

/** The typed reason, if there is one. */
export const getReasonDetails = ({ reason }: RainModeRequest) =>
  (reason?.reason === RAINMODE.REASON.OTHERS ? reason.other : reason?.reason) ?? NO_DATA;

export const getRestrictionTypesAsString = (restrictions?: readonly Restriction[] | null) =>
  (restrictions ?? [])
    .map(
      ({ restrictionLabel, restrictionType }) =>
        restrictionLabel || (RAINMODE.RESTRICTIONS[restrictionType] ?? restrictionType),
    )
    .join(', ');

/** A store's id and its address. */
export const getStoreText = ({ store, storeAddress }: RainModeRequest) =>
  [store || '-', storeAddress].filter(Boolean).join(': ');

const STYLES = {
  ACTIVE: {
    backgroundColor: colors.rainModeGreenBg,
    color: colors.statusGreen,
    statusColor: colors.turtleGreen,
  },
  PENDING: {
    backgroundColor: colors.rainModePending,
    color: colors.statusYellow,
    statusColor: colors.statusYellow,
  },
};

type StatusStyle = Partial<Record<'backgroundColor' | 'color' | 'statusColor', string>>;

/** The colours of a status; undefined if it is unknown. */
export const getStatusStyle = (status?: string | null, isDark = false): StatusStyle => {
  if (status === 'ACTIVE' || status === 'PENDING') return STYLES[status];
  if (status !== 'CLOSED') return {};
  const color = isDark ? colors.greyClosedDark : colors.greyClosedLightDark;
  return { backgroundColor: colors.greyClosed, color, statusColor: color };
};

const DAY = 'DD MMM YY';

/** The label for the period of the list. */
export const showTodayDate = ({
  startDate,
  endDate,
}: Record<'startDate' | 'endDate', DateValue>) =>
  isEmpty(startDate) || isEmpty(endDate)
    ? formattedDateTime(new Date(), DAY)
    : `${formattedDateTime(startDate, DAY)} - ${formattedDateTime(endDate, DAY)}`;

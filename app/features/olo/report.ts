import { AppConstants } from '@/core/constants';
import { OLO_CALENDER_DATE_FORMAT, STOPOLO_DURATIONS_LIST } from '@/core/constants/shared';
import { getText } from '@/core/texts';
import { type DateValue, formattedDateTime, showTodayDate as today } from '@/core/utils/dates';
import type { OloRequest } from './records';

const { REQ_PENDING, REQ_APPROVED, REQ_REJECTED, REQ_COMPLETED } = AppConstants;

const SERVER_DATE = 'YYYY-MM-DD';

// The filter

/** Alone it means every channel. */
export const DEFAULT_CHANNEL_FILTER_SELECTED = 'All';

/** The channels that are chosen once one of them was tapped. */
export const allChannel = (tapped: string, chosen: string[]): string[] => {
  if (chosen.includes(tapped)) return chosen.filter((channel) => channel !== tapped);
  const isAlone = [tapped, ...chosen].includes(DEFAULT_CHANNEL_FILTER_SELECTED);
  return isAlone ? [tapped] : [...chosen, tapped];
};

/** As the server takes them: none for all. */
export const getSelectedChannelList = (chosen: string[]) =>
  chosen[0] === DEFAULT_CHANNEL_FILTER_SELECTED ? [] : chosen;

const rangeOf = (label: string | null) =>
  STOPOLO_DURATIONS_LIST.find((range) => range.label === label);

export const getFromDuration = (label: string | null) => rangeOf(label)?.lower ?? null;
export const getToDuration = (label: string | null) => rangeOf(label)?.upper ?? null;

const isDate = (date: DateValue) => formattedDateTime(date, SERVER_DATE) !== 'N/A';

/** As the server takes it; today for a date that nobody has picked. */
export const getValidDate = (date: DateValue) =>
  formattedDateTime(isDate(date) ? date : Date.now(), SERVER_DATE);

interface Dates {
  startDate?: DateValue;
  endDate?: DateValue;
}

// The list

/** The days that it is about. */
export const showTodayDate = ({ startDate, endDate }: Dates) =>
  isDate(startDate) && isDate(endDate)
    ? [startDate, endDate]
        .map((day) => formattedDateTime(day, OLO_CALENDER_DATE_FORMAT))
        .join(' - ')
    : today();

/** When a request came to stand as it does. */
export const getRequestTime = (format: string, request: OloRequest) => {
  const { requestStatus, submissionTimeStamp, approvalTimeStamp, rejectionTimeStamp } = request;
  if (requestStatus === REQ_PENDING) return formattedDateTime(submissionTimeStamp, format);
  return formattedDateTime(
    requestStatus === REQ_REJECTED ? rejectionTimeStamp : approvalTimeStamp,
    format,
  );
};

/** Where the countdown of a request starts; an ended one has none. */
export const getTimeStamp = ({ requestStatus, approvalTimeStamp, actions }: OloRequest) => {
  if (requestStatus === REQ_COMPLETED) return null;
  return requestStatus === REQ_APPROVED ? approvalTimeStamp : actions?.[0]?.actionTimeStamp;
};

export const makeApprovedReportList = (requests: OloRequest[]) => {
  const isRunning = ({ requestStatus }: OloRequest) => requestStatus === REQ_APPROVED;
  return [
    { title: getText('today'), data: requests.filter(isRunning) },
    { title: getText('Previous'), data: requests.filter((request) => !isRunning(request)) },
  ];
};

import { isOfToday } from '@/components/requests/earlier';
import { AppConstants } from '@/core/constants';
import { OLO_CALENDER_DATE_FORMAT, STOPOLO_DURATIONS_LIST } from '@/core/constants/shared';
import { getText } from '@/core/texts';
import {
  type DateValue,
  formattedDateTime,
  getMaxDuration,
  showTodayDate as today,
} from '@/core/utils/dates';
import type { OloRequest } from './records';

const { REQ_PENDING, REQ_APPROVED, REQ_REJECTED, REQ_COMPLETED } = AppConstants;

const SERVER_DATE = 'YYYY-MM-DD';

// The filter

const rangeOf = (label: string | null) =>
  STOPOLO_DURATIONS_LIST.find((range) => range.label === label);

export const getFromDuration = (label: string | null) => rangeOf(label)?.lower ?? null;
export const getToDuration = (label: string | null) => rangeOf(label)?.upper ?? null;

const isDate = (date: DateValue) => formattedDateTime(date, SERVER_DATE) !== 'N/A';

/** In the server's format; today if no date is selected. */
export const getValidDate = (date: DateValue) =>
  formattedDateTime(isDate(date) ? date : Date.now(), SERVER_DATE);

interface Dates {
  startDate?: DateValue;
  endDate?: DateValue;
}

// The list

/** The label for the days of the list. */
export const showTodayDate = ({ startDate, endDate }: Dates) =>
  isDate(startDate) && isDate(endDate)
    ? [startDate, endDate]
        .map((day) => formattedDateTime(day, OLO_CALENDER_DATE_FORMAT))
        .join(' - ')
    : today();

/** The request extends a running switch-off. */
export const isExtension = ({ actions }: Pick<OloRequest, 'actions'>) =>
  actions?.some(({ action }) => action === 'EXTEND') ?? false;

/** The time at which a request reached its status. */
export const getRequestTime = (format: string, request: OloRequest) => {
  const { requestStatus, submissionTimeStamp, approvalTimeStamp, rejectionTimeStamp } = request;
  if (requestStatus === REQ_PENDING) return formattedDateTime(submissionTimeStamp, format);
  return formattedDateTime(
    requestStatus === REQ_REJECTED ? rejectionTimeStamp : approvalTimeStamp,
    format,
  );
};

/** The start of a request's countdown. Finished requests have none. */
export const getTimeStamp = ({ requestStatus, approvalTimeStamp, actions }: OloRequest) => {
  if (requestStatus === REQ_COMPLETED) return null;
  return requestStatus === REQ_APPROVED ? approvalTimeStamp : actions?.[0]?.actionTimeStamp;
};

/** When the countdowns of running requests end, in milliseconds. */
export const getEnds = (requests: OloRequest[]) =>
  requests
    .filter(({ requestStatus }) => requestStatus === REQ_APPROVED)
    .map(
      (request) =>
        Number(getTimeStamp(request) ?? Number.NaN) +
        Number(getMaxDuration(request.actions)) * 60_000,
    );

/** True for requests that are running or pending, and for those that were made or decided today. */
export const isCurrent = (request: OloRequest) => {
  const { requestStatus, submissionTimeStamp, approvalTimeStamp, rejectionTimeStamp } = request;
  return (
    requestStatus === REQ_PENDING ||
    requestStatus === REQ_APPROVED ||
    isOfToday(submissionTimeStamp, approvalTimeStamp, rejectionTimeStamp)
  );
};

export const makeApprovedReportList = (requests: OloRequest[]) => {
  const isRunning = ({ requestStatus }: OloRequest) => requestStatus === REQ_APPROVED;
  return [
    { title: getText('today'), data: requests.filter(isRunning) },
    { title: getText('Previous'), data: requests.filter((request) => !isRunning(request)) },
  ];
};

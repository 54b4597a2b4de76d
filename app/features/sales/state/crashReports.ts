/*
 * Reports failed sales requests to the crash reporting service, but only for users with the
 * corporate role. The exported function checks the role and starts the report without waiting for
 * it, so the caller can go on handling its error.
 */
import { AppConstants } from '@/core/constants';
import type { AppAction } from '@/core/store';
import { logLine, recordError, setAttributes } from '@/platform/crashReports';

const CrashlyticsConstants = {
  LOG_PREFIX: 'Daily_Sales_Exceptions_',
  ERROR_LOG_PREFIX: 'Error_While_Logging_Daily_Sales_Exceptions_',
  DEFAULT_EMPLOYEE_ID: 'noemployeeid',
};

interface Failed {
  request: AppAction;
  response: unknown;
}

/** Removes access tokens. */
const toText = (value: unknown) =>
  value instanceof Error
    ? value.message
    : String(
        JSON.stringify(value, (field, held) => (/^authorization$/i.test(field) ? undefined : held)),
      );

const logCustomCrashlyticsLogs = async ({ request, response }: Failed) => {
  const { LOG_PREFIX, ERROR_LOG_PREFIX, DEFAULT_EMPLOYEE_ID } = CrashlyticsConstants;
  const { type, requestParams } = request;
  // Runs before the `try`, so it relies on the caller's role check, which doesn't pass when `data`
  // is missing.
  const { employeeId, role, businessDate, eventType } = requestParams.data;
  // Without an employee id the context becomes `Daily_Sales_Exceptions_noemployeeid`.
  const reporter = employeeId ?? DEFAULT_EMPLOYEE_ID;
  try {
    recordError(new Error(toText(response)), `${LOG_PREFIX}${reporter}`);
    logLine('Logging error details for Daily Sales.');
    await setAttributes({
      request: toText({ type, requestParams }),
      response: toText(response),
      employeeId: String(reporter),
      role,
      businessDate,
      eventType,
      url: requestParams.url,
    });
  } catch (error) {
    // Nobody awaits the report, so its own failure is recorded here under a different prefix.
    recordError(new Error(toText(error)), `${ERROR_LOG_PREFIX}${reporter}`);
  }
};

/** Reports missing figures of the head office. */
export const recordCustomCrashlyticsLogs = (failed: Failed): void => {
  if (failed.request.requestParams.data?.role === AppConstants.CORPORATE) {
    logCustomCrashlyticsLogs(failed);
  }
};

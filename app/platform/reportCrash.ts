import { recordError } from './crashReports';

/** A line of a stack, in the forms of all engines. */
const PLACE = /(^\s*at |@).*:\d+:\d+\)?$/;

/**
 * Reports an error that the app has caught: its kind and its place in the code. Its text may repeat
 * what people have typed, so that is left out.
 */
export const reportCrash = (caught: unknown, where: string): void => {
  const isError = caught instanceof Error;
  const report = new Error(isError ? caught.name : `Thrown ${typeof caught}`);
  const places = isError ? (caught.stack ?? '').split('\n').filter((line) => PLACE.test(line)) : [];
  report.stack = [report.message, ...places].join('\n');
  try {
    recordError(report, where);
  } catch {
    // A report never does more harm than the crash.
  }
};

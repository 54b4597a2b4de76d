import {
  getCrashlytics,
  log,
  setAttributes as sendAttributes,
  recordError as sendError,
} from '@react-native-firebase/crashlytics';

/** Reports a caught error. */
export const recordError = (error: Error, name: string): void =>
  sendError(getCrashlytics(), error, name);

export const logLine = (text: string): void => log(getCrashlytics(), text);

export const setAttributes = async (attributes: Record<string, string>): Promise<void> => {
  await sendAttributes(getCrashlytics(), attributes);
};

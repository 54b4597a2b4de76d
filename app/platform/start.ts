import { recordError } from './crashReports';

/** Runs what shows the app. */
export const start = (run: () => void) => {
  run();
  // Phones end an app for a press or a timer that fails, though everything else still works.
  if (!__DEV__) ErrorUtils.setGlobalHandler((error) => recordError(error, 'Uncaught error'));
};

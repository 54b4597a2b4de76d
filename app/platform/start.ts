import { reportCrash } from './reportCrash';

/** Starts the app. */
export const start = (run: () => void) => {
  run();
  // An error in a press handler or a timer would close the app, although everything else still
  // works.
  if (!__DEV__) ErrorUtils.setGlobalHandler((error) => reportCrash(error, 'Uncaught error'));
};

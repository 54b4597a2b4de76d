/** Runs what shows the app. */
export const start = (run: () => void) => run();

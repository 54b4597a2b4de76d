/**
 * Runs after the bundle's own script. Otherwise browsers parse all source code again for the line
 * numbers of the first caught error.
 */
export const start = (run: () => void) => queueMicrotask(run);

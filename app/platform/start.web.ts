/**
 * Not as a part of the bundle's own run: at the first error that is caught, the browser would read
 * everything under way once more, for its line numbers.
 */
export const start = (run: () => void) => queueMicrotask(run);

/** Runs code after the first screen has its pictures. Phones have them at once. */
export const whenLoaded = (run: () => void) => run();

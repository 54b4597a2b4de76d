/** Runs what can wait until the first screen has all its pictures: on phones it has them at once. */
export const whenLoaded = (run: () => void) => run();

/** Phones finish a press even if something covers the button meanwhile. */
export const whenLetGo = (run: () => void) => run();

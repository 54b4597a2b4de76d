/** Not needed: phones have all code. */
export const loadSharedCode = (): Promise<void> | undefined => undefined;

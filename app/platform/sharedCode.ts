/** Phones carry all code with them. */
export const loadSharedCode = (): Promise<void> | undefined => undefined;

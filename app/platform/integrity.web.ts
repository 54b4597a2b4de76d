/** A browser has nothing to test: its own sandbox stands in. */
export const isCompromised = async (): Promise<boolean> => false;

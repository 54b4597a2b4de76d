/** Browsers can't be checked. */
export const isCompromised = async (): Promise<boolean> => false;

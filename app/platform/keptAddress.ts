/**
 * The prefix of stored files' addresses. They don't contain the app's folder, because it changes
 * with every update.
 */
export const KEPT = 'file://kept/';

export const isKept = (address: unknown): address is string =>
  typeof address === 'string' && address.startsWith(KEPT);

export const nameOf = (address: string) => address.slice(KEPT.length);

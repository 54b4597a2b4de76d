/**
 * What the addresses of kept files begin with, on every platform. They leave out the app's own
 * folder, which moves with every update.
 */
export const KEPT = 'file://kept/';

export const isKept = (address: unknown): address is string =>
  typeof address === 'string' && address.startsWith(KEPT);

export const nameOf = (address: string) => address.slice(KEPT.length);

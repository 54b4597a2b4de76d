import { isSessionOver } from './restService';

/**
 * For a look at the server before a write that replaces a whole record: gives undefined if it fails
 * or takes longer than `limit` milliseconds. Rejects only if the session has ended, so that nothing
 * is sent afterwards.
 */
export const tryFor = <Result>(work: Promise<Result>, limit: number) => {
  const late = new Promise<undefined>((resolve) => setTimeout(resolve, limit));
  return Promise.race([work, late]).catch((error): undefined => {
    if (isSessionOver(error)) throw error;
  });
};

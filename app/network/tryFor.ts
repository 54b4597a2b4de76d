import type { AppAction } from '@/core/store';
import { callServer, isSessionOver } from './restService';

/**
 * For a look at the server before a write that replaces a whole record: gives undefined if it fails
 * or takes longer than `limit` milliseconds. Rejects only if the session has ended, so that nothing
 * is sent afterwards.
 */
export const tryFor = async <Result>(work: Promise<Result>, limit: number) => {
  let timer: number | undefined;
  const late = new Promise<undefined>((resolve) => {
    timer = setTimeout(resolve, limit);
  });
  try {
    return await Promise.race([work, late]);
  } catch (error) {
    if (isSessionOver(error)) throw error;
  } finally {
    clearTimeout(timer);
  }
};

/** The same read with a shorter time limit, so that it occupies no connection afterwards. */
export const within = (limit: number, read: AppAction): AppAction => ({
  ...read,
  requestParams: { ...read.requestParams, limit },
});

/** A look at the server that people wait for, but not longer than `limit`. */
export const lookFor = <Answer>(limit: number, read: AppAction) =>
  tryFor(callServer<Answer | null>(within(limit, read)), limit);

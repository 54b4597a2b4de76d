import { DEFAULT_ERROR_MESSAGE } from '@/core/constants/shared';
import { isEmpty } from '@/core/utils/empty';
import type { ServerError } from './apiClient';

/** The app's own message for failures without a text of the server. */
export const NO_WORDS = 'Network Error';
/** Platform errors may contain the address with its values: only these fields are kept. */
export const NO_ANSWER = { message: NO_WORDS, code: 'ERR_NETWORK' };
/** A timeout: the request may have reached the server. */
export const GIVEN_UP = { ...NO_ANSWER, code: 'ETIMEDOUT' };

/** True if people have cancelled an upload. Unless it also `isLost`, nothing has arrived. */
export const isCancelled = (failure: unknown) =>
  (failure as { isCancelled?: boolean } | null)?.isCancelled === true;

/** True for an answer with an error code, even with an HTTP status of 200. */
export const isRefusal = (answer: unknown) => !isEmpty((answer as ServerError | null)?.error_code);

/** True if no connection was made, so that nothing has changed on the server. */
export const isUnheard = (failure: unknown) =>
  (failure as { code?: string } | null)?.code === 'ERR_NETWORK';

/**
 * True if there was no answer, or only a proxy's error page: the server may still have processed
 * the request.
 */
export const isLost = (failure: unknown) => {
  const { code, status, error, error_code, data } = (failure ?? {}) as ServerError & {
    code?: string;
    data?: unknown;
  };
  if (code === 'ERR_NETWORK' || code === 'ETIMEDOUT' || error === NO_WORDS) return true;
  const isOfService = !isEmpty(error_code) || !isEmpty(data);
  // Some services put a `status` of their own into their answers.
  return typeof status === 'number' && !isOfService && (status < 300 || status >= 500);
};

const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);

/** An error record with plain strings: some servers nest a whole record in `error`. */
export const toRefusal = (answer: unknown): ServerError => {
  const outer: { error?: unknown } = typeof answer === 'object' ? { ...answer } : {};
  const inner = typeof outer.error === 'object' ? outer.error : undefined;
  const refusal: Record<string, unknown> = inner ? { ...outer, error: '', ...inner } : outer;
  const { error, error_description } = refusal;
  return { ...refusal, error: textOf(error), error_description: textOf(error_description) };
};

/** The server's own error message, if there is one. */
export const getReason = ({
  error,
  error_description,
  message,
}: ServerError & { message?: string }) =>
  [error, error_description, message].find((words) => words && words !== NO_WORDS);

/** The error message for people: the server's own, or the general one. */
export const toShow = (failure: unknown): ServerError => {
  const refusal = toRefusal(failure);
  const error_description = refusal.error_description || refusal.error;
  if (error_description) return { ...refusal, error_description };
  return {
    ...DEFAULT_ERROR_MESSAGE,
    ...(isRefusal(refusal) && { error_code: refusal.error_code }),
  };
};

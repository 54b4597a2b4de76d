import { DEFAULT_ERROR_MESSAGE } from '@/core/constants/shared';
import { isEmpty } from '@/core/utils/empty';
import type { ServerError } from './apiClient';

/** Nothing else of such a failure is kept: the platforms' own errors may tell the address. */
export const NO_ANSWER = { message: 'Network Error', code: 'ERR_NETWORK' };
/** It may have reached the server all the same. */
export const GIVEN_UP = { ...NO_ANSWER, code: 'ETIMEDOUT' };

/** True for an answer that says no, also with a status that says yes. */
export const isRefusal = (answer: unknown) => !isEmpty((answer as ServerError | null)?.error_code);

/** True where no server was reached: nothing there has changed. */
export const isUnheard = (failure: unknown) =>
  (failure as { code?: string } | null)?.code === 'ERR_NETWORK';

/**
 * True where no answer has come, or none of the service itself, such as a proxy's page: the server may
 * have done all the same what it was asked.
 */
export const isLost = (failure: unknown) => {
  const { code, status, error, error_code, data } = (failure ?? {}) as ServerError & {
    code?: string;
    data?: unknown;
  };
  if (code === 'ERR_NETWORK' || code === 'ETIMEDOUT' || error === 'Network Error') return true;
  const isOfService = !isEmpty(error_code) || !isEmpty(data);
  // Some services write a status of their own into their answers.
  return typeof status === 'number' && !isOfService && (status < 300 || status >= 500);
};

const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);

/** A refusal whose words are texts: some servers put a whole record into `error`. */
export const toRefusal = (answer: unknown): ServerError => {
  const outer: { error?: unknown } = typeof answer === 'object' ? { ...answer } : {};
  const inner = typeof outer.error === 'object' ? outer.error : undefined;
  const refusal: Record<string, unknown> = inner ? { ...outer, error: '', ...inner } : outer;
  const { error, error_description } = refusal;
  return { ...refusal, error: textOf(error), error_description: textOf(error_description) };
};

/** What people are shown of a failure, as a record of its own: the server's words, or the general ones. */
export const toShow = (failure: unknown): ServerError => {
  const refusal = toRefusal(failure);
  const error_description = refusal.error_description || refusal.error;
  if (error_description) return { ...refusal, error_description };
  return {
    ...DEFAULT_ERROR_MESSAGE,
    ...(isRefusal(refusal) && { error_code: refusal.error_code }),
  };
};

// Every answer about a checklist is sorted here: nobody has answered, the server is in trouble, or it
// refuses.
import type { AppAction } from '@/core/store';
import { isEmptyObject } from '@/core/utils/empty';
import type { ServerError } from '@/network/apiClient';
import { isLost } from '@/network/refusals';
import { callServer, duringSession, isSessionOver } from '@/network/restService';

/** The network or the gateway speaks, not the service behind it. */
const GATEWAY = /^(408|429|50[234])\b/;
const TROUBLE = /^500\b/;

const says = (failure: unknown, code: RegExp) => {
  const { httpStatus, status, error_code, error } = (failure ?? {}) as ServerError;
  return [httpStatus, status, error_code, error].some((word) => code.test(String(word)));
};

/** Nobody has answered so far. The same may succeed later. */
export const isSilent = (failure: unknown) => {
  const { httpStatus, status = 0 } = (failure ?? {}) as ServerError;
  return says(failure, GATEWAY) || (!httpStatus && status < 300 && isLost(failure));
};

/** With these words nothing was taken. */
const REFUSED = /^(408|429|503)\b/;

/** The answer was lost: the server may still work on what it has received. */
export const isUnfinished = (failure: unknown) => isSilent(failure) && !says(failure, REFUSED);

export const isTrouble = (failure: unknown) => says(failure, TROUBLE);

const PAUSE = 1500;
const pause = () => new Promise((resolve) => setTimeout(resolve, PAUSE));

/** A server in trouble may be well again at once: only its third word counts. */
export const insist = async <Answer>(ask: () => Promise<Answer>): Promise<Answer> => {
  for (let turn = 1; ; turn++) {
    try {
      return await ask();
    } catch (error) {
      if (turn === 3 || !isTrouble(error)) throw error;
    }
    await duringSession(pause());
  }
};

/**
 * Looks at a record. Undefined if there is none yet, which some servers say by a refusal. Rejects if
 * nobody answers.
 */
export const lookUp = async <Answer>(read: AppAction): Promise<Answer | undefined> => {
  try {
    const answer = await insist(() => callServer<Answer | null>(read));
    return !answer || isEmptyObject(answer) ? undefined : answer;
  } catch (error) {
    if (isSessionOver(error) || isSilent(error)) throw error;
  }
};

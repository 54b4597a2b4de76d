import type { AppAction } from '@/core/store';

/**
 * A write as it was sent, without callbacks, so that it can be saved. `sentAt`: by the server's
 * clock. `known`: the records of earlier writes.
 */
export type SentWrite = AppAction & { sentAt: number; known?: unknown[] };

export const DISCARD_DRAFT = 'DISCARD_DRAFT';
export const DRAFT_SENDING = 'DRAFT_SENDING';
export const WRITE_SENT = 'WRITE_SENT';
export const WRITE_REFUSED = 'WRITE_REFUSED';
export const FORM_RELEASED = 'FORM_RELEASED';
export const WRITE_DOUBTED = 'WRITE_DOUBTED';
export const LOOK_AGAIN = 'LOOK_AGAIN';

/** Also for code that runs after the form was closed. */
export const discardDraft = (id: string) => ({ type: DISCARD_DRAFT, id, now: Date.now() });

export const markSending = (id: string, isSending: boolean) => ({
  type: DRAFT_SENDING,
  id,
  isSending,
});

/**
 * Saved until the answer arrives: if the app is killed meanwhile, the next start looks up the
 * outcome.
 */
export const keepWrite = (id: string, write: SentWrite) => ({ type: WRITE_SENT, id, write });

/** The server has refused the write, so it can't have arrived. */
export const forgetWrite = (id: string) => ({ type: WRITE_REFUSED, id });

/**
 * Unlocks the form. A write that is still unanswered is looked up before the form is sent again.
 */
export const releaseForm = (id: string) => ({ type: FORM_RELEASED, id });

/** The answer was lost, and the outcome is still unknown. */
export const doubtWrite = (id: string, isDoubtful: boolean) => ({
  type: WRITE_DOUBTED,
  id,
  isDoubtful,
});

/** Looks up all unanswered writes now. */
export const lookAgain = () => ({ type: LOOK_AGAIN });

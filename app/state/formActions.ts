import type { AppAction } from '@/core/store';

/** A write as it was sent, without its screen's next steps: it can be saved. */
export type SentWrite = AppAction & { sentAt: number };

export const DISCARD_DRAFT = 'DISCARD_DRAFT';
export const DRAFT_SENDING = 'DRAFT_SENDING';
export const WRITE_SENT = 'WRITE_SENT';
export const WRITE_REFUSED = 'WRITE_REFUSED';
export const FORM_RELEASED = 'FORM_RELEASED';
export const WRITE_DOUBTED = 'WRITE_DOUBTED';
export const LOOK_AGAIN = 'LOOK_AGAIN';

/** For what outlives the form, such as its answers on their way to the server. */
export const discardDraft = (id: string) => ({ type: DISCARD_DRAFT, id, now: Date.now() });

export const markSending = (id: string, isSending: boolean) => ({
  type: DRAFT_SENDING,
  id,
  isSending,
});

/** Kept until its answer is there: an app that is killed meanwhile can look what has become of it. */
export const keepWrite = (id: string, write: SentWrite) => ({ type: WRITE_SENT, id, write });

/** The server has refused a form's write: nothing of it has arrived. */
export const forgetWrite = (id: string) => ({ type: WRITE_REFUSED, id });

/** The form may be changed and sent; what is held of an earlier write is looked for before. */
export const releaseForm = (id: string) => ({ type: FORM_RELEASED, id });

/** Its answer was lost, and nothing else has told yet whether it has arrived. */
export const doubtWrite = (id: string, isDoubtful: boolean) => ({
  type: WRITE_DOUBTED,
  id,
  isDoubtful,
});

/** Looks at once whether doubtful writes have arrived. */
export const lookAgain = () => ({ type: LOOK_AGAIN });

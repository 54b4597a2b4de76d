import type { AppAction } from '@/core/store';

/** A write as it was sent, without callbacks, so that it can be saved. */
export type SentWrite = AppAction & {
  /** By the server's clock. */
  sentAt: number;
  /** Tells people which one it was, such as "Task: Sweep". */
  name?: string;
  /** They know that its answer was lost. */
  isSeen?: boolean;
};

/** What is known of a write whose answer was lost. */
export interface Doubt {
  isLooking: boolean;
  /**
   * What the last look-up has told: the server doesn't have it so far, or has a record that only
   * people can recognise, or couldn't be asked. 'untold': it has no list of such records.
   */
  outcome?: 'missing' | 'alike' | 'unknown' | 'untold';
  /** The record that may be this one, and how people are told of it. */
  record?: unknown;
  words?: string;
}

export const DISCARD_DRAFT = 'DISCARD_DRAFT';
export const DRAFT_SENDING = 'DRAFT_SENDING';
export const WRITE_SENT = 'WRITE_SENT';
export const WRITE_DOUBTED = 'WRITE_DOUBTED';
export const WRITE_SEEN = 'WRITE_SEEN';
export const WRITE_DROPPED = 'WRITE_DROPPED';
export const RECORD_CLAIMED = 'RECORD_CLAIMED';
export const WRITE_RECOGNISED = 'WRITE_RECOGNISED';
export const LOOK_AGAIN = 'LOOK_AGAIN';
export const SEND_AGAIN = 'SEND_AGAIN';

/** Also for code that runs after the form was closed. */
export const discardDraft = (id: string) => ({ type: DISCARD_DRAFT, id, now: Date.now() });

export const markSending = (id: string, isSending: boolean) => ({
  type: DRAFT_SENDING,
  id,
  isSending,
});

/** Saved until the answer arrives, so that people are told about it even after a restart. */
export const keepWrite = (id: string, write: SentWrite) => ({ type: WRITE_SENT, id, write });

/** The answer was lost. */
export const doubtWrite = (id: string, doubt: Doubt) => ({ type: WRITE_DOUBTED, id, doubt });

/** People have been told that the answer was lost. */
export const seeWrite = (id: string) => ({ type: WRITE_SEEN, id });

/** A write of this phone has made the record with this id. */
export const claimRecord = (record: unknown) => ({ type: RECORD_CLAIMED, record });

// What people decide after a lost answer.

/** Nobody wants to know any more whether the write has arrived. Its form is free, as it was typed. */
export const dropWrite = (id: string) => ({ type: WRITE_DROPPED, id });
/** The record that the look-up has found is this one. */
export const recogniseWrite = (id: string, record: unknown) => ({
  type: WRITE_RECOGNISED,
  id,
  record,
});
export const lookAgain = (id: string) => ({ type: LOOK_AGAIN, id });
export const sendAgain = (id: string) => ({ type: SEND_AGAIN, id });

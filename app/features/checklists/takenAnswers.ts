import { AppConstants } from '@/core/constants';
import { getStore } from '@/core/store';
import { isTyped, openDraft } from '@/state/drafts';
import { type Answers, keysOf, questionsOf } from './document';
import type { ChecklistDocument, Section } from './records';

/** Identifies what a checklist is filled for. */
export interface FilledFor {
  storeId: string;
  /** The day on which it was opened, even after midnight. */
  date: string;
  frequency?: string | null;
}

/**
 * The name of the draft. Daily and hourly checklists have one for each day, the others keep theirs.
 */
export const nameDraft = (
  { Header: { ChecklistName, StartDate } }: ChecklistDocument,
  { storeId, date, frequency }: FilledFor,
) => {
  const isOfDay = (StartDate ?? 'NA') !== 'NA' || /daily|hourly/i.test(frequency ?? 'Daily');
  return ['checklist', ChecklistName, storeId, ...(isOfDay ? [date] : [])].join(' ');
};

const { PARTIAL } = AppConstants.CHECKLIST_STATUS;

export const isPartial = ({ Header }: ChecklistDocument) => Header.CurrentStatus === PARTIAL;

/** The draft's field with the answers that the server has accepted. */
const TAKEN = 'taken';
type Taken = Record<typeof TAKEN, Answers | undefined>;

const openTaken = (name: string) => openDraft<Taken>(name, { [TAKEN]: undefined });

export const getTaken = (name: string) => openTaken(name).get(TAKEN);

export const noteTaken = (name: string, section: Section) => {
  const draft = openTaken(name);
  // The form was closed or submitted.
  if (!isTyped(getStore().getState(), draft)) return;
  const items = questionsOf(section);
  const taken = Object.fromEntries(keysOf(section).map((key, index) => [key, items[index]]));
  draft.set(TAKEN, { ...draft.get(TAKEN), ...taken });
};

/**
 * The server returns accepted answers, maybe with newer ones of a colleague. Therefore the draft
 * keeps only those that were changed since. `known` has the answers that were accepted before the
 * server was asked.
 */
export const dropTaken = (name: string, known: Answers | undefined) => {
  if (!known) return;
  const draft = openDraft<Answers>(name, {});
  const { [TAKEN]: taken = {}, ...typed } = draft.read() as Answers & Taken;
  const later = Object.entries(taken).filter(([key, answer]) => answer !== known[key]);
  draft.discard();
  for (const [key, answer] of Object.entries(typed)) {
    if (JSON.stringify(answer) !== JSON.stringify(known[key])) draft.set(key, answer);
  }
  if (later.length) openTaken(name).set(TAKEN, Object.fromEntries(later));
};

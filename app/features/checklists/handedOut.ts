import { getStore } from '@/core/store';
import { isTyped, openDraft } from '@/state/drafts';
import { type Answers, keysOf } from './document';
import type { ChecklistDocument, Section } from './records';

/** What a checklist is filled for. */
export interface FilledFor {
  storeId: string;
  /** The day that it was fetched for, also after midnight. */
  date: string;
  frequency?: string;
}

/** Daily and hourly checklists begin anew with their day, rarer ones may be filled over several. */
export const nameDraft = (
  { Header: { ChecklistName, StartDate = 'NA' } }: ChecklistDocument,
  { storeId, date, frequency = 'Daily' }: FilledFor,
) => {
  const isOfDay = StartDate !== 'NA' || /daily|hourly/i.test(frequency);
  return ['checklist', ChecklistName, storeId, ...(isOfDay ? [date] : [])].join(' ');
};

/** The field of a draft for the answers that the server has taken from it, as they were sent. */
const TAKEN = 'taken';
type Taken = Record<typeof TAKEN, Answers | undefined>;

export const noteTaken = (name: string, section: Section) => {
  const draft = openDraft<Taken>(name, { [TAKEN]: undefined });
  // Nobody fills it any more.
  if (!isTyped(getStore().getState(), draft)) return;
  const { items = [] } = section;
  const taken = Object.fromEntries(keysOf(section).map((key, index) => [key, items[index]]));
  draft.set(TAKEN, { ...draft.get(TAKEN), ...taken });
};

/**
 * The server hands out again what it has taken, maybe with newer answers of somebody else: only what
 * was changed here since is still the draft's.
 */
export const leaveToServer = (name: string) => {
  const draft = openDraft<Answers>(name, {});
  const { [TAKEN]: taken, ...typed } = draft.read() as Answers & Taken;
  if (!taken) return;
  draft.discard();
  for (const [key, answer] of Object.entries(typed)) {
    if (JSON.stringify(answer) !== JSON.stringify(taken[key])) draft.set(key, answer);
  }
};

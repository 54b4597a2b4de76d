import { useCallback } from 'react';
import { useForm } from '@/components/useForm';
import { openDraft, useDraft, useField, useIsSending } from '@/state/drafts';
import type { RequestEntry } from './entries';

/** The ticked entries of a request, in the order of ticking. */
export interface RequestForm {
  Items: RequestEntry[];
}

const NOTHING: RequestForm = { Items: [] };

type Change = (entry: RequestEntry) => RequestEntry;

/** The name of the draft with items from the store's whole inventory. */
export const nameNewRequest = (storeId: string) => `new inventory request ${storeId}`;

/** What was chosen for an entry. */
export const changeEntry = (form: string, id: string, change: Change) => {
  const draft = openDraft(form, NOTHING);
  draft.set(
    'Items',
    draft.read().Items.map((entry) => (entry.positionId === id ? change(entry) : entry)),
  );
};

/**
 * The draft of a request. Sheets that edit one entry receive the draft's name and the entry's id.
 */
export const useRequestForm = (form: string) => {
  const draft = useDraft(form, NOTHING);
  const [entries, setEntries] = useField(draft, 'Items');
  /** Ticks or unticks an entry. An item may be listed twice, but is requested once. */
  const toggle = useCallback(
    (entry: RequestEntry) => {
      const { Items } = draft.read();
      const others = Items.filter(({ positionId }) => positionId !== entry.positionId);
      const isTicked = others.length < Items.length;
      const otherItems = others.filter(({ id }) => !id || id !== entry.id);
      draft.set('Items', isTicked ? others : [...otherItems, entry]);
    },
    [draft],
  );
  return { entries, setEntries, toggle, id: draft.id, isSending: useIsSending(draft) };
};

/** A single entry for the sheets; undefined if it was unticked meanwhile. */
export const useRequestEntry = (form: string, id: string) => {
  const { entries } = useRequestForm(form);
  const entry = entries.find(({ positionId }) => positionId === id);
  const change = (next: Change) => changeEntry(form, id, next);
  return [entry, change] as const;
};

/** For the first screen of a form: leaving it discards the draft. */
export const useFormEnd = (form: string) => {
  useForm(form, NOTHING);
};

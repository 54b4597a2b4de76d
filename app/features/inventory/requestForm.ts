import { useMemo } from 'react';
import { useForm } from '@/components/useForm';
import { openDraft, useDraft, useField, useIsSending } from '@/state/drafts';
import type { RequestEntry } from './entries';

/** What is chosen for a request, in the order of choosing. It survives a killed app. */
export interface RequestForm {
  Items: RequestEntry[];
}

const NOTHING: RequestForm = { Items: [] };

type Change = (entry: RequestEntry) => RequestEntry;

/** What was chosen for an entry. */
export const changeEntry = (form: string, id: string, change: Change) => {
  const draft = openDraft(form, NOTHING);
  draft.set(
    'Items',
    draft.read().Items.map((entry) => (entry.positionId === id ? change(entry) : entry)),
  );
};

/**
 * The entries of a request, by the name of its form. Sheets that choose something for one entry get
 * the form's name and the entry's id, and find it there too.
 */
export const useRequestForm = (form: string) => {
  const draft = useDraft(form, NOTHING);
  const [entries, setEntries] = useField(draft, 'Items');
  const actions = useMemo(
    () => ({
      /** Ticks an entry, or unticks its item, wherever in the inventory that was ticked. */
      toggle: (entry: RequestEntry) => {
        const { Items } = draft.read();
        const others = Items.filter(({ id }) => id !== entry.id);
        draft.set('Items', others.length < Items.length ? others : [...Items, entry]);
      },
    }),
    [draft],
  );
  return { entries, setEntries, ...actions, id: draft.id, isSending: useIsSending(draft) };
};

/** One entry, for the sheets; undefined once it is no longer ticked. */
export const useRequestEntry = (form: string, id: string) => {
  const { entries } = useRequestForm(form);
  const entry = entries.find(({ positionId }) => positionId === id);
  const change = (next: Change) => changeEntry(form, id, next);
  return [entry, change] as const;
};

/** For the screen that a form belongs to: whoever leaves it gives the request up. */
export const useFormEnd = (form: string) => {
  useForm(form, NOTHING);
};

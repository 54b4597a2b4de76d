import { useMemo } from 'react';
import { getLoggedInEmpId } from '@/core/session';
import { type AppState, getStore } from '@/core/store';
import { useAppState } from './hooks';
import { defineSlice } from './slice';

/** What somebody has typed into a form, and when last. */
interface SavedDraft {
  fields: Record<string, unknown>;
  changedAt: number;
}

interface DraftState {
  /** By employee and form. */
  drafts: Record<string, SavedDraft>;
}

declare module '@/core/store' {
  interface AppState {
    draftState: DraftState;
  }
}

const SET_DRAFT_FIELD = 'SET_DRAFT_FIELD';
const DISCARD_DRAFT = 'DISCARD_DRAFT';

/** Whoever has not come back to a form after a month will not. */
const KEPT_FOR = 30 * 24 * 3600 * 1000;

const without = (
  drafts: DraftState['drafts'],
  isOver: (id: string, draft: SavedDraft) => boolean,
) => Object.fromEntries(Object.entries(drafts).filter(([id, draft]) => !isOver(id, draft)));

export const drafts = defineSlice<DraftState>({
  name: 'draftState',
  initial: { drafts: {} },
  entries: ['drafts'],
  on: {
    [SET_DRAFT_FIELD]: ({ drafts }, { id, field, value, changedAt }) => {
      const held = drafts[id]
        ? drafts
        : without(drafts, (_, draft) => changedAt - draft.changedAt > KEPT_FOR);
      const fields = { ...held[id]?.fields, [field]: value };
      return { drafts: { ...held, [id]: { fields, changedAt } } };
    },
    [DISCARD_DRAFT]: ({ drafts }, { id }) => ({ drafts: without(drafts, (held) => held === id) }),
  },
  // Each draft waits for the employee who typed it.
  forNextEmployee: (state) => state,
});

export interface Draft<Fields extends object> {
  id: string;
  /** What the form starts from. */
  initial: Fields;
  /** All fields as they stand now. */
  read: () => Fields;
  /** Null empties a field: undefined would not be saved. */
  set: <Name extends keyof Fields>(field: Name, value: Exclude<Fields[Name], undefined>) => void;
  /** For a form that was sent or given up. */
  discard: () => void;
}

const typed = <Fields>({ draftState }: AppState, id: string) =>
  draftState.drafts[id]?.fields as Partial<Fields> | undefined;

export const openDraft = <Fields extends object>(form: string, initial: Fields): Draft<Fields> => {
  const id = `${getLoggedInEmpId()} ${form}`;
  const { getState, dispatch } = getStore();
  const read = () => ({ ...initial, ...typed<Fields>(getState(), id) });
  return {
    id,
    initial,
    read,
    set: (field, value) => {
      // Text boxes tell their text again when they are left: that answers nothing.
      if (JSON.stringify(value) === JSON.stringify(read()[field])) return;
      dispatch({ type: SET_DRAFT_FIELD, id, field, value, changedAt: Date.now() });
    },
    discard: () => dispatch({ type: DISCARD_DRAFT, id }),
  };
};

/**
 * A form whose answers survive a killed app and wait for whoever typed them. The name finds them
 * again, so it holds whatever sets the form apart: a checklist's name, its store and its due date.
 * Only what was typed is kept: the rest is as `initial` has it when the form is next opened.
 */
export const useDraft = <Fields extends object>(form: string, initial: Fields) =>
  useMemo(() => openDraft(form, initial), [form, initial]);

/** A field's value and its setter. A key stroke draws only those anew that read its field. */
export const useField = <Fields extends object, Name extends keyof Fields>(
  { id, initial, set }: Draft<Fields>,
  field: Name,
) => {
  const value = useAppState((state) => {
    const fields = typed<Fields>(state, id);
    return fields && field in fields ? (fields[field] as Fields[Name]) : initial[field];
  });
  return [value, (next: Parameters<typeof set<Name>>[1]) => set(field, next)] as const;
};
